/*
 * Shows signed-out users a run of slides or their provider's view, and leads them into the app
 * once a session exists. Each entry starts three watches: the slide timer, the address parameters
 * and the user in the store. A sign-in begins with a tap or with a link that brings a method;
 * codes, signed answers and tokens go to the onboarding facade, whose result comes back through
 * the store and not as a return value. The user watch then goes to the address kept in returnUrl.
 * The watches end with the showing, so state that must be fresh is reset on entry.
 */
import { ChangeDetectionStrategy, ChangeDetectorRef, Component, inject, signal } from '@angular/core';
import { ActivatedRoute, ParamMap, Router } from '@angular/router';
import { IonContent } from '@ionic/angular/standalone';
import { TranslocoService } from '@jsverse/transloco';
import { ShownPageBase } from '@marlo/core/components/common/shown-page.base';
import { AuthenticationMethod, AuthenticationProvider } from '@marlo/core/constants/authentication';
import { EventNames } from '@marlo/core/constants/event-names';
import { MLM } from '@marlo/core/constants/firms/mlm';
import { SORVANE_WHITELABEL } from '@marlo/core/constants/firms/white-labeled-mlms';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { MarloUserService } from '@marlo/core/services/session/marlo-user.service';
import { OpenLinksService } from '@marlo/core/services/navigation/open-links.service';
import { PlatformService } from '@marlo/core/services/platform/platform.service';
import { OnboardingFacade } from '@marlo/core/store/facades/onboarding.facade';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { UtilsFacade } from '@marlo/core/store/facades/utils.facade';
import { LinkSignIn } from '@marlo/core/store/link-sign-in';
import { addressAfterSignIn } from '@marlo/core/utils/app-address';
import { ToastService } from '@marlo/shared/common/toast/toast.service';
import { LoginCorbellComponent } from '@marlo/shared/sign-in/login-cb/login-cb.component';
import { LoginGigyaComponent } from '@marlo/shared/sign-in/login-gigya/login-gigya.component';
import { LoginMarloComponent } from '@marlo/shared/sign-in/login-marlo/login-marlo.component';
import { LoginOktaComponent } from '@marlo/shared/sign-in/login-okta/login-okta.component';
import { MarloButtonNewComponent } from '@marlo/ui-kit/marlo-button-new/marlo-button-new.component';
import { TrackEventDirective } from '@marlo/ui-kit/track-event/track-event.directive';
import { Subject, combineLatest, filter, interval, take, takeUntil, timer } from 'rxjs';
import { LOGIN_SLIDES } from './login-slides';

export const TUTORIAL_INTERVAL_MS = 5000;
/**
 * The pause between a link with the method "auto" and the start of the provider's sign-in; leaving
 * the page within it cancels the start.
 */
export const AUTO_LOGIN_TIMEOUT_MS = 500;

/** Providers that keep the accounts themselves: nobody signs up in the app. */
const IDENTITY_PROVIDERS: readonly AuthenticationProvider[] = [
  AuthenticationProvider.Gigya,
  AuthenticationProvider.Okta,
  AuthenticationProvider.Corbell,
];

/** Where signed-out users start, and where identity providers send them back to. */
@Component({
  selector: 'login-page',
  imports: [
    IonContent,
    LoginCorbellComponent,
    LoginGigyaComponent,
    LoginMarloComponent,
    LoginOktaComponent,
    MarloButtonNewComponent,
    TrackEventDirective,
    TranslationRootModule,
  ],
  templateUrl: './login.page.html',
  styleUrl: './login.page.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'ion-page' },
})
export class LoginPage extends ShownPageBase {
  private readonly router = inject(Router);
  private readonly route = inject(ActivatedRoute);
  private readonly changeDetector = inject(ChangeDetectorRef);
  private readonly toastService = inject(ToastService);
  private readonly transloco = inject(TranslocoService);
  private readonly onboardingFacade = inject(OnboardingFacade);
  private readonly marloUserService = inject(MarloUserService);
  private readonly userFacade = inject(UserFacade);
  private readonly utilsFacade = inject(UtilsFacade);
  private readonly linkSignIn = inject(LinkSignIn);
  private readonly openLinks = inject(OpenLinksService);
  private readonly platform = inject(PlatformService);

