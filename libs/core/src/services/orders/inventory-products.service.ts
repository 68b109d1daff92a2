/*
 * Reads the user's stock and sells from it to a contact. A sale is one request for the whole
 * order, yet it is described to createTogether as a list of lines, because lines are what the sale
 * leaves behind on the back end. Those lines are read through AssignedOrderService, while the
 * caller gets the tasks from the answer.
 */
import { Injectable, inject } from '@angular/core';
import { Observable, catchError, map } from 'rxjs';
import { AssignOrder, AssignedOrder, InventoryProducts } from '../../classes/orders/assign-order';
import { MarloUser } from '../../classes/user/marlo-user';
import { Values, filledIn, formOf } from '../../classes/record';
import { Task } from '../../classes/tasks/task';
import { MarloBaseService } from '../rest/marlo-base.service';
import { longCall } from '../rest/request-context';
import { AssignedOrderService } from './assigned-order.service';

/** A whole stock may be sold at once. */
const MOST_USUAL_LINES = 20;

/** The user's own stock, and selling from it. */
@Injectable({ providedIn: 'root' })
export class InventoryProductsService extends MarloBaseService {
  private readonly assignedOrders = inject(AssignedOrderService);

  readonly endPoints = {
    listInventoryProducts: '/api/v1/{user_pk}/inventory-products',
    inventoryProductsSinceDate: '/api/v1/{user_pk}/inventory-products?since_date_timestamp={since_date_timestamp}',
    createAssignOrder: '/api/v1/{user_pk}/assign-order-tasks',
  };

  /** As received. */
  listInventoryProducts(user: MarloUser): Observable<InventoryProducts[]> {
    // The list is wrapped in `results`. The objects stay plain JSON in spite of their type, so
    // methods of the class cannot be called on them.
    return this.http
      .get<{ results: InventoryProducts[] }>(this.url(this.endPoints.listInventoryProducts, { user_pk: user.pk }))
      .pipe(
        map(({ results }) => results),
        catchError(this.handleError),
      );
  }

  listInventoryProductsSinceDate(user: MarloUser, sinceDate: string): Observable<InventoryProducts[]> {
    const values = { user_pk: user.pk, since_date_timestamp: sinceDate };
    return this.listResults(InventoryProducts, this.url(this.endPoints.inventoryProductsSinceDate, values));
  }

  /** Yields the tasks that the back end has made for the customer: none where its answer got lost. */
  createAssignOrder(assignOrder: AssignOrder, user: MarloUser): Observable<Task[] | undefined> {
    // Carries the tasks out of `read`, whose return value has no place for them, to the final map.
    // It stays undefined if `read` never runs.
    let tasks: Task[] | undefined;
    const { contact_id, assign_order_line_items } = assignOrder;
    // One record for each line, with the contact's id copied in from the order. With more than 20
    // lines the request gets the options of longCall; exactly 20 still go out with the usual ones.
    return this.createTogether(
      assign_order_line_items.map(({ assign_order_product_id, quantity, total }) =>
        filledIn(formOf(assignOrder), new AssignedOrder({ contact_id, assign_order_product_id, quantity, total })),
      ),
      {
        url: this.url(this.endPoints.createAssignOrder, { user_pk: user.pk }),
        options: assign_order_line_items.length > MOST_USUAL_LINES ? longCall() : {},
        size: Infinity,
        // Ignores the lines it could be given and sends the order itself, once. This fits with
        // `size: Infinity`, as a second batch would send the whole order again.
        body: () => [assignOrder],
        read: (answer: { tasks: Values<Task>[] }) => {
          tasks = Task.newArrayFromObjects(answer.tasks);
          // Empty because the answer brings tasks and not the created lines.
          return [];
        },
        // Looks among the assigned lines, not the stock, since those are the records to compare
        // with the ones described above.
        latest: since => this.assignedOrders.listAssignedOrdersSinceDate(user, since),
      },
    ).pipe(map(() => tasks));
  }
}
