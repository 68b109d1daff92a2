/*
 * Builds order and product requests by filling URL templates, sends them with the helpers
 * inherited from MarloBaseService, and mostly turns the plain answers into model objects. Single
 * pages and the answer to an updated user order are passed on as plain values instead. A full
 * paged load wraps one of the page getters in everyOrder, which leaves the grouping to
 * loadEveryPage. New records go through create, which also gets a way to look up the latest ones
 * in case an answer is lost. The calculations are borrowed from order-figures and send nothing
 * from here.
 */
import { Injectable } from '@angular/core';
import { Observable, catchError, map } from 'rxjs';
import { Contact } from '../../classes/contacts/contact';
import { MarloUser } from '../../classes/user/marlo-user';
import { PartnerOrder } from '../../classes/orders/partner-order';
import { PartnerProduct } from '../../classes/orders/partner-product';
import { Values } from '../../classes/record';
import { Task } from '../../classes/tasks/task';
import { UserOrder, UserProduct } from '../../classes/orders/user-order';
import { writeEachIfAny } from '../rest/bulk-write';
import { MarloBaseService } from '../rest/marlo-base.service';
import { Page, loadEveryPage, pageOf } from '../rest/paged-list';
import * as figures from './order-figures';

/** Orders that the back end puts on one page. */
export const NUM_PARTNER_ORDERS_IN_PAGINATED = 500;

/** Pages that a paged load fetches at the same time. */
export const NUM_PARTNER_ORDERS_IN_LOAD_PAGINATED_GROUP = 15;

/**
 * Records here are plain values; they become PartnerOrder objects only in everyOrder.
 */
type OrdersPage = Page<Values<PartnerOrder>>;

/** A recorded order, the tasks that the back end has made for it, and its customer as they now are. */
export interface CreatedUserOrder {
  /**
   * From createUserOrder this is a UserOrder object, made by orderOf or taken from the latest
   * orders.
   */
  user_order: Values<UserOrder>;
  /** Missing, as is the customer, where the answer got lost. */
  tasks?: Values<Task>[];
  contact?: Values<Contact>;
}

/** The order alone, or in the form of a new one. */
export type UpdatedUserOrder = Values<UserOrder> | Pick<CreatedUserOrder, 'user_order'>;

/** Orders from the firm's back office, those that the user wrote down, and the products in them. */
@Injectable({ providedIn: 'root' })
export class OrdersService extends MarloBaseService {
  /**
   * The names in braces must match the keys given to url. With pk 7 and pageNum 2,
   * partnerOrdersPaginatedByPage becomes /api/v1/7/partner-orders-paginated?page=2. Catalogue
   * paths take the firm's id, the others the user's pk.
   */
  readonly endPoints = {
    partnerProducts: '/api/v1/{mlm_id}/products',
    partnerProductsSinceDate: '/api/v1/{mlm_id}/products?since_date_timestamp={since_date_timestamp}',
    partnerOrders: '/api/v1/{user_pk}/partner-orders',
    partnerOrdersSinceDate: '/api/v1/{user_pk}/partner-orders?since_date_timestamp={since_date_timestamp}',
    partnerOrdersPaginated: '/api/v1/{user_pk}/partner-orders-paginated',
    partnerOrdersPaginatedByPage: '/api/v1/{user_pk}/partner-orders-paginated?page={pageNum}',
    partnerOrdersWithTasksPaginated: '/api/v1/{user_pk}/partner-orders-with-tasks-paginated',
    partnerOrdersWithTasksPaginatedByPage: '/api/v1/{user_pk}/partner-orders-with-tasks-paginated?page={pageNum}',
    partnerOrdersByID: '/api/v1/{user_pk}/partner-orders/{partner_order_id}',
    userOrders: '/api/v1/{user_pk}/user-orders',
    userOrdersSinceDate: '/api/v1/{user_pk}/user-orders?since_date_timestamp={since_date_timestamp}',
    userOrder: '/api/v1/{user_pk}/user-orders/{user_order_id}',
    userOrderTasks: '/api/v1/{user_pk}/user-order-tasks',
    userOrderTasksByID: '/api/v1/{user_pk}/user-order-tasks/{user_order_id}',
    userProducts: '/api/v1/{user_pk}/user-products',
  };

  // The firm's catalogue

  listPartnerProducts(mlm_id: string): Observable<PartnerProduct[]> {
    return this.list(PartnerProduct, this.url(this.endPoints.partnerProducts, { mlm_id }));
  }

