/*
 * Defines the production settings that the aubrel-mobile environment exports again, from where
 * main.ts takes them. There are two ways back from the sign-in: AUTH_RETURN_URL starts with the
 * app's scheme, and BROWSER_AUTH_RETURN_URL with the web address.
 */
import { Environment } from './environment';

/**
 * The import of e-mail contacts returns here too, so a change moves it along with the sign-in.
 */
const appUrl = 'aubrel://com.aubrel.marlo';
/**
 * Begins the browser's return address; the API and the token's hosts are written out separately
 * and do not follow it.
 */
const webUrl = 'https://marlo.aubrel.example';

/** The firm's app, in production. Keys are empty until a release sets them. */
export const environment: Environment = {
  production: true,
  API: 'https://api.marlo.aubrel.example',
  JWT_WHITELISTED_DOMAINS: ['api.marlo.aubrel.example'],
  SEGMENT_KEY: '',
  SENTRY_URL: '',
  SENTRY_ENVIRONMENT: 'PRODUCTION',
  ONESIGNAL_APP_ID: '',
  GOOGLE_PROJECT_ID: '',
  INTERCOM_APP_ID: '',
  GOOGLE_PLACES_KEY: '',
  GOOGLE_MAPS_KEY: '',
  OPENWEATHER_API_KEY: '',
  KAKAO_KEY: '',
  BASE_URL_MOBILE: appUrl,
  BASE_URL_WEB: webUrl,
  NYLAS_RETURN_URL: `${appUrl}/app/contacts/email-contacts-importing`,
  CONNECT_AUTH_RETURN_URL: '',
  AUTH_BASE_URL: 'https://login.aubrel.example',
  AUTH_CLIENT_ID: 'marlo',
  AUTH_RETURN_URL: `${appUrl}/login/okta`,
  BROWSER_AUTH_RETURN_URL: `${webUrl}/login`,
  AUTH_PROVIDER: 'okta',
  AUTH_STYLESHEET_URL: 'https://global.oktacdn.com/okta-signin-widget/5.7.3/css/okta-sign-in.min.css',
  CONTENT_VIEWER_HOST: 'view.marlo.aubrel.example',
  PRODUCT_SITE_URL: 'https://marlo.example',
  VIDEO_HOST_URL: 'https://video.marlo.example',
  HELP_ARTICLES_URL: 'https://help.marlo.example/en/articles/',
};
