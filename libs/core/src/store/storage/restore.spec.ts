/*
 * Fills the key-value storage with a prepared state, starts a fresh store on it, and checks what
 * reaches the slices and what is written back. Every test first prepares the storage, then calls
 * `start`, and waits for hydration before it trusts a slice. What a first slice leaves for later
 * comes only with `loadLate`, so several tests put an action, a save or a sign-out between the
 * two. The tests share the storage and the `store` variable, which `start` replaces.
 */
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { filter, firstValueFrom } from 'rxjs';
import { untilSaved } from '../../../../../src/testing/restart';
import { Contact } from '../../classes/contacts/contact';
import { Task } from '../../classes/tasks/task';
import { TaskType } from '../../constants/task-types';
import { AddContactSuccess, LoadAllContactsSuccess } from '../actions/contacts.actions';
import { ChangePageTitle } from '../actions/marlo.actions';
import { AddTaskSuccess, DeleteTask, DeleteTaskSuccess, LoadAllTasksSuccess } from '../actions/tasks.actions';
import { LoginJwt, LogoutSuccess } from '../actions/user.actions';
import { provideMarloStore } from '../marlo-store';
import { selectTaskIds } from '../selectors/tasks.selectors';
import { firstSlices } from '../slices/first-slices';
import { SlicesService } from '../slices/slices.service';
import { keyValueStorage } from './key-value-storage';
import { STORAGE_KEY, STORAGE_PATIENCE_MS, Tree, fetchState, getHydrated, saveState } from './storage-sync';

/**
 * The smallest slice that passes the checks: each id has its record, and each record its id. The
 * time '77' tells what was stored from the loads of '88' and '99' in the tests below.
 */
const records = (id: string) => ({ ids: [id], entities: { [id]: { id } }, loaded: true, lastLoaded: '77' });
const SOUND = {
  user: { marloUser: { pk: 1 } },
  marlo: { contactsActiveSort: { id: 'name' } },
  tasks: records('t'),
  contacts: { ...records('c'), withTasksLoaded: true },
  partnerOrders: { ...records('o'), withTasksLoaded: true },
};

/** What is stored for the first screen is for this day, whichever that is. */
const THIS_DAY = { today: 0, end: Number.MAX_SAFE_INTEGER };
/**
 * The first span is long over, the second starts later than any clock shows, so the present lies
 * outside both.
 */
const OTHER_DAYS = [
  ['long ago', { today: 0, end: 1 }],
  ['a day that has yet to begin in this time zone', { today: Number.MAX_SAFE_INTEGER, end: Number.MAX_SAFE_INTEGER }],
] as const;

