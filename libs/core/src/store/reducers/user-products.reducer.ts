/*
 * Holds the products that the user made and remembers the one added last. AddUserProductSuccess
 * feeds both: the write handlers store the product, and a separate handler puts the same payload
 * into lastCreated.
 */
import { createEntityAdapter } from '@ngrx/entity';
import { UserProduct } from '../../classes/orders/user-order';
import * as actions from '../actions/user-products.actions';
import { LoadState, initialLoadState, loadFamily, loadHandlers } from '../loads/load-family';
import { writeHandlers } from '../changes/write-handlers';
import { createSliceReducer, on } from '../slice-reducer';

export interface UserProductsState extends LoadState<UserProduct> {
  /** Loads leave it alone: an open editor takes each new one for what the user has typed. */
  lastCreated?: UserProduct;
}

export const userProductsAdapter = createEntityAdapter<UserProduct>();

export const initialUserProductsState: UserProductsState = userProductsAdapter.getInitialState(initialLoadState);

/**
 * This family names just the complete load; it has no actions for the latest records.
 */
export const userProductLoads = loadFamily({
  all: actions.LoadAllUserProducts,
  allSuccess: actions.LoadAllUserProductsSuccess,
  allError: actions.LoadAllUserProductsError,
  records: ({ payload }) => payload,
});

/**
 * Both uses of AddUserProductSuccess are needed: one fills the entities, the other lastCreated.
 */
export const userProductsReducer = createSliceReducer(
  initialUserProductsState,
  loadHandlers(userProductLoads, userProductsAdapter),
  writeHandlers(userProductsAdapter, UserProduct, { saveSuccess: [actions.AddUserProductSuccess] }),
  on(actions.AddUserProductSuccess, (state: UserProductsState, { payload }) => ({ ...state, lastCreated: payload })),
);
