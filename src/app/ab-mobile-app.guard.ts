import { Injectable, Signal, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ActivatedRouteSnapshot, CanActivate, NavigationEnd, Router, RouterStateSnapshot } from '@angular/router';
import { AgreementsGuard } from '@marlo/core/guards/agreements.guard';
import { AuthenticatedGuard } from '@marlo/core/guards/authenticated.guard';
import { FeatureFlagsLoadedGuard } from '@marlo/core/guards/feature-flags-loaded.guard';
import { HydratedGuard } from '@marlo/core/guards/hydrated.guard';
import { MobileNotificationsGuard } from '@marlo/core/guards/mobile-notifications.guard';
import { MobileSurveyGuard } from '@marlo/core/guards/mobile-survey.guard';
import { MobileTutorialGuard } from '@marlo/core/guards/mobile-tutorial.guard';
import { PilotGateGuard } from '@marlo/core/guards/pilot-gate.guard';
import { StartupGuard } from '@marlo/core/guards/startup-guard';
import { ofAction } from '@marlo/core/store/actions/action';
import { LoginSuccess, SignupSuccess } from '@marlo/core/store/actions/user.actions';
import { MarloFacade } from '@marlo/core/store/facades/marlo.facade';
import { getAgreementsLoading, getPartnerAgreementsLoading } from '@marlo/core/store/selectors/agreements.selectors';
import { getFeatureFlagsLoading } from '@marlo/core/store/selectors/feature-flags.selectors';
import { getUserIsLoading } from '@marlo/core/store/selectors/user.selectors';
import { LanguageService } from '@marlo/core/services/locale/language.service';
import { OpenModals } from '@marlo/shared/services/open-modals';
import { Actions } from '@ngrx/effects';
import { Store, createSelector } from '@ngrx/store';
import { Subject, combineLatest, debounceTime, delay, filter, first, lastValueFrom } from 'rxjs';

/** A start that is over sooner shows no loader. */
const LOADER_DEBOUNCE_MS = 300;

/** Whether an answer by which the guards decide is on its way. */
const isAnswerDue = createSelector(
  getUserIsLoading,
  getFeatureFlagsLoading,
  getAgreementsLoading,
  getPartnerAgreementsLoading,
  (...loads) => loads.some(Boolean),
);

/** Runs the start-up guards in their order, and stops at the first that refuses. */
@Injectable({ providedIn: 'root' })
export class AbMobileAppGuard implements CanActivate {
  private readonly agreementsGuard = inject(AgreementsGuard);
  private readonly authenticatedGuard = inject(AuthenticatedGuard);
  private readonly hydratedGuard = inject(HydratedGuard);
  private readonly featureFlagsLoadedGuard = inject(FeatureFlagsLoadedGuard);
  private readonly mobileNotificationsGuard = inject(MobileNotificationsGuard);
  private readonly languageService = inject(LanguageService);
  private readonly marloFacade = inject(MarloFacade);
  private readonly openModals = inject(OpenModals);
  private readonly pilotGateGuard = inject(PilotGateGuard);
  private readonly mobileSurveyGuard = inject(MobileSurveyGuard);
  private readonly mobileTutorialGuard = inject(MobileTutorialGuard);
  private readonly router = inject(Router);
  private readonly store = inject(Store);

  /** The user's data have been asked for in this run of the app. */
  private dataInitialized = false;
  /** The navigation that the guards were asked about last. */
  private newestNavigation?: number;
  private readonly loader$ = new Subject<boolean>();
  private readonly isLoading = signal(false);

  /** Whether the full-screen loader shows. */
  readonly loading: Signal<boolean> = this.isLoading.asReadonly();

  constructor() {
    this.loader$
      .pipe(debounceTime(LOADER_DEBOUNCE_MS), takeUntilDestroyed())
      .subscribe(isLoading => this.isLoading.set(isLoading));
    // whoever signs in has data of their own
    inject(Actions)
      .pipe(ofAction(LoginSuccess, SignupSuccess), takeUntilDestroyed())
      .subscribe(() => (this.dataInitialized = false));
  }

  getOrderedGuards(): StartupGuard[] {
    return [
      this.hydratedGuard,
      this.authenticatedGuard,
      this.featureFlagsLoadedGuard,
      this.pilotGateGuard,
      this.agreementsGuard,
      this.mobileSurveyGuard,
      this.mobileTutorialGuard,
      this.mobileNotificationsGuard,
    ];
  }

  async canActivate(next: ActivatedRouteSnapshot, state: RouterStateSnapshot): Promise<boolean> {
    // the page that says so would stay when the connection is back
    const isBackOnline = this.router.url === '/no-network';
    if (!this.dataInitialized || isBackOnline) {
      this.loader$.next(true);
    }
    try {
      return await this.askGuards(next, state);
    } catch (error) {
      this.loader$.next(false);
      throw error;
    }
  }

  /** Takes the loader off at once, also one that was about to show. */
  stopLoading(): void {
    this.loader$.next(false);
    this.isLoading.set(false);
  }

  private async askGuards(next: ActivatedRouteSnapshot, state: RouterStateSnapshot): Promise<boolean> {
    const navigation = this.getNavigation();
    this.newestNavigation = navigation;
    for (const guard of this.getOrderedGuards()) {
      if (this.getNavigation() !== navigation) {
        // a link has led elsewhere in the meantime: no guard may lead away from there
        if (this.newestNavigation === navigation) {
          this.loader$.next(false);
        }
        return false;
      }
      const isAllowed = await lastValueFrom(guard.canActivate(next, state), { defaultValue: false });
      console.log(`${guard.guardName} returned ${isAllowed}`);
      if (guard === this.authenticatedGuard && isAllowed && !this.dataInitialized) {
        this.marloFacade.getInitialInformation();
        this.dataInitialized = true;
        this.askAgainOnceAnswered(next, state);
      }
      if (!isAllowed) {
        this.loader$.next(false);
        return false;
      }
    }
    // no first picture in another language
    await this.languageService.untilLoaded();
    return true;
  }

  /**
   * What the last run has stored lets the user in at once, and this start's own answers may say otherwise. Whoever has
   * opened something by then loses nothing: the next start asks them.
   */
  private askAgainOnceAnswered(next: ActivatedRouteSnapshot, state: RouterStateSnapshot): void {
    combineLatest([
      this.store.select(isAnswerDue),
      this.router.events.pipe(filter(event => event instanceof NavigationEnd)),
    ])
      .pipe(
        first(([isDue]) => !isDue),
        // the navigation is over by then
        delay(0),
      )
      .subscribe(() => {
        const hasOpenedModal = this.openModals.isLoading() || this.openModals.entries().length > 0;
        if (this.router.url.startsWith('/app') && !hasOpenedModal) {
          void this.askGuards(next, state);
        }
      });
  }

  private getNavigation(): number | undefined {
    return this.router.currentNavigation()?.id;
  }
}
