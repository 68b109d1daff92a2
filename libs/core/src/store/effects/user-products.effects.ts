/*
 * Loads the user's products and adds new ones, both through OrdersService. The load comes from
 * loadEffects and the write from writeEffect, which turns the service's answer into a success or
 * error action.
 */
import { Injectable, inject } from '@angular/core';
import { OrdersService } from '../../services/orders/orders.service';
import * as actions from '../actions/user-products.actions';
import { loadEffects } from '../loads/load-effects';
import { userProductLoads } from '../reducers/user-products.reducer';
import { getUserProductsLoaded } from '../selectors/user-products.selectors';
import { writeEffect } from '../changes/write-effects';

@Injectable()
export class UserProductsEffects {
  private readonly ordersService = inject(OrdersService);

  /**
   * Without a call for the latest products there is just the full load to publish, hence the
   * direct all$.
   */
  readonly loadUserProducts$ = loadEffects(userProductLoads, {
    all: user => this.ordersService.listUserProducts(user),
    getLoaded: getUserProductsLoaded,
  }).all$;

  readonly addUserProduct = writeEffect(actions.AddUserProduct, {
    call: ({ payload }, user) => this.ordersService.createUserProduct(payload, user),
    success: product => new actions.AddUserProductSuccess(product),
    error: error => new actions.AddUserProductError(error),
  });
}
