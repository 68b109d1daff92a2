/*
 * Loads reports for a run of months and asks the server only for those that have gone stale. Both
 * effects bring their months into the same four-part form and hand over to a common plan, which
 * sorts the wanted types into stale and fresh. The plan names the request, the records already at
 * hand and the actions for either outcome; cachedLoadEffect receives it.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Observable } from 'rxjs';
import { ReportData } from '../../classes/reports/report-data';
import { Months, monthsOf } from '../../classes/reports/months';
import { Report } from '../../classes/reports/report';
import { ReportType } from '../../constants/reports/report-type';
import { ReportsService } from '../../services/reports/reports.service';
import * as actions from '../actions/reports.actions';
import { CachedLoad, cachedLoadEffect, hasMonths, isStale } from '../loads/period-cache';
import { buildReportCacheKey } from '../reducers/reports.reducer';
import { getReportsLastLoaded, selectAllReports } from '../selectors/reports.selectors';

@Injectable()
export class ReportsEffect {
  private readonly reportsService = inject(ReportsService);
  private readonly store = inject(Store);
  private readonly records = this.store.selectSignal(selectAllReports);
  private readonly stamps = this.store.selectSignal(getReportsLastLoaded);

  readonly loadReportData$ = cachedLoadEffect(actions.LoadReportData, (action, user) => {
    const { period_month: month, period_year: year, page_size, sortOptions } = action;
    // A single month is written as a run that starts and ends in it: June 2024 becomes [6, 2024,
    // 6, 2024]. It thus shares its cache key with a load by range of that month.
    return this.plan(action.reportTypes, [month, year, month, year], reports =>
      this.reportsService.loadMultipleReports(user, reports, month, year, page_size, sortOptions),
    );
  });

  readonly loadReportDataByRange$ = cachedLoadEffect(actions.LoadReportDataByRange, (action, user) => {
    const months = monthsOf(action);
    return this.plan(action.reportTypes, months, reports =>
      this.reportsService.loadMultipleReportsByRange(user, reports, ...months, action.page_size),
    );
  });

  /** Page size and order play no role: what is fresh is answered as it was loaded. */
  private getReportsToFetch(reportTypes: readonly ReportType[], months: Months): Report[] {
    return this.reportsService
      .getReportsByType(reportTypes)
      .filter(({ reportType }) => isStale(this.stamps(), buildReportCacheKey(reportType, ...months)));
  }

  private plan(
    reportTypes: readonly ReportType[],
    months: Months,
    fetch: (reports: Report[]) => Observable<ReportData[]>,
  ): CachedLoad<ReportData> {
    const stale = this.getReportsToFetch(reportTypes, months);
    // Fresh means not found stale, so a type for which the service has no report lands here too
    // and is not requested.
    const fresh = reportTypes.filter(type => !stale.some(({ reportType }) => reportType === type));
    // If Orders is fresh and PSQV stale, fetch is given the PSQV report alone and cached holds the
    // Orders record for these months. With nothing stale, fetch is undefined and no request is
    // made.
    return {
      fetch: stale.length ? fetch(stale) : undefined,
      cached: this.records().filter(record => fresh.includes(record.reportType) && hasMonths(record, months)),
      // All wanted types are named, not just the fetched ones, so the outcome also covers types
      // answered from the cache or without a record.
      success: records => new actions.LoadReportDataSuccess(records, ...months, reportTypes),
      error: error => new actions.LoadReportDataError(reportTypes, error),
    };
  }
}
