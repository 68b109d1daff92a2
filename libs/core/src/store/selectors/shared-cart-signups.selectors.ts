/*
 * Reads the signups made through shared carts. The list, count and load state come from
 * loadSelectors, while the last addition and the refresh state are plain fields of the same slice.
 */
import { createSelector } from '@ngrx/store';
import { loadSelectors } from '../loads/load-family';
import {
  SharedCartSignupsState,
  initialSharedCartSignupsState,
  sharedCartSignupAdapter,
} from '../reducers/shared-cart-signups.reducer';
import { sliceState } from '../slice-state';

export const getSharedCartSignupsState = sliceState<SharedCartSignupsState>(
  'sharedCartSignups',
  initialSharedCartSignupsState,
);

const selectors = loadSelectors(getSharedCartSignupsState, sharedCartSignupAdapter, initialSharedCartSignupsState);
export const selectSharedCartSignupIds = selectors.selectIds;
export const selectEntitiesSharedCartSignup = selectors.selectEntities;
export const selectAllSharedCartSignups = selectors.selectAll;
export const selectTotalSharedCartSignups = selectors.selectTotal;
export const getSharedCartSignupsLoading = selectors.getLoading;
export const getSharedCartSignupsLoaded = selectors.getLoaded;
export const getSharedCartSignupsLastLoaded = selectors.getLastLoaded;

/**
 * The field in the state is called lastCartSignupAdded, without the word shared, so a search for
 * the selector's name won't lead to the reducer.
 */
export const getLastSharedCartSignupAdded = createSelector(
  getSharedCartSignupsState,
  state => state.lastCartSignupAdded,
);
/**
 * A field of its own, apart from the general loading selector.
 */
export const getRefreshingSharedCartSignups = createSelector(
  getSharedCartSignupsState,
  state => state.refreshingSharedCartSignups,
);
