import { HttpErrorResponse } from '@angular/common/http';
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { tokenFor } from '../../../../../src/testing/tokens';
import { MarloUser } from '../../classes/user/marlo-user';
import {
  AUTH_STATE_KEY,
  AuthenticationMethod,
  AuthenticationProvider,
  TOKEN_KEY,
} from '../../constants/authentication';
import { OTHER_MLM } from '../../constants/firms/non-integrated-mlms';
import { MarloUserService } from './marlo-user.service';

const HOUR = 60 * 60 * 1000;
const REFRESH = 'https://api.test/api/v1/token-refresh/';
const USER = 'https://api.test/api/v1/auth/user/';

describe('MarloUserService', () => {
  let service: MarloUserService;
  let http: HttpTestingController;

  beforeEach(() => {
    localStorage.clear();
    vi.spyOn(console, 'error').mockImplementation(() => undefined);
    service = TestBed.inject(MarloUserService);
    http = TestBed.inject(HttpTestingController);
  });

  describe('renews the token', () => {
    it('once, however many requests notice that it is about to expire', () => {
      const old = tokenFor(HOUR);
      service.saveToken(old);
      service.checkTokenAndRefresh();
      service.checkTokenAndRefresh();
      const request = http.expectOne(REFRESH);
      expect(request.request.body).toEqual({ token: old });
      request.flush({ token: 'renewed' });
      expect(service.getToken()).toBe('renewed');
    });

    it('also when it has expired, but not while it is fresh, nor without one', () => {
      service.checkTokenAndRefresh();
      service.saveToken(tokenFor(100 * HOUR));
      service.checkTokenAndRefresh();
      http.expectNone(REFRESH);
      service.saveToken(tokenFor(-HOUR));
      service.checkTokenAndRefresh();
      http.expectOne(REFRESH);
    });

    it('unless the user has left, or another one has come, before the answer', () => {
      service.saveToken(tokenFor(HOUR));
      service.checkTokenAndRefresh();
      service.logout();
      http.expectOne(REFRESH).flush({ token: 'late' });
      expect(service.getToken()).toBeNull();

      service.saveToken(tokenFor(HOUR));
      service.checkTokenAndRefresh();
      service.saveToken('another user’s');
      http.expectOne(REFRESH).flush({ token: 'late' });
      expect(service.getToken()).toBe('another user’s');
    });

    it.each([
      ['failed, with the old token kept', 1, null],
      ['brought a token for an hour', 30, tokenFor(HOUR)],
    ])('again after a renewal that %s, but only after %i minutes', (_, minutes, renewed) => {
      const old = tokenFor(HOUR);
      const start = Date.now();
      service.saveToken(old);
      service.checkTokenAndRefresh();
      http.expectOne(REFRESH).flush({ token: renewed }, renewed ? {} : { status: 400, statusText: 'Bad Request' });
      expect(service.getToken()).toBe(renewed ?? old);

      const now = vi.spyOn(Date, 'now').mockReturnValue(start + minutes * 60_000 - 30_000);
      service.checkTokenAndRefresh();
      http.expectNone(REFRESH);
      now.mockReturnValue(start + minutes * 60_000 + 30_000);
      service.checkTokenAndRefresh();
      now.mockRestore();
      http.expectOne(REFRESH);
    });
  });

  it.each([
    ['no token', true],
    ['', true],
    ['a.b.c', true],
    [`e30.${btoa('{"exp":1}')}.x`, true],
    ['e30.e30.x”', true],
    ['e30.e30.x \n', false],
  ])('counts %j as expired: %s', (token, isExpired) => {
    localStorage.setItem(TOKEN_KEY, token);
    expect(service.tokenExpired()).toBe(isExpired);
  });

  it('fails a sign-in whose answer has no token, and stores nothing', () => {
    const error = vi.fn();
    service.loginWithEmail('a@b.example', 'secret').subscribe({ error });
    service.registerUsingEmail('a@b.example', 'secret').subscribe({ error });
    http.expectOne('https://api.test/api/v1/auth/login/').flush({});
    http.expectOne('https://api.test/api/v1/auth/registration/').flush({ user: { pk: 1 } });
    expect(error).toHaveBeenCalledTimes(2);
    expect(service.getToken()).toBeNull();
  });

  it('lets an identity provider’s empty answer pass, and stores nothing', () => {
    const next = vi.fn();
    service
      .loginWithExternalAuthProvider(AuthenticationProvider.Okta, AuthenticationMethod.AuthCode, { code: '1' })
      .subscribe(next);
    http.expectOne('https://api.test/accounts/aubrel/login/callback').flush(null);
    expect(next).toHaveBeenCalledWith(null);
    expect(service.getToken()).toBeNull();
  });

  it('signs a forbidden user out', () => {
    const next = vi.fn();
    service.saveToken(tokenFor(100 * HOUR));
    service.getUser().subscribe(next);
    http.expectOne(USER).flush({ pk: 1, is_forbidden: true });
    expect(next).toHaveBeenCalledWith(null);
    expect(service.getToken()).toBeNull();
  });

  it('never sends empty back-office credentials, which would clear the stored ones', () => {
    const user = new MarloUser({ pk: 1, partner_system_username: 'AB-1', partner_system_password: '' });
    service.updateUser(user).subscribe();
    const { body } = http.expectOne(USER).request;
    expect(body).toMatchObject({ pk: 1, partner_system_username: 'AB-1' });
    expect(body).not.toHaveProperty('partner_system_password');

    service.updateUser(new MarloUser({ ...user, partner_system_password: 'typed' })).subscribe();
    expect(http.expectOne(USER).request.body).toMatchObject({ partner_system_password: 'typed' });
  });

  it('knows the sign-in that a user has left the app for', () => {
    const config = service.getLoginAuthConfig(AuthenticationProvider.Okta)!;
    service.saveAuthData(config);
    expect(service.getAuthData()).toEqual({ partner_mlm: 'aubrel', state: config.state });
    localStorage.setItem(AUTH_STATE_KEY, 'firm|state|rest');
    expect(service.getAuthData()).toEqual({ partner_mlm: 'firm', state: 'state' });
    localStorage.setItem(AUTH_STATE_KEY, 'nothing');
    expect(service.getAuthData()).toBeNull();
  });

  it('returns from a provider’s page to an address that a browser can open', () => {
    expect(service.getExternalAuthReturnUrl(AuthenticationProvider.Okta)).toBe('https://web.test/login');
    expect(service.getExternalAuthReturnUrl(AuthenticationProvider.Gigya)).toBe('/login');
  });

  it.each([
    [AuthenticationMethod.AuthCode, 401, null, 'validation_code'],
    [AuthenticationMethod.AuthCode, 403, 'User not in Beta', 'user_not_in_beta'],
    [AuthenticationMethod.AuthCode, 500, null, 'generic'],
    [AuthenticationMethod.SAML, 401, null, 'account_verification'],
    [AuthenticationMethod.SAML, 403, 'User not in Beta', 'user_not_in_beta'],
    [AuthenticationMethod.JWT, 401, null, 'generic'],
  ])('names the failure of a sign-in by %s with status %i and body %j', (method, status, error, code) => {
    expect(service.getExternalAuthErrorCode(new HttpErrorResponse({ status, error }), { method })).toBe(code);
  });

  it('finds the message of an error code in any case, and leaves other texts alone', () => {
    expect(service.getErrorMessageFromLoginErrorCode('GENERIC')).toBe('global.error.authentication');
    expect(service.getErrorMessageFromLoginErrorCode('login.message.error')).toBe('login.message.error');
  });

  it.each([
    [{ partner_mlm: OTHER_MLM.id, partner_system_username: 'R-1' }, true],
    [{ partner_mlm: OTHER_MLM.id }, false],
    [{ partner_system_username: 'R-1' }, false],
    [{ partner_mlm: 'aubrel' }, true],
  ])('tells of %j, whose password the store never holds, whether onboarding is done', (values, isDone) => {
    expect(service.isOnboardingDone(new MarloUser({ pk: 1, ...values }))).toBe(isDone);
  });

  it('puts a used tag last', () => {
    const user = new MarloUser({ recent_tags: ['a', 'b'] });
    expect(service.useTag(user, 'a').recent_tags).toEqual(['b', 'a']);
    expect(service.useTag(user, 'c').recent_tags).toEqual(['a', 'b', 'c']);
    expect(user.recent_tags).toEqual(['a', 'b']);
  });
});
