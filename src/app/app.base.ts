import { Directive, OnInit, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationStart, Router } from '@angular/router';
import { NavController } from '@ionic/angular/standalone';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { DarkModeService } from '@marlo/core/services/common/dark-mode.service';
import { DeeplinksService } from '@marlo/core/services/navigation/deeplinks.service';
import { LanguageService } from '@marlo/core/services/locale/language.service';
import { BrowserService } from '@marlo/core/services/platform/browser.service';
import { ErrorTrackerService } from '@marlo/core/services/platform/error-tracker.service';
import { KeyboardService } from '@marlo/core/services/platform/keyboard.service';
import { NetworkService } from '@marlo/core/services/platform/network.service';
import { PlatformService } from '@marlo/core/services/platform/platform.service';
import { PushService } from '@marlo/core/services/platform/push.service';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { isWebAddress } from '@marlo/core/utils/web-address';
import { ToastService } from '@marlo/shared/common/toast/toast.service';
import { MarloModalService } from '@marlo/shared/services/marlo-modal.service';
import { filter, pairwise } from 'rxjs';
import { environment } from '../environments/environment.aubrel-mobile';
import { noNetworkRoute } from './app.routes';
import { preloadPages } from './preload-pages';

/** Above Ionic's own handler for overlays, which has 100, wins a tie, and closes only the top one. */
const BACK_BUTTON_PRIORITY = 101;

/** Pages outside the tabs, such as a contact's, may lie over what is open. */
function isOtherTab(from: string, to: string): boolean {
  const [tab, next] = [from, to].map(url => /^\/app\/[^/?#]+/.exec(url)?.[0]);
  return !!tab && !!next && tab !== next;
}

/** What exists once in a run of the app: it follows the user, the phone and the app's notices. */
@Directive()
export abstract class AppBaseComponent implements OnInit {
  private readonly browser = inject(BrowserService);
  private readonly darkModeService = inject(DarkModeService);
  private readonly deeplinksService = inject(DeeplinksService);
  private readonly languageService = inject(LanguageService);
  private readonly modalService = inject(MarloModalService);
  private readonly errorTracker = inject(ErrorTrackerService);
  private readonly keyboard = inject(KeyboardService);
  private readonly navController = inject(NavController);
  private readonly network = inject(NetworkService);
  private readonly platform = inject(PlatformService);
  private readonly push = inject(PushService);
  protected readonly router = inject(Router);
  private readonly toastService = inject(ToastService);
  private readonly userFacade = inject(UserFacade);

  constructor() {
    // waiting for the first screen to ask for its texts would delay it
    this.languageService.resumeLanguage();
    this.userFacade.marloUser$
      .pipe(
        filter(user => !!user),
        takeUntilDestroyed(),
      )
      .subscribe(user => {
        this.darkModeService.activateCorrectTheme(user.mobile_colour_mode);
        this.languageService.getLanguageFromUser(user);
        this.setupSentry(user);
      });
    // what was open for one user is not for the next, whom a link has signed in
    this.userFacade.marloUser$
      .pipe(
        pairwise(),
        filter(([former, user]) => !!former && former.pk !== user?.pk),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.modalService.dismissAllEverywhere());
    // a browser's back button leaves a tab with all that is open on it
    this.router.events
      .pipe(
        filter(event => event instanceof NavigationStart),
        filter(({ navigationTrigger, url }) => navigationTrigger === 'popstate' && isOtherTab(this.router.url, url)),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.modalService.dismissAllEverywhere());
    this.userFacade.marloNotification$
      .pipe(
        filter(notice => !!notice),
        takeUntilDestroyed(),
      )
      .subscribe(notice => {
        this.toastService.show(notice.message);
        this.userFacade.clearNotification();
      });
    this.network.disconnect$.pipe(takeUntilDestroyed()).subscribe(() => this.showNoNetworkPage());
    preloadPages([noNetworkRoute]);
  }

  ngOnInit(): void {
    this.errorTracker.start({ dsn: environment.SENTRY_URL, environment: environment.SENTRY_ENVIRONMENT });
    this.darkModeService.activateBasedOnBrowser();
    this.overrideHardwareBackAction();
    void this.platform.ready().then(() => {
      this.initializeApp();
      if (this.platform.isNative) {
        this.onDeviceReady();
      }
    });
  }

  initializeApp(): void {
    this.initializeOneSignal();
    this.deeplinksService.initializeDeeplinks();
  }

  initializeOneSignal(): void {
    void this.push.start();
  }

  /** From now on web pages open over the app; "_system" and other apps' links are still the phone's business. */
  onDeviceReady(): void {
    const openOutside = window.open.bind(window);
    window.open = (url, target, features) => {
      if (target === '_system' || target === '_self' || !isWebAddress(String(url))) {
        return openOutside(url, target, features);
      }
      this.browser.open(String(url)).catch(() => openOutside(url, '_system', features));
      return null;
    };
    void this.keyboard.showDoneBar();
  }

  setupSentry(user: MarloUser): void {
    this.errorTracker.setUser({ id: user.email, extra: { pk: user.pk, partner_mlm: user.partner_mlm } });
  }

  protected abstract disableGuardLoader(): void;

  /** Where the page's code has not come in time, the user stays: a failed navigation would also end the start's. */
  private showNoNetworkPage(): void {
    noNetworkRoute.loadChildren().then(
      () => {
        if (!this.network.isOnline) {
          this.disableGuardLoader();
          // Ionic fetches the code of its page animation at the first use
          void this.navController.navigateForward('/no-network', { animated: false });
        }
      },
      (error: unknown) => console.warn(error),
    );
  }

  /** The phone's back button closes what is open, and never leaves a page. */
  private overrideHardwareBackAction(): void {
    this.platform.backButton$.subscribeWithPriority(BACK_BUTTON_PRIORITY, () => this.modalService.goBack());
  }
}
