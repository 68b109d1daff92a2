/*
 * Reads single fields of the onboarding slice, for which an empty object is a valid state. A field
 * may therefore be absent: values then come out as null and flags as false.
 */
import { createSelector } from '@ngrx/store';
import { OnboardingState } from '../reducers/onboarding.reducer';
import { sliceState } from '../slice-state';

export const getOnboardingState = sliceState<OnboardingState>('onboarding', {});

/**
 * With ?? a falsy step such as 0 is kept, where || would lose it.
 */
export const getOnboardingStep = createSelector(getOnboardingState, state => state.step ?? null);
export const getOnboardingDone = createSelector(getOnboardingState, state => !!state.done);
export const getCreateUserErrorMessage = createSelector(getOnboardingState, state => state.createUserError ?? null);
export const getSelectedMLM = createSelector(getOnboardingState, state => state.selectedMLM ?? null);
export const getCreateAccountCollision = createSelector(getOnboardingState, state => !!state.createAccountCollision);
