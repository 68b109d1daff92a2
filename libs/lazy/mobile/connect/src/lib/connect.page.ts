import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { FormsModule } from '@angular/forms';
import { ActivatedRoute, ParamMap, Router } from '@angular/router';
import { IonContent } from '@ionic/angular/standalone';
import { TranslocoService } from '@jsverse/transloco';
import { OAuthConfig } from '@marlo/core/classes/user/auth-config';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { ShownPageBase } from '@marlo/core/components/common/shown-page.base';
import { EventNames } from '@marlo/core/constants/event-names';
import { ORVITTA_V2 } from '@marlo/core/constants/firms/integrated-mlms';
import { MLM, MLMAuthorizationType } from '@marlo/core/constants/firms/mlm';
import { findMLM } from '@marlo/core/constants/firms/mlms';
import { OTHER_MLM } from '@marlo/core/constants/firms/non-integrated-mlms';
import { ShortTextDirective } from '@marlo/core/directives/short-text.directive';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { UtilsService } from '@marlo/core/services/common/utils.service';
import { OpenLinksService } from '@marlo/core/services/navigation/open-links.service';
import { PlatformService } from '@marlo/core/services/platform/platform.service';
import { MarloUserService } from '@marlo/core/services/session/marlo-user.service';
import { MarloFacade } from '@marlo/core/store/facades/marlo.facade';
import { OnboardingFacade } from '@marlo/core/store/facades/onboarding.facade';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { UtilsFacade } from '@marlo/core/store/facades/utils.facade';
import { LoaderComponent } from '@marlo/shared/common/loader/loader.component';
import { PrimaryButtonComponent } from '@marlo/shared/common/primary-button/primary-button.component';
import { ToastService } from '@marlo/shared/common/toast/toast.service';
import { MLMPickerComponent } from '@marlo/shared/sign-in/mlm-picker/mlm-picker.component';
import { TrackEventDirective } from '@marlo/ui-kit/track-event/track-event.directive';
import { Observable, Subscription, map, of, startWith, switchMap, take, timer } from 'rxjs';

/** Whoever has waited this long is offered a way back. */
export const USER_IS_STUCK_INTERVAL = 10_000;

/** The user names their firm, and connects its back office where it has one. */
@Component({
  selector: 'connect-page',
  imports: [
    FormsModule,
    IonContent,
    LoaderComponent,
    MLMPickerComponent,
    PrimaryButtonComponent,
    ShortTextDirective,
    TrackEventDirective,
    TranslationRootModule,
  ],
  templateUrl: './connect.page.html',
  styleUrl: './connect.page.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'ion-page' },
})
export class ConnectPage extends ShownPageBase {
  private readonly marloUserService = inject(MarloUserService);
  private readonly router = inject(Router);
  private readonly route = inject(ActivatedRoute);
  private readonly platform = inject(PlatformService);
  private readonly utilsService = inject(UtilsService);
  private readonly openLinks = inject(OpenLinksService);
  private readonly toastService = inject(ToastService);
  private readonly transloco = inject(TranslocoService);
  private readonly marloFacade = inject(MarloFacade);
  private readonly onboardingFacade = inject(OnboardingFacade);
  private readonly userFacade = inject(UserFacade);
  private readonly utilsFacade = inject(UtilsFacade);

  protected readonly EventNames = EventNames;
  protected readonly OTHER_MLM = OTHER_MLM;
  protected readonly ORVITTA_V2 = ORVITTA_V2;
  protected readonly MLMAuthorizationType = MLMAuthorizationType;

  readonly submitting = signal(false);
  /** The user is away on the firm's sign-in page. */
  readonly hideAuthProgressBar = signal(false);
  /** The firm is chosen; the picker comes back only if the choice is refused, or the user comes back. */
  protected readonly isLeaving = signal(false);
  readonly otherMLMName = signal('');
  readonly partner_system_username = signal('');
  readonly partner_system_password = signal('');

