/*
 * Lets screens read, reload, edit and delete assigned orders. Lists and the selection come from
 * the store, and a single record by id from the query. Loads are dispatched without a reply,
 * whereas an edit or a deletion goes through Writes and promises an Outcome.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Observable } from 'rxjs';
import { AssignedOrder } from '../../classes/orders/assign-order';
import { Outcome } from '../../utils/outcome';
import * as actions from '../actions/assigned-order.actions';
import { AssignedOrderQuery } from '../queries/assigned-order.query';
import * as selectors from '../selectors/assigned-order.selectors';
import { Writes } from '../changes/writes';

/** The lines that have gone from the user's stock to customers. */
@Injectable({ providedIn: 'root' })
export class AssignedOrderFacade {
  private readonly store = inject(Store);
  private readonly writes = inject(Writes);
  private readonly query = inject(AssignedOrderQuery);

  readonly assignedOrders$ = this.store.select(selectors.selectAllAssignedOrder);
  readonly selectedAssignedOrder$ = this.store.select(selectors.getSelectedAssignedOrders);

  /**
   * The result may be undefined, so callers have to cope with an id that has no record.
   */
  getAssignedOrderById$(id: string): Observable<AssignedOrder | undefined> {
    return this.query.getAssignedOrderById(id);
  }

  isAssignedOrderSelected$(id: string): Observable<boolean> {
    return this.store.select(selectors.getIsAssignedOrderSelected({ id }));
  }

  loadAllAssignedOrders(): void {
    this.store.dispatch(new actions.LoadAllAssignedOrders());
  }

  loadLatestAssignedOrdersOrAll(): void {
    this.store.dispatch(new actions.LoadLatestAssignedOrdersOrAll());
  }

  /**
   * The copy matters because NgRx, with its default runtime checks in development, deep-freezes
   * what is dispatched; without it the caller's own line could no longer be edited.
   */
  updateLineItem(assignedOrder: AssignedOrder): Promise<Outcome<AssignedOrder>> {
    return this.writes.send(
      new actions.UpdateAssignOrderLineItem(new AssignedOrder(assignedOrder)),
      actions.UpdateAssignOrderLineItemSuccess,
      'assignOrder',
    );
  }

  /**
   * Sends a copy of the whole line rather than its id; the outcome is read from the assignOrder
   * field, as for an update.
   */
  deleteLineItem(assignedOrder: AssignedOrder): Promise<Outcome<AssignedOrder>> {
    return this.writes.send(
      new actions.DeleteAssignOrderLineItem(new AssignedOrder(assignedOrder)),
      actions.DeleteAssignOrderLineItemSuccess,
      'assignOrder',
    );
  }
}
