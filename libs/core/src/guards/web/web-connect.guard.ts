/*
 * Applies the inherited firm and back office check, with the web's own page.
 */
import { Injectable } from '@angular/core';
import { MobilePartnerCheckGuard } from '../mobile-partner-check.guard';

@Injectable({ providedIn: 'root' })
export class WebConnectGuard extends MobilePartnerCheckGuard {
  protected override readonly connectPage = '/onboarding';
}