  private readonly user = toSignal(this.userFacade.marloUser$);
  private readonly selectedMLM = toSignal(this.onboardingFacade.selectedMLM$);
  private readonly partnerSyncLoading = toSignal(this.onboardingFacade.partnerSyncLoading$);
  private readonly partnerSyncSuccess = toSignal(this.onboardingFacade.partnerSyncSuccess$);
  // a browser starts the app anew on the way back from the firm's page: the store knows of no attempt then
  private readonly returnedFrom = signal<MLM | undefined>(undefined);
  private readonly isVerifying = signal(false);

  /** Chosen before, or by the back end: the picker may not even list it. */
  private readonly ownMLM = computed(() => {
    const mlm = this.user()?.partner_mlm ? this.user()?.getPartnerMLM() : undefined;
    return mlm?.integration ? mlm : undefined;
  });

  protected readonly mlm = computed(() => this.selectedMLM() ?? this.returnedFrom() ?? this.ownMLM());
  protected readonly isConnecting = computed(
    () => this.partnerSyncLoading() || this.partnerSyncSuccess() || this.isVerifying(),
  );

  private readonly wait = computed(() => {
    if (this.isLeaving()) {
      return 'leaving';
    }
    return this.isConnecting() ? (this.hideAuthProgressBar() ? 'away' : 'checking') : null;
  });
  readonly isUserStuck = toSignal(
    toObservable(this.wait).pipe(
      switchMap(wait =>
        wait
          ? timer(USER_IS_STUCK_INTERVAL).pipe(
              map(() => true),
              startWith(false),
            )
          : of(false),
      ),
    ),
    { initialValue: false },
  );

  private verification?: Subscription;
  private departure?: Subscription;

  ionViewWillEnter(): void {
    this.utilsFacade.changePageTitle('connect');
    this.follow(this.userFacade.marloUser$, user => user?.partner_mlm && this.checkOnboardingComplete(user));
    this.follow(this.userFacade.marloUserMLM$, mlm => this.utilsService.activateMLMTheme(mlm));
    this.follow(this.onboardingFacade.partnerSyncSuccess$, isSuccess => {
      if (isSuccess && this.user()?.partner_system_username) {
        this.endAttempt();
        this.moveToNotifications();
      }
    });
    this.follow(this.onboardingFacade.partnerSyncError$, error => {
      if ((error as Error | null)?.message) {
        this.toast('global.error.authentication');
      }
      if (error) {
        this.endAttempt();
      }
    });
    this.follow(
      this.onboardingFacade.connectOAuthFlowConfig$,
      config => config && this.navigateToOAuthEndpoint(config),
    );
    this.follow(this.route.queryParamMap, params => params.has('state') && this.processOAuthReturn(params));
    this.follow(this.platform.resume$, () => this.userFacade.refreshUser());
  }

  override ionViewWillLeave(): void {
    super.ionViewWillLeave();
    this.endAttempt();
    this.partner_system_password.set('');
  }

  selectMLM(mlm: MLM): void {
    this.onboardingFacade.selectMLM(mlm);
    if (mlm.id !== OTHER_MLM.id && !mlm.integration) {
      this.leaveOnceSaved(mlm);
    }
  }

  selectNotFound(name: string): void {
    this.selectMLM(OTHER_MLM);
    this.otherMLMName.set(name);
    this.selectOtherMLMFromList();
  }

  selectOtherMLMFromList(): void {
    this.onboardingFacade.selectOtherMLM(OTHER_MLM, this.otherMLMName());
    this.leaveOnceSaved(OTHER_MLM);
  }

  deselectMLM(): void {
    this.returnedFrom.set(undefined);
    // one firm's password is not for the next
    this.partner_system_password.set('');
    this.onboardingFacade.selectMLM(null);
  }

  partnerSync(): void {
    const mlm = this.mlm();
    if (!mlm || this.submitting()) {
      return;
    }
    this.submitting.set(true);
    if (mlm.authorizationType === MLMAuthorizationType.OAuth) {
      this.hideAuthProgressBar.set(true);
      this.onboardingFacade.partnerOAuthStart(mlm);
    } else {
      this.onboardingFacade.startPartnerSync(
        new MarloUser({
          ...this.user(),
          // the save of the choice may have failed, and the password must reach no other firm
          partner_mlm: mlm.id,
          partner_system_username: this.partner_system_username(),
          partner_system_password: this.partner_system_password(),
        }),
      );
    }
  }

