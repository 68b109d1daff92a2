import { HttpContext, HttpResponse } from '@angular/common/http';
import { Injectable } from '@angular/core';
import { Observable, catchError, defer, map, of, tap } from 'rxjs';
import { MarloUser } from '../../classes/user/marlo-user';
import { Values } from '../../classes/record';
import { SocialAccount } from '../../classes/contacts/social-account';
import { AuthenticationProvider, LoginErrorCode, TOKEN_KEY } from '../../constants/authentication';
import { MLMAuthorizationType } from '../../constants/firms/mlm';
import { TokenAnswer } from './external-sign-in';
import { askAgainUnlessRefused } from '../rest/ask-again';
import { OTHER_TOKEN, longCall } from '../rest/request-context';
import { withLatestTags } from './recent-tags';
import { TokenSession } from './token-session';

/** How often a sign-in asks again for its user: the form cannot be used meanwhile. */
const SIGN_IN_RETRIES = 2;

interface UserAnswer extends TokenAnswer {
  user: Values<MarloUser>;
}

/** The session of the signed-in user, and their record in the back end. */
@Injectable({ providedIn: 'root' })
export class MarloUserService extends TokenSession {
  readonly endPoints = {
    deleteUser: '/api/v1/{user_pk}/delete-account',
    cancelUserDeletion: '/api/v1/{user_pk}/delete-account/cancel',
    details: '/api/v1/auth/user/',
    socialAccounts: '/api/v1/{user_pk}/social/accounts',
    socialAccountsBySocialAccountID: '/api/v1/{user_pk}/social/accounts/{social_account_id}',
    changePassword: '/api/v1/auth/password/change/',
    registration: '/api/v1/auth/registration/',
    login: '/api/v1/auth/login/',
    accountReset: '/api/v1/auth/account-reset/',
    partnerLogin: '/api/v1/auth/partner/login/',
    resetPassword: '/api/v1/auth/request-reset-password/',
    googleLogin: '/api/v1/auth/google/login/',
    facebookLogin: '/api/v1/auth/facebook/login/',
    tokenRefresh: '/api/v1/token-refresh/',
    acceptInvite: '/api/v1/invite/accept/',
    externalLoginCallback: '/accounts/{partner_mlm}/login/callback',
    imageUpload: '/api/v1/user/image',
  };

  // Signing in

  loginWithEmail(email: string, password: string): Observable<string> {
    return this.signIn(this.endPoints.login, { email, password });
  }

  loginPartnerWithEmail(email: string, password: string): Observable<string> {
    return this.signIn(this.endPoints.partnerLogin, { email, password }, longCall());
  }

  loginWithFacebook(facebookToken: string): Observable<string> {
    return this.signIn(this.endPoints.facebookLogin, { access_token: facebookToken });
  }

  loginWithGoogle(googleToken: string): Observable<string> {
    return this.signIn(this.endPoints.googleLogin, { access_token: googleToken });
  }

  registerWithDirectInviteToken(directInviteToken: string, password: string): Observable<string> {
    return this.signIn(this.endPoints.acceptInvite, { direct_invite_token: directInviteToken, password });
  }

  /** A refusal reaches the caller as it is: it may tell of an account that exists already. */
  registerUsingEmail(email: string, password: string): Observable<MarloUser> {
    return this.openAccount(this.endPoints.registration, { email, password1: password, password2: password });
  }

  accountReset(email: string, password: string): Observable<MarloUser> {
    return this.openAccount(this.endPoints.accountReset, { email, password });
  }

  resetPassword(email: string): Observable<unknown> {
    return this.postRepeatable(this.url(this.endPoints.resetPassword), { email }).pipe(catchError(this.handleError));
  }

  private signIn(path: string, body: object, options = {}): Observable<string> {
    return this.postRepeatable<TokenAnswer>(this.url(path), body, options).pipe(
      map(answer => this.keepToken(answer)),
      catchError(this.handleError),
    );
  }

  private openAccount(path: string, body: object): Observable<MarloUser> {
    return this.postRepeatable<UserAnswer>(this.url(path), body).pipe(
      tap(answer => this.keepToken(answer)),
      map(answer => new MarloUser(answer.user)),
      tap(user => this.tokenOwner.set(user.pk)),
    );
  }

  private keepToken(answer: TokenAnswer | null): string {
    if (!answer?.token) {
      throw new Error('The back end answered a sign-in without a token.');
    }
    this.saveToken(answer.token);
    return answer.token;
  }

  // The user's record

  /** Yields null for a user who may no longer use the app, and signs them out. */
  getUser(): Observable<MarloUser | null> {
    const token = this.getToken();
    return this.fetchUser().pipe(
      tap(user => {
        if (!user) {
          this.logout();
        } else if (token && this.isStillSession(token)) {
          // else the user has signed out, or in as somebody else, since
          this.tokenOwner.set(user.pk);
        }
      }),
    );
  }

  /** For a start that has a token and no user: fails only when the back end refuses the token. */
  getUserUntilAnswered(): Observable<MarloUser | null> {
    return defer(() => this.getUser()).pipe(askAgainUnlessRefused());
  }

