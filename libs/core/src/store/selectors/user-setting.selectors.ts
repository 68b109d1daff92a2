import { createFeatureSelector, createSelector } from '@ngrx/store';
import { UserSettingState } from '../reducers/user-setting.reducer';

export const getUserSettingState = createFeatureSelector<UserSettingState>('userSetting');

export const getRecognitionProfile = createSelector(getUserSettingState, state => state.recognitionProfile ?? null);
export const getUserSettingLoaded = createSelector(getUserSettingState, state => !!state.loaded);
export const getUserSettingLoading = createSelector(getUserSettingState, state => !!state.loading);
export const getUserSettingLastLoaded = createSelector(getUserSettingState, state => state.lastLoaded ?? null);
