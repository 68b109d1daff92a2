import { Directive, computed, inject, model } from '@angular/core';
import { DataFilterModel } from '../../../classes/reports/data-filter-model';
import { FIELDNAME_PERIOD, Report } from '../../../classes/reports/report';
import { AdditionalReportPeriods, ReportPeriod } from '../../../classes/reports/report-period';
import { FilterOperatorTypes } from '../../../constants/reports/filter-types';
import { ReportPeriodType } from '../../../constants/reports/report-period-type';
import { ReportsService } from '../../../services/reports/reports.service';

const PERIOD_YEARS_BACK = 2;

/** The periods that a report offers, and the one that its filter holds. A pick goes out as a copy of the report. */
@Directive()
export abstract class ReportPeriodSelectorBaseComponent {
  readonly report = model.required<Report>();

  readonly basicReportPeriods = inject(ReportsService).getLastXYearsReportingPeriods(PERIOD_YEARS_BACK);
  readonly availableReportPeriods = computed(() => [
    ...this.getExtraReportPeriods(this.report().extraReportPeriods ?? []).reverse(),
    ...this.basicReportPeriods,
  ]);
  readonly periodLabel = computed(() => this.report().period_label || 'report.period.title');

  /** None while another filter stands in its place. */
  protected readonly periodFilter = computed(() => {
    const filter = this.report().getFilter(FIELDNAME_PERIOD);
    return filter && !this.report().isOverridden(filter) ? filter : undefined;
  });
  readonly periodDropdownDisabled = computed(
    () => !this.periodFilter() || !!this.report().periodDropdownDisabledWithFilterActive,
  );
  readonly selectedReportPeriod = computed(() => {
    const filter = this.periodFilter();
    if (filter?.filter) {
      return this.availableReportPeriods().find(period => isHeldBy(filter, period));
    }
    return filter && this.getDefaultReportPeriod(this.report().defaultReportPeriodId);
  });

  selectReportPeriod(period: ReportPeriod | undefined): void {
    this.report.update(report => (period && this.periodFilter() ? report.withPeriod(period) : new Report(report)));
  }

  private getExtraReportPeriods(ids: readonly string[]): ReportPeriod[] {
    const known = [...AdditionalReportPeriods, ...this.basicReportPeriods];
    return ids.flatMap(id => known.find(period => period.id === id) ?? []);
  }

  private getDefaultReportPeriod(id: string): ReportPeriod | undefined {
    return this.availableReportPeriods().find(period => period.id === id);
  }
}

function isHeldBy({ filter, filterTo, operator }: DataFilterModel, period: ReportPeriod): boolean {
  const isRun = period.reportPeriodType === ReportPeriodType.HistoryMonthRange;
  const endsAlike =
    operator === FilterOperatorTypes.Range ? isRun && period.getPeriodEnd() === String(filterTo) : !isRun && !filterTo;
  return endsAlike && period.getPeriodStart() === String(filter);
}
