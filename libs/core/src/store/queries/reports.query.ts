/*
 * Answers two kinds of question about reports. Figures already loaded are picked out of the store
 * by report type and period, while the lists of reports on offer come from the reports service,
 * which is asked on each call with the user and the user's firm.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Observable, map, of } from 'rxjs';
import { MarloUser } from '../../classes/user/marlo-user';
import { ReportData } from '../../classes/reports/report-data';
import { Months } from '../../classes/reports/months';
import { Report } from '../../classes/reports/report';
import { ReportType } from '../../constants/reports/report-type';
import { ReportsService } from '../../services/reports/reports.service';
import { findByMonths } from '../loads/period-cache';
import { selectAllReports } from '../selectors/reports.selectors';

@Injectable({ providedIn: 'root' })
export class ReportsQuery {
  private readonly reportsService = inject(ReportsService);

  readonly reportingData$ = inject(Store).select(selectAllReports);

  /** Without the months: the type's record that was stored first, perhaps long ago. */
  getDataForReport(reportType: ReportType, ...months: Partial<Months>): Observable<ReportData | undefined> {
    // The type is filtered first because findByMonths is told only the months, so it could not
    // tell one report type's record from another's.
    return this.reportingData$.pipe(
      map(all => all.filter(record => record.reportType === reportType)),
      map(records => findByMonths(records, months)),
    );
  }

  /**
   * Without a user there is no firm to ask about, so the answer is one empty list and the service
   * is not called.
   */
  getAvailableReports(user: MarloUser | null | undefined): Observable<Report[]> {
    return user ? this.reportsService.getAvailableReports(user.getPartnerMLM(), user) : of([]);
  }

  getProgramReports(user: MarloUser | null | undefined): Observable<Report[]> {
    return user ? this.reportsService.getProgramReports(user.getPartnerMLM(), user) : of([]);
  }
}
