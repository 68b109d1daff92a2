/*
 * Runs the whole store against a fake back end for the business figures, the carts and the team's
 * figures. `arrive` puts a user in the store and identifies them, which sets off the first loads.
 * `request` and `changesOf` pick the waiting calls by address; the tests answer or refuse them and
 * then read facades and selectors. The order of the lines matters, since a call can be picked only
 * after the action that sends it.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { Observable, firstValueFrom as now } from 'rxjs';
import { provideWholeStore } from '../../../../../src/testing/store';
import { MarloUser } from '../../classes/user/marlo-user';
import { SharedCart } from '../../classes/orders/shared-cart';
import { TrendingUsersMetric } from '../../constants/reports/trending-users-metric';
import { PerformanceSeries } from '../../services/team/performance-series';
import { GetLatestInformation } from '../actions/marlo.actions';
import { GetUserSuccess, IdentifyUser, LogoutSuccess } from '../actions/user.actions';
import { PartnerBusinessFacade } from '../facades/partner-business.facade';
import { RecommendedCartsFacade } from '../facades/recommended-carts.facade';
import { SharedCartsFacade } from '../facades/shared-carts.facade';
import { TrendingUsersFacade } from '../facades/trending-users.facade';
import { RecommendedCartsQuery } from '../queries/recommended-carts.query';
import { getLastSharedCartAdded } from '../selectors/shared-carts.selectors';

/**
 * The 7 is the `pk` that `arrive` gives the user; with another one `request` would find nothing.
 */
const BASE = 'https://api.test/api/v1/7/';
const REFUSED = { status: 400, statusText: 'Bad Request' };
const CART_LISTS = ['recommended-carts', 'shared-carts', 'shared-cart-signups', 'shared-cart-events'];

let store: Store;
let http: HttpTestingController;

/**
 * `expectOne` also takes the call off the waiting list, so asking for the same path again finds
 * only a newer call. It throws when none or several match.
 */
const request = (path: string, method = 'GET') => http.expectOne({ method, url: BASE + path });
/**
 * Matches by the start of the address, because the seconds at its end depend on when the last load
 * took place.
 */
const changesOf = (path: string) => http.expectOne(({ url }) => url.startsWith(`${BASE}${path}?since_date_timestamp=`));

function arrive(user: Partial<MarloUser> = {}): void {
  store.dispatch(new GetUserSuccess(new MarloUser({ pk: 7, partner_mlm: 'aubrel', ...user })));
  store.dispatch(new IdentifyUser());
}

beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  TestBed.configureTestingModule({ providers: [provideWholeStore()] });
  store = TestBed.inject(Store);
  http = TestBed.inject(HttpTestingController);
});
// Several tests fake the clock and leave it to this hook to give it back; the next test would
// otherwise begin in faked time.
afterEach(() => vi.useRealTimers());

it.each([
  [{ partner_mlm: 'aubrel' }, ['metrics', ...CART_LISTS]],
  [{ partner_mlm: 'pellun' }, ['metrics']],
  [{ partner_mlm: 'vq' }, ['kpi-current/']],
  [{ partner_mlm: 'sorvane' }, []],
  [{ partner_mlm: 'vessaline', has_recommended_cart_feature: true }, CART_LISTS],
])('the arrival of the user %o loads %j', (user, expected) => {
  arrive(user);
  // Takes all waiting calls and then keeps those for figures and carts, since an arrival may load
  // other things too. Both sides are sorted, as the order of the calls is not what is tested.
  const paths = http.match(() => true).map(sent => sent.request.url.replace(BASE, ''));
  expect(paths.filter(path => /metrics|kpi|cart/.test(path)).sort()).toEqual([...expected].sort());
});

it('the newest load of the metrics wins, and a failed one leaves them', async () => {
  const facade = TestBed.inject(PartnerBusinessFacade);
  arrive();
  // The first call is picked while it is still the only one, so that its cancellation can be seen
  // on it later.
  const first = request('metrics');
  void facade.loadPartnerBusinessMetrics();
  request('metrics').flush({ total_cycles: 4 });
  const failed = facade.loadPartnerBusinessMetrics();
  request('metrics').flush({}, REFUSED);
  // The second load cancelled the first, the refusal reached its own caller, and the 4 from the
  // second load is still there.
  expect([first.cancelled, (await failed).ok, (await now(facade.metrics$))?.total_cycles]).toEqual([true, false, 4]);
});

