import { HttpBackend } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { Store, provideStore } from '@ngrx/store';
import { Random } from '../../../../../back-end/data/random';
import { loadEnglishTexts } from '../../../../../src/testing/english-texts';
import { Fate, Kind, ModelServer, Row } from '../../../../../src/testing/model-server';
import { Contact } from '../../classes/contacts/contact';
import { filledIn } from '../../classes/record';
import { MarloUser } from '../../classes/user/marlo-user';
import { Abandoned, Outcome } from '../../utils/outcome';
import { Task } from '../../classes/tasks/task';
import * as contactActions from '../actions/contacts.actions';
import * as taskActions from '../actions/tasks.actions';
import { GetUserSuccess } from '../actions/user.actions';
import { FULL_LOAD_DELAY_MS } from '../loads/catch-up-loads';
import { ContactsEffect } from '../effects/contacts.effects';
import { TasksEffect } from '../effects/tasks.effects';
import { ContactsFacade } from '../facades/contacts.facade';
import { TasksFacade } from '../facades/tasks.facade';
import { LoadState } from '../loads/load-family';
import { firstSlices } from '../slices/first-slices';
import { reducersOf } from '../slices/slices.service';
import { withStoredPart } from '../storage/persisted-state';
import { StorageSyncActions, pickSavedState } from '../storage/storage-sync';

/** The last ones have found faults that are rare. */
const SEEDS = [...Array.from({ length: 80 }, (_, index) => index + 1), 87, 147, 180, 238, 742];
const STEPS = 40;
const KINDS = ['tasks', 'contacts'] as const;

const slices = firstSlices.filter(({ key }) => ['user', ...KINDS].includes(key ?? ''));
const storedKeys = slices.flatMap(({ key, stored }) => (key === 'user' ? [] : stored!.fields.map(f => `${key}.${f}`)));

type State = Record<Kind, LoadState<Row>>;

interface Weather {
  /** What may become of a write, besides being served. */
  fates: Fate[];
  failsLoads?: boolean;
  restarts?: boolean;
  otherPhone?: boolean;
}

/** A user who writes and refreshes at random, on a network that serves and answers in any order. */
class Walk {
  readonly server: ModelServer;
  /** Writes that have not had their outcome. */
  readonly open = new Set<Promise<unknown>>();
  private readonly random: Random;
  /** What the other phone has written into a field that this one never edits. */
  readonly written = new Map<string, string>();
  /** Records as screens opened some time ago still hold them. */
  private readonly old = { tasks: [] as Row[], contacts: [] as Row[], campaigns: [] as Row[] };
  private stored = {};
  private edits = 0;

  constructor(
    seed: number,
    private readonly weather: Weather,
  ) {
    this.random = new Random(seed * 7919);
    // without dates, only the order of its own requests tells the app what is newer
    this.server = new ModelServer(weather.otherPhone || seed % 2 === 0);
    KINDS.forEach(kind => [1, 2, 3, 4].forEach(() => this.server.put(kind, { notes: 'first' })));
    this.start();
    this.calmDown();
  }

  state(): State {
    return TestBed.inject(Store).selectSignal(state => state as State)();
  }

  storedCopy(): State {
    return JSON.parse(JSON.stringify(pickSavedState(this.state(), storedKeys))) as State;
  }

  step(): void {
    const { random, server, weather } = this;
    const dice = random.next();
    if (dice < 0.3) {
      const outcome = random.chance(0.5) ? this.writeTasks() : this.writeContacts();
      this.open.add(outcome);
      void outcome.then(() => this.open.delete(outcome));
    } else if (dice < 0.42) {
      this.load();
    } else if (dice < 0.45 && weather.restarts) {
      server.calls.filter(call => !call.answer && random.chance(0.5)).forEach(call => server.serve(call));
      this.start();
    } else if (dice < 0.5 && weather.otherPhone) {
      const kind = random.pick(KINDS);
      const message = this.edit();
      const { id } = server.put(kind, { id: random.pick([...server.rows[kind].keys(), undefined]), message });
      this.written.set(id, message);
    } else {
      this.moveCall();
      this.moveCall();
    }
    vi.advanceTimersByTime(random.pick([0, 0, 300, 1500]));
    // saving may be paused, so the phone may hold an older state
    this.stored = random.chance(0.7) ? this.storedCopy() : this.stored;
  }

