/*
 * Shows the associate's avatar, full name and, where known, the day of enrollment, all from the
 * marloUser input.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { formatDay } from '@marlo/core/utils/dates';
import { AvatarComponent } from '../../common/avatar/avatar.component';

@Component({
  selector: 'pellun-associate-header',
  imports: [AvatarComponent, TranslationRootModule],
  template: `
    <div class="column">
      <avatar large [contact]="marloUser()" />
      <h1>{{ marloUser()?.displayFullName() }}</h1>
      @if (enrolled(); as date) {
        <p class="caption">{{ 'associate_since_date' | transloco: { date } }}</p>
      }
    </div>
  `,
  styleUrl: './pellun-associate-header.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PellunAssociateHeaderComponent {
  /**
   * May be null or undefined; the heading then stays empty.
   */
  readonly marloUser = input<MarloUser | null>();

  protected readonly enrolled = computed(() => formatDay(this.marloUser()?.enrollment_date));
}
