/*
 * Reads the recommended carts slice. The list and load-state selectors come from loadSelectors,
 * and three more read fields that the slice keeps beside its entities: the last cart added, the
 * refreshing carts and the last refresh.
 */
import { createSelector } from '@ngrx/store';
import { loadSelectors } from '../loads/load-family';
import {
  RecommendedCartsState,
  initialRecommendedCartsState,
  recommendedCartAdapter,
} from '../reducers/recommended-carts.reducer';
import { sliceState } from '../slice-state';

export const getRecommendedCartsState = sliceState<RecommendedCartsState>(
  'recommendedCarts',
  initialRecommendedCartsState,
);

const selectors = loadSelectors(getRecommendedCartsState, recommendedCartAdapter, initialRecommendedCartsState);
export const selectRecommendedCartIds = selectors.selectIds;
export const selectEntitiesRecommendedCart = selectors.selectEntities;
export const selectAllRecommendedCarts = selectors.selectAll;
export const selectTotalRecommendedCarts = selectors.selectTotal;
export const getRecommendedCartsLoading = selectors.getLoading;
export const getRecommendedCartsLoaded = selectors.getLoaded;
export const getRecommendedCartsStatus = selectors.getStatus;
export const getRecommendedCartsLastLoaded = selectors.getLastLoaded;

export const getLastRecommendedCartAdded = createSelector(getRecommendedCartsState, state => state.lastCartAdded);
/**
 * Separate from the loading selector above: a refresh of carts is tracked in its own field, so a
 * view that shows both has to read both.
 */
export const getRefreshingCarts = createSelector(getRecommendedCartsState, state => state.refreshingCarts);
export const getLastRecommendedCartRefresh = createSelector(
  getRecommendedCartsState,
  state => state.lastRecommendedCartRefresh,
);
