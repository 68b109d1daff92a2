import { ActionReducer } from '@ngrx/store';
import { typeOf } from '../actions/action';
import { OnboardingActionTypes } from '../actions/onboarding.actions';
import { LoginSuccess, LogoutSuccess } from '../actions/user.actions';
import { Tree } from './storage-sync';

const LOGOUT_SUCCESS_TYPE = typeOf(LogoutSuccess);
const SIGN_IN_TYPES: readonly string[] = [typeOf(LoginSuccess), OnboardingActionTypes.CREATE_ACCOUNT_SUCCESS];

/** A sign-out empties every slice; a sign-in keeps nothing but the user, whoever was here before. */
export function clearCoreStateMetaReducer(reducer: ActionReducer<Tree>): ActionReducer<Tree> {
  return (state, action) => {
    if (action.type === LOGOUT_SUCCESS_TYPE) {
      state = undefined;
    } else if (state && SIGN_IN_TYPES.includes(action.type)) {
      state = { user: state['user'] };
    }
    return reducer(state, action);
  };
}
