import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { Content } from '@marlo/core/classes/content/content';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContentNamePipe } from '@marlo/core/pipes/content-name.pipe';
import { ContentTileComponent } from '../content-tile/content-tile.component';

/** What goes out with a message: the item, to be looked at, and its link, to be copied. Content stands beside that. */
@Component({
  selector: 'share-preview',
  imports: [ContentNamePipe, ContentTileComponent, TranslationRootModule],
  template: `
    @let name = content().name | contentName;
    @if (isLink() || isPDF() || content().getImageURL()) {
      <button type="button" class="item" (click)="view.emit()">
        <span class="item__picture">
          <content-tile [content]="content()" [icon]="isPDF() ? 'icon-import_file' : undefined" />
          @if (isVideo()) {
            <i class="icon-play item__play" aria-hidden="true"></i>
          }
        </span>
        <span class="item__texts">
          <span class="item__name">{{ name }}</span>
          @if (isLink() || isPDF()) {
            <span class="item__kind">{{ (isLink() ? 'link' : 'pdf_attachment') | transloco }}</span>
          }
        </span>
        <i class="icon-external-link item__kind" aria-hidden="true"></i>
      </button>
    } @else {
      <p class="name">{{ name }}</p>
    }
    <div class="buttons">
      <ng-content />
      @if (hasLink()) {
        <button type="button" class="copy" (click)="copyLink.emit()">
          {{ 'copy_content_link' | transloco }} <i class="icon-copy" aria-hidden="true"></i>
        </button>
      }
    </div>
  `,
  styleUrl: './share-preview.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SharePreviewComponent {
  readonly content = input.required<Content>();
  readonly isLink = input(false);
  readonly isPDF = input(false);
  readonly isVideo = input(false);
  /** The share has a link of its own. */
  readonly hasLink = input(false);

  readonly view = output<void>();
  readonly copyLink = output<void>();
}
