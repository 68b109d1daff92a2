/*
 * Runs the user effects, together with those of onboarding, with real reducers and facades against
 * a mocked HTTP back end. The tests sign users in and out, change their record and answer the
 * requests by hand, so that late, failed and overlapping answers can be arranged exactly. Two
 * views of the user matter throughout: the visible one, which includes changes still on their way,
 * and the confirmed one, which follows the back end. Many expectations compare the two, or check
 * that a request was cancelled.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { provideEffects } from '@ngrx/effects';
import { Store, provideStore } from '@ngrx/store';
import { loadEnglishTexts } from '../../../../../src/testing/english-texts';
import { tokenFor } from '../../../../../src/testing/tokens';
import { MarloUser } from '../../classes/user/marlo-user';
import { AuthenticationProvider } from '../../constants/authentication';
import { DailyType, OnboardingStep } from '../../constants/user-enums';
import { MarloUserService } from '../../services/session/marlo-user.service';
import { GetUserSuccess, LoginSuccess, LogoutSuccess } from '../actions/user.actions';
import { OnboardingFacade } from '../facades/onboarding.facade';
import { UserFacade } from '../facades/user.facade';
import { marloReducer } from '../reducers/marlo.reducer';
import { onboardingReducer } from '../reducers/onboarding.reducer';
import { partnerReducer } from '../reducers/partner.reducer';
import { userReducer } from '../reducers/user.reducer';
import { getMarloNotification } from '../selectors/marlo.selectors';
import { getLoginErrorMessage, getMarloUser, getUserState } from '../selectors/user.selectors';
import { clearCoreStateMetaReducer } from '../storage/clear-core-state';
import { OnboardingEffect } from './onboarding.effects';
import { UserEffect } from './user.effects';

const HOUR = 60 * 60 * 1000;
const LOGIN = 'https://api.test/api/v1/auth/login/';
const USER = 'https://api.test/api/v1/auth/user/';
const REFUSED = { status: 400, statusText: 'Bad Request' };
/**
 * After this status the tests expect another attempt or a fresh GET, since it does not tell
 * whether a save took effect.
 */
const SERVER_ERROR = { status: 500, statusText: 'Server Error' };

