import { Action } from '@ngrx/store';
import { AccountCollision } from '../../classes/user/account-collision';
import { AuthConfigBase, ExternalAuthPayload } from '../../classes/user/auth-config';
import { MarloUser } from '../../classes/user/marlo-user';
import { AuthenticationMethod, AuthenticationProvider } from '../../constants/authentication';

export const LOGIN = '[USER] LOGIN';
export const LOGIN_PARTNER = '[USER] LOGIN_PARTNER';
export const LOGIN_EXTERNAL_AUTH_PROVIDER = '[USER] LOGIN_EXTERNAL_AUTH_PROVIDER';
export const LOGIN_JWT = '[USER] LOGIN_JWT';
export const LOGIN_SUCCESS = '[USER] LOGIN_SUCCESS';
export const LOGIN_ERROR = '[USER] LOGIN_ERROR';
export const ACCOUNT_RESET = '[USER] ACCOUNT_RESET';
export const RESET_LOGIN_ERROR = '[USER] RESET_LOGIN_ERROR';
export const RESET_ACCOUNT_COLLISION = '[USER] RESET_ACCOUNT_COLLISION';
export const SIGNUP_SUCCESS = '[USER] SIGNUP_SUCCESS';
export const SIGNUP_ACCOUNT_COLLISION = '[USER] SIGNUP_ACCOUNT_COLLISION';
export const GET_USER = '[USER] GET_USER';
export const GET_USER_SUCCESS = '[USER] GET_USER_SUCCESS';
export const GET_USER_ERROR = '[USER] GET_USER_ERROR';
export const UPDATE_USER = '[USER] UPDATE_USER';
export const UPDATE_USER_SUCCESS = '[USER] UPDATE_USER_SUCCESS';
export const UPDATE_USER_ERROR = '[USER] UPDATE_USER_ERROR';
export const UPDATE_USER_LOCALE = '[USER] UPDATE_USER_LOCALE';
export const DELETE_USER = '[USER] DELETE_USER';
export const DELETE_USER_SUCCESS = '[USER] DELETE_USER_SUCCESS';
export const DELETE_USER_ERROR = '[USER] DELETE_USER_ERROR';
export const CANCEL_USER_DELETION = '[USER] CANCEL_USER_DELETION';
export const CANCEL_USER_DELETION_SUCCESS = '[USER] CANCEL_USER_DELETION_SUCCESS';
export const CANCEL_USER_DELETION_ERROR = '[USER] CANCEL_USER_DELETION_ERROR';
export const IDENTIFY_USER = '[USER] IDENTIFY_USER';
export const IDENTIFY_USER_SUCCESS = '[USER] IDENTIFY_USER_SUCCESS';
export const EXTERNAL_AUTH_PROVIDER = '[USER] EXTERNAL_AUTH_PROVIDER';
export const EXTERNAL_AUTH_PROVIDER_SUCCESS = '[USER] EXTERNAL_AUTH_PROVIDER_SUCCESS';
export const RESET_EXTERNAL_AUTH_CONFIG = '[USER] RESET_EXTERNAL_AUTH_CONFIG';
export const SET_NYLAS_IMPORTED_EMAIL = '[USER] SET_NYLAS_IMPORTED_EMAIL';
export const UPDATE_USER_PROFILE_IMAGE = '[USER] UPDATE_USER_PROFILE_IMAGE';
export const USE_SUGGESTED_TAG = '[USER] USE_SUGGESTED_TAG';
export const LOGOUT = 'LOGOUT';
export const LOGOUT_SUCCESS = 'LOGOUT_SUCCESS';

export class Login implements Action {
  readonly type = LOGIN;
  constructor(readonly credentials: { email: string; password: string }) {}
}

export class LoginPartner implements Action {
  readonly type = LOGIN_PARTNER;
  constructor(readonly credentials: { email: string; password: string }) {}
}

export class LoginExternalAuthProvider implements Action {
  readonly type = LOGIN_EXTERNAL_AUTH_PROVIDER;
  constructor(
    readonly payload: ExternalAuthPayload,
    readonly authProvider: AuthenticationProvider,
    readonly method: AuthenticationMethod,
  ) {}
}

export class LoginJwt implements Action {
  readonly type = LOGIN_JWT;
  constructor(readonly jwt: string) {}
}

export class LoginSuccess implements Action {
  readonly type = LOGIN_SUCCESS;
  constructor(readonly marloUser: MarloUser) {}
}

