/*
 * Runs the order services against Angular's HTTP testing controller, so each test plays the back
 * end: it starts a call, picks up the open requests, answers them and compares what the stream
 * gave. The helper eventsOf turns a stream into a plain list of values and end marks, and page
 * builds numbered answers for the paged load. After each test the controller checks that no
 * request is left open, which is also how the tests prove that nothing more was asked for.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Observable } from 'rxjs';
import { AssignOrder, AssignOrderLineItem, AssignedOrder, InventoryProducts } from '../../classes/orders/assign-order';
import { MarloUser } from '../../classes/user/marlo-user';
import { PartnerOrder } from '../../classes/orders/partner-order';
import { UserOrder } from '../../classes/orders/user-order';
import { AssignedOrderService } from './assigned-order.service';
import { InventoryProductsService } from './inventory-products.service';
import { OrdersService } from './orders.service';

const BASE = 'https://api.test/api/v1/7';
const PAGES = `${BASE}/partner-orders-paginated`;
const user = new MarloUser({ pk: 7 });

describe('orders in the back end', () => {
  let http: HttpTestingController;

  // Subscribes at once and returns the array while it may still be empty; later flushes fill the
  // same array, so a test can look at it again after each answer.
  const eventsOf = <T>(stream: Observable<T>) => {
    const events: (T | 'error' | 'end')[] = [];
    stream.subscribe({
      next: value => events.push(value),
      error: () => events.push('error'),
      complete: () => events.push('end'),
    });
    return events;
  };
  const loadAll = () => eventsOf(TestBed.inject(OrdersService).listPartnerOrdersPaginated(user));
  // Ids run on across pages, 500 to a page: page 2 begins with id 500. A record's id thus tells
  // its place in the full list.
  const page = (count: number, number: number, length = 500) => ({
    count,
    results: Array.from({ length }, (_, index) => ({ id: `${(number - 1) * 500 + index}` })),
  });

  beforeEach(() => {
    vi.spyOn(console, 'error').mockImplementation(() => undefined);
    http = TestBed.inject(HttpTestingController);
  });

  // Cancelled requests are let through because a failing page makes the paged load drop its
  // sisters.
  afterEach(() => http.verify({ ignoreCancelled: true }));

  it('come in page order, at most 15 pages at a time, however the answers arrive', () => {
    const events = loadAll();
    http.expectOne(PAGES).flush(page(9000, 1));
    // A count of 9000 at 500 a page makes 18 pages. The first came alone, so 17 are left: a group
    // of 15, then one of 2.
    for (const expected of [15, 2]) {
      const open = http.match(() => true);
      // The list is still empty in both rounds, since nothing may be emitted before the last page
      // is in.
      expect([open.length, events]).toEqual([expected, []]);
      // Answers the last request first; the page number is read back from the URL, so "page=3"
      // gets ids 1000 to 1499.
      open.reverse().forEach(request => request.flush(page(9000, Number(request.request.url.split('=')[1]))));
    }
    const orders = events[0] as PartnerOrder[];
    expect(orders.length).toBe(9000);
    expect(orders.every((order, index) => order instanceof PartnerOrder && order.id === `${index}`)).toBe(true);
  });

  // The last case has a count above the records received, yet 300 fits on one page, so no second
  // request may follow.
  it.each([
    [0, 0],
    [500, 500],
    [300, 250],
  ])('need one request for a count of %i with %i on the first page', (count, length) => {
    const events = loadAll();
    http.expectOne(PAGES).flush(page(count, 1, length));
    expect(events[0]).toHaveLength(length);
  });

  it('fail as a whole with any page', () => {
    const events = loadAll();
    http.expectOne(PAGES).flush(page(2000, 1));
    // 2000 orders make four pages; the three after the first are open together.
    const [second, third, fourth] = http.match(() => true);
    second.flush(page(2000, 2));
    third.flush(null, { status: 500, statusText: 'Server Error' });
    // The records of pages 1 and 2 are not handed out, and the page still under way is cancelled.
    expect([events, fourth.cancelled]).toEqual([['error'], true]);
  });

  it('are assigned from the stock as a list of one', () => {
    const serum = new AssignOrderLineItem({ assign_order_product_id: 'serum', quantity: 2, total: '9.90' });
    const assignment = new AssignOrder({ contact_id: 'ann', assign_order_line_items: [serum] });
    const events = eventsOf(TestBed.inject(InventoryProductsService).createAssignOrder(assignment, user));
    const request = http.expectOne(`${BASE}/assign-order-tasks`);
    request.flush({ tasks: [{ id: 't1' }] });
    expect([request.request.body, events]).toMatchObject([
      [{ contact_id: 'ann', assign_order_line_items: [serum] }],
      [[{ id: 't1' }], 'end'],
    ]);
  });

  it('are assigned from a stock that comes untouched at first, and then by its changed records', () => {
    const service = TestBed.inject(InventoryProductsService);
    const results = [{ id: 's1' }];
    const all = eventsOf(service.listInventoryProducts(user));
    const latest = eventsOf(service.listInventoryProductsSinceDate(user, '9'));
    http.match(() => true).forEach(request => request.flush({ results }));
    // The full list must be the very array of the answer, hence the comparison by identity, while
    // the changed records are built into InventoryProducts.
    expect([all[0] === results, latest[0]]).toEqual([true, [new InventoryProducts(results[0])]]);
  });

  it('whose answer got lost are not taken for another one of the same customer', () => {
    const order = new UserOrder({
      contact_id: 'ann',
      order_date: '2026-05-04',
      user_products: [],
      partner_products: [],
    });
    // Each differs from the sent order in one respect only, its products or its day, so neither
    // may pass for it.
    const others = [
      { ...order, id: 'with-products', partner_products: ['serum'] },
      { ...order, id: 'other-day', order_date: '2026-05-01' },
    ];
    const service = TestBed.inject(OrdersService);
    // In the first round no record matches and the failure reaches the caller; in the second the
    // matching one stands in for the lost answer.
    for (const [latest, expected] of [
      [others, ['error']],
      [
        [...others, { ...order, id: 'mine' }],
        [{ user_order: { id: 'mine' } }, 'end'],
      ],
    ]) {
      const events = eventsOf(service.createUserOrder(order, user));
      http.match({ method: 'POST' }).forEach(request => request.flush(null, { status: 504, statusText: 'Timeout' }));
      http.match({ method: 'GET' }).forEach(request => request.flush(latest));
      expect(events).toMatchObject(expected);
    }
  });

  it('have an assigned line changed by its numbers alone, and removed by a PATCH', () => {
    const service = TestBed.inject(AssignedOrderService);
    // The quantity is forced in as a string to show that the edit sends numbers: "3" becomes 3 and
    // "29.70" becomes 29.7, and contact_id stays out.
    const line = new AssignedOrder({ id: 'l1', contact_id: 'ann', quantity: '3' as never, total: '29.70' });
    service.updateLineItem(line, user).subscribe();
    expect(http.expectOne(`${BASE}/assign-orders/edit`).request.body).toEqual({ id: 'l1', quantity: 3, total: 29.7 });
    service.deleteLineItem(line, user).subscribe();
    expect(http.expectOne({ method: 'PATCH', url: `${BASE}/assign-orders/l1` }).request.body).toEqual(line);
  });
});
