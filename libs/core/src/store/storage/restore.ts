import { asOriginal } from '../../classes/record';
import { Steps, atOnce } from '../../utils/in-turns';
import { ChangeableState } from '../changes/record-changes';
import type { PickFirst } from './first-records';

export type Tree = Record<string, unknown>;
// eslint-disable-next-line @typescript-eslint/no-explicit-any -- each record class takes its own values
export type RecordClass<T extends object = object> = new (values: any) => T;

/** Which property of a slice holds records, and of which class they are. */
export interface Reviver {
  multikey?: string;
  multiClass?: RecordClass;
  singlekey?: string;
  singleClass?: RecordClass;
  /** A record without an id is damaged. */
  selectId?: (record: object) => unknown;
  /** For a big slice of the first load: only these fields come back before the first screen, the others after it. */
  firstFields?: readonly string[];
  /** For a slice of the first load with many records: only these come back before the first screen. */
  pickFirst?: PickFirst;
}

export interface Restoring {
  name: string;
  fields: readonly string[];
  reviver?: Reviver;
  initialState: Tree;
  /** These are all records of a slice of which the first are there. */
  isWhole?: boolean;
}

export function isTree(value: unknown): value is Tree {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

/** So many records are revived in one step. */
const STEP_SIZE = 200;

const revivedAhead = new WeakMap<Tree, Tree>();

/** Does the long part of `restoreSlice` beforehand. */
export function* reviveAhead(stored: unknown, restoring: Restoring): Steps {
  try {
    revivedAhead.set(stored as Tree, yield* revive(pickFields(stored, restoring), restoring));
  } catch {
    // `restoreSlice` tells of the damage
  }
}

/**
 * Lays a slice's stored part under what has happened to it since the start.
 * A damaged part is dropped whole: the slice then counts as not loaded, and is loaded anew.
 */
export function restoreSlice(state: Tree, stored: unknown, restoring: Restoring): Tree {
  if (stored === undefined) {
    return state;
  }
  try {
    const part = revivedAhead.get(stored as Tree) ?? atOnce(revive(pickFields(stored, restoring), restoring));
    return restoring.isWhole ? addWhole(state, part) : layUnder(state, part, restoring.initialState);
  } catch (error) {
    console.warn(`The stored ${restoring.name} are damaged and will be loaded anew.`, error);
    return restoring.isWhole ? { ...state, loaded: false, lastLoaded: null } : state;
  }
}

function check(isSound: boolean, fault: string): asserts isSound {
  if (!isSound) {
    throw new Error(fault);
  }
}

const kindOf = (value: unknown): string => (Array.isArray(value) ? 'list' : typeof value);
const isAbsent = (value: unknown): boolean => value === undefined || value === null;

function pickFields(stored: unknown, { fields, initialState }: Restoring): Tree {
  check(isTree(stored), 'It is no slice.');
  const picked: Tree = {};
  for (const field of fields.filter(field => !isAbsent(stored[field]))) {
    const initial = initialState[field];
    check(isAbsent(initial) || kindOf(initial) === kindOf(stored[field]), `${field} is of the wrong kind.`);
    picked[field] = stored[field];
  }
  return picked;
}

function* revive(part: Tree, { fields, reviver = {} }: Restoring): Steps<Tree> {
  const { multikey, multiClass, singlekey, singleClass, selectId } = reviver;
  const toRecord = (recordClass: RecordClass, values: unknown, key?: string): object => {
    check(isTree(values), 'A record is missing.');
    const record = asOriginal(new recordClass(values));
    if (selectId) {
      const id = selectId(record);
      check(!isAbsent(id) && (key === undefined || String(id) === key), 'A record lacks its id.');
    }
    return record;
  };

  if (multikey && multiClass && fields.includes('ids')) {
    const { ids, [multikey]: members } = part;
    check(Array.isArray(ids) && isTree(members), 'The ids or the records are missing.');
    const records: Tree = {};
    for (let start = 0; start < ids.length; start += STEP_SIZE) {
      ids.slice(start, start + STEP_SIZE).forEach(id => {
        check(!records[id], 'An id stands twice.');
        records[id] = toRecord(multiClass, members[id], String(id));
      });
      yield;
    }
    check(Object.keys(members).length === ids.length, 'A record is not among the ids.');
    part[multikey] = records;
  } else if (multikey && multiClass && part[multikey]) {
    const members = part[multikey] as Tree | unknown[];
    part[multikey] = Array.isArray(members)
      ? members.map(member => toRecord(multiClass, member))
      : Object.fromEntries(Object.entries(members).map(([key, member]) => [key, toRecord(multiClass, member, key)]));
  }
  if (singlekey && singleClass && part[singlekey]) {
    part[singlekey] = toRecord(singleClass, part[singlekey]);
  }
  return part;
}

/** What has changed since the start is newer than anything stored. */
function layUnder(state: Tree, part: Tree, initialState: Tree): Tree {
  if (state['loaded']) {
    return state;
  }
  const { ids, entities, ...others } = part;
  const restored = { ...state };
  for (const [field, value] of Object.entries(others)) {
    if (state[field] === initialState[field]) {
      restored[field] = value;
    }
  }
  if (entities) {
    const newer = (state['entities'] ?? {}) as Tree;
    restored['entities'] = Object.keys(newer).length ? { ...entities, ...newer } : entities;
  }
  if (ids) {
    const newIds = ((state['ids'] ?? []) as string[]).filter(id => !(entities as Tree | undefined)?.[id]);
    restored['ids'] = (ids as string[]).concat(newIds);
  }
  return restored;
}

/** Lays all records of a slice under those that the first screen had, but none that has been deleted or hidden since. */
function addWhole(state: Tree, { ids, entities }: Tree): Tree {
  const changeable = state as unknown as ChangeableState<unknown>;
  if (changeable.fetchedAllAt) {
    return state;
  }
  // nobody else has them yet
  const all = entities as Tree;
  for (const id of changeable.ids as string[]) {
    all[id] = changeable.entities[id];
  }
  Object.keys({ ...changeable.written, ...changeable.pending })
    .filter(id => !changeable.entities[id])
    .forEach(id => delete all[id]);
  const known = new Set(ids as string[]);
  const newIds = (changeable.ids as string[]).filter(id => !known.has(id));
  return { ...state, ids: (ids as string[]).filter(id => all[id]).concat(newIds), entities: all };
}
