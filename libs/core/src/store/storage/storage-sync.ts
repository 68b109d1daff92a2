import { Action, ActionReducer, INIT, MetaReducer, UPDATE } from '@ngrx/store';
import { ROOT_EFFECTS_INIT } from '@ngrx/effects';
import { runOutsideZone } from '../../utils/run-outside-zone';
import { ChangeableState, confirmedOf } from '../changes/record-changes';
import { keyValueStorage } from './key-value-storage';
import { Reviver, Tree, isTree, restoreSlice } from './restore';
import { Line, readLines } from './state-lines';
import { parseState } from './state-reader';
import { StateWriter } from './state-writer';

export const STORAGE_KEY = 'ZEVU_APP_STATE';

/** Root entry: the stored state has been merged in. */
export const HYDRATED_KEY = 'hydrated';
/** Root entry: saving is paused. */
export const PAUSE_SAVE_KEY = 'pause_save_key';

export enum StorageSyncActions {
  HYDRATED = 'ZEVU_APP_HYDRATED',
  PAUSE_SAVE = 'ZEVU_APP_PAUSE_SAVE',
  RESUME_SAVE = 'ZEVU_APP_RESUME_SAVE',
  MANUAL_SAVE_STATE = 'ZEVU_APP_MANUAL_SAVE_STATE',
}

/** A save waits so long for the next change. */
const CALM_MS = 200;

/** A storage that has not answered by then is done without. */
export const STORAGE_PATIENCE_MS = 3000;

/** An action with one of these words in its type is saved even while another save runs. */
export const FORCE_SAVE_ACTION_PREFIXES: readonly string[] = ['DELETE', 'LOGOUT'];

const HOUSEKEEPING_ACTIONS: readonly string[] = [
  StorageSyncActions.HYDRATED,
  INIT,
  UPDATE,
  ROOT_EFFECTS_INIT,
  '@ngrx/store-devtools/recompute',
  '@ngrx/router-store/request',
  '@ngrx/router-store/navigation',
  '@ngrx/router-store/navigated',
  '@ngrx/router-store/cancel',
];

export type { Tree };

export interface StorageSyncOptions {
  /** Dotted paths of what is saved. */
  keys?: Iterable<string>;
  /** Has the last word on what `keys` have picked. */
  arrange?: (saved: Tree, state: Tree) => Tree;
  ignoreActions?: readonly string[];
  /** Whether this step from one state to the next is no reason to save. */
  ignoreStep?: (before: Tree, after: Tree) => boolean;
  onSyncError?: (error: unknown) => void;
  objectRevivers?: Readonly<Record<string, Reviver>>;
}

export const getHydrated = (state: object): boolean => !!(state as Tree)[HYDRATED_KEY];

export function isHydration(action: Action): action is Action & { payload: Tree } {
  return action.type === StorageSyncActions.HYDRATED;
}

export function getNested(root: unknown, path: string): unknown {
  return path ? path.split('.').reduce((value, piece) => (value as Tree | null | undefined)?.[piece], root) : root;
}

export function setNested(target: Tree, path: string, value: unknown): Tree {
  const pieces = path.split('.');
  const last = pieces.pop()!;
  let holder = target;
  for (const piece of pieces) {
    holder = (holder[piece] ||= {}) as Tree;
  }
  holder[last] = value;
  return target;
}

/** The parts of the state that are saved; what is false, 0 or empty text is left out. */
export function pickSavedState(state: Tree, keys: Iterable<string>): Tree {
  const tree: Tree = {};
  const confirmed = withoutUnconfirmed(state);
  for (const key of keys) {
    const value = getNested(confirmed, key);
    if (value) {
      setNested(tree, key, value);
    }
  }
  return tree;
}

/** If the app ends before the back end has answered, a change that never arrived must not look saved. */
function withoutUnconfirmed(state: Tree): Tree {
  const slices = Object.entries(state as Record<string, ChangeableState<unknown> | undefined>);
  return Object.fromEntries(
    slices.map(([name, slice]) => [name, slice?.shownBy ? { ...slice, ...confirmedOf(slice) } : slice]),
  );
}

let writer = new StateWriter();
let newestSave = 0;

/** Replaces the stored state. Of two saves under way, the one that was asked for last is the one that stays. */
export async function saveState(state: Tree, keys?: readonly string[]): Promise<void> {
  const save = ++newestSave;
  const tree = keys ? pickSavedState(state, keys) : state;
  const text = await writer.write(tree, () => save === newestSave);
  if (text) {
    try {
      await keyValueStorage.set(STORAGE_KEY, text).catch(async () => {
        // web views that store no blobs still take the text itself, unless a newer one is on its way
        const plainText = await text.text();
        if (save === newestSave) {
          await keyValueStorage.set(STORAGE_KEY, plainText);
        }
      });
    } catch (error) {
      // iOS may have ended its storage in the background, and the pieces with it: the next save makes them anew
      writer = new StateWriter();
      throw error;
    }
  }
}

/** In the browser's profiler: from here on, restoring the state keeps the page busy. */
export const STATE_READ_MARK = 'state read';

let readAhead: Promise<Line[] | string | Tree | undefined> | undefined;

