import { createEntityAdapter } from '@ngrx/entity';
import { InventoryProducts } from '../../classes/orders/assign-order';
import * as actions from '../actions/inventory-products.actions';
import { LoadState, initialLoadState, loadFamily, loadHandlers } from '../loads/load-family';
import { createSliceReducer, on } from '../slice-reducer';
import { toggleId } from '../toggle-id';

export interface InventoryProductsState extends LoadState<InventoryProducts> {
  selectedIds: readonly string[];
}

export const inventoryProductsAdapter = createEntityAdapter<InventoryProducts>();

export const initialInventoryProductsState: InventoryProductsState = inventoryProductsAdapter.getInitialState({
  ...initialLoadState,
  selectedIds: [],
});

export const inventoryProductLoads = loadFamily({
  all: actions.LoadAllInventoryProducts,
  allSuccess: actions.LoadAllInventoryProductsSuccess,
  allError: actions.LoadAllInventoryProductsError,
  latest: actions.LoadLatestInventoryProducts,
  latestSuccess: actions.LoadLatestInventoryProductsSuccess,
  latestError: actions.LoadLatestInventoryProductsError,
  latestOrAll: actions.LoadLatestInventoryProductsOrAll,
  records: ({ payload }) => payload,
});

export const inventoryProductsReducer = createSliceReducer(
  initialInventoryProductsState,
  loadHandlers(inventoryProductLoads, inventoryProductsAdapter),
  on(actions.ToggleSelectedInventoryProductId, (state: InventoryProductsState, { id }) => ({
    ...state,
    selectedIds: toggleId(state.selectedIds, id),
  })),
  on(actions.SetSelectedInventoryProductIds, (state: InventoryProductsState, { ids }) => ({
    ...state,
    selectedIds: ids,
  })),
);
