/*
 * Looks up recommended carts, shared carts, their sign-ups and their activity in the store, by id
 * or by the record they belong to. Single records come from entity maps, lists from filtering all
 * records, and each stream emits again when its slice changes.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Observable, map } from 'rxjs';
import { RecommendedCart } from '../../classes/orders/recommended-cart';
import { SharedCart, SharedCartActivity, SharedCartSignup } from '../../classes/orders/shared-cart';
import { Id } from '../changes/record-table';
import { selectAllRecommendedCarts, selectEntitiesRecommendedCart } from '../selectors/recommended-carts.selectors';
import { selectAllSharedCartActivity } from '../selectors/shared-cart-activity.selectors';
import { selectAllSharedCartSignups, selectEntitiesSharedCartSignup } from '../selectors/shared-cart-signups.selectors';
import { selectAllSharedCarts, selectEntitiesSharedCart } from '../selectors/shared-carts.selectors';

/** An id matches whether it is given as a number or as text. */
@Injectable({ providedIn: 'root' })
export class RecommendedCartsQuery {
  private readonly store = inject(Store);

  readonly selectRecommendedCarts$ = this.store.select(selectAllRecommendedCarts);
  readonly selectSharedCarts$ = this.store.select(selectAllSharedCarts);
  readonly selectSharedCartSignup$ = this.store.select(selectAllSharedCartSignups);
  readonly selectSharedCartActivities$ = this.store.select(selectAllSharedCartActivity);

  getRecommendedCartByID(id: Id): Observable<RecommendedCart | undefined> {
    // A property lookup turns the id into text, so 7 and '7' find the same cart. An id that the
    // store does not hold gives undefined.
    return this.store.select(selectEntitiesRecommendedCart).pipe(map(carts => carts[id]));
  }

  getSharedRecommendedCartByID(id: Id): Observable<SharedCart | undefined> {
    return this.store.select(selectEntitiesSharedCart).pipe(map(carts => carts[id]));
  }

  /** The carts that the contact was sent: sign-ups name no contact. */
  getSharedCartSignupsForContact(contactId: Id): Observable<SharedCart[]> {
    // Both sides are turned into text, since a strict comparison would miss a cart stored with 7
    // when asked for '7'. A cart without a contact becomes 'null' or 'undefined' and matches no
    // real id.
    return this.selectSharedCarts$.pipe(
      map(carts => carts.filter(cart => String(cart.contact_id) === String(contactId))),
    );
  }

  getSharedCartSignupByID(id: Id): Observable<SharedCartSignup | undefined> {
    return this.store.select(selectEntitiesSharedCartSignup).pipe(map(signups => signups[id]));
  }

  getSharedCartActivities(sharedCartSignupId: Id): Observable<SharedCartActivity[]> {
    // Takes the id of the sign-up, not of the shared cart. The list is empty both when nothing has
    // happened and when the activity is not loaded yet.
    return this.selectSharedCartActivities$.pipe(
      map(events => events.filter(event => String(event.shared_cart_signup_id) === String(sharedCartSignupId))),
    );
  }
}
