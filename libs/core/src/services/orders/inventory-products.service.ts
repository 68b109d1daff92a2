import { Injectable } from '@angular/core';
import { Observable, catchError, map } from 'rxjs';
import { AssignOrder, InventoryProducts } from '../../classes/orders/assign-order';
import { MarloUser } from '../../classes/user/marlo-user';
import { Values } from '../../classes/record';
import { Task } from '../../classes/tasks/task';
import { MarloBaseService } from '../rest/marlo-base.service';

/** The user's own stock, and selling from it. */
@Injectable({ providedIn: 'root' })
export class InventoryProductsService extends MarloBaseService {
  readonly endPoints = {
    listInventoryProducts: '/api/v1/{user_pk}/inventory-products',
    inventoryProductsSinceDate: '/api/v1/{user_pk}/inventory-products?since_date_timestamp={since_date_timestamp}',
    createAssignOrder: '/api/v1/{user_pk}/assign-order-tasks',
  };

  listInventoryProducts(user: MarloUser): Observable<InventoryProducts[]> {
    return this.listResults(InventoryProducts, this.url(this.endPoints.listInventoryProducts, { user_pk: user.pk }));
  }

  listInventoryProductsSinceDate(user: MarloUser, sinceDate: string): Observable<InventoryProducts[]> {
    const values = { user_pk: user.pk, since_date_timestamp: sinceDate };
    return this.listResults(InventoryProducts, this.url(this.endPoints.inventoryProductsSinceDate, values));
  }

  /** Answers with the tasks that the back end has made for the customer. */
  createAssignOrder(assignOrder: AssignOrder, user: MarloUser): Observable<Task[]> {
    const url = this.url(this.endPoints.createAssignOrder, { user_pk: user.pk });
    return this.http.post<{ tasks: Values<Task>[] }>(url, [assignOrder]).pipe(
      map(({ tasks }) => Task.newArrayFromObjects(tasks)),
      catchError(this.handleError),
    );
  }
}
