/*
 * Reads the user products, their load status and the last created one out of the store. All
 * selectors start from one slice selector, so they share its fallback, and most are taken from the
 * set that `loadSelectors` builds.
 */
import { createSelector } from '@ngrx/store';
import { loadSelectors } from '../loads/load-family';
import { UserProductsState, initialUserProductsState, userProductsAdapter } from '../reducers/user-products.reducer';
import { sliceState } from '../slice-state';

/**
 * `userProducts` is registered with the late slices; until then this yields the initial state, so
 * readers need no check for a missing slice.
 */
export const getUserProductsState = sliceState<UserProductsState>('userProducts', initialUserProductsState);

const selectors = loadSelectors(getUserProductsState, userProductsAdapter, initialUserProductsState);
export const selectUserProductIds = selectors.selectIds;
export const selectEntitiesUserProducts = selectors.selectEntities;
export const selectAllUserProducts = selectors.selectAll;
export const selectTotalUserProducts = selectors.selectTotal;
export const getUserProductsLoading = selectors.getLoading;
export const getUserProductsLoaded = selectors.getLoaded;
export const getUserProductsErrorMessage = selectors.getError;
export const getLastCreatedUserProduct = createSelector(getUserProductsState, state => state.lastCreated);
