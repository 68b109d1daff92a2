/** The settings of one build flavour. */
export interface Environment {
  production: boolean;
  API: string;
  /** Hosts that receive the session's token. */
  JWT_WHITELISTED_DOMAINS: readonly string[];
  SEGMENT_KEY: string;
  SENTRY_URL: string;
  SENTRY_ENVIRONMENT: string;
  ONESIGNAL_APP_ID?: string;
  GOOGLE_PROJECT_ID?: string;
  INTERCOM_APP_ID?: string;
  /** Without it, addresses are typed in. */
  GOOGLE_PLACES_KEY?: string;
  GOOGLE_MAPS_KEY?: string;
  OPENWEATHER_API_KEY: string;
  KAKAO_KEY: string;
  BASE_URL_MOBILE: string;
  BASE_URL_WEB: string;
  NYLAS_RETURN_URL: string;
  CONNECT_AUTH_RETURN_URL: string;
  AUTH_BASE_URL?: string;
  AUTH_CLIENT_ID?: string;
  AUTH_RETURN_URL?: string;
  BROWSER_AUTH_RETURN_URL?: string;
  AUTH_PROVIDER?: string;
  /** Whom Corbell's provider signs in, in a build that is not for production. */
  CORBELL_TEST_USER_ID?: string;
  /** Serves in place of every back office's own sign-in page. */
  BACK_OFFICE_STAND_IN?: string;
  /** Serves a browser in place of the phone's address book. */
  PHONEBOOK_STAND_IN?: string;
  /** The styles of the identity provider's sign-in widget. */
  AUTH_STYLESHEET_URL?: string;
  /** These four are the web app's alone. */
  GOOGLE_CLIENT_ID?: string;
  FACEBOOK_CLIENT_ID?: string;
  APP_CUES_ACCOUNT?: string;
  CIRCLE_SHA1?: string;
  CONTENT_VIEWER_HOST: string;
  PRODUCT_SITE_URL: string;
  VIDEO_HOST_URL: string;
  /** How the links to the support chat's articles begin. Without it, they open in the browser. */
  HELP_ARTICLES_URL?: string;
  /** In place of the public weather service. */
  WEATHER_HOST_URL?: string;
}
