/*
 * Reads the user's settings out of the store, and sums up the state of the recognition profile in
 * one status. Fields that may be absent come out as null or false, never as undefined. Before the
 * slice is registered, the selectors work on its initial state.
 */
import { createSelector } from '@ngrx/store';
import { LoadStatus } from '../loads/load-family';
import { UserSettingState, initialUserSettingState } from '../reducers/user-setting.reducer';
import { sliceState } from '../slice-state';

export const getUserSettingState = sliceState<UserSettingState>('userSetting', initialUserSettingState);

export const getRecognitionProfile = createSelector(getUserSettingState, state => state.recognitionProfile ?? null);
export const getUserSettingLoaded = createSelector(getUserSettingState, state => !!state.loaded);
export const getUserSettingLoading = createSelector(getUserSettingState, state => !!state.loading);
export const getUserSettingLastLoaded = createSelector(getUserSettingState, state => state.lastLoaded ?? null);
/** What has been loaded once stays to be seen, also while it is loaded anew. */
export const getRecognitionProfileStatus = createSelector(
  getUserSettingState,
  ({ recognitionProfile, loading, error }): LoadStatus => {
    // An error counts only once no load is running: during a retry with the old error still set,
    // the status is `loading`.
    const hasFailed = !!error && !loading;
    // With no profile, no error and no load running, the status is `loading` too, so a load that
    // has not begun looks like one under way.
    return recognitionProfile ? 'loaded' : hasFailed ? 'failed' : 'loading';
  },
);