describe('a start with a stored state', () => {
  let store: Store;
  // Looks up `store` at each call, so after a second `start` it reads the new store and not the
  // old one.
  const slice = (key: string) => store.selectSignal(state => (state as Record<string, Tree>)[key])();
  const isHydrated = () => store.selectSignal(getHydrated)();
  const restored = () => vi.waitUntil(isHydrated);

  function start(): void {
    // With their effects taken out, the slices answer an action through their reducers alone, and
    // no request changes the outcome.
    const slices = firstSlices.map(slice => ({ ...slice, effects: [] }));
    TestBed.configureTestingModule({ providers: [provideMarloStore(slices, async () => [])] });
    store = TestBed.inject(Store);
  }

  beforeEach(() => {
    vi.spyOn(console, 'warn').mockImplementation(() => undefined);
    vi.spyOn(console, 'error').mockImplementation(() => undefined);
  });

  afterEach(() => {
    // One test sets the date twenty days ahead and another stops all timers; left so, the tests
    // after them would get the wrong day or wait forever.
    vi.useRealTimers();
    vi.restoreAllMocks();
  });

  it.each<[string, unknown]>([
    ['a record without id', { ...SOUND.contacts, ids: [null], entities: { undefined: { detail: 'ok' } } }],
    ['a record that has lost its id', { ...SOUND.contacts, entities: { c: { detail: 'ok' } } }],
    ['a null record', { ...SOUND.contacts, entities: { c: null } }],
    ['no ids', { ...SOUND.contacts, ids: undefined }],
    ['an id without its record', { ...SOUND.contacts, ids: ['c', 'd'] }],
    ['a record that is not among the ids', { ...SOUND.contacts, ids: [] }],
    ['a field of the wrong kind', { ...SOUND.contacts, loaded: 'yes' }],
    ['nothing but null', null],
  ])('drops a slice with %s, and keeps the others', async (_, contacts) => {
    // Each damage fails a check of its own part. With `ids: []`, for instance, no record is
    // revived, but one member against zero ids still gives a fault, and the slice keeps its
    // initial state.
    await saveState({ ...SOUND, contacts });
    start();
    await restored();
    expect(slice('contacts')).toMatchObject({ ids: [], loaded: false, lastLoaded: null });
    expect(slice('contacts')['withTasksLoaded']).toBeFalsy();
    expect(slice('tasks')['ids']).toEqual(['t']);
  });

  it.each([
    ['is cut short', JSON.stringify(SOUND).slice(0, -9)],
    ['is no tree', 'null'],
    ['names no user', JSON.stringify({ ...SOUND, user: { marloUser: { detail: 'ok' } } })],
  ])('begins empty when it %s', async (_, text) => {
    // Written past `saveState`, which could not produce a broken text. Having no marks, it is
    // parsed as one piece of JSON.
    await keyValueStorage.set(STORAGE_KEY, text);
    start();
    await restored();
    expect(slice('tasks')['ids']).toEqual([]);
  });

  it('keeps what is not stored, and what happened before it was read', async () => {
    await saveState(SOUND);
    start();
    // These come before the stored state has been read, so the restored part has to go under them:
    // a field is taken from storage only while it still has its initial value.
    store.dispatch(new LoginJwt('token'));
    store.dispatch(new ChangePageTitle('sign_in'));
    store.dispatch(new AddContactSuccess(new Contact({ id: 'new' })));
    await restored();
    expect(slice('user')).toMatchObject({ marloUser: { pk: 1 }, loading: true });
    expect(slice('marlo')).toMatchObject({ ...SOUND.marlo, pageTitle: 'sign_in' });
    // The stored ids come first and unknown ones follow: ['c'] and ['new'] give ['c', 'new'].
    expect(slice('contacts')).toMatchObject({ ids: ['c', 'new'], loaded: true });
    expect(slice('tasks')['selectedIds']).toEqual([]);
  });

  it('brings the orders after the first screen, and does not lose them to a save before', async () => {
    await saveState(SOUND);
    start();
    await restored();
    expect(slice('partnerOrders')).toMatchObject({ ids: [], withTasksLoaded: true });
    store.dispatch(new AddContactSuccess(new Contact({ id: 'new' })));
    await vi.waitFor(async () => expect((await fetchState())['contacts']).toMatchObject({ ids: ['c', 'new'] }));
    // The slice in the store has no ids yet. Saved as it stands, it would wipe the stored orders,
    // so a save lays the waiting part over it.
    expect((await fetchState())['partnerOrders']).toEqual(SOUND.partnerOrders);
    await firstValueFrom(TestBed.inject(SlicesService).loadLate());
    expect(slice('partnerOrders')).toMatchObject({ ids: ['o'], loaded: true, lastLoaded: '77' });
  });

  it('first brings back only what the day shows, then the rest, each to its place', async () => {
    const now = Date.now() / 1000;
    const inWeeks = now + 20 * 86_400;
    const task = (id: string, completed: boolean, time: number) =>
      new Task({
        ...{ id, completed, contact_id: `of ${id}`, task_type: TaskType.Checkin },
        ...{ [completed ? 'date_completed_timestamp' : 'date_assigned_timestamp']: time },
      });
    // Only `due` and `done` belong to today: `old` was completed in 1970, and `ahead` is assigned
    // twenty days from now.
    const tasks = [task('due', false, now), task('old', true, 1_000), task('done', true, now)];
    const ahead = [task('ahead', false, inWeeks)];
    const all = [...tasks, ...ahead];
    const ids = (key: string) => slice(key)['ids'];
    await saveState(SOUND);
    start();
    await restored();
    // Until the early actions have left the state, a save does not set the first records apart, so
    // the late part has to be through before the loads.
    await firstValueFrom(TestBed.inject(SlicesService).loadLate());
    store.dispatch(new LoadAllTasksSuccess(all, '88'));
    store.dispatch(
      new LoadAllContactsSuccess(
        all.map(({ id }) => new Contact({ id: `of ${id}` })),
        '88',
      ),
    );
    await vi.waitFor(async () =>
      expect((await fetchState())['contacts']).toMatchObject({ ids: ['of due', 'of done'] }),
    );

    TestBed.resetTestingModule();
    start();
    await restored();
    expect([ids('tasks'), ids('contacts')]).toEqual([
      ['due', 'done'],
      ['of due', 'of done'],
    ]);
    // Added while `old` and `ahead` are still only in storage: the save must take in the new task
    // without losing them.
    store.dispatch(new AddTaskSuccess(task('added', false, now)));
    await vi.waitFor(async () =>
      expect((await fetchState())['tasks']).toMatchObject({ ids: ['due', 'done', 'added'] }),
    );
    await firstValueFrom(TestBed.inject(SlicesService).loadLate());
    // The whole list gives the order, so `old` returns to its place between `due` and `done`;
    // `added`, which it does not know, goes to the end.
    expect(ids('tasks')).toEqual(['due', 'old', 'done', 'ahead', 'added']);
    expect(ids('contacts')).toEqual(['of due', 'of old', 'of done', 'of ahead']);
    expect(slice('tasks')).toMatchObject({ loaded: true, lastLoaded: '88', entities: { old: tasks[1] } });

    // after weeks without a start, what was ahead is due
    await untilSaved();
    TestBed.resetTestingModule();
    // Only the date is faked, so that timeouts, and with them reading and waiting, still run.
    vi.useFakeTimers({ toFake: ['Date'], now: inWeeks * 1000 });
    start();
    await restored();
    // All of it is there without `loadLate`, because the first part was picked for a day that has
    // passed.
    expect([ids('tasks'), ids('contacts')]).toEqual([
      ['due', 'old', 'done', 'ahead', 'added'],
      ['of due', 'of old', 'of done', 'of ahead'],
    ]);
  });

  it.each([
    ['it is deleted', (gone: Task) => new DeleteTaskSuccess(gone), ['open', 'done']],
    ['its deletion is under way', (gone: Task) => new DeleteTask(gone), ['open', 'done']],
    ['a full load lacks it', () => new LoadAllTasksSuccess([new Task({ id: 'open' })], '99'), ['open']],
  ])('does not bring back a task when %s meanwhile', async (_, newsOf, expected) => {
    const [open, done, gone] = ['open', 'done', 'gone'].map(id => new Task({ id }));
    // `gone` stands in both parts, so it is on the first screen and would come a second time with
    // the rest.
    await saveState({
      ...SOUND,
      tasks: { ...SOUND.tasks, ids: ['open', 'gone'], entities: { open, gone } },
      tasksLater: { ids: ['open', 'done', 'gone'], entities: { open, done, gone }, ...THIS_DAY },
    });
    start();
    await restored();
    expect(slice('tasks')['ids']).toEqual(['open', 'gone']);
    // The news falls between the two parts. A deleted task is struck from the whole list by its
    // entry among the changes, while a full load makes the stored rest needless, which is why
    // `done` is missing there too.
    store.dispatch(newsOf(gone));
    await firstValueFrom(TestBed.inject(SlicesService).loadLate());
    expect(slice('tasks')['ids']).toEqual(expected);
    await untilSaved();
  });

  it.each(OTHER_DAYS)('shows all at once when its first screen was for %s', async (_, span) => {
    const whole = { ids: ['t', 'other'], entities: { t: { id: 't' }, other: { id: 'other' } }, ...span };
    // `contactsLater` has ids but no records. Since the whole replaces the first part on another
    // day, the sound contact `c` is not kept either.
    await saveState({ ...SOUND, tasksLater: whole, contactsLater: { ids: ['c'], ...span } });
    start();
    await restored();
    expect(slice('tasks')).toMatchObject({ ids: ['t', 'other'], loaded: true });
    // damaged, and so to be loaded anew
    expect(slice('contacts')).toMatchObject({ ids: [], loaded: false });
  });

  it('brings nothing more of somebody who signs out while the rest comes in', async () => {
    let now = 0;
    await saveState({
      ...SOUND,
      tasksLater: { ids: ['t', 'other'], entities: { t: { id: 't' }, other: { id: 'other' } }, ...THIS_DAY },
      contactsLater: { ids: ['c'], entities: { c: { id: 'c' } }, ...THIS_DAY },
    });
    start();
    await restored();
    // The clock leaps by 100 at each reading, so work that measures its turns by it pauses early
    // and leaves room for the sign-out.
    vi.spyOn(performance, 'now').mockImplementation(() => (now += 100));
    const coming = firstValueFrom(TestBed.inject(SlicesService).loadLate());
    // Two ids mean that the rest of the tasks has arrived, while `coming` has not been awaited
    // yet.
    await firstValueFrom(store.select(selectTaskIds).pipe(filter(ids => ids.length === 2)));
    store.dispatch(new LogoutSuccess());
    await coming;
    expect([slice('tasks')['ids'], slice('contacts')['ids'], slice('partnerOrders')['ids']]).toEqual([[], [], []]);
  });

  it('loads all contacts anew when only those of the first screen are sound', async () => {
    // `lost` has no record, so the whole list is dropped. The first contact stays, but the slice
    // must not count as loaded, or the others would never be fetched.
    await saveState({ ...SOUND, contactsLater: { ids: ['c', 'lost'], entities: { c: { id: 'c' } } } });
    start();
    await restored();
    await firstValueFrom(TestBed.inject(SlicesService).loadLate());
    expect(slice('contacts')).toMatchObject({ ids: ['c'], loaded: false, lastLoaded: null });
  });

  it('does not write again what it has just read', async () => {
    await saveState(SOUND);
    // Set only after the state has been stored, so that this first write is not counted.
    const write = vi.spyOn(keyValueStorage, 'set');
    start();
    await restored();
    store.dispatch({ type: 'nothing that is stored' });
    await new Promise(resolve => setTimeout(resolve, 300));
    expect(write).not.toHaveBeenCalled();
  });

  it('goes on without a storage that hangs, and takes its answer if it comes after all', async () => {
    vi.useFakeTimers();
    let answer!: (text: string) => void;
    vi.spyOn(keyValueStorage, 'get').mockReturnValue(new Promise(resolve => (answer = resolve)));
    start();
    await vi.advanceTimersByTimeAsync(STORAGE_PATIENCE_MS);
    expect(isHydrated()).toBe(true);
    answer(JSON.stringify(SOUND));
    // Moves no time, but lets the promises that wait for the answer run.
    await vi.advanceTimersByTimeAsync(0);
    expect(slice('tasks')['ids']).toEqual(['t']);
  });
});
