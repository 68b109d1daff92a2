/*
 * Reads the shared cart activity slice. The slice selector feeds loadSelectors for the list, count
 * and load state, and one more selector reads the latest addition straight from the slice.
 */
import { createSelector } from '@ngrx/store';
import { loadSelectors } from '../loads/load-family';
import {
  SharedCartActivityState,
  initialSharedCartActivityState,
  sharedCartActivityAdapter,
} from '../reducers/shared-cart-activity.reducer';
import { sliceState } from '../slice-state';

export const getSharedCartActivityState = sliceState<SharedCartActivityState>(
  'sharedCartActivity',
  initialSharedCartActivityState,
);

const selectors = loadSelectors(getSharedCartActivityState, sharedCartActivityAdapter, initialSharedCartActivityState);
export const selectSharedCartActivityIds = selectors.selectIds;
export const selectEntitiesSharedCartActivity = selectors.selectEntities;
export const selectAllSharedCartActivity = selectors.selectAll;
export const selectTotalSharedCartActivity = selectors.selectTotal;
export const getSharedCartActivityLoading = selectors.getLoading;
export const getSharedCartActivityLoaded = selectors.getLoaded;
export const getSharedCartActivityLastLoaded = selectors.getLastLoaded;
export const getSharedCartActivityStatus = selectors.getStatus;

/**
 * Reads a field of the slice and does not search the list, so it depends on the reducer to keep
 * that field up to date.
 */
export const getLastSharedCartActivityAdded = createSelector(
  getSharedCartActivityState,
  state => state.lastSharedCartActivityAdded,
);
