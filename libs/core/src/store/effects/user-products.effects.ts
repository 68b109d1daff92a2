import { Injectable, inject } from '@angular/core';
import { OrdersService } from '../../services/orders/orders.service';
import { loadEffects } from '../load-effects';
import { userProductLoads } from '../reducers/user-products.reducer';
import { getUserProductsLoaded } from '../selectors/user-products.selectors';

@Injectable()
export class UserProductsEffects {
  private readonly ordersService = inject(OrdersService);

  readonly loadUserProducts$ = loadEffects(userProductLoads, {
    all: user => this.ordersService.listUserProducts(user),
    getLoaded: getUserProductsLoaded,
  }).all$;
}
