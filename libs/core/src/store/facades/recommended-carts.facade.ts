/*
 * Shows the status and the refresh state of the suggested carts, and asks for loads, rebuilds and
 * share tracking. Loading and tracking are dispatched without an answer, while the two refreshes
 * go through `Writes`, so a caller can await a rebuild but not a load.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { RecommendedCart } from '../../classes/orders/recommended-cart';
import { SharedCart } from '../../classes/orders/shared-cart';
import { Outcome } from '../../utils/outcome';
import * as actions from '../actions/recommended-carts.actions';
import { TrackRecommendedCartShared } from '../actions/shared-carts.actions';
import * as selectors from '../selectors/recommended-carts.selectors';
import { Writes } from '../changes/writes';

/** The carts that the firm's back office suggests. */
@Injectable({ providedIn: 'root' })
export class RecommendedCartsFacade {
  private readonly store = inject(Store);
  private readonly writes = inject(Writes);

  readonly status$ = this.store.select(selectors.getRecommendedCartsStatus);
  readonly refreshingCarts$ = this.store.select(selectors.getRefreshingCarts);
  /** In milliseconds; null until the first rebuild. */
  readonly lastRecommendedCartRefresh$ = this.store.select(selectors.getLastRecommendedCartRefresh);

  loadLatestRecommendedCartsOrAll(): void {
    this.store.dispatch(new actions.LoadLatestRecommendedCartsOrAll());
  }

  refreshAllCarts(): Promise<Outcome<RecommendedCart[]>> {
    return this.writes.send(
      new actions.RefreshAllRecommendedCarts(),
      actions.RefreshAllRecommendedCartsSuccess,
      'carts',
    );
  }

  /**
   * The cart in the outcome may be null even where the write succeeded, so a caller checks for
   * both.
   */
  refreshCart(cartId: RecommendedCart['id']): Promise<Outcome<RecommendedCart | null>> {
    return this.writes.send(new actions.RefreshRecommendedCart(cartId), actions.RefreshRecommendedCartSuccess, 'cart');
  }

  trackRecommendedCartShared(content: SharedCart, platform: string): void {
    // The content is wrapped in a new `SharedCart`, so the action does not hold the object that
    // the screen passed.
    this.store.dispatch(new TrackRecommendedCartShared(new SharedCart(content), platform));
  }
}
