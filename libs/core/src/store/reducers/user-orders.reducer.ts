import { createEntityAdapter } from '@ngrx/entity';
import { UserOrder } from '../../classes/user-order';
import * as actions from '../actions/user-orders.actions';
import { followMerges } from '../follow-contacts';
import { LoadState, initialLoadState, loadFamily, loadHandlers } from '../load-family';
import { createSliceReducer } from '../slice-reducer';

export type UserOrdersState = LoadState<UserOrder>;

export const userOrdersAdapter = createEntityAdapter<UserOrder>();

export const initialUserOrdersState: UserOrdersState = userOrdersAdapter.getInitialState(initialLoadState);

export const userOrderLoads = loadFamily({
  all: actions.LoadAllUserOrders,
  allSuccess: actions.LoadAllUserOrdersSuccess,
  allError: actions.LoadAllUserOrdersError,
  latest: actions.LoadLatestUserOrders,
  latestSuccess: actions.LoadLatestUserOrdersSuccess,
  latestError: actions.LoadLatestUserOrdersError,
  latestOrAll: actions.LoadLatestUserOrdersOrAll,
  records: ({ userOrders }) => userOrders,
});

export const userOrdersReducer = createSliceReducer(
  initialUserOrdersState,
  loadHandlers(userOrderLoads, userOrdersAdapter),
  followMerges(userOrdersAdapter, UserOrder, 'contact_id'),
);
