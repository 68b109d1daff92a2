import { EntityState } from '@ngrx/entity';
import { ActionReducer } from '@ngrx/store';

/** Notes in `field` the record that last came into the slice; of several that came at once, the last. */
export function withLastAdded<S extends EntityState<unknown>>(
  field: keyof S,
  reducer: ActionReducer<S>,
): ActionReducer<S> {
  return (state, action) => {
    const next = reducer(state, action);
    if (!state || next.ids === state.ids) {
      return next;
    }
    const id = next.ids.filter(id => !state.entities[id]).at(-1);
    return id === undefined ? next : { ...next, [field]: next.entities[id] };
  };
}
