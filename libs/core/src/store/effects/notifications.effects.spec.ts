/*
 * Tests polling and the marking of notifications on the real reducer, with fake timers and a fake
 * back end. Each test starts after the first poll has brought three notifications, of which only
 * the third is seen and viewed. The tests then advance the clock or dispatch marks, and compare
 * the store with what was sent and answered.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { Store, provideStore } from '@ngrx/store';
import { MarloUser } from '../../classes/user/marlo-user';
import { NotificationViewed, SetSeenNotifications } from '../actions/notifications.actions';
import { GetUserSuccess, LogoutSuccess } from '../actions/user.actions';
import { NotificationsFacade } from '../facades/notifications.facade';
import { notificationsReducer } from '../reducers/notifications.reducer';
import { userReducer } from '../reducers/user.reducer';
import {
  getSeenNotifications,
  getUnviewedNotifications,
  selectAllNotifications,
} from '../selectors/notifications.selectors';
import { NotificationEffects, POLL_INTERVAL_MS } from './notifications.effects';

const URL = 'https://api.test/api/v1/7/user-notifications';

describe('the notifications', () => {
  let store: Store;
  let http: HttpTestingController;

  const stored = () => store.selectSignal(selectAllNotifications)();
  // Both numbers count what is still open: with 1 and 2 new and 3 done, they start at [2, 2].
  const counts = () => [
    store.selectSignal(getSeenNotifications)().length,
    store.selectSignal(getUnviewedNotifications)().length,
  ];

  beforeEach(() => {
    // This clock gives the date of the first load: 5,000,000 milliseconds become the 5000 seconds
    // in the later addresses.
    vi.useFakeTimers({ now: 5_000_000 });
    TestBed.configureTestingModule({
      providers: [
        provideStore({ notifications: notificationsReducer, user: userReducer }),
        provideEffects(NotificationEffects),
      ],
    });
    store = TestBed.inject(Store);
    http = TestBed.inject(HttpTestingController);
    store.dispatch(new GetUserSuccess(new MarloUser({ pk: 7 })));
    TestBed.inject(NotificationsFacade).pollNotifications();
    // The first tick is due at once but still runs on a timer, which stands still until the clock
    // is advanced.
    vi.advanceTimersByTime(0);
    http.expectOne(URL).flush([{ id: 1 }, { id: 2 }, { id: 3, seen: true, viewed: true }]);
  });

  // The fake clock would otherwise stay on for later tests.
  afterEach(() => vi.useRealTimers());

  it('are asked for again and again, each time for what is new, until the user signs out', () => {
    vi.advanceTimersByTime(POLL_INTERVAL_MS);
    // A failed poll must not move the date: the next one asks from 5000 again, so that nothing is
    // missed.
    http.expectOne(`${URL}?since_date_timestamp=5000`).flush(null, { status: 500, statusText: 'Server Error' });
    vi.advanceTimersByTime(POLL_INTERVAL_MS);
    // Notification 4 is added, while 1 is replaced in its place.
    http.expectOne(`${URL}?since_date_timestamp=5000`).flush([{ id: 4 }, { id: 1, title: 'New' }]);
    expect(stored().map(({ id, title }) => [id, title])).toEqual([
      [1, 'New'],
      [2, undefined],
      [3, undefined],
      [4, undefined],
    ]);

    store.dispatch(new LogoutSuccess());
    vi.advanceTimersByTime(3 * POLL_INTERVAL_MS);
    http.verify();
  });

  it('count as seen at once, and stay open ones when the answer is late', () => {
    expect(counts()).toEqual([2, 2]);
    store.dispatch(new SetSeenNotifications([1, 2, 3]));
    // The first count drops before the back end has answered; being seen does not make a
    // notification viewed.
    expect(counts()).toEqual([0, 2]);
    const bulk = http.expectOne(`${URL}/bulk`);
    expect(bulk.request.body).toEqual({ seen_ids: [1, 2, 3] });

    // Viewed while the bulk request is open. Its answer below still says viewed false for 1, and
    // must not undo this.
    store.dispatch(new NotificationViewed(stored()[0]));
    bulk.flush([
      { id: 1, seen: true, viewed: false },
      { id: 2, seen: true, viewed: false },
    ]);
    expect(counts()).toEqual([0, 1]);
    const viewed = http.expectOne({ method: 'PATCH', url: `${URL}/1` });
    expect(viewed.request.body).toEqual({ id: 1, viewed: true });
    viewed.flush({ ...stored()[0], viewed: true });
    expect(counts()).toEqual([0, 1]);
  });

  it('tell of what was done from an old copy, and nothing else that the copy says', () => {
    // Taken before the marks, so this copy knows nothing of seen or viewed. The request must carry
    // neither, only the id and actioned.
    const old = stored()[0];
    store.dispatch(new SetSeenNotifications([1]));
    http.expectOne(`${URL}/bulk`).flush([{ id: 1, seen: true, viewed: true }]);
    void TestBed.inject(NotificationsFacade).actionNotification(old);
    const save = http.expectOne({ method: 'PATCH', url: `${URL}/1` });
    expect(save.request.body).toEqual({ id: 1, actioned: true });
  });

  it('stay the very same records where marking them changes nothing', () => {
    const seenBefore = stored()[2];
    store.dispatch(new SetSeenNotifications([1, 2, 3]));
    // The answer leaves out 2, which counts as seen all the same, and repeats 3 as an equal copy.
    http.expectOne(`${URL}/bulk`).flush([{ id: 1, seen: true, title: 'New' }, { ...seenBefore }]);
    expect([counts()[0], stored()[0].title]).toEqual([0, 'New']);
    // Compares identity, not content: the copy in the answer must not replace the stored record.
    expect(stored()[2]).toBe(seenBefore);
  });

  it('are unseen again when the back end refuses', () => {
    store.dispatch(new SetSeenNotifications([1, 2, 3]));
    http.expectOne(`${URL}/bulk`).flush(null, { status: 500, statusText: 'Server Error' });
    // Back to 2 and not 3, since notification 3 had been seen before and keeps its mark.
    expect(counts()).toEqual([2, 2]);
  });
});
