/*
 * Tests when the app asks for its first data, and for whom. The effects run on the whole store,
 * while the address, the token in localStorage and the answers of a fake back end set the scene.
 * The outcome is read either from the requests that are open or from the types of the actions that
 * pass by.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { Actions } from '@ngrx/effects';
import { Action, Store } from '@ngrx/store';
import { provideWholeStore } from '../../../../../src/testing/store';
import { MarloUser } from '../../classes/user/marlo-user';
import { TOKEN_KEY } from '../../constants/authentication';
import { LOAD_ALL_AGREEMENTS, LOAD_ALL_PARTNER_AGREEMENTS } from '../actions/agreements.actions';
import { LOAD_ALL_CONTENTS } from '../actions/contents.actions';
import { SurveyActionTypes } from '../actions/survey.actions';
import { GetUserSuccess, LoginSuccess, UpdateUser } from '../actions/user.actions';
import { MarloFacade } from '../facades/marlo.facade';
import { TutorialsFacade } from '../facades/tutorials.facade';
import { StorageSyncActions } from '../storage/storage-sync';
import { MarloEffects } from './marlo.effects';
import { TutorialsEffects } from './tutorials.effects';

describe('a start of the app', () => {
  let http: HttpTestingController;
  let tutorials: unknown[];

  // Plays a start: the address and, where a test wants one, the token must be in place before
  // HYDRATED is dispatched, because the effect checks both when that action arrives.
  function startAt(address: string): void {
    history.replaceState(null, '', address);
    TestBed.configureTestingModule({
      providers: [provideWholeStore([MarloEffects, TutorialsEffects])],
    });
    http = TestBed.inject(HttpTestingController);
    TestBed.inject(TutorialsFacade)
      .walkthroughTutorials$('mobile')
      .subscribe(list => (tutorials = list));
    // The empty payload stands for a start without stored state, so there is no user in the store.
    TestBed.inject(Store).dispatch({ type: StorageSyncActions.HYDRATED, payload: {} });
  }

  // The address and localStorage outlive the test bed and would leak into the next test.
  afterEach(() => {
    localStorage.removeItem(TOKEN_KEY);
    history.replaceState(null, '', '/');
  });

  it('at the tutorial brings the newcomer and the tutorials, though nothing was stored', () => {
    localStorage.setItem(TOKEN_KEY, 'token');
    startAt('/tutorial');
    // With a token but no user, the user is fetched first. His partner_mlm then appears in the
    // address of the tutorials, so that request cannot come earlier.
    http.expectOne('https://api.test/api/v1/auth/user/').flush({ pk: 7, partner_mlm: 'aubrel' });
    http
      .expectOne('https://api.test/api/v1/aubrel/tutorials')
      .flush([{ id: 1, tutorial_type: 'walkthrough', platform: 'mobile' }]);
    expect(tutorials).toHaveLength(1);
  });

  // Without a token no initial information is asked for, not even at /tutorial, which is a
  // first-run page. Any open request would make verify fail.
  it.each(['/app/daily', '/tutorial'])('at %s leaves the loads to the guards while nobody is signed in', address => {
    startAt(address);
    http.verify();
  });

  it("at a newcomer's page waits for the user whom a link signs in", () => {
    startAt('/agreements');
    // Stored only after HYDRATED has passed without effect, so it must be LoginSuccess that sets
    // off the loads.
    localStorage.setItem(TOKEN_KEY, 'token');
    TestBed.inject(Store).dispatch(new LoginSuccess(new MarloUser({ pk: 7, partner_mlm: 'aubrel' })));
    http.expectOne('https://api.test/api/v1/aubrel/tutorials');
  });
});

describe('the first data of a start', () => {
  const USER = 'https://api.test/api/v1/auth/user/';
  let types: string[];

  beforeEach(() => {
    vi.spyOn(console, 'error').mockImplementation(() => undefined);
    TestBed.configureTestingModule({
      providers: [provideWholeStore([MarloEffects])],
    });
    types = [];
    TestBed.inject(Actions).subscribe((action: Action) => types.push(action.type));
  });

  // The survey is still loaded after the survey step alone, and left out once first-run is there
  // too. The agreements are loaded in all three cases.
  it.each([
    [[], true],
    [['survey'], true],
    [['survey', 'first-run'], false],
  ])('of somebody who has been through %j hold the survey: %s', (onboarding_steps_complete, hasSurvey) => {
    TestBed.inject(Store).dispatch(new GetUserSuccess(new MarloUser({ pk: 1, onboarding_steps_complete })));
    TestBed.inject(MarloFacade).getInitialInformation();
    expect(types).toContain(LOAD_ALL_AGREEMENTS);
    expect(types.includes(SurveyActionTypes.LOAD_LATEST_SURVEYS_OR_ALL)).toBe(hasSurvey);
  });

  // No user is in the store here, so the answer decides: a usable user brings the loads, while a
  // 401 or a forbidden user leads to /logout.
  it.each([
    ['a user', { pk: 1 }, {}, true],
    ['nobody', null, { status: 401, statusText: 'Unauthorized' }, false],
    ['a forbidden user', { pk: 1, is_forbidden: true }, {}, false],
  ])('where only a token is left, which belongs to %s', (_, body, options, isLoaded) => {
    const navigate = vi.spyOn(TestBed.inject(Router), 'navigate').mockResolvedValue(true);
    TestBed.inject(MarloFacade).getInitialInformation();
    // Nothing may be loaded before the user has been answered for.
    expect(types).not.toContain(LOAD_ALL_AGREEMENTS);
    TestBed.inject(HttpTestingController).expectOne(USER).flush(body, options);
    expect(types.includes(LOAD_ALL_AGREEMENTS)).toBe(isLoaded);
    // The last call is undefined when navigate was never called.
    expect(navigate.mock.lastCall).toEqual(isLoaded ? undefined : [['/logout']]);
  });
});

it('asks a firm that the user joins later for all that it has for its sellers', () => {
  TestBed.configureTestingModule({ providers: [provideWholeStore([MarloEffects])] });
  const types: string[] = [];
  TestBed.inject(Actions).subscribe((action: Action) => types.push(action.type));
  const join = (partner_mlm: string | null) =>
    TestBed.inject(Store).dispatch(new GetUserSuccess(new MarloUser({ pk: 1, partner_mlm })));
  join(null);
  // The effect compares each confirmed user with the one before. Two in a row without a firm make
  // a pair in which nothing has changed.
  join(null);
  // until the choice is saved, the back end would answer for the former firm
  TestBed.inject(Store).dispatch(new UpdateUser(new MarloUser({ pk: 1, partner_mlm: 'aubrel' })));
  expect(types).not.toContain(LOAD_ALL_PARTNER_AGREEMENTS);
  // The pk is still 1 but the firm differs from that of the last confirmed user, which is the
  // change that asks for the new firm's data.
  join('aubrel');
  expect(types).toEqual(expect.arrayContaining([LOAD_ALL_PARTNER_AGREEMENTS, LOAD_ALL_CONTENTS]));
});
