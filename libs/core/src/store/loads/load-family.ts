import { EntityAdapter } from '@ngrx/entity';
import { Action, createSelector } from '@ngrx/store';
import { ActionClass } from '../actions/action';
import { ChangeableState, mergeLoaded } from '../changes/record-changes';
import { ActionHandler, on } from '../slice-reducer';
import { isFirstScreen } from '../slices/early-actions';

/** A collection that is loaded as a whole once and by its changes from then on. */
export interface LoadState<T> extends ChangeableState<T> {
  loading: boolean;
  /** A full load has succeeded. */
  loaded: boolean;
  /** When the last successful load was asked for, in seconds since 1970. */
  lastLoaded: string | null;
  error?: unknown;
}

/** What a screen shows that waits for a load: something else than its records until these are in. */
export type LoadStatus = 'loading' | 'loaded' | 'failed';

/** Of several loads that a screen needs together. */
export function statusOfAll(...loads: readonly (LoadStatus | undefined)[]): LoadStatus {
  if (loads.every(status => status === 'loaded')) {
    return 'loaded';
  }
  return loads.every(status => status === 'loaded' || status === 'failed') ? 'failed' : 'loading';
}

export const initialLoadState = { loading: false, loaded: false, lastLoaded: null };

/** A load's success. Without `requestedAt` it only merges records that some other call brought. */
export interface LoadSuccess extends Action {
  requestedAt?: string;
}

type LoadError = Action & { error: unknown };

/** The actions by which a slice loads its records. */
export interface LoadFamily<T, Success extends LoadSuccess = LoadSuccess> {
  all: ActionClass;
  allSuccess: ActionClass<Success>;
  allError: ActionClass<LoadError>;
  latest?: ActionClass;
  /** Carries its records in the same field as `allSuccess`. */
  latestSuccess?: ActionClass<Omit<Success, 'type'> & Action>;
  latestError?: ActionClass<LoadError>;
  /** Follows a success that the phone's background fetch asked for. */
  latestInBackgroundSuccess?: ActionClass;
  latestOrAll?: ActionClass;
  /** The records that a success carries. */
  records: (success: Omit<Success, 'type'>) => readonly T[];
}

/** Ties a slice's load actions together; the type of its records follows from them. */
export function loadFamily<T, Success extends LoadSuccess>(family: LoadFamily<T, Success>): LoadFamily<T, Success> {
  return family;
}

/** The part of the reducer that all such slices share. */
export function loadHandlers<T, S extends LoadState<T>, Success extends LoadSuccess>(
  family: LoadFamily<T, Success>,
  adapter: EntityAdapter<T>,
): ActionHandler<S>[] {
  const start = (state: S): S => ({ ...state, loading: true });
  const fail = (state: S, { error }: LoadError): S => ({ ...state, loading: false, error });
  const merge = (state: S, success: Omit<Success, 'type'>, replacesAll: boolean): S => {
    const merged = mergeLoaded(adapter, family.records(success), state, replacesAll);
    const { requestedAt } = success as Partial<LoadSuccess>;
    return requestedAt ? { ...merged, loading: false, lastLoaded: requestedAt, error: undefined } : merged;
  };
  return [
    on(family.all, start),
    on(family.allSuccess, (state: S, success) => ({ ...merge(state, success, true), loaded: true })),
    on(family.allError, fail),
    family.latest ? on(family.latest, start) : [],
    family.latestSuccess ? on(family.latestSuccess, (state: S, success) => merge(state, success, false)) : [],
    family.latestError ? on(family.latestError, fail) : [],
  ].flat();
}

/** The selectors that all such slices share. A slice restored from the phone lacks what was empty. */
export function loadSelectors<T>(
  getState: (root: object) => LoadState<T> | undefined,
  adapter: EntityAdapter<T>,
  initialState: LoadState<T>,
) {
  const getSlice = createSelector(getState, state => state ?? initialState);
  return {
    ...adapter.getSelectors(getSlice),
    getLoading: createSelector(getSlice, state => !!state.loading),
    getLoaded: createSelector(getSlice, state => !!state.loaded),
    getLastLoaded: createSelector(getSlice, state => state.lastLoaded ?? null),
    getError: createSelector(getSlice, state => state.error),
    /** Right after the start, when the load has yet to begin, nothing has failed, and the first screen's records are not all. */
    getStatus: createSelector(getSlice, isFirstScreen, ({ loaded, loading, error }, isFirst): LoadStatus => {
      const hasFailed = !!error && !loading;
      return loaded && !isFirst ? 'loaded' : hasFailed ? 'failed' : 'loading';
    }),
  };
}
