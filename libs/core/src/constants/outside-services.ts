import { InjectionToken } from '@angular/core';

/** The ids under which outside services know the app. A service without one stays off. */
export interface OutsideServices {
  ONESIGNAL_APP_ID?: string;
  /** A phone's shell holds it too, with keys of its own. */
  INTERCOM_APP_ID?: string;
  /** How the links to the support chat's articles begin; the article's id follows. */
  HELP_ARTICLES_URL?: string;
  GOOGLE_PLACES_KEY?: string;
  /** The address of a made-up address book, for a browser. */
  PHONEBOOK_STAND_IN?: string;
}

export const OUTSIDE_SERVICES = new InjectionToken<OutsideServices>('OUTSIDE_SERVICES', { factory: () => ({}) });

/** The video host's address, with its scheme: inside a phone's web view the page's own is of no use. */
export const VIDEO_HOST_URL = new InjectionToken<string>('VIDEO_HOST_URL');

/** The product's public web site, which holds its legal pages. */
export const PRODUCT_SITE_URL = new InjectionToken<string>('PRODUCT_SITE_URL', { factory: () => '' });

/** The weather service's address, where a build has another than the public one. */
export const WEATHER_HOST_URL = new InjectionToken<string | undefined>('WEATHER_HOST_URL', {
  factory: () => undefined,
});
