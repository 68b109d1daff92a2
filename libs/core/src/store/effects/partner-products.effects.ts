/*
 * Loads a partner's products for the signed-in user's `partner_mlm`, in full or since a date, and
 * asks for the latest ones again when a partner sync completes. That last effect makes no request
 * itself: it dispatches an action that goes through the store like one from a screen.
 */
import { Injectable, inject } from '@angular/core';
import { Actions, createEffect } from '@ngrx/effects';
import { map } from 'rxjs';
import { OrdersService } from '../../services/orders/orders.service';
import { ofAction } from '../actions/action';
import { LoadLatestPartnerProductsOrAll } from '../actions/partner-products.actions';
import { PartnerSyncProgressComplete } from '../actions/partner.actions';
import { loadEffects } from '../loads/load-effects';
import { partnerProductLoads } from '../reducers/partner-products.reducer';
import { getPartnerProductsLastLoaded, getPartnerProductsLoaded } from '../selectors/partner-products.selectors';

@Injectable()
export class PartnerProductsEffect {
  private readonly actions$ = inject(Actions);
  private readonly ordersService = inject(OrdersService);

  private readonly loads = loadEffects(partnerProductLoads, {
    // The fallback after `??` takes over for null and undefined alone, so a user without
    // `partner_mlm` still causes a call.
    all: user => this.ordersService.listPartnerProducts(user.partner_mlm ?? ''),
    latest: (user, since) => this.ordersService.listPartnerProductsSinceDate(user.partner_mlm ?? '', since),
    getLoaded: getPartnerProductsLoaded,
    getLastLoaded: getPartnerProductsLastLoaded,
  });
  /**
   * Must stay below `loads`, which is read here during construction.
   */
  readonly loadPartnerProducts$ = this.loads.all$;
  readonly loadLatestPartnerProducts = this.loads.latest$;
  readonly loadLatestPartnerProductsOrAll = this.loads.latestOrAll$;

  /** The orders that a sync has brought may name new products. */
  readonly finalTaskPolling = createEffect(() =>
    this.actions$.pipe(
      ofAction(PartnerSyncProgressComplete),
      map(() => new LoadLatestPartnerProductsOrAll()),
    ),
  );
}