describe.each([
  ['aubrel', 'metrics', {}],
  ['vq', 'kpi-current/', []],
])('the figures of %s', (partner_mlm, path, answer) => {
  beforeEach(() => {
    // The clock is faked before the arrival, so that the wait for the next try is already under
    // the test's control.
    vi.useFakeTimers();
    arrive({ partner_mlm });
    request(path).flush({}, REFUSED);
  });

  it('are asked for again until they are in', () => {
    // The waits grow: the second call comes 5 seconds after the first refusal, the third 10
    // seconds after the next.
    vi.advanceTimersByTime(5_000);
    request(path).flush({}, REFUSED);
    vi.advanceTimersByTime(10_000);
    request(path).flush(answer);
    // This arrival loads once more, but the figures are already in, even if empty. Its refusal is
    // therefore not followed by another try within a minute.
    arrive({ partner_mlm });
    request(path).flush({}, REFUSED);
    vi.advanceTimersByTime(60_000);
    http.expectNone(BASE + path);
  });

  it('are not asked for again for the next user', () => {
    // The logout comes while a new try is still due. The next user has no figures, so any call in
    // the following minute would be a leftover of the first.
    store.dispatch(new LogoutSuccess());
    arrive({ partner_mlm: 'sorvane' });
    vi.advanceTimersByTime(60_000);
    http.expectNone(BASE + path);
  });
});

describe('carts', () => {
  let carts: RecommendedCartsFacade;
  let shared: SharedCartsFacade;
  let query: RecommendedCartsQuery;

  beforeEach(() => {
    carts = TestBed.inject(RecommendedCartsFacade);
    shared = TestBed.inject(SharedCartsFacade);
    query = TestBed.inject(RecommendedCartsQuery);
    arrive();
    // With the four lists of the arrival answered here, later calls to these addresses come from
    // the tests' own steps.
    request('recommended-carts').flush([{ id: 12, name: 'Starter' }, { id: 13 }]);
    request('shared-carts').flush([{ id: 5, contact_id: '' }]);
    request('shared-cart-signups').flush([{ id: 3, progress: 10 }]);
    request('shared-cart-events').flush([{ id: 1, shared_cart_signup_id: 3 }]);
  });

  it('are asked for in full until a rebuild, then by the seconds since that began', async () => {
    carts.loadLatestRecommendedCartsOrAll();
    request('recommended-carts').flush([]);
    // Only `Date` is faked, so promises and timers go on as usual. The rebuild begins at
    // 1700000000.9 seconds and is answered at 1700000009. The load after it asks from 1700000000,
    // the beginning cut to whole seconds, so changes made while the rebuild ran are not missed.
    vi.useFakeTimers({ now: 1_700_000_000_900, toFake: ['Date'] });
    void carts.refreshAllCarts();
    vi.setSystemTime(1_700_000_005_000);
    // As long as the rebuild has not been answered, a load still asks for the full list.
    carts.loadLatestRecommendedCartsOrAll();
    request('recommended-carts').flush([]);
    vi.setSystemTime(1_700_000_009_000);
    request('recommended-carts-refresh').flush([{ id: 12, name: 'Rebuilt' }]);
    carts.loadLatestRecommendedCartsOrAll();
    request('recommended-carts?since_date_timestamp=1700000000');
    expect(await now(query.selectRecommendedCarts$)).toMatchObject([{ name: 'Rebuilt' }]);
  });

  it('are asked for since their last load after the rebuild of one: others may have changed in between', () => {
    vi.useFakeTimers({ now: 1_700_000_000_000, toFake: ['Date'] });
    carts.loadLatestRecommendedCartsOrAll();
    request('recommended-carts').flush([]);
    // Ten minutes pass before the rebuild of cart 12, yet the next load asks from 1700000000, the
    // time of the last list, and not from 1700000600.
    vi.setSystemTime(1_700_000_600_000);
    void carts.refreshCart(12);
    request('recommended-cart-refresh/12').flush([{ id: 12, name: 'Rebuilt' }]);
    carts.loadLatestRecommendedCartsOrAll();
    request('recommended-carts?since_date_timestamp=1700000000');
  });

  it.each([
    ['brings no cart', undefined],
    ['fails', REFUSED],
  ])('stay when a rebuild %s, and can be rebuilt again', async (_, options) => {
    void carts.refreshCart(12);
    expect(await now(carts.refreshingCarts$)).toBe(true);
    // Without options this is a success with an empty list, otherwise a 400. Either way the flag
    // has to fall back and cart 12 keeps its old name.
    request('recommended-cart-refresh/12').flush([], options);
    expect(await now(carts.refreshingCarts$)).toBe(false);
    expect((await now(query.getRecommendedCartByID('12')))?.name).toBe('Starter');
  });

  it('are still rebuilding when a second rebuild has replaced the first', async () => {
    void carts.refreshAllCarts();
    const first = request('recommended-carts-refresh');
    void carts.refreshAllCarts();
    // The end of the cancelled rebuild must not clear the flag, because the second is still on its
    // way.
    expect([first.cancelled, await now(carts.refreshingCarts$)]).toEqual([true, true]);
  });

  it("bring a sign-up's new activity with its refresh", async () => {
    void shared.refreshSharedCartSignup('3');
    request('shared-cart-signups-refresh/3').flush({ id: 3, progress: 35 });
    // The refreshed sign-up leads to a load of the newest events. Sign-up 3 then has two, event 1
    // from the set-up and event 2 from here; event 9 belongs to sign-up 4.
    changesOf('shared-cart-events').flush([
      { id: 2, shared_cart_signup_id: 3 },
      { id: 9, shared_cart_signup_id: 4 },
    ]);
    expect(await now(query.getSharedCartSignupByID('3'))).toMatchObject({ progress: 35 });
    expect(await now(query.getSharedCartActivities('3'))).toHaveLength(2);
    expect(await now(shared.refreshingSharedCartSignups$)).toBe(false);
  });

  it('show their contact at once, and lose it when that is refused', async () => {
    void shared.updateSharedCartContact('5', 'ann');
    // Read before the PATCH is answered, so the entry can only come from the change made ahead in
    // the store.
    expect(await now(query.getSharedCartSignupsForContact('ann'))).toHaveLength(1);
    request('shared-carts/5', 'PATCH').flush({}, REFUSED);
    expect(await now(query.getSharedCartSignupsForContact('ann'))).toEqual([]);
  });

  it('get their contact although they were not loaded yet', async () => {
    // Cart 6 is not in the list from the set-up. The PATCH goes out all the same, with only the id
    // and the contact, and the load of changes after its empty answer brings the cart itself.
    void shared.updateSharedCartContact('6', 'ann');
    const save = request('shared-carts/6', 'PATCH');
    expect(save.request.body).toEqual({ id: '6', contact_id: 'ann' });
    save.flush(null);
    changesOf('shared-carts').flush([{ id: 6, contact_id: 'ann' }]);
    expect(await now(store.select(getLastSharedCartAdded))).toMatchObject({ id: 6, contact_id: 'ann' });
  });

  it('tell where they were shared', () => {
    carts.trackRecommendedCartShared(new SharedCart({ id: '5' }), 'mobile');
    expect(request('shared-content', 'POST').request.body).toEqual({
      content_type: 'shared_cart_content',
      shared_cart_content_id: '5',
      platform: 'mobile',
    });
  });
});

