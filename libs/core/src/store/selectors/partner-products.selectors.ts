/*
 * Passes the partner products slice through loadSelectors and exports the results under names of
 * their own. The entities are also what the partner order selectors use to turn a ranked product
 * id into a product, so they must stay keyed by the ids that orders refer to.
 */
import { loadSelectors } from '../loads/load-family';
import {
  PartnerProductsState,
  initialPartnerProductsState,
  partnerProductAdapter,
} from '../reducers/partner-products.reducer';
import { sliceState } from '../slice-state';

export const getPartnerProductsState = sliceState<PartnerProductsState>('partnerProducts', initialPartnerProductsState);

const selectors = loadSelectors(getPartnerProductsState, partnerProductAdapter, initialPartnerProductsState);
export const selectPartnerProductIds = selectors.selectIds;
export const selectEntitiesPartnerProducts = selectors.selectEntities;
export const selectAllPartnerProducts = selectors.selectAll;
export const selectTotalPartnerProducts = selectors.selectTotal;
export const getPartnerProductsLoading = selectors.getLoading;
export const getPartnerProductsLoaded = selectors.getLoaded;
export const getPartnerProductsLastLoaded = selectors.getLastLoaded;
