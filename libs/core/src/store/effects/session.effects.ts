import { Injectable, inject } from '@angular/core';
import { Actions, createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { filter, map, mergeMap, pairwise, take, tap } from 'rxjs';
import { FilesService } from '../../services/platform/files.service';
import { TokenOwnerService } from '../../services/session/token-owner.service';
import { ofAction } from '../actions/action';
import { GetInitialInformation } from '../actions/marlo.actions';
import { LoginSuccess, LogoutSuccess } from '../actions/user.actions';
import { getMarloUser } from '../selectors/user.selectors';
import { USER_ANSWER_TYPES } from '../storage/clear-core-state';
import { isHydration } from '../storage/storage-sync';

/** Sees to it that the store holds the data of the token's owner, and nobody else's. */
@Injectable()
export class SessionEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly files = inject(FilesService);
  private readonly tokenOwner = inject(TokenOwnerService);
  private readonly marloUser = this.store.selectSignal(getMarloUser);

  /** Another tab may have saved last, or the app ended between a sign-in and its first save. */
  readonly dropStoredStranger$ = createEffect(() =>
    this.actions$.pipe(
      filter(isHydration),
      // beside a damaged user, nobody can tell whose the records are
      filter(({ payload }) => 'user' in payload && !this.tokenOwner.is(this.marloUser()?.pk)),
      map(() => new LogoutSuccess()),
    ),
  );

  /** A link may have signed somebody in without a sign-out before. */
  readonly dropExports$ = createEffect(
    () =>
      this.actions$.pipe(
        ofAction(LoginSuccess),
        tap(() => void this.files.deleteExports()),
      ),
    { dispatch: false },
  );

  /** An answer about somebody else has emptied the store; it counts as their sign-in. */
  readonly startOverForOtherUser$ = createEffect(() =>
    this.actions$.pipe(
      map(({ type }) => ({ type, user: this.marloUser() })),
      pairwise(),
      mergeMap(([{ user: former }, { type, user }]) =>
        former && user && former.pk !== user.pk && USER_ANSWER_TYPES.includes(type)
          ? [new LoginSuccess(user), new GetInitialInformation()]
          : [],
      ),
    ),
  );

  /** The store is emptied first: a page that is left saves what it holds. */
  readonly followOtherTab$ = createEffect(
    () =>
      this.tokenOwner.changedElsewhere$.pipe(
        take(1),
        tap(() => {
          this.store.dispatch(new LogoutSuccess());
          location.replace('/');
        }),
      ),
    { dispatch: false },
  );
}
