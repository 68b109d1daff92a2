/*
 * Runs the sign-in page against the whole store and a faked phone browser, with links played as
 * real router navigations. Each test enters the page as Ionic would, lets a link arrive or a
 * button be tapped, and checks what leaves the page: an opened address, a request to the back end
 * or a navigation. Time is faked, so nothing happens until a test moves the clock.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Router, convertToParamMap } from '@angular/router';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { AUTH_PROVIDER, CORBELL_TEST_USER_ID } from '@marlo/core/constants/core.config';
import { MarloUserService } from '@marlo/core/services/session/marlo-user.service';
import { UserEffect } from '@marlo/core/store/effects/user.effects';
import { OnboardingFacade } from '@marlo/core/store/facades/onboarding.facade';
import { loadEnglishTexts } from '../../../../../../src/testing/english-texts';
import { fakePhoneBrowser } from '../../../../../../src/testing/phone-browser';
import { provideWholeStore } from '../../../../../../src/testing/store';
import { LoginPage } from './login.page';

describe('the sign-in page on a phone', () => {
  // Calls ionViewWillEnter by hand, since no Ionic outlet is here to do it and the page starts its
  // watches there.
  function enter(provider: string, testUserId = '') {
    TestBed.configureTestingModule({
      providers: [
        provideWholeStore([UserEffect]),
        { provide: AUTH_PROVIDER, useValue: provider },
        { provide: CORBELL_TEST_USER_ID, useValue: testUserId },
      ],
    });
    loadEnglishTexts();
    // With navigate stubbed, clearAddress resolves without changing the address; navigateByUrl
    // stays real because arrive needs it.
    vi.spyOn(TestBed.inject(Router), 'navigate').mockResolvedValue(true);
    const fixture = TestBed.createComponent(LoginPage);
    fixture.detectChanges();
    fixture.componentInstance.ionViewWillEnter();
    return fixture;
  }

  async function arrive(query: string): Promise<void> {
    void TestBed.inject(Router).navigateByUrl(`/?${query}`);
    // One second is longer than AUTO_LOGIN_TIMEOUT_MS (500), so an automatic sign-in has started
    // by the time this returns.
    await vi.advanceTimersByTimeAsync(1000);
  }

  beforeEach(() => {
    vi.useFakeTimers();
    localStorage.clear();
  });

  afterEach(() => {
    vi.useRealTimers();
    vi.restoreAllMocks();
  });

  it.each([
    ['okta', '', /\/authorize\?.*profile$/],
    ['corbell', '', /scope=cb%20openid%20profile%20email$/],
    ['corbell', '42', /%20spoof&spoof_user=42$/],
    ['gigya', '', /^https:\/\/login.test$/],
  ])('opens the page of %s (test user "%s") once, for a link that asks twice', async (provider, testUser, address) => {
    const phone = fakePhoneBrowser('android');
    enter(provider, testUser);
    await arrive('method=auto');
    // The extra parameter makes this a new address; by default Angular's router ignores a
    // navigation to the one it is already at.
    await arrive('method=auto&again');
    expect(phone.openPageThatReturns).toHaveBeenCalledExactlyOnceWith(expect.stringMatching(address));
  });

  it('takes the system’s browser as the last resort', async () => {
    // With false the page inside the app does not open, which sends navigateToAuthEndpoint on to
    // the system's browser.
    const phone = fakePhoneBrowser('ios', false);
    enter('okta').componentInstance.signIn();
    await vi.advanceTimersByTimeAsync(1000);
    expect(phone.openInSystem).toHaveBeenCalledWith(expect.stringContaining('/authorize'), '_system');
  });

  // The number is how many requests must go out. A foreign state, a missing method on a phone, a
  // missing UID and a SAML answer for a firm other than vq all give 0.
  it.each([
    ['method=auth_code&code=c&state=ours', 1],
    ['method=auth_code&code=c&state=foreign', 0],
    ['code=c&state=ours', 0],
    ['method=saml&UID=7', 0],
    ['method=saml&UID=7', 1, 'vq'],
    ['method=saml', 0, 'vq'],
  ])('for %s asks the back end %i times', async (query, times, firm = 'aubrel') => {
    fakePhoneBrowser('ios');
    // Stands for a sign-in begun earlier: the firm it was for, then the state that the answer has
    // to bring back.
    localStorage.setItem('marlo_auth_state', `${firm}|ours`);
    enter('okta');
    await arrive(query);
    expect(TestBed.inject(HttpTestingController).match(() => true)).toHaveLength(times);
  });

  // No phone is faked here, so the parameters alone may tell the method; a code without a state
  // does not count, and a jwt needs its method named.
  it.each([
    ['code=c&state=s', 'auth_code'],
    ['code=c', null],
    ['UID=7', 'saml'],
    ['jwt=t', null],
  ])('takes %s in a browser for the method %s', (query, method) => {
    const { componentInstance: page } = enter('okta');
    expect(page.getAuthenticationMethod(convertToParamMap(Object.fromEntries(new URLSearchParams(query))))).toBe(
      method,
    );
  });

  it('leads on to the page of a link, also after the way through the provider’s pages', async () => {
    fakePhoneBrowser('ios');
    localStorage.setItem('marlo_auth_state', 'aubrel|ours');
    const { componentInstance: page } = enter('okta');
    await arrive('returnUrl=/app/lists');
    page.ionViewWillLeave();
    await arrive('');
    // Entering again resets the page's own address to /app, so /app/lists can come only from what
    // was saved before the user left.
    page.ionViewWillEnter();
    await arrive('method=auth_code&code=c&state=ours');
    // Stubbed this late because arrive needs the real method up to here.
    const navigate = vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
    // The token comes before the user: the page looks for it at the moment the store reports the
    // user.
    TestBed.inject(MarloUserService).saveToken('token');
    TestBed.inject(OnboardingFacade).loginSuccess(new MarloUser({ pk: 1 }));
    await vi.advanceTimersByTimeAsync(10);
    expect(navigate).toHaveBeenCalledExactlyOnceWith('/app/lists', { replaceUrl: true });
  });

  it('leads nobody away once it has been left', async () => {
    fakePhoneBrowser('ios');
    enter('marlo').componentInstance.ionViewWillLeave();
    const navigate = vi.spyOn(TestBed.inject(Router), 'navigateByUrl');
    TestBed.inject(MarloUserService).saveToken('token');
    TestBed.inject(OnboardingFacade).loginSuccess(new MarloUser({ pk: 1 }));
    await vi.advanceTimersByTimeAsync(10);
    expect(navigate).not.toHaveBeenCalled();
  });

  it('counts a tap on the form’s button, which keeps its taps to itself', async () => {
    fakePhoneBrowser('ios');
    const track = vi.fn();
    vi.stubGlobal('analytics', { track });
    const fixture = enter('marlo');
    fixture.componentInstance.signIn();
    // No further detectChanges is needed, as signIn has already rendered the form. Were the button
    // missing, no click would happen and the expectation would fail.
    (fixture.nativeElement as HTMLElement).querySelector<HTMLElement>('primary-button button')?.click();
    // restoreAllMocks in afterEach does not undo stubbed globals.
    vi.unstubAllGlobals();
    expect(track).toHaveBeenCalledWith('LOGIN_CLICK', { action: 'sign_in' });
  });
});