  /** From the firm's page back to the choice of the firm, and from any other wait back to where it began. */
  oauthFlowStuck(): void {
    const wait = this.wait();
    this.endAttempt();
    if (wait === 'away') {
      this.deselectMLM();
    } else if (wait === 'leaving') {
      this.departure?.unsubscribe();
      this.isLeaving.set(false);
      // the guards of the way out may still wait
      void this.router.navigate(['/connect']);
    }
    this.onboardingFacade.partnerOAuthError('User stuck in flow.');
  }

  private async navigateToOAuthEndpoint(config: OAuthConfig): Promise<void> {
    // the page of an attempt that the user has given up would keep this one from opening
    this.openLinks.closeBrowser();
    if (!(await this.openLinks.openProviderPage(config.getFullUrl()).catch(() => false))) {
      this.oauthError('oauth.redirect_error');
    }
  }

  private processOAuthReturn(params: ParamMap): void {
    this.hideAuthProgressBar.set(false);
    // the code must not stay in the history
    void this.router.navigate(['/connect'], { replaceUrl: true });
    const pending = this.marloUserService.getAuthData();
    if (pending && this.marloUserService.redeemAuthState(params.get('state'))) {
      this.returnedFrom.set(findMLM(pending.partner_mlm));
      this.verifyAuthCode(pending.partner_mlm, params.get('code') ?? '');
    } else {
      this.oauthError('oauth.validation_error');
    }
  }

  private verifyAuthCode(partner_mlm: string, code: string): void {
    this.isVerifying.set(true);
    this.verification = this.marloUserService
      .verifyOAuthCode(partner_mlm, code)
      .pipe(this.untilLeft())
      .subscribe({
        next: answer => {
          this.openLinks.closeBrowser();
          const partner_system_username = answer?.guide_id || answer?.member_id;
          if (partner_system_username) {
            void this.userFacade.updateUser(new MarloUser({ ...this.user(), partner_mlm, partner_system_username }));
            this.onboardingFacade.partnerOAuthFinalize();
          } else {
            this.oauthError('oauth.validation_error');
          }
        },
        error: () => this.oauthError('oauth.validation_error'),
      });
  }

  private checkOnboardingComplete(user: MarloUser): void {
    const name = user.partner_system_username;
    // a name that was typed here has been refused by another firm's back office, and saved all the same
    const isNamedByFirm = !!name && name !== this.partner_system_username();
    if (isNamedByFirm && user.getPartnerMLM().authorizationType === MLMAuthorizationType.OAuth) {
      this.onboardingFacade.partnerOAuthFinalize();
    }
  }

  private oauthError(key: string): void {
    this.endAttempt();
    this.toast(key, message => this.onboardingFacade.partnerOAuthError(message));
  }

  private endAttempt(): void {
    this.verification?.unsubscribe();
    this.submitting.set(false);
    this.isVerifying.set(false);
    this.hideAuthProgressBar.set(false);
  }

  /** The app doesn't open with a firm that the back end has refused. */
  private leaveOnceSaved({ id }: MLM): void {
    this.isLeaving.set(true);
    this.departure = this.userFacade.savedUser$.pipe(take(1), this.untilLeft()).subscribe(user => {
      if (user?.partner_mlm === id) {
        this.moveToNotifications();
      } else {
        this.isLeaving.set(false);
      }
    });
  }

  /** The guards decide what comes next. */
  private moveToNotifications(): void {
    // the start asked for neither the orders nor the agreements of this firm
    this.marloFacade.getInitialInformation();
    this.isLeaving.set(true);
    void this.router.navigate(['/app'], { replaceUrl: true }).finally(() => this.isLeaving.set(false));
  }

  /** A return may be here before the texts are. */
  private toast(key: string, then?: (message: string) => void): void {
    this.transloco
      .selectTranslate<string>(key)
      .pipe(take(1))
      .subscribe(message => {
        this.toastService.show(message);
        then?.(message);
      });
  }

  private follow<T>(values$: Observable<T>, next: (value: T) => unknown): void {
    values$.pipe(this.untilLeft()).subscribe(next);
  }
}
