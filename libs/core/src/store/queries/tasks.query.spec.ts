/*
 * Tests the task query against a real store: the cases fill the slices by dispatching success
 * actions through the actual reducers, then read the query's streams or its direct answer. No
 * effects are registered, so the state changes only by what a test dispatches. Dates are laid out
 * around the day of the run because the query compares with today, and lists are checked by their
 * ids, in which order counts.
 */
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { Store, provideStore } from '@ngrx/store';
import { Observable, firstValueFrom } from 'rxjs';
import { Contact } from '../../classes/contacts/contact';
import { MarloUser } from '../../classes/user/marlo-user';
import { PartnerOrder } from '../../classes/orders/partner-order';
import { PartnerProduct } from '../../classes/orders/partner-product';
import { Values } from '../../classes/record';
import { Task } from '../../classes/tasks/task';
import { UserOrder, UserProduct } from '../../classes/orders/user-order';
import { ContactType } from '../../constants/contacts/contact-types';
import { SORVANE_WHITELABEL } from '../../constants/firms/white-labeled-mlms';
import { TaskType } from '../../constants/task-types';
import { LoadAllContactsSuccess } from '../actions/contacts.actions';
import { LoadAllPartnerOrdersSuccess } from '../actions/partner-orders.actions';
import { LoadAllPartnerProductsSuccess } from '../actions/partner-products.actions';
import { AddTaskSuccess, LoadAllTasksSuccess } from '../actions/tasks.actions';
import { LoadAllUserOrdersSuccess } from '../actions/user-orders.actions';
import { LoadAllUserProductsSuccess } from '../actions/user-products.actions';
import { GetUserSuccess } from '../actions/user.actions';
import { contactsReducer } from '../reducers/contacts.reducer';
import { partnerOrdersReducer } from '../reducers/partner-orders.reducer';
import { partnerProductsReducer } from '../reducers/partner-products.reducer';
import { tasksReducer } from '../reducers/tasks.reducer';
import { userOrdersReducer } from '../reducers/user-orders.reducer';
import { userProductsReducer } from '../reducers/user-products.reducer';
import { userReducer } from '../reducers/user.reducer';
import { TasksQuery } from './tasks.query';

/**
 * Takes the first value only, which suffices because the store's selections emit on subscribing. A
 * stream that ended without a value would reject.
 */
const now = <T>(stream: Observable<T>) => firstValueFrom(stream);
/**
 * Works in the local time zone, so at(0, 0) is last midnight and at(-1) is noon yesterday; a day
 * beyond the month's end rolls over into the next. Noon as the default keeps clear of the borders
 * between days.
 */
const at = (daysLater: number, hour = 12) => {
  const today = new Date();
  return new Date(today.getFullYear(), today.getMonth(), today.getDate() + daysLater, hour).toISOString();
};
/**
 * Keeps undefined entries, so that a test can see an empty place in a list.
 */
const idsOf = (records: ({ id: string } | undefined)[]) => records.map(record => record?.id);

