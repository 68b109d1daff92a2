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
import {
  LoadAllAgreementsSuccess,
  LoadAllPartnerAgreementsSuccess,
} from '@marlo/core/store/actions/agreements.actions';
import { LoadAllFeatureFlagsSuccess } from '@marlo/core/store/actions/feature-flags.actions';
import { GetUserSuccess, LoginSuccess, SignupSuccess } from '@marlo/core/store/actions/user.actions';
import { MarloFacade } from '@marlo/core/store/facades/marlo.facade';
import { LanguageService } from '@marlo/core/services/locale/language.service';
import { Actions } from '@ngrx/effects';
import { Subject, debounceTime, filter, lastValueFrom, merge, tap } from 'rxjs';

/** A start that is over sooner shows no loader. */
const LOADER_DEBOUNCE_MS = 300;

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
  private readonly pilotGateGuard = inject(PilotGateGuard);
  private readonly mobileSurveyGuard = inject(MobileSurveyGuard);
  private readonly mobileTutorialGuard = inject(MobileTutorialGuard);
  private readonly router = inject(Router);
  /** What they answer changes with the back end's records. */
  private readonly guardsByRecords: readonly StartupGuard[] = [
    this.pilotGateGuard,
    this.agreementsGuard,
    this.mobileSurveyGuard,
    this.mobileTutorialGuard,
    this.mobileNotificationsGuard,
  ];

  /** The user's data have been asked for in this run of the app. */
  private dataInitialized = false;
  /** An answer has come since the guards were asked. */
  private hasNews = false;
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
    const actions$ = inject(Actions);
    // whoever signs in has data of their own
    actions$
      .pipe(ofAction(LoginSuccess, SignupSuccess), takeUntilDestroyed())
      .subscribe(() => (this.dataInitialized = false));
    // what the last run has stored let the user in; the answers of this one may say otherwise
    merge(
      this.router.events.pipe(filter(event => event instanceof NavigationEnd)),
      actions$.pipe(
        ofAction(GetUserSuccess, LoadAllFeatureFlagsSuccess, LoadAllAgreementsSuccess, LoadAllPartnerAgreementsSuccess),
        tap(() => (this.hasNews = true)),
      ),
    )
      .pipe(
        debounceTime(0),
        filter(() => this.hasNews && this.router.url.startsWith('/app') && !this.getNavigation()),
        takeUntilDestroyed(),
      )
      .subscribe(() => void this.askAgain());
  }

  getOrderedGuards(): StartupGuard[] {
    return [this.hydratedGuard, this.authenticatedGuard, this.featureFlagsLoadedGuard, ...this.guardsByRecords];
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
    this.hasNews = false;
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

  /** The first that refuses leads away by itself. */
  private async askAgain(): Promise<void> {
    this.hasNews = false;
    const { snapshot } = this.router.routerState;
    for (const guard of this.guardsByRecords) {
      if (!(await lastValueFrom(guard.canActivate(snapshot.root, snapshot), { defaultValue: true }))) {
        return;
      }
    }
  }

  private getNavigation(): number | undefined {
    return this.router.currentNavigation()?.id;
  }
}
