/*
 * Keeps the partner orders as an entity collection, filled by the load family and by a separate
 * load of the orders that carry tasks. That separate load also sets a flag. Edits come in twice,
 * once with the request and once with its success, and merges of contacts are followed through
 * `contact_id`.
 */
import { createEntityAdapter } from '@ngrx/entity';
import { PartnerOrder } from '../../classes/orders/partner-order';
import * as actions from '../actions/partner-orders.actions';
import { followMerges } from '../changes/follow-contacts';
import { LoadState, initialLoadState, loadFamily, loadHandlers } from '../loads/load-family';
import { mergeLoaded } from '../changes/record-changes';
import { writeHandlers } from '../changes/write-handlers';
import { createSliceReducer, on } from '../slice-reducer';

export interface PartnerOrdersState extends LoadState<PartnerOrder> {
  /** The orders that carry tasks are in. */
  withTasksLoaded: boolean;
}

export const partnerOrderAdapter = createEntityAdapter<PartnerOrder>();

/**
 * The flag starts as false, so an empty collection isn't taken for a finished load of the orders
 * with tasks.
 */
export const initialPartnerOrdersState: PartnerOrdersState = partnerOrderAdapter.getInitialState({
  ...initialLoadState,
  withTasksLoaded: false,
});

/**
 * The background refresh has a success action of its own, but shares `records` with the other
 * answers.
 */
export const partnerOrderLoads = loadFamily({
  all: actions.LoadAllPartnerOrders,
  allSuccess: actions.LoadAllPartnerOrdersSuccess,
  allError: actions.LoadAllPartnerOrdersError,
  latest: actions.LoadLatestPartnerOrders,
  latestSuccess: actions.LoadLatestPartnerOrdersSuccess,
  latestInBackgroundSuccess: actions.LoadLatestPartnerOrdersInBackgroundSuccess,
  latestError: actions.LoadLatestPartnerOrdersError,
  latestOrAll: actions.LoadLatestPartnerOrdersOrAll,
  records: ({ partnerOrders }) => partnerOrders,
});

/**
 * `withTasksLoaded: true` stands after the spread; before it, the old false in the merged state
 * would win. `UpdatePartnerOrder` is listed as `save` and its success as `saveSuccess`, so the
 * request itself already reaches the write handlers.
 */
export const partnerOrdersReducer = createSliceReducer(
  initialPartnerOrdersState,
  loadHandlers(partnerOrderLoads, partnerOrderAdapter),
  followMerges(partnerOrderAdapter, PartnerOrder, 'contact_id'),
  on(actions.LoadAllPartnerOrdersWithTasksSuccess, (state: PartnerOrdersState, { partnerOrders }) => ({
    ...mergeLoaded(partnerOrderAdapter, partnerOrders, state, false),
    withTasksLoaded: true,
  })),
  writeHandlers(partnerOrderAdapter, PartnerOrder, {
    save: [actions.UpdatePartnerOrder],
    saveSuccess: [actions.UpdatePartnerOrderSuccess],
  }),
);