describe("the team's figures", () => {
  // The three metrics differ, 1, 2 and 3, so a value that is read tells which metric it came from.
  const row = (user_id: number, ppi = 1) => ({
    id: `w${user_id}`,
    user_id,
    week_start: '2024-11-04',
    week_end: '2024-11-10',
    ppi,
    pet_ppi: 2,
    full_team_ppi: 3,
  });
  const valueOf = async (series$: Observable<PerformanceSeries>) => (await now(series$))[1].series[0]?.value;
  let facade: TrendingUsersFacade;

  beforeEach(() => {
    facade = TestBed.inject(TrendingUsersFacade);
    arrive();
    vi.useFakeTimers();
    store.dispatch(new GetLatestInformation());
    vi.advanceTimersByTime(1);
    // A count of 1001 makes the store ask for pages 2 and 3 as well. Page 3 is answered before
    // page 2, and the rows of both have to arrive.
    request('team_trending_users_paginated').flush({ count: 1001, results: [row(7)] });
    request('team_trending_users_paginated?page=3').flush({ count: 1001, results: [row(9)] });
    request('team_trending_users_paginated?page=2').flush({ count: 1001, results: [row(8)] });
  });

  it('follow the selected metric, unless a screen names its own', async () => {
    const values = () =>
      Promise.all(
        [
          facade.getTrendingUsersPerformance$,
          facade.getTrendingUsersPerformanceByUserId$(8),
          facade.getTrendingUsersPerformanceByUserId$(9, TrendingUsersMetric.PPI),
          facade.getTrendingUsersPerformanceByUserId$('8'),
        ].map(valueOf),
      );
    // At first the user's own series shows the pet PPI, 2, and that of user 8 the PPI, 1. After
    // the choice below both show 3, while the reader that names PPI stays at 1. The string '8'
    // finds no row, as the ids are numbers.
    expect(await values()).toEqual([2, 1, 1, undefined]);
    facade.setSelectedGraphType(TrendingUsersMetric.FULL_TEAM_PPI);
    expect(await values()).toEqual([3, 3, 1, undefined]);
  });

  // The changes come as a bare array or inside `results`; both replace the 1 of user 8 with 40.
  it.each([[[row(8, 40)]], [{ results: [row(8, 40)] }]])('take changes in either form', async answer => {
    facade.loadLatestTrendingUsersOrAll();
    changesOf('team_trending_users').flush(answer);
    expect(await valueOf(facade.getTrendingUsersPerformanceByUserId$(8))).toBe(40);
  });
});
