/*
 * Handles the session and the record of the signed-in user: the ways to sign in, the refresh, the
 * saves, deletion and logout. The sign-ins that first obtain a token share signIn, which then
 * loads the user and ends in LoginSuccess or LoginError. Writes to the record share one key in the
 * write queue, and the refresh passes through that queue too, so an answer cannot undo a newer
 * save. Failed saves meet in notifyOfRefusal$, which tells the user and, when the outcome is
 * uncertain, asks for the record again.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { Actions, createEffect } from '@ngrx/effects';
import { Action, Store } from '@ngrx/store';
import { Observable, catchError, filter, map, mergeMap, of, switchMap, takeUntil, tap, throwError } from 'rxjs';
import { changedValues, changesOf } from '../../classes/record';
import { MarloUser } from '../../classes/user/marlo-user';
import { Abandoned, isRefusal } from '../../utils/outcome';
import { MarloUserService } from '../../services/session/marlo-user.service';
import { ofAction } from '../actions/action';
import * as actions from '../actions/user.actions';
import { errorNotice } from '../error-notice';
import { LinkSignIn } from '../link-sign-in';
import { getConfirmedUser, getMarloUser, getUserWithNextChange } from '../selectors/user.selectors';
import { USER_RECORD } from '../changes/user-changes';
import { writeEffect } from '../changes/write-effects';
import { WriteQueue } from '../changes/write-queue';

/**
 * Spread into the saves of record, language and picture. They thus count as writes to one record,
 * and notifyOfRefusal$ hears of a failure in each of them.
 */
const userSave = {
  success: (user: MarloUser) => new actions.UpdateUserSuccess(user),
  error: (error: unknown) => new actions.UpdateUserError(error),
  recordId: () => USER_RECORD,
};

@Injectable()
export class UserEffect {
  /**
   * The signals and sessionChange$ are built from store and actions$ during construction, so these
   * two have to stay above them.
   */
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly router = inject(Router);
  private readonly marloUserService = inject(MarloUserService);
  private readonly linkSignIn = inject(LinkSignIn);
  private readonly writeQueue = inject(WriteQueue);
  private readonly marloUser = this.store.selectSignal(getMarloUser);
  /**
   * The base for comparisons and for completing partial answers; changes still on their way are
   * not in it.
   */
  private readonly confirmedUser = this.store.selectSignal(getConfirmedUser);
  private readonly userWithNextChange = this.store.selectSignal(getUserWithNextChange);
  /**
   * Ends a sign-in under way: after Logout nobody should be signed in by a late answer, and after
   * LoginSuccess somebody already is.
   */
  private readonly sessionChange$ = this.actions$.pipe(ofAction(actions.LoginSuccess, actions.Logout));

