import { Directive, OnInit, computed, inject, input, linkedSignal, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { translate } from '@jsverse/transloco';
import { EMPTY } from 'rxjs';
import { Contact } from '../../classes/contacts/contact';
import { VqPerformance } from '../../classes/programs/vq-performance';
import { Months } from '../../classes/reports/months';
import { WidgetData } from '../../classes/reports/widget-data';
import { MLM } from '../../constants/firms/mlm';
import { WidgetType } from '../../constants/reports/widget-type';
import { PartnerBusinessFacade } from '../../store/facades/partner-business.facade';
import { TrendingUsersFacade } from '../../store/facades/trending-users.facade';
import { dayjs, formatDay } from '../../utils/dates';
import { follow } from '../../utils/follow';
import { Figure } from '../../utils/percentage';
import { amountOf, kpiOf } from './enrollment-tree';
import { DataType, GraphPeriod, GraphXAxis } from './volume-graph-enums';

/** By "YYYYMM". */
type VolumesByMonth = Record<string, Partial<Record<DataType, Figure>> | null>;

const WIDGET = WidgetType.TeamPerformance;
/** How long before the current month the graph ends. */
const MONTHS_BEHIND = 6;
const MONTHS_IN: Partial<Record<GraphPeriod, number>> = {
  [GraphPeriod.Last3Months]: 3,
  [GraphPeriod.Last6Months]: 6,
  [GraphPeriod.LastYear]: 12,
};

const periodKey = (month: number | string, year: number | string) => Number(year) * 100 + Number(month);

/** The team's monthly volumes from the back office; of a member, the figures of this period. */
@Directive()
export abstract class VqPerformanceGraphBaseComponent implements OnInit {
  private readonly partnerBusinessFacade = inject(PartnerBusinessFacade);
  private readonly trendingUsersFacade = inject(TrendingUsersFacade);

  /** None for the user's own team. */
  readonly contact = input<Contact>();
  readonly mlm = input<MLM | null>();

  readonly graphPeriod = signal(GraphPeriod.YearToDate);
  readonly currentDataType = signal(DataType.PSQV);
  readonly allDataTypes = Object.values(DataType);
  private readonly xAxis = signal(GraphXAxis.YearMonth);

  private readonly end = dayjs().startOf('month').subtract(MONTHS_BEHIND, 'month');
  readonly period_month = this.end.month() + 1;
  readonly period_year = this.end.year();
  private readonly monthCount = computed(() => MONTHS_IN[this.graphPeriod()] ?? this.period_month);
  private readonly start = computed(() =>
    this.graphPeriod() === GraphPeriod.YearToDate
      ? this.end.startOf('year')
      : this.end.subtract(this.monthCount(), 'month'),
  );
  readonly start_month = computed(() => this.start().month() + 1);
  readonly start_year = computed(() => this.start().year());

  readonly isLoading = toSignal(this.partnerBusinessFacade.isWidgetLoading$(WIDGET));
  private readonly requested = signal<Months | undefined>(undefined);
  private readonly answer = follow(this.requested, months =>
    months ? this.partnerBusinessFacade.widgetData$(WIDGET, ...months) : EMPTY,
  );
  /** A request that fails leaves what was there. */
  private readonly held = linkedSignal<WidgetData | undefined, WidgetData | undefined>({
    source: this.answer,
    computation: (answer, previous) => answer ?? previous?.value,
  });
  readonly allData = computed(() => this.held()?.data as VolumesByMonth | undefined);
  /** The months that are held reach back far enough. */
  protected readonly holdsPeriod = computed(() => {
    const held = this.held();
    const first = this.end.subtract(this.monthCount() - 1, 'month');
    return (
      !!held && periodKey(held.start_period_month, held.start_period_year) <= periodKey(first.month() + 1, first.year())
    );
  });
  readonly graphData = computed(() => this.parseGraphData(this.allData() ?? {}, this.xAxis()));

  readonly performanceData = computed(() => new VqPerformance(kpiOf(this.contact())));
  readonly performanceDataNonKpi = computed(() => new VqPerformance(this.contact()?.partner_extra ?? {}));

  private readonly weeks = follow(this.contact, contact =>
    contact
      ? this.trendingUsersFacade.getTrendingUsersPerformanceByUserId$(contact.user_id)
      : this.trendingUsersFacade.getTeamPerformance$,
  );
  readonly prevMonth = computed(() => this.weeks()?.[0].series.at(-1));
  readonly currentMonth = computed(() => this.weeks()?.[1].series.at(-1));

  ngOnInit(): void {
    this.loadGraphData();
  }

  /** Asks for the chosen period, unless it can be cut from what is held. */
  loadGraphData(): void {
    if (!this.contact() && !this.holdsPeriod()) {
      const months: Months = [this.start_month(), this.start_year(), this.period_month, this.period_year];
      this.requested.set(months);
      this.partnerBusinessFacade.loadWidgetData([WIDGET], ...months);
    }
  }

  toggleGraphPeriod(graphPeriod: GraphPeriod, xAxis = GraphXAxis.YearMonth): void {
    this.graphPeriod.set(graphPeriod);
    this.xAxis.set(xAxis);
    this.loadGraphData();
  }

  toggleDataType(dataType: DataType, xAxis = GraphXAxis.YearMonth): void {
    this.currentDataType.set(dataType);
    this.xAxis.set(xAxis);
    this.loadGraphData();
  }

  private parseGraphData(data: VolumesByMonth, xAxis: GraphXAxis) {
    const dataType = this.currentDataType();
    const series = Object.keys(data)
      .filter(key => Number(key) >= periodKey(this.start_month(), this.start_year()))
      .sort()
      .slice(-this.monthCount())
      .map(key => {
        const [year, month] = [key.slice(0, 4), key.slice(4)];
        const value = amountOf(data[key]?.[dataType]);
        return {
          name: xAxis === GraphXAxis.Month ? `${year}/${month}` : formatDay(`${year}-${month}-01`, 'MMM'),
          value: Number.isFinite(value) ? value : null,
        };
      });
    return series.some(({ value }) => value !== null)
      ? [{ name: translate<string>(`vq-business.widget.${dataType}`), series }]
      : [];
  }
}
