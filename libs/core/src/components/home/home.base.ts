import { DestroyRef, Directive, OnInit, computed, inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { combineLatest, distinctUntilChanged, filter, first, interval, map, switchMap, timer } from 'rxjs';
import { MarloUser } from '../../classes/marlo-user';
import { PlatformService } from '../../services/platform/platform.service';
import { UtilsService } from '../../services/common/utils.service';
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

  /** Everything that the first screen shows is in. */
  private readonly initialInformationLoaded$ = combineLatest([
    this.userFacade.marloUser$,
    this.tasksFacade.tasksLoaded$,
    this.contactsFacade.contactsWithTasksLoaded$,
    this.partnerOrdersFacade.partnerOrdersWithTasksLoaded$,
  ]).pipe(
    map(([user, hasTasks, hasContacts, hasOrders]) => {
      // a firm without a back office has no orders to wait for
      return !!user && hasTasks && hasContacts && (hasOrders || !user.getPartnerMLM().integration);
    }),
    distinctUntilChanged(),
  );
  readonly initialInformationLoaded = toSignal(this.initialInformationLoaded$);

  /** The first refresh has been asked for. */
  private initialLoaded = false;
  private lastInfoRetrieve?: number;

  ngOnInit(): void {
    this.storageSyncFacade.pauseSave();
    this.initialInformationLoaded$.pipe(takeUntilDestroyed(this.destroyRef)).subscribe(isLoaded => {
      if (isLoaded) {
        this.onInitialInformationLoaded();
      } else {
        // this page outlives a sign-in by a link, after which nothing is there yet
        this.initialLoaded = false;
        this.lastInfoRetrieve = undefined;
      }
    });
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
      this.resumeSavingInBrowser();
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
    if (!this.initialLoaded) {
      this.initialLoaded = true;
      timer(FIRST_REFRESH_DELAY_MS)
        .pipe(takeUntilDestroyed(this.destroyRef))
        .subscribe(() => this.getLatestInformation());
    }
  }

  /** Phones save when the app goes to the background; a browser may be closed at any time. */
  private resumeSavingInBrowser(): void {
    if (!this.platform.isNative) {
      console.log('Resuming saving state');
      timer(RESUME_SAVE_DELAY_MS)
        .pipe(takeUntilDestroyed(this.destroyRef))
        .subscribe(() => this.storageSyncFacade.resumeSave());
    }
  }
}
