/*
 * Drives the home page's base class through a bare subclass, with the stores, the platform, the
 * network, push, support chat and background fetch replaced by fakes. Each test calls setUp, which
 * builds the fakes, then creates and enters the page, and hands back the subjects and spies. The
 * tests emit on those subjects or move a fake clock forward, and read the outcome from call
 * counts. These counts include what setUp itself has set off, such as the pause of saving at the
 * start.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { BehaviorSubject, Subject, of } from 'rxjs';
import { MarloUser } from '../../classes/user/marlo-user';
import { BackgroundFetchHandlers, BackgroundFetchService } from '../../services/platform/background-fetch.service';
import { NetworkService } from '../../services/platform/network.service';
import { PlatformService } from '../../services/platform/platform.service';
import { PushService } from '../../services/platform/push.service';
import { SupportChatService } from '../../services/platform/support-chat.service';
import { ContactsFacade } from '../../store/facades/contacts.facade';
import { MarloFacade } from '../../store/facades/marlo.facade';
import { PartnerOrdersFacade } from '../../store/facades/partner-orders.facade';
import { StorageSyncFacade } from '../../store/facades/storage-sync.facade';
import { TasksFacade } from '../../store/facades/tasks.facade';
import { UserFacade } from '../../store/facades/user.facade';
import { FIRST_LOADS_PATIENCE_MS, HomeBaseComponent } from './home.base';

const MINUTE = 60_000;

@Component({ template: '' })
class Host extends HomeBaseComponent {
  /**
   * The base class calls this only after it has been started, so a field that is assigned after
   * the base constructor is early enough.
   */
  readonly disableGuardLoader = vi.fn();
}

/**
 * The given values are spread last and win over the defaults. The default firm has to be one with
 * a back office, or the tests about missing orders would have nothing to wait for.
 */
const userOf = (values: Partial<MarloUser> = {}) =>
  new MarloUser({ pk: 1, email: 'maya@aubrel.example', partner_mlm: 'aubrel', ...values });

/**
 * An explicit null stays null, since a default value replaces only undefined: that is how a test
 * begins without a user.
 */
function setUp(user: MarloUser | null = userOf(), hasOrders = true) {
  const user$ = new BehaviorSubject(user);
  // Shared by the tasks, contacts and orders, so a single emission reports all three loads as
  // done. It holds no first value, so a background fetch waits until a test emits.
  const loaded$ = new Subject<[]>();
  // Being native keeps the page from starting the browser's timer that resumes saving.
  const platform = { isNative: true, pause$: new Subject<void>(), resume$: new Subject<void>() };
  const connect$ = new Subject<boolean>();
  const marlo = { hydrated$: of(true), getLatestInformation: vi.fn(), getLatestBackgroundInformation: vi.fn() };
  const users = { marloUser$: user$, identifyUser: vi.fn(), refreshUser: vi.fn() };
  const storage = { pauseSave: vi.fn(), resumeSave: vi.fn(), manualSaveState: vi.fn() };
  const chat = { register: vi.fn(), registerForPush: vi.fn(), logout: vi.fn() };
  const push = { identify: vi.fn() };
  const background = {
    configure: vi.fn<(minutes: number, handlers: BackgroundFetchHandlers) => void>(),
    finish: vi.fn(),
  };
  TestBed.configureTestingModule({
    providers: [
      { provide: PlatformService, useValue: platform },
      { provide: NetworkService, useValue: { connect$ } },
      { provide: MarloFacade, useValue: marlo },
      { provide: UserFacade, useValue: users },
      { provide: StorageSyncFacade, useValue: storage },
      { provide: SupportChatService, useValue: chat },
      { provide: PushService, useValue: push },
      { provide: BackgroundFetchService, useValue: background },
      { provide: TasksFacade, useValue: { tasksLoaded$: of(true), loadLatestTasksSuccess$: loaded$ } },
      {
        provide: ContactsFacade,
        useValue: { contactsWithTasksLoaded$: of(true), loadLatestContactsSuccess$: loaded$ },
      },
      {
        provide: PartnerOrdersFacade,
        useValue: {
          partnerOrdersWithTasksLoaded$: of(hasOrders),
          loadLatestPartnerOrdersSuccess$: loaded$,
        },
      },
    ],
  });
  const host = TestBed.createComponent(Host).componentInstance;
  // The hooks are called by hand in the order of a first visit. ngOnInit already starts the page,
  // so the entering that follows must change nothing; otherwise each subscription would exist
  // twice and the counts below would double.
  host.ngOnInit();
  host.ionViewWillEnter();
  return { host, user$, loaded$, connect$, platform, marlo, users, storage, chat, push, background };
}

