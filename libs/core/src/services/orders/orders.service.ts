import { Injectable } from '@angular/core';
import { Observable, catchError, map } from 'rxjs';
import { MarloUser } from '../../classes/marlo-user';
import { PartnerOrder } from '../../classes/partner-order';
import { PartnerProduct } from '../../classes/partner-product';
import { Values } from '../../classes/record';
import { UserOrder, UserProduct } from '../../classes/user-order';
import { MarloBaseService } from '../rest/marlo-base.service';
import { Page, loadEveryPage } from '../rest/paged-list';

/** Pages that a paged load fetches at the same time. */
export const NUM_ORDERS_IN_LOAD_PAGINATED_GROUP = 15;

/** Orders from the firm's back office, those that the user wrote down, and the products in them. */
@Injectable({ providedIn: 'root' })
export class OrdersService extends MarloBaseService {
  readonly endPoints = {
    partnerOrders: '/api/v1/{user_pk}/partner-orders',
    partnerOrdersSinceDate: '/api/v1/{user_pk}/partner-orders?since_date_timestamp={since_date_timestamp}',
    partnerOrdersPaginated: '/api/v1/{user_pk}/partner-orders-paginated',
    partnerOrdersWithTasksPaginated: '/api/v1/{user_pk}/partner-orders-with-tasks-paginated',
    partnerProducts: '/api/v1/{mlm_id}/products',
    userOrders: '/api/v1/{user_pk}/user-orders',
    userOrdersSinceDate: '/api/v1/{user_pk}/user-orders?since_date_timestamp={since_date_timestamp}',
    userProducts: '/api/v1/{user_pk}/user-products',
  };

  listPartnerOrdersPaginated(user: MarloUser): Observable<PartnerOrder[]> {
    return this.everyPage(this.endPoints.partnerOrdersPaginated, user);
  }

  loadPartnerOrdersWithTasksPaginated(user: MarloUser): Observable<PartnerOrder[]> {
    return this.everyPage(this.endPoints.partnerOrdersWithTasksPaginated, user);
  }

  listPartnerOrdersSinceDate(user: MarloUser, sinceDate: string): Observable<PartnerOrder[]> {
    const url = this.url(this.endPoints.partnerOrdersSinceDate, {
      user_pk: user.pk,
      since_date_timestamp: sinceDate,
    });
    return this.list(PartnerOrder, url);
  }

  listPartnerProducts(mlmId: string): Observable<PartnerProduct[]> {
    return this.list(PartnerProduct, this.url(this.endPoints.partnerProducts, { mlm_id: mlmId }));
  }

  listUserOrders(user: MarloUser): Observable<UserOrder[]> {
    return this.list(UserOrder, this.url(this.endPoints.userOrders, { user_pk: user.pk }));
  }

  listUserOrdersSinceDate(user: MarloUser, sinceDate: string): Observable<UserOrder[]> {
    const url = this.url(this.endPoints.userOrdersSinceDate, { user_pk: user.pk, since_date_timestamp: sinceDate });
    return this.list(UserOrder, url);
  }

  listUserProducts(user: MarloUser): Observable<UserProduct[]> {
    return this.list(UserProduct, this.url(this.endPoints.userProducts, { user_pk: user.pk }));
  }

  private everyPage(path: string, user: MarloUser): Observable<PartnerOrder[]> {
    const url = this.url(path, { user_pk: user.pk });
    const getPage = (page?: number) => this.http.get<Page<Values<PartnerOrder>>>(url, page ? { params: { page } } : {});
    return loadEveryPage(getPage, NUM_ORDERS_IN_LOAD_PAGINATED_GROUP).pipe(
      map(orders => PartnerOrder.newArrayFromObjects(orders)),
      catchError(this.handleError),
    );
  }
}
