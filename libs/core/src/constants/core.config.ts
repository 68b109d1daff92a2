import { InjectionToken, Provider } from '@angular/core';

/** Scheme and host of the back end, without a trailing slash; empty where it serves the app itself. */
export const API = new InjectionToken<string>('API');
/** Base of the app's own links: its URL scheme and identifier. */
export const BASE_URL_MOBILE = new InjectionToken<string>('BASE_URL_MOBILE');
export const BASE_URL_WEB = new InjectionToken<string>('BASE_URL_WEB');
export const OPENWEATHERKEY = new InjectionToken<string>('OPENWEATHERKEY');
export const CONTENT_VIEWER_HOST = new InjectionToken<string>('CONTENT_VIEWER_HOST');
export const NYLAS_RETURN_URL = new InjectionToken<string>('NYLAS_RETURN_URL');
export const KAKAO_KEY = new InjectionToken<string>('KAKAO_KEY');

/** Where a firm's back office returns to after it has been connected. */
export const CONNECT_AUTH_RETURN_URL = new InjectionToken<string>('CONNECT_AUTH_RETURN_URL');
export const AUTH_BASE_URL = new InjectionToken<string>('AUTH_BASE_URL');
export const AUTH_CLIENT_ID = new InjectionToken<string>('AUTH_CLIENT_ID');
export const AUTH_RETURN_URL = new InjectionToken<string>('AUTH_RETURN_URL');
/** Used instead of an app-scheme return URL when the app runs in a browser. */
export const BROWSER_AUTH_RETURN_URL = new InjectionToken<string>('BROWSER_AUTH_RETURN_URL');
export const AUTH_PROVIDER = new InjectionToken<string>('AUTH_PROVIDER');
/** Whom Corbell's provider is asked to sign in; nobody in production. */
export const CORBELL_TEST_USER_ID = new InjectionToken<string>('CORBELL_TEST_USER_ID', { factory: () => '' });
/** A page that serves in place of every back office's own sign-in, where those cannot be reached. */
export const BACK_OFFICE_STAND_IN = new InjectionToken<string>('BACK_OFFICE_STAND_IN', { factory: () => '' });

const authProviderTokens = {
  CONNECT_AUTH_RETURN_URL,
  AUTH_BASE_URL,
  AUTH_CLIENT_ID,
  AUTH_RETURN_URL,
  BROWSER_AUTH_RETURN_URL,
  AUTH_PROVIDER,
};

export type AuthProviderConfig = Partial<Record<keyof typeof authProviderTokens, string>>;

export const AuthProviderConfigKeys = Object.keys(authProviderTokens) as (keyof typeof authProviderTokens)[];

export function authenticationProviders(config: AuthProviderConfig): Provider[] {
  return AuthProviderConfigKeys.map(key => ({ provide: authProviderTokens[key], useValue: config[key] ?? '' }));
}