  protected readonly EventNames = EventNames;
  protected readonly AuthenticationProvider = AuthenticationProvider;
  protected readonly slides = LOGIN_SLIDES;
  /**
   * Field initialisers run in order: this one needs marloUserService above it, and
   * hasIdentityProvider below needs this one.
   */
  protected readonly authenticationProvider = this.marloUserService.getAuthenticationProvider();
  protected readonly hasIdentityProvider = IDENTITY_PROVIDERS.includes(this.authenticationProvider);
  /** Names the product, or the edition that the route is for. */
  protected readonly mlm = (this.route.snapshot.data['mlm'] ?? { appName: 'marlo' }) as Pick<MLM, 'appName'>;

  /** The provider's own view is shown instead of the slides. */
  protected readonly hideTutorial = signal(false);
  protected readonly selectedTutorial = signal(0);

  /**
   * Serves twice in displayError: as the toast's duration and as the wait before the slides
   * return.
   */
  private readonly toastErrorDuration = 2000;
  private returnUrl = '/app';
  /**
   * Not reset on entry, so one instance of the page starts at most one automatic sign-in.
   */
  private hasStartedAutoLogin = false;
  /** A link has come for the user who is signed in, whether or not the store holds them yet. */
  private isOwnLink = false;
  /**
   * Unset until a link with a method has come; awaiting it then simply goes on.
   */
  private addressCleared?: Promise<unknown>;
  private readonly tutorialSelected$ = new Subject<void>();

  /**
   * The resets come before the subscriptions because the router hands over the current parameters
   * at once, and these may already set returnUrl and hide the slides.
   */
  ionViewWillEnter(): void {
    this.hideTutorial.set(false);
    this.returnUrl = '/app';
    this.utilsFacade.changePageTitle('sign_in');
    // The index wraps: with six slides, 5 is followed by (5 + 1) % 6 = 0. It carries over from the
    // last showing, as entering does not reset it.
    interval(TUTORIAL_INTERVAL_MS)
      .pipe(takeUntil(this.tutorialSelected$), this.untilLeft())
      .subscribe(() => this.selectedTutorial.update(index => (index + 1) % this.slides.length));
    // Subscribed ahead of the user watch, so that a link present on entry has set isOwnLink and
    // returnUrl before that watch first looks. Links that arrive while the page is shown come
    // through here too.
    this.route.queryParamMap.pipe(this.untilLeft()).subscribe(params => this.processQueryParams(params));
    // a link may just be signing in somebody else than the user who is here
    combineLatest([this.userFacade.marloUser$, this.userFacade.loading$, this.linkSignIn.isPending$])
      .pipe(
        filter(([user, ...isWaiting]) => (!!user || this.isOwnLink) && !isWaiting.includes(true)),
        filter(() => !!this.marloUserService.getToken()),
        this.untilLeft(),
      )
      .subscribe(() => void this.navigateAfter());
  }

  /** From now on the slides wait for the user. */
  selectTutorial(index: number): void {
    // Stops the timer for the rest of this showing, or it would soon move the slides away from the
    // one chosen; the next entry starts a new timer.
    this.tutorialSelected$.next();
    this.selectedTutorial.set(index);
  }

