/*
 * Reads the user's orders from the store and sends off changes to them. Held data comes out
 * through selectors and `TasksQuery`. Loads are only dispatched and return nothing, so what they
 * bring shows in the store. Writes go through `Writes`, which gets the request, the class of its
 * success action and the name of the field with the result, and answers with an `Outcome`.
 */
import { Injectable, inject } from '@angular/core';
import { Actions } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { Observable, map } from 'rxjs';
import { Contact } from '../../classes/contacts/contact';
import { Task } from '../../classes/tasks/task';
import { UserOrder } from '../../classes/orders/user-order';
import { Outcome } from '../../utils/outcome';
import { resultOf } from '../actions/action';
import * as actions from '../actions/user-orders.actions';
import { TasksQuery } from '../queries/tasks.query';
import * as selectors from '../selectors/user-orders.selectors';
import { Writes } from '../changes/writes';

/** The orders that the user writes down. */
@Injectable({ providedIn: 'root' })
export class UserOrdersFacade {
  private readonly store = inject(Store);
  private readonly actions$ = inject(Actions);
  private readonly writes = inject(Writes);
  private readonly tasksQuery = inject(TasksQuery);

  readonly userOrdersLoaded$ = this.store.select(selectors.getUserOrdersLoaded);
  /**
   * This stream and the next listen to the actions, not to the store: they also emit for writes
   * sent from elsewhere, and a late subscriber gets nothing of an earlier success.
   */
  readonly addUserOrderSuccess$ = this.actions$.pipe(resultOf(actions.AddUserOrderSuccess, 'payload'));
  readonly updateUserOrderSuccess$ = this.actions$.pipe(resultOf(actions.UpdateUserOrderSuccess, 'payload'));

  lastUserOrderForContact$(contact: Contact): Observable<UserOrder | null> {
    // Callers have one value to test for when there is no order: `undefined` from the query
    // becomes `null`.
    return this.tasksQuery.getLastUserOrderForContact(contact).pipe(map(order => order ?? null));
  }

  tasksForUserOrderId$(id: string): Observable<Task[]> {
    return this.tasksQuery.getTasksForUserOrderID(id);
  }

  getUserOrderById$(id: string): Observable<UserOrder | undefined> {
    // Reading starts no load, so `undefined` may just mean that the order hasn't been loaded yet.
    return this.store.select(selectors.getUserOrderById({ id }));
  }

  loadAllUserOrders(): void {
    this.store.dispatch(new actions.LoadAllUserOrders());
  }

  loadLatestUserOrdersOrAll(): void {
    this.store.dispatch(new actions.LoadLatestUserOrdersOrAll());
  }

  addUserOrder(userOrder: UserOrder): Promise<Outcome<UserOrder>> {
    // The action carries a new `UserOrder` built from the argument, here and in the two writes
    // below, so the caller's own object isn't the one dispatched.
    return this.writes.send(new actions.AddUserOrder(new UserOrder(userOrder)), actions.AddUserOrderSuccess, 'payload');
  }

  updateUserOrder(userOrder: UserOrder): Promise<Outcome<UserOrder>> {
    return this.writes.send(
      new actions.UpdateUserOrder(new UserOrder(userOrder)),
      actions.UpdateUserOrderSuccess,
      'payload',
    );
  }

  deleteUserOrder(userOrder: UserOrder): Promise<Outcome<UserOrder>> {
    return this.writes.send(
      new actions.DeleteUserOrder(new UserOrder(userOrder)),
      actions.DeleteUserOrderSuccess,
      'payload',
    );
  }
}
