import { Environment } from './environment';

const { origin, host, protocol } = location;

/** The back end's `/__provider/<name>` chooses how this browser signs in. */
const provider = /(?:^|; )marlo_provider=(\w+)/.exec(document.cookie)?.[1] ?? 'okta';
const PROVIDER_PATHS: Record<string, string> = { corbell: '/oauth2/corbell', gigya: '/oauth2/gigya/login/mobile' };

/** The build against the back end that serves it, on the developer's own machine. */
export const environment: Environment = {
  production: true,
  API: '',
  JWT_WHITELISTED_DOMAINS: [host],
  SEGMENT_KEY: '',
  // a test may set this cookie, to read what the error tracker would be told
  SENTRY_URL: document.cookie.includes('marlo_errors') ? `${protocol}//key@${host}/1` : '',
  SENTRY_ENVIRONMENT: 'DEVELOP',
  OPENWEATHER_API_KEY: '',
  KAKAO_KEY: '',
  ONESIGNAL_APP_ID: 'local',
  // in a browser its script would be fetched
  INTERCOM_APP_ID: 'Capacitor' in window ? 'local' : undefined,
  BASE_URL_MOBILE: 'aubrel://com.aubrel.marlo',
  BASE_URL_WEB: origin,
  NYLAS_RETURN_URL: `${origin}/app/contacts/email-contacts-importing`,
  CONNECT_AUTH_RETURN_URL: `${origin}/connect`,
  AUTH_BASE_URL: origin + (PROVIDER_PATHS[provider] ?? ''),
  AUTH_CLIENT_ID: 'marlo',
  AUTH_RETURN_URL: 'aubrel://com.aubrel.marlo/login/okta',
  BROWSER_AUTH_RETURN_URL: `${origin}/login`,
  AUTH_PROVIDER: provider,
  BACK_OFFICE_STAND_IN: `${origin}/oauth2/back-office`,
  PHONEBOOK_STAND_IN: document.cookie.includes('marlo_phonebook=none') ? undefined : `${origin}/__phonebook`,
  CONTENT_VIEWER_HOST: host,
  PRODUCT_SITE_URL: `${origin}/media/agreements`,
  VIDEO_HOST_URL: origin,
  HELP_ARTICLES_URL: 'https://help.marlo.example/en/articles/',
  WEATHER_HOST_URL: origin,
};
