/*
 * Keeps the assigned orders that loads bring and applies line item changes to them. A load of all
 * orders and a load of the latest share one family, whose handlers come first in the reducer,
 * followed by those for merged contacts and for writes. An update or deletion of a line item is
 * handled when it is asked for and again when the back end has done it.
 */
import { createEntityAdapter } from '@ngrx/entity';
import { AssignedOrder } from '../../classes/orders/assign-order';
import * as actions from '../actions/assigned-order.actions';
import { followMerges } from '../changes/follow-contacts';
import { LoadState, initialLoadState, loadFamily, loadHandlers } from '../loads/load-family';
import { writeHandlers } from '../changes/write-handlers';
import { createSliceReducer } from '../slice-reducer';

export interface AssignedOrderState extends LoadState<AssignedOrder> {
  /** For the selectors of a selection; no screen makes one. */
  selectedIds: readonly string[];
}

export const assignedOrderAdapter = createEntityAdapter<AssignedOrder>();

export const initialAssignedOrderState: AssignedOrderState = assignedOrderAdapter.getInitialState({
  ...initialLoadState,
  selectedIds: [],
});

export const assignedOrderLoads = loadFamily({
  all: actions.LoadAllAssignedOrders,
  allSuccess: actions.LoadAllAssignedOrdersSuccess,
  allError: actions.LoadAllAssignedOrdersError,
  latest: actions.LoadLatestAssignedOrders,
  latestSuccess: actions.LoadLatestAssignedOrdersSuccess,
  latestError: actions.LoadLatestAssignedOrdersError,
  latestOrAll: actions.LoadLatestAssignedOrdersOrAll,
  // Both success actions of the family have to carry their orders as `payload`, or none are found
  // here.
  records: ({ payload }) => payload,
});

export const assignedOrderReducer = createSliceReducer(
  initialAssignedOrderState,
  loadHandlers(assignedOrderLoads, assignedOrderAdapter),
  followMerges(assignedOrderAdapter, AssignedOrder, 'contact_id'),
  writeHandlers(assignedOrderAdapter, AssignedOrder, {
    save: [actions.UpdateAssignOrderLineItem],
    saveSuccess: [actions.UpdateAssignOrderLineItemSuccess],
    delete: [actions.DeleteAssignOrderLineItem],
    deleteSuccess: [actions.DeleteAssignOrderLineItemSuccess],
  }),
);
