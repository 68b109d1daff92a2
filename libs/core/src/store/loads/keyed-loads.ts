import { inject } from '@angular/core';
import { EntityAdapter } from '@ngrx/entity';
import { Action, Store, createSelector } from '@ngrx/store';
import { Observable, map } from 'rxjs';
import { MarloUser } from '../../classes/user/marlo-user';
import { groupBy } from '../../utils/group-by';
import { ActionClass } from '../actions/action';
import { ChangeableState, mergeLoaded } from '../changes/record-changes';
import { Id, withRecords } from '../changes/record-table';
import { ActionHandler, on } from '../slice-reducer';
import { writeEffect } from '../changes/write-effects';
import { WriteQueue } from '../changes/write-queue';
import { LoadStatus } from './load-family';

/** A collection that is loaded piece by piece: the records of one key, such as a programme's id, when a screen asks. */
export interface KeyedLoadState<T> extends ChangeableState<T> {
  loading: boolean;
  /** A load has succeeded, for whichever key. */
  loaded: boolean;
  /** By key: a load has come in, be it before a restart. Only then does "no records" mean that there are none. */
  known: Readonly<Partial<Record<Id, true>>>;
  /** By key: when the last load was asked for that brought records of it, in milliseconds since 1970. Not stored. */
  lastLoaded: Readonly<Partial<Record<Id, number>>>;
  /** By key: what has become of its newest load. Not stored. */
  statuses: Readonly<Partial<Record<Id, LoadStatus>>>;
  error?: unknown;
}

/** All records, and the keys of which they are complete. */
export interface KnownRecords<T> {
  records: T[];
  keys: KeyedLoadState<T>['known'];
}

export const initialKeyedLoadState = { loading: false, loaded: false, known: {}, lastLoaded: {}, statuses: {} };

export interface KeyedLoad extends Action {
  key: Id;
}

export interface KeyedLoadSuccess extends KeyedLoad {
  requestedAt: number;
}

export interface KeyedLoadError extends KeyedLoad {
  error: unknown;
}

/** The actions by which a slice loads the records of one key. */
export interface KeyedLoadFamily<T, Success extends KeyedLoadSuccess> {
  latestOrAll: ActionClass<KeyedLoad>;
  success: new (records: T[], key: Id, requestedAt: number) => Success;
  error: new (error: unknown, key: Id) => KeyedLoadError;
  records: (success: Success) => readonly T[];
  keyOf: (record: T) => Id;
}

/** Ties a slice's load actions together; the type of its records follows from them. */
export function keyedLoadFamily<T, Success extends KeyedLoadSuccess>(family: KeyedLoadFamily<T, Success>) {
  return family;
}

/**
 * Full loads are merged like lists of changes, so that one key's load never removes the records of another.
 * A key's first load since the start is a full one, and drops what the phone has kept of it and the back end has not.
 */
export function keyedLoadHandlers<T, Success extends KeyedLoadSuccess>(
  family: KeyedLoadFamily<T, Success>,
  adapter: EntityAdapter<T>,
): ActionHandler<KeyedLoadState<T>>[] {
  type State = KeyedLoadState<T>;
  const withoutGone = (state: State, success: Success): State => {
    const loaded = new Set(family.records(success).map(record => String(adapter.selectId(record))));
    const isGone = (id: Id) =>
      family.keyOf(state.entities[id]!) === success.key && !loaded.has(String(id)) && !state.written?.[id];
    return withRecords<T, State>(state, new Map((state.ids as Id[]).filter(isGone).map(id => [id, undefined])));
  };
  const merge = (state: State, success: Success): State => {
    const records = family.records(success);
    // of two copies of a new record the first counts, of a held one the last
    const distinct = Array.from(groupBy(records, adapter.selectId as (record: T) => Id), ([id, copies]) =>
      state.entities[id] ? copies.at(-1)! : copies[0],
    );
    const times = records.map(record => [family.keyOf(record), success.requestedAt]);
    const merged = mergeLoaded(adapter, distinct, state, false);
    const loaded = state.lastLoaded[success.key] ? merged : withoutGone(merged, success);
    const lastLoaded = { ...state.lastLoaded, ...Object.fromEntries(times) };
    const known = { ...state.known, [success.key]: true as const };
    return withStatus({ ...loaded, loaded: true, known, lastLoaded }, success.key, 'loaded');
  };
  return [
    on(family.latestOrAll, (state: State, { key }) => withStatus(state, key, 'loading')),
    on(family.success as ActionClass<Success>, merge),
    on(family.error, (state: State, { error, key }) => withStatus({ ...state, error }, key, 'failed')),
  ].flat();
}

function withStatus<S extends KeyedLoadState<unknown>>(state: S, key: Id, status: LoadStatus): S {
  return { ...state, loading: status === 'loading', statuses: { ...state.statuses, [key]: status } };
}

export function keyedLoadSelectors<T>(getState: (root: object) => KeyedLoadState<T>, adapter: EntityAdapter<T>) {
  const selectors = adapter.getSelectors(getState);
  const getKnownKeys = createSelector(getState, state => state.known);
  return {
    ...selectors,
    getLoading: createSelector(getState, state => state.loading),
    getLoaded: createSelector(getState, state => state.loaded),
    getKnown: createSelector(selectors.selectAll, getKnownKeys, (records, keys): KnownRecords<T> => ({
      records,
      keys,
    })),
    getLastLoaded: createSelector(getState, state => state.lastLoaded),
    getStatuses: createSelector(getState, state => state.statuses),
  };
}

export interface KeyedLoadCalls<T> {
  all: (user: MarloUser, key: Id) => Observable<T[]>;
  latest: (user: MarloUser, key: Id, since: string) => Observable<T[]>;
  getLastLoaded: (root: object) => KeyedLoadState<T>['lastLoaded'];
  /** The `recordId` of the writes that change a key's records: what a load brings includes those under way. */
  writtenAs?: (key: Id) => string;
}

/** Loads the changes of a key, or all of its records the first time. Loads of different keys run side by side. */
export function keyedLoadEffect<T, Success extends KeyedLoadSuccess>(
  family: KeyedLoadFamily<T, Success>,
  calls: KeyedLoadCalls<T>,
): Observable<Action> {
  const lastLoaded = inject(Store).selectSignal(calls.getLastLoaded);
  const queue = inject(WriteQueue);
  const load = (user: MarloUser, key: Id) => {
    const requestedAt = Date.now();
    const since = lastLoaded()[key];
    // the back end counts in seconds
    const records$ = since ? calls.latest(user, key, String(Math.floor(since / 1000))) : calls.all(user, key);
    return records$.pipe(map(records => new family.success(records, key, requestedAt)));
  };
  return writeEffect(family.latestOrAll, {
    call: ({ key }, user) =>
      calls.writtenAs ? queue.betweenWrites(calls.writtenAs(key), () => load(user, key)) : load(user, key),
    success: success => success,
    error: (error, { key }) => new family.error(error, key),
  });
}
