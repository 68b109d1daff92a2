/*
 * Prepares the series, labels, dates and colours of a graph that compares two groups of weeks, the
 * earlier at index 0 and the newer at index 1. The series come from the contact's stream, or from
 * the user's own where no contact is given, and pass through months, from which the rest of the
 * drawing is derived. The chosen metric is kept in the store; it decides which counts and average
 * orders are read from a week.
 */
import { Directive, computed, inject, input, linkedSignal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { translate } from '@jsverse/transloco';
import { Contact } from '../../classes/contacts/contact';
import { TrendingUserWeek } from '../../classes/reports/trending-user-week';
import { MLM } from '../../constants/firms/mlm';
import { TrendingUsersMetric } from '../../constants/reports/trending-users-metric';
import { ContactService } from '../../services/contacts/contact.service';
import { PerformanceGroup, PerformanceSeries } from '../../services/team/performance-series';
import { TrendingUsersFacade } from '../../store/facades/trending-users.facade';
import { follow } from '../../utils/follow';
import { Figure } from '../../utils/percentage';
import { WeekField, averageOrderOf, consultantLabel, countOf } from './week-figures';
import { formatFigure } from '../../utils/numbers';

const GROWTH = 'var(--success)';
const DECLINE = 'var(--error)';
const LAST_MONTH = 'var(--control-border)';

/** The weekly score of the user or of a team member: the newest four weeks laid over the four before them. */
@Directive()
export abstract class PerformanceGraphBaseComponent {
  private readonly contactService = inject(ContactService);
  private readonly trendingUsersFacade = inject(TrendingUsersFacade);

  /** None for the user's own graph. */
  readonly contact = input<Contact>();
  readonly mlm = input<MLM | null>();

  protected readonly formatFigure = formatFigure;
  protected readonly consultantLabel = consultantLabel();
  private readonly selectedMetric = toSignal(this.trendingUsersFacade.selectedMetric$);
  private readonly newestMonths = follow(this.contact, contact =>
    contact
      ? this.trendingUsersFacade.getTrendingUsersPerformanceByUserId$(contact.user_id)
      : this.trendingUsersFacade.getTrendingUsersPerformance$,
  );
  /** It takes a week to compare with; without one, what was drawn of this person stays. */
  private readonly months = linkedSignal<{ id?: string; months?: PerformanceSeries }, PerformanceSeries | undefined>({
    // The id travels with the series so that the computation can tell whose graph was drawn
    // before.
    source: () => ({ id: this.contact()?.id, months: this.newestMonths() }),
    computation: ({ id, months }, previous) => {
      // If a member's series turns empty, the one already drawn stays. If the contact changes and
      // the new one has no series yet, the result is undefined, so one person's line never stands
      // under another's name.
      const drawn = previous?.source.id === id ? previous?.value : undefined;
      return months?.[0].series.length ? months : drawn;
    },
  });

  /**
   * Until a metric is chosen, a member's graph begins with PPI and the user's own with PET_PPI.
   */
  readonly selectedGraphType = computed(
    () => this.selectedMetric() ?? (this.contact() ? TrendingUsersMetric.PPI : TrendingUsersMetric.PET_PPI),
  );
  readonly graphTypes = computed(() => {
    const contact = this.contact();
    const own: string = contact
      ? translate('contact_name_performance', { name: this.contactService.firstNameInText(contact) })
      : translate('my_performance');
    return [
      { metric: TrendingUsersMetric.PET_PPI, label: translate<string>('personally_enrolled') },
      { metric: TrendingUsersMetric.FULL_TEAM_PPI, label: translate<string>('full_team_data') },
      { metric: TrendingUsersMetric.PPI, label: own },
    ];
  });

  /** Last month first. */
  readonly performanceData = computed(() =>
    (this.months() ?? []).map(({ name, series }) => ({ name: translate<string>(name), series })),
  );
  /**
   * The last week of the earlier group, set against the last week of the newer one. An empty
   * series gives undefined.
   */
  readonly prevMonth = computed(() => this.months()?.[0].series.at(-1));
  readonly currentMonth = computed(() => this.months()?.[1].series.at(-1));
  readonly dateRangeLast = computed(() => datesOf(this.months()?.[0]));
  readonly dateRangeCurr = computed(() => datesOf(this.months()?.[1]));
  /**
   * Without any series the trend counts as positive. Otherwise it takes a real rise: 6 after 5 is
   * positive, 5 after 5 is not, and a missing value becomes NaN, which fails the comparison.
   */
  readonly positive = computed(
    () => !this.months() || Number(this.currentMonth()?.value) > Number(this.prevMonth()?.value),
  );
  readonly customColors = computed(() => {
    // Colours go by position, so this order must match that of performanceData, last month first.
    // The names are taken from there already translated, and so equal those of the series.
    const colors = [LAST_MONTH, this.positive() ? GROWTH : DECLINE];
    return this.performanceData().map(({ name }, index) => ({ name, value: colors[index] }));
  });

  changeGraphType(metric: TrendingUsersMetric, event: Event): void {
    // Keeps the click from reaching the elements around the control.
    event.stopPropagation();
    this.trendingUsersFacade.setSelectedGraphType(metric);
  }

  getPPIData(week: TrendingUserWeek | undefined, field: WeekField): number | '' {
    // A count of 0 stays 0; only a missing one becomes empty text.
    return countOf(week, field, this.selectedGraphType()) ?? '';
  }

  trim(value: Figure): string | 0 {
    // 12.5 becomes '12.50', while zero, null and text that is no number all become a plain 0
    // without decimals.
    return Number(value) ? Number(value).toFixed(2) : 0;
  }

  onSelect(data: unknown): void {
    // A copy is logged, so later changes to the data do not alter what the console shows.
    console.debug('Item clicked', structuredClone(data));
  }

  onActivate(data: unknown): void {
    console.debug('Activate', structuredClone(data));
  }

  onDeactivate(data: unknown): void {
    console.debug('Deactivate', structuredClone(data));
  }

  protected averageOrder(week: TrendingUserWeek): string | 0 {
    return this.trim(averageOrderOf(week, this.selectedGraphType()));
  }
}

/**
 * Two dates are joined as 'first - last'; a month without a list of dates gives empty text.
 */
function datesOf(month: PerformanceGroup | undefined): string {
  return Array.isArray(month?.dateRange) ? month.dateRange.join(' - ') : '';
}