  /**
   * The date goes into the query as the caller wrote it; its format is not checked here.
   */
  listPartnerProductsSinceDate(mlm_id: string, sinceDate: string): Observable<PartnerProduct[]> {
    const url = this.url(this.endPoints.partnerProductsSinceDate, { mlm_id, since_date_timestamp: sinceDate });
    return this.list(PartnerProduct, url);
  }

  // Orders from the back office

  listPartnerOrders(user: MarloUser): Observable<PartnerOrder[]> {
    return this.list(PartnerOrder, this.url(this.endPoints.partnerOrders, { user_pk: user.pk }));
  }

  listPartnerOrdersSinceDate(user: MarloUser, sinceDate: string): Observable<PartnerOrder[]> {
    const url = this.url(this.endPoints.partnerOrdersSinceDate, { user_pk: user.pk, since_date_timestamp: sinceDate });
    return this.list(PartnerOrder, url);
  }

  /**
   * Without a number, or with 0, the path without a page query is used, which is how a full load
   * asks for its first page. Any other number takes the path with the query.
   */
  listPartnerOrdersByPage(user: MarloUser, pageNum?: number): Observable<OrdersPage> {
    const { partnerOrdersPaginated: first, partnerOrdersPaginatedByPage: other } = this.endPoints;
    return this.getPage(pageNum ? other : first, user, pageNum);
  }

  /**
   * Emits one list in page order once all pages are in; if a page fails, the whole load fails and
   * no partial list comes out.
   */
  listPartnerOrdersPaginated(user: MarloUser): Observable<PartnerOrder[]> {
    return everyOrder(pageNum => this.listPartnerOrdersByPage(user, pageNum));
  }

  listPartnerOrdersWithTasksByPage(user: MarloUser, pageNum?: number): Observable<OrdersPage> {
    const { partnerOrdersWithTasksPaginated: first, partnerOrdersWithTasksPaginatedByPage: other } = this.endPoints;
    return this.getPage(pageNum ? other : first, user, pageNum);
  }

  /**
   * Loads in the same way as listPartnerOrdersPaginated, with the same page and group sizes, but
   * from the paths whose orders come with their tasks.
   */
  loadPartnerOrdersWithTasksPaginated(user: MarloUser): Observable<PartnerOrder[]> {
    return everyOrder(pageNum => this.listPartnerOrdersWithTasksByPage(user, pageNum));
  }

  /**
   * The id picks the record and the whole order is the body. The result is a new object made from
   * the answer, so callers should go on with that one; the order passed in is not changed here.
   */
  updatePartnerOrder(partnerOrder: PartnerOrder, user: MarloUser): Observable<PartnerOrder> {
    const url = this.url(this.endPoints.partnerOrdersByID, { user_pk: user.pk, partner_order_id: partnerOrder.id });
    return this.patch<Values<PartnerOrder>>(url, partnerOrder).pipe(map(values => new PartnerOrder(values)));
  }

  /** Ends without a value when there is nothing to save. */
  updateMultiplePartnerOrderTasks(partnerOrders: readonly PartnerOrder[], user: MarloUser): Observable<PartnerOrder[]> {
    // Each order is saved by a PATCH of its own, so an early save may already stand when a later
    // one fails.
    return writeEachIfAny(partnerOrders, order => this.updatePartnerOrder(order, user));
  }

  // Orders and products that the user wrote down

  listUserOrders(user: MarloUser): Observable<UserOrder[]> {
    return this.list(UserOrder, this.url(this.endPoints.userOrders, { user_pk: user.pk }));
  }

  listUserOrdersSinceDate(user: MarloUser, sinceDate: string): Observable<UserOrder[]> {
    const url = this.url(this.endPoints.userOrdersSinceDate, { user_pk: user.pk, since_date_timestamp: sinceDate });
    return this.list(UserOrder, url);
  }

