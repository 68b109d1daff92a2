import { createFeatureSelector } from '@ngrx/store';
import { loadSelectors } from '../load-family';
import {
  PartnerProductsState,
  initialPartnerProductsState,
  partnerProductAdapter,
} from '../reducers/partner-products.reducer';

export const getPartnerProductsState = createFeatureSelector<PartnerProductsState>('partnerProducts');

const selectors = loadSelectors(getPartnerProductsState, partnerProductAdapter, initialPartnerProductsState);
export const selectEntitiesPartnerProducts = selectors.selectEntities;
export const selectAllPartnerProducts = selectors.selectAll;
export const getPartnerProductsLoaded = selectors.getLoaded;
