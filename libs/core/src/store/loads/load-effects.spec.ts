/*
 * Runs a small slice of items, built from `loadFamily`, `loadHandlers`, `loadSelectors` and
 * `loadEffects`, in a real store with a fake clock. `answer` stands for the back end and `calls`
 * logs what it was asked; `types` logs the actions. Each test sets the answer, dispatches, moves
 * the clock and then compares these logs or the slice's records. All three are set anew before
 * each test, as is the store.
 */
import { Injectable, inject } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { createEntityAdapter } from '@ngrx/entity';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, Store, createFeatureSelector, provideStore } from '@ngrx/store';
import { Observable, of, throwError, timer } from 'rxjs';
import { map } from 'rxjs/operators';
import { MarloUser } from '../../classes/user/marlo-user';
import { BACKGROUND_LOAD_DATA_ORIGIN } from '../actions/marlo.actions';
import { GetUserSuccess, LogoutSuccess } from '../actions/user.actions';
import { loadEffects } from './load-effects';
import { LoadState, initialLoadState, loadFamily, loadHandlers, loadSelectors } from './load-family';
import { userReducer } from '../reducers/user.reducer';
import { confirmRemoval } from '../changes/record-changes';
import { createSliceReducer, on } from '../slice-reducer';
import { clearCoreStateMetaReducer } from '../storage/clear-core-state';

interface Item {
  id: number;
  name: string;
}

class LoadAll implements Action {
  readonly type = 'LOAD_ALL';
}
class LoadAllSuccess implements Action {
  readonly type = 'LOAD_ALL_SUCCESS';
  constructor(
    readonly items: Item[],
    readonly requestedAt?: string,
  ) {}
}
class LoadAllError implements Action {
  readonly type = 'LOAD_ALL_ERROR';
  constructor(readonly error: unknown) {}
}
class LoadLatest implements Action {
  readonly type = 'LOAD_LATEST';
  constructor(readonly origin?: string) {}
}
/**
 * `requestedAt` may be left out, so tests can put records into the slice by dispatching this
 * directly, without any request.
 */
class LoadLatestSuccess implements Action {
  readonly type = 'LOAD_LATEST_SUCCESS';
  constructor(
    readonly items: Item[],
    readonly requestedAt?: string,
  ) {}
}
class LoadLatestInBackgroundSuccess implements Action {
  readonly type = 'LOAD_LATEST_IN_BACKGROUND_SUCCESS';
  constructor(readonly items: Item[]) {}
}
class LoadLatestError implements Action {
  readonly type = 'LOAD_LATEST_ERROR';
  constructor(readonly error: unknown) {}
}
class LoadLatestOrAll implements Action {
  readonly type = 'LOAD_LATEST_OR_ALL';
}
class ItemDeleted implements Action {
  readonly type = 'ITEM_DELETED';
  constructor(readonly item: Item) {}
}

const family = loadFamily({
  all: LoadAll,
  allSuccess: LoadAllSuccess,
  allError: LoadAllError,
  latest: LoadLatest,
  latestSuccess: LoadLatestSuccess,
  latestInBackgroundSuccess: LoadLatestInBackgroundSuccess,
  latestError: LoadLatestError,
  latestOrAll: LoadLatestOrAll,
  records: ({ items }) => items,
});
const adapter = createEntityAdapter<Item>();
const initialState: LoadState<Item> = adapter.getInitialState(initialLoadState);
/**
 * The extra handler removes an item on `ItemDeleted`, which lets a test delete a record while a
 * load is under way.
 */
const itemsReducer = createSliceReducer(
  initialState,
  loadHandlers(family, adapter),
  on(ItemDeleted, (state: LoadState<Item>, { item }) => confirmRemoval(adapter, [item], state)),
);
const selectors = loadSelectors(createFeatureSelector<LoadState<Item>>('items'), adapter, initialState);

/**
 * Read anew at each call: assigning another function changes the requests to come, but not one
 * already under way.
 */
let answer: () => Observable<Item[]>;
let calls: string[];

@Injectable()
class ItemEffects {
  readonly loads = loadEffects(family, {
    all: () => call('all'),
    // The log shows the time as the effect passes it on, in seconds: "since 1000" at the starting
    // clock of 1,000,000 ms.
    latest: (_user, since) => call(`since ${since}`),
    getLoaded: selectors.getLoaded,
    getLastLoaded: selectors.getLastLoaded,
  });
  /**
   * `provideEffects` finds effects among the fields of the instance itself, so each has to be
   * taken out of `loads`. That field must stay above them, as fields are initialized in order.
   */
  readonly all$ = this.loads.all$;
  readonly latest$ = this.loads.latest$;
  readonly latestOrAll$ = this.loads.latestOrAll$;
}

