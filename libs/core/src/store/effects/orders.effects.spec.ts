import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { Observable } from 'rxjs';
import { provideWholeStore } from '../../../../../src/testing/store';
import { Contact } from '../../classes/contacts/contact';
import { AssignOrder, AssignOrderLineItem, AssignedOrder } from '../../classes/orders/assign-order';
import { MarloUser } from '../../classes/user/marlo-user';
import { PartnerOrder } from '../../classes/orders/partner-order';
import { SentSample } from '../../classes/contacts/sent-sample';
import { UserOrder, UserProduct } from '../../classes/orders/user-order';
import { ContactType } from '../../constants/contacts/contact-types';
import { AddContactSuccess } from '../actions/contacts.actions';
import { GetLatestInformation } from '../actions/marlo.actions';
import { PartnerSyncProgressComplete } from '../actions/partner.actions';
import { GetUserSuccess } from '../actions/user.actions';
import { AssignedOrderFacade } from '../facades/assigned-order.facade';
import { ContactsFacade } from '../facades/contacts.facade';
import { InventoryProductsFacade } from '../facades/inventory-products.facade';
import { PartnerOrdersFacade } from '../facades/partner-orders.facade';
import { SampleProductsFacade } from '../facades/sample-products.facade';
import { SentSamplesFacade } from '../facades/sent-samples.facade';
import { UserOrdersFacade } from '../facades/user-orders.facade';
import { UserProductsFacade } from '../facades/user-products.facade';
import { TasksQuery } from '../queries/tasks.query';

const REFUSED = { status: 400, statusText: 'Bad Request' };

let store: Store;
let http: HttpTestingController;

/** The one open request to a path under `/api/v1/`; a path that ends in "?" asks for changes. */
function request(path: string, method = 'GET') {
  const [start, isSince] = [`https://api.test/api/v1/${path}`, path.endsWith('?')];
  return http.expectOne(sent => sent.method === method && (isSince ? sent.url.startsWith(start) : sent.url === start));
}

function now<T>(stream: Observable<T>): T {
  let current!: T;
  stream.subscribe(value => (current = value)).unsubscribe();
  return current;
}

const idsOf = (stream: Observable<{ id: string }[]>) => now(stream).map(({ id }) => id);

afterEach(() => vi.useRealTimers());

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  TestBed.configureTestingModule({ providers: [provideWholeStore()] });
  store = TestBed.inject(Store);
  http = TestBed.inject(HttpTestingController);
  store.dispatch(new GetUserSuccess(new MarloUser({ pk: 7, partner_mlm: 'aubrel' })));
  store.dispatch(new GetLatestInformation());
  vi.advanceTimersByTime(1);
});

describe('orders from the back office', () => {
  let facade: PartnerOrdersFacade;

  const order = (id: string, contact_id: string, product: string, quantity: number, status?: string) => ({
    id,
    contact_id,
    status,
    order_date: new Date().toISOString(),
    partnerproductorders: [{ partner_product_id: product, quantity }],
  });

  beforeEach(() => {
    facade = TestBed.inject(PartnerOrdersFacade);
    const results = [
      order('o1', 'ann', 'tea', 1),
      order('o2', 'ann', 'oil', 5, ' Cancelled'),
      order('o3', 'bob', 'new', 3, 'shipped'),
      order('o4', 'bob', 'tea', 1, 'shipped'),
    ];
    request('7/partner-orders-paginated').flush({ count: results.length, results });
    request('aubrel/products').flush([{ id: 'tea' }, { id: 'oil' }]);
  });

  it('count when cancelled in the ranking of all products, but not for their contact', () => {
    expect(idsOf(facade.partnerOrdersForContactById('ann'))).toEqual(['o1']);
    expect(now(facade.topOrderedProduct$('ann'))?.id).toBe('tea');
    expect(
      now(facade.topOrderedPartnerProducts$).map(({ partnerProduct, count }) => [partnerProduct?.id, count]),
    ).toEqual([
      ['oil', 5],
      [undefined, 3],
      ['tea', 2],
    ]);
  });

  it('name no top product that the catalogue lacks, until a sync has brought it', () => {
    expect(now(facade.topOrderedProduct$('bob'))).toBeUndefined();
    store.dispatch(new PartnerSyncProgressComplete());
    request('aubrel/products?').flush([{ id: 'new' }]);
    expect(now(facade.topOrderedProduct$('bob'))?.id).toBe('new');
  });

  it('show a note at once, and lose it when it is refused', async () => {
    const shown = () => now(facade.partnerOrdersForContactById('ann'))[0];
    const outcome = facade.updatePartnerOrder(new PartnerOrder({ ...shown(), notes: 'A gift' }));
    expect(shown().notes).toBe('A gift');
    request('7/partner-orders/o1', 'PATCH').flush(null, REFUSED);
    expect([(await outcome).ok, shown().notes]).toEqual([false, undefined]);
  });
});

