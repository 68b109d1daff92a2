import { AccountCollision } from '../../classes/account-collision';
import { AuthConfigBase } from '../../classes/auth-config';
import { MarloUser } from '../../classes/marlo-user';
import { SaveOnboardingStep } from '../actions/onboarding.actions';
import * as actions from '../actions/user.actions';
import { createSliceReducer, on } from '../slice-reducer';

export interface UserState {
  marloUser: MarloUser | null;
  isAuthenticated: boolean;
  loading: boolean;
  lastUpdated: number | null;
  loginError: unknown;
  accountCollision: AccountCollision | null;
  externalAuthFlowConfig: AuthConfigBase | null;
  nylasImportedEmail: string | null;
  /** What the back end last confirmed, while a change to the user is being saved. */
  confirmedUser?: MarloUser | null;
}

export const initialUserState: UserState = {
  marloUser: null,
  isAuthenticated: false,
  loading: false,
  lastUpdated: null,
  loginError: null,
  accountCollision: null,
  externalAuthFlowConfig: null,
  nylasImportedEmail: null,
};

/** The store is written to the phone: the back-office password never enters it. */
function withoutPassword(user: MarloUser): MarloUser {
  if (!('partner_system_password' in user)) {
    return user;
  }
  const copy = new MarloUser(user);
  delete copy.partner_system_password;
  return copy;
}

function takeUser(state: UserState, { marloUser }: { marloUser: MarloUser | null }): UserState {
  return {
    ...state,
    marloUser: marloUser && withoutPassword(marloUser),
    confirmedUser: undefined,
    isAuthenticated: !!marloUser,
    loading: false,
    lastUpdated: Date.now(),
    loginError: null,
  };
}

function withStep(user: MarloUser, { step, isComplete }: SaveOnboardingStep): MarloUser {
  const steps = user.onboarding_steps_complete;
  if (steps.includes(step) === isComplete) {
    return user;
  }
  return new MarloUser({
    ...user,
    onboarding_steps_complete: isComplete ? [...new Set([...steps, step])] : steps.filter(other => other !== step),
  });
}

const startRequest = (state: UserState): UserState => ({ ...state, loading: true });
/** A save that is still under way goes on loading. */
const endRefresh = (state: UserState): UserState => ({ ...state, loading: !!state.confirmedUser });

export const userReducer = createSliceReducer(
  initialUserState,
  on(
    [actions.Login, actions.LoginPartner, actions.LoginExternalAuthProvider, actions.LoginJwt, actions.AccountReset],
    (state: UserState) => ({ ...state, loading: true, loginError: null }),
  ),
  on(actions.GetUser, startRequest),
  on([actions.LoginSuccess, actions.SignupSuccess], takeUser),
  on(actions.GetUserSuccess, (state: UserState, action) => {
    // a refresh changes nothing that the user is just saving
    return state.confirmedUser && action.marloUser
      ? { ...endRefresh(state), confirmedUser: withoutPassword(action.marloUser) }
      : takeUser(state, action);
  }),
  on(actions.GetUserError, endRefresh),
  on(actions.LoginError, (state: UserState, { error }) => ({ ...state, loading: false, loginError: error })),
  on(actions.ResetLoginError, (state: UserState) => ({ ...state, loginError: null })),
  on(actions.SignupAccountCollision, (state: UserState, { accountCollision }) => ({ ...state, accountCollision })),
  on(actions.ResetAccountCollision, (state: UserState) => ({ ...state, accountCollision: null })),
  on(actions.UpdateUser, (state: UserState, { marloUser }) => ({
    ...state,
    loading: true,
    marloUser: withoutPassword(marloUser),
    confirmedUser: state.confirmedUser ?? state.marloUser,
  })),
  on(actions.UpdateUserSuccess, takeUser),
  on(actions.UpdateUserError, (state: UserState) => ({
    ...state,
    loading: false,
    marloUser: state.confirmedUser ?? state.marloUser,
    confirmedUser: undefined,
  })),
  // whoever has been through a step does not go through it again, even if its save fails
  on(SaveOnboardingStep, (state: UserState, action) => ({
    ...state,
    marloUser: state.marloUser && withStep(state.marloUser, action),
    confirmedUser: state.confirmedUser && withStep(state.confirmedUser, action),
  })),
  on(actions.CancelUserDeletionSuccess, takeUser),
  on(actions.DeleteUserSuccess, takeUser),
  on(actions.ExternalAuthProviderSuccess, (state: UserState, { config }) => ({
    ...state,
    externalAuthFlowConfig: config,
  })),
  on(actions.ResetExternalAuthConfig, (state: UserState) => ({ ...state, externalAuthFlowConfig: null })),
  on(actions.SetNylasImportedEmail, (state: UserState, { email }) => ({ ...state, nylasImportedEmail: email })),
);