/** A storage that takes longer to open does not keep the app from being put together. */
const HEAD_START_MS = 200;

/**
 * Begins to read the stored state. Its first steps each need a turn of the page, and would have to wait until the
 * app is put together: this resolves when they are done, so that both go on side by side.
 */
export function readStateAhead(): Promise<void> {
  return new Promise(resolve => {
    const goOn = () => resolve();
    setTimeout(goOn, HEAD_START_MS);
    readAhead = readState(goOn);
    // whoever fetches the state hears of a failure
    readAhead.then(goOn, goOn);
  });
}

async function readState(onUnderWay: () => void = () => undefined): Promise<Line[] | string | Tree | undefined> {
  const stored = await keyValueStorage.get<Blob | string | Tree>(STORAGE_KEY);
  return stored instanceof Blob ? readLines(stored, onUnderWay) : stored;
}

/** The stored state; an empty one when there is none or it cannot be read. */
export async function fetchState(): Promise<Tree> {
  const reading = readAhead ?? readState();
  readAhead = undefined;
  try {
    const state = await reading.finally(() => performance.mark(STATE_READ_MARK));
    const tree: unknown = typeof state === 'string' || Array.isArray(state) ? parseState(state) : state;
    return isTree(tree) ? tree : {};
  } catch (error) {
    console.error(error);
    return {};
  }
}

/** Removes the stored state; a save that is under way writes nothing more. */
export async function clearSavedState(): Promise<void> {
  newestSave++;
  await Promise.race([keyValueStorage.clear(), new Promise(resolve => setTimeout(resolve, STORAGE_PATIENCE_MS))]);
}

/** A forced save may start while another one runs. */
let savesUnderWay = 0;

export const isSaving = (): boolean => savesUnderWay > 0;

/** Keeps a copy of the state on the phone. */
export function storageSync(options: StorageSyncOptions = {}): MetaReducer<Tree> {
  const {
    keys = [],
    arrange = saved => saved,
    ignoreActions = [],
    onSyncError = () => undefined,
    objectRevivers = {},
  } = options;
  const ignored = new Set([...HOUSEKEEPING_ACTIONS, ...ignoreActions]);
  const flags: Tree = {};
  let newestState: Tree;
  /** The state has changed since a save took it. */
  let isStale = false;

  const save = async (isUrgent: boolean): Promise<void> => {
    savesUnderWay++;
    try {
      if (!isUrgent && document.visibilityState === 'visible') {
        // what is shown comes first, and changes seldom come alone
        await new Promise(resolve => setTimeout(resolve, CALM_MS));
      }
      if (isUrgent || !flags[PAUSE_SAVE_KEY]) {
        isStale = false;
        await saveState(arrange(pickSavedState(newestState, keys), newestState));
      }
    } catch (error) {
      onSyncError(error);
    } finally {
      savesUnderWay--;
    }
    if (isStale && !isSaving() && !flags[PAUSE_SAVE_KEY]) {
      await save(false);
    }
  };

  const restore = (state: Tree, initialState: Tree, stored: Tree): Tree => {
    const paths = [...keys].map(key => key.split('.'));
    for (const name of Object.keys(initialState)) {
      const fields =
        objectRevivers[name]?.firstFields ?? paths.filter(([slice]) => slice === name).map(([, field]) => field);
      if (fields.length) {
        const restoring = { name, fields, reviver: objectRevivers[name], initialState: initialState[name] as Tree };
        state[name] = restoreSlice(state[name] as Tree, stored[name], restoring);
      }
    }
    return state;
  };

  return (reducer: ActionReducer<Tree>) => (state, action) => {
    const { type } = action;
    const isManualSave = type === StorageSyncActions.MANUAL_SAVE_STATE;
    if (type === StorageSyncActions.PAUSE_SAVE || type === StorageSyncActions.RESUME_SAVE) {
      flags[PAUSE_SAVE_KEY] = type === StorageSyncActions.PAUSE_SAVE;
    } else if (isManualSave) {
      console.log('MANUAL_SAVE_STATE');
    } else if (isHydration(action)) {
      const initialState = reducer(undefined, { type: INIT });
      state = restore({ ...initialState, ...state }, initialState, action.payload);
      flags[HYDRATED_KEY] = true;
    }

    newestState = withFlags(reducer(state, action), flags);

    const isIgnored = ignored.has(type) || (!!state && !!options.ignoreStep?.(state, newestState));
    const wantsSave = isManualSave || (!isIgnored && !flags[PAUSE_SAVE_KEY] && !!flags[HYDRATED_KEY]);
    const isForced = FORCE_SAVE_ACTION_PREFIXES.some(word => type.includes(word));
    if (wantsSave && (!isSaving() || isForced || isManualSave)) {
      runOutsideZone(() => void save(isForced || isManualSave));
    } else {
      isStale ||= wantsSave;
    }
    return newestState;
  };
}

/** The combined reducer drops root entries that belong to no slice. */
function withFlags(state: Tree, flags: Tree): Tree {
  return Object.keys(flags).every(key => state[key] === flags[key]) ? state : { ...state, ...flags };
}
