import { Injectable, inject } from '@angular/core';
import { Title } from '@angular/platform-browser';
import { Router } from '@angular/router';
import { TranslocoService } from '@jsverse/transloco';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Action, Store } from '@ngrx/store';
import {
  EMPTY,
  Observable,
  asyncScheduler,
  catchError,
  concat,
  filter,
  first,
  map,
  merge,
  mergeMap,
  observeOn,
  of,
  pairwise,
  switchMap,
  takeUntil,
  tap,
} from 'rxjs';
import { MarloUser } from '../../classes/user/marlo-user';
import { MarloUserService } from '../../services/session/marlo-user.service';
import { ofAction } from '../actions/action';
import {
  ChangePageTitle,
  GetInitialInformation,
  GetLatestBackgroundInformation,
  GetLatestInformation,
  RefreshPageTitle,
} from '../actions/marlo.actions';
import { GetUser, GetUserSuccess, LoginSuccess } from '../actions/user.actions';
import { sessionEnd$ } from '../loads/load-effects';
import { getContactsWithTasksLoaded } from '../selectors/contacts.selectors';
import { getPageTitle } from '../selectors/marlo.selectors';
import { getTasksLoaded } from '../selectors/tasks.selectors';
import { getConfirmedUser, getMarloUser } from '../selectors/user.selectors';
import { SliceLoads } from '../slices/slice';
import { SlicesService } from '../slices/slices.service';
import { StorageSyncActions } from '../storage/storage-sync';

const APP_NAME = 'Marlo';

/** Pages of newcomers outside the guarded part of the app, which asks for its information itself. */
const FIRST_RUN_PAGES: readonly string[] = ['/agreements', '/survey', '/tutorial', '/notifications'];

/** Turns the three requests for information into the loads of the slices. */
@Injectable()
export class MarloEffects {
  private readonly actions$ = inject(Actions);
  private readonly title = inject(Title);
  private readonly transloco = inject(TranslocoService);
  private readonly store = inject(Store);
  private readonly router = inject(Router);
  private readonly marloUserService = inject(MarloUserService);
  private readonly slices = inject(SlicesService);
  private readonly hasTasks = this.store.selectSignal(getTasksLoaded);
  private readonly hasContacts = this.store.selectSignal(getContactsWithTasksLoaded);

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
      tap(user => this.hurryLateSlices(user)),
      switchMap(user => (user ? concat(of(new GetUser()), this.initialLoads(user)) : this.fetchUserThenLoad())),
    ),
  );

  /**
   * Lists of changes would leave the former firm's records where they are, and the new firm's out. While the choice is
   * still being saved, the back end would answer for the former firm.
   */
  readonly loadForNewFirm$ = createEffect(() =>
    this.store.select(getConfirmedUser).pipe(
      pairwise(),
      mergeMap(([before, user]) =>
        user && user.pk === before?.pk && user.getPartnerMLM().id !== before.getPartnerMLM().id
          ? this.loadsOf(({ newFirm }) => newFirm?.(user))
          : EMPTY,
      ),
    ),
  );

  /** The tutorial starts the app anew at its own address, before what it shows has been stored; a link may bring its user. */
  readonly startAtFirstRunPage$ = createEffect(() =>
    merge(this.actions$.pipe(ofType(StorageSyncActions.HYDRATED)), this.actions$.pipe(ofAction(LoginSuccess))).pipe(
      filter(() => FIRST_RUN_PAGES.includes(location.pathname) && !!this.marloUserService.getToken()),
      map(() => new GetInitialInformation()),
    ),
  );

  /** Asked for once the first screen has its data, and every few minutes from then on. */
  readonly getLatestInformation$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(GetLatestInformation),
      switchMap(() =>
        this.loadsOf(({ latest }) => latest?.()).pipe(
          // each in a turn of its own: dozens of requests at once would block the page
          observeOn(asyncScheduler),
          takeUntil(sessionEnd$(this.actions$)),
        ),
      ),
    ),
  );

  readonly getLatestBackgroundInformation$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(GetLatestBackgroundInformation),
      switchMap(() => this.loadsOf(({ background }) => background?.())),
    ),
  );

  /** A token without a user is left when the stored state was lost, or a sign-in stopped half-way. */
  private fetchUserThenLoad(): Observable<Action> {
    return this.marloUserService.getUserUntilAnswered().pipe(
      switchMap(user => (user ? concat(of(new GetUserSuccess(user)), this.initialLoads(user)) : this.leave())),
      catchError(() => this.leave()),
    );
  }

  /** Only a stored day can be shown without them. */
  private hurryLateSlices(user: MarloUser | null): void {
    if (!user || user.isNewcomer() || !this.hasTasks() || !this.hasContacts()) {
      this.slices.loadLate();
    }
  }

  private initialLoads(user: MarloUser): Observable<Action> {
    return this.loadsOf(({ initial }) => initial?.(user));
  }

  /** The late slices are asked when they have come. */
  private loadsOf(pick: (loads: SliceLoads) => Action[] | undefined): Observable<Action> {
    return this.slices.slices$.pipe(
      mergeMap(({ loads }) => (loads && pick(loads)) ?? []),
      takeUntil(sessionEnd$(this.actions$)),
    );
  }

  private leave(): Observable<never> {
    void this.router.navigate(['/logout']);
    return EMPTY;
  }
}
