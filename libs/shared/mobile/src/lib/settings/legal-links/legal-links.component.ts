/*
 * Shows links to the terms and the privacy policy that apply to the signed-in user. The
 * constructor hands each user to the inherited setUrls, the inherited terms and privacy signals
 * decide which buttons appear, and a tap opens the matching inherited address.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { LegalLinksBaseComponent } from '@marlo/core/components/settings/legal-links.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { OpenLinksService } from '@marlo/core/services/navigation/open-links.service';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { filter } from 'rxjs';

@Component({
  selector: 'legal-links',
  imports: [TranslationRootModule],
  template: `
    @if (terms()) {
      <button type="button" role="link" (click)="openTerms()">{{ 'terms_of_service' | transloco }}</button>
    }
    @if (terms() && privacy()) {
      <span class="bullet">&ngsp;</span>
    }
    @if (privacy()) {
      <button type="button" role="link" (click)="openPrivacy()">{{ 'privacy_policy' | transloco }}</button>
    }
  `,
  styleUrl: './legal-links.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[class]': 'size()' },
})
export class LegalLinksComponent extends LegalLinksBaseComponent {
  private readonly openLinksService = inject(OpenLinksService);

  constructor() {
    super();
    // The filter drops an empty user, so setUrls runs only with a real one, and again for each
    // later emission. Without an argument takeUntilDestroyed needs an injection context, so this
    // has to stay in the constructor; it ends the subscription with the component.
    inject(UserFacade)
      .marloUser$.pipe(filter(Boolean), takeUntilDestroyed())
      .subscribe(user => this.setUrls(user));
  }

  openTerms(): void {
    void this.openLinksService.openLink(this.termsURL);
  }

  openPrivacy(): void {
    void this.openLinksService.openLink(this.privacyURL);
  }
}
