/*
 * Holds the sample products together with the ids of those that are picked. Loads run through the
 * shared handlers, while picking is handled here, either by toggling one id or by putting a whole
 * list in place. The picks lie beside the entities, so changing them leaves the loaded products
 * alone.
 */
import { createEntityAdapter } from '@ngrx/entity';
import { SampleProduct } from '../../classes/contacts/sent-sample';
import * as actions from '../actions/sample-products.actions';
import { LoadState, initialLoadState, loadFamily, loadHandlers } from '../loads/load-family';
import { createSliceReducer, on } from '../slice-reducer';
import { toggleId } from '../toggle-id';

export interface SampleProductsState extends LoadState<SampleProduct> {
  /** Picked while a hand-out is recorded. */
  selectedProductIds: readonly string[];
}

export const sampleProductsAdapter = createEntityAdapter<SampleProduct>();

export const initialSampleProductsState: SampleProductsState = sampleProductsAdapter.getInitialState({
  ...initialLoadState,
  selectedProductIds: [],
});

export const sampleProductLoads = loadFamily({
  all: actions.LoadAllSampleProducts,
  allSuccess: actions.LoadAllSampleProductsSuccess,
  allError: actions.LoadAllSampleProductsError,
  latest: actions.LoadLatestSampleProducts,
  latestSuccess: actions.LoadLatestSampleProductsSuccess,
  latestError: actions.LoadLatestSampleProductsError,
  latestOrAll: actions.LoadLatestSampleProductsOrAll,
  records: ({ sampleProducts }) => sampleProducts,
});

/**
 * SetSelectedProductIds replaces the earlier picks, so an empty list clears them, whereas the
 * toggle starts from what is picked now. Ids are taken as they come, without a look at the loaded
 * products.
 */
export const sampleProductsReducer = createSliceReducer(
  initialSampleProductsState,
  loadHandlers(sampleProductLoads, sampleProductsAdapter),
  on(actions.ToggleSelectedProductId, (state: SampleProductsState, { id }) => ({
    ...state,
    selectedProductIds: toggleId(state.selectedProductIds, id),
  })),
  on(actions.SetSelectedProductIds, (state: SampleProductsState, { ids }) => ({ ...state, selectedProductIds: ids })),
);