  /**
   * Takes note of the address to go to first, even when the link signs nobody in, and then starts
   * the sign-in that its method asks for.
   */
  processQueryParams(params: ParamMap): void {
    const address = params.get('returnUrl');
    const returnUrl = address && addressAfterSignIn(this.router, address);
    if (returnUrl) {
      this.returnUrl = returnUrl;
      if (this.getIsRedirectAuthenticationMethod()) {
        // The way through the provider's pages loses what this page holds in memory. The saved
        // copy is read again in processExternalAuthWithAuthCode.
        this.marloUserService.saveReturnUrl(returnUrl);
      }
    }
    const method = this.getAuthenticationMethod(params);
    // Plain addresses end here. So does the one that clearAddress leaves behind, which comes
    // through this method again without a method and thus starts no second sign-in.
    if (!method) {
      return;
    }
    this.showProviderView();
    // After a return from the provider, its page may still lie over the app.
    this.openLinks.closeBrowser();
    // The address loses its parameters here, but the map in hand keeps them for the branches
    // below.
    this.clearAddress(returnUrl);
    // A method that lacks its value matches no branch: "auth_code" without a code shows the
    // provider's view and clears the address, but sends nothing.
    if (method === AuthenticationMethod.AuthCode && params.get('code')) {
      this.processExternalAuthWithAuthCode(params);
    } else if (method === AuthenticationMethod.SAML && params.get('UID')) {
      this.processExternalAuthSaml(params);
    } else if (method === AuthenticationMethod.JWT) {
      this.processJwtLogin(params);
    } else if (method === AuthenticationMethod.Auto) {
      this.processAutoLogin();
    }
  }

  /** Links into the app name their method; a browser's return is known by what it brings. */
  getAuthenticationMethod(params: ParamMap): string | null {
    // A named method wins everywhere. On a phone nothing else counts: code=c&state=ours gives null
    // there, while a browser takes it for an auth code.
    const method = params.get('method');
    if (method || this.platform.isNative) {
      return method;
    }
    // Both are required, since the code is redeemed only against its state.
    if (params.has('code') && params.has('state')) {
      return AuthenticationMethod.AuthCode;
    }
    return params.has('UID') ? AuthenticationMethod.SAML : null;
  }

  /**
   * Wider than hasIdentityProvider by Rosmere, whose return address is saved and whose slides come
   * back after an error, although signIn treats it like a provider with a form.
   */
  getIsRedirectAuthenticationMethod(): boolean {
    return this.hasIdentityProvider || this.authenticationProvider === AuthenticationProvider.Rosmere;
  }

  signIn(): void {
    if (this.hasIdentityProvider) {
      this.hideTutorialAndInitAuthentication();
    } else {
      this.showProviderView();
    }
  }

  /**
   * Identity providers have no sign-up here, so for them this does the same as signIn.
   */
  getStarted(): void {
    if (this.hasIdentityProvider) {
      this.hideTutorialAndInitAuthentication();
    } else {
      void this.router.navigate(['/signup']);
    }
  }

  async navigateToAuthEndpoint(url: string): Promise<void> {
    try {
      // Awaited inside the try so that a rejection reaches the catch and becomes a toast. A false
      // answer is no error: the system's browser takes over.
      if (!(await this.openLinks.openProviderPage(url))) {
        this.openLinks.openSystemBrowser(url);
      }
    } catch (error) {
      console.error(error);
      this.displayError('oauth.redirect_error');
    }
  }

  displayError(key: string): void {
    if (this.getIsRedirectAuthenticationMethod()) {
      // With these providers an error leaves nothing to correct in the view, so the slides return
      // after 2000 ms. Other providers keep their view for another attempt.
      timer(this.toastErrorDuration)
        .pipe(this.untilLeft())
        .subscribe(() => this.hideTutorial.set(false));
    }
    // a link's error may be here before the texts are
    this.transloco
      .selectTranslate<string[]>([key, 'oops'])
      .pipe(take(1))
      .subscribe(([message, text]) => this.toastService.show(message, [{ text }], this.toastErrorDuration));
  }

  goBack(): void {
    this.hideTutorial.set(false);
    this.openLinks.closeBrowser();
  }

