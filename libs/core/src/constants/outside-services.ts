import { InjectionToken } from '@angular/core';

/** The ids under which outside services know the app. A service without one stays off. */
export interface OutsideServices {
  ONESIGNAL_APP_ID?: string;
  /** For a browser; a phone's shell holds its own keys. */
  INTERCOM_APP_ID?: string;
}

export const OUTSIDE_SERVICES = new InjectionToken<OutsideServices>('OUTSIDE_SERVICES', { factory: () => ({}) });
