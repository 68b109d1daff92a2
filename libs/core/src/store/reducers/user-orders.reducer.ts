/*
 * Holds the orders of the user. Loads, merges of contacts and writes are each left to a group of
 * shared handlers, and all three groups get the same adapter, so they work on one set of entities.
 * An order is tied to its contact through contact_id.
 */
import { createEntityAdapter } from '@ngrx/entity';
import { UserOrder } from '../../classes/orders/user-order';
import * as actions from '../actions/user-orders.actions';
import { followMerges } from '../changes/follow-contacts';
import { LoadState, initialLoadState, loadFamily, loadHandlers } from '../loads/load-family';
import { writeHandlers } from '../changes/write-handlers';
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

/**
 * Updates and deletes are listed with both their start and their success. An added order is listed
 * with its success alone, so it enters this slice when the answer arrives.
 */
export const userOrdersReducer = createSliceReducer(
  initialUserOrdersState,
  loadHandlers(userOrderLoads, userOrdersAdapter),
  followMerges(userOrdersAdapter, UserOrder, 'contact_id'),
  writeHandlers(userOrdersAdapter, UserOrder, {
    save: [actions.UpdateUserOrder],
    saveSuccess: [actions.AddUserOrderSuccess, actions.UpdateUserOrderSuccess],
    delete: [actions.DeleteUserOrder],
    deleteSuccess: [actions.DeleteUserOrderSuccess],
  }),
);
