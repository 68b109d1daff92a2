import { EntityAdapter, EntityState } from '@ngrx/entity';

/**
 * A slice shows a change at once, before the back end has answered. `pending` keeps the record that the
 * back end last confirmed, to go back to if it refuses. It is never written to the phone.
 */
export interface ChangeableState<T> extends EntityState<T> {
  pending?: Readonly<Record<string, T>>;
}

/** Shows changed records while their save is under way. */
export function showChange<T, S extends ChangeableState<T>>(
  adapter: EntityAdapter<T>,
  records: readonly T[],
  state: S,
): S {
  const pending = { ...state.pending };
  for (const record of records) {
    const id = adapter.selectId(record);
    const stored = state.entities[id];
    if (stored && !pending[id]) {
      pending[id] = stored;
    }
  }
  return adapter.setMany(records as T[], { ...state, pending });
}

/** Takes the records as the back end has saved them. */
export function confirmChange<T, S extends ChangeableState<T>>(
  adapter: EntityAdapter<T>,
  records: readonly T[],
  state: S,
): S {
  const pending = { ...state.pending };
  records.forEach(record => delete pending[adapter.selectId(record)]);
  return adapter.setMany(records as T[], { ...state, pending });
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
 * what the back end holds becomes what a refusal goes back to.
 */
export function mergeLoaded<T, S extends ChangeableState<T>>(
  adapter: EntityAdapter<T>,
  records: readonly T[],
  state: S,
  replacesAll: boolean,
): S {
  const pending = { ...state.pending };
  const shown = records.map(record => {
    const id = adapter.selectId(record);
    if (!pending[id]) {
      return record;
    }
    pending[id] = record;
    return state.entities[id] ?? record;
  });
  const merge = replacesAll ? adapter.setAll : adapter.setMany;
  return merge(shown, { ...state, pending });
}
