/*
 * Collects name, e-mail address and password in signals and hands them to the onboarding facade.
 * The result doesn't come back from that call but through store streams that the page listens to
 * while it is shown. A user leads to /app, an account collision to /account-reset, and an error
 * makes the button usable again. The submitting signal links the two halves: signup() sets it, and
 * only an error or a new visit clears it.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormsModule } from '@angular/forms';
import { Router, RouterLink } from '@angular/router';
import { IonContent } from '@ionic/angular/standalone';
import { ShownPageBase } from '@marlo/core/components/common/shown-page.base';
import { EventNames } from '@marlo/core/constants/event-names';
import { PRODUCT_LEGAL_LINKS } from '@marlo/core/constants/legal-links';
import { ShortTextDirective } from '@marlo/core/directives/short-text.directive';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { OpenLinksService } from '@marlo/core/services/navigation/open-links.service';
import { OnboardingFacade } from '@marlo/core/store/facades/onboarding.facade';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { UtilsFacade } from '@marlo/core/store/facades/utils.facade';
import { PrimaryButtonComponent } from '@marlo/shared/common/primary-button/primary-button.component';
import { ErrorMessageComponent } from '@marlo/ui-kit/error-message/error-message.component';
import { TrackEventDirective } from '@marlo/ui-kit/track-event/track-event.directive';
import { Observable, filter, map } from 'rxjs';

/** Opens an account with an e-mail address and a password. */
@Component({
  selector: 'signup-page',
  imports: [
    ErrorMessageComponent,
    FormsModule,
    IonContent,
    PrimaryButtonComponent,
    RouterLink,
    ShortTextDirective,
    TrackEventDirective,
    TranslationRootModule,
  ],
  templateUrl: './signup.page.html',
  styles: `
    @use 'field';
    @use 'sign-in';

    .sign-in {
      padding-top: calc(var(--space-7) + env(safe-area-inset-top));
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'ion-page' },
})
export class SignupPage extends ShownPageBase {
  private readonly router = inject(Router);
  private readonly onboardingFacade = inject(OnboardingFacade);
  private readonly userFacade = inject(UserFacade);
  private readonly utilsFacade = inject(UtilsFacade);
  private readonly TERMS_URL = inject(PRODUCT_LEGAL_LINKS).termsUrl;
  private readonly PRIVACY_URL = inject(PRODUCT_LEGAL_LINKS).privacyUrl;
  private readonly openLinks = inject(OpenLinksService);

  /**
   * Templates can read only members of the class, so the imported constant is repeated as a field.
   */
  protected readonly EventNames = EventNames;
  protected readonly mlm = { appName: 'marlo' };
  protected readonly email = signal('');
  protected readonly password = signal('');
  protected readonly firstName = signal('');
  protected readonly lastName = signal('');
  protected readonly submitting = signal(false);
  /** The key of what is to be said about the last try. */
  protected readonly failure = toSignal(this.userFacade.createUserErrorMessage$.pipe(map(messageFor)));

  ionViewWillEnter(): void {
    // A successful try leaves the flag set, so a return to the page has to clear it.
    this.submitting.set(false);
    this.utilsFacade.changePageTitle('sign_in');
    this.userFacade.identifyUser();
    this.onboardingFacade.resetAccountError();
    // Both resets come before the subscriptions below, so that a collision from an earlier try
    // doesn't lead straight to /account-reset.
    this.onboardingFacade.resetAccountCollision();
    // Also fires when a user is already in the store on entering. Replacing the history entry
    // keeps "back" from returning to the form.
    this.onAnswer(this.userFacade.marloUser$, () => this.router.navigate(['/app'], { replaceUrl: true }));
    this.onAnswer(this.onboardingFacade.accountCollision$, () => this.router.navigate(['/account-reset']));
    // The only answer that stays on the page, and so the only one that frees the button.
    this.onAnswer(this.userFacade.createUserErrorMessage$, () => this.submitting.set(false));
  }

  signup(): void {
    if (!this.submitting()) {
      // Set before the call, so that even an error arriving at once clears the flag afterwards and
      // isn't overwritten. The fields are passed on as typed; nothing is checked or trimmed here.
      this.submitting.set(true);
      this.onboardingFacade.signup({
        email: this.email(),
        password: this.password(),
        firstName: this.firstName(),
        lastName: this.lastName(),
      });
    }
  }

  openTerms(): void {
    void this.openLinks.openLink(this.TERMS_URL);
  }

  openPrivacy(): void {
    void this.openLinks.openLink(this.PRIVACY_URL);
  }

  /** The button stays busy on the way to another page: a second try would collide with the first. */
  private onAnswer(answer$: Observable<unknown>, goOn: () => unknown): void {
    answer$
      .pipe(
        filter(answer => !!answer),
        this.untilLeft(),
      )
      .subscribe(() => goOn());
  }
}

/**
 * Turns an error into a translation key: status 400 gives "signup.error.refused", while 500 or an
 * error without a status gives "global.error.generic". No error gives null.
 */
function messageFor(error: unknown): string | null {
  if (!error) {
    return null;
  }
  return (error as { status?: number }).status === 400 ? 'signup.error.refused' : 'global.error.generic';
}
