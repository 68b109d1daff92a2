/*
 * Reads the sample products slice and the user's selection in it. The slice holds the selected ids
 * apart from the products, and selectionSelectors joins the two, so the selected products follow
 * both a change of the selection and a reload of the list.
 */
import { createSelector } from '@ngrx/store';
import { loadSelectors } from '../loads/load-family';
import {
  SampleProductsState,
  initialSampleProductsState,
  sampleProductsAdapter,
} from '../reducers/sample-products.reducer';
import { selectionSelectors } from '../selection';
import { sliceState } from '../slice-state';

export const getSampleProductsState = sliceState<SampleProductsState>('sampleProducts', initialSampleProductsState);

const selectors = loadSelectors(getSampleProductsState, sampleProductsAdapter, initialSampleProductsState);
export const selectSampleProductIds = selectors.selectIds;
export const selectEntitiesSampleProducts = selectors.selectEntities;
export const selectAllSampleProductsRaw = selectors.selectAll;
export const selectTotalSampleProducts = selectors.selectTotal;
export const getSampleProductsLoading = selectors.getLoading;
export const getSampleProductsLoaded = selectors.getLoaded;
export const getSampleProductsLastLoaded = selectors.getLastLoaded;
export const getSampleProductsStatus = selectors.getStatus;

export const getSelectedProductIds = createSelector(getSampleProductsState, state => state.selectedProductIds);

/**
 * The order of the arguments matters: first the full list, then the ids. The ids selector must be
 * defined above this line, because it is read as the module loads.
 */
const selection = selectionSelectors(selectAllSampleProductsRaw, getSelectedProductIds);
export const getSelectedSampleProducts = selection.getSelected;
export const getIsSampleProductSelected = selection.getIsSelected;
