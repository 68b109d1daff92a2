import { Directive, OnInit, computed, inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import {
  NEVER,
  Subject,
  combineLatest,
  delay,
  distinctUntilChanged,
  filter,
  first,
  interval,
  map,
  of,
  startWith,
  switchMap,
  take,
  takeUntil,
  timer,
} from 'rxjs';
import { MarloUser } from '../../classes/user/marlo-user';
import { UtilsService } from '../../services/common/utils.service';
import { BackgroundFetchService } from '../../services/platform/background-fetch.service';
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
import { ShownPageBase } from '../common/shown-page.base';
import { toSupportChatUser } from './support-chat-user';

export const GET_LATEST_INFORMATION_INTERVAL = 5 * 60 * 1000;

/** The first screen is drawn before its data are refreshed. */
const FIRST_REFRESH_DELAY_MS = 1000;

/** Whatever a slow back office or network still owes the first screen by then follows later. */
export const FIRST_LOADS_PATIENCE_MS = 10_000;

/** In a browser, saving starts this long after the stored state is back. */
const RESUME_SAVE_DELAY_MS = 20_000;

const BACKGROUND_FETCH_MINUTES = 15;

/** The life of the signed-in app: when data are refreshed, and when the state is saved. */
@Directive()
export abstract class HomeBaseComponent extends ShownPageBase implements OnInit {
  protected readonly marloFacade = inject(MarloFacade);
  private readonly userFacade = inject(UserFacade);
  private readonly storageSyncFacade = inject(StorageSyncFacade);
  private readonly tasksFacade = inject(TasksFacade);
  private readonly contactsFacade = inject(ContactsFacade);
  private readonly partnerOrdersFacade = inject(PartnerOrdersFacade);
  private readonly utilsService = inject(UtilsService);
  private readonly platform = inject(PlatformService);
  private readonly backgroundFetch = inject(BackgroundFetchService);
  private readonly push = inject(PushService);
  private readonly supportChat = inject(SupportChatService);

  readonly marloUser$ = this.userFacade.marloUser$;
  readonly marloUser = toSignal(this.marloUser$);
  readonly mlm = computed(() => this.marloUser()?.getPartnerMLM());

  /** A firm without a back office has no orders to wait for. */
  private readonly ordersLoaded$ = this.marloUser$.pipe(
    switchMap(user =>
      user?.getPartnerMLM().integration ? this.partnerOrdersFacade.partnerOrdersWithTasksLoaded$ : of(!!user),
    ),
  );

  /** Everything that the first screen shows is in, or has kept a known user waiting long enough. */
  private readonly initialInformationLoaded$ = combineLatest([
    this.marloUser$.pipe(map(Boolean), distinctUntilChanged()),
    this.tasksFacade.tasksLoaded$,
    this.contactsFacade.contactsWithTasksLoaded$,
    this.ordersLoaded$,
  ]).pipe(
    switchMap(conditions => {
      const patience$ = conditions[0] ? timer(FIRST_LOADS_PATIENCE_MS).pipe(map(() => true)) : NEVER;
      return conditions.every(Boolean) ? of(true) : patience$.pipe(startWith(false));
    }),
    distinctUntilChanged(),
  );
  readonly initialInformationLoaded = toSignal(this.initialInformationLoaded$);

  private readonly backgroundTimeout$ = new Subject<string>();
  private isStarted = false;
  private lastInfoRetrieve?: number;
  /** Whom the support chat knows. This page outlives a sign-in by another user's link. */
  private supportChatUserPk?: MarloUser['pk'];

  constructor() {
    super();
    // what was asked for without a network has not come
    inject(NetworkService)
      .connect$.pipe(takeUntilDestroyed())
      .subscribe(() => {
        this.lastInfoRetrieve = undefined;
        if (this.isStarted) {
          this.getLatestInformation();
        }
      });
  }

  ngOnInit(): void {
    this.intializeBackgroundFetch();
    // Ionic tells of the first entering only once the page is drawn
    this.start();
  }

  ionViewWillEnter(): void {
    if (!this.isStarted) {
      this.start();
    }
  }

  override ionViewWillLeave(): void {
    super.ionViewWillLeave();
    this.isStarted = false;
  }

  /** Refreshes the data, unless that happened a moment ago. */
  getLatestInformation(): void {
    if (!this.marloUser()?.pk) {
      return;
    }
    const wholeMinutes = Math.floor((Date.now() - (this.lastInfoRetrieve ?? 0)) / 60_000);
    // below 0 the phone's clock has been set back
    if (wholeMinutes > 5 || wholeMinutes < 0) {
      this.lastInfoRetrieve = Date.now();
      this.marloFacade.getLatestInformation();
    }
  }

  async initializeIntercom(user: MarloUser): Promise<void> {
    const followsAnother = this.supportChatUserPk !== undefined;
    this.supportChatUserPk = user.pk;
    if (followsAnother) {
      await this.supportChat.logout();
    }
    await this.supportChat.register(String(user.pk), toSupportChatUser(user));
    if (user.push_notification_status === 'push_subscribed') {
      await this.supportChat.registerForPush();
    }
  }

  setOneSignalUser(user: MarloUser): void {
    void this.push.identify(String(user.pk), user.getEmail());
  }

  intializeBackgroundFetch(): void {
    void this.backgroundFetch.configure(BACKGROUND_FETCH_MINUTES, {
      onEvent: taskId => this.refreshInBackground(taskId),
      onTimeout: taskId => {
        console.log(`[BackgroundFetch] TIMEOUT: ${taskId}`);
        this.backgroundTimeout$.next(taskId);
        this.storageSyncFacade.manualSaveState();
        this.backgroundFetch.finish(taskId);
      },
    });
  }

  protected abstract disableGuardLoader(): void;

  private start(): void {
    this.isStarted = true;
    this.storageSyncFacade.pauseSave();
    this.followUser();
    this.followPlatform();
    this.followFirstLoads();
    interval(GET_LATEST_INFORMATION_INTERVAL)
      .pipe(this.untilLeft())
      .subscribe(() => this.getLatestInformation());
  }

  private followUser(): void {
    this.marloFacade.hydrated$
      .pipe(
        first(hydrated => hydrated),
        switchMap(() => {
          this.resumeSavingInBrowser();
          return this.marloUser$;
        }),
        filter(user => !!user),
        this.untilLeft(),
      )
      .subscribe(user => this.welcome(user));
  }

  /** Runs again whenever the user's record changes. */
  private welcome(user: MarloUser): void {
    // the firm's figures and carts are loaded upon this, too (firm-loads.ts)
    this.userFacade.identifyUser();
    this.utilsService.activateMLMTheme(user.getPartnerMLM());
    if (user.pk !== this.supportChatUserPk) {
      void this.initializeIntercom(user);
    }
    this.setOneSignalUser(user);
  }

  private followPlatform(): void {
    this.platform.resume$.pipe(this.untilLeft()).subscribe(() => {
      this.storageSyncFacade.pauseSave();
      this.resumeSavingInBrowser();
      this.userFacade.refreshUser();
      this.getLatestInformation();
    });
    this.platform.pause$.pipe(this.untilLeft()).subscribe(() => this.storageSyncFacade.manualSaveState());
  }

  private followFirstLoads(): void {
    this.initialInformationLoaded$
      .pipe(
        switchMap(isLoaded => {
          if (!isLoaded) {
            // also after a sign-in by a link: the last refresh was another user's
            this.lastInfoRetrieve = undefined;
            return [];
          }
          this.disableGuardLoader();
          // a refresh would begin the load of the tasks anew
          return this.tasksFacade.tasksLoaded$.pipe(first(Boolean), delay(FIRST_REFRESH_DELAY_MS));
        }),
        this.untilLeft(),
      )
      .subscribe(() => this.getLatestInformation());
  }

  private refreshInBackground(taskId: string): void {
    this.storageSyncFacade.resumeSave();
    console.log(`[BackgroundFetch] event received: ${taskId}`);
    combineLatest([
      this.contactsFacade.loadLatestContactsSuccess$,
      this.tasksFacade.loadLatestTasksSuccess$,
      this.partnerOrdersFacade.loadLatestPartnerOrdersSuccess$,
    ])
      .pipe(take(1), takeUntil(this.backgroundTimeout$.pipe(filter(id => id === taskId))), this.untilLeft())
      .subscribe(() => {
        // the pause would drop the last load, whose save still waits for the one before
        this.storageSyncFacade.manualSaveState();
        this.storageSyncFacade.pauseSave();
        this.backgroundFetch.finish(taskId);
      });
    this.marloFacade.getLatestBackgroundInformation();
  }

  /** Phones save when the app goes to the background; a browser may be closed at any time. */
  private resumeSavingInBrowser(): void {
    if (!this.platform.isNative) {
      console.log('Resuming saving state');
      timer(RESUME_SAVE_DELAY_MS)
        .pipe(this.untilLeft())
        .subscribe(() => this.storageSyncFacade.resumeSave());
    }
  }
}