  refresh(): void {
    TestBed.inject(TasksFacade).loadLatestTasksOrAll();
    TestBed.inject(ContactsFacade).loadLatestContactsOrAll();
  }

  /** All that is under way is served and answered, until the app asks for nothing more. */
  calmDown(): void {
    do {
      while (this.server.calls.length) {
        this.server.deliver(this.random.pick(this.server.calls));
      }
      vi.advanceTimersByTime(FULL_LOAD_DELAY_MS);
    } while (this.server.calls.length);
  }

  private start(): void {
    this.server.calls = [];
    this.open.clear();
    TestBed.resetTestingModule();
    TestBed.configureTestingModule({
      providers: [
        { provide: HttpBackend, useValue: this.server },
        provideStore(reducersOf(slices.map(slice => ({ ...slice, reducer: withStoredPart(slice) })))),
        provideEffects(TasksEffect, ContactsEffect),
      ],
    });
    loadEnglishTexts();
    const store = TestBed.inject(Store);
    store.dispatch({ type: StorageSyncActions.HYDRATED, payload: this.stored });
    store.dispatch(new GetUserSuccess(new MarloUser({ pk: 7 })));
    this.refresh();
  }

  private moveCall(): void {
    const { random, server, weather } = this;
    const call = server.calls.length ? random.pick(server.calls) : undefined;
    if (call?.answer) {
      server.deliver(call);
    } else if (call) {
      const fates: Fate[] = call.request.method !== 'GET' ? weather.fates : weather.failsLoads ? ['failed'] : [];
      server.serve(call, fates.length && random.chance(0.3) ? random.pick(fates) : 'served');
    }
  }

  private edit(): string {
    return `edit ${++this.edits}`;
  }

  /** Edited copies of one or more records that the app shows. */
  private edited(kind: Kind): Row[] {
    const now = Object.values(this.state()[kind].entities).flatMap(row => row ?? []);
    this.old[kind] = this.old[kind].length && this.random.chance(0.8) ? this.old[kind] : now;
    const shown = this.random.chance(0.5) ? this.old[kind] : now;
    const first = shown.length ? this.random.pick(shown) : { id: 'unknown' };
    const others = shown.filter(row => row !== first && this.random.chance(0.4));
    return [first, ...others].map(row => ({ ...row, notes: this.edit() }));
  }

  /** A second try after a failure, from the same form. Each try makes its record anew. */
  private async create<T>(make: (form: object) => T, add: (made: T) => Promise<Outcome<unknown>>): Promise<unknown> {
    const form = {};
    const outcome = await add(make(form));
    return outcome.ok || outcome.error instanceof Abandoned ? outcome : add(make(form));
  }

  private writeTasks(): Promise<unknown> {
    const facade = TestBed.inject(TasksFacade);
    const tasks = Task.newArrayFromObjects(this.edited('tasks'));
    const [one, other] = [this.edit(), this.edit()];
    const made = (form: object, contact_id: string) =>
      filledIn(form, new Task({ contact_id, date_assigned: new Date().toISOString() }));
    return this.random.pick<() => Promise<unknown>>([
      () => facade.updateTask(tasks[0]),
      () => facade.updateTask(tasks[0]),
      () => facade.updateManyTasks(tasks),
      () => facade.bulkCompleteTasks(tasks),
      () => this.create(form => made(form, one), facade.addTask.bind(facade)),
      () => this.create(form => [made(form, one), made(form, other)], facade.bulkAddTasks.bind(facade)),
      () => facade.bulkRemoveTasks(tasks.slice(0, 2)),
    ])();
  }