export class LoginError implements Action {
  readonly type = LOGIN_ERROR;
  constructor(readonly error: unknown) {}
}

export class AccountReset implements Action {
  readonly type = ACCOUNT_RESET;
  constructor(
    readonly email: string,
    readonly password: string,
  ) {}
}

export class ResetLoginError implements Action {
  readonly type = RESET_LOGIN_ERROR;
}

export class ResetAccountCollision implements Action {
  readonly type = RESET_ACCOUNT_COLLISION;
}

export class SignupSuccess implements Action {
  readonly type = SIGNUP_SUCCESS;
  constructor(readonly marloUser: MarloUser) {}
}

export class SignupAccountCollision implements Action {
  readonly type = SIGNUP_ACCOUNT_COLLISION;
  constructor(readonly accountCollision: AccountCollision) {}
}

/** Makes a tag the user's most recent one. The back end learns of it with the next save of the user. */
export class UseSuggestedTag implements Action {
  readonly type = USE_SUGGESTED_TAG;
  constructor(readonly tag: string) {}
}

export class GetUser implements Action {
  readonly type = GET_USER;
}

export class GetUserSuccess implements Action {
  readonly type = GET_USER_SUCCESS;
  constructor(readonly marloUser: MarloUser | null) {}
}

export class GetUserError implements Action {
  readonly type = GET_USER_ERROR;
  constructor(readonly error: unknown) {}
}

export class UpdateUser implements Action {
  readonly type = UPDATE_USER;
  constructor(readonly marloUser: MarloUser) {}
}

export class UpdateUserSuccess implements Action {
  readonly type = UPDATE_USER_SUCCESS;
  constructor(readonly marloUser: MarloUser) {}
}

export class UpdateUserError implements Action {
  readonly type = UPDATE_USER_ERROR;
  constructor(readonly error: unknown) {}
}

export class UpdateUserLocale implements Action {
  readonly type = UPDATE_USER_LOCALE;
  constructor(readonly locale: string) {}
}

export class DeleteUser implements Action {
  readonly type = DELETE_USER;
  constructor(readonly marloUser: MarloUser) {}
}

export class DeleteUserSuccess implements Action {
  readonly type = DELETE_USER_SUCCESS;
  constructor(readonly marloUser: MarloUser) {}
}

export class DeleteUserError implements Action {
  readonly type = DELETE_USER_ERROR;
  constructor(readonly error: unknown) {}
}

export class CancelUserDeletion implements Action {
  readonly type = CANCEL_USER_DELETION;
  constructor(readonly marloUser: MarloUser) {}
}

export class CancelUserDeletionSuccess implements Action {
  readonly type = CANCEL_USER_DELETION_SUCCESS;
  constructor(readonly marloUser: MarloUser) {}
}

export class CancelUserDeletionError implements Action {
  readonly type = CANCEL_USER_DELETION_ERROR;
  constructor(readonly error: unknown) {}
}

export class IdentifyUser implements Action {
  readonly type = IDENTIFY_USER;
}

export class IdentifyUserSuccess implements Action {
  readonly type = IDENTIFY_USER_SUCCESS;
  constructor(
    readonly marloUser?: MarloUser | null,
    readonly additionAttrs?: Record<string, unknown>,
  ) {}
}

export class ExternalAuthProvider implements Action {
  readonly type = EXTERNAL_AUTH_PROVIDER;
  constructor(readonly authProvider: AuthenticationProvider) {}
}

export class ExternalAuthProviderSuccess implements Action {
  readonly type = EXTERNAL_AUTH_PROVIDER_SUCCESS;
  constructor(readonly config: AuthConfigBase | null) {}
}

export class ResetExternalAuthConfig implements Action {
  readonly type = RESET_EXTERNAL_AUTH_CONFIG;
}

export class SetNylasImportedEmail implements Action {
  readonly type = SET_NYLAS_IMPORTED_EMAIL;
  constructor(readonly email: string) {}
}

export class UpdateUserProfileImage implements Action {
  readonly type = UPDATE_USER_PROFILE_IMAGE;
  constructor(readonly image: Blob) {}
}

export class Logout implements Action {
  readonly type = LOGOUT;
}

/** The session has ended; every slice starts over. */
export class LogoutSuccess implements Action {
  readonly type = LOGOUT_SUCCESS;
}
