import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, Store, provideStore } from '@ngrx/store';
import { loadEnglishTexts } from '../../../../../src/testing/english-texts';
import { tokenFor } from '../../../../../src/testing/tokens';
import { MarloUser } from '../../classes/user/marlo-user';
import { OTHER_MLM } from '../../constants/firms/non-integrated-mlms';
import { AUBREL } from '../../constants/firms/white-labeled-mlms';
import { OnboardingStep } from '../../constants/user-enums';
import { MarloUserService } from '../../services/session/marlo-user.service';
import { CreateAccountWithDirectInviteToken } from '../actions/onboarding.actions';
import { GetUserSuccess } from '../actions/user.actions';
import { OnboardingFacade } from '../facades/onboarding.facade';
import { marloReducer } from '../reducers/marlo.reducer';
import { onboardingReducer } from '../reducers/onboarding.reducer';
import { partnerReducer } from '../reducers/partner.reducer';
import { userReducer } from '../reducers/user.reducer';
import { getCreateUserErrorMessage, getSelectedMLM } from '../selectors/onboarding.selectors';
import { getAccountCollision, getMarloUser } from '../selectors/user.selectors';
import { clearCoreStateMetaReducer } from '../storage/clear-core-state';
import { OnboardingEffect } from './onboarding.effects';
import { UserEffect } from './user.effects';

const REGISTRATION = 'https://api.test/api/v1/auth/registration/';
const USER = 'https://api.test/api/v1/auth/user/';
const FORM = { email: 'nia@mail.example', password: 'secret', firstName: 'Nia', lastName: 'Brooks' };

