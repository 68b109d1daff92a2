/*
 * Keeps the partner products as an entity collection with its load state. The family ties the
 * requests to their answers, and the load handlers built from it are all the reducer has. Products
 * therefore change through loads alone.
 */
import { createEntityAdapter } from '@ngrx/entity';
import { PartnerProduct } from '../../classes/orders/partner-product';
import * as actions from '../actions/partner-products.actions';
import { LoadState, initialLoadState, loadFamily, loadHandlers } from '../loads/load-family';
import { createSliceReducer } from '../slice-reducer';

export type PartnerProductsState = LoadState<PartnerProduct>;

export const partnerProductAdapter = createEntityAdapter<PartnerProduct>();

export const initialPartnerProductsState: PartnerProductsState =
  partnerProductAdapter.getInitialState(initialLoadState);

/**
 * `records` passes the products on as they come, unlike the inventory's family, which leaves out
 * entries without a `partner_product`.
 */
export const partnerProductLoads = loadFamily({
  all: actions.LoadAllPartnerProducts,
  allSuccess: actions.LoadAllPartnerProductsSuccess,
  allError: actions.LoadAllPartnerProductsError,
  latest: actions.LoadLatestPartnerProducts,
  latestSuccess: actions.LoadLatestPartnerProductsSuccess,
  latestError: actions.LoadLatestPartnerProductsError,
  latestOrAll: actions.LoadLatestPartnerProductsOrAll,
  records: ({ partnerProducts }) => partnerProducts,
});

export const partnerProductsReducer = createSliceReducer(
  initialPartnerProductsState,
  loadHandlers(partnerProductLoads, partnerProductAdapter),
);
