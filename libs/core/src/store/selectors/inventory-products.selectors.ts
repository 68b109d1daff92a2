/*
 * Reads the inventory products, their load status and the user's selection among them. The slice
 * stores ids alone for the selection; selectionSelectors looks up the matching records when asked.
 */
import { createSelector } from '@ngrx/store';
import { loadSelectors } from '../loads/load-family';
import {
  InventoryProductsState,
  initialInventoryProductsState,
  inventoryProductsAdapter,
} from '../reducers/inventory-products.reducer';
import { selectionSelectors } from '../selection';
import { sliceState } from '../slice-state';

export const getInventoryProductsState = sliceState<InventoryProductsState>(
  'inventoryProducts',
  initialInventoryProductsState,
);

const selectors = loadSelectors(getInventoryProductsState, inventoryProductsAdapter, initialInventoryProductsState);
export const selectInventoryProductsIds = selectors.selectIds;
export const selectEntitiesInventoryProducts = selectors.selectEntities;
export const selectAllInventoryProducts = selectors.selectAll;
export const selectTotalInventoryProducts = selectors.selectTotal;
export const getInventoryProductsLoading = selectors.getLoading;
export const getInventoryProductsLoaded = selectors.getLoaded;
export const getInventoryProductsLastLoaded = selectors.getLastLoaded;
export const getInventoryProductsStatus = selectors.getStatus;

/**
 * In the order in which the state holds them, and possibly with ids that have no record.
 */
export const getSelectedInventoryProductIds = createSelector(getInventoryProductsState, state => state.selectedIds);

/**
 * Memoized on the records and the ids, so a change of either brings the selected products up to
 * date.
 */
const selection = selectionSelectors(selectAllInventoryProducts, getSelectedInventoryProductIds);
export const getSelectedInventoryProducts = selection.getSelected;
/**
 * The first in the slice's order, which needn't be the one picked first; undefined if there is
 * none.
 */
export const getSelectedInventoryProduct = selection.getFirstSelected;
export const getIsInventoryProductSelected = selection.getIsSelected;
