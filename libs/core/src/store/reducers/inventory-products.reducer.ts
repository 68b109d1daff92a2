/*
 * Keeps the stock as an entity collection, together with its load state and the ids the user has
 * selected. Loaded records pass a filter in the family before the load handlers get them. The
 * selection has its own two actions, but shares the slice with the records.
 */
import { createEntityAdapter } from '@ngrx/entity';
import { InventoryProducts } from '../../classes/orders/assign-order';
import * as actions from '../actions/inventory-products.actions';
import { LoadState, initialLoadState, loadFamily, loadHandlers } from '../loads/load-family';
import { SelectionState, selectionHandlers } from '../selection';
import { createSliceReducer } from '../slice-reducer';

export type InventoryProductsState = LoadState<InventoryProducts> & SelectionState<InventoryProducts>;

export const inventoryProductsAdapter = createEntityAdapter<InventoryProducts>();

/**
 * `selectedIds` has to be given here, since `initialLoadState` is typed for loading alone.
 */
export const initialInventoryProductsState: InventoryProductsState = inventoryProductsAdapter.getInitialState({
  ...initialLoadState,
  selectedIds: [],
});

/**
 * Of a payload with a null entry, one without `partner_product` and one with it, `records` returns
 * just the last.
 */
export const inventoryProductLoads = loadFamily({
  all: actions.LoadAllInventoryProducts,
  allSuccess: actions.LoadAllInventoryProductsSuccess,
  allError: actions.LoadAllInventoryProductsError,
  latest: actions.LoadLatestInventoryProducts,
  latestSuccess: actions.LoadLatestInventoryProductsSuccess,
  latestError: actions.LoadLatestInventoryProductsError,
  latestOrAll: actions.LoadLatestInventoryProductsOrAll,
  // stock of which nobody knows the product can't be shown or sold
  records: ({ payload }) => payload.filter(product => product?.partner_product),
});

export const inventoryProductsReducer = createSliceReducer(
  initialInventoryProductsState,
  loadHandlers(inventoryProductLoads, inventoryProductsAdapter),
  selectionHandlers(actions.SetSelectedInventoryProductIds, actions.ToggleSelectedInventoryProductId),
);
