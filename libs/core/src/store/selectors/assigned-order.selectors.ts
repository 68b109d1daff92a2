/*
 * Reads the assigned orders, their load status and the user's selection among them. The records
 * and the selected ids come from the same slice, and selectionSelectors joins the two.
 */
import { createSelector } from '@ngrx/store';
import { loadSelectors } from '../loads/load-family';
import {
  AssignedOrderState,
  assignedOrderAdapter,
  initialAssignedOrderState,
} from '../reducers/assigned-order.reducer';
import { selectionSelectors } from '../selection';
import { sliceState } from '../slice-state';

export const getAssignedOrderState = sliceState<AssignedOrderState>('assignedOrder', initialAssignedOrderState);

const selectors = loadSelectors(getAssignedOrderState, assignedOrderAdapter, initialAssignedOrderState);
export const selectAssignedOrderIds = selectors.selectIds;
export const selectEntitiesAssignedOrder = selectors.selectEntities;
export const selectAllAssignedOrder = selectors.selectAll;
export const selectTotalAssignedOrder = selectors.selectTotal;
export const getAssignedOrderLoading = selectors.getLoading;
export const getAssignedOrdersLoaded = selectors.getLoaded;
export const getAssignedOrdersLastLoaded = selectors.getLastLoaded;
export const getAssignedOrdersStatus = selectors.getStatus;

export const getSelectedAssignedOrdersIds = createSelector(getAssignedOrderState, state => state.selectedIds);

/**
 * Selected records follow the slice's order, not that of picking: with records a, b, c and ids c,
 * a the result is a, c.
 */
const selection = selectionSelectors(selectAllAssignedOrder, getSelectedAssignedOrdersIds);
export const getSelectedAssignedOrders = selection.getSelected;
/**
 * Undefined when no selected id has a record.
 */
export const getSelectedAssignedOrder = selection.getFirstSelected;
/**
 * A factory that takes an object with an `id` and builds a new selector at each call, so keep the
 * result to benefit from its memo.
 */
export const getIsAssignedOrderSelected = selection.getIsSelected;
