import { EntityState } from '@ngrx/entity';
import { asOriginal } from '../../classes/record';

export type Id = string | number;

/** Ids that are put together from fields end in "undefined" when those are missing. */
export function isId(id: unknown): id is Id {
  return typeof id === 'number' || (typeof id === 'string' && id !== '' && !id.endsWith('undefined'));
}

/** Sets the records of these ids, new ones at the end, and removes those without one. What stays keeps its identity. */
export function withRecords<T, S extends EntityState<T>>(state: S, changes: ReadonlyMap<Id, T | undefined>): S {
  const real = [...changes].filter(([id, record]) => state.entities[id] !== record);
  if (!real.length) {
    return state;
  }
  const gone = new Set(real.flatMap(([id, record]) => (record ? [] : String(id))));
  const added = real.flatMap(([id]) => (state.entities[id] ? [] : id));
  const kept: Id[] = gone.size ? (state.ids as Id[]).filter(id => !gone.has(String(id))) : state.ids;

  // in lists of thousands, a copy made id by id takes half the time of any copy of the whole object
  const entities: EntityState<T>['entities'] = {};
  for (const id of kept) {
    entities[id] = state.entities[id];
  }
  for (const [id, record] of real) {
    if (record) {
      entities[id] = asOriginal(record);
    }
  }
  return { ...state, ids: added.length ? [...kept, ...added] : kept, entities };
}

/** Whether two versions of a record say the same. */
export function isSame<T>(one: T, other: T): boolean {
  if (one === other) {
    return true;
  }
  let fields = 0;
  for (const key in one) {
    const value = one[key];
    if (value !== other[key] && (typeof value !== 'object' || JSON.stringify(value) !== JSON.stringify(other[key]))) {
      return false;
    }
    fields += value === undefined ? 0 : 1;
  }
  for (const key in other) {
    fields -= other[key] === undefined ? 0 : 1;
  }
  return fields === 0;
}

/** Whether the back end's own dates say that this version came before the other. */
export function isOlder(record: unknown, other: unknown): boolean {
  const [was, is] = [modifiedOf(record), modifiedOf(other)];
  return typeof was === 'string' && typeof is === 'string' && was !== is && Date.parse(was) < Date.parse(is);
}

function modifiedOf(record: unknown): unknown {
  return (record as { modified?: unknown } | undefined)?.modified;
}
