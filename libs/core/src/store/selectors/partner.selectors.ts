import { createFeatureSelector, createSelector } from '@ngrx/store';
import { PartnerState } from '../reducers/partner.reducer';

export const getPartnerState = createFeatureSelector<PartnerState>('partner');

export const getPartnerSyncLoading = createSelector(getPartnerState, state => !!state.syncLoading);
export const getPartnerSyncError = createSelector(getPartnerState, state => state.syncError ?? null);
export const getPartnerSyncSuccess = createSelector(getPartnerState, state => !!state.syncSuccess);
export const getPartnerSyncComplete = createSelector(getPartnerState, state => !!state.syncComplete);
export const getPartnerAsyncTaskID = createSelector(getPartnerState, state => state.asyncTaskID ?? null);
