/*
 * Reads the shared carts slice: loadSelectors turns the slice selector into the list, count and
 * load-state selectors, which are exported under names of their own.
 */
import { createSelector } from '@ngrx/store';
import { loadSelectors } from '../loads/load-family';
import { SharedCartsState, initialSharedCartsState, sharedCartAdapter } from '../reducers/shared-carts.reducer';
import { sliceState } from '../slice-state';

export const getSharedCartsState = sliceState<SharedCartsState>('sharedCarts', initialSharedCartsState);

const selectors = loadSelectors(getSharedCartsState, sharedCartAdapter, initialSharedCartsState);
export const selectSharedCartIds = selectors.selectIds;
export const selectEntitiesSharedCart = selectors.selectEntities;
export const selectAllSharedCarts = selectors.selectAll;
export const selectTotalSharedCarts = selectors.selectTotal;
export const getSharedCartsLoading = selectors.getLoading;
export const getSharedCartsLoaded = selectors.getLoaded;
export const getSharedCartsLastLoaded = selectors.getLastLoaded;

/**
 * Taken from a field of the slice, not from the end of the list, so the order of the carts has no
 * effect on it.
 */
export const getLastSharedCartAdded = createSelector(getSharedCartsState, state => state.lastCartAdded);