  /** The session stays as it is. Fails only if the back end refuses the link's token. */
  getUserOfLink(jwt: string): Observable<MarloUser | null> {
    return this.fetchUser(new HttpContext().set(OTHER_TOKEN, jwt)).pipe(askAgainUnlessRefused());
  }

  /** Begins the session of the link's user. */
  takeLink(jwt: string, user: MarloUser): void {
    // in this order, or another tab could send its user's requests with the new token
    this.tokenOwner.set(user.pk);
    localStorage.setItem(TOKEN_KEY, jwt);
  }

  private fetchUser(context?: HttpContext): Observable<MarloUser | null> {
    return this.http.get<Values<MarloUser> | null>(this.url(this.endPoints.details), { context }).pipe(
      map(values => {
        if (values?.is_forbidden) {
          return null;
        }
        if (!values?.pk) {
          throw new Error('The back end answered without a user.');
        }
        return new MarloUser(values);
      }),
      catchError(this.handleError),
    );
  }

  /**
   * The user behind a token that has just been stored. A sign-in that gets no further takes the token back:
   * the next start would count it as signed in. The credentials were right, so its error never blames them.
   */
  getUserAfterSignIn(): Observable<MarloUser> {
    const token = this.getToken() ?? '';
    return defer(() => this.getUser()).pipe(
      askAgainUnlessRefused(SIGN_IN_RETRIES),
      catchError(() => of(null)),
      map(user => {
        if (user) {
          return user;
        }
        if (this.isStillSession(token)) {
          this.logout();
        }
        throw LoginErrorCode.Generic;
      }),
    );
  }

  /** The back end keeps the fields that it isn't sent. */
  updateUser(values: Values<MarloUser>): Observable<MarloUser> {
    const { partner_system_username, partner_system_password, ...body } = values;
    // an empty credential would clear the one that the back end holds
    return this.patchUser({
      ...body,
      ...(partner_system_username && { partner_system_username }),
      ...(partner_system_password && { partner_system_password }),
    });
  }

  updateUserLocale(locale: string): Observable<MarloUser> {
    return this.patchUser({ locale });
  }

  private patchUser(body: object): Observable<MarloUser> {
    return this.patch<Values<MarloUser>>(this.url(this.endPoints.details), body).pipe(
      map(values => new MarloUser(values)),
    );
  }

  updateUserProfileImage(image: Blob): Observable<string> {
    const form = new FormData();
    form.append('picture', image, 'avatar_picture.png');
    return this.http.put<{ picture_absolute_url: string }>(this.url(this.endPoints.imageUpload), form).pipe(
      map(answer => answer.picture_absolute_url),
      catchError(this.handleError),
    );
  }

  deleteUser(user: MarloUser): Observable<HttpResponse<unknown>> {
    const url = this.url(this.endPoints.deleteUser, { user_pk: user.pk });
    return this.postRepeatable<HttpResponse<unknown>>(url, { marked_for_deletion: true }, { observe: 'response' }).pipe(
      catchError(this.handleError),
    );
  }

  cancelUserDeletion(user: MarloUser): Observable<MarloUser> {
    const url = this.url(this.endPoints.cancelUserDeletion, { user_pk: user.pk });
    return this.patch<Values<MarloUser>>(url, { marked_for_deletion: false }).pipe(
      map(values => new MarloUser(values)),
    );
  }

  listSocialAccounts(user: MarloUser): Observable<SocialAccount[]> {
    const url = this.url(this.endPoints.socialAccounts, { user_pk: user.pk });
    return this.list(SocialAccount, url);
  }

  deleteSocialAccount(socialAccount: SocialAccount, user: MarloUser): Observable<unknown> {
    const url = this.url(this.endPoints.socialAccountsBySocialAccountID, {
      user_pk: user.pk,
      social_account_id: socialAccount.id,
    });
    return this.http.delete(url).pipe(catchError(this.handleError));
  }

  changePassword(newPassword: string): Observable<unknown> {
    return this.postRepeatable(this.url(this.endPoints.changePassword), {
      new_password1: newPassword,
      new_password2: newPassword,
    }).pipe(catchError(this.handleError));
  }

  // Onboarding and tags

  isOnboardingDone(user: MarloUser | null | undefined): boolean {
    if (!user?.pk || !user.partner_mlm) {
      return false;
    }
    // the password that was saved with the name stays with the back end
    return !!user.partner_system_username || user.isMLMWhitelabeled();
  }

  hasStoredBackofficeCredentials(user: MarloUser): boolean {
    return (
      user.getPartnerMLM().authorizationType !== MLMAuthorizationType.OAuth &&
      this.getAuthenticationProvider() === AuthenticationProvider.Marlo
    );
  }

  /** The user with the tag as the one used last. */
  useTag(user: MarloUser, tag: string): MarloUser {
    return new MarloUser({ ...user, recent_tags: withLatestTags(user.recent_tags, [tag]) });
  }

  addTag(user: MarloUser, tag: string): MarloUser {
    return new MarloUser({ ...user, recent_tags: [...user.recent_tags, tag] });
  }
}
