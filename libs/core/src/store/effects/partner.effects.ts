import { HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Action, Store } from '@ngrx/store';
import {
  EMPTY,
  Observable,
  catchError,
  exhaustMap,
  filter,
  first,
  map,
  merge,
  mergeMap,
  of,
  switchMap,
  takeUntil,
  takeWhile,
  timer,
} from 'rxjs';
import { changesOf } from '../../classes/record';
import { MarloUser } from '../../classes/user/marlo-user';
import { AsyncTaskProgress } from '../../services/session/back-office-client';
import { ContactService } from '../../services/contacts/contact.service';
import { MarloUserService } from '../../services/session/marlo-user.service';
import { ofAction } from '../actions/action';
import { GetLatestInformation } from '../actions/marlo.actions';
import * as actions from '../actions/partner.actions';
import { GetUser, GetUserSuccess } from '../actions/user.actions';
import { sessionEnd$, signedInUser$ } from '../loads/load-effects';
import { getPartnerAsyncTaskID, getPartnerSyncComplete, getPartnerSyncSuccess } from '../selectors/partner.selectors';
import { getConfirmedUser, getUserState } from '../selectors/user.selectors';
import { StorageSyncActions } from '../storage/storage-sync';
import { USER_RECORD } from '../changes/user-changes';
import { writeEffect } from '../changes/write-effects';

/** A sync takes minutes. */
export const SYNC_PROGRESS_INTERVAL_MS = 5_000;

/** Connects the user to their firm's back office, and follows the sync that copies their data from there. */
@Injectable()
export class PartnerEffect {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly contactService = inject(ContactService);
  private readonly marloUserService = inject(MarloUserService);
  private readonly confirmedUser = this.store.selectSignal(getConfirmedUser);
  private readonly asyncTaskID = this.store.selectSignal(getPartnerAsyncTaskID);
  private readonly isConnected = this.store.selectSignal(getPartnerSyncSuccess);
  private readonly isComplete = this.store.selectSignal(getPartnerSyncComplete);

  /** Whoever gives up may try again at once: a check may take minutes. */
  private readonly attemptEnd$ = this.actions$.pipe(ofAction(actions.PartnerOAuthError));

  /** It begins with a save of the user, and so takes its turn among their saves. */
  readonly partnerSync$ = writeEffect(actions.PartnerSync, {
    call: ({ marloUser }) => this.contactService.checkAndSync(marloUser).pipe(takeUntil(this.attemptEnd$)),
    success: (result, { marloUser }) => [
      // the connect page moves on when it sees the name and the success
      new GetUserSuccess(new MarloUser({ ...this.confirmedUser(), ...changesOf(marloUser) })),
      new actions.PartnerSyncSuccess(result),
    ],
    // the name may be saved although the check has failed
    error: error => [new actions.PartnerSyncError(error), new GetUser()],
    recordId: () => USER_RECORD,
  });

  readonly partnerOAuthStart$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.PartnerOAuthStart),
      switchMap(({ mlm }) => signedInUser$(this.store).pipe(map(user => mlm ?? user.getPartnerMLM()))),
      map(mlm => {
        const config = this.marloUserService.getConnectOAuthConfig(mlm);
        this.marloUserService.saveAuthData(config);
        return new actions.PartnerOAuthStartSuccess(config);
      }),
    ),
  );

  /** The connect page asks for this again whenever the user's record changes: once is enough. */
  readonly partnerOAuthFinalize$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.PartnerOAuthFinalize),
      filter(() => !this.isConnected()),
      exhaustMap(() =>
        this.savedUser$().pipe(
          switchMap(user => this.contactService.startPartnerSync(user)),
          map(taskID => new actions.PartnerSyncSuccess(taskID)),
          catchError(error => of(new actions.PartnerSyncError(error))),
          takeUntil(merge(this.attemptEnd$, sessionEnd$(this.actions$))),
        ),
      ),
    ),
  );

  readonly afterSyncStart$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.PartnerSyncSuccess),
      mergeMap(() => (this.asyncTaskID() ? [new actions.PartnerSyncCheckProgressPolling()] : loadWhatIsNew())),
    ),
  );

  /** The app may be closed long before a sync is over. */
  readonly resumeAfterRestart$ = createEffect(() =>
    this.actions$.pipe(
      ofType(StorageSyncActions.HYDRATED),
      filter(() => !!this.asyncTaskID() && !this.isComplete()),
      map(() => new actions.PartnerSyncCheckProgressPolling()),
    ),
  );

  readonly checkProgress$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.PartnerSyncCheckProgressPolling),
      switchMap(() => {
        const taskID = this.asyncTaskID();
        return taskID ? this.follow(taskID) : EMPTY;
      }),
    ),
  );

  private follow(taskID: string): Observable<Action> {
    return timer(0, SYNC_PROGRESS_INTERVAL_MS).pipe(
      exhaustMap(() => this.contactService.getAsyncTaskProgress(taskID).pipe(catchError(whenNoAnswer))),
      takeWhile(({ state }) => state !== 'SUCCESS' && state !== 'FAILURE', true),
      mergeMap(toActions),
      takeUntil(sessionEnd$(this.actions$)),
    );
  }

  /** The back end must know the user's back-office name before it starts. */
  private savedUser$(): Observable<MarloUser> {
    return this.store.select(getUserState).pipe(
      first(({ pendingChanges }) => !pendingChanges.length),
      map(({ marloUser }) => {
        if (!marloUser?.partner_system_username) {
          throw new Error('The back-office name has not been saved.');
        }
        return marloUser;
      }),
    );
  }
}

/** A task that the back end has forgotten won't end any more; anything else is asked for again. */
function whenNoAnswer(error: HttpErrorResponse): Observable<AsyncTaskProgress> {
  return error.status === 404 ? of({ state: 'FAILURE' }) : EMPTY;
}

function toActions(progress: AsyncTaskProgress): Action[] {
  switch (progress.state) {
    case 'SUCCESS':
      return [new actions.PartnerSyncProgress(progress), new actions.PartnerSyncProgressComplete(), ...loadWhatIsNew()];
    case 'FAILURE':
      return [new actions.PartnerSyncProgressError(progress)];
    default:
      return [new actions.PartnerSyncProgress(progress)];
  }
}

function loadWhatIsNew(): Action[] {
  return [new GetUser(), new GetLatestInformation()];
}
