/*
 * Connects user order actions with OrdersService. Loads go through loadEffects, writes through
 * writeEffect. Orders have tasks and a contact in other parts of the store, so a successful create
 * or update also dispatches task actions, and a create contact actions as well. Those parts thus
 * follow the order without the caller asking for it.
 */
import { Injectable, inject } from '@angular/core';
import { Contact } from '../../classes/contacts/contact';
import { Task } from '../../classes/tasks/task';
import { UserOrder } from '../../classes/orders/user-order';
import { OrdersService, orderOf } from '../../services/orders/orders.service';
import { LoadLatestContacts, UpdateContactSuccess } from '../actions/contacts.actions';
import { AddManyTasksSuccess, LoadLatestTasks } from '../actions/tasks.actions';
import * as actions from '../actions/user-orders.actions';
import { loadEffects } from '../loads/load-effects';
import { userOrderLoads } from '../reducers/user-orders.reducer';
import { getUserOrdersLastLoaded, getUserOrdersLoaded, getUserOrdersState } from '../selectors/user-orders.selectors';
import { writeEffect } from '../changes/write-effects';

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

  readonly addUserOrder$ = writeEffect(actions.AddUserOrder, {
    call: ({ payload }, user) => this.ordersService.createUserOrder(payload, user),
    // Related records in the answer go straight into the store, and a missing one is loaded
    // instead. An answer with tasks but no contact gives AddUserOrderSuccess, AddManyTasksSuccess
    // and LoadLatestContacts. An empty tasks array is truthy, so it counts as present and causes
    // no load.
    success: ({ user_order, tasks, contact }) => [
      new actions.AddUserOrderSuccess(new UserOrder(user_order)),
      tasks ? new AddManyTasksSuccess(Task.newArrayFromObjects(tasks)) : new LoadLatestTasks(),
      contact ? new UpdateContactSuccess(new Contact(contact)) : new LoadLatestContacts(),
    ],
    error: error => new actions.AddUserOrderError(error),
  });

  /** The back end moves the order's tasks with its date, and does not name them in its answer. */
  readonly updateUserOrder$ = writeEffect(actions.UpdateUserOrder, {
    call: ({ payload }, user) => this.ordersService.updateUserOrder(payload, user),
    success: answer => [new actions.UpdateUserOrderSuccess(orderOf(answer)), new LoadLatestTasks()],
    error: error => new actions.UpdateUserOrderError(error),
    slice: getUserOrdersState,
  });

  readonly deleteUserOrder$ = writeEffect(actions.DeleteUserOrder, {
    // The user comes first here, while the create and update calls take the payload first.
    call: ({ payload }, user) => this.ordersService.deleteUserOrder(user, payload),
    success: order => new actions.DeleteUserOrderSuccess(order),
    error: error => new actions.DeleteUserOrderError(error),
  });
}
