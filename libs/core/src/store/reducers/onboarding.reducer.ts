import { CreateAccountError, ResetAccountError } from '../actions/onboarding.actions';
import { createSliceReducer, on } from '../slice-reducer';

export interface OnboardingState {
  createUserError?: unknown;
}

export const onboardingReducer = createSliceReducer(
  {} as OnboardingState,
  on(CreateAccountError, (state: OnboardingState, { error }) => ({ ...state, createUserError: error })),
  on(ResetAccountError, (state: OnboardingState) => ({ ...state, createUserError: undefined })),
);