describe('HomeBaseComponent', () => {
  beforeEach(() => {
    // The clock must be faked before setUp, because entering the page already creates its timers.
    vi.useFakeTimers();
    vi.spyOn(console, 'log').mockReturnValue();
  });
  afterEach(() => vi.useRealTimers());

  // The first refresh comes at 1 second. The resume at 3 minutes finds 2 whole minutes gone and
  // the interval at 5 minutes finds 4, so neither refreshes the data, though the resume does
  // refresh the user. The interval at 10 minutes finds 9, which is more than 5.
  it('refreshes after the first loads, and then when more than five whole minutes have passed', () => {
    const { marlo, platform, users } = setUp();
    vi.advanceTimersByTime(3 * MINUTE);
    platform.resume$.next();
    expect(users.refreshUser).toHaveBeenCalledTimes(1);
    vi.advanceTimersByTime(6 * MINUTE);
    expect(marlo.getLatestInformation).toHaveBeenCalledTimes(1);
    vi.advanceTimersByTime(MINUTE);
    expect(marlo.getLatestInformation).toHaveBeenCalledTimes(2);
  });

  it('refreshes also after the phone’s clock has been set back', () => {
    const { marlo, platform } = setUp();
    vi.advanceTimersByTime(MINUTE);
    // This moves the date without firing timers. The last refresh now lies about 179 minutes in
    // the future, and the negative difference has to count as out of date, or nothing would be
    // refreshed for three hours.
    vi.setSystemTime(Date.now() - 180 * MINUTE);
    platform.resume$.next();
    expect(marlo.getLatestInformation).toHaveBeenCalledTimes(2);
  });

  it('refreshes when the network is back, also if it was lost while this page had made way for another', () => {
    const { host, connect$, marlo } = setUp();
    vi.advanceTimersByTime(MINUTE);
    connect$.next(true);
    expect(marlo.getLatestInformation).toHaveBeenCalledTimes(2);

    // While the page is left, a connection only clears the time of the last refresh. That is why
    // the third refresh comes 1 second after entering, although the second was just a minute ago.
    host.ionViewWillLeave();
    connect$.next(true);
    expect(marlo.getLatestInformation).toHaveBeenCalledTimes(2);
    host.ionViewWillEnter();
    vi.advanceTimersByTime(MINUTE);
    expect(marlo.getLatestInformation).toHaveBeenCalledTimes(3);
  });

  it('waits for no orders of a firm without a back office, also where the user arrives late', () => {
    const { host, user$ } = setUp(null, false);
    // This firm has a back office, whose orders are reported as not loaded, so the page keeps
    // waiting. The next user's firm has none, which completes the first loads at once, without any
    // time passing.
    user$.next(userOf());
    expect(host.disableGuardLoader).not.toHaveBeenCalled();
    user$.next(userOf({ partner_mlm: 'vessaline' }));
    expect(host.disableGuardLoader).toHaveBeenCalled();
  });

  it('goes on without the orders that a back office owes', () => {
    const { host, marlo } = setUp(userOf(), false);
    vi.advanceTimersByTime(FIRST_LOADS_PATIENCE_MS - 1);
    expect(host.disableGuardLoader).not.toHaveBeenCalled();
    // The patience ends after 1 more millisecond and the refresh follows 1 second later, so 2000
    // covers both.
    vi.advanceTimersByTime(2000);
    expect(host.disableGuardLoader).toHaveBeenCalledTimes(1);
    expect(marlo.getLatestInformation).toHaveBeenCalledTimes(1);
  });

  it('rests while it is left, and works once, not twice, when it is entered again', () => {
    const { host, marlo, platform, storage, background } = setUp();
    // Leaving before the first second is over also cancels the first refresh, so the count is
    // still 0 after 20 minutes.
    host.ionViewWillLeave();
    vi.advanceTimersByTime(20 * MINUTE);
    platform.pause$.next();
    expect(marlo.getLatestInformation).not.toHaveBeenCalled();

    host.ionViewWillEnter();
    vi.advanceTimersByTime(MINUTE);
    platform.pause$.next();
    expect(marlo.getLatestInformation).toHaveBeenCalledTimes(1);
    expect(storage.manualSaveState).toHaveBeenCalledTimes(1);
    // Background fetch is set up in ngOnInit alone, not at each entering.
    expect(background.configure).toHaveBeenCalledTimes(1);
  });

  it('tells push of every change of the user, and the support chat of every new user', async () => {
    const { user$, chat, push } = setUp(userOf({ locale: 'fr_CA' }));
    user$.next(userOf({ email_override: 'new@aubrel.example' }));
    expect(push.identify).toHaveBeenLastCalledWith('1', 'new@aubrel.example');
    // The match covers the whole list of calls, so it also proves that the changed e-mail address
    // caused no second registration: the chat goes by the user's pk, push by every change.
    expect(chat.register.mock.calls).toMatchObject([['1', { language_override: 'fr' }]]);

    user$.next(userOf({ pk: 2, push_notification_status: 'push_subscribed' }));
    // The logout is awaited before the new user is registered, so the pending promises must run
    // before the chat's calls can be checked.
    await vi.advanceTimersByTimeAsync(0);
    expect(chat.logout).toHaveBeenCalledTimes(1);
    expect(chat.register).toHaveBeenLastCalledWith('2', expect.objectContaining({ language_override: 'en' }));
    expect(chat.registerForPush).toHaveBeenCalledTimes(1);
  });

  it('waits no longer for the loads of a background fetch whose time has run out', () => {
    const { background, loaded$, storage } = setUp();
    const [, handlers] = background.configure.mock.calls[0];
    // Starting the page has already paused saving once. That call is forgotten here, so that the
    // last expectation sees only what the fetch does.
    storage.pauseSave.mockClear();
    handlers.onEvent('fetch');
    handlers.onTimeout('fetch');
    // Without the timeout's signal this emission would complete the wait, and the task would be
    // saved and finished a second time.
    loaded$.next([]);
    expect(background.finish).toHaveBeenCalledTimes(1);
    expect(storage.manualSaveState).toHaveBeenCalledTimes(1);
    expect(storage.pauseSave).not.toHaveBeenCalled();
  });
});