describe('the signed-in user', () => {
  let store: Store;
  let http: HttpTestingController;
  let onboarding: OnboardingFacade;
  let facade: UserFacade;
  let service: MarloUserService;

  // The signal is read anew with each call, so the helper shows the store as it is at that moment.
  const user = () => store.selectSignal(getMarloUser)();
  const loginError = () => store.selectSignal(getLoginErrorMessage)();

  beforeEach(() => {
    // Keeps a test from starting with what the one before has left in storage.
    localStorage.clear();
    vi.spyOn(console, 'error').mockImplementation(() => undefined);
    TestBed.configureTestingModule({
      providers: [
        provideStore(
          { marlo: marloReducer, onboarding: onboardingReducer, partner: partnerReducer, user: userReducer },
          { metaReducers: [clearCoreStateMetaReducer as never] },
        ),
        provideEffects(OnboardingEffect, UserEffect),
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
    // A sign-in takes two requests: the first answer brings the token, and only then is the user
    // asked for.
    onboarding.loginUser('maya@aubrel.example', 'secret');
    const token = tokenFor(100 * HOUR);
    http.expectOne(LOGIN).flush({ token });
    http.expectOne(USER).flush({ pk: 1, first_name: 'Maya', partner_system_password: 'hidden' });
    // The partner password of the answer must not reach the user in the store.
    expect(user()).toEqual(new MarloUser({ pk: 1, first_name: 'Maya' }));
    expect(service.getToken()).toBe(token);
  });

  it.each([
    ['is refused', null, { status: 401, statusText: 'Unauthorized' }],
    ['tells of a forbidden user', { pk: 1, is_forbidden: true }, {}],
  ])('is nobody when the second request of a sign-in %s, and the token goes too', (_, body, options) => {
    // The password is right in both cases. One fails by its status, the other by a flag in an
    // otherwise successful answer, and both have to undo the token stored after the first request.
    onboarding.loginUser('maya@aubrel.example', 'secret');
    http.expectOne(LOGIN).flush({ token: tokenFor(100 * HOUR) });
    http.expectOne(USER).flush(body, options);
    expect(user()).toBeNull();
    expect(loginError()).toBeTruthy();
    expect(service.getToken()).toBeNull();
  });

  describe('whose record the back end fails to give after the right password', () => {
    // Fails the open request and then runs the timer that is waiting, which sends the next
    // attempt. Timers set by that attempt stay untouched.
    const failOnce = () => {
      http.expectOne(USER).flush(null, SERVER_ERROR);
      vi.runOnlyPendingTimers();
    };

    beforeEach(() => {
      vi.useFakeTimers();
      onboarding.loginUser('maya@aubrel.example', 'secret');
      http.expectOne(LOGIN).flush({ token: tokenFor(100 * HOUR) });
      failOnce();
    });
    // Fake timers would otherwise stay in force for the tests that follow.
    afterEach(() => vi.useRealTimers());

    it('is asked for again', () => {
      http.expectOne(USER).flush({ pk: 1 });
      expect(user()?.pk).toBe(1);
      expect(loginError()).toBeFalsy();
    });

    it('is nobody in the end, without a token and without blame on the password', () => {
      // With the failure in beforeEach these make three, after which no further attempt is made.
      failOnce();
      failOnce();
      expect([user(), service.getToken(), loginError()]).toEqual([null, null, 'generic']);
    });

    it('makes way for somebody who signs in meanwhile', () => {
      // The attempt in progress belongs to the user with pk 1 and must not replace the one with pk
      // 2.
      store.dispatch(new LoginSuccess(new MarloUser({ pk: 2 })));
      expect(http.expectOne(USER).cancelled).toBe(true);
    });
  });

  it.each(['', 'garbled', tokenFor(-HOUR)])('is nobody with the worthless token %j', jwt => {
    onboarding.loginJwt(jwt);
    // The token is turned down before any request for the user is made.
    http.expectNone(USER);
    expect(loginError()).toBe('invalid_token');
    expect(service.getToken()).toBeNull();
  });

  // This answer carries the user along with the token, so no second request has to be answered.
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
    // The match goes by address and not by method, so it covers the refresh and the save alike.
    expect(http.match(USER).every(({ cancelled }) => cancelled)).toBe(true);
    expect(user()?.pk).toBe(2);
  });

  it('stays signed out when an answer arrives late', () => {
    store.dispatch(new LoginSuccess(new MarloUser({ pk: 1 })));
    facade.refreshUser();
    // Dispatched without a preceding Logout, so the pending refresh has to stop on this action
    // alone.
    store.dispatch(new LogoutSuccess());
    expect(http.expectOne(USER).cancelled).toBe(true);
    expect(user()).toBeNull();
  });

  describe('who changes their record', () => {
    const stored = new MarloUser({ pk: 1, first_name: 'Maya', daily_type: DailyType.EasyDoesIt });
    // Hands over the whole visible user with the new values laid on top, which lets the tests
    // check that unchanged fields stay out of the request.
    const change = (values: Partial<MarloUser>) => facade.updateUser(new MarloUser({ ...user(), ...values }));
    // expectOne throws for no match and for several, so each use also proves that exactly one save
    // is open.
    const nextSave = () => http.expectOne({ method: 'PATCH', url: USER });
    /** The back end answers with the whole record. */
    const accept = (save = nextSave()) => save.flush({ ...kept(), ...(save.request.body as object) });
    // The confirmed record as the reducer stores it; user() above adds the changes that are still
    // on their way.
    const kept = () => store.selectSignal(getUserState)().marloUser;

    beforeEach(() => store.dispatch(new GetUserSuccess(stored)));

    it('sees it at once, keeps it only when it is confirmed, and hears of a refusal', () => {
      change({ daily_type: DailyType.FreightTrain, partner_system_password: 'secret' });
      expect(user()?.daily_type).toBe(DailyType.FreightTrain);
      // The visible user has changed already, while the confirmed record waits for the answer.
      expect(kept()).toEqual(stored);
      // The password is sent, as the body below shows, but must not appear anywhere in the user
      // state.
      expect(JSON.stringify(store.selectSignal(getUserState)())).not.toContain('secret');
      const save = nextSave();
      const changes = { pk: 1, daily_type: DailyType.FreightTrain, partner_system_password: 'secret' };
      expect(save.request.body).toEqual(changes);
      save.flush(null, REFUSED);
      // The refusal takes the change back, so the visible user equals the confirmed one again.
      expect(user()).toEqual(stored);
      expect(store.selectSignal(getMarloNotification)()).toEqual({
        message: "That didn't work. Please try again.",
        error: true,
      });
    });

    it.each([
      [true, true, { first_name: 'May', fill_funnel: true }],
      [true, false, { first_name: 'May' }],
      [false, true, { fill_funnel: true }],
      [false, false, {}],
    ])('has saves arrive in their order, each with its own fate (%s, %s)', (first, second, outcome) => {
      // Both changes are made before the first answer, so the second save has to wait its turn.
      change({ first_name: 'May' });
      change({ fill_funnel: true });
      for (const isAccepted of [first, second]) {
        // Holds in both rounds, whatever became of the first save, because the second is still
        // undecided.
        expect(user()?.fill_funnel).toBe(true);
        const save = nextSave();
        if (isAccepted) {
          accept(save);
        } else {
          save.flush(null, REFUSED);
        }
      }
      // With the first refused and the second accepted, for example, first_name is Maya again and
      // fill_funnel is true.
      expect(user()).toEqual(new MarloUser({ ...stored, ...outcome }));
      // Once nothing is on its way, the visible user is the confirmed object itself and not a
      // copy.
      expect(kept()).toBe(user());
    });

    it.each<[string, () => void, Partial<MarloUser>]>([
      ['intensity', () => change({ daily_type: DailyType.FreightTrain }), { daily_type: DailyType.FreightTrain }],
      [
        'step',
        () => {
          void onboarding.saveOnboardingStep(OnboardingStep.Survey, true);
          // Saving a step reads the record first. The slow refresh was already taken by its own
          // expectOne, so this matches the new GET alone.
          http.expectOne({ method: 'GET', url: USER }).flush(stored);
        },
        { onboarding_steps_complete: ['survey'] },
      ],
    ])('keeps the saved %s although a slow refresh was asked for before', (_, save, values) => {
      facade.refreshUser();
      const slow = http.expectOne(USER);
      save();
      expect(kept()).toEqual(stored);
      accept();
      // The slow answer may predate the save and would bring the old values back, so it is given
      // up and asked for again.
      expect(slow.cancelled).toBe(true);
      expect(kept()).toMatchObject(values);
      http.expectOne({ method: 'GET', url: USER }).flush({ ...kept(), last_name: 'Lind' });
      // A further save must neither lose the values saved before nor the last_name that came with
      // the refresh.
      change({ first_name: 'May' });
      accept();
      expect(kept()).toMatchObject({ ...values, first_name: 'May', last_name: 'Lind' });
    });

    it('learns the outcome of each save, and takes no answer for their record that is none', async () => {
      const saves = [change({ first_name: 'May' }), change({ last_name: 'Lind' })];
      // A successful status is not enough: a body that is no user record makes the first save
      // fail, and the second goes out regardless.
      nextSave().flush({ detail: 'ok' });
      accept();
      expect(await Promise.all(saves)).toMatchObject([{ ok: false }, { ok: true, value: { last_name: 'Lind' } }]);
      // first_name is back to Maya, while the accepted last_name stays.
      expect(kept()).toEqual(new MarloUser({ ...stored, last_name: 'Lind' }));
    });

    it('does not undo a new language with the next save', () => {
      facade.updateUserLocale('de');
      change({ first_name: 'May' });
      nextSave().flush({ ...stored, locale: 'de' });
      // accept lays the request body over the kept record, so a body that still carried the old
      // language would overwrite de and fail the test.
      accept();
      expect(kept()).toMatchObject({ locale: 'de', first_name: 'May' });
    });

    it('undoes nothing that another device has changed, and hears of it', () => {
      change({ first_name: 'May' });
      const save = nextSave();
      expect(save.request.body).toEqual({ pk: 1, first_name: 'May' });
      // The answer is the whole record, including an intensity that this device did not send, and
      // the store takes it over.
      save.flush({ ...stored, first_name: 'May', daily_type: DailyType.FreightTrain });
      expect(user()?.daily_type).toBe(DailyType.FreightTrain);
    });

    it('has the last choice arrive, although the one before may have arrived in spite of its failure', () => {
      change({ first_name: 'May' });
      // Maya is also the confirmed value, so a mere comparison would find nothing to send,
      // although the back end may hold May by now.
      change({ first_name: 'Maya' });
      nextSave().flush(null, SERVER_ERROR);
      expect(nextSave().request.body).toEqual({ pk: 1, first_name: 'Maya' });
    });

    it('is asked for anew when nobody knows whether a save has arrived', () => {
      change({ first_name: 'May' });
      nextSave().flush(null, SERVER_ERROR);
      // The failed save is followed by a GET, whose answer shows that the change had arrived after
      // all.
      http.expectOne({ method: 'GET', url: USER }).flush({ ...stored, first_name: 'May' });
      expect(user()?.first_name).toBe('May');
    });

    it('sends nothing in the name of the next user', () => {
      change({ first_name: 'May' });
      change({ last_name: 'Lind' });
      store.dispatch(new LogoutSuccess());
      // Here nobody is signed in, and two lines below the record belongs to a user other than the
      // one signed in. Neither call may lead to a request.
      facade.updateUser(stored);
      store.dispatch(new LoginSuccess(new MarloUser({ pk: 2 })));
      facade.updateUser(stored);
      // One PATCH in all: the first save was open and is cancelled, and the second, still waiting,
      // never goes out.
      expect(http.match({ method: 'PATCH' }).map(({ cancelled }) => cancelled)).toEqual([true]);
      expect(user()).toEqual(new MarloUser({ pk: 2 }));
    });
  });

  it('is led out when the back end forbids them the app', () => {
    // The spy takes the place of the real navigation, so the test needs no routes.
    const navigate = vi.spyOn(TestBed.inject(Router), 'navigate').mockResolvedValue(true);
    store.dispatch(new GetUserSuccess(new MarloUser({ pk: 1 })));
    expect(navigate).not.toHaveBeenCalled();
    facade.refreshUser();
    // The flag in the answer leaves the success action without a user, and that is what sends the
    // app to /logout.
    http.expectOne(USER).flush({ pk: 1, is_forbidden: true });
    expect(navigate).toHaveBeenCalledWith(['/logout']);
  });

  it('can go to their firm’s own sign-in page', () => {
    const configs: unknown[] = [];
    facade.externalAuthFlowConfig$.subscribe(config => configs.push(config));
    facade.selectAuthProvider(AuthenticationProvider.Marlo);
    facade.selectAuthProvider(AuthenticationProvider.Okta);
    facade.resetExternalAuthConfig();
    // A single null comes before the Okta config although Marlo was chosen first, because that
    // choice has no config. The reset brings the second null.
    expect(configs).toEqual([null, expect.objectContaining({ partner_mlm: 'aubrel' }), null]);
    // The reset empties the store but not what the service has saved, and the saved state has to
    // equal the one in the config.
    expect(service.getAuthData()).toEqual({ partner_mlm: 'aubrel', state: (configs[1] as { state: string }).state });
  });
});
