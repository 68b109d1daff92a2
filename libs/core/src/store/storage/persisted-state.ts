import { ActionReducer, INIT, MetaReducer } from '@ngrx/store';
import { Steps } from '../../utils/in-turns';
import { CATCH_UP, CatchUp, EARLY_ACTIONS_KEY, getEarlyActions } from '../slices/early-actions';
import { Slice } from '../slices/slice';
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
  for (const restoring of slices.flatMap(slice => restoringOf(slice) ?? [])) {
    if (parts[restoring.name]) {
      yield* reviveAhead(parts[restoring.name], restoring);
    }
  }
}

/** A first slice with `firstFields` takes the rest of its part along with the late slices. */
export function withRestOfStoredPart(slice: Slice): Slice {
  const { reducer, stored } = slice;
  const restoring = stored?.firstFields && withStoredPart(slice);
  if (!reducer || !restoring) {
    return slice;
  }
  return {
    ...slice,
    reducer: (state, action) =>
      action instanceof CatchUp && isHydration(action.missed)
        ? restoring(state, action.missed)
        : reducer(state, action),
  };
}

/** What is stored of slices that have not taken it yet stays as it is. */
function waitingParts(state: Tree): Tree {
  const stored = getEarlyActions(state).filter(isHydration).at(-1)?.payload ?? {};
  return Object.fromEntries(
    Object.entries(stored).filter(([key]) => !(key in state) || objectRevivers[key]?.firstFields),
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
    alsoSave: waitingParts,
    ignoreActions: [CATCH_UP],
    ignoreStep: isEarlyAndIdle,
    onSyncError,
  });
}
