import { createFeatureSelector } from '@ngrx/store';
import { loadSelectors } from '../load-family';
import { UserProductsState, initialUserProductsState, userProductsAdapter } from '../reducers/user-products.reducer';

export const getUserProductsState = createFeatureSelector<UserProductsState>('userProducts');

const selectors = loadSelectors(getUserProductsState, userProductsAdapter, initialUserProductsState);
export const selectEntitiesUserProducts = selectors.selectEntities;
export const selectAllUserProducts = selectors.selectAll;
export const getUserProductsLoaded = selectors.getLoaded;
