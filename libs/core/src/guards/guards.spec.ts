/*
 * Runs the route guards against a store with the real reducers and no effects, so a test sets the
 * state by dispatching the actions that a server's answer would cause. `ask` calls a guard and
 * gives its answer, or 'waits' if none comes soon. Redirects are not followed but noted in
 * `targets`, which the tests compare with the expected addresses. State dispatched before `ask` is
 * what a guard finds; state dispatched after it shows what wakes a guard that waits.
 */
import { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ActivatedRouteSnapshot, Router, RouterStateSnapshot, convertToParamMap } from '@angular/router';
import { provideEffects } from '@ngrx/effects';
import { Store, provideStore } from '@ngrx/store';
import { Observable, firstValueFrom, of, race, timer } from 'rxjs';
import { map } from 'rxjs/operators';
import { tokenFor } from '../../../../src/testing/tokens';
import { AccountCollision } from '../classes/user/account-collision';
import { PartnerAgreement } from '../classes/user/agreement';
import { FeatureFlag } from '../classes/user/feature-flag';
import { MarloUser } from '../classes/user/marlo-user';
import { Values } from '../classes/record';
import { MarloUserService } from '../services/session/marlo-user.service';
import { TokenOwnerService } from '../services/session/token-owner.service';
import { LoadAllAgreementsSuccess, LoadAllPartnerAgreementsSuccess } from '../store/actions/agreements.actions';
import { LoadAllFeatureFlags, LoadAllFeatureFlagsSuccess } from '../store/actions/feature-flags.actions';
import {
  GetUser,
  GetUserError,
  GetUserSuccess,
  LoginSuccess,
  SignupAccountCollision,
} from '../store/actions/user.actions';
import { agreementsReducer, partnerAgreementsReducer } from '../store/reducers/agreements.reducer';
import { featureFlagsReducer } from '../store/reducers/feature-flags.reducer';
import { MAY_CHANGE_USER } from '../store/link-sign-in';
import { marloReducer } from '../store/reducers/marlo.reducer';
import { onboardingReducer } from '../store/reducers/onboarding.reducer';
import { partnerReducer } from '../store/reducers/partner.reducer';
import { userReducer } from '../store/reducers/user.reducer';
import { AgreementsGuard } from './agreements.guard';
import { AuthenticatedGuard } from './authenticated.guard';
import { MobileNotificationsGuard } from './mobile-notifications.guard';
import { MobilePartnerCheckGuard } from './mobile-partner-check.guard';
import { MobileSurveyGuard } from './mobile-survey.guard';
import { MobileTutorialGuard } from './mobile-tutorial.guard';
import { PilotGateGuard } from './pilot-gate.guard';
import { RedirectAuthenticatedGuard } from './redirect-authenticated.guard';
import { DashboardCustomListTemplatesGuard } from './web/dashboard-custom-list-templates.guard';
import { WebAccountCollisionGuard } from './web/web-account-collision.guard';
import { WebConnectGuard } from './web/web-connect.guard';
import { WebEmailImportGuard } from './web/web-email-import.guard';
import { WebSurveyTutorialGuard } from './web/web-survey-tutorial.guard';
import { WebTeamCareGuard } from './web/web-team-care.guard';
import { WebTutorialGuard } from './web/web-tutorial.guard';

const HOUR = 60 * 60 * 1000;

