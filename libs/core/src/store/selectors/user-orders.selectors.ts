/*
 * Reads the user's own orders. The slice selector feeds loadSelectors, whose list, count, load
 * state and error are exported under names of their own, and single orders are looked up in the
 * entities.
 */
import { createSelector } from '@ngrx/store';
import { loadSelectors } from '../loads/load-family';
import { UserOrdersState, initialUserOrdersState, userOrdersAdapter } from '../reducers/user-orders.reducer';
import { sliceState } from '../slice-state';

export const getUserOrdersState = sliceState<UserOrdersState>('userOrders', initialUserOrdersState);

const selectors = loadSelectors(getUserOrdersState, userOrdersAdapter, initialUserOrdersState);
export const selectUserOrderIds = selectors.selectIds;
export const selectEntitiesUserOrders = selectors.selectEntities;
export const selectAllUserOrders = selectors.selectAll;
export const selectTotalUserOrders = selectors.selectTotal;
export const getUserOrdersLoading = selectors.getLoading;
export const getUserOrdersLoaded = selectors.getLoaded;
export const getUserOrdersLastLoaded = selectors.getLastLoaded;
export const getUserOrdersStatus = selectors.getStatus;
export const getUserOrdersErrorMessage = selectors.getError;

/**
 * Looks the order up by key, without a search through the list. The result is undefined while the
 * order isn't in the store.
 */
export const getUserOrderById = ({ id }: { id: string }) =>
  createSelector(selectEntitiesUserOrders, orders => orders[id]);
