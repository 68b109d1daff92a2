import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { ExternalAuthPayload } from '../../classes/auth-config';
import { MarloUser } from '../../classes/marlo-user';
import { AuthenticationMethod, AuthenticationProvider } from '../../constants/authentication';
import * as userActions from '../actions/user.actions';
import { getPartnerSyncError, getPartnerSyncLoading, getPartnerSyncSuccess } from '../selectors/partner.selectors';
import { getAccountCollision, getIsAuthenticated, getLoginErrorMessage } from '../selectors/user.selectors';

/** The door of the signed-out screens. */
@Injectable({ providedIn: 'root' })
export class OnboardingFacade {
  private readonly store = inject(Store);

  readonly partnerSyncLoading$ = this.store.select(getPartnerSyncLoading);
  readonly partnerSyncError$ = this.store.select(getPartnerSyncError);
  readonly partnerSyncSuccess$ = this.store.select(getPartnerSyncSuccess);
  readonly loginErrorMessage$ = this.store.select(getLoginErrorMessage);
  readonly accountCollision$ = this.store.select(getAccountCollision);
  readonly isAuthenticated$ = this.store.select(getIsAuthenticated);

  loginUser(email: string, password: string): void {
    this.store.dispatch(new userActions.Login({ email, password }));
  }

  loginPartnerUser(email: string, password: string): void {
    this.store.dispatch(new userActions.LoginPartner({ email, password }));
  }

  loginExternalAuthProvider(
    payload: ExternalAuthPayload,
    provider: AuthenticationProvider,
    method: AuthenticationMethod,
  ): void {
    this.store.dispatch(new userActions.LoginExternalAuthProvider(payload, provider, method));
  }

  loginJwt(jwt: string): void {
    this.store.dispatch(new userActions.LoginJwt(jwt));
  }

  loginSuccess(marloUser: MarloUser): void {
    this.store.dispatch(new userActions.LoginSuccess(marloUser));
  }

  accountReset(email: string, password: string): void {
    this.store.dispatch(new userActions.AccountReset(email, password));
  }

  resetAccountCollision(): void {
    this.store.dispatch(new userActions.ResetAccountCollision());
  }

  resetLoginError(): void {
    this.store.dispatch(new userActions.ResetLoginError());
  }
}
