import { ActionReducer, INIT, MetaReducer } from '@ngrx/store';
import { Steps } from '../../utils/in-turns';
import { CATCH_UP, EARLY_ACTIONS_KEY, TAKE_REST, TakeRest, getEarlyActions } from '../slices/early-actions';
import { Slice } from '../slices/slice';
import { laterKey, setFirstApart, withWholeIfOtherDay } from './first-records';
import { Restoring, Reviver, Tree, restoreSlice, reviveAhead } from './restore';
import { PAUSE_SAVE_KEY, getNested, isHydration, storageSync } from './storage-sync';

/** Both grow as slices come. */
const keys = new Set<string>();
const objectRevivers: Record<string, Reviver> = {};

/** From now on, what these slices declare as stored is saved. */
export function keepSlices(slices: readonly Slice[]): void {
  for (const { key, stored } of slices) {
    if (key && stored) {
      stored.fields.forEach(field => keys.add(`${key}.${field}`));
      objectRevivers[key] = stored;
    }
  }
}

function restoringOf({ key, reducer, stored }: Slice): Restoring | undefined {
  return key && reducer && stored
    ? { name: key, fields: stored.fields, reviver: stored, initialState: reducer(undefined, { type: INIT }) }
    : undefined;
}

/** What a first slice takes after the first screen. */
function restOf(slice: Slice): Restoring | undefined {
  const restoring = restoringOf(slice);
  if (restoring && slice.stored?.pickFirst) {
    return { ...restoring, name: laterKey(restoring.name), fields: ['ids', 'entities'], isWhole: true };
  }
  return slice.stored?.firstFields && restoring;
}

/** A late slice was not there when the state was restored, and takes its part itself. */
export function withStoredPart(slice: Slice): ActionReducer<Tree> | undefined {
  const { reducer } = slice;
  const restoring = restoringOf(slice);
  if (!reducer || !restoring) {
    return reducer;
  }
  return (state = restoring.initialState, action) =>
    reducer(isHydration(action) ? restoreSlice(state, action.payload[restoring.name], restoring) : state, action);
}

/** Builds the records that these slices are about to take from the stored state. */
export function* reviveWaitingParts(slices: readonly Slice[], state: object): Steps {
  const parts = waitingParts(state as Tree);
  for (const restoring of slices.flatMap(slice => restOf(slice) ?? restoringOf(slice) ?? [])) {
    if (parts[restoring.name]) {
      yield* reviveAhead(parts[restoring.name], restoring);
    }
  }
}

/** Lets a first slice that has taken only some of its part take the rest later. */
export function withRestOfStoredPart(slice: Slice): Slice {
  const { key, reducer } = slice;
  const restoring = restOf(slice);
  if (!reducer || !restoring) {
    return slice;
  }
  return {
    ...slice,
    reducer: (state, action) =>
      action instanceof TakeRest && action.slice === key
        ? restoreSlice(state, action.stored, restoring)
        : reducer(state, action),
  };
}

/** What brings a first slice the rest of its part, if there is one. */
export function takeRest(slice: Slice, state: object): TakeRest | undefined {
  const name = restOf(slice)?.name;
  const part = name && waitingParts(state as Tree)[name];
  return part ? new TakeRest(slice.key!, part) : undefined;
}

/** What is stored of slices that have not taken it yet stays as it is. */
function waitingParts(state: Tree): Tree {
  const stored = getEarlyActions(state).filter(isHydration).at(-1)?.payload ?? {};
  return Object.fromEntries(
    Object.entries(stored).filter(([key]) => !(key in state) || objectRevivers[key]?.firstFields),
  );
}

/** What was stored for the first screen may have been so for another day's. */
export function asOfToday(stored: Tree): Tree {
  return Object.keys(objectRevivers).reduce(withWholeIfOtherDay, stored);
}

/** Until the late slices have come, the stored state is only added to. */
function arrange(saved: Tree, state: Tree): Tree {
  if (EARLY_ACTIONS_KEY in state) {
    return { ...saved, ...waitingParts(state) };
  }
  return Object.entries(objectRevivers).reduce(
    (tree, [slice, { pickFirst }]) => (pickFirst ? setFirstApart(tree, slice, pickFirst) : tree),
    saved,
  );
}

/** The first save writes every record: without news, it must not take its time from the first screen. */
function isEarlyAndIdle(before: Tree, after: Tree): boolean {
  return (
    EARLY_ACTIONS_KEY in after &&
    [PAUSE_SAVE_KEY, ...keys].every(key => getNested(before, key) === getNested(after, key))
  );
}

export function onSyncError(error: unknown): void {
  console.error('Sync Error', error);
}

/** One for each store: it remembers whether that has been restored. */
export function storageSyncMetaReducer(): MetaReducer<Tree> {
  return storageSync({
    keys,
    objectRevivers,
    arrange,
    ignoreActions: [CATCH_UP, TAKE_REST],
    ignoreStep: isEarlyAndIdle,
    onSyncError,
  });
}
