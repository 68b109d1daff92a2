import { DataFilterModel } from '../../classes/reports/data-filter-model';
import { FeatureFlag } from '../../classes/user/feature-flag';
import { FIELDNAME_PERIOD, Report } from '../../classes/reports/report';
import { ReportView } from '../../classes/reports/report-view';
import { FilterOperatorTypes } from '../../constants/reports/filter-types';
import { ReportSettings } from './report-settings-storage';

// How a report is set up for the user. Each step gives a copy: the definitions are shared.

export function viewOf(report: Report, baseUrl: string): ReportView {
  const period = report.getFilter(FIELDNAME_PERIOD);
  return new ReportView({
    reportId: report.id,
    baseUrl,
    // whoever opens the link sees the months that were shared, also a month later
    period: period && new DataFilterModel(period.field, { ...period, relativePeriodId: undefined }),
    columns: report.gridColumns,
    filters: report.filterModels?.filter(filter => filter !== period && filter.filterTabVisible) ?? [],
  });
}

export function withView(report: Report, { period, columns, filters }: ReportView): Report {
  let result = report.withRenewedPeriod();
  if (period) {
    // a link may hold anything, and a name of its own would be shown as markup
    const { filter, filterTo, filterType, operator, filterTabVisible } = period;
    const values = { filter, filterTo, filterType, operator, filterTabVisible, relativePeriodId: undefined };
    result = result.withFilter(FIELDNAME_PERIOD, values);
  }
  if (columns) {
    const pinned = report.getReportColumns().filter(column => column.pinned);
    result.gridColumns = [...new Set([...pinned.map(({ field }) => field), ...columns])];
  }
  if (filters) {
    for (const { field, filter, filterTo, operator, filterTabVisible } of filters) {
      const isRange = operator === FilterOperatorTypes.Range;
      result = result.withFilter(field, { filter, operator, filterTabVisible, ...(isRange && { filterTo }) });
    }
    result.activeFilterTab =
      result.filterModels?.find(filter => filter.filterTabVisible)?.field ?? result.activeFilterTab;
  }
  return result;
}

/** Filters that the stored list lacks, being new or hidden by a flag at the time, follow it. */
export function withSettings(report: Report, settings: ReportSettings): Report {
  const stored = settings.filterModels?.map(DataFilterModel.fromStored);
  const others = report.filterModels?.filter(({ field }) => !stored?.some(filter => filter.field === field));
  return new Report({
    ...report,
    gridColumns: settings.gridColumns ?? report.gridColumns,
    activeFilterTab: settings.activeFilterTab || report.activeFilterTab,
    filterModels: stored ? [...stored, ...(others ?? [])] : others,
  }).withRenewedPeriod();
}

/** Until the flags are there, nothing is left out. */
export function withoutFlaggedColumns(report: Report, flags: readonly FeatureFlag[]): Report {
  const isOff = (flag?: string) => !!flag && flags.length > 0 && !flags.find(({ name }) => name === flag)?.isEnabled;
  const dropped = report.gridColumnOptions.filter(({ featureFlag }) => isOff(featureFlag));
  return new Report({
    ...report,
    gridColumnOptions: report.gridColumnOptions.filter(column => !dropped.includes(column)),
    filterModels: report.filterModels?.filter(filter => !dropped.some(({ field }) => field === filter.field)),
  });
}
