import { HttpErrorResponse } from '@angular/common/http';
import { Directive, inject } from '@angular/core';
import { Observable, catchError, tap } from 'rxjs';
import { AuthConfigBase, ExternalAuthPayload, OAuthConfig, SamlConfig } from '../../classes/user/auth-config';
import {
  APP_URL_SCHEMES,
  AUTH_STATE_KEY,
  AuthenticationMethod,
  AuthenticationProvider,
  LoginErrorCode,
  RETURN_URL_KEY,
} from '../../constants/authentication';
import { ROSMERE, YLVANE } from '../../constants/firms/integrated-mlms';
import { MLM } from '../../constants/firms/mlm';
import { AUBREL, CORBELL_WHITELABEL, SORVANE_WHITELABEL } from '../../constants/firms/white-labeled-mlms';
import {
  AUTH_BASE_URL,
  AUTH_CLIENT_ID,
  AUTH_PROVIDER,
  AUTH_RETURN_URL,
  BACK_OFFICE_STAND_IN,
  BROWSER_AUTH_RETURN_URL,
  CONNECT_AUTH_RETURN_URL,
} from '../../constants/core.config';
import { MarloBaseService } from '../rest/marlo-base.service';
import { PlatformService } from '../platform/platform.service';

export interface TokenAnswer {
  token?: string;
}

const LOGIN_ERROR_MESSAGES: Record<string, string> = {
  [LoginErrorCode.ValidationCode]: 'global.error.validation_code_authentication',
  [LoginErrorCode.InvalidToken]: 'global.error.token_authentication',
  [LoginErrorCode.Generic]: 'global.error.authentication',
  [LoginErrorCode.AccountVerification]: 'global.error.account_verification',
  [LoginErrorCode.Unknown]: 'global.error.unknown',
  [LoginErrorCode.UserNotInBeta]: 'global.error.user_not_in_beta',
};

const NOT_IN_BETA = 'User not in Beta';

/** Signing in, and joining a back office, through an identity provider. */
@Directive()
export abstract class ExternalSignIn extends MarloBaseService {
  private readonly platform = inject(PlatformService);
  private readonly connectAuthReturnUrl = inject(CONNECT_AUTH_RETURN_URL);
  private readonly backOfficeStandIn = inject(BACK_OFFICE_STAND_IN);
  private readonly authBaseUrl = inject(AUTH_BASE_URL);
  private readonly authClientId = inject(AUTH_CLIENT_ID);
  private readonly authReturnUrl = inject(AUTH_RETURN_URL);
  private readonly browserAuthReturnUrl = inject(BROWSER_AUTH_RETURN_URL);
  private readonly authProvider = inject(AUTH_PROVIDER) as AuthenticationProvider;

  abstract readonly endPoints: { readonly login: string; readonly externalLoginCallback: string };

  abstract saveToken(token: string): void;

  getAuthenticationProvider(): AuthenticationProvider {
    return this.authProvider;
  }

  getLoginAuthConfig(authProvider: AuthenticationProvider): AuthConfigBase | null {
    return authProvider === AuthenticationProvider.Gigya
      ? this.getLoginSamlConfig(authProvider)
      : this.getLoginOAuthConfig(authProvider);
  }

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

  getLoginSamlConfig(authProvider: AuthenticationProvider): SamlConfig {
    return new SamlConfig(SORVANE_WHITELABEL.id, this.authBaseUrl, this.authReturnUrl, authProvider);
  }

  getConnectOAuthConfig(firm: MLM): OAuthConfig {
    const providers: Record<string, AuthenticationProvider> = {
      [ROSMERE.id]: AuthenticationProvider.Rosmere,
      [YLVANE.id]: AuthenticationProvider.Ylvane,
    };
    return new OAuthConfig(
      firm.id,
      this.backOfficeStandIn || (firm.oauthEndpoint ?? ''),
      firm.oauthClientID ?? '',
      firm.oauthSecretKey ?? '',
      this.connectAuthReturnUrl,
      providers[firm.id],
    );
  }

  getExternalAuthReturnUrl(authProvider: AuthenticationProvider): string {
    if (authProvider !== AuthenticationProvider.Corbell && authProvider !== AuthenticationProvider.Okta) {
      return '/login';
    }
    return this.isDeeplinkInBrowser(this.authReturnUrl) ? this.browserAuthReturnUrl : this.authReturnUrl;
  }

  /** A browser cannot return to an address of the app's own URL scheme. */
  isDeeplinkInBrowser(redirectUrl: string): boolean {
    return !this.platform.isNative && APP_URL_SCHEMES.some(scheme => redirectUrl.includes(`${scheme}://`));
  }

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
    const isOktaCode = authProvider === AuthenticationProvider.Okta && authMethod === AuthenticationMethod.AuthCode;
    if (isOktaCode || authProvider === AuthenticationProvider.Corbell) {
      const { code, redirectUri, invite_token } = payload;
      return { method: authMethod, code, redirect_uri: redirectUri, invite_token };
    }
    if (authProvider === AuthenticationProvider.Gigya) {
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
    return this.postRepeatable<TokenAnswer | null>(this.getExternalAuthCallbackUrl(authProvider), body).pipe(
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
    localStorage.setItem(AUTH_STATE_KEY, `${config.partner_mlm}|${config.state}`);
  }

  getAuthData(): { partner_mlm: string; state: string } | null {
    const [partner_mlm, state] = localStorage.getItem(AUTH_STATE_KEY)?.split('|') ?? [];
    return state === undefined ? null : { partner_mlm, state };
  }

  /** Whether a provider's answer belongs to the sign-in that the user left for. A state serves once. */
  redeemAuthState(state: string | null): boolean {
    const isOurs = this.getAuthData()?.state === state;
    if (isOurs) {
      localStorage.removeItem(AUTH_STATE_KEY);
    }
    return isOurs;
  }

  /** The same for a provider whose answers bring no state: its page must have been opened here. */
  redeemOpenedPage(partner_mlm: string): boolean {
    const pending = this.getAuthData();
    return pending?.partner_mlm === partner_mlm && this.redeemAuthState(pending.state);
  }

  verifyOAuthCode(partner_mlm: string, code: string): Observable<{ guide_id?: string; member_id?: string }> {
    return this.postRepeatable<{ guide_id?: string; member_id?: string }>(
      this.url(this.endPoints.externalLoginCallback, { partner_mlm }),
      this.getVerifyOAuthCodePayload(this.getAuthenticationProvider(), code),
    ).pipe(catchError(this.handleError));
  }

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

  deleteReturnUrl(): void {
    localStorage.removeItem(RETURN_URL_KEY);
  }
}
