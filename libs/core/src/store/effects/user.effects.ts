import { HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { Actions, createEffect } from '@ngrx/effects';
import { Action, Store } from '@ngrx/store';
import { Observable, catchError, exhaustMap, filter, map, of, switchMap, takeUntil, tap } from 'rxjs';
import { OAuthConfig } from '../../classes/auth-config';
import { MarloUser } from '../../classes/marlo-user';
import { LoginErrorCode } from '../../constants/authentication';
import { timeUntilExpiry } from '../../utils/jwt';
import { MarloUserService } from '../../services/session/marlo-user.service';
import { ofAction } from '../actions/action';
import * as actions from '../actions/user.actions';
import { errorNotice } from '../error-notice';
import { getMarloUser } from '../selectors/user.selectors';

@Injectable()
export class UserEffect {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly router = inject(Router);
  private readonly marloUserService = inject(MarloUserService);
  private readonly marloUser = this.store.selectSignal(getMarloUser);

  /** An answer that arrives later belongs to a user who is gone. */
  private readonly userLeaves$ = this.actions$.pipe(ofAction(actions.LogoutSuccess, actions.LoginSuccess));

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
      switchMap(({ jwt }) => {
        if (timeUntilExpiry(jwt) <= 0) {
          return of(new actions.LoginError(LoginErrorCode.InvalidToken));
        }
        this.marloUserService.saveToken(jwt);
        return this.signIn(of(jwt), () => LoginErrorCode.Unknown);
      }),
    ),
  );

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

  readonly getUser$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.GetUser),
      switchMap(() =>
        this.marloUserService.getUser().pipe(
          map(user => new actions.GetUserSuccess(user)),
          catchError(error => of(new actions.GetUserError(error))),
          takeUntil(this.userLeaves$),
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

  readonly updateUser$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.UpdateUser),
      switchMap(({ marloUser }) => this.save(this.marloUserService.updateUser(marloUser))),
    ),
  );

  readonly updateUserLocale$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.UpdateUserLocale),
      switchMap(({ locale }) => this.save(this.marloUserService.updateUserLocale(locale))),
    ),
  );

  readonly updateUserProfileImage$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.UpdateUserProfileImage),
      switchMap(({ image }) =>
        this.save(
          this.marloUserService
            .updateUserProfileImage(image)
            .pipe(map(url => new MarloUser({ ...this.marloUser(), picture_absolute_url: url }))),
        ),
      ),
    ),
  );

  readonly notifyOfRefusal$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.UpdateUserError),
      map(() => errorNotice()),
    ),
  );

  readonly deleteUser$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.DeleteUser),
      exhaustMap(({ marloUser }) =>
        this.marloUserService.deleteUser(marloUser).pipe(
          map(() => new actions.DeleteUserSuccess(new MarloUser({ ...marloUser, marked_for_deletion: true }))),
          catchError(error => of(new actions.DeleteUserError(error))),
          takeUntil(this.userLeaves$),
        ),
      ),
    ),
  );

  readonly cancelUserDeletion$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.CancelUserDeletion),
      exhaustMap(({ marloUser }) =>
        this.marloUserService.cancelUserDeletion(marloUser).pipe(
          map(user => new actions.CancelUserDeletionSuccess(user)),
          catchError(error => of(new actions.CancelUserDeletionError(error))),
          takeUntil(this.userLeaves$),
        ),
      ),
    ),
  );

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
        const config = this.marloUserService.getLoginAuthConfig(authProvider);
        if (config instanceof OAuthConfig) {
          this.marloUserService.saveAuthData(config);
        }
        return new actions.ExternalAuthProviderSuccess(config);
      }),
    ),
  );

  readonly logout$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.Logout),
      tap(() => this.marloUserService.logout()),
      map(() => new actions.LogoutSuccess()),
    ),
  );

  /** Loads the user behind a token that the service has just stored. */
  private signIn(token$: Observable<unknown>, toError = (error: unknown) => error): Observable<Action> {
    return token$.pipe(
      switchMap(() => this.marloUserService.getUserAfterSignIn()),
      map(user => new actions.LoginSuccess(user)),
      catchError(error => of(new actions.LoginError(typeof error === 'string' ? error : toError(error)))),
    );
  }

  private save(user$: Observable<MarloUser>): Observable<Action> {
    return user$.pipe(
      map(user => new actions.UpdateUserSuccess(user)),
      catchError(error => of(new actions.UpdateUserError(error))),
      takeUntil(this.userLeaves$),
    );
  }
}
