/*
 * Chooses the legal links to show for a user. The addresses are empty until `setUrls` is called,
 * and as plain fields they don't follow the user: another user needs another call.
 */
import { Directive, booleanAttribute, inject, input } from '@angular/core';
import { MarloUser } from '../../classes/user/marlo-user';
import { PRODUCT_LEGAL_LINKS } from '../../constants/legal-links';

/** The terms and the privacy policy that hold for a user: their firm's own, else the product's. */
@Directive()
export abstract class LegalLinksBaseComponent {
  readonly terms = input(true, { transform: booleanAttribute });
  readonly privacy = input(true, { transform: booleanAttribute });
  readonly size = input<'small' | 'normal' | 'large'>('normal');

  private readonly baseTermsURL = inject(PRODUCT_LEGAL_LINKS).termsUrl;
  private readonly basePrivacyURL = inject(PRODUCT_LEGAL_LINKS).privacyUrl;

  protected termsURL = '';
  protected privacyURL = '';

  setUrls(user: MarloUser): void {
    const { termsURL, privacyURL } = user.getPartnerMLM();
    // Each link falls back by itself, so a firm with only its own terms is shown with the
    // product's privacy policy.
    this.termsURL = termsURL || this.baseTermsURL;
    this.privacyURL = privacyURL || this.basePrivacyURL;
  }
}
