/*
 * Reads how a partner sync is going and how it ended, along with the task id and OAuth settings
 * kept in the same slice. An empty object is a valid state, so unset flags read as false and unset
 * values as null, and callers need no case for undefined.
 */
import { createSelector } from '@ngrx/store';
import { PartnerState } from '../reducers/partner.reducer';
import { sliceState } from '../slice-state';

export const getPartnerState = sliceState<PartnerState>('partner', {});

export const getPartnerSyncLoading = createSelector(getPartnerState, state => !!state.syncLoading);
export const getPartnerSyncError = createSelector(getPartnerState, state => state.syncError ?? null);
export const getPartnerSyncSuccess = createSelector(getPartnerState, state => !!state.syncSuccess);
export const getPartnerSyncProgress = createSelector(getPartnerState, state => state.syncProgress ?? null);
export const getPartnerSyncComplete = createSelector(getPartnerState, state => !!state.syncComplete);
export const getPartnerAsyncTaskID = createSelector(getPartnerState, state => state.asyncTaskID ?? null);
export const getConnectOAuthFlowConfig = createSelector(getPartnerState, state => state.connectOAuthFlowConfig ?? null);

// a sync starts with the sign-in to the back office, and neither gets anywhere without the other
export const getPartnerAuthenticationLoading = getPartnerSyncLoading;
/**
 * The same selector object under a second name: a failed sync also shows as a failed sign-in.
 */
export const getPartnerAuthenticationError = getPartnerSyncError;
export const getPartnerAuthenticationSuccess = getPartnerSyncSuccess;
