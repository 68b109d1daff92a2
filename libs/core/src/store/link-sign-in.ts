import { Injectable, InjectionToken, inject } from '@angular/core';
import { Action, Store } from '@ngrx/store';
import {
  BehaviorSubject,
  Observable,
  catchError,
  defer,
  filter,
  finalize,
  map,
  of,
  switchMap,
  take,
  throwError,
} from 'rxjs';
import { MarloUser } from '../classes/user/marlo-user';
import { LoginErrorCode } from '../constants/authentication';
import { MarloUserService } from '../services/session/marlo-user.service';
import { TokenOwnerService } from '../services/session/token-owner.service';
import { timeUntilExpiry } from '../utils/jwt';
import { GetUser, GetUserSuccess, LoginSuccess } from './actions/user.actions';
import { getMarloUser } from './selectors/user.selectors';
import { getHydrated } from './storage/storage-sync';

/** Whether to go on as `user`, instead of as whoever is signed in now. Who no longer listens takes the question back. */
export const MAY_CHANGE_USER = new InjectionToken<(user: MarloUser, present: MarloUser | null) => Observable<boolean>>(
  'MAY_CHANGE_USER',
  { factory: () => () => of(false) },
);

/**
 * Signs in by the token of a link. Anybody can send one, and what its reader then adds would be the sender's:
 * nobody leaves their own account without being asked.
 */
@Injectable({ providedIn: 'root' })
export class LinkSignIn {
  private readonly store = inject(Store);
  private readonly marloUserService = inject(MarloUserService);
  private readonly tokenOwner = inject(TokenOwnerService);
  private readonly mayChangeUser = inject(MAY_CHANGE_USER);
  private readonly marloUser = this.store.selectSignal(getMarloUser);

  /** It isn't settled yet who goes on. */
  readonly isPending$ = new BehaviorSubject(false);

  /** Yields what tells the store who is signed in from now on. Fails with a `LoginErrorCode`; nothing has changed then. */
  follow(jwt: string): Observable<Action> {
    return defer(() => {
      this.isPending$.next(true);
      return timeUntilExpiry(jwt) > 0 ? this.marloUserService.getUserOfLink(jwt) : throwError(() => null);
    }).pipe(
      catchError(() => throwError(() => LoginErrorCode.InvalidToken)),
      switchMap(user => (user ? this.choose(user, jwt) : throwError(() => LoginErrorCode.Generic))),
      finalize(() => this.isPending$.next(false)),
    );
  }

  private choose(user: MarloUser, jwt: string): Observable<Action> {
    return this.store.select(getHydrated).pipe(
      filter(Boolean),
      take(1),
      switchMap(() => (this.isForOther(user) ? this.mayChangeUser(user, this.marloUser()) : of(true))),
      map(isTaken => {
        if (!isTaken) {
          return new GetUser();
        }
        const isSameUser = this.marloUser()?.pk === user.pk;
        this.marloUserService.takeLink(jwt, user);
        // another user's link must not show the data of whoever was here before
        return isSameUser ? new GetUserSuccess(user) : new LoginSuccess(user);
      }),
    );
  }

  /** Another link may just have led to the sign-out: that is no way round the question. */
  private isForOther({ pk }: MarloUser): boolean {
    return this.tokenOwner.wasOther(pk) || (!!this.marloUserService.getToken() && !this.tokenOwner.is(pk));
  }
}
