import { Injectable, inject } from '@angular/core';
import { Title } from '@angular/platform-browser';
import { Router } from '@angular/router';
import { TranslocoService } from '@jsverse/transloco';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Action, Store } from '@ngrx/store';
import { EMPTY, Observable, catchError, concat, filter, first, map, mergeMap, of, switchMap, tap } from 'rxjs';
import { MarloUser } from '../../classes/marlo-user';
import { OnboardingStep } from '../../constants/user-enums';
import { SurveyType } from '../../constants/survey-enums';
import { MarloUserService } from '../../services/session/marlo-user.service';
import { ofAction } from '../actions/action';
import { LoadAllAgreements, LoadAllPartnerAgreements } from '../actions/agreements.actions';
import { LoadAllCampaignTemplates } from '../actions/campaign-templates.actions';
import { LoadLatestCampaignsOrAll } from '../actions/campaigns.actions';
import { LoadLatestContactContentsOrAll } from '../actions/contact-contents.actions';
import { LoadLatestContactNotesOrAll } from '../actions/contact-notes.actions';
import {
  LoadAllContactsWithTasksIfNotLoaded,
  LoadLatestContacts,
  LoadLatestContactsOrAll,
} from '../actions/contacts.actions';
import { LoadLatestContentFolderItemsOrAll } from '../actions/content-folder-items.actions';
import { LoadLatestContentFoldersOrAll } from '../actions/content-folders.actions';
import { LoadLatestContentMetrics } from '../actions/content-metrics.actions';
import { LoadLatestContentsOrAll } from '../actions/contents.actions';
import { LoadLatestMarloCountriesOrAll } from '../actions/countries.actions';
import { LoadAllFeatureFlags } from '../actions/feature-flags.actions';
import { LoadLatestDirectInvitesOrAll } from '../actions/invites.actions';
import {
  BACKGROUND_LOAD_DATA_ORIGIN,
  ChangePageTitle,
  GetInitialInformation,
  GetLatestBackgroundInformation,
  GetLatestInformation,
  RefreshPageTitle,
} from '../actions/marlo.actions';
import { LoadAllNotificationPreferences } from '../actions/notification-preferences.actions';
import { PollNotifications } from '../actions/notifications.actions';
import {
  LoadAllPartnerOrdersWithTasksIfNotLoaded,
  LoadLatestPartnerOrders,
  LoadLatestPartnerOrdersOrAll,
} from '../actions/partner-orders.actions';
import { LoadAllPartnerProducts } from '../actions/partner-products.actions';
import { LoadSurveyResponse } from '../actions/survey-response.actions';
import { LoadLatestSurveysOrAll } from '../actions/survey.actions';
import { LoadLatestTasks, LoadLatestTasksOrAll } from '../actions/tasks.actions';
import { LoadLatestTutorialEntriesOrAll } from '../actions/tutorial-entries.actions';
import { LoadLatestTutorialsOrAll } from '../actions/tutorials.actions';
import { LoadLatestUserOrdersOrAll } from '../actions/user-orders.actions';
import { LoadAllUserProducts } from '../actions/user-products.actions';
import { GetUser, GetUserSuccess } from '../actions/user.actions';
import { getPageTitle } from '../selectors/marlo.selectors';
import { getMarloUser } from '../selectors/user.selectors';
import { StorageSyncActions } from '../storage/storage-sync';

const APP_NAME = 'Marlo';

/** Pages of newcomers outside the guarded part of the app, which asks for its information itself. */
const FIRST_RUN_PAGES: readonly string[] = ['/survey', '/tutorial'];

/** Turns the three requests for information into the loads of the slices. */
@Injectable()
export class MarloEffects {
  private readonly actions$ = inject(Actions);
  private readonly title = inject(Title);
  private readonly transloco = inject(TranslocoService);
  private readonly store = inject(Store);
  private readonly router = inject(Router);
  private readonly marloUserService = inject(MarloUserService);

