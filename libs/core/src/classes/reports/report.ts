import { FilterOperatorTypes, FilterTypes } from '../../constants/reports/filter-types';
import { GridView } from '../../constants/reports/grid';
import { ReportPeriodType } from '../../constants/reports/report-period-type';
import { ReportType } from '../../constants/reports/report-type';
import { Periods } from '../../constants/user-enums';
import { DataFilterModel } from './data-filter-model';
import { Values, assignValues } from '../record';
import { ReportColumn } from './report-column';
import { AdditionalReportPeriods, ReportPeriod } from './report-period';

/** The field of a report's period filter. */
export const FIELDNAME_PERIOD = 'period';

const DEFAULT_ROW_HEIGHT = 40;

export interface ReportSort {
  /** A column's field. */
  colId: string;
  sort: 'asc' | 'desc';
}

/**
 * A report: where its rows come from, and which columns, filters and periods it offers.
 * Definitions are shared by all screens and users, and copies share their filters: neither is ever changed in place.
 */
export class Report {
  id!: string;
  reportType!: ReportType;
  /** What follows "reports/" in the address; it may carry a query. */
  endpoint!: string;
  /** A translation key. */
  name!: string;
  /** A translation key, or empty. */
  description!: string;
  /** The fields of the columns that show; their order plays no role. */
  gridColumns!: string[];
  gridColumnOptions!: ReportColumn[];
  filterModels?: DataFilterModel[];
  defaultReportSort?: ReportSort;
  /** Ids of the periods that are offered beside the months. */
  extraReportPeriods?: string[];
  defaultReportPeriodId!: string;
  gridRowHeight!: number;
  defaultGridView!: GridView;
  /** ISO codes of the countries whose users are not offered the report. */
  excludedCountries?: string[];
  /** The field of the filter whose tab is in front. */
  activeFilterTab?: string;
  /** The translation key of the period selector's label. */
  period_label?: string;
  /** The period applies, but the user cannot change it. */
  periodDropdownDisabledWithFilterActive?: boolean;

  constructor(values: Values<Report> = {}) {
    assignValues(this, values);
    this.defaultGridView ||= GridView.Grid;
    this.gridRowHeight ||= DEFAULT_ROW_HEIGHT;
    this.defaultReportPeriodId ||= Periods.currentMonth;
    this.filterModels &&= this.filterModels.map(filter =>
      filter.field === FIELDNAME_PERIOD && !filter.filter ? following(filter, this.defaultReportPeriodId) : filter,
    );
  }

  /** The columns that show, in the order of the options. */
  getReportColumns(): ReportColumn[] {
    return this.gridColumnOptions?.filter(({ field }) => this.gridColumns?.includes(field)) ?? [];
  }

  getFilter(field: string | undefined): DataFilterModel | undefined {
    return this.filterModels?.find(filter => filter.field === field);
  }

  /** Another filter is active in this one's place. */
  isOverridden(filter: DataFilterModel): boolean {
    return !!this.getFilter(filter.overriddenBy)?.isActive();
  }

  /** The filters that go into a request. */
  getAppliedFilters(): DataFilterModel[] {
    return this.filterModels?.filter(filter => filter.isActive() && !this.isOverridden(filter)) ?? [];
  }

  /** A copy in which the filter of this field, if there is one, has these values. */
  withFilter(field: string, values: Values<DataFilterModel>): Report {
    const changed = this.getFilter(field);
    return new Report({
      ...this,
      filterModels: this.filterModels?.map(filter =>
        filter === changed ? new DataFilterModel(field, { ...filter, ...values }) : filter,
      ),
    });
  }

  /** A copy in which every column scrolls and can be hidden. */
  withoutPins(): Report {
    const gridColumnOptions = this.gridColumnOptions.map(column => ({ ...column, pinned: false }));
    return new Report({ ...this, gridColumnOptions });
  }

  /** A copy for the period that the user has picked. */
  withPeriod(period: ReportPeriod): Report {
    const isRun = period.reportPeriodType === ReportPeriodType.HistoryMonthRange;
    return this.withFilter(FIELDNAME_PERIOD, { ...monthsOf(period), ...(isRun && { filterType: FilterTypes.Number }) });
  }

  /** A copy in which "the current month" and "the last months" mean what they mean today. A past month stays. */
  withRenewedPeriod(): Report {
    const filter = this.getFilter(FIELDNAME_PERIOD);
    return this.withFilter(FIELDNAME_PERIOD, filter ? following(filter, filter.relativePeriodId) : {});
  }
}

/** The filter with today's months of one of the periods that follow the calendar. */
function following(filter: DataFilterModel, periodId: string | undefined): DataFilterModel {
  const period = AdditionalReportPeriods.find(({ id }) => id === periodId);
  return period ? new DataFilterModel(filter.field, { ...filter, ...monthsOf(period) }) : filter;
}

function monthsOf(period: ReportPeriod): Values<DataFilterModel> {
  const isRun = period.reportPeriodType === ReportPeriodType.HistoryMonthRange;
  return {
    filter: period.getPeriodStart(),
    filterTo: isRun ? period.getPeriodEnd() : undefined,
    operator: isRun ? FilterOperatorTypes.Range : FilterOperatorTypes.Equals,
    relativePeriodId: period.reportPeriodType === ReportPeriodType.HistoryMonth ? undefined : period.id,
  };
}
