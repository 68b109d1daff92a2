/*
 * Follows one assigned order by its id in the store's entity map.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Observable, map } from 'rxjs';
import { AssignedOrder } from '../../classes/orders/assign-order';
import { selectEntitiesAssignedOrder } from '../selectors/assigned-order.selectors';

@Injectable({ providedIn: 'root' })
export class AssignedOrderQuery {
  private readonly store = inject(Store);

  /** Emits with every change of any line. */
  getAssignedOrderById(assignedOrderId: string): Observable<AssignedOrder | undefined> {
    // An id that isn't in the map gives undefined and leaves the stream open, so a line that
    // arrives later is still emitted.
    return this.store.select(selectEntitiesAssignedOrder).pipe(map(lines => lines[assignedOrderId]));
  }
}
