/*
 * Keeps three related sets of data loaded, each with its own loaded flag and last load time, and
 * sends the writes that touch them. Asking for the latest carts also asks for sign-ups and
 * activity, and a refresh of sign-ups is followed by a load of activity. Linking a contact to a
 * cart ends in a load of changed carts. Refusals of refreshes and contact changes share one
 * notice.
 */
import { Injectable, inject } from '@angular/core';
import { Actions, createEffect } from '@ngrx/effects';
import { map, mergeMap } from 'rxjs';
import { RecommendedCartsService } from '../../services/carts/recommended-carts.service';
import { ofAction } from '../actions/action';
import { LoadLatestSharedCartActivityOrAll } from '../actions/shared-cart-activity.actions';
import * as signupActions from '../actions/shared-cart-signups.actions';
import * as actions from '../actions/shared-carts.actions';
import { errorNotice } from '../error-notice';
import { loadEffects } from '../loads/load-effects';
import { sharedCartActivityLoads } from '../reducers/shared-cart-activity.reducer';
import { sharedCartSignupLoads } from '../reducers/shared-cart-signups.reducer';
import { sharedCartLoads } from '../reducers/shared-carts.reducer';
import {
  getSharedCartActivityLastLoaded,
  getSharedCartActivityLoaded,
} from '../selectors/shared-cart-activity.selectors';
import { getSharedCartSignupsLastLoaded, getSharedCartSignupsLoaded } from '../selectors/shared-cart-signups.selectors';
import { getSharedCartsLastLoaded, getSharedCartsLoaded } from '../selectors/shared-carts.selectors';
import { writeEffect } from '../changes/write-effects';

/** Serves the shared carts, their sign-ups and the sign-ups' activity. */
@Injectable()
export class SharedCartsEffect {
  private readonly actions$ = inject(Actions);
  private readonly cartsService = inject(RecommendedCartsService);

  /**
   * The three groups of loads are built alike but from separate selectors, so one set can be
   * loaded whole while another asks just for its changes.
   */
  private readonly cartLoads = loadEffects(sharedCartLoads, {
    all: user => this.cartsService.listSharedCarts(user),
    latest: (user, since) => this.cartsService.listSharedCartsSinceDate(user, since),
    getLoaded: getSharedCartsLoaded,
    getLastLoaded: getSharedCartsLastLoaded,
  });
  readonly loadSharedCarts$ = this.cartLoads.all$;
  readonly loadLatestSharedCarts$ = this.cartLoads.latest$;
  readonly loadLatestSharedCartsOrAll$ = this.cartLoads.latestOrAll$;

  private readonly signupLoads = loadEffects(sharedCartSignupLoads, {
    all: user => this.cartsService.listSharedCartSignups(user),
    latest: (user, since) => this.cartsService.listSharedCartSignupsSinceDate(user, since),
    getLoaded: getSharedCartSignupsLoaded,
    getLastLoaded: getSharedCartSignupsLastLoaded,
  });
  readonly loadSignups$ = this.signupLoads.all$;
  readonly loadLatestSignups$ = this.signupLoads.latest$;
  readonly loadLatestSignupsOrAll$ = this.signupLoads.latestOrAll$;

  private readonly activityLoads = loadEffects(sharedCartActivityLoads, {
    all: user => this.cartsService.listSharedCartActivity(user),
    latest: (user, since) => this.cartsService.listSharedCartActivitySinceDate(user, since),
    getLoaded: getSharedCartActivityLoaded,
    getLastLoaded: getSharedCartActivityLastLoaded,
  });
  readonly loadActivity$ = this.activityLoads.all$;
  readonly loadLatestActivity$ = this.activityLoads.latest$;
  readonly loadLatestActivityOrAll$ = this.activityLoads.latestOrAll$;

  /**
   * This listens to the request for carts, not to its success, so sign-ups and activity are asked
   * for even if the carts fail to load. Only LoadLatestSharedCartsOrAll sets it off; the other two
   * cart loads leave sign-ups and activity alone.
   */
  readonly loadSignupsWithCarts$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.LoadLatestSharedCartsOrAll),
      mergeMap(() => [new signupActions.LoadLatestSharedCartSignupsOrAll(), new LoadLatestSharedCartActivityOrAll()]),
    ),
  );

  readonly refreshAllSharedCartSignups$ = writeEffect(signupActions.RefreshAllSharedCartSignups, {
    call: (_action, user) => this.cartsService.refreshAllSharedCartSignups(user),
    // Activity is loaded after the refresh has answered, so its request cannot run ahead of the
    // refreshed sign-ups. After a failed refresh it is not loaded.
    success: signups => [
      new signupActions.RefreshAllSharedCartSignupsSuccess(signups),
      new LoadLatestSharedCartActivityOrAll(),
    ],
    error: error => new signupActions.RefreshAllSharedCartSignupsError(error),
    newestOnly: true,
  });

  readonly refreshSharedCartSignup$ = writeEffect(signupActions.RefreshSharedCartSignup, {
    call: ({ signupId }, user) => this.cartsService.refreshSharedCartSignup(user, signupId),
    // A refresh of one sign-up still loads activity through the general action, which takes no
    // sign-up id.
    success: signup => [
      new signupActions.RefreshSharedCartSignupSuccess(signup),
      new LoadLatestSharedCartActivityOrAll(),
    ],
    error: error => new signupActions.RefreshSharedCartSignupError(error),
    newestOnly: true,
  });

  /** The answer holds no cart, and the slice may not hold it yet either: the load brings it. */
  readonly updateSharedCartContact$ = writeEffect(actions.UpdateSharedCartContact, {
    call: ({ sharedCartId, contactId }, user) =>
      this.cartsService.updateSharedCartContact(user, sharedCartId, contactId),
    // Both ids are taken from the action, as the answer is left unused. The load that follows is
    // LoadLatestSharedCarts, not the variant ending in OrAll, so it does not also set off the
    // loads of sign-ups and activity.
    success: (_saved, { sharedCartId, contactId }) => [
      new actions.UpdateSharedCartContactSuccess(sharedCartId, contactId),
      new actions.LoadLatestSharedCarts(),
    ],
    error: error => new actions.UpdateSharedCartContactError(error),
    // The cart is the record being changed, whichever contact it gets: two changes to cart 12 both
    // give '12'.
    recordId: ({ sharedCartId }) => String(sharedCartId),
  });

  /**
   * The error of trackRecommendedCartShared$ is not in this list, so failing to record a share
   * raises no notice here.
   */
  readonly notifyOfRefusal$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(
        actions.UpdateSharedCartContactError,
        signupActions.RefreshAllSharedCartSignupsError,
        signupActions.RefreshSharedCartSignupError,
      ),
      map(() => errorNotice()),
    ),
  );

  readonly trackRecommendedCartShared$ = writeEffect(actions.TrackRecommendedCartShared, {
    call: ({ content, platform }, user) => this.cartsService.trackRecommendedCartShared(content, user, platform),
    // The answer is dropped, since the success action carries no data.
    success: () => new actions.TrackRecommendedCartSharedSuccess(),
    error: error => new actions.TrackRecommendedCartSharedError(error),
  });
}
