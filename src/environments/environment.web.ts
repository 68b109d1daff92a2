/*
 * Defines the settings of the web app's development build as one constant. It names no AUTH_
 * settings, which the interface leaves optional, but does set the four that are the web app's
 * alone.
 */
import { Environment } from './environment';

/**
 * Begins both return addresses. The same host and port stand in JWT_WHITELISTED_DOMAINS as a text
 * of their own, so a new port has to be entered there as well.
 */
const webUrl = 'http://localhost:5555';

/** The product's web app, in development. The translations take their mode from here. */
export const environment: Environment = {
  production: false,
  API: 'http://0.0.0.0:8000',
  JWT_WHITELISTED_DOMAINS: [
    '0.0.0.0:8000',
    'api.staging.marlo.example',
    'api.marlo.example',
    'localhost:8100',
    'localhost:5555',
    '127.0.0.1',
    'api.develop.marlo.example',
  ],
  SEGMENT_KEY: '',
  SENTRY_URL: '',
  SENTRY_ENVIRONMENT: 'DEVELOP',
  OPENWEATHER_API_KEY: '',
  KAKAO_KEY: '',
  BASE_URL_MOBILE: 'marlo://app.marlo.example',
  BASE_URL_WEB: webUrl,
  NYLAS_RETURN_URL: `${webUrl}/app/contacts/email-contacts-importing`,
  CONNECT_AUTH_RETURN_URL: `${webUrl}/onboarding/connect/oauth`,
  CONTENT_VIEWER_HOST: 'view.marlo.example',
  PRODUCT_SITE_URL: 'https://marlo.example',
  VIDEO_HOST_URL: 'https://video.marlo.example',
  GOOGLE_CLIENT_ID: '',
  FACEBOOK_CLIENT_ID: '',
  APP_CUES_ACCOUNT: '',
  CIRCLE_SHA1: 'development',
};