describe('a new user', () => {
  let store: Store;
  let http: HttpTestingController;
  let facade: OnboardingFacade;
  let types: string[];

  const user = () => store.selectSignal(getMarloUser)();

  beforeEach(() => {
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
    facade = TestBed.inject(OnboardingFacade);
    types = [];
    TestBed.inject(Actions).subscribe((action: Action) => types.push(action.type));
  });

  it('signs up, is signed in, and has their name saved as they typed it', () => {
    facade.signup(FORM);
    const request = http.expectOne(REGISTRATION);
    expect(request.request.body).toEqual({ email: FORM.email, password1: 'secret', password2: 'secret' });
    request.flush({ token: tokenFor(1e9), user: { pk: 9, first_name: 'nia' } });
    expect(types.slice(1)).toEqual(['[Onboarding] Account Created', '[USER] SIGNUP_SUCCESS', '[USER] UPDATE_USER']);
    expect(user()?.rawFullName()).toBe('Nia Brooks');
    expect(http.expectOne(USER).request.body).toMatchObject({ pk: 9, first_name: 'Nia', last_name: 'Brooks' });
  });

  it('signs up with a firm, which is saved once they are signed in', () => {
    facade.createAccountWithPartnerMLM('Nia', 'Brooks', FORM.email, 'secret', AUBREL.id);
    http.expectOne(REGISTRATION).flush({ token: tokenFor(1e9), user: { pk: 9 } });
    expect(types.slice(1)).toEqual(['[Onboarding] Account Created', '[USER] SIGNUP_SUCCESS', '[USER] UPDATE_USER']);
    const save = http.expectOne(USER);
    expect(save.cancelled).toBe(false);
    expect(save.request.body).toMatchObject({ partner_mlm: AUBREL.id });
  });

  it.each([
    [{}, 'Nia Brooks', { first_name: 'Nia', last_name: 'Brooks' }],
    [{ first_name: 'Antonia' }, 'Antonia', {}],
    [{ email: 'somebody@else.example' }, '', {}],
  ])('whose sign-up lost its answer, and whose account has %j, is %j and stays so', (stored, name, sent) => {
    facade.signup(FORM);
    http.expectOne(REGISTRATION).flush(null, { status: 502, statusText: 'Bad Gateway' });
    const account = { pk: 9, email: 'Nia@mail.example', ...stored };
    facade.loginSuccess(new MarloUser(account));
    expect(user()?.rawFullName()).toBe(name);
    void facade.saveOnboardingStep(OnboardingStep.Survey, true);
    http.expectOne({ method: 'GET', url: USER }).flush(account);
    expect(http.expectOne(USER).request.body).toEqual({ pk: 9, onboarding_steps_complete: ['survey'], ...sent });
  });

  it('keeps their name when its save fails, and sends it with the next one', () => {
    facade.signup(FORM);
    const account = { pk: 9, email: FORM.email };
    http.expectOne(REGISTRATION).flush({ token: tokenFor(1e9), user: account });
    http.expectOne(USER).flush(null, { status: 503, statusText: 'Service Unavailable' });
    http.expectOne({ method: 'GET', url: USER }).flush(account);
    expect(user()?.rawFullName()).toBe('Nia Brooks');
    facade.selectMLM(AUBREL);
    const names = { first_name: 'Nia', last_name: 'Brooks' };
    expect(http.expectOne(USER).request.body).toEqual({ pk: 9, partner_mlm: AUBREL.id, ...names });
  });

  it('hears of the account that their address has already', () => {
    facade.signup(FORM);
    http
      .expectOne(REGISTRATION)
      .flush(
        { account_collision: { email: FORM.email, token: 'theirs', user: { pk: 3 } } },
        { status: 400, statusText: 'Bad Request' },
      );
    const collision = store.selectSignal(getAccountCollision)();
    expect(collision).toMatchObject({ email: FORM.email, token: 'theirs', marloUser: { pk: 3 } });
    expect(store.selectSignal(getCreateUserErrorMessage)()).toBeNull();
    expect(user()).toBeNull();
  });

  it.each([null, 'Bad gateway', { email: ['Enter a valid e-mail address.'] }])('hears of a refusal with %j', body => {
    facade.signup(FORM);
    http.expectOne(REGISTRATION).flush(body, { status: 400, statusText: 'Bad Request' });
    expect(store.selectSignal(getCreateUserErrorMessage)()).toMatchObject({ status: 400 });
    facade.resetAccountError();
    expect(store.selectSignal(getCreateUserErrorMessage)()).toBeNull();
  });

  it('accepts an invitation, or keeps nothing of it when their record does not come', () => {
    const accept = () => {
      store.dispatch(new CreateAccountWithDirectInviteToken('invited', 'secret'));
      http.expectOne('https://api.test/api/v1/invite/accept/').flush({ token: tokenFor(1e9) });
      return http.expectOne(USER);
    };
    vi.useFakeTimers();
    for (const ask of [accept, () => http.expectOne(USER), () => http.expectOne(USER)]) {
      ask().flush(null, { status: 500, statusText: 'Server Error' });
      vi.runOnlyPendingTimers();
    }
    vi.useRealTimers();
    expect(types.at(-1)).toBe('[Onboarding] Account Error');
    expect(TestBed.inject(MarloUserService).getToken()).toBeNull();
    accept().flush({ pk: 9 });
    expect(user()?.pk).toBe(9);
  });

  it('chooses a firm, names one that the app does not know, and takes the choice back', () => {
    let record: Partial<MarloUser> = { pk: 9 };
    store.dispatch(new GetUserSuccess(new MarloUser(record)));
    const saved = () => {
      const save = http.expectOne(USER);
      record = { ...record, ...(save.request.body as object) };
      save.flush(record);
      return [store.selectSignal(getSelectedMLM)()?.id, record.partner_mlm, record.partner_mlm_other];
    };
    facade.selectMLM(AUBREL);
    expect(saved()).toEqual([AUBREL.id, AUBREL.id, undefined]);
    facade.selectOtherMLM(OTHER_MLM, 'Corner Shop');
    expect(saved()).toEqual([OTHER_MLM.id, OTHER_MLM.id, 'Corner Shop']);
    facade.selectOtherMLM(null, 'Corner Shop');
    expect(saved()).toEqual([undefined, '', '']);
    facade.selectMLM(null);
    expect(saved()).toEqual([undefined, '', '']);
  });

  it.each([
    [[], true, ['survey']],
    [['survey', 'first-run'], true, ['survey', 'first-run']],
    [['first-run', 'first-run'], true, ['first-run', 'survey']],
    [['survey', 'first-run'], false, ['first-run']],
    [['first-run'], false, ['first-run']],
  ])('who has been through %j and has the survey set to %s shows %j at once', (before, isComplete, after) => {
    store.dispatch(new GetUserSuccess(new MarloUser({ pk: 9, onboarding_steps_complete: before })));
    facade.saveOnboardingStep(OnboardingStep.Survey, isComplete);
    expect(user()?.onboarding_steps_complete).toEqual(after);
    http.expectOne({ method: 'GET', url: USER }).flush({ pk: 9, onboarding_steps_complete: before });
    const save = http.expectOne(USER);
    expect({ onboarding_steps_complete: before, ...(save.request.body as object) }).toEqual({
      pk: 9,
      onboarding_steps_complete: after,
    });
    save.flush(null, { status: 500, statusText: 'Server Error' });
    expect(user()?.onboarding_steps_complete).toEqual(after);
  });

  it('keeps the steps that were taken on another device', () => {
    store.dispatch(new GetUserSuccess(new MarloUser({ pk: 9 })));
    void facade.saveOnboardingStep(OnboardingStep.Survey, true);
    http.expectOne({ method: 'GET', url: USER }).flush({ pk: 9, onboarding_steps_complete: ['first-run'] });
    expect(http.expectOne(USER).request.body).toEqual({
      pk: 9,
      onboarding_steps_complete: ['survey', 'first-run'],
    });
  });
});
