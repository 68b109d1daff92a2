/*
 * Asks for shared carts and their signups, which have separate action families. Loading the carts
 * is dispatched without an answer; refreshing signups and changing a cart's contact go through
 * `Writes` and promise an `Outcome`. The two streams tell of the signups alone, not of the carts.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { SharedCartSignup } from '../../classes/orders/shared-cart';
import { Outcome } from '../../utils/outcome';
import * as signupActions from '../actions/shared-cart-signups.actions';
import * as actions from '../actions/shared-carts.actions';
import { getRefreshingSharedCartSignups, getSharedCartSignupsLoaded } from '../selectors/shared-cart-signups.selectors';
import { Writes } from '../changes/writes';

/** The carts that the user has shared, and the people who signed up through them. */
@Injectable({ providedIn: 'root' })
export class SharedCartsFacade {
  private readonly store = inject(Store);
  private readonly writes = inject(Writes);

  readonly signupsLoaded$ = this.store.select(getSharedCartSignupsLoaded);
  readonly refreshingSharedCartSignups$ = this.store.select(getRefreshingSharedCartSignups);

  loadLatestSharedCartsOrAll(): void {
    this.store.dispatch(new actions.LoadLatestSharedCartsOrAll());
  }

  refreshAllSharedCartSignups(): Promise<Outcome<SharedCartSignup[]>> {
    return this.writes.send(
      new signupActions.RefreshAllSharedCartSignups(),
      signupActions.RefreshAllSharedCartSignupsSuccess,
      'signups',
    );
  }

  /**
   * Takes the ID of the signup, not of the cart, and promises that one signup, where the refresh
   * of all promises a list.
   */
  refreshSharedCartSignup(signupId: string): Promise<Outcome<SharedCartSignup>> {
    return this.writes.send(
      new signupActions.RefreshSharedCartSignup(signupId),
      signupActions.RefreshSharedCartSignupSuccess,
      'signup',
    );
  }

  updateSharedCartContact(sharedCartId: string, contactId: string): Promise<Outcome<unknown>> {
    // No field of the success action is named here, so the outcome's value is `unknown`: a caller
    // can tell whether the write succeeded, but reads no cart from it.
    return this.writes.send(
      new actions.UpdateSharedCartContact(sharedCartId, contactId),
      actions.UpdateSharedCartContactSuccess,
    );
  }
}