  private writeContacts(): Promise<unknown> {
    const facade = TestBed.inject(ContactsFacade);
    const contacts = Contact.newArrayFromObjects(this.edited('contacts'));
    const first_name = this.edit();
    const made = () => this.create(form => filledIn(form, new Contact({ first_name })), facade.addContact.bind(facade));
    return this.random.pick<() => Promise<unknown>>([
      () => facade.updateContact(contacts[0]),
      () => facade.updateContact(contacts[0]),
      () => facade.updateContacts(contacts),
      () => facade.bulkCategorizeContacts(contacts, [new Task({ contact_id: first_name })]),
      made,
      made,
      () => facade.deleteContact(contacts[0]),
      () => facade.deleteContacts(contacts.slice(0, 2)),
    ])();
  }

  private load(): void {
    TestBed.inject(Store).dispatch(
      this.random.pick([
        new taskActions.LoadAllTasks(),
        new taskActions.LoadLatestTasks(),
        new taskActions.LoadLatestTasksOrAll(),
        new contactActions.LoadAllContacts(),
        new contactActions.LoadLatestContacts(),
        new contactActions.LoadAllContactsWithTasks(),
        new contactActions.LoadContactById(this.edited('contacts')[0].id),
      ]),
    );
  }
}

const summary = (rows: Iterable<Row | undefined>) =>
  [...rows].map(row => JSON.stringify([row?.id, row?.['notes'], row?.['message'], !!row?.['completed']])).sort();

describe('store and stored copy end equal to the back end', () => {
  beforeEach(() => {
    vi.useFakeTimers();
    vi.spyOn(console, 'error').mockImplementation(() => undefined);
    vi.spyOn(console, 'log').mockImplementation(() => undefined);
  });
  afterEach(() => vi.useRealTimers());

  const anyFate: Fate[] = ['refused', 'failed', 'lost', 'garbled'];

  it.each<[string, Weather]>([
    ['answers come out of order', { fates: [] }],
    ['writes are refused', { fates: ['refused'] }],
    ['writes arrive and their answers do not', { fates: anyFate }],
    ['the app is restarted in between', { fates: anyFate, restarts: true }],
    [
      'loads fail too, and another phone writes',
      { fates: anyFate, restarts: true, failsLoads: true, otherPhone: true },
    ],
  ])('when %s', { timeout: 120_000 }, async (_, weather) => {
    for (const seed of SEEDS) {
      const walk = new Walk(seed, weather);
      for (let step = 0; step < STEPS; step++) {
        walk.step();
      }
      do {
        walk.calmDown();
        await vi.advanceTimersByTimeAsync(0);
      } while (walk.server.calls.length);
      // what the app could not know, it learns with its next refresh
      if (weather.failsLoads) {
        walk.refresh();
        walk.calmDown();
      }

      expect(walk.open.size, `writes without an outcome, seed ${seed}`).toBe(0);
      const created = [...walk.server.rows.tasks.values()].flatMap(task => task['contact_id'] ?? []);
      expect(new Set(created).size, `tasks created once, seed ${seed}`).toBe(created.length);
      const names = [...walk.server.rows.contacts.values()].flatMap(contact => contact['first_name'] || []);
      expect(new Set(names).size, `contacts created once, seed ${seed}`).toBe(names.length);
      for (const kind of KINDS) {
        for (const [id, { message }] of walk.server.rows[kind]) {
          expect(message, `what the other phone wrote into ${id}, seed ${seed}`).toBe(walk.written.get(id));
        }
        for (const { ids, entities, pending } of [walk.state()[kind], walk.storedCopy()[kind]]) {
          const message = `${kind}, seed ${seed}`;
          expect(summary(ids.map(id => entities[id])), message).toEqual(summary(walk.server.rows[kind].values()));
          expect(Object.keys(entities), message).toHaveLength(ids.length);
          expect(pending ?? {}, message).toEqual({});
        }
      }
    }
  });
});
