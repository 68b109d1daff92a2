import { createFeatureSelector, createSelector } from '@ngrx/store';
import { UserState } from '../reducers/user.reducer';

export const getUserState = createFeatureSelector<UserState>('user');

export const getMarloUser = createSelector(getUserState, state => state?.marloUser ?? null);
export const getUserIsLoading = createSelector(getUserState, state => !!state.loading);
export const getUserLastUpdated = createSelector(getUserState, state => state.lastUpdated ?? null);
export const getIsAuthenticated = createSelector(getUserState, state => !!state.isAuthenticated);
export const getLoginErrorMessage = createSelector(getUserState, state => state.loginError ?? null);
export const getAccountCollision = createSelector(getUserState, state => state.accountCollision ?? null);
export const getExternalAuthFlowConfig = createSelector(getUserState, state => state.externalAuthFlowConfig ?? null);
export const getNylasImportedEmail = createSelector(getUserState, state => state.nylasImportedEmail ?? null);
