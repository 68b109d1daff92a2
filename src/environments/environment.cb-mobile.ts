/*
 * Defines the settings of a development build as one constant, with the back end on port 8000 of a
 * local machine. Optional settings that are not named here, such as BROWSER_AUTH_RETURN_URL, are
 * undefined for whoever reads them.
 */
import { Environment } from './environment';

/**
 * Stands in BASE_URL_MOBILE and begins two return addresses, for the sign-in and for the import of
 * e-mail contacts. The scheme is the app's own, so a phone can only come back to an app that has
 * registered it.
 */
const appUrl = 'corbell://com.corbell.marlo';

/** Corbell's edition, in development. Its sign-in takes its test user from here. */
export const environment: Environment = {
  production: false,
  API: 'http://0.0.0.0:8000',
  JWT_WHITELISTED_DOMAINS: [
    '0.0.0.0:8000',
    'localhost:8100',
    'localhost:8300',
    '127.0.0.1',
    // developers' machines, as a phone on their network reaches them
    '192.168.0.2:8000',
    '192.168.0.3:8000',
    '192.168.1.2:8000',
    '192.168.1.3:8000',
    '10.0.2.2:8000',
  ],
  SEGMENT_KEY: '',
  SENTRY_URL: '',
  SENTRY_ENVIRONMENT: 'DEVELOP',
  ONESIGNAL_APP_ID: '',
  GOOGLE_PROJECT_ID: '',
  OPENWEATHER_API_KEY: '',
  KAKAO_KEY: '',
  BASE_URL_MOBILE: appUrl,
  BASE_URL_WEB: 'http://localhost:5600',
  NYLAS_RETURN_URL: `${appUrl}/app/contacts/email-contacts-importing`,
  CONNECT_AUTH_RETURN_URL: '',
  AUTH_BASE_URL: 'https://login.staging.corbell.example/connect/authorize',
  AUTH_CLIENT_ID: 'marlo',
  AUTH_RETURN_URL: `${appUrl}/login`,
  AUTH_PROVIDER: 'corbell',
  CORBELL_TEST_USER_ID: '',
  CONTENT_VIEWER_HOST: 'view.marlo.corbell.example',
  PRODUCT_SITE_URL: 'https://marlo.example',
  VIDEO_HOST_URL: 'https://video.marlo.example',
};