  /**
   * Emits the order together with the tasks and customer from the answer. If the answer is lost
   * but the order is found among the latest ones, only user_order is set, so callers must cope
   * without the other two.
   */
  createUserOrder(userOrder: UserOrder, user: MarloUser): Observable<CreatedUserOrder> {
    // Keeps the full answer aside, because create passes on only the order that read returns. It
    // stays empty when read never ran, as after a timeout.
    let created: Partial<CreatedUserOrder> = {};
    return this.create<UserOrder, CreatedUserOrder>(userOrder, {
      url: this.url(this.endPoints.userOrderTasks, { user_pk: user.pk }),
      // Stores the answer and reads it in one step; without the assignment the tasks and the
      // customer would be missing from the result.
      read: answer => orderOf((created = answer)),
      latest: since => this.listUserOrdersSinceDate(user, since),
    }).pipe(map(user_order => ({ ...created, user_order })));
  }

  /**
   * The answer may be a bare order or one wrapped in user_order, and is passed on as it came. Use
   * orderOf to get a UserOrder from either form.
   */
  updateUserOrder(userOrder: UserOrder, user: MarloUser): Observable<UpdatedUserOrder> {
    const url = this.url(this.endPoints.userOrderTasksByID, { user_pk: user.pk, user_order_id: userOrder.id });
    return this.patch<UpdatedUserOrder>(url, userOrder);
  }

  /**
   * Deletes under user-orders, though creating and updating go through user-order-tasks. The order
   * passed in is handed to answerDeleted to serve as the result.
   */
  deleteUserOrder(user: MarloUser, userOrder: UserOrder): Observable<UserOrder> {
    const url = this.url(this.endPoints.userOrder, { user_pk: user.pk, user_order_id: userOrder.id });
    return this.http.delete(url).pipe(this.answerDeleted(userOrder));
  }

  listUserProducts(user: MarloUser): Observable<UserProduct[]> {
    return this.list(UserProduct, this.url(this.endPoints.userProducts, { user_pk: user.pk }));
  }

  createUserProduct(userProduct: UserProduct, user: MarloUser): Observable<UserProduct> {
    return this.create(userProduct, {
      url: this.url(this.endPoints.userProducts, { user_pk: user.pk }),
      read: values => new UserProduct(values),
      // No path here lists user products since a date, so the whole list is fetched to look for a
      // product whose answer got lost.
      latest: () => this.listUserProducts(user),
    });
  }

  /** Ends without a value when there is nothing to create. */
  createMultipleUserProducts(userProducts: readonly UserProduct[], user: MarloUser): Observable<UserProduct[]> {
    return writeEachIfAny(userProducts, product => this.createUserProduct(product, user));
  }

  // Figures
  readonly getOrderTotals = figures.getOrderTotals;
  /**
   * These fields hold the functions of order-figures themselves, so a change there reaches users
   * of the service too.
   */
  readonly calculateAdditionalCharges = figures.calculateAdditionalCharges;
  readonly getIsTaxInclusiveMarket = figures.getIsTaxInclusiveMarket;
  readonly getCountryByCurrency = figures.getCountryByCurrency;
  readonly getTrackingURL = figures.getTrackingURL;
  readonly getLastOrderDate = figures.getLastOrderDate;
  readonly getLifetimeValue = figures.getLifetimeValue;
  readonly getAverageOrderSize = figures.getAverageOrderSize;
  readonly groupOrdersByCurrency = figures.groupOrdersByCurrency;

  /**
   * Serves first and later pages alike: pageNum is undefined for a first page, whose path has no
   * place for it. The handler is passed as a bare reference, so it must not rely on being called
   * on the service.
   */
  private getPage(path: string, user: MarloUser, pageNum?: number): Observable<OrdersPage> {
    return this.http.get<OrdersPage>(this.url(path, { user_pk: user.pk, pageNum })).pipe(catchError(this.handleError));
  }
}

/**
 * Accepts both forms of an answer: { user_order: { id: 'a' } } and { id: 'a' } both give a
 * UserOrder with id a. The answer must be an object, since the in operator throws on null.
 */
export function orderOf(answer: UpdatedUserOrder): UserOrder {
  return new UserOrder('user_order' in answer ? answer.user_order : answer);
}

/**
 * The first page is fetched alone, as its count tells how many follow; the rest come in groups.
 * The group size goes before the page size, and as both are numbers the compiler would not notice
 * a swap.
 */
function everyOrder(getPage: (pageNum?: number) => Observable<OrdersPage>): Observable<PartnerOrder[]> {
  return loadEveryPage(
    pageNum => getPage(pageNum).pipe(pageOf(PartnerOrder)),
    NUM_PARTNER_ORDERS_IN_LOAD_PAGINATED_GROUP,
    NUM_PARTNER_ORDERS_IN_PAGINATED,
  );
}
