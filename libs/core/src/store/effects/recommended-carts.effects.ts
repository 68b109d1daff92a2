/*
 * Loads the recommended carts and has them rebuilt, one at a time or all together. A rebuild
 * reports the moment it started along with its answer, and a load of changes reckons from the last
 * refresh time held in the store. Failed rebuilds end in an error notice.
 */
import { Injectable, inject } from '@angular/core';
import { Actions, createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { Observable, map } from 'rxjs';
import { RecommendedCartsService } from '../../services/carts/recommended-carts.service';
import { ofAction } from '../actions/action';
import * as actions from '../actions/recommended-carts.actions';
import { LoadLatestSharedCartsOrAll } from '../actions/shared-carts.actions';
import { errorNotice } from '../error-notice';
import { firmLoadsEffect } from '../loads/firm-loads';
import { loadEffects } from '../loads/load-effects';
import { recommendedCartLoads } from '../reducers/recommended-carts.reducer';
import {
  getLastRecommendedCartRefresh,
  getRecommendedCartsLastLoaded,
  getRecommendedCartsLoaded,
} from '../selectors/recommended-carts.selectors';
import { writeEffect } from '../changes/write-effects';

@Injectable()
export class RecommendedCartsEffect {
  private readonly actions$ = inject(Actions);
  private readonly cartsService = inject(RecommendedCartsService);
  private readonly lastRefresh = inject(Store).selectSignal(getLastRecommendedCartRefresh);

  /**
   * A user without carts gets an empty list, so neither load is asked for.
   */
  readonly loadCartsOfFirm$ = firmLoadsEffect(user =>
    user.hasCarts() ? [new actions.LoadLatestRecommendedCartsOrAll(), new LoadLatestSharedCartsOrAll()] : [],
  );

  private readonly loads = loadEffects(recommendedCartLoads, {
    all: user => this.cartsService.listRecommendedCarts(user),
    // changes count from the last rebuild, unless that was of one cart and others have changed before it
    latest: (user, lastLoaded) => {
      // The signal is read at each load, so a refresh made since the last one counts. It holds
      // milliseconds while the service is given seconds: 1700000500900 becomes 1700000500, and
      // with a lastLoaded of 1700000400 the earlier value, '1700000400', is sent. Taking the later
      // one could skip changes made between the two.
      const lastRefresh = this.lastRefresh();
      // With no refresh time there is no point to count from, so the whole list is loaded, though
      // only changes were asked for.
      return lastRefresh
        ? this.cartsService.listRecommendedCartsSinceDate(
            user,
            String(Math.min(Math.floor(lastRefresh / 1000), Number(lastLoaded))),
          )
        : this.cartsService.listRecommendedCarts(user);
    },
    getLoaded: getRecommendedCartsLoaded,
    getLastLoaded: getRecommendedCartsLastLoaded,
  });
  readonly loadRecommendedCarts$ = this.loads.all$;
  readonly loadLatestRecommendedCarts$ = this.loads.latest$;
  readonly loadLatestRecommendedCartsOrAll$ = this.loads.latestOrAll$;

  readonly refreshRecommendedCart$ = writeEffect(actions.RefreshRecommendedCart, {
    call: ({ cartId }, user) => withStartTime(this.cartsService.refreshRecommendedCart(user, cartId)),
    success: ([cart, startedAt]) => new actions.RefreshRecommendedCartSuccess(cart, startedAt),
    error: error => new actions.RefreshRecommendedCartError(error),
    newestOnly: true,
  });

  readonly refreshAllRecommendedCarts$ = writeEffect(actions.RefreshAllRecommendedCarts, {
    call: (_action, user) => withStartTime(this.cartsService.refreshAllRecommendedCarts(user)),
    success: ([carts, startedAt]) => new actions.RefreshAllRecommendedCartsSuccess(carts, startedAt),
    error: error => new actions.RefreshAllRecommendedCartsError(error),
    newestOnly: true,
  });

  readonly notifyOfRefusal$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.RefreshRecommendedCartError, actions.RefreshAllRecommendedCartsError),
      map(() => errorNotice()),
    ),
  );
}

/** What changes while a rebuild runs must be among the next changes. */
function withStartTime<T>(answer$: Observable<T>): Observable<[answer: T, startedAt: number]> {
  // The clock is read before the answer is subscribed to, not when it arrives. If a rebuild starts
  // at 1000 and answers at 4000, a cart changed at 2500 is still later than the reported 1000.
  const startedAt = Date.now();
  return answer$.pipe(map(answer => [answer, startedAt]));
}
