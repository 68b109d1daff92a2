import { Injectable } from '@angular/core';
import { Observable } from 'rxjs';
import { AssignedOrder } from '../../classes/orders/assign-order';
import { MarloUser } from '../../classes/user/marlo-user';
import { MarloBaseService } from '../rest/marlo-base.service';

/** Where sellers keep a stock to assign from. */
export const AssignToOrdersCountries: readonly string[] = ['AR', 'CA', 'CL', 'CO', 'MX', 'PE', 'US'];

/** The lines that have gone from the user's stock to customers. */
@Injectable({ providedIn: 'root' })
export class AssignedOrderService extends MarloBaseService {
  readonly endPoints = {
    listAssignedOrdersLineItems: '/api/v1/{user_pk}/assign-orders-line-items',
    assignedOrdersSinceDate: '/api/v1/{user_pk}/assign-orders-line-items?since_date_timestamp={since_date_timestamp}',
    assignOrderByLineItemId: '/api/v1/{user_pk}/assign-orders/{assign_order_line_item_id}',
    editAssignOrderByLineItemId: '/api/v1/{user_pk}/assign-orders/edit',
  };

  listAssignedOrderLineItems(user: MarloUser): Observable<AssignedOrder[]> {
    return this.list(AssignedOrder, this.url(this.endPoints.listAssignedOrdersLineItems, { user_pk: user.pk }));
  }

  listAssignedOrdersSinceDate(user: MarloUser, sinceDate: string): Observable<AssignedOrder[]> {
    const url = this.url(this.endPoints.assignedOrdersSinceDate, { user_pk: user.pk, since_date_timestamp: sinceDate });
    return this.list(AssignedOrder, url);
  }

  updateLineItem({ id, quantity, total }: AssignedOrder, user: MarloUser): Observable<unknown> {
    const url = this.url(this.endPoints.editAssignOrderByLineItemId, { user_pk: user.pk });
    return this.patch(url, { id, quantity: Number(quantity), total: Number(total) });
  }

  /** The back end removes a line on a PATCH of its own path, which brings the whole line. */
  deleteLineItem(assignedOrder: AssignedOrder, user: MarloUser): Observable<unknown> {
    const values = { user_pk: user.pk, assign_order_line_item_id: assignedOrder.id };
    // of a record, only the changes would go out
    const line = Object.fromEntries(Object.entries(assignedOrder));
    return this.patch(this.url(this.endPoints.assignOrderByLineItemId, values), line);
  }

  /** `country` is a two-letter code in capitals. */
  isCountrySupported(country: string | null | undefined): boolean {
    return AssignToOrdersCountries.includes(country ?? '');
  }
}
