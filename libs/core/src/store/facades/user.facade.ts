/*
 * Puts everything about the signed-in user behind one service: state from selectors and
 * `MarloUserQuery`, results from the action stream, and methods that change something. Methods
 * without a return value only dispatch, and their effect is seen in the streams. Those that save
 * go through `Writes` and give their caller an `Outcome`, while the success streams tell everybody
 * else.
 */
import { Injectable, inject } from '@angular/core';
import { Actions } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { filter, map } from 'rxjs';
import { MarloNotification } from '../../classes/user/marlo-notification';
import { MarloUser } from '../../classes/user/marlo-user';
import { AuthenticationProvider } from '../../constants/authentication';
import { Outcome } from '../../utils/outcome';
import { resultOf } from '../actions/action';
import { ClearMarloNotification, SendMarloNotification } from '../actions/marlo.actions';
import * as actions from '../actions/user.actions';
import { MarloUserQuery } from '../queries/marlo-user.query';
import { getMarloNotification } from '../selectors/marlo.selectors';
import { getCreateUserErrorMessage } from '../selectors/onboarding.selectors';
import {
  getExternalAuthFlowConfig,
  getNylasImportedEmail,
  getUserIsLoading,
  getUserLastUpdated,
  getUserState,
} from '../selectors/user.selectors';
import { Writes } from '../changes/writes';

@Injectable({ providedIn: 'root' })
export class UserFacade {
  private readonly store = inject(Store);
  private readonly writes = inject(Writes);
  private readonly marloUserQuery = inject(MarloUserQuery);
  private readonly actions$ = inject(Actions);

  /**
   * This one is a property of the query, whereas the next three are made by a call. That call
   * happens once, when the facade is created, so all subscribers share the same observable.
   */
  readonly marloUser$ = this.marloUserQuery.getMarloUser$;
  readonly marloUserMLM$ = this.marloUserQuery.getMarloUserMLM();
  readonly marloUserCountry$ = this.marloUserQuery.getMarloUserCountry();
  readonly marloUserAvailableContactTypes$ = this.marloUserQuery.getMarloUserAvailableContactTypes();
  readonly marloNotification$ = this.store.select(getMarloNotification);
  readonly loading$ = this.store.select(getUserIsLoading);
  readonly lastUpdated$ = this.store.select(getUserLastUpdated);
  readonly createUserErrorMessage$ = this.store.select(getCreateUserErrorMessage);
  readonly externalAuthFlowConfig$ = this.store.select(getExternalAuthFlowConfig);
  readonly nylasImportedEmail$ = this.store.select(getNylasImportedEmail);

  /**
   * These streams carry events, not state: who subscribes after the action has passed gets nothing
   * until the next one. For the present user, read `marloUser$`.
   */
  readonly getUserSuccess$ = this.actions$.pipe(resultOf(actions.GetUserSuccess, 'marloUser'));
  readonly updateUserSuccess$ = this.actions$.pipe(resultOf(actions.UpdateUserSuccess, 'marloUser'));
  readonly deleteUserSuccess$ = this.actions$.pipe(resultOf(actions.DeleteUserSuccess, 'marloUser'));
  readonly cancelUserDeletionSuccess$ = this.actions$.pipe(resultOf(actions.CancelUserDeletionSuccess, 'marloUser'));
  /**
   * The two error streams serve listeners that didn't send the request themselves; the sender has
   * the `Outcome` of its own call.
   */
  readonly deleteUserError$ = this.actions$.pipe(resultOf(actions.DeleteUserError, 'error'));
  readonly cancelUserDeletionError$ = this.actions$.pipe(resultOf(actions.CancelUserDeletionError, 'error'));

  /** The user as the back end knows them, whenever no save is under way. */
  readonly savedUser$ = this.store.select(getUserState).pipe(
    filter(({ pendingChanges }) => !pendingChanges.length),
    map(({ marloUser }) => marloUser),
  );

  refreshUser(): void {
    this.store.dispatch(new actions.GetUser());
  }

  updateUser(marloUser: MarloUser): Promise<Outcome<MarloUser>> {
    return this.writes.send(new actions.UpdateUser(new MarloUser(marloUser)), actions.UpdateUserSuccess, 'marloUser');
  }

  updateUserLocale(locale: string): Promise<Outcome<MarloUser>> {
    // Only the locale is sent, not a whole user. As the write ends in `UpdateUserSuccess` like
    // `updateUser`, `updateUserSuccess$` emits for it too.
    return this.writes.send(new actions.UpdateUserLocale(locale), actions.UpdateUserSuccess, 'marloUser');
  }

  deleteUser(marloUser: MarloUser): Promise<Outcome<MarloUser>> {
    return this.writes.send(new actions.DeleteUser(new MarloUser(marloUser)), actions.DeleteUserSuccess, 'marloUser');
  }

  cancelAccountDeletion(marloUser: MarloUser): Promise<Outcome<MarloUser>> {
    // Has its own success action, so a cancelled deletion shows in `cancelUserDeletionSuccess$`
    // and not in `updateUserSuccess$`.
    return this.writes.send(
      new actions.CancelUserDeletion(new MarloUser(marloUser)),
      actions.CancelUserDeletionSuccess,
      'marloUser',
    );
  }

  /**
   * Does more than its name tells: effects made by `firmLoadsEffect` wait for this action to load
   * the slices that depend on the user's firm. They load nothing while the stored user has no
   * `pk`.
   */
  identifyUser(): void {
    this.store.dispatch(new actions.IdentifyUser());
  }

  setNylasImportedEmail(email: string): void {
    this.store.dispatch(new actions.SetNylasImportedEmail(email));
  }

  /** The product's own sign-in needs no provider's page. */
  selectAuthProvider(authProvider: AuthenticationProvider): void {
    // For `Marlo` nothing is dispatched at all, so a configuration left from another provider
    // stays until `resetExternalAuthConfig` is called.
    if (authProvider !== AuthenticationProvider.Marlo) {
      this.store.dispatch(new actions.ExternalAuthProvider(authProvider));
    }
  }

  resetExternalAuthConfig(): void {
    this.store.dispatch(new actions.ResetExternalAuthConfig());
  }

  updateUserProfileImage(imageBlob: Blob): Promise<Outcome<MarloUser>> {
    // The image goes out as a blob, but what comes back is the whole user, again by
    // `UpdateUserSuccess`.
    return this.writes.send(new actions.UpdateUserProfileImage(imageBlob), actions.UpdateUserSuccess, 'marloUser');
  }

  notifyUser(message: string, error?: boolean): void {
    // The `error` key is set only when it is true: `notifyUser('Saved', false)` builds the
    // notification from `{ message: 'Saved' }` alone.
    this.store.dispatch(new SendMarloNotification(new MarloNotification(error ? { message, error } : { message })));
  }

  clearNotification(): void {
    this.store.dispatch(new ClearMarloNotification());
  }
}
