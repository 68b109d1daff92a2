/*
 * Gives the addresses of the terms page and the privacy policy, both built from the injected
 * PRODUCT_SITE_URL.
 */
import { InjectionToken, inject } from '@angular/core';
import { PRODUCT_SITE_URL } from './outside-services';

export const PRODUCT_LEGAL_LINKS = new InjectionToken('PRODUCT_LEGAL_LINKS', {
  factory: () => {
    const site = inject(PRODUCT_SITE_URL);
    return { termsUrl: `${site}/terms.html`, privacyUrl: `${site}/privacy-policy.html` };
  },
});
