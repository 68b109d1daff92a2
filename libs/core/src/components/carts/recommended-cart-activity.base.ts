import { Directive, computed, inject, input, linkedSignal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { SharedCartsFacade } from '../../store/facades/shared-carts.facade';
import { UserFacade } from '../../store/facades/user.facade';
import { RecommendedCartsQuery } from '../../store/queries/recommended-carts.query';
import { latestFirst } from '../../utils/date-order';
import { formatDay } from '../../utils/dates';
import { Store } from '@ngrx/store';
import { getSharedCartActivityStatus } from '../../store/selectors/shared-cart-activity.selectors';
import { follow } from '../../utils/follow';

/** When the back office last had news of a cart or a sign-up. */
export function formatUpdate(time: string | number | null | undefined): string {
  return time ? formatDay(new Date(time), 'MMM D, h:mm A') : '';
}

/** Follows the people who sign up through the user's carts: all of them, or one with all steps. */
@Directive()
export abstract class RecommendedCartActivityBaseComponent {
  private readonly cartsQuery = inject(RecommendedCartsQuery);
  private readonly sharedCartsFacade = inject(SharedCartsFacade);

  /** Whom the opener would like to see. */
  readonly targetFirstName = input<string>();
  readonly targetLastName = input<string>();
  /** The sign-up on view. */
  readonly signupId = input<string>();

  private readonly signups = toSignal(this.cartsQuery.selectSharedCartSignup$, { initialValue: [] });
  readonly allSharedCartSignups = computed(() => latestFirst(this.signups(), signup => signup.partner_last_updated));
  private readonly signupsLoaded = toSignal(this.sharedCartsFacade.signupsLoaded$);
  private readonly marloUser = toSignal(inject(UserFacade).marloUser$);
  /** None are loaded for a user who no longer has carts. */
  readonly awaitsSignups = computed(() => !this.signupsLoaded() && !!this.marloUser()?.hasCarts());
  protected readonly activityStatus = inject(Store).selectSignal(getSharedCartActivityStatus);
  readonly isRefreshingActivity = toSignal(this.sharedCartsFacade.refreshingSharedCartSignups$);

  /** Sign-ups name no contact, so only names that occur once can tell. */
  protected readonly targetSignup = computed(() => {
    const [first, last] = [this.targetFirstName(), this.targetLastName()];
    const matches = this.signups().filter(signup => signup.first_name === first && signup.last_name === last);
    return first && last && matches.length === 1 ? matches[0] : undefined;
  });

  private readonly viewedId = linkedSignal(() => this.signupId() ?? '');
  private readonly events = follow(this.viewedId, id => this.cartsQuery.getSharedCartActivities(id));
  readonly sharedCartSignup = follow(this.viewedId, id => this.cartsQuery.getSharedCartSignupByID(id));
  readonly currentProgress = computed(() => this.sharedCartSignup()?.progress ?? 0);
  readonly sharedCartActivity = computed(() =>
    latestFirst(this.events() ?? [], event => event.partner_event_timestamp),
  );

  protected readonly formatUpdate = formatUpdate;

  refreshSignupData(signupId: string): void {
    if (!this.isRefreshingActivity()) {
      void this.sharedCartsFacade.refreshSharedCartSignup(signupId);
    }
  }

  refreshAllSignupData(): void {
    if (!this.isRefreshingActivity()) {
      void this.sharedCartsFacade.refreshAllSharedCartSignups();
    }
  }

  /** Sign-ups and their steps come with the carts. */
  protected loadAgain(): void {
    this.sharedCartsFacade.loadLatestSharedCartsOrAll();
  }

  backToAllSignups(): void {
    this.viewedId.set('');
  }
}
