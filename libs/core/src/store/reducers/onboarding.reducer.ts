/*
 * Records the step a new user is at, the chosen MLM and how the creation of the account went. Any
 * of the three ways to create an account first clears the error and the collision, so that what is
 * set afterwards belongs to the latest attempt. The outcome then sets one of the two.
 */
import { MLM } from '../../constants/firms/mlm';
import * as actions from '../actions/onboarding.actions';
import { createSliceReducer, on } from '../slice-reducer';

/** How far a new user has come; nothing is set at first. */
export interface OnboardingState {
  step?: string;
  done?: boolean;
  createUserError?: unknown;
  selectedMLM?: MLM | null;
  /**
   * Apart from `createUserError`: `ResetAccountError` clears the error but not this, which goes
   * back to false with the next attempt.
   */
  createAccountCollision?: boolean;
}

export const onboardingReducer = createSliceReducer(
  {} as OnboardingState,
  on(actions.ProgressStep, (state: OnboardingState, { payload }) => ({ ...state, step: payload })),
  on(actions.OnboardingComplete, (state: OnboardingState) => ({ ...state, done: true })),
  on(
    [actions.CreateAccount, actions.CreateAccountWithPartnerMLM, actions.CreateAccountWithDirectInviteToken],
    (state: OnboardingState) => ({ ...state, createUserError: undefined, createAccountCollision: false }),
  ),
  on(actions.CreateAccountError, (state: OnboardingState, { error }) => ({ ...state, createUserError: error })),
  on(actions.CreateAccountCollision, (state: OnboardingState) => ({ ...state, createAccountCollision: true })),
  on(actions.ResetAccountError, (state: OnboardingState) => ({ ...state, createUserError: undefined })),
  on(actions.SelectMLM, (state: OnboardingState, { payload }) => ({ ...state, selectedMLM: payload })),
  on(actions.SelectOtherMLM, (state: OnboardingState, { mlm }) => ({ ...state, selectedMLM: mlm })),
);