describe('orders that the user writes down', () => {
  let facade: UserOrdersFacade;

  beforeEach(() => {
    facade = TestBed.inject(UserOrdersFacade);
    request('7/user-orders').flush([{ id: 'u1', contact_id: 'ann', order_date: '2026-01-01' }]);
  });

  it('bring their tasks and their customer, each to whoever recorded it', async () => {
    const names = ['ann', 'bob'];
    const outcomes = names.map(contact_id => facade.addUserOrder(new UserOrder({ contact_id })));
    for (const sent of http.match(({ method }) => method === 'POST').reverse()) {
      const { contact_id: id } = sent.request.body as UserOrder;
      sent.flush({
        user_order: { id: `of-${id}`, contact_id: id },
        tasks: [{ id: `for-${id}`, user_order_id: `of-${id}` }],
        contact: { id, first_name: 'Known' },
      });
    }
    expect(await Promise.all(outcomes)).toMatchObject(names.map(name => ({ value: { id: `of-${name}` } })));
    expect(idsOf(facade.tasksForUserOrderId$('of-bob'))).toEqual(['for-bob']);
    expect(now(TestBed.inject(TasksQuery).getContact('bob'))?.first_name).toBe('Known');
  });

  it('leave the customer the type that was saved beside the order, whichever answer comes first', () => {
    const known = { id: 'ann', contact_type: ContactType.Prospect, modified: '2026-01-01T00:00:00Z' };
    const saved = { ...known, contact_type: ContactType.Non_Integrated_Customer, modified: '2026-01-02T00:00:00Z' };
    store.dispatch(new AddContactSuccess(new Contact(known)));
    void TestBed.inject(ContactsFacade).updateContact(new Contact(saved));
    void facade.addUserOrder(new UserOrder({ contact_id: 'ann' }));
    request('7/user-order-tasks', 'POST').flush({ user_order: { id: 'of-ann' }, tasks: [], contact: known });
    request('7/contacts/ann', 'PATCH').flush(saved);
    expect(now(TestBed.inject(TasksQuery).getContact('ann'))?.contact_type).toBe(saved.contact_type);
  });

  it.each([{ id: 'u1', notes: 'saved' }, { user_order: { id: 'u1', notes: 'saved' } }])('are saved by %j', answer => {
    void facade.updateUserOrder(new UserOrder({ id: 'u1', notes: 'typed' }));
    request('7/user-order-tasks/u1', 'PATCH').flush(answer);
    expect(now(facade.getUserOrderById$('u1'))).toStrictEqual(new UserOrder({ id: 'u1', notes: 'saved' }));
    // the order's tasks may have moved with it
    request('7/tasks?');
  });

  it('keep what an edit leaves out, also while it is on its way', () => {
    void facade.updateUserOrder(new UserOrder({ id: 'u1', order_date: undefined, notes: 'typed' }));
    expect(now(facade.getUserOrderById$('u1'))).toMatchObject({ order_date: '2026-01-01', notes: 'typed' });
    expect(request('7/user-order-tasks/u1', 'PATCH').request.body).toEqual({ id: 'u1', notes: 'typed' });
  });

  it('come back when their deletion is refused', () => {
    void facade.deleteUserOrder(new UserOrder({ id: 'u1' }));
    expect(now(facade.getUserOrderById$('u1'))).toBeUndefined();
    request('7/user-orders/u1', 'DELETE').flush(null, REFUSED);
    expect(now(facade.getUserOrderById$('u1'))?.contact_id).toBe('ann');
  });

  it('hear of a new product only when the user has made one, never by a load', () => {
    const products = TestBed.inject(UserProductsFacade);
    const heard: unknown[] = [];
    TestBed.inject(TasksQuery)
      .getLastCreatedUserProduct()
      .subscribe(product => heard.push(product?.id));
    request('7/user-products').flush([{ id: 'old' }]);
    void products.addUserProduct(new UserProduct({ name: 'Soap' }));
    request('7/user-products', 'POST').flush({ id: 'soap' });
    products.loadAllUserProducts();
    request('7/user-products').flush([{ id: 'soap', name: 'Soap' }, { id: 'old' }, { id: 'other' }]);
    expect(heard).toEqual([undefined, 'soap']);
  });
});

