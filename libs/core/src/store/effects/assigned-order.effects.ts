/*
 * Loads the assigned order lines, in full or since a date, and sends changes and deletions of a
 * line to the service. A write that succeeds leads to three actions: its success and two requests
 * for fresh data, one of which comes back to the loads of this class.
 */
import { Injectable, inject } from '@angular/core';
import { Action } from '@ngrx/store';
import { AssignedOrderService } from '../../services/orders/assigned-order.service';
import * as actions from '../actions/assigned-order.actions';
import { AddAssignOrder, LoadLatestInventoryProductsOrAll } from '../actions/inventory-products.actions';
import { loadEffects } from '../loads/load-effects';
import { assignedOrderLoads } from '../reducers/assigned-order.reducer';
import { getAssignedOrdersLastLoaded, getAssignedOrdersLoaded } from '../selectors/assigned-order.selectors';
import { writeEffect } from '../changes/write-effects';

@Injectable()
export class AssignedOrderEffects {
  private readonly assignedOrderService = inject(AssignedOrderService);

  private readonly loads = loadEffects(assignedOrderLoads, {
    all: user => this.assignedOrderService.listAssignedOrderLineItems(user),
    latest: (user, since) => this.assignedOrderService.listAssignedOrdersSinceDate(user, since),
    getLoaded: getAssignedOrdersLoaded,
    getLastLoaded: getAssignedOrdersLastLoaded,
    changedWith: [AddAssignOrder],
  });
  /**
   * NgRx runs the effects it finds as fields of the instance itself, so the streams are lifted out
   * of `loads` one by one; one left inside would not run.
   */
  readonly loadAssignedOrders$ = this.loads.all$;
  readonly loadLatestAssignedOrders = this.loads.latest$;
  readonly loadLatestAssignedOrdersOrAll = this.loads.latestOrAll$;

  readonly updateLineItem$ = writeEffect(actions.UpdateAssignOrderLineItem, {
    call: ({ assignOrder }, user) => this.assignedOrderService.updateLineItem(assignOrder, user),
    // The call's result is ignored: the success carries the line as requested. It stands first, so
    // the store has taken it before the reloads are asked for.
    success: (_, { assignOrder }) => [new actions.UpdateAssignOrderLineItemSuccess(assignOrder), ...reloads()],
    error: error => new actions.UpdateAssignOrderLineItemError(error),
  });

  readonly deleteLineItem$ = writeEffect(actions.DeleteAssignOrderLineItem, {
    call: ({ assignOrder }, user) => this.assignedOrderService.deleteLineItem(assignOrder, user),
    // Same order as for an update, with the line from the request.
    success: (_, { assignOrder }) => [new actions.DeleteAssignOrderLineItemSuccess(assignOrder), ...reloads()],
    error: error => new actions.DeleteAssignOrderLineItemError(error),
  });
}

/** A change of a line also changes what is free in the stock. */
function reloads(): Action[] {
  return [new actions.LoadLatestAssignedOrdersOrAll(), new LoadLatestInventoryProductsOrAll()];
}
