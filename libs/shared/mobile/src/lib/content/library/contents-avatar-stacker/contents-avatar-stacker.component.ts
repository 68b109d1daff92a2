import { ChangeDetectionStrategy, Component, computed } from '@angular/core';
import { ContentsAvatarStackerBaseComponent } from '@marlo/core/components/content/library/contents-avatar-stacker.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { MarloIconComponent } from '@marlo/ui-kit/marlo-icon/marlo-icon.component';

const MOST_AVATARS = 3;

/** The first few pictures of a set of items, and how many they are. */
@Component({
  selector: 'contents-avatar-stacker',
  imports: [MarloIconComponent, TranslationRootModule],
  template: `
    @for (content of shown(); track $index) {
      @let picture = content.thumbnail_url || content.image_url;
      <div class="component__avatar" [style.--place]="$index">
        @if (!picture || missingImages()[content.key]) {
          <marlo-icon icon="content" [size]="36" />
        } @else if (content.id) {
          <img loading="lazy" [alt]="'content.thumbnail' | transloco" [src]="picture" (error)="markMissing(content)" />
        }
      </div>
    } @empty {
      <div class="component__avatar"><marlo-icon icon="content" [size]="36" /></div>
    }
    <span class="component__counter">{{ contents()?.length ?? 0 }}</span>
  `,
  styleUrl: './contents-avatar-stacker.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContentsAvatarStackerComponent extends ContentsAvatarStackerBaseComponent {
  protected readonly shown = computed(() => this.contents()?.slice(0, MOST_AVATARS) ?? []);
}
