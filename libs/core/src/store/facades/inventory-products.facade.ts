import { Injectable, inject } from '@angular/core';
import { Actions } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { Observable } from 'rxjs';
import { AssignOrder, AssignOrderLineItem, InventoryProducts } from '../../classes/orders/assign-order';
import { Task } from '../../classes/tasks/task';
import { Outcome } from '../../utils/outcome';
import { resultOf } from '../actions/action';
import * as actions from '../actions/inventory-products.actions';
import { InventoryProductsQuery } from '../queries/inventory-products.query';
import * as selectors from '../selectors/inventory-products.selectors';
import { Writes } from '../changes/writes';

/** The user's own stock, what is picked from it, and selling it. */
@Injectable({ providedIn: 'root' })
export class InventoryProductsFacade {
  private readonly store = inject(Store);
  private readonly actions$ = inject(Actions);
  private readonly writes = inject(Writes);
  private readonly query = inject(InventoryProductsQuery);

  readonly products$ = this.store.select(selectors.selectAllInventoryProducts);
  readonly selectedInventoryProducts$ = this.store.select(selectors.getSelectedInventoryProducts);
  readonly inventoryProductsLoaded$ = this.store.select(selectors.getInventoryProductsLoaded);
  readonly addAssignOrderSuccess$ = this.actions$.pipe(resultOf(actions.AddAssignOrderSuccess, 'tasks'));

  getProductById$(id: string): Observable<InventoryProducts | undefined> {
    return this.query.getProductForAssignedOrder(id);
  }

  isInventoryProductSelected$(id: string): Observable<boolean> {
    return this.store.select(selectors.getIsInventoryProductSelected({ id }));
  }

  loadAllInventoryProducts(): void {
    this.store.dispatch(new actions.LoadAllInventoryProducts());
  }

  loadLatestInventoryProductsOrAll(): void {
    this.store.dispatch(new actions.LoadLatestInventoryProductsOrAll());
  }

  toggleSelectedInventoryProduct(productId: string): void {
    this.store.dispatch(new actions.ToggleSelectedInventoryProductId(productId));
  }

  setSelectedInventoryProducts(products: readonly InventoryProducts[]): void {
    this.store.dispatch(new actions.SetSelectedInventoryProductIds(products.map(({ id }) => id)));
  }

  clearSelectedInventoryProducts(): void {
    this.store.dispatch(new actions.SetSelectedInventoryProductIds([]));
  }

  /** Ends with the tasks that the back end has made for the customer. */
  addAssignOrder(assignOrder: AssignOrder): Promise<Outcome<Task[]>> {
    const lines = assignOrder.assign_order_line_items.map(line => new AssignOrderLineItem(line));
    const copy = new AssignOrder({ ...assignOrder, assign_order_line_items: lines });
    return this.writes.send(new actions.AddAssignOrder(copy), actions.AddAssignOrderSuccess, 'tasks');
  }
}
