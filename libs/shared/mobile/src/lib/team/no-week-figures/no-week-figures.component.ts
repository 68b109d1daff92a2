/*
 * Picks one message by asking three questions in a fixed order. A contact without a user_id comes
 * first, because no loading could bring weeks for someone who has no user. Then come loading and
 * failure, and what is left means that there are too few weeks. Without a contact the first
 * question is skipped.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { getTrendingUsersStatus } from '@marlo/core/store/selectors/trending-users.selectors';
import { Store } from '@ngrx/store';
import { LoaderComponent } from '../../common/loader/loader.component';

/** Stands in the place of a graph or of figures that need some weeks, and says why there are none. */
@Component({
  selector: 'no-week-figures',
  imports: [LoaderComponent, TranslationRootModule],
  template: `
    @if (contact() && !contact()?.user_id) {
      {{ 'performance.not_in_the_app' | transloco }}
    } @else if (status() === 'loading') {
      <loader [message]="'loading_ellipsis' | transloco" />
    } @else {
      {{ (status() === 'failed' ? 'performance.not_loaded' : 'performance.too_few_weeks') | transloco }}
    }
  `,
  styles: `
    @use 'mixins';

    :host {
      @include mixins.surface;
      @include mixins.sub-line;

      display: block;
      padding: var(--space-4);
      text-align: center;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NoWeekFiguresComponent {
  /** None for the user's own. */
  readonly contact = input<Contact>();

  /**
   * The selector is given no contact, so this is the state of the trending users as a whole.
   */
  protected readonly status = inject(Store).selectSignal(getTrendingUsersStatus);
}
