/*
 * Decides what is left of the state when the user changes, before the wrapped reducer sees the
 * action. A sign-out, or an answer with another user's pk, hands the reducer undefined, so that
 * slices begin from their initial state; any other sign-in hands it the user slice alone. The
 * action is passed on in every case, so the reducer can still take in the new user.
 */
import { Action, ActionReducer } from '@ngrx/store';
import { typeOf } from '../actions/action';
import { OnboardingActionTypes } from '../actions/onboarding.actions';
import {
  CancelUserDeletionSuccess,
  GetUserSuccess,
  LoginSuccess,
  LogoutSuccess,
  UpdateUserSuccess,
} from '../actions/user.actions';
import { UserState } from '../reducers/user.reducer';
import { Tree } from './storage-sync';

const LOGOUT_SUCCESS_TYPE = typeOf(LogoutSuccess);
const SIGN_IN_TYPES: readonly string[] = [typeOf(LoginSuccess), OnboardingActionTypes.CREATE_ACCOUNT_SUCCESS];

/** The back end's answers that bring the user's record. */
export const USER_ANSWER_TYPES: readonly string[] = [
  typeOf(GetUserSuccess),
  typeOf(UpdateUserSuccess),
  typeOf(CancelUserDeletionSuccess),
];

/** A sign-out empties every slice; a sign-in keeps nothing but the user, whoever was here before. */
export function clearCoreStateMetaReducer(reducer: ActionReducer<Tree>): ActionReducer<Tree> {
  return (state, action) => {
    // This has to be asked first: a sign-in of another user fits both branches, and the second
    // would keep the former user's slice.
    if (action.type === LOGOUT_SUCCESS_TYPE || bringsOtherUser(state, action)) {
      state = undefined;
    } else if (state && SIGN_IN_TYPES.includes(action.type)) {
      state = { user: state['user'] };
    }
    return reducer(state, action);
  };
}

function bringsOtherUser(state: Tree | undefined, action: Action): boolean {
  const former = (state?.['user'] as UserState | undefined)?.marloUser;
  const { marloUser } = action as Partial<GetUserSuccess>;
  const isAnswer = USER_ANSWER_TYPES.includes(action.type) || SIGN_IN_TYPES.includes(action.type);
  // After pk 1, an answer with pk 2 brings another user and one with pk 1 does not. Without a
  // former user, or without a pk in the answer, the state is not emptied.
  return isAnswer && !!former && !!marloUser?.pk && marloUser.pk !== former.pk;
}
