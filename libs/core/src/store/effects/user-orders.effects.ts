import { Injectable, inject } from '@angular/core';
import { OrdersService } from '../../services/orders/orders.service';
import { loadEffects } from '../load-effects';
import { userOrderLoads } from '../reducers/user-orders.reducer';
import { getUserOrdersLastLoaded, getUserOrdersLoaded } from '../selectors/user-orders.selectors';

@Injectable()
export class UserOrdersEffects {
  private readonly ordersService = inject(OrdersService);

  private readonly loads = loadEffects(userOrderLoads, {
    all: user => this.ordersService.listUserOrders(user),
    latest: (user, since) => this.ordersService.listUserOrdersSinceDate(user, since),
    getLoaded: getUserOrdersLoaded,
    getLastLoaded: getUserOrdersLastLoaded,
  });
  readonly loadAllUserOrders$ = this.loads.all$;
  readonly loadLatestUserOrders$ = this.loads.latest$;
  readonly loadLatestUserOrdersOrAll$ = this.loads.latestOrAll$;
}
