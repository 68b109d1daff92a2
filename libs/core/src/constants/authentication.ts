export enum AuthenticationProvider {
  Ylvane = 'ylvane',
  Gigya = 'gigya',
  Okta = 'okta',
  /** The product's own e-mail and password. */
  Marlo = 'marlo',
  Corbell = 'corbell',
  Rosmere = 'rosmere',
}

export enum AuthenticationMethod {
  AuthCode = 'auth_code',
  Auto = 'auto',
  JWT = 'jwt',
  SAML = 'saml',
}

export enum LoginErrorCode {
  AccountVerification = 'account_verification',
  Generic = 'generic',
  InvalidCredentials = 'login.message.error',
  InvalidToken = 'invalid_token',
  ValidationCode = 'validation_code',
  Unknown = 'unknown',
  UserNotInBeta = 'user_not_in_beta',
}

/** Names under which the web view's local storage holds the session. */
export const TOKEN_KEY = 'marlo_token';
export const TOKEN_OWNER_KEY = 'marlo_token_owner';
/** The same, and all that a sign-out leaves. */
export const LAST_OWNER_KEY = 'marlo_last_owner';
/** How that user left each report. */
export const REPORT_SETTINGS_KEY = 'marlo_report_settings';
export const AUTH_STATE_KEY = 'marlo_auth_state';
export const RETURN_URL_KEY = 'marlo_return_url';
/** Set by a sign-out until the analytics service has forgotten the user. */
export const FORGET_USER_KEY = 'marlo_forget_user';
/** Set while the user is away to let the app read an e-mail account. */
export const EMAIL_CONSENT_KEY = 'marlo_email_consent';

/** URL schemes of the product's four mobile editions. */
export const APP_URL_SCHEMES: readonly string[] = ['marlo', 'aubrel', 'crest', 'corbell'];
