import { EntityAdapter, EntityState } from '@ngrx/entity';

/**
 * A slice shows a change at once, before the back end has answered. `pending` keeps the record that the
 * back end last confirmed, to go back to if it refuses. It is never written to the phone.
 */
export interface ChangeableState<T> extends EntityState<T> {
  pending?: Readonly<Record<string, T>>;
  /** The records as they were when the load under way was asked for. */
  beforeLoad?: EntityState<T>['entities'];
}

type Id = string | number;

/** In lists of thousands, a copy made id by id takes half the time of the adapter's, or any other of the whole object. */
function copyOf<T>(ids: readonly Id[], entities: EntityState<T>['entities']): EntityState<T>['entities'] {
  const copy: EntityState<T>['entities'] = {};
  for (const id of ids) {
    copy[id] = entities[id];
  }
  return copy;
}

/** Puts records into the slice, new ones at its end. */
export function putRecords<T, S extends ChangeableState<T>>(
  adapter: EntityAdapter<T>,
  records: readonly T[],
  state: S,
): S {
  if (!records.length) {
    return state;
  }
  const entities = copyOf(state.ids, state.entities);
  const newIds: Id[] = [];
  for (const record of records) {
    const id = adapter.selectId(record);
    if (!(id in entities)) {
      newIds.push(id);
    }
    entities[id] = record;
  }
  return { ...state, ids: newIds.length ? [...state.ids, ...newIds] : state.ids, entities };
}

function removeRecords<T, S extends ChangeableState<T>>(adapter: EntityAdapter<T>, records: readonly T[], state: S): S {
  const gone = new Set(records.map(record => String(adapter.selectId(record))));
  const ids = (state.ids as Id[]).filter(id => !gone.has(String(id)));
  return ids.length === state.ids.length ? state : { ...state, ids, entities: copyOf(ids, state.entities) };
}

/** Keeps what the back end last confirmed of these records, unless it is kept already. */
function remember<T, S extends ChangeableState<T>>(adapter: EntityAdapter<T>, records: readonly T[], state: S): S {
  const pending = { ...state.pending };
  for (const record of records) {
    const id = adapter.selectId(record);
    const stored = state.entities[id];
    if (stored && !pending[id]) {
      pending[id] = stored;
    }
  }
  return { ...state, pending };
}

/** Shows changed records while their save is under way. */
export function showChange<T, S extends ChangeableState<T>>(
  adapter: EntityAdapter<T>,
  records: readonly T[],
  state: S,
): S {
  return records.length ? putRecords(adapter, records, remember(adapter, records, state)) : state;
}

/** Hides records while their deletion is under way. */
export function showRemoval<T, S extends ChangeableState<T>>(
  adapter: EntityAdapter<T>,
  records: readonly T[],
  state: S,
): S {
  return removeRecords(adapter, records, remember(adapter, records, state));
}

/** The back end has deleted them: there is nothing to go back to. */
export function confirmRemoval<T, S extends ChangeableState<T>>(
  adapter: EntityAdapter<T>,
  records: readonly T[],
  state: S,
): S {
  const pending = { ...state.pending };
  records.forEach(record => delete pending[adapter.selectId(record)]);
  return removeRecords(adapter, records, { ...state, pending });
}

/** Takes the records as the back end has saved them. */
export function confirmChange<T, S extends ChangeableState<T>>(
  adapter: EntityAdapter<T>,
  records: readonly T[],
  state: S,
): S {
  const isConfirmed = (record: T, id = adapter.selectId(record)) =>
    state.entities[id] === record && !state.pending?.[id];
  if (records.every(record => isConfirmed(record))) {
    return state;
  }
  const pending = { ...state.pending };
  records.forEach(record => delete pending[adapter.selectId(record)]);
  return putRecords(adapter, records, { ...state, pending });
}

/** Shows again, after a refusal, what the back end holds. */
export function undoChange<T, S extends ChangeableState<T>>(
  adapter: EntityAdapter<T>,
  records: readonly T[],
  state: S,
): S {
  const confirmed = records.flatMap(record => state.pending?.[adapter.selectId(record)] ?? []);
  return confirmChange(adapter, confirmed, state);
}

/**
 * Merges records that a load brought. A record with a save under way stays as the user left it;
 * what the back end holds becomes what a refusal goes back to. A load that was under way during a save
 * may bring the record as it was before, bring one that is deleted by now, or lack one that is new.
 */
export function mergeLoaded<T, S extends ChangeableState<T>>(
  adapter: EntityAdapter<T>,
  records: readonly T[],
  state: S,
  replacesAll: boolean,
): S {
  const { entities, beforeLoad } = state;
  const pending = { ...state.pending };
  const shown = records.flatMap(record => {
    const id = adapter.selectId(record);
    const stored = entities[id];
    if (pending[id]) {
      pending[id] = record;
      return stored ?? [];
    }
    if (!stored) {
      return beforeLoad?.[id] ? [] : record;
    }
    return isOlder(record, stored) ? stored : record;
  });
  if (!replacesAll) {
    return putRecords(adapter, shown, { ...state, pending });
  }
  const merged = putRecords(adapter, shown, { ...state, pending, ids: [], entities: {} });
  const isNew = (id: Id) => beforeLoad && !beforeLoad[id] && !merged.entities[id];
  return putRecords(
    adapter,
    (state.ids as Id[]).filter(isNew).flatMap(id => entities[id] ?? []),
    merged,
  );
}

function isOlder(record: unknown, stored: unknown): boolean {
  const [was, is] = [modifiedOf(record), modifiedOf(stored)];
  return typeof was === 'string' && typeof is === 'string' && was < is;
}

function modifiedOf(record: unknown): unknown {
  return (record as { modified?: unknown }).modified;
}
