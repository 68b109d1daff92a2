/*
 * Holds the signed-in user along with what the app has yet to save for them. Logins, reloads and
 * successful saves all end in takeUser, which stores the user and works out again which steps and
 * tags are still unsaved. Saves form a queue in pendingChanges: startSave adds to its end and
 * endSave takes from its front. Login errors, account collisions and the external login settings
 * are kept beside it, with handlers to reset them.
 */
import { AccountCollision } from '../../classes/user/account-collision';
import { AuthConfigBase } from '../../classes/user/auth-config';
import { MarloUser } from '../../classes/user/marlo-user';
import { Values, asOriginal, changesOf } from '../../classes/record';
import { withLatestTags } from '../../services/session/recent-tags';
import {
  CreateAccount,
  CreateAccountWithPartnerMLM,
  SaveOnboardingStep,
  SignupForm,
} from '../actions/onboarding.actions';
import * as actions from '../actions/user.actions';
import { createSliceReducer, on } from '../slice-reducer';
import { UserRecordState, stepsMissingIn, tagsMissingIn } from '../changes/user-changes';

export interface UserState extends UserRecordState {
  isAuthenticated: boolean;
  loading: boolean;
  /**
   * Set from the phone's clock, in milliseconds, when a user is taken over.
   */
  lastUpdated: number | null;
  loginError: unknown;
  accountCollision: AccountCollision | null;
  externalAuthFlowConfig: AuthConfigBase | null;
  nylasImportedEmail: string | null;
}

export const initialUserState: UserState = {
  marloUser: null,
  pendingChanges: [],
  unsavedSteps: {},
  unsavedTags: [],
  typedName: null,
  isAuthenticated: false,
  loading: false,
  lastUpdated: null,
  loginError: null,
  accountCollision: null,
  externalAuthFlowConfig: null,
  nylasImportedEmail: null,
};

/** The store is written to the phone: the back-office password never enters it. */
function withoutPassword<T extends Values<MarloUser>>(user: T): T {
  // The test is for the key and not its value, so a password that is null or undefined is taken
  // out as well.
  if (!('partner_system_password' in user)) {
    return user;
  }
  // A spread would lose the prototype and with it the class's methods. Copying first also leaves
  // the object in the action unchanged by the delete below.
  const copy = Object.assign(Object.create(Object.getPrototypeOf(user) as object) as T, user);
  delete copy.partner_system_password;
  return copy;
}

/**
 * Takes null too: marloUser is then null and isAuthenticated false. It does not touch
 * pendingChanges, so saves still under way stay in the queue.
 */
function takeUser(state: UserState, { marloUser }: { marloUser: MarloUser | null }): UserState {
  return {
    ...state,
    marloUser: marloUser && asOriginal(withoutPassword(marloUser)),
    unsavedSteps: stepsMissingIn(marloUser, state.unsavedSteps),
    unsavedTags: tagsMissingIn(marloUser, state.unsavedTags),
    isAuthenticated: !!marloUser,
    loading: false,
    lastUpdated: Date.now(),
    loginError: null,
  };
}

/**
 * Picks its three fields by name, so a password that comes along in the payload stays out of the
 * state.
 */
function noteName(state: UserState, { email, firstName, lastName }: Omit<SignupForm, 'password'>): UserState {
  return { ...state, typedName: { email, first_name: firstName, last_name: lastName } };
}

/**
 * Every save needs an entry, even one without changes to show, because endSave counts by position.
 */
function startSave(state: UserState, changes: Values<MarloUser>): UserState {
  return { ...state, pendingChanges: [...state.pendingChanges, changes] };
}

/** Saves are answered in their order. */
function endSave(state: UserState): UserState {
  // Takes off the oldest entry, whether the save succeeded or failed: [A, B] becomes [B] after the
  // first answer. An empty queue stays empty.
  return { ...state, pendingChanges: state.pendingChanges.slice(1) };
}

/**
 * Login and signup empty the queue, the steps and the tags before takeUser runs, so nothing left
 * by an earlier user passes to the new one; GetUserSuccess keeps them. A failed GetUser just ends
 * loading, and the user stays signed in. A new profile image queues an empty change to hold its
 * place, or its answer would remove another save's entry. UpdateUserSuccess ends its save first
 * and then takes the user, so no state shows the new user with the finished change still pending.
 */
export const userReducer = createSliceReducer(
  initialUserState,
  on(
    [actions.Login, actions.LoginPartner, actions.LoginExternalAuthProvider, actions.LoginJwt, actions.AccountReset],
    (state: UserState) => ({ ...state, loading: true, loginError: null }),
  ),
  on([actions.LoginSuccess, actions.SignupSuccess], (state: UserState) => ({
    ...state,
    pendingChanges: [],
    unsavedSteps: {},
    unsavedTags: [],
  })),
  on([actions.LoginSuccess, actions.SignupSuccess], takeUser),
  on(CreateAccount, (state: UserState, { payload }) => noteName(state, payload)),
  on(CreateAccountWithPartnerMLM, noteName),
  on(actions.GetUser, (state: UserState) => ({ ...state, loading: true })),
  on([actions.GetUserSuccess, actions.DeleteUserSuccess, actions.CancelUserDeletionSuccess], takeUser),
  on(actions.GetUserError, (state: UserState) => ({ ...state, loading: false })),
  on(actions.LoginError, (state: UserState, { error }) => ({ ...state, loading: false, loginError: error })),
  on(actions.ResetLoginError, (state: UserState) => ({ ...state, loginError: null })),
  on(actions.SignupAccountCollision, (state: UserState, { accountCollision }) => ({ ...state, accountCollision })),
  on(actions.ResetAccountCollision, (state: UserState) => ({ ...state, accountCollision: null })),
  on(actions.UpdateUser, (state: UserState, { marloUser }) => startSave(state, withoutPassword(changesOf(marloUser)))),
  on(actions.UpdateUserLocale, (state: UserState, { locale }) => startSave(state, { locale })),
  on(actions.UpdateUserProfileImage, (state: UserState) => startSave(state, {})),
  on(actions.UpdateUserSuccess, (state: UserState, action) => takeUser(endSave(state), action)),
  on(actions.UpdateUserError, endSave),
  on(SaveOnboardingStep, (state: UserState, { step, isComplete }) => ({
    ...state,
    unsavedSteps: { ...state.unsavedSteps, [step]: isComplete },
  })),
  on(actions.UseSuggestedTag, (state: UserState, { tag }) => ({
    ...state,
    unsavedTags: withLatestTags(state.unsavedTags, [tag]),
  })),
  on(actions.ExternalAuthProviderSuccess, (state: UserState, { config }) => ({
    ...state,
    externalAuthFlowConfig: config,
  })),
  on(actions.ResetExternalAuthConfig, (state: UserState) => ({ ...state, externalAuthFlowConfig: null })),
  on(actions.SetNylasImportedEmail, (state: UserState, { email }) => ({ ...state, nylasImportedEmail: email })),
);
