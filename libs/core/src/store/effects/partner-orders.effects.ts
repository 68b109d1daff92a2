import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { PartnerOrder } from '../../classes/partner-order';
import { OrdersService } from '../../services/orders/orders.service';
import * as actions from '../actions/partner-orders.actions';
import { loadEffects, loadOnceEffects } from '../loads/load-effects';
import { isSame } from '../changes/record-table';
import { partnerOrderLoads } from '../reducers/partner-orders.reducer';
import {
  getPartnerOrdersLastLoaded,
  getPartnerOrdersLoaded,
  getPartnerOrdersWithTasksLoaded,
  selectEntitiesPartnerOrders,
} from '../selectors/partner-orders.selectors';
import { writeEffect } from '../changes/write-effects';

@Injectable()
export class PartnerOrdersEffect {
  private readonly ordersService = inject(OrdersService);
  private readonly heldOrders = inject(Store).selectSignal(selectEntitiesPartnerOrders);

  private readonly loads = loadEffects(partnerOrderLoads, {
    all: user => this.ordersService.listPartnerOrdersPaginated(user, order => this.heldIfSame(order)),
    latest: (user, since) => this.ordersService.listPartnerOrdersSinceDate(user, since),
    getLoaded: getPartnerOrdersLoaded,
    getLastLoaded: getPartnerOrdersLastLoaded,
  });
  readonly loadAllPartnerOrders$ = this.loads.all$;
  readonly loadLatestPartnerOrders$ = this.loads.latest$;
  readonly loadLatestPartnerOrdersOrAll$ = this.loads.latestOrAll$;

  private readonly withTasks = loadOnceEffects({
    ifNotLoaded: actions.LoadAllPartnerOrdersWithTasksIfNotLoaded,
    load: actions.LoadAllPartnerOrdersWithTasks,
    call: user => this.ordersService.loadPartnerOrdersWithTasksPaginated(user),
    success: orders => new actions.LoadAllPartnerOrdersWithTasksSuccess(orders),
    error: error => new actions.LoadAllPartnerOrdersWithTasksError(error),
    getLoaded: getPartnerOrdersWithTasksLoaded,
  });
  readonly loadPartnerOrdersWithTasksIfNotLoaded$ = this.withTasks.ifNotLoaded$;
  readonly loadPartnerOrdersWithTasks$ = this.withTasks.load$;

  readonly updatePartnerOrder$ = writeEffect(actions.UpdatePartnerOrder, {
    call: ({ partnerOrder }, user) => this.ordersService.updatePartnerOrder(partnerOrder, user),
    success: order => new actions.UpdatePartnerOrderSuccess(order),
    error: error => new actions.UpdatePartnerOrderError(error),
  });

  /** Compared page by page here, thousands of orders need no comparing all at once when they are merged. */
  private heldIfSame(order: PartnerOrder): PartnerOrder {
    const held = this.heldOrders()[order.id];
    return held && isSame(order, held) ? held : order;
  }
}
