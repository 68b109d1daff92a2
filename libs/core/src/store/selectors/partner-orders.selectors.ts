/*
 * Reads the partner orders and derives what was ordered, by one contact or by all. The list is
 * grouped by contact, the per-contact selectors look into that map, and the rankings are joined by
 * product id with the entities of the partner products slice.
 */
import { createSelector } from '@ngrx/store';
import { rankOrderedProducts } from '../../services/orders/top-products';
import { groupBy } from '../../utils/group-by';
import { loadSelectors } from '../loads/load-family';
import { PartnerOrdersState, initialPartnerOrdersState, partnerOrderAdapter } from '../reducers/partner-orders.reducer';
import { sliceState } from '../slice-state';
import { selectEntitiesPartnerProducts } from './partner-products.selectors';

export const getPartnerOrdersState = sliceState<PartnerOrdersState>('partnerOrders', initialPartnerOrdersState);

const selectors = loadSelectors(getPartnerOrdersState, partnerOrderAdapter, initialPartnerOrdersState);
export const selectPartnerOrderIds = selectors.selectIds;
export const selectEntitiesPartnerOrders = selectors.selectEntities;
export const selectAllPartnerOrders = selectors.selectAll;
export const selectTotalPartnerOrders = selectors.selectTotal;
export const getPartnerOrdersLoading = selectors.getLoading;
export const getPartnerOrdersLoaded = selectors.getLoaded;
export const getPartnerOrdersLastLoaded = selectors.getLastLoaded;
export const getPartnerOrdersStatus = selectors.getStatus;
export const getPartnerOrdersWithTasksLoaded = createSelector(getPartnerOrdersState, state => state.withTasksLoaded);

/**
 * The grouping is a selector of its own so that the selectors of many contacts share one pass over
 * the orders.
 */
export const selectPartnerOrdersByContact = createSelector(selectAllPartnerOrders, orders =>
  groupBy(orders, order => order.contact_id),
);

/** Without those that came to nothing. */
export const getPartnerOrdersForContactById = (contactId: string) =>
  createSelector(selectPartnerOrdersByContact, orders =>
    (orders.get(contactId) ?? []).filter(order => order.shouldDisplayOrder()),
  );

/** Nothing when the catalogue lacks that product: the runner-up would be a wrong answer. */
export const getTopOrderedPartnerProductForContact = (contactId: string) =>
  createSelector(getPartnerOrdersForContactById(contactId), selectEntitiesPartnerProducts, (orders, products) => {
    // The ranking holds pairs of product id and count. Without orders at(0) gives undefined, and
    // the && passes that on instead of reading an id from it.
    const top = rankOrderedProducts(orders).at(0);
    return top && products[top[0]];
  });

/**
 * Ranks the orders of all contacts without the shouldDisplayOrder filter. A product that the
 * catalogue lacks keeps its row, with its count and an undefined partnerProduct.
 */
export const getTopOrderedPartnerProducts = createSelector(
  selectAllPartnerOrders,
  selectEntitiesPartnerProducts,
  (orders, products) => rankOrderedProducts(orders).map(([id, count]) => ({ partnerProduct: products[id], count })),
);
