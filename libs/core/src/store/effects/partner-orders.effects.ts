/*
 * Connects the store to the orders service for partner orders. Plain loads and loads with tasks
 * run as two separate groups, each with its own loaded selector, so having one does not count as
 * having the other. An update is a write of its own, which ends in a success or an error action.
 * The `$` fields hand the effects of both groups out under public names.
 */
import { Injectable, inject } from '@angular/core';
import { OrdersService } from '../../services/orders/orders.service';
import * as actions from '../actions/partner-orders.actions';
import { keepUnchanged } from '../loads/keep-unchanged';
import { loadEffects, loadOnceEffects } from '../loads/load-effects';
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
  private readonly keepUnchanged = keepUnchanged(selectEntitiesPartnerOrders);

  private readonly loads = loadEffects(partnerOrderLoads, {
    // The full list passes through `keepUnchanged`, which is built on the entities already held;
    // the answer to `latest` goes on as the service gives it.
    all: user => this.ordersService.listPartnerOrdersPaginated(user).pipe(this.keepUnchanged),
    latest: (user, since) => this.ordersService.listPartnerOrdersSinceDate(user, since),
    getLoaded: getPartnerOrdersLoaded,
    getLastLoaded: getPartnerOrdersLastLoaded,
  });
  /**
   * Field initialisers run from top to bottom, so `loads` must stay above the fields that read it.
   */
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
  /**
   * Reads `withTasks` while the instance is built, so it has to follow it.
   */
  readonly loadPartnerOrdersWithTasksIfNotLoaded$ = this.withTasks.ifNotLoaded$;
  readonly loadPartnerOrdersWithTasks$ = this.withTasks.load$;

  readonly updatePartnerOrder$ = writeEffect(actions.UpdatePartnerOrder, {
    call: ({ partnerOrder }, user) => this.ordersService.updatePartnerOrder(partnerOrder, user),
    success: order => new actions.UpdatePartnerOrderSuccess(order),
    error: error => new actions.UpdatePartnerOrderError(error),
  });
}
