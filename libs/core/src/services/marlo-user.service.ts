/*
 * Signs users in, keeps the session's token in localStorage and exchanges the user's record with
 * the back end. Email, social and invite sign-ins go through signIn or openAccount, which fail
 * without a token; sign-ins through an identity provider store a token if one comes and pass the
 * answer on. The stored token is the shared state: renewal checks it again before replacing it,
 * and logout removes it. Records come back as new MarloUser objects, and the service keeps no user
 * of its own. The menu methods at the end hand over to plain functions.
 */
import { HttpErrorResponse, HttpResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { Observable, catchError, map, tap, throwError } from 'rxjs';
import { AuthConfigBase, ExternalAuthPayload, OAuthConfig, SamlConfig } from '../classes/auth-config';
import { MarloCountry } from '../classes/marlo-country';
import { MarloUser } from '../classes/marlo-user';
import { Values } from '../classes/record';
import { SocialAccount } from '../classes/social-account';
import {
  APP_URL_SCHEMES,
  AUTH_STATE_KEY,
  AuthenticationMethod,
  AuthenticationProvider,
  LoginErrorCode,
  RETURN_URL_KEY,
  TOKEN_KEY,
} from '../constants/authentication';
import { ROSMERE, YLVANE } from '../constants/firms/integrated-mlms';
import { MLM, MLMAuthorizationType } from '../constants/firms/mlm';
import { AUBREL, CORBELL_WHITELABEL, SORVANE_WHITELABEL } from '../constants/firms/white-labeled-mlms';
import { MobileMenu, MobileNavCompanies } from '../constants/mobile-menus';
import { MoreLink, MoreLinksCompanies } from '../constants/more-links';
import {
  AUTH_BASE_URL,
  AUTH_CLIENT_ID,
  AUTH_PROVIDER,
  AUTH_RETURN_URL,
  BROWSER_AUTH_RETURN_URL,
  CONNECT_AUTH_RETURN_URL,
} from '../modules/core.config';
import { timeUntilExpiry } from './jwt';
import { MarloBaseService } from './marlo-base.service';
import * as menus from './mobile-menu-rules';
import { PlatformService } from './platform/platform.service';

/** A token with less life left than this is renewed with the next request. */
export const TOKEN_REFRESH_TIME = 24 * 60 * 60 * 1000;

/**
 * The token is optional, and each reader decides what its absence means: keepToken throws,
 * refreshToken yields an empty string, and loginWithExternalAuthProvider stores nothing.
 */
interface TokenAnswer {
  token?: string;
}

interface UserAnswer extends TokenAnswer {
  user: Values<MarloUser>;
}

/**
 * The lookup puts the code in lower case first, so an entry is found only if its enum value is in
 * lower case too.
 */
const LOGIN_ERROR_MESSAGES: Record<string, string> = {
  [LoginErrorCode.ValidationCode]: 'global.error.validation_code_authentication',
  [LoginErrorCode.InvalidToken]: 'global.error.token_authentication',
  [LoginErrorCode.Generic]: 'global.error.authentication',
  [LoginErrorCode.AccountVerification]: 'global.error.account_verification',
  [LoginErrorCode.Unknown]: 'global.error.unknown',
  [LoginErrorCode.UserNotInBeta]: 'global.error.user_not_in_beta',
};

/**
 * Compared with the whole body of an error by strict equality; a body with other wording, or an
 * object, does not count as this case.
 */
const NOT_IN_BETA = 'User not in Beta';

/** The session of the signed-in user, and their record in the back end. */
@Injectable({ providedIn: 'root' })
export class MarloUserService extends MarloBaseService {
  private readonly platform = inject(PlatformService);
  private readonly connectAuthReturnUrl = inject(CONNECT_AUTH_RETURN_URL);
  private readonly authBaseUrl = inject(AUTH_BASE_URL);
  private readonly authClientId = inject(AUTH_CLIENT_ID);
  private readonly authReturnUrl = inject(AUTH_RETURN_URL);
  private readonly browserAuthReturnUrl = inject(BROWSER_AUTH_RETURN_URL);
  private readonly authProvider = inject(AUTH_PROVIDER) as AuthenticationProvider;

  /**
   * True from the start of a background renewal until it completes or fails, so that a burst of
   * requests starts only one.
   */
  private isRefreshingToken = false;

  /**
   * The names in braces are the keys of the object passed to url() along with the path, so
   * renaming one means changing its callers too.
   */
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
    return this.signIn(this.endPoints.partnerLogin, { email, password });
  }

  loginWithFacebook(facebookToken: string): Observable<string> {
    return this.signIn(this.endPoints.facebookLogin, { access_token: facebookToken });
  }

  loginWithGoogle(googleToken: string): Observable<string> {
    return this.signIn(this.endPoints.googleLogin, { access_token: googleToken });
  }

  /**
   * The invite is accepted and the password set in one request. The answer is handled like that of
   * a login, so the invited user is signed in at once.
   */
  registerWithDirectInviteToken(directInviteToken: string, password: string): Observable<string> {
    return this.signIn(this.endPoints.acceptInvite, { direct_invite_token: directInviteToken, password });
  }

  /** A refusal reaches the caller as it is: it may tell of an account that exists already. */
  registerUsingEmail(email: string, password: string): Observable<MarloUser> {
    // Both password fields get the same value, so a difference between two typed entries has to be
    // caught before this call.
    return this.openAccount(this.endPoints.registration, { email, password1: password, password2: password });
  }

  /**
   * Works like a registration: the token in the answer replaces the stored one, and a refusal
   * arrives without passing through handleError.
   */
  accountReset(email: string, password: string): Observable<MarloUser> {
    return this.openAccount(this.endPoints.accountReset, { email, password });
  }

  resetPassword(email: string): Observable<unknown> {
    return this.http.post(this.url(this.endPoints.resetPassword), { email }).pipe(catchError(this.handleError));
  }

  /**
   * keepToken runs inside map, so its exception becomes an error of the stream and goes through
   * handleError just as a failed request does.
   */
  private signIn(path: string, body: object): Observable<string> {
    return this.http.post<TokenAnswer>(this.url(path), body).pipe(
      map(answer => this.keepToken(answer)),
      catchError(this.handleError),
    );
  }

  /**
   * The token is stored before the user is emitted, so a subscriber can send signed-in requests
   * straight away. There is no catchError here on purpose of the callers' needs: they get the
   * HttpErrorResponse with its status and body.
   */
  private openAccount(path: string, body: object): Observable<MarloUser> {
    return this.http.post<UserAnswer>(this.url(path), body).pipe(
      tap(answer => this.keepToken(answer)),
      map(answer => new MarloUser(answer.user)),
    );
  }

  /**
   * A null answer, a missing token and an empty one are all refused. The exception comes before
   * saveToken, so a token stored earlier stays in place.
   */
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
    return this.http.get<Values<MarloUser>>(this.url(this.endPoints.details)).pipe(
      map(values => {
        // This refusal is a flag in a successful answer, so catchError does not see it. The
        // session is cleared before null is emitted, and a subscriber already finds no token.
        if (values.is_forbidden) {
          this.logout();
          return null;
        }
        return new MarloUser(values);
      }),
      catchError(this.handleError),
    );
  }

  /**
   * The user behind a token that has just been stored. A sign-in that gets no further takes the token back:
   * the next start would count it as signed in.
   */
  getUserAfterSignIn(): Observable<MarloUser> {
    return this.getUser().pipe(
      map(user => {
        // Null becomes an error here, so subscribers get either a user or a failure. What is
        // thrown is a bare code, which getErrorMessageFromLoginErrorCode can turn into a
        // translation key.
        if (!user) {
          throw LoginErrorCode.Generic;
        }
        return user;
      }),
      catchError(error => {
        // Runs for a failed request as well as for a forbidden user. In the latter case getUser
        // has already logged out, and removing absent keys a second time does nothing.
        this.logout();
        return throwError(() => error);
      }),
    );
  }

  updateUser(user: MarloUser): Observable<MarloUser> {
    // Both credentials are taken out of the body and put back one by one. Spreading '' or
    // undefined adds no key, so a user with a name and an empty password sends the name alone.
    const { partner_system_username, partner_system_password, ...body } = user;
    // an empty credential would clear the one that the back end holds
    return this.patchUser({
      ...body,
      ...(partner_system_username && { partner_system_username }),
      ...(partner_system_password && { partner_system_password }),
    });
  }

  /**
   * Sends the one field, so that other changes to the user held in the app are not saved along
   * with it.
   */
  updateUserLocale(locale: string): Observable<MarloUser> {
    return this.patchUser({ locale });
  }

  /**
   * The user that comes back is built from the answer, not from what was sent, so callers should
   * go on with that one.
   */
  private patchUser(body: object): Observable<MarloUser> {
    return this.http.patch<Values<MarloUser>>(this.url(this.endPoints.details), body).pipe(
      map(values => new MarloUser(values)),
      catchError(this.handleError),
    );
  }

  updateUserProfileImage(image: Blob): Observable<string> {
    // A FormData body goes out as multipart. No content type is set here, because the browser has
    // to add the boundary to it.
    const form = new FormData();
    form.append('picture', image, 'avatar_picture.png');
    // Yields just the address of the stored picture; the caller has to put it into its own user.
    return this.http.put<{ picture_absolute_url: string }>(this.url(this.endPoints.imageUpload), form).pipe(
      map(answer => answer.picture_absolute_url),
      catchError(this.handleError),
    );
  }

  /**
   * Sets a mark for deletion, which cancelUserDeletion takes back. With observe: 'response' the
   * caller gets the status and headers too, not just the body.
   */
  deleteUser(user: MarloUser): Observable<HttpResponse<unknown>> {
    const url = this.url(this.endPoints.deleteUser, { user_pk: user.pk });
    return this.http
      .post(url, { marked_for_deletion: true }, { observe: 'response' })
      .pipe(catchError(this.handleError));
  }

  /**
   * Sends the same flag as deleteUser with the opposite value, and yields the user as the back end
   * now has it.
   */
  cancelUserDeletion(user: MarloUser): Observable<MarloUser> {
    const url = this.url(this.endPoints.cancelUserDeletion, { user_pk: user.pk });
    return this.http.patch<Values<MarloUser>>(url, { marked_for_deletion: false }).pipe(
      map(values => new MarloUser(values)),
      catchError(this.handleError),
    );
  }

  listSocialAccounts(user: MarloUser): Observable<SocialAccount[]> {
    const url = this.url(this.endPoints.socialAccounts, { user_pk: user.pk });
    return this.http.get<Values<SocialAccount>[]>(url).pipe(
      map(accounts => accounts.map(account => new SocialAccount(account))),
      catchError(this.handleError),
    );
  }

  /**
   * The path needs both ids. The answer holds no new list, so a caller that shows the accounts has
   * to update its own.
   */
  deleteSocialAccount(socialAccount: SocialAccount, user: MarloUser): Observable<unknown> {
    const url = this.url(this.endPoints.socialAccountsBySocialAccountID, {
      user_pk: user.pk,
      social_account_id: socialAccount.id,
    });
    return this.http.delete(url).pipe(catchError(this.handleError));
  }

  changePassword(newPassword: string): Observable<unknown> {
    return this.http
      .post(this.url(this.endPoints.changePassword), { new_password1: newPassword, new_password2: newPassword })
      .pipe(catchError(this.handleError));
  }

  // The session's token

  saveToken(token: string): void {
    // An empty token is ignored and does not clear the stored one; logout is the way to remove it.
    if (token) {
      localStorage.setItem(TOKEN_KEY, token);
    }
  }

  getToken(): string | null {
    return localStorage.getItem(TOKEN_KEY);
  }

  /**
   * Zero counts as expired, so a token is not used in the very moment in which it runs out.
   */
  tokenExpired(): boolean {
    return timeUntilExpiry(this.getToken() ?? '') <= 0;
  }

  refreshToken(): Observable<string> {
    // Remembered to compare with once the answer is there. If the user signs out meanwhile,
    // getToken() gives null, which differs from this value, and the new token is not stored, so
    // the session stays ended.
    const sent = this.getToken();
    return this.http.post<TokenAnswer>(this.url(this.endPoints.tokenRefresh), { token: sent }).pipe(
      map(({ token }) => {
        // the user may have signed out, or in as somebody else, since
        if (token && this.getToken() === sent) {
          this.saveToken(token);
        }
        // The caller gets the new token even when it was not stored, and an empty string when the
        // answer had none.
        return token ?? '';
      }),
    );
  }

  /** Renews a token that is about to expire, in the background; the old one serves if that fails. */
  checkTokenAndRefresh(): void {
    // With 25 hours left a token is kept, with 23 it is renewed. One that has already expired is
    // below the limit too and is also sent.
    const token = this.getToken();
    if (!token || this.isRefreshingToken || timeUntilExpiry(token) >= TOKEN_REFRESH_TIME) {
      return;
    }
    // Has to be set before subscribing: if the stream ended at once, done would run first and the
    // flag would then stay true for good.
    this.isRefreshingToken = true;
    // Called on failure as well as on completion, or one failed renewal would block later ones
    // until a reload. Passing an error handler also keeps RxJS from reporting the failure as
    // unhandled.
    const done = () => (this.isRefreshingToken = false);
    this.refreshToken().subscribe({ error: done, complete: done });
  }

  /** Ends the session on this phone; whoever calls it leaves or clears the store. */
  logout(): void {
    // Removing a key that is absent does nothing, so this may be called repeatedly. With the token
    // gone, a renewal still under way no longer stores its result.
    [TOKEN_KEY, AUTH_STATE_KEY, RETURN_URL_KEY].forEach(key => localStorage.removeItem(key));
  }

  // Signing in through an identity provider

  getAuthenticationProvider(): AuthenticationProvider {
    return this.authProvider;
  }

  /**
   * Gigya signs in by SAML, the others by OAuth. The result is null for a provider that
   * getLoginOAuthConfig has no case for, so callers have to check it.
   */
  getLoginAuthConfig(authProvider: AuthenticationProvider): AuthConfigBase | null {
    return authProvider === AuthenticationProvider.Gigya
      ? this.getLoginSamlConfig(authProvider)
      : this.getLoginOAuthConfig(authProvider);
  }

  /**
   * Each provider listed belongs to one white-labeled firm, whose id goes into the config. Those
   * used to connect a firm, such as Rosmere, yield null here.
   */
  getLoginOAuthConfig(authProvider: AuthenticationProvider): OAuthConfig | null {
    switch (authProvider) {
      case AuthenticationProvider.Okta:
        return this.getOAuthConfig(AUBREL.id, authProvider);
      case AuthenticationProvider.Corbell:
        return this.getOAuthConfig(CORBELL_WHITELABEL.id, authProvider);
      default:
        return null;
    }
  }

  getOAuthConfig(partnerMlm: string, authProvider: AuthenticationProvider): OAuthConfig {
    const returnUrl = this.getExternalAuthReturnUrl(authProvider);
    return new OAuthConfig(partnerMlm, this.authBaseUrl, this.authClientId, '', returnUrl, authProvider);
  }

  /**
   * Takes the configured return address as it is, while Okta and Corbell may get the browser's
   * address instead.
   */
  getLoginSamlConfig(authProvider: AuthenticationProvider): SamlConfig {
    return new SamlConfig(SORVANE_WHITELABEL.id, this.authBaseUrl, this.authReturnUrl, authProvider);
  }

  /**
   * The endpoint and client come from the firm, unlike the sign-in configs, which use the injected
   * ones. Settings the firm lacks become empty strings, and a firm outside the table gets
   * undefined as its provider.
   */
  getConnectOAuthConfig(firm: MLM): OAuthConfig {
    const providers: Record<string, AuthenticationProvider> = {
      [ROSMERE.id]: AuthenticationProvider.Rosmere,
      [YLVANE.id]: AuthenticationProvider.Ylvane,
    };
    return new OAuthConfig(
      firm.id,
      firm.oauthEndpoint ?? '',
      firm.oauthClientID ?? '',
      firm.oauthSecretKey ?? '',
      this.connectAuthReturnUrl,
      providers[firm.id],
    );
  }

  /**
   * Only Corbell and Okta return to a configured address, which is swapped for the browser's one
   * where the app's scheme would not work. Other providers get the app's own login path.
   */
  getExternalAuthReturnUrl(authProvider: AuthenticationProvider): string {
    if (authProvider !== AuthenticationProvider.Corbell && authProvider !== AuthenticationProvider.Okta) {
      return '/login';
    }
    return this.isDeeplinkInBrowser(this.authReturnUrl) ? this.browserAuthReturnUrl : this.authReturnUrl;
  }

  /** A browser cannot return to an address of the app's own URL scheme. */
  isDeeplinkInBrowser(redirectUrl: string): boolean {
    // On a native platform the answer is false whatever the address. Searching for the scheme
    // together with "://" keeps its bare name inside a web address from matching.
    return !this.platform.isNative && APP_URL_SCHEMES.some(scheme => redirectUrl.includes(`${scheme}://`));
  }

  /**
   * A provider with a firm gets the callback path with the firm's id filled in; one without falls
   * back to the ordinary login endpoint.
   */
  getExternalAuthCallbackUrl(authProvider: AuthenticationProvider): string {
    const firms: Partial<Record<AuthenticationProvider, MLM>> = {
      [AuthenticationProvider.Okta]: AUBREL,
      [AuthenticationProvider.Gigya]: SORVANE_WHITELABEL,
      [AuthenticationProvider.Corbell]: CORBELL_WHITELABEL,
    };
    const firm = firms[authProvider];
    return firm
      ? this.url(this.endPoints.externalLoginCallback, { partner_mlm: firm.id })
      : this.url(this.endPoints.login);
  }

  getExternalAuthPayload(
    authProvider: AuthenticationProvider,
    authMethod: AuthenticationMethod,
    payload: ExternalAuthPayload,
  ): ExternalAuthPayload | null {
    // Okta needs the code method to get this payload, while Corbell gets it by any method. Okta
    // with SAML matches no branch and yields null.
    const isOktaCode = authProvider === AuthenticationProvider.Okta && authMethod === AuthenticationMethod.AuthCode;
    if (isOktaCode || authProvider === AuthenticationProvider.Corbell) {
      const { code, redirectUri, invite_token } = payload;
      // The field is renamed on the way: redirectUri in the app is redirect_uri in the request.
      return { method: authMethod, code, redirect_uri: redirectUri, invite_token };
    }
    if (authProvider === AuthenticationProvider.Gigya) {
      // The fields are picked by name, so anything else in the payload is not sent.
      const { uid, uidSignature, email, firstName, lastName, locale, timestamp } = payload;
      return { uid, uidSignature, email, firstName, lastName, locale, timestamp };
    }
    return null;
  }

  loginWithExternalAuthProvider(
    authProvider: AuthenticationProvider,
    authMethod: AuthenticationMethod,
    payload: ExternalAuthPayload,
  ): Observable<TokenAnswer | null> {
    const body = this.getExternalAuthPayload(authProvider, authMethod, payload);
    // An answer without a token is no error here: saveToken gets an empty string and does nothing.
    // The caller has to look at the answer to know whether the user is signed in.
    return this.http.post<TokenAnswer | null>(this.getExternalAuthCallbackUrl(authProvider), body).pipe(
      tap(answer => this.saveToken(answer?.token ?? '')),
      catchError(this.handleError),
    );
  }

  getExternalAuthErrorCode(
    error: HttpErrorResponse | null | undefined,
    action: { method?: AuthenticationMethod },
  ): LoginErrorCode {
    if (!error) {
      return LoginErrorCode.Generic;
    }
    // The order below matters for codes. Status 401 gives ValidationCode even with this body,
    // while the same body with 403 gives UserNotInBeta. For SAML the status plays no part, and any
    // other failure means AccountVerification.
    const isNotInBeta = error.error === NOT_IN_BETA;
    switch (action.method) {
      case AuthenticationMethod.AuthCode:
        if (error.status === 401) {
          return LoginErrorCode.ValidationCode;
        }
        return isNotInBeta ? LoginErrorCode.UserNotInBeta : LoginErrorCode.Generic;
      case AuthenticationMethod.SAML:
        return isNotInBeta ? LoginErrorCode.UserNotInBeta : LoginErrorCode.AccountVerification;
      default:
        return LoginErrorCode.Generic;
    }
  }

  /** The translation key to show for an error code; a text that is no code is one itself. */
  getErrorMessageFromLoginErrorCode(code: string): string {
    return LOGIN_ERROR_MESSAGES[code.toLowerCase()] ?? code;
  }

  /** Remembers which sign-in the user has left the app for. */
  saveAuthData(config: AuthConfigBase): void {
    // The two parts are joined by "|" and getAuthData reads back the first two pieces, so neither
    // part may contain that sign.
    localStorage.setItem(AUTH_STATE_KEY, `${config.partner_mlm}|${config.state}`);
  }

  /**
   * "firm|abc" gives partner_mlm "firm" and state "abc". With nothing stored, or no "|" in it,
   * state is undefined and the result is null. Reading does not remove the entry.
   */
  getAuthData(): { partner_mlm: string; state: string } | null {
    const [partner_mlm, state] = localStorage.getItem(AUTH_STATE_KEY)?.split('|') ?? [];
    return state === undefined ? null : { partner_mlm, state };
  }

  /**
   * Exchanges the code for ids and stores no token, so the session stays as it was. The payload
   * depends on the provider the app is configured with, not on the firm in the path.
   */
  verifyOAuthCode(partner_mlm: string, code: string): Observable<{ guide_id?: string; member_id?: string }> {
    return this.http
      .post<{ guide_id?: string; member_id?: string }>(
        this.url(this.endPoints.externalLoginCallback, { partner_mlm }),
        this.getVerifyOAuthCodePayload(this.getAuthenticationProvider(), code),
      )
      .pipe(catchError(this.handleError));
  }

  /**
   * In OAuth the redirect address sent with a code has to equal the one used to obtain it. Both
   * come from getExternalAuthReturnUrl, so they agree.
   */
  getVerifyOAuthCodePayload(authProvider: AuthenticationProvider, code: string): ExternalAuthPayload {
    return authProvider === AuthenticationProvider.Corbell
      ? { code, redirect_uri: this.getExternalAuthReturnUrl(authProvider) }
      : { code };
  }

  /** The address to go to after a sign-in that leaves the app; it outlives a reload. */
  saveReturnUrl(url: string): void {
    localStorage.setItem(RETURN_URL_KEY, url);
  }

  getReturnUrl(): string | null {
    return localStorage.getItem(RETURN_URL_KEY);
  }

  /**
   * Reading the address leaves it in place, so it has to be deleted once used; logout removes it
   * too.
   */
  deleteReturnUrl(): void {
    localStorage.removeItem(RETURN_URL_KEY);
  }

  // Onboarding and tags

  isOnboardingDone(user: MarloUser | null | undefined): boolean {
    if (!user?.pk || !user.partner_mlm) {
      return false;
    }
    const isOAuthFirm = user.getPartnerMLM().authorizationType === MLMAuthorizationType.OAuth;
    // A firm with OAuth needs no stored password, so the username is enough there. Elsewhere both
    // must be filled. Users of a white-labeled firm count as done even without either.
    const isConnected = !!user.partner_system_username && (!!user.partner_system_password || isOAuthFirm);
    return isConnected || user.isMLMWhitelabeled();
  }

  /**
   * Judges by how the firm and the app sign in and does not look at the user's credential fields,
   * which may be empty.
   */
  hasStoredBackofficeCredentials(user: MarloUser): boolean {
    return (
      user.getPartnerMLM().authorizationType !== MLMAuthorizationType.OAuth &&
      this.getAuthenticationProvider() === AuthenticationProvider.Marlo
    );
  }

  /** The user with the tag as the one used last. */
  useTag(user: MarloUser, tag: string): MarloUser {
    // Taking the tag out before appending it keeps it single: ["a", "b", "c"] with "a" becomes
    // ["b", "c", "a"]. The user passed in is not changed, and nothing is saved until the caller
    // does so.
    return new MarloUser({ ...user, recent_tags: [...user.recent_tags.filter(recent => recent !== tag), tag] });
  }

  /**
   * Appends without looking for the tag, so it suits one that is not in the list yet; useTag moves
   * one that is.
   */
  addTag(user: MarloUser, tag: string): MarloUser {
    return new MarloUser({ ...user, recent_tags: [...user.recent_tags, tag] });
  }

  // Menus and links of the user's firm

  getMobileMenu(user: MarloUser): MobileNavCompanies {
    // From here on the rules live in mobile-menu-rules, and a change to a menu belongs there.
    return menus.getMobileMenu(user);
  }

  getMobileMainMenu(user: MarloUser): MobileMenu {
    return menus.getMobileMainMenu(user);
  }

  shouldHideMainMenuItem(key: string, user: MarloUser, menu: MobileNavCompanies): boolean {
    return menus.shouldHideMainMenuItem(key, user, menu);
  }

  getMobileMoreMenu(user: MarloUser): MobileMenu {
    return menus.getMobileMoreMenu(user);
  }

  shouldHideMoreMenuItem(key: string, user: MarloUser, menu: MobileNavCompanies): boolean {
    return menus.shouldHideMoreMenuItem(key, user, menu);
  }

  getLinks(user: MarloUser): MoreLinksCompanies | null {
    return menus.getLinks(user);
  }

  getMoreLinks(user: MarloUser, country?: MarloCountry | null): MoreLink[] {
    return menus.getMoreLinks(user, country);
  }

  getPartnerSiteLink(user: MarloUser) {
    return menus.getPartnerSiteLink(user);
  }

  getPartnerSubdomain(user: MarloUser): string {
    // The rules are plain functions and cannot inject anything, so the return address is handed to
    // them, here and for the edit-address link.
    return menus.getPartnerSubdomain(user, this.authReturnUrl);
  }

  getCountryBaseLink(user: MarloUser | null | undefined): string {
    return menus.getCountryBaseLink(user);
  }

  getEditAddressLink(user: MarloUser): string {
    return menus.getEditAddressLink(user, this.authReturnUrl);
  }

  availableForAubrelAndMarlo(user: MarloUser | null | undefined): boolean {
    return menus.availableForAubrelAndMarlo(user);
  }
}
