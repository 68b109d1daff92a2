import { createFeatureSelector } from '@ngrx/store';
import { loadSelectors } from '../load-family';
import { UserOrdersState, initialUserOrdersState, userOrdersAdapter } from '../reducers/user-orders.reducer';

export const getUserOrdersState = createFeatureSelector<UserOrdersState>('userOrders');

const selectors = loadSelectors(getUserOrdersState, userOrdersAdapter, initialUserOrdersState);
export const selectEntitiesUserOrders = selectors.selectEntities;
export const selectAllUserOrders = selectors.selectAll;
export const getUserOrdersLoaded = selectors.getLoaded;
export const getUserOrdersLastLoaded = selectors.getLastLoaded;
