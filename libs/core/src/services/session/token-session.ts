import { Directive, inject } from '@angular/core';
import { Observable, map } from 'rxjs';
import {
  AUTH_STATE_KEY,
  EMAIL_CONSENT_KEY,
  FORGET_USER_KEY,
  RETURN_URL_KEY,
  TOKEN_KEY,
} from '../../constants/authentication';
import { nameSameUser, timeUntilExpiry } from '../../utils/jwt';
import { ExternalSignIn, TokenAnswer } from './external-sign-in';
import { TokenOwnerService } from './token-owner.service';

/** A token with less life left than this is renewed with the next request. */
export const TOKEN_REFRESH_TIME = 24 * 60 * 60 * 1000;

/** The least time between two tries to renew a token. */
const RENEWAL_PAUSE_MS = 60_000;

/** The session's token: keeping it, renewing it, and giving it up. */
@Directive()
export abstract class TokenSession extends ExternalSignIn {
  protected readonly tokenOwner = inject(TokenOwnerService);
  private isRefreshingToken = false;
  private nextRenewalAt = 0;
  private renewedToken?: string;

  abstract override readonly endPoints: ExternalSignIn['endPoints'] & { readonly tokenRefresh: string };

  /** Begins a session; whose it is shows when its user has been fetched. */
  saveToken(token: string): void {
    if (token) {
      this.tokenOwner.forget();
      this.nextRenewalAt = 0;
      localStorage.setItem(TOKEN_KEY, token);
    }
  }

  getToken(): string | null {
    return localStorage.getItem(TOKEN_KEY);
  }

  tokenExpired(): boolean {
    return timeUntilExpiry(this.getToken() ?? '') <= 0;
  }

  refreshToken(): Observable<string> {
    const sent = this.getToken();
    return this.postRepeatable<TokenAnswer>(this.url(this.endPoints.tokenRefresh), { token: sent }).pipe(
      map(({ token }) => {
        // the user may have signed out, or in as somebody else, since
        if (token && this.getToken() === sent) {
          localStorage.setItem(TOKEN_KEY, token);
          this.renewedToken = token;
          // a short-lived token is about to expire from its first moment
          this.nextRenewalAt = Date.now() + Math.min(timeUntilExpiry(token) / 2, TOKEN_REFRESH_TIME);
        }
        return token ?? '';
      }),
    );
  }

  /** Renews a token that is about to expire, in the background; the old one serves if that fails. */
  checkTokenAndRefresh(): void {
    const token = this.getToken();
    const mustWait = this.isRefreshingToken || Date.now() < this.nextRenewalAt;
    if (!token || mustWait || timeUntilExpiry(token) >= TOKEN_REFRESH_TIME) {
      return;
    }
    this.isRefreshingToken = true;
    this.nextRenewalAt = Date.now() + RENEWAL_PAUSE_MS;
    const done = () => (this.isRefreshingToken = false);
    this.refreshToken().subscribe({ error: done, complete: done });
  }

  /** Ends the session on this phone; whoever calls it leaves or clears the store. */
  logout(): void {
    [TOKEN_KEY, AUTH_STATE_KEY, RETURN_URL_KEY, EMAIL_CONSENT_KEY].forEach(key => localStorage.removeItem(key));
    localStorage.setItem(FORGET_USER_KEY, 'due');
    this.tokenOwner.forget();
  }

  /** Takes the token of a link for the user who is signed in already, which needs no network. */
  takeOwnLink(jwt: string): boolean {
    const isOwn = timeUntilExpiry(jwt) > 0 && nameSameUser(jwt, this.getToken() ?? '');
    if (isOwn) {
      localStorage.setItem(TOKEN_KEY, jwt);
    }
    return isOwn;
  }

  protected isStillSession(token: string): boolean {
    const present = this.getToken();
    return !!present && (present === this.renewedToken || nameSameUser(token, present));
  }
}