describe('the task query', () => {
  let store: Store;
  let query: TasksQuery;

  // The values use the raw names such as date_assigned, while the query reads dateAssigned, so
  // they have to become Task objects first.
  const tasks = (...values: Values<Task>[]) =>
    store.dispatch(new LoadAllTasksSuccess(Task.newArrayFromObjects(values)));
  const contacts = (...values: Values<Contact>[]) =>
    store.dispatch(new LoadAllContactsSuccess(Contact.newArrayFromObjects(values)));

  // Each test gets its own store and query, so the slices filled by one case do not reach the
  // next. The joining selectors are module constants, though, and what they remember outlives a
  // test.
  beforeEach(() => {
    TestBed.configureTestingModule({
      providers: [
        provideStore({
          contacts: contactsReducer,
          partnerOrders: partnerOrdersReducer,
          partnerProducts: partnerProductsReducer,
          tasks: tasksReducer,
          user: userReducer,
          userOrders: userOrdersReducer,
          userProducts: userProductsReducer,
        }),
        provideEffects(),
      ],
    });
    store = TestBed.inject(Store);
    query = TestBed.inject(TasksQuery);
  });

  it('knows who must not be contacted', () => {
    const customer = { contact_type: ContactType.Customer };
    const fromBackOffice = { ...customer, partner_data: { raw_data: { accountId: 5 } } };
    // Row by row: the first country bars nobody by itself; the contact's own flag bars even where
    // the firm is excepted; Japan bars a contact without a type and a prospect alike; an exception
    // for the firm lifts that; a customer is free, but at SORVANE_WHITELABEL only with an id from
    // the back office.
    const cases: [country: string, firm: string, contact: Values<Contact>, exceptions: string[], barred: boolean][] = [
      ['United States', 'aubrel', {}, [], false],
      ['United States', 'aubrel', { do_not_contact: true }, ['aubrel'], true],
      ['Japan', 'aubrel', {}, [], true],
      ['Japan', 'aubrel', { contact_type: ContactType.Prospect }, [], true],
      ['Japan', 'aubrel', {}, ['aubrel'], false],
      ['Japan', 'aubrel', customer, [], false],
      ['Japan', SORVANE_WHITELABEL.id, customer, [], true],
      ['Japan', SORVANE_WHITELABEL.id, fromBackOffice, [], false],
    ];
    // Before a user is loaded there is no restricted firm, so nothing but the contact's own flag
    // could bar anybody.
    expect(query.isContactDoNotContact(new Contact())).toBe(false);
    for (const [country, partner_mlm, contact, exceptions, barred] of cases) {
      // The next line can read the answer straight away, because the dispatch updates the store
      // synchronously and the query takes the firm from a signal on it.
      store.dispatch(new GetUserSuccess(new MarloUser({ pk: 7, country, partner_mlm })));
      expect(query.isContactDoNotContact(new Contact(contact), exceptions), `${country} ${partner_mlm}`).toBe(barred);
    }
  });

  it('finds a contact’s next and last task', async () => {
    const ofAnn = { contact_id: 'ann' };
    tasks(
      { ...ofAnn, id: 'overdue', date_assigned: at(-1) },
      { ...ofAnn, id: 'next week', date_assigned: at(7) },
      { ...ofAnn, id: 'this morning', date_assigned: at(0, 0) },
      { ...ofAnn, id: 'skipped', date_assigned: at(0, 0), skipped: true },
      { ...ofAnn, id: 'done', completed: true, date_completed: at(-2), date_assigned: at(0) },
      { ...ofAnn, id: 'done before', completed: true, date_completed: at(-3) },
      { id: 'of bob', contact_id: 'bob', date_assigned: at(0, 0) },
    );
    // Midnight today still counts as upcoming at any hour, since the query compares with the start
    // of the day. It beats next week's task, while the overdue, skipped and completed ones do not
    // take part.
    expect((await now(query.getNextUpcomingTaskForContact('ann')))?.id).toBe('this morning');
    // Completed two days ago wins over three days ago.
    expect((await now(query.getLastCompletedTasksForContact('ann')))?.id).toBe('done');
    // The order follows the ids asked for, bob before ann, and within a contact the order of
    // loading, not the dates. An id without tasks adds nothing.
    expect(idsOf(await now(query.getTasksForContacts(['bob', 'nobody', 'ann'])))).toEqual([
      'of bob',
      'overdue',
      'next week',
      'this morning',
      'skipped',
      'done',
      'done before',
    ]);
    // No tasks still means an answer, undefined, so a screen that waits for the first value does
    // not hang.
    expect(await now(query.getNextUpcomingTaskForContact('nobody'))).toBeUndefined();
  });

  it('leaves out who was taken off a list', async () => {
    contacts({ id: 'ann' }, { id: 'bob' });
    const ofList = { campaign_id: 'list' };
    tasks(
      { ...ofList, id: 'of ann', contact_id: 'ann', completed: true },
      { ...ofList, id: 'of bob', contact_id: 'bob', skipped: true },
    );
    // Skipping is what takes somebody off the list. Completing is not, so ann stays in both
    // answers and bob is in neither.
    expect(idsOf(await now(query.getNonSkippedTasksForCampaign('list')))).toEqual(['of ann']);
    expect(idsOf(await now(query.getContactsForCampaign('list')))).toEqual(['ann']);
  });

  it('tells of a contact’s new task once, and of no other', () => {
    const seen: (string | undefined)[] = [];
    tasks({ id: 'old', contact_id: 'ann', created: at(-1) });
    // Stays subscribed through both additions, because the point is what is not emitted: bob's
    // task changes the slice, but ann's latest task remains the same object and is held back.
    query.getLastCreatedTaskForContact('ann').subscribe(task => seen.push(task?.id));
    store.dispatch(new AddTaskSuccess(new Task({ id: 'of bob', contact_id: 'bob', created: at(0) })));
    store.dispatch(new AddTaskSuccess(new Task({ id: 'new', contact_id: 'ann', created: at(0) })));
    expect(seen).toEqual(['old', 'new']);
  });

  it('joins tasks and contacts on copies, of which an unrelated change keeps all', async () => {
    contacts({ id: 'ann' }, { id: 'bob' });
    tasks(
      { id: 'early', contact_id: 'ann', date_assigned: at(1) },
      { id: 'late', contact_id: 'ann', date_assigned: at(2) },
    );
    const joined = await now(query.getTasksWithContactsWithTasks());
    // The outer list keeps the order of the slice, while the tasks inside the contact run from the
    // latest assigned to the earliest.
    expect(idsOf(joined)).toEqual(['early', 'late']);
    expect(joined[0].contact).toMatchObject({ id: 'ann', tasks: [{ id: 'late' }, { id: 'early' }] });
    // Guards the store's own record: the join has to set the contact on a copy.
    expect(await now(query.getTask('early'))).not.toHaveProperty('contact');

    // This list runs latest first, so its first entry is the task assigned in two days.
    const [late] = await now(query.getTasksWithContacts());
    store.dispatch(new AddTaskSuccess(new Task({ id: 'of nobody', date_assigned: at(0) })));
    const withNew = await now(query.getTasksWithContacts());
    // The new task is assigned today, before the other two, and therefore lands at index 2,
    // without a contact. The first entry must be the very same object as before, though the list
    // of tasks has changed and the selector has run again.
    expect([withNew[0] === late, withNew[2].id, withNew[2].contact]).toEqual([true, 'of nobody', undefined]);
    // The task without a contact is left out here.
    expect(idsOf(await now(query.getTasksForUser()))).toEqual(['early', 'late']);
    expect(idsOf(await now(query.getContactsByID(['bob', 'nobody', 'ann'])))).toEqual(['bob', undefined, 'ann']);
  });

  it('finds contacts by the back office’s id and by e-mail', async () => {
    contacts(
      { id: 'none' },
      {
        id: 'ann',
        partner_data: { raw_data: { accountId: 5 } },
        email: 'old@x.example',
        email_override: 'Ann@x.example',
      },
    );
    // The account id is stored as the number 5 and asked for as text, and the address differs in
    // case and comes from the override. The last two searches are empty and must not turn up the
    // contact 'none', which has neither value.
    const found = [
      query.getContactByPartnerSystemId('5'),
      query.getContactByEmail('ann@X.example'),
      query.getContactByPartnerSystemId(undefined),
      query.getContactByEmail(''),
    ];
    expect(idsOf(await Promise.all(found.map(now)))).toEqual(['ann', 'ann', undefined, undefined]);
  });

  it('orders learning tasks of one day by their rank', async () => {
    const learning = { task_type: TaskType.Learning };
    tasks(
      { ...learning, id: 'tomorrow', date_assigned: at(1, 1), rank: 1 },
      { ...learning, id: 'second', date_assigned: at(0, 1), rank: 2 },
      { ...learning, id: 'first', date_assigned: at(0, 9), rank: 1, completed: true },
    );
    // By the hour, 'second' at one o'clock would precede 'first' at nine, so this order shows that
    // rank decides within the day. Tomorrow's rank 1 does not move that task forward.
    expect(idsOf(await now(query.getLearningTasksForUser()))).toEqual(['first', 'second', 'tomorrow']);
    expect(idsOf(await now(query.getTodaysLearningTasksForUser()))).toEqual(['first', 'second']);
    expect(idsOf(await now(query.getUncompletedLearningTasksForUser()))).toEqual(['second', 'tomorrow']);
  });

  it("turns to the next day's learning tasks while the app stays open, and loses none that is still to do", () => {
    const learning = { task_type: TaskType.Learning };
    const done = { ...learning, completed: true };
    tasks(
      { ...done, id: 'long done', date_assigned: at(-2), date_completed: at(-1) },
      { ...done, id: 'done', date_assigned: at(-1), date_completed: at(0) },
      { ...learning, id: 'today', date_assigned: at(0) },
      { ...learning, id: 'tomorrow', date_assigned: at(1) },
    );
    const days: unknown[] = [];
    query.getTodaysLearningTasksForUser().subscribe(todays => days.push(idsOf(todays)));
    // Only Date is faked, so real timers keep running while the clock stands at seven tomorrow
    // morning.
    vi.useFakeTimers({ now: new Date(at(1, 7)), toFake: ['Date'] });
    document.dispatchEvent(new Event('visibilitychange'));
    // toObservable passes a signal's value on from an effect, so the new day reaches the query
    // only once effects are flushed.
    TestBed.tick();
    // Put back before the expectation, so that a failure there does not leave the false date to
    // later tests.
    vi.useRealTimers();
    // On the first day 'long done' is out, finished yesterday, while 'done' was finished today and
    // stays. One day on, 'done' was finished yesterday and drops out, 'today' is overdue but still
    // open, and 'tomorrow' has come due.
    expect(days).toEqual([
      ['done', 'today'],
      ['today', 'tomorrow'],
    ]);
  });

  it('finds the products of orders', async () => {
    const ann = new Contact({ id: 'ann' });
    // Builds order lines from product ids; 'gone' is used below as an id that no loaded product
    // has.
    const lines = (...ids: string[]) => ids.map(partner_product_id => ({ partner_product_id }));
    store.dispatch(
      new LoadAllPartnerProductsSuccess(['serum', 'greens'].map(id => new PartnerProduct({ id, sku: `sku-${id}` }))),
    );
    store.dispatch(
      new LoadAllPartnerOrdersSuccess(
        PartnerOrder.newArrayFromObjects([
          { id: 'o1', contact_id: 'ann', partnerproductorders: lines('greens', 'gone') },
          { id: 'o2', contact_id: 'ann', partnerproductorders: lines('serum', 'greens') },
          { id: 'o3', contact_id: 'ann' },
        ]),
      ),
    );
    store.dispatch(new LoadAllUserProductsSuccess(['soap', 'cream'].map(id => new UserProduct({ id }))));
    const userOrder = (id: string, created: string, products: Partial<UserOrder> = {}) =>
      new UserOrder({ id, created, ...products, contact_id: 'ann' });
    const newest = { user_products: ['cream', 'gone', 'soap'], partner_products: ['serum'] };
    store.dispatch(new LoadAllUserOrdersSuccess([userOrder('new', at(0), newest), userOrder('old', at(-5))]));

    // The orders name greens, gone, serum and greens again: the repeat disappears, and the unknown
    // id leaves an empty place.
    expect(idsOf(await now(query.getPartnerProductsForContact(ann)))).toEqual(['greens', undefined, 'serum']);
    expect(await now(query.getPartnerProductsForContact(new Contact({ id: 'bob' })))).toEqual([]);
    expect((await now(query.getPartnerProductBySku('sku-serum'))).id).toBe('serum');
    // An unknown code gives an empty product rather than undefined, so callers can read its fields
    // without a check.
    expect(await now(query.getPartnerProductBySku('sku-gone'))).toEqual(new PartnerProduct());
    const last = await now(query.getLastUserOrderForContact(ann));
    // The order created today is the last one. Its own products come first, in the order's
    // sequence and with the gap, then the firm's.
    expect(idsOf(await now(query.getUserProductsForUserOrder(last!)))).toEqual(['cream', undefined, 'soap', 'serum']);
    // This order has neither list of products, which counts as two empty ones.
    expect(await now(query.getUserProductsForUserOrder(userOrder('old', at(-5))))).toEqual([]);
  });
});
