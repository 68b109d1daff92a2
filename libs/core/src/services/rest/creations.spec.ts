/*
 * Drives contacts, notes, tasks, orders and sales through their facades and effects, down to an
 * in-memory back end that replaces Angular's `HttpBackend`. A test scripts the fate of the next
 * creations, saves, and compares the outcome with the stored rows and the number of POSTs. Rows
 * live in `server`, while the memory of failed tries lives in the injector. So a new injector over
 * the same server acts as a restart of the app. Time is faked, so a save ends only when the clock
 * is moved on.
 */
import { HttpBackend, HttpErrorResponse, HttpRequest, HttpResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { Observable, defer, of, switchMap, throwError, timer } from 'rxjs';
import { provideWholeStore } from '../../../../../src/testing/store';
import { Contact } from '../../classes/contacts/contact';
import { ContactNote } from '../../classes/contacts/contact-note';
import { AssignOrder, AssignOrderLineItem } from '../../classes/orders/assign-order';
import { UserOrder } from '../../classes/orders/user-order';
import { filledIn } from '../../classes/record';
import { Task } from '../../classes/tasks/task';
import { MarloUser } from '../../classes/user/marlo-user';
import { TaskType } from '../../constants/task-types';
import { GetUserSuccess } from '../../store/actions/user.actions';
import { ContactsEffect } from '../../store/effects/contacts.effects';
import { InventoryProductsEffects } from '../../store/effects/inventory-products.effects';
import { TasksEffect } from '../../store/effects/tasks.effects';
import { UserOrdersEffects } from '../../store/effects/user-orders.effects';
import { ContactsFacade } from '../../store/facades/contacts.facade';
import { InventoryProductsFacade } from '../../store/facades/inventory-products.facade';
import { TasksFacade } from '../../store/facades/tasks.facade';
import { UserOrdersFacade } from '../../store/facades/user-orders.facade';
import { Outcome } from '../../utils/outcome';

type Row = Record<string, unknown> & { id: string };
/** What becomes of a request that creates something. Whatever is lost has arrived, unless it never left. */
type Fate =
  'served' | 'answer lost' | 'network lost' | 'gateway failed' | 'garbled' | 'never sent' | 'refused' | 'out of order';

/** Where it keeps what is posted to a path of another name. */
const KEPT_IN: Record<string, string> = {
  'user-order-tasks': 'user-orders',
  'assign-order-tasks': 'assign-orders-line-items',
  'contacts-paginated': 'contacts',
};

class Server extends HttpBackend {
  /**
   * Rows by path, in order of arrival. None is ever removed, which keeps the ids built from the
   * row count unique.
   */
  readonly rows: Record<string, Row[]> = {};
  /**
   * Read by the server itself and by the faked `navigator.onLine`. After "network lost" it stays
   * false until a test sets it back.
   */
  isOnline = true;
  /** Of the next creations; all that follow are served. */
  fates: Fate[] = [];
  /** How long these take, in milliseconds. */
  waits: number[] = [];
  /**
   * Counts refused and never sent creations too, but none that is tried while offline.
   */
  posts = 0;
  /** What it makes of the fields that it is sent. */
  keep = {};

  /**
   * Makes the list on first use, so callers can push to what they get. Paths in `KEPT_IN` share
   * one list: an order posted to `user-order-tasks` shows up under `user-orders`.
   */
  of(path: string): Row[] {
    return (this.rows[KEPT_IN[path] ?? path] ??= []);
  }

  /**
   * The JSON round trip drops undefined fields, as a real request would, and cuts the row off from
   * the app's own object. `keep` wins over what was sent, and the new id over both.
   */
  add(path: string, fields: object): Row {
    const row = {
      ...(JSON.parse(JSON.stringify({ ...fields, ...this.keep })) as object),
      id: `${path}-${this.of(path).length + 1}`,
    };
    this.of(path).push(row);
    return row;
  }

  handle(request: HttpRequest<object>): Observable<HttpResponse<unknown>> {
    // Only a POST uses up a wait, so the lookups that follow a lost answer don't shift the script.
    const wait = request.method === 'POST' ? this.waits.shift() : undefined;
    // The request arrives after its wait, not before: until then no fate is taken and no row is
    // stored.
    return wait ? timer(wait).pipe(switchMap(() => this.answer(request))) : this.answer(request);
  }

  private answer(request: HttpRequest<object>): Observable<HttpResponse<unknown>> {
    const fail = (status: number) => throwError(() => new HttpErrorResponse({ status }));
    return defer(() => {
      // Drops the empty part before the first slash and three segments: `/a/b/c/tasks/tasks-1`
      // gives `tasks` and `tasks-1`.
      const [path, id] = new URL(request.url).pathname.split('/').slice(4);
      const { method, body } = request;
      // Comes before the count and the fates, so a try without a network uses up neither.
      if (!this.isOnline) {
        return fail(0);
      }
      // Whatever is neither POST nor PATCH gets the whole list. The query is ignored, so a lookup
      // also sees rows older than it asks for.
      if (method !== 'POST') {
        return of(new HttpResponse({ body: method === 'PATCH' ? this.change(path, id, body!) : this.list(path) }));
      }
      this.posts++;
      const fate = this.fates.shift() ?? 'served';
      const status = { refused: 400, 'out of order': 503, 'never sent': 0 }[fate as string];
      // Compared with undefined because the status of "never sent" is 0, which is falsy. These
      // three fates end here, before a row is stored.
      if (status !== undefined) {
        return fail(status);
      }
      // Stored before the answer is chosen: a lost answer leaves its row behind.
      const answer = this.create(path, body!);
      // Only "network lost" cuts the connection. After the other lost answers the app is still
      // online and can ask at once.
      this.isOnline = fate !== 'network lost';
      return fate === 'served'
        ? of(new HttpResponse({ body: answer }))
        : fate === 'garbled'
          ? of(new HttpResponse({ body: { detail: 'ok' } }))
          : fail(fate === 'gateway failed' ? 502 : 0);
    });
  }

  private list(path: string): unknown {
    // A copy, so rows that are added later don't get into an answer already given.
    const results = [...this.of(path)];
    return path === 'contacts-paginated' || path === 'inventory-products'
      ? { count: results.length, results }
      : results;
  }

  /**
   * Changes the stored row itself and answers all of it. The id must exist, as `Object.assign`
   * throws on undefined.
   */
  private change(path: string, id: string, changes: object): unknown {
    return Object.assign(
      this.of(path).find(row => row.id === id)!,
      changes,
    );
  }

  private create(path: string, body: object): unknown {
    // A sale becomes one row per line, each with the customer's id. Its answer names no records,
    // so the app can't learn the new ids from it.
    if (path === 'assign-order-tasks') {
      const [{ contact_id, assign_order_line_items }] = body as AssignOrder[];
      assign_order_line_items.forEach(line => this.add(path, { ...line, contact_id }));
      return { tasks: [] };
    }
    const row = this.add(path, body);
    return path === 'user-order-tasks' ? { user_order: row } : row;
  }
}

describe('a new record', () => {
  let server: Server;

  // Builds a new injector, and with it a `Creations` that remembers no failed tries. The server
  // keeps its rows.
  function start(): void {
    TestBed.resetTestingModule().configureTestingModule({
      providers: [
        { provide: HttpBackend, useValue: server },
        provideWholeStore([ContactsEffect, TasksEffect, UserOrdersEffects, InventoryProductsEffects]),
      ],
    });
    TestBed.inject(Store).dispatch(new GetUserSuccess(new MarloUser({ pk: 7 })));
  }

  // The write is already running when it gets here. It has to end within 30 seconds of fake time,
  // or `outcome` is still undefined and the test breaks.
  async function save(write: Promise<Outcome<unknown>>): Promise<boolean> {
    let outcome: Outcome<unknown> | undefined;
    void write.then(ended => (outcome = ended));
    await vi.advanceTimersByTimeAsync(30_000);
    return outcome!.ok;
  }

  // Takes a function, since the fate must be set before the write starts. The network is back
  // afterwards, so the next try can reach the server.
  const saveWith = async (fate: Fate, write: () => Promise<Outcome<unknown>>) => {
    server.fates = [fate];
    const ok = await save(write());
    server.isOnline = true;
    return ok;
  };

  beforeEach(() => {
    vi.useFakeTimers({ now: new Date(2026, 5, 1, 12) });
    vi.spyOn(console, 'error').mockImplementation(() => undefined);
    vi.spyOn(console, 'log').mockImplementation(() => undefined);
    server = new Server();
    // The getter reads `server` at each call, so a connection lost in mid-test is seen at once.
    vi.spyOn(navigator, 'onLine', 'get').mockImplementation(() => server.isOnline);
    // Must follow the new server, which the injector takes by value.
    start();
  });
  afterEach(() => vi.useRealTimers());

  const contacts = () => TestBed.inject(ContactsFacade);
  // All notes carry the same form. Their contacts tell their requests apart.
  const note = (form: object | undefined, notes: string, ...people: string[]) => {
    const all = people.map(contact_id => filledIn(form, new ContactNote({ contact_id, notes })));
    return contacts().bulkAddNoteTags(null, all);
  };
  const anna = (phone: string, form?: object) =>
    contacts().addContact(filledIn(form, new Contact({ first_name: 'Anna', phone })));
  const order = (notes: string | undefined, form?: object) =>
    TestBed.inject(UserOrdersFacade).addUserOrder(
      filledIn(form, new UserOrder({ contact_id: 'ann', order_date: '2026-06-01T10:00:00Z', notes })),
    );
  const sale = (form?: object) => {
    const line = new AssignOrderLineItem({ assign_order_product_id: 'soap', quantity: 1, total: '48.00' });
    const values = { contact_id: 'ann', order_date: '2026-06-01T10:00:00Z', assign_order_line_items: [line] };
    return TestBed.inject(InventoryProductsFacade).addAssignOrder(filledIn(form, new AssignOrder(values)));
  };
  const reachout = { contact_id: 'ann', task_type: TaskType.Reachout, date_assigned: '2026-06-01T10:00:00Z' };
  const task = (values: Partial<Task> = {}) =>
    TestBed.inject(TasksFacade).addTask(new Task({ ...reachout, ...values }));
  const stored = (path: string, field: string) => server.of(path).map(row => row[field]);

  describe('is another one than', () => {
    it('the same note that went to several people, but not to all', async () => {
      server.fates = ['served', 'refused'];
      // Each call passes a new form, so the second can't be linked to the note that Ann already
      // has and is posted again.
      expect(await save(note({}, 'Hello', 'ann', 'bo'))).toBe(false);
      expect(await save(note({}, 'Hello', 'ann'))).toBe(true);
      expect(stored('contact-notes', 'contact_id')).toEqual(['ann', 'ann']);
    });

    it('a namesake whose answer got lost before a restart', async () => {
      await saveWith('network lost', () => anna('111'));
      // The first Anna is stored, but the restart has wiped the try that could have found her.
      start();
      expect(await save(anna('222'))).toBe(true);
      expect(stored('contacts', 'phone')).toEqual(['111', '222']);
    });

    it('a namesake from another phone, when the back end is out of order', async () => {
      server.add('contacts', { first_name: 'Anna', phone: '111' });
      expect(await saveWith('out of order', () => anna('222'))).toBe(false);
      expect(stored('contacts', 'phone')).toEqual(['111']);
    });

    it('an equal sale to the same customer', async () => {
      // The row is stored, yet the second sale comes from another form and so is posted. With one
      // line per sale, two rows mean two sales.
      await saveWith('network lost', () => sale({}));
      expect(await save(sale({}))).toBe(true);
      expect(server.of('assign-order-tasks')).toHaveLength(2);
    });

    it('an equal sale whose lines the app has not loaded', async () => {
      expect(await save(sale({}))).toBe(true);
      const form = {};
      // The lookup meets the equal line of the first sale. What that sale sent is remembered as
      // unnamed, so the line is not taken for this one.
      expect(await saveWith('never sent', () => sale(form))).toBe(false);
      expect(await save(sale(form))).toBe(true);
      expect(server.of('assign-order-tasks')).toHaveLength(2);
    });

    it("the customer's other order of that day", async () => {
      await saveWith('network lost', () => order('Soap', {}));
      expect(await save(order('Cream', {}))).toBe(true);
      expect(stored('user-orders', 'notes')).toEqual(['Soap', 'Cream']);
    });

    it('a reach-out of that day that is done', async () => {
      server.add('tasks', { ...reachout, completed: true });
      expect(await saveWith('never sent', () => task({ completed: false }))).toBe(false);
      expect(await save(task({ completed: false }))).toBe(true);
      expect(stored('tasks', 'completed')).toEqual([true, false]);
    });

    it('an equal one that the app held before', async () => {
      expect(await save(task())).toBe(true);
      // The lookup finds an equal task, but its id was noted when the first was saved, so the
      // failure stands.
      expect(await saveWith('never sent', task)).toBe(false);
    });

    it('an equal one that was under way beside it', async () => {
      server.fates = ['served', 'never sent'];
      // The first is stored and noted after one second. The second fails after two, and its lookup
      // must leave that row to the first.
      server.waits = [1_000, 2_000];
      const first = task();
      expect([await save(task()), (await first).ok]).toEqual([false, true]);
    });
  });

  // The app is still online, so the lookup finds the row and the save succeeds without a second
  // POST.
  it.each(['answer lost', 'gateway failed', 'garbled'] as const)('is asked for once after "%s"', async fate => {
    expect(await saveWith(fate, () => anna('111'))).toBe(true);
    expect([server.posts, server.of('contacts').length]).toEqual([1, 1]);
  });

  // The task is sent with 10:00Z and empty notes. Noon at +02:00 is the same moment and null
  // counts as empty, so the first row matches, while one second more does not. Extra fields don't
  // matter, as only what was sent is compared.
  it.each<[string, object, boolean]>([
    ['dates and empty fields in its own way', { date_assigned: '2026-06-01T12:00:00.000+02:00', notes: null }, true],
    ['another moment', { date_assigned: '2026-06-01T10:00:01Z' }, false],
    ['what was not sent', { notes: 'Call Bo' }, false],
    ['more than was sent', { rank: 3 }, true],
    ['dates of its own', { created: '2026-06-01T12:00:00Z', modified: '2026-06-01T12:00:00Z' }, true],
  ])('is found where the back end keeps %s: %#', async (_, kept, isFound) => {
    server.keep = kept;
    // Differ from the dates that the last row keeps. The task is found all the same, because
    // `created` and `modified` are neither sent nor compared.
    const copied = { created: '2026-05-01T10:00:00Z', modified: '2026-05-02T10:00:00Z' };
    expect(await saveWith('answer lost', () => task({ notes: '', ...copied }))).toBe(isFound);
  });

  describe('of a form that stays open', () => {
    it('is found by the next try, with what the user has corrected and emptied, and only once', async () => {
      const form = {};
      const add = (notes?: string) => order(notes, form);
      expect(await saveWith('network lost', () => add('Sope'))).toBe(false);
      // The lookup goes by "Sope", as that was sent, and a PATCH then corrects the row: still one
      // POST.
      expect([await save(add('Soap')), server.posts]).toEqual([true, 1]);
      expect(stored('user-orders', 'notes')).toEqual(['Soap']);
      // The success before has cleared the form's tries, so this makes a second order instead of
      // changing the first.
      expect(await saveWith('network lost', () => add('Cream'))).toBe(false);
      // Undefined notes vanish from the JSON. Being there in the last try and missing now, they
      // are sent as null.
      expect([await save(add(undefined)), server.posts]).toEqual([true, 2]);
      expect(stored('user-orders', 'notes')).toEqual(['Soap', null]);
    });

    it('goes to the contact whom the user has chosen instead', async () => {
      const form = {};
      const add = (contact_id: string) =>
        TestBed.inject(TasksFacade).addTask(filledIn(form, new Task({ ...reachout, contact_id })));
      expect(await saveWith('network lost', () => add('ann'))).toBe(false);
      // A single record is remembered by address, not by contact, so the row stored for Ann is
      // found and moved to Bo.
      expect(await save(add('bo'))).toBe(true);
      expect(stored('tasks', 'contact_id')).toEqual(['bo']);
    });

    it('waits for the answer to that question', async () => {
      const form = {};
      await saveWith('network lost', () => sale(form));
      server.isOnline = false;
      // The lookup fails offline, and nothing is posted while it is open whether the sale has
      // arrived.
      expect(await save(sale(form))).toBe(false);
      server.isOnline = true;
      expect([await save(sale(form)), server.posts]).toEqual([true, 1]);
    });

    it.each(['never sent', 'refused'] as const)('is sent again where it was %s', async fate => {
      const form = {};
      expect(await saveWith(fate, () => anna('111', form))).toBe(false);
      // Neither try left a row, so there is nothing to correct and a second POST goes out.
      expect([await save(anna('222', form)), server.posts]).toEqual([true, 2]);
      expect(stored('contacts', 'phone')).toEqual(['222']);
    });

    it('is found by a next try that goes to the last of many alone', async () => {
      const form = {};
      server.fates = ['served', 'network lost'];
      expect(await save(note(form, 'Hello', 'ann', 'bo'))).toBe(false);
      server.isOnline = true;
      // Among many, each request is remembered by its contact. So Bo's note is found although it
      // is now the only one.
      expect([await save(note(form, 'Hello', 'bo')), server.posts]).toEqual([true, 2]);
    });

    it('goes to those of many who lack it, and its corrected text to all', async () => {
      const form = {};
      // By contact: Ann's is stored, Bo's refused, Cy's never sent, and Di's stored with its
      // answer lost.
      server.fates = ['served', 'refused', 'never sent', 'network lost'];
      expect(await save(note(form, 'Helo', 'ann', 'bo', 'cy', 'di'))).toBe(false);
      server.isOnline = true;
      // Four POSTs from the first try and two for Bo and Cy. Ann and Di get their new text by
      // PATCH and keep their earlier places.
      expect([await save(note(form, 'Hello', 'ann', 'bo', 'cy', 'di')), server.posts]).toEqual([true, 6]);
      expect(server.of('contact-notes').map(row => `${row['notes']} ${row['contact_id']}`)).toEqual([
        'Hello ann',
        'Hello di',
        'Hello bo',
        'Hello cy',
      ]);
    });
  });
});
