import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Observable } from 'rxjs';
import { KPISnapshot } from '../../classes/reports/kpi-snapshot';
import { MarloUser } from '../../classes/user/marlo-user';
import { ReportData } from '../../classes/reports/report-data';
import { Months, PeriodValue } from '../../classes/reports/months';
import { PartnerBusinessMetrics } from '../../classes/reports/partner-business-metrics';
import { Report } from '../../classes/reports/report';
import { WidgetData } from '../../classes/reports/widget-data';
import { REPORT_PAGESIZE } from '../../constants/reports/grid';
import { ReportType } from '../../constants/reports/report-type';
import { WidgetType } from '../../constants/reports/widget-type';
import { ReportSortOption } from '../../services/reports/reports-client';
import { Outcome } from '../../utils/outcome';
import * as actions from '../actions/partner-business.actions';
import { LoadReportData, LoadReportDataByRange } from '../actions/reports.actions';
import { LoadWidgetData } from '../actions/widgets.actions';
import { ReportsQuery } from '../queries/reports.query';
import { WidgetsQuery } from '../queries/widgets.query';
import { getKPICurrent, getMetricsAnswered, getPartnerBusinessMetrics } from '../selectors/partner-business.selectors';
import { getIsReportLoading, getReportsLoading } from '../selectors/reports.selectors';
import { getIsWidgetLoading } from '../selectors/widgets.selectors';
import { Writes } from '../changes/writes';

/** Rows, the newest first. A server may send fewer at a time. */
const WHOLE_REPORT = 1000;

/** All business figures: the back office's metrics, reports and dashboard widgets. */
@Injectable({ providedIn: 'root' })
export class PartnerBusinessFacade {
  private readonly store = inject(Store);
  private readonly writes = inject(Writes);
  private readonly reportsQuery = inject(ReportsQuery);
  private readonly widgetsQuery = inject(WidgetsQuery);
  private readonly reportsLoading = this.store.selectSignal(getReportsLoading);

  readonly kpiCurrent$ = this.store.select(getKPICurrent);
  readonly metrics$ = this.store.select(getPartnerBusinessMetrics);
  readonly metricsAnswered$ = this.store.select(getMetricsAnswered);

  reportData$(reportType: ReportType, ...months: Partial<Months>): Observable<ReportData | undefined> {
    return this.reportsQuery.getDataForReport(reportType, ...months);
  }

  widgetData$(widgetType: WidgetType, ...months: Partial<Months>): Observable<WidgetData | undefined> {
    return this.widgetsQuery.getDataForWidget(widgetType, ...months);
  }

  availableReports$(user: MarloUser | null | undefined): Observable<Report[]> {
    return this.reportsQuery.getAvailableReports(user);
  }

  programReports$(user: MarloUser | null | undefined): Observable<Report[]> {
    return this.reportsQuery.getProgramReports(user);
  }

  isLoading$(reportType: ReportType): Observable<boolean> {
    return this.store.select(getIsReportLoading(reportType));
  }

  isWidgetLoading$(widgetType: WidgetType): Observable<boolean> {
    return this.store.select(getIsWidgetLoading(widgetType));
  }

  /** With its outcome, for a refresh button. */
  loadPartnerBusinessMetrics(): Promise<Outcome<PartnerBusinessMetrics>> {
    return this.writes.send(
      new actions.LoadPartnerBusinessMetrics(),
      actions.LoadPartnerBusinessMetricsSuccess,
      'metrics',
    );
  }

  loadKPICurrentMetrics(): Promise<Outcome<KPISnapshot[]>> {
    return this.writes.send(new actions.LoadKPICurrentMetrics(), actions.LoadKPICurrentMetricsSuccess, 'kpiSnapshots');
  }

  loadReportData(
    reportTypes: readonly ReportType[],
    period_month?: PeriodValue,
    period_year?: PeriodValue,
    page_size = REPORT_PAGESIZE,
    sortOptionOverrides: readonly ReportSortOption[] = [],
  ): void {
    this.store.dispatch(
      new LoadReportData([...reportTypes], period_month, period_year, page_size, [...sortOptionOverrides]),
    );
  }

  /** For a report without months. What is on its way or fresh isn't asked for again, so each screen may call this. */
  loadWholeReport(reportType: ReportType): void {
    if (!this.reportsLoading().get(reportType)) {
      this.loadReportData([reportType], undefined, undefined, WHOLE_REPORT);
    }
  }

  loadReportDataByRange(reportTypes: readonly ReportType[], ...range: [...Months, page_size?: number]): void {
    const [startMonth, startYear, endMonth, endYear, page_size = REPORT_PAGESIZE] = range;
    this.store.dispatch(
      new LoadReportDataByRange([...reportTypes], startMonth, startYear, endMonth, endYear, page_size),
    );
  }

  loadWidgetData(widgetTypes: readonly WidgetType[], ...months: Months): void {
    this.store.dispatch(new LoadWidgetData([...widgetTypes], ...months));
  }
}
