import { EntityAdapter, EntityState } from '@ngrx/entity';

/**
 * A slice shows a change at once, before the back end has answered. `pending` keeps the record that the
 * back end last confirmed, to go back to if it refuses. It is never written to the phone.
 */
export interface ChangeableState<T> extends EntityState<T> {
  pending?: Readonly<Record<string, T>>;
}

/**
 * Puts records into the slice. In lists of thousands, a copy made id by id takes a quarter of the time that the
 * adapter's copy, or any other of the whole object, takes.
 */
function put<T, S extends ChangeableState<T>>(adapter: EntityAdapter<T>, records: readonly T[], state: S): S {
  if (adapter.sortComparer || records.some(record => !(adapter.selectId(record) in state.entities))) {
    return adapter.setMany(records as T[], state);
  }
  const entities: Record<string, T | undefined> = {};
  for (const id of state.ids) {
    entities[id] = state.entities[id];
  }
  records.forEach(record => (entities[adapter.selectId(record)] = record));
  return { ...state, entities };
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
  return records.length ? put(adapter, records, remember(adapter, records, state)) : state;
}

/** Hides records while their deletion is under way. */
export function showRemoval<T, S extends ChangeableState<T>>(
  adapter: EntityAdapter<T>,
  records: readonly T[],
  state: S,
): S {
  return adapter.removeMany(
    records.map(record => adapter.selectId(record) as string),
    remember(adapter, records, state),
  );
}

/** The back end has deleted them: there is nothing to go back to. */
export function confirmRemoval<T, S extends ChangeableState<T>>(
  adapter: EntityAdapter<T>,
  records: readonly T[],
  state: S,
): S {
  const pending = { ...state.pending };
  const ids = records.map(record => adapter.selectId(record) as string);
  ids.forEach(id => delete pending[id]);
  return adapter.removeMany(ids, { ...state, pending });
}

/** Takes the records as the back end has saved them. */
export function confirmChange<T, S extends ChangeableState<T>>(
  adapter: EntityAdapter<T>,
  records: readonly T[],
  state: S,
): S {
  if (!records.length) {
    return state;
  }
  const pending = { ...state.pending };
  records.forEach(record => delete pending[adapter.selectId(record)]);
  return put(adapter, records, { ...state, pending });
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
 * may bring the record as it was before.
 */
export function mergeLoaded<T, S extends ChangeableState<T>>(
  adapter: EntityAdapter<T>,
  records: readonly T[],
  state: S,
  replacesAll: boolean,
): S {
  const pending = { ...state.pending };
  const shown = records.flatMap(record => {
    const id = adapter.selectId(record);
    const stored = state.entities[id];
    if (pending[id]) {
      pending[id] = record;
      return stored ?? [];
    }
    return stored && isOlder(record, stored) ? stored : record;
  });
  const merge = replacesAll ? adapter.setAll : adapter.setMany;
  return merge(shown, { ...state, pending });
}

function isOlder(record: unknown, stored: unknown): boolean {
  const [was, is] = [modifiedOf(record), modifiedOf(stored)];
  return typeof was === 'string' && typeof is === 'string' && was < is;
}

function modifiedOf(record: unknown): unknown {
  return (record as { modified?: unknown }).modified;
}
