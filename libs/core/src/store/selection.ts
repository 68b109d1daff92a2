import { EntityState } from '@ngrx/entity';
import { Action, ActionReducer, createSelector } from '@ngrx/store';
import { IsStillMeant, stillMeant } from '../services/common/picked-records';
import { ActionClass } from './actions/action';
import { ActionHandler, on } from './slice-reducer';
import { toggleId } from './toggle-id';

type Selector<T> = (root: object) => T;

/** A slice from which the user picks several records, for an act on all of them. */
export interface SelectionState<T> extends EntityState<T> {
  selectedIds: readonly string[];
}

/** What the user does to a selection. */
export function selectionHandlers<S extends { selectedIds: readonly string[] }>(
  set: ActionClass<Action & { ids: readonly string[] }>,
  toggle: ActionClass<Action & { id: string }>,
): ActionHandler<S>[] {
  return [
    on(set, (state: S, { ids }) => ({ ...state, selectedIds: ids })),
    on(toggle, (state: S, { id }) => ({ ...state, selectedIds: toggleId(state.selectedIds, id) })),
  ].flat();
}

/**
 * Lets go of what is no longer meant, whoever has changed it and by whatever action, so that no act on the selection
 * reaches it unseen. It doesn't come back by itself.
 */
export function withSelection<T extends { id: string }, S extends SelectionState<T>>(
  reducer: ActionReducer<S>,
  isStillMeant: IsStillMeant<T>,
): ActionReducer<S> {
  return (state, action) => {
    const next = reducer(state, action);
    const { selectedIds, entities } = next;
    if (!selectedIds.length || (selectedIds === state?.selectedIds && entities === state.entities)) {
      return next;
    }
    const picked = selectedIds.flatMap(id => state?.entities[id] ?? entities[id] ?? []);
    const kept = stillMeant(picked, entities, isStillMeant);
    return kept.length === selectedIds.length ? next : { ...next, selectedIds: kept.map(({ id }) => id) };
  };
}

/** What such a slice tells of its selection. Records come in the slice's order. */
export function selectionSelectors<T extends { id: string }>(
  selectAll: Selector<readonly T[]>,
  getSelectedIds: Selector<readonly string[]>,
) {
  const getIdSet = createSelector(getSelectedIds, ids => new Set(ids));
  const getSelected = createSelector(selectAll, getIdSet, (records, ids) =>
    ids.size ? records.filter(({ id }) => ids.has(id)) : [],
  );
  return {
    getIdSet,
    getSelected,
    getFirstSelected: createSelector(getSelected, records => records.at(0)),
    getIsSelected: ({ id }: { id: string }) => createSelector(getIdSet, ids => ids.has(id)),
  };
}
