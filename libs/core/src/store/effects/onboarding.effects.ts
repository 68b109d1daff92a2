import { HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { Actions, createEffect } from '@ngrx/effects';
import { Action, Store } from '@ngrx/store';
import { Observable, catchError, map, mergeMap, of, switchMap } from 'rxjs';
import { AccountCollision } from '../../classes/user/account-collision';
import { MarloUser } from '../../classes/user/marlo-user';
import { Values, asOriginal, changesOf, withNewestLists } from '../../classes/record';
import { MarloUserService } from '../../services/session/marlo-user.service';
import { ofAction } from '../actions/action';
import * as actions from '../actions/onboarding.actions';
import { GetUserSuccess, SignupAccountCollision, SignupSuccess, UpdateUser } from '../actions/user.actions';
import { signedInUser$ } from '../loads/load-effects';
import { getUserToSave } from '../selectors/user.selectors';
import { USER_RECORD } from '../changes/user-changes';
import { writeEffect } from '../changes/write-effects';

/** Takes a new user from the sign-up form to a working account. */
@Injectable()
export class OnboardingEffect {
  private readonly store = inject(Store);
  private readonly actions$ = inject(Actions);
  private readonly marloUserService = inject(MarloUserService);
  private readonly userToSave = this.store.selectSignal(getUserToSave);

  readonly createAccount$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.CreateAccount),
      switchMap(({ payload }) => this.register(payload)),
    ),
  );

  readonly createAccountWithPartnerMLM$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.CreateAccountWithPartnerMLM),
      switchMap(action => this.register(action, { partner_mlm: action.partnerMLM })),
    ),
  );

  readonly createAccountWithDirectInviteToken$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.CreateAccountWithDirectInviteToken),
      switchMap(({ directInviteToken, password }) =>
        this.marloUserService.registerWithDirectInviteToken(directInviteToken, password).pipe(
          switchMap(() => this.marloUserService.getUserAfterSignIn()),
          map(user => new actions.CreateAccountSuccess(user)),
          catchError(error => of(new actions.CreateAccountError(error))),
        ),
      ),
    ),
  );

  readonly createAccountSuccess$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.CreateAccountSuccess),
      map(({ payload }) => new SignupSuccess(payload)),
    ),
  );

  readonly selectMLM$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.SelectMLM),
      switchMap(({ payload }) => this.changeUser({ partner_mlm: payload?.id ?? '' })),
    ),
  );

  readonly selectOtherMLM$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.SelectOtherMLM),
      switchMap(({ mlm, otherCompanyName }) =>
        this.changeUser({ partner_mlm: mlm?.id ?? '', partner_mlm_other: mlm ? otherCompanyName : '' }),
      ),
    ),
  );

  /**
   * The user's record holds the step already: the start-up guards must not wait for the back end. That is asked first,
   * since the steps are one list, and another device may have brought the user further.
   */
  readonly saveOnboardingStep$ = writeEffect(actions.SaveOnboardingStep, {
    call: (_, user) =>
      this.marloUserService
        .getUser()
        .pipe(
          switchMap(newest =>
            this.marloUserService.updateUser(changesOf(withNewestLists(this.userToSave() ?? user, newest))),
          ),
        ),
    success: (saved, { step }) => [
      new GetUserSuccess(saved),
      new actions.SaveOnboardingStepSuccess(saved.onboarding_steps_complete.includes(step)),
    ],
    error: error => new actions.SaveOnboardingStepError(error),
    recordId: () => USER_RECORD,
  });

  private register(form: actions.SignupForm, firm: Values<MarloUser> = {}): Observable<Action> {
    const { email, password, firstName: first_name, lastName: last_name } = form;
    const values = { first_name, last_name, ...firm };
    return this.marloUserService.registerUsingEmail(email, password).pipe(
      map(asOriginal),
      mergeMap(user => [new actions.CreateAccountSuccess(user), new UpdateUser(new MarloUser({ ...user, ...values }))]),
      catchError(refusal),
    );
  }

  private changeUser(values: Values<MarloUser>): Observable<UpdateUser> {
    return signedInUser$(this.store).pipe(map(user => new UpdateUser(new MarloUser({ ...user, ...values }))));
  }
}

/** The back end tells of an account that the e-mail address has already. */
function refusal(error: HttpErrorResponse): Observable<Action> {
  const collision = (error.error as { account_collision?: Values<AccountCollision> } | null)?.account_collision;
  return of(
    collision ? new SignupAccountCollision(new AccountCollision(collision)) : new actions.CreateAccountError(error),
  );
}
