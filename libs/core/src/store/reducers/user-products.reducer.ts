import { createEntityAdapter } from '@ngrx/entity';
import { UserProduct } from '../../classes/user-order';
import * as actions from '../actions/user-products.actions';
import { LoadState, initialLoadState, loadFamily, loadHandlers } from '../load-family';
import { createSliceReducer } from '../slice-reducer';

export type UserProductsState = LoadState<UserProduct>;

export const userProductsAdapter = createEntityAdapter<UserProduct>();

export const initialUserProductsState: UserProductsState = userProductsAdapter.getInitialState(initialLoadState);

export const userProductLoads = loadFamily({
  all: actions.LoadAllUserProducts,
  allSuccess: actions.LoadAllUserProductsSuccess,
  allError: actions.LoadAllUserProductsError,
  records: ({ payload }) => payload,
});

export const userProductsReducer = createSliceReducer(
  initialUserProductsState,
  loadHandlers(userProductLoads, userProductsAdapter),
);
