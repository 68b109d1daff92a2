import { createSelector } from '@ngrx/store';

type Selector<T> = (root: object) => T;

/** What a slice with a selection tells of it. Records come in the slice's order; an id without a record yields none. */
export function selectionSelectors<T extends { id: string }>(
  selectAll: Selector<T[]>,
  getSelectedIds: Selector<readonly string[]>,
) {
  const getIdSet = createSelector(getSelectedIds, ids => new Set(ids));
  const getSelected = createSelector(selectAll, getIdSet, (records, ids) => records.filter(({ id }) => ids.has(id)));
  return {
    getSelected,
    getFirstSelected: createSelector(getSelected, records => records.at(0)),
    getIsSelected: ({ id }: { id: string }) => createSelector(getIdSet, ids => ids.has(id)),
  };
}
