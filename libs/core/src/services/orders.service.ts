/*
 * Loads a user's orders, either as a whole in pages or just those since a date. The two paged
 * loads differ in their path alone and share everyPage, which leaves the paging to loadEveryPage.
 * Either way the raw values become PartnerOrder objects before a caller sees them.
 */
import { Injectable } from '@angular/core';
import { Observable, catchError, map } from 'rxjs';
import { MarloUser } from '../classes/marlo-user';
import { PartnerOrder } from '../classes/partner-order';
import { Values } from '../classes/record';
import { MarloBaseService } from './marlo-base.service';
import { Page, loadEveryPage } from './paged-list';

/** Pages that a paged load fetches at the same time. */
export const NUM_ORDERS_IN_LOAD_PAGINATED_GROUP = 15;

/** The customers' and team's orders from the firm's back office. */
@Injectable({ providedIn: 'root' })
export class OrdersService extends MarloBaseService {
  /**
   * The two paginated paths may hold no placeholder but {user_pk}, as everyPage fills in nothing
   * else.
   */
  readonly endPoints = {
    partnerOrders: '/api/v1/{user_pk}/partner-orders',
    partnerOrdersSinceDate: '/api/v1/{user_pk}/partner-orders?since_date_timestamp={since_date_timestamp}',
    partnerOrdersPaginated: '/api/v1/{user_pk}/partner-orders-paginated',
    partnerOrdersWithTasksPaginated: '/api/v1/{user_pk}/partner-orders-with-tasks-paginated',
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
    // One request without paging. catchError comes after map, so an error thrown while the orders
    // are built reaches handleError too.
    return this.http.get<Values<PartnerOrder>[]>(url).pipe(
      map(orders => PartnerOrder.newArrayFromObjects(orders)),
      catchError(this.handleError),
    );
  }

  private everyPage(path: string, user: MarloUser): Observable<PartnerOrder[]> {
    const url = this.url(path, { user_pk: user.pk });
    // Without a page number the parameter is left out altogether; a 0 would count as none too, so
    // page numbers have to start at 1.
    const getPage = (page?: number) => this.http.get<Page<Values<PartnerOrder>>>(url, page ? { params: { page } } : {});
    // The pages stay raw until they are joined, so the conversion runs on the joined list and not
    // page by page.
    return loadEveryPage(getPage, NUM_ORDERS_IN_LOAD_PAGINATED_GROUP).pipe(
      map(orders => PartnerOrder.newArrayFromObjects(orders)),
      catchError(this.handleError),
    );
  }
}