  readonly pageTitle$ = createEffect(
    () =>
      this.actions$.pipe(
        ofAction(ChangePageTitle, RefreshPageTitle),
        switchMap(() => this.store.select(getPageTitle).pipe(first())),
        switchMap(key => (key ? this.transloco.selectTranslate<string>(key) : of(''))),
        tap(title => this.title.setTitle(title ? `${title} · ${APP_NAME}` : APP_NAME)),
      ),
    { dispatch: false },
  );

  readonly getInitialInformation$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(GetInitialInformation),
      switchMap(() => this.store.select(getMarloUser).pipe(first())),
      switchMap(user => (user ? [new GetUser(), ...initialLoads(user)] : this.fetchUserThenLoad())),
    ),
  );

  /** The tutorial starts the app anew at its own address, before what it shows has been stored. */
  readonly startAtFirstRunPage$ = createEffect(() =>
    this.actions$.pipe(
      ofType(StorageSyncActions.HYDRATED),
      filter(() => FIRST_RUN_PAGES.includes(location.pathname)),
      map(() => new GetInitialInformation()),
    ),
  );

  /** Asked for once the first screen has its data, and every few minutes from then on. */
  readonly getLatestInformation$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(GetLatestInformation),
      mergeMap(() => [
        new LoadLatestTasksOrAll(),
        new LoadLatestContactsOrAll(),
        new LoadLatestPartnerOrdersOrAll(),
        new LoadLatestContactNotesOrAll(),
        new LoadLatestContentsOrAll(),
        new LoadLatestContentFoldersOrAll(),
        new LoadLatestContentFolderItemsOrAll(),
        new LoadLatestContactContentsOrAll(),
        new LoadLatestContentMetrics(),
        new LoadLatestDirectInvitesOrAll(),
        new LoadAllNotificationPreferences(),
        new LoadLatestCampaignsOrAll(),
        new LoadAllCampaignTemplates(),
        new LoadAllPartnerProducts(),
        new LoadLatestUserOrdersOrAll(),
        new LoadAllUserProducts(),
        new LoadLatestMarloCountriesOrAll(),
        new PollNotifications(),
        ...onboardingLoads(),
      ]),
    ),
  );

  readonly getLatestBackgroundInformation$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(GetLatestBackgroundInformation),
      mergeMap(() => [
        new LoadLatestContacts(BACKGROUND_LOAD_DATA_ORIGIN),
        new LoadLatestTasks(BACKGROUND_LOAD_DATA_ORIGIN),
        new LoadLatestPartnerOrders(BACKGROUND_LOAD_DATA_ORIGIN),
      ]),
    ),
  );

  /** A token without a user is left when the stored state was lost, or a sign-in stopped half-way. */
  private fetchUserThenLoad(): Observable<Action> {
    return this.marloUserService.getUser().pipe(
      switchMap(user => (user ? concat(of(new GetUserSuccess(user)), initialLoads(user)) : this.leave())),
      catchError(() => this.leave()),
    );
  }

  private leave(): Observable<never> {
    void this.router.navigate(['/logout']);
    return EMPTY;
  }
}

/** What the guards and the home page wait for comes first. */
function initialLoads(user: MarloUser): Action[] {
  return [
    new LoadAllFeatureFlags(),
    new LoadAllAgreements(),
    new LoadAllPartnerAgreements(),
    new LoadLatestTasksOrAll(),
    new LoadAllContactsWithTasksIfNotLoaded(),
    ...(user.getPartnerMLM().integration ? [new LoadAllPartnerOrdersWithTasksIfNotLoaded()] : []),
    ...(isNewcomer(user) ? onboardingLoads() : []),
  ];
}

/** Newcomers see the survey and the tutorial before anything else. */
function isNewcomer({ onboarding_steps_complete: steps }: MarloUser): boolean {
  return !steps.includes(OnboardingStep.Survey) || !steps.includes(OnboardingStep.FirstRun);
}

function onboardingLoads(): Action[] {
  return [
    new LoadLatestSurveysOrAll(),
    new LoadSurveyResponse(SurveyType.Onboarding),
    new LoadLatestTutorialsOrAll(),
    new LoadLatestTutorialEntriesOrAll(),
  ];
}