  /**
   * A second attempt makes switchMap drop the first, so only the newest can sign somebody in.
   */
  readonly login$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.Login),
      switchMap(({ credentials: { email, password } }) =>
        this.signIn(this.marloUserService.loginWithEmail(email, password)),
      ),
    ),
  );

  readonly loginPartner$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.LoginPartner),
      switchMap(({ credentials: { email, password } }) =>
        this.signIn(this.marloUserService.loginPartnerWithEmail(email, password)),
      ),
    ),
  );

  /**
   * The error code depends on the action as well as on the HTTP error, so this sign-in brings its
   * own toError.
   */
  readonly loginExternalAuthProvider$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.LoginExternalAuthProvider),
      switchMap(action =>
        this.signIn(
          this.marloUserService.loginWithExternalAuthProvider(action.authProvider, action.method, action.payload),
          error => this.marloUserService.getExternalAuthErrorCode(error as HttpErrorResponse, action),
        ),
      ),
    ),
  );

  readonly loginJwt$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.LoginJwt),
      switchMap(({ jwt }) =>
        this.linkSignIn.follow(jwt).pipe(
          catchError((code: unknown) => of(new actions.LoginError(code))),
          takeUntil(this.sessionChange$),
        ),
      ),
    ),
  );

  /**
   * The service's answer already holds the user, so signIn with its second request is not needed.
   * The catch sits inside switchMap because an error reaching the outer stream would end it.
   */
  readonly accountReset$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.AccountReset),
      switchMap(({ email, password }) =>
        this.marloUserService.accountReset(email, password).pipe(
          map(user => new actions.LoginSuccess(user)),
          catchError(error => of(new actions.LoginError(error))),
        ),
      ),
    ),
  );

  /**
   * Runs through the queue because a record read before a save but arriving after it would bring
   * the old values back.
   */
  readonly getUser$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.GetUser),
      switchMap(() =>
        this.writeQueue
          .betweenWrites(USER_RECORD, () => this.marloUserService.getUser())
          .pipe(
            map(user => new actions.GetUserSuccess(user)),
            catchError(error => of(new actions.GetUserError(error))),
          ),
      ),
    ),
  );

  /** Somebody who may no longer use the app leaves nothing on the phone either. */
  readonly leaveWhenForbidden$ = createEffect(
    () =>
      this.actions$.pipe(
        ofAction(actions.GetUserSuccess),
        filter(({ marloUser }) => !marloUser),
        tap(() => void this.router.navigate(['/logout'])),
      ),
    { dispatch: false },
  );

  /** Only the changes go out: the rest may have been changed on another device, of which this one hears later. */
  readonly updateUser$ = writeEffect(actions.UpdateUser, {
    ...userSave,
    call: ({ marloUser }, user) => {
      const { pk, partner_system_password } = marloUser;
      const next = this.userWithNextChange();
      // By the time its turn comes, a change may belong to a user who is gone or have no record to
      // apply to. It ends as Abandoned, which notifyOfRefusal$ passes over without a notice.
      if (pk !== user.pk || !next) {
        return throwError(() => new Abandoned());
      }
      const { partner_system_username } = next;
      // Later spreads win. With Maya confirmed and a change back to Maya after a failed May,
      // changedValues finds no difference and changesOf still adds first_name. The partner name
      // goes along whenever a partner password is set, even if the name itself is unchanged.
      return this.marloUserService.updateUser({
        pk,
        ...changedValues(next, this.confirmedUser()),
        // also what is back to its old value: an earlier save that failed may have arrived
        ...changesOf(marloUser),
        ...(partner_system_password && { partner_system_username, partner_system_password }),
      });
    },
  });

  readonly updateUserLocale$ = writeEffect(actions.UpdateUserLocale, {
    ...userSave,
    call: ({ locale }) => this.marloUserService.updateUserLocale(locale),
  });

  readonly updateUserProfileImage$ = writeEffect(actions.UpdateUserProfileImage, {
    ...userSave,
    // The answer is just an address, while the success action needs a whole user. It is completed
    // from the confirmed record, since the visible one could pass off unconfirmed changes as
    // saved.
    call: ({ image }) =>
      this.marloUserService
        .updateUserProfileImage(image)
        .pipe(map(url => new MarloUser({ ...this.confirmedUser(), picture_absolute_url: url }))),
  });

  /** A save that was not plainly refused may have arrived all the same. */
  readonly notifyOfRefusal$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.UpdateUserError),
      filter(({ error }) => !(error instanceof Abandoned)),
      mergeMap(({ error }) => (isRefusal(error) ? [errorNotice()] : [errorNotice(), new actions.GetUser()])),
    ),
  );

  readonly deleteUser$ = writeEffect(actions.DeleteUser, {
    call: ({ marloUser }) => this.marloUserService.deleteUser(marloUser),
    // The answer is not used; the mark is set here on the confirmed record, for the same reason as
    // with the picture.
    success: () => new actions.DeleteUserSuccess(new MarloUser({ ...this.confirmedUser(), marked_for_deletion: true })),
    error: error => new actions.DeleteUserError(error),
    recordId: () => USER_RECORD,
  });

  readonly cancelUserDeletion$ = writeEffect(actions.CancelUserDeletion, {
    call: ({ marloUser }) => this.marloUserService.cancelUserDeletion(marloUser),
    success: user => new actions.CancelUserDeletionSuccess(user),
    error: error => new actions.CancelUserDeletionError(error),
    // Shares the key with the deletion, so the two count as writes to the same record.
    recordId: () => USER_RECORD,
  });

  readonly identifyUser$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.IdentifyUser),
      map(() => new actions.IdentifyUserSuccess(this.marloUser())),
    ),
  );

  readonly externalAuthProvider$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.ExternalAuthProvider),
      map(({ authProvider }) => {
        // A provider without a config still leads to the success action, which then replaces an
        // earlier config in the store, while the data saved before stays as it is.
        const config = this.marloUserService.getLoginAuthConfig(authProvider);
        if (config) {
          // Saved before the action goes out, so the data is in place when somebody reacts to the
          // config.
          this.marloUserService.saveAuthData(config);
        }
        return new actions.ExternalAuthProviderSuccess(config);
      }),
    ),
  );

  /**
   * The service's logout is called before LogoutSuccess is dispatched, but nothing it may return
   * is waited for.
   */
  readonly logout$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.Logout),
      tap(() => this.marloUserService.logout()),
      map(() => new actions.LogoutSuccess()),
    ),
  );

  /** Loads the user behind a token that the service has just stored. */
  private signIn(token$: Observable<unknown>, toError = (error: unknown) => error): Observable<Action> {
    // The user is asked for only after token$ has emitted, as that request relies on the stored
    // token. A string error counts as a finished code, and others go through toError, which by
    // default returns them unchanged. takeUntil comes last so that it also stops the error path.
    return token$.pipe(
      switchMap(() => this.marloUserService.getUserAfterSignIn()),
      map(user => new actions.LoginSuccess(user)),
      catchError(error => of(new actions.LoginError(typeof error === 'string' ? error : toError(error)))),
      takeUntil(this.sessionChange$),
    );
  }
}