describe('the route guards', () => {
  let store: Store;
  let service: MarloUserService;
  let targets: string[];
  // Stands in for the question whether a link may replace the signed-in user; it is reset in the
  // setup because it outlives a single test.
  const mayChangeUser = vi.fn();

  beforeEach(() => {
    // Comes before the services are created, so that they find nothing an earlier test has stored.
    localStorage.clear();
    TestBed.configureTestingModule({
      providers: [
        provideStore({
          agreements: agreementsReducer,
          featureFlags: featureFlagsReducer,
          // A constant slice: no action changes it.
          hydrated: () => true,
          marlo: marloReducer,
          onboarding: onboardingReducer,
          partner: partnerReducer,
          partnerAgreements: partnerAgreementsReducer,
          user: userReducer,
        }),
        provideEffects(),
        { provide: MAY_CHANGE_USER, useValue: mayChangeUser.mockReset() },
      ],
    });
    store = TestBed.inject(Store);
    service = TestBed.inject(MarloUserService);
    // Tests start with a token that is good for another hour; those about missing or expired
    // tokens replace it.
    service.saveToken(tokenFor(HOUR));
    targets = [];
    const router = TestBed.inject(Router);
    // Notes the address in the form that a browser would show: ['/login'] with a returnUrl of
    // /app/daily becomes '/login?returnUrl=%2Fapp%2Fdaily'. Without query parameters no question
    // mark is added. The promise never settles, so a guard that waited for its own redirect would
    // show up as 'waits'.
    vi.spyOn(router, 'navigate').mockImplementation((commands, extras) => {
      const query = new URLSearchParams(extras?.queryParams as Record<string, string>).toString();
      targets.push(commands.join('/') + (query && `?${query}`));
      return new Promise(() => undefined);
    });
    vi.spyOn(router, 'navigateByUrl').mockImplementation(url => {
      targets.push(url.toString());
      return new Promise(() => undefined);
    });
  });

  afterEach(() => vi.restoreAllMocks());

  // Wider than a single guard's own signature, so that guards with plain, promised and observable
  // answers fit into the same tables.
  interface Guard {
    canActivate(
      route: ActivatedRouteSnapshot,
      state: RouterStateSnapshot,
    ): Observable<boolean> | Promise<boolean> | boolean;
  }

  /** What a guard answers, or that it still waits. */
  function ask(guard: Type<Guard>, url = '/app/daily'): Promise<boolean | 'waits'> {
    // The query is parsed from the same address that goes into the state, so a `jwt` in the
    // address reaches the guard both ways.
    const queryParamMap = convertToParamMap(TestBed.inject(Router).parseUrl(url).queryParams);
    const answer = TestBed.inject(guard).canActivate(
      { queryParamMap } as ActivatedRouteSnapshot,
      { url } as RouterStateSnapshot,
    );
    const answer$ = typeof answer === 'boolean' ? of(answer) : answer;
    // Subscribes at once, so a guard is already listening when `ask` returns and a test may
    // dispatch before it awaits the answer. The 20 ms are real time and far below the 5 seconds of
    // `firstSure`, whose patience therefore never ends within a test.
    return firstValueFrom(race(answer$, timer(20).pipe(map(() => 'waits' as const))));
  }

  // The given values come after the pk and win over it, which lets a row take the pk away with
  // undefined.
  const signIn = (user: Values<MarloUser>) => store.dispatch(new GetUserSuccess(new MarloUser({ pk: 1, ...user })));
  // Called without names it still marks the flags as loaded, with an empty list: a flag then reads
  // as undefined and no longer as null.
  const loadFlags = (...names: string[]) =>
    store.dispatch(
      new LoadAllFeatureFlagsSuccess(names.map((name, id) => new FeatureFlag({ id, name, isEnabled: true }))),
    );

  // Each row holds a guard, the one flag that is on, the user's values and the redirect; null
  // stands for being let in.
  it.each<[Type<Guard>, string, Values<MarloUser>, string | null]>([
    [PilotGateGuard, 'isLimitedToPilotUsers', {}, '/pilot-gate'],
    [PilotGateGuard, 'isLimitedToPilotUsers', { partner_pilot_user: true }, null],
    [PilotGateGuard, '', {}, null],
    [MobileSurveyGuard, 'isOnboardingSurvey_mobile', {}, '/survey'],
    [MobileSurveyGuard, 'isOnboardingSurvey_mobile', { onboarding_steps_complete: ['survey'] }, null],
    [MobileSurveyGuard, '', {}, null],
    [MobileTutorialGuard, 'isFirstRunTutorial_mobile', { onboarding_steps_complete: ['survey'] }, '/tutorial'],
    [MobileTutorialGuard, 'isFirstRunTutorial_mobile', { onboarding_steps_complete: ['first-run'] }, null],
    [MobileNotificationsGuard, '', {}, 'notifications'],
    [MobileNotificationsGuard, '', { push_notification_status: 'push_hard_fail' }, null],
    [MobilePartnerCheckGuard, '', {}, '/connect'],
    [MobilePartnerCheckGuard, '', { partner_mlm: 'aubrel' }, '/connect'],
    [MobilePartnerCheckGuard, '', { partner_mlm: 'aubrel', partner_system_username: 'AB-1' }, null],
    [MobilePartnerCheckGuard, '', { partner_mlm: 'other' }, null],
    [MobilePartnerCheckGuard, '', { pk: undefined }, null],
    [WebConnectGuard, '', {}, '/onboarding'],
    [WebSurveyTutorialGuard, 'isOnboardingSurvey_web', {}, '/app/survey'],
    [WebSurveyTutorialGuard, 'isFirstRunTutorial_web', {}, '/app/tutorial'],
    [WebSurveyTutorialGuard, '', {}, null],
    [WebEmailImportGuard, '', {}, '/app'],
    [WebEmailImportGuard, 'isNylasEmailImport_web', {}, null],
    [WebTeamCareGuard, '', { has_team_care_feature: true }, null],
    [DashboardCustomListTemplatesGuard, '', {}, '/'],
    [DashboardCustomListTemplatesGuard, 'isPartnerDashboardCustomListTemplates', {}, null],
  ])('%o with the flag "%s" and the user %j', async (guard, flag, user, target) => {
    // An empty name is dropped, so these rows load a list without flags.
    loadFlags(...[flag].filter(Boolean));
    signIn(user);
    // A redirect and a refusal go together here. A guard that refuses without a redirect does not
    // fit the table and has its own test below.
    expect(await ask(guard)).toBe(!target);
    expect(targets).toEqual(target ? [target] : []);
  });

  it('wait for the flags and for a user', async () => {
    signIn({});
    // The user is known and the flags are not.
    expect(await ask(PilotGateGuard)).toBe('waits');
    expect(await ask(WebEmailImportGuard)).toBe('waits');
    // Now it is the other way round: the flags are loaded, and the user is taken away again.
    store.dispatch(new GetUserSuccess(null));
    loadFlags();
    expect(await ask(PilotGateGuard)).toBe('waits');
    expect(await ask(MobileNotificationsGuard)).toBe('waits');
  });

  it.each<[Type<Guard>, Values<MarloUser>, string]>([
    [MobileSurveyGuard, { onboarding_steps_complete: ['survey'] }, '/survey'],
    [MobileNotificationsGuard, { push_notification_status: 'push_soft_fail' }, 'notifications'],
  ])('%o sends nobody away by an old record while the new one is on its way', async (guard, done, target) => {
    loadFlags('isOnboardingSurvey_mobile');
    // The old record lacks the finished step, and the load started next makes that doubtful.
    signIn({});
    store.dispatch(new GetUser());
    expect(await ask(guard)).toBe('waits');
    // Not awaited, so that the new record arrives while the guard is waiting; it has the step, and
    // the user gets in.
    const answer = ask(guard);
    signIn(done);
    expect(await answer).toBe(true);

    // Back to a record without the step, this time with a load that fails.
    signIn({});
    store.dispatch(new GetUser());
    const withoutNetwork = ask(guard);
    expect(targets).toEqual([]);
    // The failure ends the load without a new record, so the old one decides after all and the
    // user is sent away.
    store.dispatch(new GetUserError(null));
    expect(await withoutNetwork).toBe(false);
    expect(targets).toEqual([target]);
  });

  it('let the pilot’s others in as soon as it has ended', async () => {
    loadFlags('isLimitedToPilotUsers');
    signIn({});
    // By the stored flag this user would be refused; the running load holds that back until the
    // list without the flag arrives.
    store.dispatch(new LoadAllFeatureFlags());
    const answer = ask(PilotGateGuard);
    loadFlags();
    expect(await answer).toBe(true);
  });

  it('start neither survey nor tutorial in the tutorial’s own frame', async () => {
    // Makes `window.top` differ from `window`, as it does inside a frame. With both flags on and
    // no step done, either guard would redirect otherwise.
    vi.spyOn(window, 'top', 'get').mockReturnValue({} as Window);
    loadFlags('isOnboardingSurvey_mobile', 'isFirstRunTutorial_mobile');
    signIn({});
    expect([await ask(MobileSurveyGuard), await ask(MobileTutorialGuard)]).toEqual([true, true]);
  });

  it('start the web’s tutorial only for a flag that is exactly true', async () => {
    // The cast lets a string through where the type asks for a boolean. 'yes' is truthy, so a
    // loose check would start the tutorial.
    store.dispatch(
      new LoadAllFeatureFlagsSuccess([{ id: 1, name: 'isFirstRunTutorial_web', isEnabled: 'yes' } as never]),
    );
    signIn({});
    expect(await ask(WebTutorialGuard)).toBe(true);
  });

  it('refuse team care without a word', async () => {
    signIn({});
    expect(await ask(WebTeamCareGuard)).toBe(false);
    expect(targets).toEqual([]);
  });

  it('hold an account collision against the next page', async () => {
    // Without a collision in the store the guard lets everybody through.
    expect(await ask(WebAccountCollisionGuard)).toBe(true);
    store.dispatch(new SignupAccountCollision(new AccountCollision({ email: 'a@b.example' })));
    expect(await ask(WebAccountCollisionGuard)).toBe(false);
    expect(targets).toEqual(['/onboarding/account-reset']);
  });

  it('ask for agreements that are new, once both lists are in', async () => {
    // The firm asks for agreements 1 and 2, but what the user has signed is not loaded yet, so
    // nothing can be said.
    store.dispatch(
      new LoadAllPartnerAgreementsSuccess([new PartnerAgreement({ id: 1 }), new PartnerAgreement({ id: 2 })]),
    );
    expect(await ask(AgreementsGuard)).toBe('waits');
    // Agreement 1 is signed by this and 2 is left over, hence the refusal.
    store.dispatch(new LoadAllAgreementsSuccess([{ id: 7, partner_agreement_id: 1 } as never]));
    expect(await ask(AgreementsGuard)).toBe(false);
    // With 2 gone from the firm's list nothing is left to sign. The single entry in `targets`
    // stems from the refusal before.
    store.dispatch(new LoadAllPartnerAgreementsSuccess([new PartnerAgreement({ id: 1 })]));
    expect(await ask(AgreementsGuard)).toBe(true);
    expect(targets).toEqual(['/agreements']);
  });

  // After the token's life come the answer and redirects of the guard for the app, then those of
  // the guard for signed-out pages. The two answers are opposites in all three rows.
  it.each([
    ['a fresh token', HOUR, true, [], false, ['/app']],
    ['an expired one', -HOUR, false, ['/logout?returnUrl=%2Fapp%2Fdaily'], true, []],
    ['none', null, false, ['/login?returnUrl=%2Fapp%2Fdaily'], true, []],
  ])('with %s', async (_, life, entersApp, appTargets, seesSignedOutPages, pageTargets) => {
    // Removes the fresh token of the setup first.
    service.logout();
    service.saveToken(life === null ? '' : tokenFor(life));
    expect(await ask(AuthenticatedGuard)).toBe(entersApp);
    // `splice(0)` also empties the list, so the next guard's redirects are compared on their own.
    expect(targets.splice(0)).toEqual(appTargets);
    expect(await ask(RedirectAuthenticatedGuard)).toBe(seesSignedOutPages);
    expect(targets).toEqual(pageTargets);
  });

  it.each([
    ['/onboarding?step=2', []],
    ['/signup', []],
    ['/signup?from=mail', ['/login?returnUrl=%2Fapp%2Fdaily']],
  ])('leave a new user on %s', async (page, expected) => {
    service.logout();
    // The page the user is still on, as opposed to /app/daily, which is asked for. The last row
    // gets a redirect because `/signup` is compared together with its query.
    vi.spyOn(TestBed.inject(Router), 'url', 'get').mockReturnValue(page);
    expect(await ask(AuthenticatedGuard)).toBe(false);
    expect(targets).toEqual(expected);
  });

  describe('for a link that brings a token', () => {
    // The token sits between two other parameters, which shows that taking it out leaves both
    // neighbours intact.
    const link = (jwt: string) => `/app/daily?a=1&jwt=${jwt}&b=2`;
    let user: MarloUser | null;

    beforeEach(() => {
      user = new MarloUser({ pk: 2 });
      // Answers for the link's token without a request; its user has pk 2, against which the rows
      // below set the one who is signed in.
      vi.spyOn(service, 'getUserOfLink').mockImplementation(() => of(user));
    });

    it.each(['garbled', tokenFor(-HOUR)])('ask for a sign-in when it is worthless, and forget it', async jwt => {
      expect(await ask(AuthenticatedGuard, link(jwt))).toBe(false);
      // Decoded, the returnUrl is /app/daily?a=1&b=2: the token is gone, so coming back after the
      // sign-in does not try it again.
      expect(targets).toEqual(['/login?method=jwt&returnUrl=%2Fapp%2Fdaily%3Fa%3D1%26b%3D2']);
    });

    // The pk is that of the signed-in user, followed by the action expected and whether the user
    // is asked at all.
    it.each([
      ['nobody', null, LoginSuccess, false],
      ['the link’s own user', 2, GetUserSuccess, false],
      ['somebody else, who agrees', 1, LoginSuccess, true],
      ['somebody else, who declines', 1, GetUser, true],
    ])('go on without it, and know who is signed in: %s', async (name, pk, expected, isAsked) => {
      mayChangeUser.mockResolvedValue(name.endsWith('agrees'));
      if (pk) {
        signIn({ pk });
        // The owner of the stored token is kept apart from the user in the store, so both are set
        // to the same pk.
        TestBed.inject(TokenOwnerService).set(pk);
      } else {
        service.logout();
      }
      // Spied on after the sign-in above, so that its own action is not counted.
      const dispatch = vi.spyOn(store, 'dispatch');
      // False even where the token is good, because the guard starts a new navigation to the
      // address without it.
      expect(await ask(AuthenticatedGuard, link(tokenFor(HOUR)))).toBe(false);
      expect(dispatch.mock.calls.map(([action]) => action)).toEqual([new expected(user!)]);
      expect(targets).toEqual(['/app/daily?a=1&b=2']);
      expect(mayChangeUser).toHaveBeenCalledTimes(isAsked ? 1 : 0);
    });
  });
});
