import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { provideEffects } from '@ngrx/effects';
import { Store, provideStore } from '@ngrx/store';
import { loadEnglishTexts } from '../../../../../src/testing/english-texts';
import { tokenFor } from '../../../../../src/testing/tokens';
import { MarloUser } from '../../classes/marlo-user';
import { AuthenticationProvider } from '../../constants/authentication';
import { DailyType } from '../../constants/user-enums';
import { MarloUserService } from '../../services/session/marlo-user.service';
import { GetUser, GetUserSuccess, LoginSuccess, LogoutSuccess } from '../actions/user.actions';
import { OnboardingFacade } from '../facades/onboarding.facade';
import { UserFacade } from '../facades/user.facade';
import { marloReducer } from '../reducers/marlo.reducer';
import { onboardingReducer } from '../reducers/onboarding.reducer';
import { partnerReducer } from '../reducers/partner.reducer';
import { userReducer } from '../reducers/user.reducer';
import { getMarloNotification } from '../selectors/marlo.selectors';
import { getLoginErrorMessage, getMarloUser } from '../selectors/user.selectors';
import { clearCoreStateMetaReducer } from '../storage/clear-core-state';
import { UserEffect } from './user.effects';

const HOUR = 60 * 60 * 1000;
const LOGIN = 'https://api.test/api/v1/auth/login/';
const USER = 'https://api.test/api/v1/auth/user/';
const SERVER_ERROR = { status: 500, statusText: 'Server Error' };

describe('the signed-in user', () => {
  let store: Store;
  let http: HttpTestingController;
  let onboarding: OnboardingFacade;
  let facade: UserFacade;
  let service: MarloUserService;

  const user = () => store.selectSignal(getMarloUser)();
  const loginError = () => store.selectSignal(getLoginErrorMessage)();

  beforeEach(() => {
    localStorage.clear();
    vi.spyOn(console, 'error').mockImplementation(() => undefined);
    TestBed.configureTestingModule({
      providers: [
        provideStore(
          { marlo: marloReducer, onboarding: onboardingReducer, partner: partnerReducer, user: userReducer },
          { metaReducers: [clearCoreStateMetaReducer as never] },
        ),
        provideEffects(UserEffect),
      ],
    });
    loadEnglishTexts();
    store = TestBed.inject(Store);
    http = TestBed.inject(HttpTestingController);
    onboarding = TestBed.inject(OnboardingFacade);
    facade = TestBed.inject(UserFacade);
    service = TestBed.inject(MarloUserService);
  });

  it('comes with an e-mail address and a password', () => {
    onboarding.loginUser('maya@aubrel.example', 'secret');
    const token = tokenFor(100 * HOUR);
    http.expectOne(LOGIN).flush({ token });
    http.expectOne(USER).flush({ pk: 1, first_name: 'Maya', partner_system_password: 'hidden' });
    expect(user()).toEqual(new MarloUser({ pk: 1, first_name: 'Maya' }));
    expect(service.getToken()).toBe(token);
  });

  it.each([
    ['fails', null, SERVER_ERROR],
    ['tells of a forbidden user', { pk: 1, is_forbidden: true }, {}],
  ])('is nobody when the second request of a sign-in %s, and the token goes too', (_, body, options) => {
    onboarding.loginUser('maya@aubrel.example', 'secret');
    http.expectOne(LOGIN).flush({ token: tokenFor(100 * HOUR) });
    http.expectOne(USER).flush(body, options);
    expect(user()).toBeNull();
    expect(loginError()).toBeTruthy();
    expect(service.getToken()).toBeNull();
  });

  it.each(['', 'garbled', tokenFor(-HOUR)])('is nobody with the worthless token %j', jwt => {
    onboarding.loginJwt(jwt);
    http.expectNone(USER);
    expect(loginError()).toBe('invalid_token');
    expect(service.getToken()).toBeNull();
  });

  it('comes with a new password for an account that exists already', () => {
    onboarding.accountReset('maya@aubrel.example', 'new');
    http
      .expectOne('https://api.test/api/v1/auth/account-reset/')
      .flush({ token: tokenFor(100 * HOUR), user: { pk: 1 } });
    expect(user()?.pk).toBe(1);
  });

  it('is not replaced by what is still on its way for the one before', () => {
    store.dispatch(new LoginSuccess(new MarloUser({ pk: 1 })));
    facade.refreshUser();
    facade.updateUser(new MarloUser({ pk: 1, first_name: 'Maya' }));
    store.dispatch(new LoginSuccess(new MarloUser({ pk: 2 })));
    expect(http.match(USER).every(({ cancelled }) => cancelled)).toBe(true);
    expect(user()?.pk).toBe(2);
  });

  it('stays signed out when an answer arrives late', () => {
    store.dispatch(new LoginSuccess(new MarloUser({ pk: 1 })));
    facade.refreshUser();
    store.dispatch(new LogoutSuccess());
    expect(http.expectOne(USER).cancelled).toBe(true);
    expect(user()).toBeNull();
  });

  it('shows a change at once, and takes it back with a notice when it is refused', () => {
    const stored = new MarloUser({ pk: 1, daily_type: DailyType.EasyDoesIt });
    store.dispatch(new GetUserSuccess(stored));
    facade.updateUser(new MarloUser({ ...stored, daily_type: DailyType.FreightTrain }));
    expect(user()?.daily_type).toBe(DailyType.FreightTrain);
    store.dispatch(new GetUser());
    const [save, refresh] = http.match(USER);
    refresh.flush({ ...stored, first_name: 'Maya' });
    expect(user()?.daily_type).toBe(DailyType.FreightTrain);
    save.flush(null, SERVER_ERROR);
    expect(user()).toMatchObject({ daily_type: DailyType.EasyDoesIt, first_name: 'Maya' });
    expect(store.selectSignal(getMarloNotification)()).toEqual({
      message: "That didn't work. Please try again.",
      error: true,
    });
  });

  it('is led out when the back end forbids them the app', () => {
    const navigate = vi.spyOn(TestBed.inject(Router), 'navigate').mockResolvedValue(true);
    store.dispatch(new GetUserSuccess(new MarloUser({ pk: 1 })));
    expect(navigate).not.toHaveBeenCalled();
    facade.refreshUser();
    http.expectOne(USER).flush({ pk: 1, is_forbidden: true });
    expect(navigate).toHaveBeenCalledWith(['/logout']);
  });

  it('can go to their firm’s own sign-in page', () => {
    const configs: unknown[] = [];
    facade.externalAuthFlowConfig$.subscribe(config => configs.push(config));
    facade.selectAuthProvider(AuthenticationProvider.Marlo);
    facade.selectAuthProvider(AuthenticationProvider.Okta);
    facade.resetExternalAuthConfig();
    expect(configs).toEqual([null, expect.objectContaining({ partner_mlm: 'aubrel' }), null]);
    expect(service.getAuthData()).toEqual({ partner_mlm: 'aubrel', state: (configs[1] as { state: string }).state });
  });
});
