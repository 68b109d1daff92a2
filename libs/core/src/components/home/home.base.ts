import { DestroyRef, Directive, OnInit, computed, effect, inject, signal, untracked } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { filter, first, interval, switchMap, timer } from 'rxjs';
import { MarloUser } from '../../classes/marlo-user';
import { PlatformService } from '../../services/platform/platform.service';
import { UtilsService } from '../../services/utils.service';
import { ContactsFacade } from '../../store/facades/contacts.facade';
import { MarloFacade } from '../../store/facades/marlo.facade';
import { PartnerOrdersFacade } from '../../store/facades/partner-orders.facade';
import { StorageSyncFacade } from '../../store/facades/storage-sync.facade';
import { TasksFacade } from '../../store/facades/tasks.facade';
import { UserFacade } from '../../store/facades/user.facade';

export const GET_LATEST_INFORMATION_INTERVAL = 5 * 60 * 1000;

/** The first screen is drawn before its data are refreshed. */
const FIRST_REFRESH_DELAY_MS = 1000;

/** In a browser, saving starts this long after the stored state is back. */
const RESUME_SAVE_DELAY_MS = 20_000;

/** The foreground life of the signed-in app: when data are refreshed, and when the state is saved. */
@Directive()
export abstract class HomeBaseComponent implements OnInit {
  protected readonly marloFacade = inject(MarloFacade);
  private readonly userFacade = inject(UserFacade);
  private readonly storageSyncFacade = inject(StorageSyncFacade);
  private readonly tasksFacade = inject(TasksFacade);
  private readonly contactsFacade = inject(ContactsFacade);
  private readonly partnerOrdersFacade = inject(PartnerOrdersFacade);
  private readonly utilsService = inject(UtilsService);
  private readonly platform = inject(PlatformService);
  private readonly destroyRef = inject(DestroyRef);

  readonly marloUser = toSignal(this.userFacade.marloUser$);
  readonly mlm = computed(() => this.marloUser()?.getPartnerMLM());

  private readonly tasksLoaded = toSignal(this.tasksFacade.tasksLoaded$);
  private readonly contactsWithTasksLoaded = toSignal(this.contactsFacade.contactsWithTasksLoaded$);
  private readonly partnerOrdersWithTasksLoaded = toSignal(this.partnerOrdersFacade.partnerOrdersWithTasksLoaded$);
  /** A firm without a back office has no orders to wait for. */
  private readonly ordersLoaded = computed(() => !this.mlm()?.integration || this.partnerOrdersWithTasksLoaded());

  /** Everything that the first screen shows is in. */
  readonly initialInformationLoaded = computed(
    () => !!(this.marloUser() && this.tasksLoaded() && this.contactsWithTasksLoaded() && this.ordersLoaded()),
  );

  private readonly initialLoaded = signal(false);
  private lastInfoRetrieve?: number;

  constructor() {
    effect(() => {
      if (this.initialInformationLoaded()) {
        untracked(() => this.onInitialInformationLoaded());
      }
    });
  }

  ngOnInit(): void {
    this.storageSyncFacade.pauseSave();
    this.marloFacade.hydrated$
      .pipe(
        first(hydrated => hydrated),
        switchMap(() => {
          this.resumeSavingInBrowser();
          return this.userFacade.marloUser$;
        }),
        filter(user => !!user),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe(user => this.welcome(user));

    this.platform.resume$.pipe(takeUntilDestroyed(this.destroyRef)).subscribe(() => {
      this.storageSyncFacade.pauseSave();
      this.userFacade.refreshUser();
      this.getLatestInformation();
    });
    this.platform.pause$
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe(() => this.storageSyncFacade.manualSaveState());
    interval(GET_LATEST_INFORMATION_INTERVAL)
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe(() => this.getLatestInformation());
  }

  /** Refreshes the data, unless that happened a moment ago. */
  getLatestInformation(): void {
    if (!this.marloUser()?.pk) {
      return;
    }
    const wholeMinutes = Math.floor((Date.now() - (this.lastInfoRetrieve ?? 0)) / 60_000);
    if (wholeMinutes > 5) {
      this.lastInfoRetrieve = Date.now();
      this.marloFacade.getLatestInformation();
    }
  }

  protected abstract disableGuardLoader(): void;

  /** Runs again whenever the user's record changes. */
  protected welcome(user: MarloUser): void {
    this.userFacade.identifyUser();
    this.utilsService.activateMLMTheme(user.getPartnerMLM());
  }

  private onInitialInformationLoaded(): void {
    this.disableGuardLoader();
    if (!this.initialLoaded()) {
      this.initialLoaded.set(true);
      timer(FIRST_REFRESH_DELAY_MS)
        .pipe(takeUntilDestroyed(this.destroyRef))
        .subscribe(() => this.getLatestInformation());
    }
  }

  /** Phones save when the app goes to the background; a browser may be closed at any time. */
  private resumeSavingInBrowser(): void {
    if (!this.platform.isIOS && !this.platform.isAndroid) {
      console.log('Resuming saving state');
      timer(RESUME_SAVE_DELAY_MS)
        .pipe(takeUntilDestroyed(this.destroyRef))
        .subscribe(() => this.storageSyncFacade.resumeSave());
    }
  }
}