describe('the stock', () => {
  let stock: InventoryProductsFacade;
  let lines: AssignedOrderFacade;

  const line = { id: 'l1', quantity: 1, total: '9.90' };
  const partner_product = { id: 'tea' };
  const reloads = () => http.match(({ url }) => /(inventory-products|line-items)\?/.test(url));

  beforeEach(() => {
    stock = TestBed.inject(InventoryProductsFacade);
    lines = TestBed.inject(AssignedOrderFacade);
    stock.loadLatestInventoryProductsOrAll();
    lines.loadLatestAssignedOrdersOrAll();
    request('7/inventory-products').flush({
      results: ['s1', 's2'].map(id => ({ id, remaining_quantity: 5, partner_product })),
    });
    request('7/assign-orders-line-items').flush([line]);
  });

  it('is picked from in its own order', () => {
    ['s2', 'gone', 's1'].forEach(id => stock.toggleSelectedInventoryProduct(id));
    expect(idsOf(stock.selectedInventoryProducts$)).toEqual(['s1', 's2']);
    stock.toggleSelectedInventoryProduct('s1');
    expect(['s1', 'gone'].map(id => now(stock.isInventoryProductSelected$(id)))).toEqual([false, true]);
    stock.clearSelectedInventoryProducts();
    expect(idsOf(stock.selectedInventoryProducts$)).toEqual([]);
  });

  it('has lines of which none is selected', () => {
    expect([idsOf(lines.selectedAssignedOrder$), now(lines.isAssignedOrderSelected$('l1'))]).toEqual([[], false]);
  });

  it('shrinks by an assignment, which brings its lines and tasks', async () => {
    const sold = new AssignOrderLineItem({ assign_order_product_id: 's1', quantity: 2 });
    const outcome = stock.addAssignOrder(new AssignOrder({ contact_id: 'ann', assign_order_line_items: [sold] }));
    request('7/assign-order-tasks', 'POST').flush({ tasks: [{ id: 't1' }] });
    request('7/inventory-products?').flush({ results: [{ id: 's1', remaining_quantity: 3, partner_product }] });
    request('7/assign-orders-line-items?').flush([{ id: 'l2' }]);
    expect(await outcome).toMatchObject({ ok: true, value: [{ id: 't1' }] });
    expect(now(TestBed.inject(TasksQuery).getTask('t1'))).toBeDefined();
    expect(now(stock.products$).map(product => product.remaining_quantity)).toEqual([3, 5]);
    expect(idsOf(lines.assignedOrders$)).toEqual(['l1', 'l2']);
  });

  it('is loaded anew when a line is removed, which no list of changes tells', () => {
    void lines.deleteLineItem(now(lines.getAssignedOrderById$('l1'))!);
    const removal = request('7/assign-orders/l1', 'PATCH');
    expect(removal.request.body).toEqual(line);
    removal.flush({ detail: 'ok' });
    request('7/assign-orders-line-items?').flush([]);
    request('7/inventory-products?');
    expect(idsOf(lines.assignedOrders$)).toEqual([]);
  });

  it('stays as it was when a change of a line is refused', async () => {
    const outcome = lines.updateLineItem(new AssignedOrder({ ...line, quantity: 99 }));
    request('7/assign-orders/edit', 'PATCH').flush(null, REFUSED);
    expect([(await outcome).ok, now(lines.getAssignedOrderById$('l1'))?.quantity, reloads()]).toEqual([false, 1, []]);
  });
});

describe('samples', () => {
  let products: SampleProductsFacade;
  let sent: SentSamplesFacade;

  const ofAnn = () => now(sent.getSentSamplesWithProductInfoByContactID$('ann'));

  beforeEach(() => {
    products = TestBed.inject(SampleProductsFacade);
    sent = TestBed.inject(SentSamplesFacade);
    request('aubrel/sample-products').flush({ results: [{ id: 'tea' }, { id: 'oil' }] });
    request('7/sent-samples').flush({
      results: [
        { id: 'first', contact_id: 'ann', sample_ids: ['gone', 'tea'] },
        { id: 'second', contact_id: 'ann', sample_ids: ['tea'] },
      ],
    });
  });

  it('are on offer to a contact until any record names them', () => {
    const available$ = products.getAvailableSampleProductsByContactID$('ann');
    expect(idsOf(products.getAvailableSampleProductsByContactID$('bob'))).toEqual(['tea', 'oil']);
    expect(now(available$)[0]).toBe(now(products.allSampleProducts$)[1]);
    const [first, second] = ofAnn();
    void sent.deleteSentSample(first);
    expect(idsOf(available$)).toEqual(['oil']);
    void sent.deleteSentSample(second);
    expect(idsOf(available$)).toEqual(['tea', 'oil']);
  });

  it('show their products, which never travel to the back end', () => {
    const [first] = ofAnn();
    expect(first.sample_products?.map(product => product?.id)).toEqual([undefined, 'tea']);
    void sent.updateSentSample(new SentSample({ ...first, sample_ids: ['tea'] }));
    const { body } = request('7/sent-samples/first', 'PATCH').request;
    expect(JSON.stringify(body)).toBe('{"id":"first","sample_ids":["tea"]}');
  });

  it('have the contacts loaded anew once a hand-out is saved', () => {
    void sent.addSentSample(new SentSample({ contact_id: 'ann', sample_ids: ['oil'] }));
    request('7/sent-samples', 'POST').flush({ id: 'third', contact_id: 'ann', sample_ids: ['oil'] });
    expect(ofAnn().length).toBe(3);
    expect(http.match(({ urlWithParams }) => /contacts.*since_date/.test(urlWithParams)).length).toBe(1);
  });
});
