import { createFeatureSelector, createSelector } from '@ngrx/store';
import { OnboardingState } from '../reducers/onboarding.reducer';

export const getOnboardingState = createFeatureSelector<OnboardingState>('onboarding');

export const getCreateUserErrorMessage = createSelector(getOnboardingState, state => state.createUserError ?? null);
