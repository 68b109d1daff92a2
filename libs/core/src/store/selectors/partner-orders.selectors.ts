import { createFeatureSelector, createSelector } from '@ngrx/store';
import { loadSelectors } from '../load-family';
import { PartnerOrdersState, initialPartnerOrdersState, partnerOrderAdapter } from '../reducers/partner-orders.reducer';

export const getPartnerOrdersState = createFeatureSelector<PartnerOrdersState>('partnerOrders');

const selectors = loadSelectors(getPartnerOrdersState, partnerOrderAdapter, initialPartnerOrdersState);
export const selectAllPartnerOrders = selectors.selectAll;
export const selectEntitiesPartnerOrders = selectors.selectEntities;
export const getPartnerOrdersLoaded = selectors.getLoaded;
export const getPartnerOrdersLastLoaded = selectors.getLastLoaded;
export const getPartnerOrdersWithTasksLoaded = createSelector(getPartnerOrdersState, state => !!state?.withTasksLoaded);
