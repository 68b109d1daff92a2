/*
 * Loads the inventory products, in full or by their changes, and writes the assignment of an
 * order. The write answers with tasks at most, so its success sets off further loads for the
 * products and the assigned orders.
 */
import { Injectable, inject } from '@angular/core';
import { InventoryProductsService } from '../../services/orders/inventory-products.service';
import { LoadLatestAssignedOrdersOrAll } from '../actions/assigned-order.actions';
import * as actions from '../actions/inventory-products.actions';
import { AddManyTasksSuccess, LoadLatestTasks } from '../actions/tasks.actions';
import { loadEffects } from '../loads/load-effects';
import { inventoryProductLoads } from '../reducers/inventory-products.reducer';
import { getInventoryProductsLastLoaded, getInventoryProductsLoaded } from '../selectors/inventory-products.selectors';
import { writeEffect } from '../changes/write-effects';

@Injectable()
export class InventoryProductsEffects {
  private readonly inventoryService = inject(InventoryProductsService);

  private readonly loads = loadEffects(inventoryProductLoads, {
    all: user => this.inventoryService.listInventoryProducts(user),
    latest: (user, since) => this.inventoryService.listInventoryProductsSinceDate(user, since),
    getLoaded: getInventoryProductsLoaded,
    getLastLoaded: getInventoryProductsLastLoaded,
  });
  readonly loadInventoryProducts$ = this.loads.all$;
  readonly loadLatestInventoryProducts = this.loads.latest$;
  readonly loadLatestInventoryProductsOrAll = this.loads.latestOrAll$;

  /** The answer names neither the new lines nor what is left in stock. */
  readonly addAssignOrder$ = writeEffect(actions.AddAssignOrder, {
    call: ({ assignOrder }, user) => this.inventoryService.createAssignOrder(assignOrder, user),
    // An answer of null or undefined puts an empty list into the success action and has the latest
    // tasks loaded, since there is nothing to add. An empty array is truthy, so it still goes to
    // AddManyTasksSuccess. The loads of products and assigned orders follow in both cases.
    success: tasks => [
      new actions.AddAssignOrderSuccess(tasks ?? []),
      tasks ? new AddManyTasksSuccess(tasks) : new LoadLatestTasks(),
      new actions.LoadLatestInventoryProductsOrAll(),
      new LoadLatestAssignedOrdersOrAll(),
    ],
    error: error => new actions.AddAssignOrderError(error),
  });
}