function call(name: string): Observable<Item[]> {
  // Logged when the request is made, not when it is answered, so refused and dropped loads count
  // too.
  calls.push(name);
  return answer();
}

describe('a slice that loads its records', () => {
  let store: Store;
  let types: string[];
  const ann = { id: 1, name: 'Ann' };
  const refuse = () => throwError(() => new Error('refused'));

  beforeEach(() => {
    vi.useFakeTimers({ now: 1_000_000 });
    calls = [];
    types = [];
    answer = () => of([ann]);
    // The user's reducer and the meta-reducer are there for the tests that sign out and expect the
    // slice to start afresh.
    TestBed.configureTestingModule({
      providers: [
        provideStore(
          { items: itemsReducer, user: userReducer },
          { metaReducers: [clearCoreStateMetaReducer as never] },
        ),
        provideEffects(ItemEffects),
      ],
    });
    store = TestBed.inject(Store);
    TestBed.runInInjectionContext(() => inject(Actions)).subscribe(({ type }) => types.push(type));
    store.dispatch(new GetUserSuccess(new MarloUser({ pk: 1 })));
    // Forgets the sign-in above, so that the expected types begin with the test's own actions.
    types.length = 0;
  });

  afterEach(() => vi.useRealTimers());

  it('loads all at first, then what has changed since the last load was asked for, and all after a sign-out', () => {
    // The answer takes five seconds to show which time counts. Asked for at second 1000 and in at
    // 1005, the load is followed by "since 1000": counting from the arrival would miss what
    // changed in between.
    answer = () => timer(5000).pipe(map(() => [ann]));
    store.dispatch(new LoadLatestOrAll());
    vi.advanceTimersByTime(5000);
    store.dispatch(new LoadLatestOrAll());
    expect(calls).toEqual(['all', 'since 1000']);
    store.dispatch(new LogoutSuccess());
    store.dispatch(new GetUserSuccess(new MarloUser({ pk: 2 })));
    store.dispatch(new LoadLatestOrAll());
    expect(calls).toEqual(['all', 'since 1000', 'all']);
  });

  it('loads all again on each new day, as lists of changes name no deletions', () => {
    const refresh = () => {
      store.dispatch(new LoadLatestOrAll());
      // Ten seconds outlast `FULL_LOAD_DELAY_MS`, so a full load that is due behind the refresh
      // happens within it.
      vi.advanceTimersByTime(10_000);
    };
    refresh();
    refresh();
    expect(calls).toEqual(['all', 'since 1000']);
    vi.setSystemTime(Date.now() + 24 * 3_600_000);
    calls.length = 0;
    answer = () => of([]);
    refresh();
    refresh();
    // The first refresh of the new day asks for changes since second 1010, when the last one was
    // sent, and the full load follows. The second refresh brings only changes again, as the day's
    // full load is done.
    expect(calls).toEqual(['since 1010', 'all', expect.stringMatching('since')]);
    // The empty list of changes left Ann in place; only the empty full load could remove her.
    expect(store.selectSignal(selectors.selectAll)()).toEqual([]);
  });

  it('loads all behind the next refresh where that has failed', () => {
    store.dispatch(new LoadAll());
    answer = refuse;
    store.dispatch(new LoadAll());
    answer = () => of([ann]);
    for (let refreshes = 0; refreshes < 2; refreshes++) {
      store.dispatch(new LoadLatestOrAll());
      vi.advanceTimersByTime(10_000);
    }
    // The second "all" is the one refused. The refresh at second 1000 asks for changes, and the
    // full load behind it goes out 3 seconds later. It succeeds, so the last refresh counts from
    // 1003 and needs no full load.
    expect(calls).toEqual(['all', 'all', 'since 1000', 'all', 'since 1003']);
  });

  it('loads all once the phone’s clock has been set back', () => {
    store.dispatch(new LoadLatestOrAll());
    vi.setSystemTime(400_000);
    store.dispatch(new LoadLatestOrAll());
    store.dispatch(new LoadLatestOrAll());
    // At second 400 the last load, of second 1000, lies in the future and is no use as a starting
    // point. The full load sets the time to 400, from which the next one goes on.
    expect(calls).toEqual(['all', 'all', 'since 400']);
  });

  it('asks for its first records again, ever more slowly, until they are in', () => {
    answer = refuse;
    store.dispatch(new LoadAll());
    const secondsOfCalls: number[] = [];
    for (let second = 1; second <= 200; second++) {
      // Read after the first call was made, so only the repeated ones are noted.
      const before = calls.length;
      vi.advanceTimersByTime(1000);
      if (calls.length > before) {
        secondsOfCalls.push(second);
      }
    }
    // The gaps are 5, 10, 20, 40, 60 and 60 seconds: they double until they reach a minute.
    expect(secondsOfCalls).toEqual([5, 15, 35, 75, 135, 195]);

    answer = () => of([ann]);
    // The next try is due at second 255, and this moves the clock from 200 to 260. After its
    // success, ten more minutes must bring no call.
    vi.advanceTimersByTime(60_000);
    const { length } = calls;
    vi.advanceTimersByTime(600_000);
    expect(calls).toHaveLength(length);
    expect(store.selectSignal(selectors.selectAll)()).toEqual([ann]);
  });

  it('asks no more once the user has signed out', () => {
    answer = refuse;
    store.dispatch(new LoadAll());
    store.dispatch(new LogoutSuccess());
    // Ten times the longest gap between tries, so a repetition still waiting would show.
    vi.advanceTimersByTime(600_000);
    expect(calls).toEqual(['all']);
  });

  it('takes nothing that arrives after the user has signed out', () => {
    answer = () => timer(1000).pipe(map(() => [ann]));
    store.dispatch(new LoadAll());
    store.dispatch(new LogoutSuccess());
    vi.advanceTimersByTime(1000);
    expect(store.selectSignal(selectors.selectAll)()).toEqual([]);
  });

  it('brings back nothing that was deleted during a load, and drops nothing that was added', () => {
    const [bo, cy, dee] = ['Bo', 'Cy', 'Dee'].map((name, index) => ({ id: index + 2, name }));
    store.dispatch(new LoadLatestSuccess([ann, bo, cy]));
    answer = () => timer(1000).pipe(map(() => [ann, bo]));
    store.dispatch(new LoadAll());
    store.dispatch(new ItemDeleted(bo));
    store.dispatch(new LoadLatestSuccess([dee]));
    vi.advanceTimersByTime(1000);
    // Bo stays away although the answer names him, as he was deleted after the request. Cy goes
    // because the full list lacks him. Dee is missing there as well, but came in during the load
    // and stays.
    expect(store.selectSignal(selectors.selectAll)()).toEqual([ann, dee]);
  });

  it('drops the answer of a load that a newer one has replaced', () => {
    answer = () => timer(1000).pipe(map(() => [ann]));
    store.dispatch(new LoadAll());
    store.dispatch(new LoadAll());
    vi.advanceTimersByTime(1000);
    // Both requests are seen, but only one success: the first answer never becomes an action.
    expect(types).toEqual(['LOAD_ALL', 'LOAD_ALL', 'LOAD_ALL_SUCCESS']);
  });

  it('tells of a load that the phone’s background fetch asked for', () => {
    store.dispatch(new LoadLatest(BACKGROUND_LOAD_DATA_ORIGIN));
    store.dispatch(new LoadLatest('elsewhere'));
    // The background success comes in addition to the ordinary one, and only for
    // `BACKGROUND_LOAD_DATA_ORIGIN`; another origin gets the ordinary one alone.
    expect(types).toEqual([
      'LOAD_LATEST',
      'LOAD_LATEST_SUCCESS',
      'LOAD_LATEST_IN_BACKGROUND_SUCCESS',
      'LOAD_LATEST',
      'LOAD_LATEST_SUCCESS',
    ]);
  });

  it.each<[string, typeof answer]>([
    ['is refused', refuse],
    ['brings no list', () => of({ detail: 'ok' } as unknown as Item[])],
  ])('keeps its records and its time when a load %s, and serves the next one', (_, failure) => {
    store.dispatch(new LoadAll());
    answer = failure;
    // Both kinds of load fail in turn, after one that has filled the slice. The clock stands
    // still, so no repeated try gets in between.
    store.dispatch(new LoadAll());
    store.dispatch(new LoadLatest());
    expect(store.selectSignal(selectors.getLoading)()).toBe(false);
    expect(store.selectSignal(selectors.getLastLoaded)()).toBe('1000');
    answer = () => of([{ id: 1, name: 'Anna' }]);
    // Shows that the effect has outlived the failure: an error that ended its stream would leave
    // this request unanswered and the name at "Ann".
    store.dispatch(new LoadLatest());
    expect(store.selectSignal(selectors.selectAll)()).toEqual([{ id: 1, name: 'Anna' }]);
  });
});
