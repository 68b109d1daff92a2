/*
 * Runs the partner effects against a real store with four reducers and a fake HTTP back end, from
 * the first save of credentials to the end of the sync. Tests drive the facade or dispatch
 * actions, answer the requests by hand in the order in which they must go out, and compare the
 * partner state. Polling depends on a timer, so time moves only when a test advances it. The last
 * group covers the way over the back office's own page, where the sync has to wait for a save of
 * the user.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, Store, provideStore } from '@ngrx/store';
import { MarloUser } from '../../classes/user/marlo-user';
import { ROSMERE } from '../../constants/firms/integrated-mlms';
import { MarloUserService } from '../../services/session/marlo-user.service';
import { GetUserSuccess, LogoutSuccess } from '../actions/user.actions';
import { OnboardingFacade } from '../facades/onboarding.facade';
import { UserFacade } from '../facades/user.facade';
import { marloReducer } from '../reducers/marlo.reducer';
import { onboardingReducer } from '../reducers/onboarding.reducer';
import { partnerReducer } from '../reducers/partner.reducer';
import { userReducer } from '../reducers/user.reducer';
import * as selectors from '../selectors/partner.selectors';
import { getMarloUser } from '../selectors/user.selectors';
import { clearCoreStateMetaReducer } from '../storage/clear-core-state';
import { StorageSyncActions, storageSync } from '../storage/storage-sync';
import { PartnerEffect, SYNC_PROGRESS_INTERVAL_MS } from './partner.effects';
import { UserEffect } from './user.effects';

const USER = 'https://api.test/api/v1/auth/user/';
const CHECK = 'https://api.test/api/v1/1/partner/auth/';
const SYNC = 'https://api.test/api/v1/1/partner/sync/';
const PROGRESS = 'https://api.test/api/v1/async-task-progress/task-1/';

describe('the connection to the back office', () => {
  let store: Store;
  let http: HttpTestingController;
  let facade: OnboardingFacade;
  let types: string[];

  const state = () => store.selectSignal(selectors.getPartnerState)();

  beforeEach(() => {
    // The fake clock has to be in place before any effect starts its polling timer.
    vi.useFakeTimers();
    // Whatever an earlier test left in storage, such as a task ID, must not reach the next store.
    localStorage.clear();
    vi.spyOn(console, 'error').mockImplementation(() => undefined);
    TestBed.configureTestingModule({
      providers: [
        provideStore(
          { marlo: marloReducer, onboarding: onboardingReducer, partner: partnerReducer, user: userReducer },
          {
            metaReducers: [
              storageSync({ keys: ['partner.asyncTaskID', 'partner.syncComplete'] }),
              clearCoreStateMetaReducer,
            ] as never,
          },
        ),
        provideEffects(PartnerEffect, UserEffect),
      ],
    });
    store = TestBed.inject(Store);
    http = TestBed.inject(HttpTestingController);
    facade = TestBed.inject(OnboardingFacade);
    types = [];
    // Listening begins before the first dispatch, so `types` holds the actions in the order in
    // which they came.
    TestBed.inject(Actions).subscribe((action: Action) => types.push(action.type));
    // The sign-in gives the user a `partner_mlm` that later answers to the save leave out; the
    // first test checks that it survives.
    store.dispatch(new GetUserSuccess(new MarloUser({ pk: 1, partner_mlm: ROSMERE.id })));
  });

  afterEach(() => {
    // Signing out ends a poll that a test has left running, while the fake clock is still in
    // place.
    store.dispatch(new LogoutSuccess());
    vi.useRealTimers();
  });

  /** Types in the back office's credentials, and lets the check answer. */
  function connect(check: object): void {
    const credentials = { partner_system_username: 'R-1', partner_system_password: 'secret' };
    facade.startPartnerSync(new MarloUser({ pk: 1, ...credentials }));
    expect(state()).toMatchObject({ syncLoading: true });
    // The order matters: the check is expected only after the save has been answered, as the back
    // office is tried with the saved name and password.
    const save = http.expectOne(USER);
    expect(save.request.body).toMatchObject(credentials);
    save.flush({ pk: 1, partner_system_username: 'R-1' });
    http.expectOne(CHECK).flush(check);
  }

  it('is tried with the user’s credentials and followed until the data are in', () => {
    connect({ auth_status: 'success' });
    http.expectOne(SYNC).flush({ async_task_id: 'task-1' });
    expect(state()).toMatchObject({ syncLoading: false, syncSuccess: true, asyncTaskID: 'task-1' });
    expect(store.selectSignal(getMarloUser)()).toMatchObject({
      partner_system_username: 'R-1',
      partner_mlm: ROSMERE.id,
    });

    // Even a delay of 0 ms goes through the timer, so the first progress request needs this push.
    vi.advanceTimersByTime(0);
    http.expectOne(PROGRESS).flush({ state: 'PROGRESS', progress: 40 });
    expect(state()).toMatchObject({ syncProgress: { progress: 40 }, syncComplete: false });
    vi.advanceTimersByTime(SYNC_PROGRESS_INTERVAL_MS);
    // A 500 yields no progress at all and leaves the timer running, so the next tick simply asks
    // again.
    http.expectOne(PROGRESS).flush(null, { status: 500, statusText: 'Server Error' });
    vi.advanceTimersByTime(SYNC_PROGRESS_INTERVAL_MS);
    http.expectOne(PROGRESS).flush({ state: 'SUCCESS', progress: 100 });
    expect(state()).toMatchObject({ syncComplete: true });
    // The final answer becomes four actions. The first, which stores the progress of 100, is left
    // out of this comparison.
    expect(types.slice(-3)).toEqual([
      '[PARTNER] PARTNER_SYNC_PROGRESS_COMPLETE',
      '[USER] GET_USER',
      '[MARLO] GET_LATEST_INFORMATION',
    ]);
    // Ten intervals are 50 seconds, in which a poll that had not ended would have asked ten more
    // times.
    vi.advanceTimersByTime(10 * SYNC_PROGRESS_INTERVAL_MS);
    http.expectNone(PROGRESS);
  });

  it.each([
    ['fail', undefined],
    ['maintenance', true],
  ])('starts no sync when the check says "%s"', (auth_status, swap) => {
    // The second row also sets `swap`, which shows that a bad `auth_status` outweighs a swapped
    // account.
    connect({ auth_status, swap });
    http.expectNone(SYNC);
    expect(state()).toMatchObject({ syncLoading: false, syncSuccess: false, syncError: { message: auth_status } });
  });

  it('needs no sync when the check has swapped the account', () => {
    connect({ swap: true });
    http.expectNone(SYNC);
    // Success without a task ID means that there is nothing to follow, so the effect goes straight
    // to loading what is new.
    expect(state()).toMatchObject({ syncSuccess: true, asyncTaskID: null });
  });

  it.each([
    ['fails', { state: 'FAILURE' }, {}],
    ['is forgotten', null, { status: 404, statusText: 'Not Found' }],
  ])('shows no sync in progress any more when the task %s', (_, body, options) => {
    // An empty check result, with neither a status nor a swap, does not stop the sync.
    connect({});
    http.expectOne(SYNC).flush({ async_task_id: 'task-1' });
    vi.advanceTimersByTime(0);
    http.expectOne(PROGRESS).flush(body, options);
    // Both rows end alike because the effect turns a 404 into a progress of `FAILURE`. The
    // progress object itself becomes the `syncError`.
    expect(state()).toMatchObject({ asyncTaskID: null, syncSuccess: false, syncError: { state: 'FAILURE' } });
    vi.advanceTimersByTime(10 * SYNC_PROGRESS_INTERVAL_MS);
    http.expectNone(PROGRESS);
  });

  it('is followed again after a restart, and no more after a sign-out', () => {
    const payload = { partner: { asyncTaskID: 'task-1' } };
    // Stands in for the restart: the restored state has a task ID and no `syncComplete`, which is
    // what the resuming effect looks for.
    store.dispatch({ type: StorageSyncActions.HYDRATED, payload } as Action);
    vi.advanceTimersByTime(0);
    // `PENDING` is not a final state, so the poll would go on; the sign-out on the next line is
    // what ends it.
    http.expectOne(PROGRESS).flush({ state: 'PENDING' });
    store.dispatch(new LogoutSuccess());
    vi.advanceTimersByTime(10 * SYNC_PROGRESS_INTERVAL_MS);
    http.expectNone(PROGRESS);
  });

  it('is not followed after a restart when all was in', () => {
    // The task ID is still there, and `syncComplete` alone keeps the poll from starting.
    const payload = { partner: { asyncTaskID: 'task-1', syncComplete: true } };
    store.dispatch({ type: StorageSyncActions.HYDRATED, payload } as Action);
    vi.advanceTimersByTime(0);
    http.expectNone(PROGRESS);
  });

  describe('on the back office’s own page', () => {
    it('remembers where it left to', () => {
      facade.partnerOAuthStart();
      const config = state().connectOAuthFlowConfig;
      // The saved data and the config in the store must carry the same `state`, and the firm comes
      // from the signed-in user.
      expect(TestBed.inject(MarloUserService).getAuthData()).toEqual({ partner_mlm: ROSMERE.id, state: config?.state });
      expect(state()).toMatchObject({ syncLoading: true });
      facade.partnerOAuthError('Gave up.');
      expect(state()).toMatchObject({ syncLoading: false, syncError: 'Gave up.', connectOAuthFlowConfig: null });
    });

    it('starts no sync before the user’s new name is saved, nor when that is refused', () => {
      // The save is under way before the sync is asked for, so the effect finds a pending change
      // and waits.
      void TestBed.inject(UserFacade).updateUser(new MarloUser({ pk: 1, partner_system_username: 'R-1' }));
      facade.partnerOAuthFinalize();
      // The refusal removes the pending change and leaves a user without a back-office name.
      // Waiting thus ends in an error instead of a request.
      http.expectOne(USER).flush(null, { status: 400, statusText: 'Bad Request' });
      http.expectNone(SYNC);
      expect(state()).toMatchObject({ syncLoading: false, syncError: expect.any(Error) });
    });

    it('starts one sync, once the user’s new name is saved, however often it is asked', () => {
      const user = new MarloUser({ pk: 1, partner_mlm: ROSMERE.id, partner_system_username: 'R-1' });
      // coming back from the back office's page, the app also asks for the user
      TestBed.inject(UserFacade).refreshUser();
      TestBed.inject(UserFacade).updateUser(user);
      facade.partnerOAuthFinalize();
      facade.partnerOAuthFinalize();
      // Two requests to the same address are open, first the refresh and then the save; the
      // refresh stays unanswered.
      const [, save] = http.match(USER);
      http.expectNone(SYNC);
      save.flush(user);
      // Asked while the sync request is out, this is dropped by `exhaustMap`, as was the second
      // call above during the wait for the save.
      facade.partnerOAuthFinalize();
      http.expectOne(SYNC).flush({ async_task_id: 'task-1' });
      // By now the first sync has succeeded, so the effect's filter on the connected state turns
      // this one away.
      facade.partnerOAuthFinalize();
      http.expectNone(SYNC);
      expect(state()).toMatchObject({ syncLoading: false, syncSuccess: true, asyncTaskID: 'task-1' });
    });
  });
});