  private processExternalAuthWithAuthCode(params: ParamMap): void {
    // An address saved before the trip to the provider replaces the /app that entering has set.
    const savedReturnUrl = this.marloUserService.getReturnUrl();
    if (savedReturnUrl) {
      this.returnUrl = savedReturnUrl;
      // Used once: left in place, it would send a later sign-in to the same page.
      this.marloUserService.deleteReturnUrl();
    }
    // a code that we did not ask for is not ours to use
    if (this.marloUserService.redeemAuthState(params.get('state'))) {
      this.verifyAuthCode(params.get('code'));
    }
  }

  private verifyAuthCode(code: string | null): void {
    const provider = this.authenticationProvider;
    // OAuth wants the exchange of a code to name the same redirect address as the request that
    // obtained it, so this comes from the provider's configuration and not from the current
    // address.
    const redirectUri = this.marloUserService.getLoginAuthConfig(provider)?.returnUrl ?? '';
    this.onboardingFacade.loginExternalAuthProvider({ code, redirectUri }, provider, AuthenticationMethod.AuthCode);
  }

  private processExternalAuthSaml(params: ParamMap): void {
    // anybody can send a link with an answer that names themselves
    if (!this.marloUserService.redeemOpenedPage(SORVANE_WHITELABEL.id)) {
      return;
    }
    // Parameters that the link lacks go along as null; of these, processQueryParams has made sure
    // of the UID alone.
    const payload = {
      uid: params.get('UID'),
      uidSignature: params.get('UIDSignature'),
      email: params.get('email'),
      firstName: params.get('firstName'),
      lastName: params.get('lastName'),
      locale: params.get('locale'),
      timestamp: params.get('signatureTimestamp'),
    };
    // Gigya is named outright, whatever provider the app is set to: the answer's firm has been
    // settled by redeemOpenedPage.
    this.onboardingFacade.loginExternalAuthProvider(payload, AuthenticationProvider.Gigya, AuthenticationMethod.SAML);
  }

  private processJwtLogin(params: ParamMap): void {
    const jwt = params.get('jwt') ?? '';
    // For the user who is already signed in there is nothing to request: the flag lets the user
    // watch go on without a user in the store, though still not without a token. Assigned for
    // every jwt link, so one for somebody else turns it off again.
    this.isOwnLink = this.marloUserService.takeOwnLink(jwt);
    if (!this.isOwnLink) {
      this.onboardingFacade.loginJwt(jwt);
    }
  }

  /** What signs in must not stay in the history, where it would sign in again. */
  private clearAddress(returnUrl: string | null): void {
    // returnUrl stays in the address; when it is null the router leaves the parameter out. The
    // promise is kept because a new navigation cancels a running one, and navigateAfter must not
    // cut in.
    this.addressCleared = this.router.navigate(['/login'], { queryParams: { returnUrl }, replaceUrl: true });
  }

  private processAutoLogin(): void {
    if (!this.hasStartedAutoLogin) {
      // Set before the timer runs, so a second link within the 500 ms does not start another.
      this.hasStartedAutoLogin = true;
      timer(AUTO_LOGIN_TIMEOUT_MS)
        .pipe(this.untilLeft())
        .subscribe(() => this.hideTutorialAndInitAuthentication());
    }
  }

  private hideTutorialAndInitAuthentication(): void {
    this.showProviderView();
    this.initAuthenticationClient();
  }

  private initAuthenticationClient(): void {
    this.userFacade.selectAuthProvider(this.authenticationProvider);
  }

  /** At once: the view must listen before there is something to hear. */
  private showProviderView(): void {
    this.hideTutorial.set(true);
    // Setting the signal merely schedules a render; this creates the provider's view within the
    // call, before initAuthenticationClient announces the provider.
    this.changeDetector.detectChanges();
  }

  /** Ends the timers and watches of this showing. */
  private destroyComponents(): void {
    this.endWork();
  }

  private async navigateAfter(): Promise<void> {
    // Comes before the first await: if the watch still ran during it, another change in the store
    // would start a second navigation.
    this.destroyComponents();
    await this.addressCleared;
    // Replaces the entry in the history, so that going back does not lead to the sign-in page.
    await this.router.navigateByUrl(this.returnUrl, { replaceUrl: true });
  }
}
