/*
 * Presents the selected centre with its sponsor, bonus deadlines and sync time, and passes a
 * change of centre up to its parent. The deadlines, the bonus state and the refresh permission are
 * derived from businessMetrics, so a new selection updates them together. The component keeps no
 * selection of its own: updateBusinessCentre() emits an id, and the new metrics come back through
 * the input.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, output } from '@angular/core';
import { Router } from '@angular/router';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { PartnerBusinessMetrics } from '@marlo/core/classes/reports/partner-business-metrics';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { TodayService } from '@marlo/core/services/common/today.service';
import { TasksQuery } from '@marlo/core/store/queries/tasks.query';
import { dayjs, formatDay, hasEnded } from '@marlo/core/utils/dates';
import { follow } from '@marlo/core/utils/follow';
import { AvatarComponent } from '../../common/avatar/avatar.component';
import { BusinessRefreshLinkComponent } from '../business-refresh-link/business-refresh-link.component';

/**
 * Compared with whole minutes, as dayjs cuts off the fraction: 4 minutes 59 seconds count as 4 and
 * are too few, 5 minutes are enough. A missing last_sync_date gives NaN, for which the comparison
 * is false.
 */
const SYNC_MINUTES = 5;

/** Heads the dashboard: whose figures these are, of which centre, and how fresh. */
@Component({
  selector: 'my-business-snapshot',
  imports: [AvatarComponent, BusinessRefreshLinkComponent, TranslationRootModule],
  templateUrl: './my-business-snapshot.component.html',
  styleUrl: './my-business-snapshot.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MyBusinessSnapshotComponent {
  private readonly now = inject(TodayService).now;
  private readonly tasksQuery = inject(TasksQuery);
  private readonly router = inject(Router);

  readonly businessMetrics = input<PartnerBusinessMetrics>();
  readonly businessCentres = input<readonly PartnerBusinessMetrics[]>([]);
  readonly marloUser = input<MarloUser | null>();

  /** Its `member_guid`. */
  readonly onBusinessCentreSelected = output<string>();

  protected readonly formatDay = formatDay;
  protected readonly sponsor = follow(
    () => this.businessMetrics()?.enroller_id,
    id => this.tasksQuery.getContact(id),
  );
  /**
   * The order matters, as isCrystalBonusActive takes the first entry, the manager's, as the sign
   * that there is a bonus. With that date passed and the director's still ahead the bonus stays
   * active; with no manager date it is inactive whatever the others say.
   */
  protected readonly deadlines = computed(() => {
    const metrics = this.businessMetrics();
    return [
      { rank: 'manager', date: metrics?.crystal_bonus_deadline_manager },
      { rank: 'director', date: metrics?.crystal_bonus_deadline_director },
      { rank: 'executive', date: metrics?.crystal_bonus_deadline_executive },
    ];
  });
  /** The first deadline says that there is a bonus; a later one that is missing has not passed. */
  readonly isCrystalBonusActive = computed(
    () => !!this.deadlines()[0].date && this.deadlines().some(({ date }) => !hasEnded(date)),
  );

  protected readonly lastSync = computed(() => formatDay(this.businessMetrics()?.last_sync_date, 'lll'));
  /** The back office may have newer figures by now. */
  readonly isRefreshMetricsAllowed = computed(
    () => dayjs(this.now()).diff(this.businessMetrics()?.last_sync_date ?? null, 'minutes') >= SYNC_MINUTES,
  );

  /**
   * An empty id is dropped here, so the parent isn't asked to switch to no centre.
   */
  updateBusinessCentre(businessCentreId: string): void {
    if (businessCentreId) {
      this.onBusinessCentreSelected.emit(businessCentreId);
    }
  }

  /**
   * Needs a resolved sponsor, since Angular's router throws on an undefined segment.
   */
  goToContactProfile(): void {
    void this.router.navigate(['/contact', this.sponsor()?.id, '']);
  }
}
