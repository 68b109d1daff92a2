import { Directive, OnInit, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { TranslocoService } from '@jsverse/transloco';
import { DefaultLangCode } from '@marlo/core/constants/languages';
import { MarloUser } from '@marlo/core/classes/marlo-user';
import { DarkModeService } from '@marlo/core/services/common/dark-mode.service';
import { DeeplinksService } from '@marlo/core/services/navigation/deeplinks.service';
import { LanguageService } from '@marlo/core/services/locale/language.service';
import { ErrorTrackerService } from '@marlo/core/services/platform/error-tracker.service';
import { PlatformService } from '@marlo/core/services/platform/platform.service';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { ToastService } from '@marlo/shared/common/toast/toast.service';
import { MarloModalService } from '@marlo/shared/services/marlo-modal.service';
import { filter, pairwise } from 'rxjs';
import { environment } from '../environments/environment.aubrel-mobile';

/** Above every other handler of the phone's back button. */
const BACK_BUTTON_PRIORITY = 100;

/** What exists once in a run of the app: it follows the user, the phone and the app's notices. */
@Directive()
export abstract class AppBaseComponent implements OnInit {
  private readonly darkModeService = inject(DarkModeService);
  private readonly deeplinksService = inject(DeeplinksService);
  private readonly languageService = inject(LanguageService);
  private readonly modalService = inject(MarloModalService);
  private readonly errorTracker = inject(ErrorTrackerService);
  private readonly platform = inject(PlatformService);
  private readonly toastService = inject(ToastService);
  private readonly userFacade = inject(UserFacade);

  constructor() {
    // every language falls back on these texts; waiting for the first screen to ask would delay it
    inject(TranslocoService)
      .load(DefaultLangCode)
      .subscribe({ error: () => undefined });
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
    this.userFacade.marloNotification$
      .pipe(
        filter(notice => !!notice),
        takeUntilDestroyed(),
      )
      .subscribe(notice => {
        this.toastService.show(notice.message);
        this.userFacade.clearNotification();
      });
  }

  ngOnInit(): void {
    this.deeplinksService.initializeDeeplinks();
    this.errorTracker.start({ dsn: environment.SENTRY_URL, environment: environment.SENTRY_ENVIRONMENT });
    this.darkModeService.activateBasedOnBrowser();
    this.closeModalsOnBackButton();
  }

  setupSentry(user: MarloUser): void {
    this.errorTracker.setUser({ id: user.email, extra: { pk: user.pk, partner_mlm: user.partner_mlm } });
  }

  /** The phone's back button closes what is open, and never leaves a page. */
  private closeModalsOnBackButton(): void {
    this.platform.backButton$.subscribeWithPriority(BACK_BUTTON_PRIORITY, () =>
      this.modalService.dismissAllEverywhere(),
    );
  }
}
