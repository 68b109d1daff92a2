/*
 * Decides which reports a user is offered and sets a report up from a link, from stored settings
 * or by feature flags; the requests for rows are inherited from `ReportsClient`. The lists come
 * from the firm, by name or as reports, and are narrowed by country for consultants. The set-up
 * methods hand back copies, since the definitions are shared by the whole app. The service holds
 * no report itself: the caller passes one from step to step and saves it when it is to be
 * remembered.
 */
import { Injectable, inject } from '@angular/core';
import { Observable, of } from 'rxjs';
import { FeatureFlag } from '../../classes/user/feature-flag';
import { MarloUser } from '../../classes/user/marlo-user';
import { PartnerBusinessWidget } from '../../classes/reports/partner-business-widget';
import { Report } from '../../classes/reports/report';
import { ReportPeriod } from '../../classes/reports/report-period';
import { ReportView } from '../../classes/reports/report-view';
import { BASE_URL_MOBILE, BASE_URL_WEB } from '../../constants/core.config';
import { MLM, ReportListName } from '../../constants/firms/mlm';
import { ProgramVQReports } from '../../constants/reports/program-reports';
import { AllReports, PartnerVQReports, VQReports } from '../../constants/reports/report-groups';
import { ReportType } from '../../constants/reports/report-type';
import { WidgetType } from '../../constants/reports/widget-type';
import { AllPartnerBusinessWidgets, REPORT_OF_WIDGET } from '../../constants/reports/widgets';
import { ReportSettings, loadReportSettings, saveReportSettings } from './report-settings-storage';
import { viewOf, withSettings, withView, withoutFlaggedColumns } from './report-setup';
import { ReportingMonth, reportingMonths, reportingPeriods } from './reporting-periods';
import { ReportsClient } from './reports-client';

/**
 * A firm may name one of these lists instead of holding it. The type demands an entry for each
 * name.
 */
const REPORT_LISTS: Record<ReportListName, readonly Report[]> = { VQReports, PartnerVQReports, ProgramVQReports };

/**
 * Appended to the base address as plain text, so this brings the slash between them.
 */
const REPORT_PAGE = '/app/reporting/report';

/** Which reports a user is offered, how they are set up, and their rows. It brings all definitions: import it late. */
@Injectable({ providedIn: 'root' })
export class ReportsService extends ReportsClient {
  private readonly baseUrlMobile = inject(BASE_URL_MOBILE);
  private readonly baseUrlWeb = inject(BASE_URL_WEB);

  /**
   * The role picks the list. The country narrows only the consultants' list; partner users get
   * theirs whole.
   */
  getAvailableReports(firm: MLM | null | undefined, user: MarloUser): Observable<Report[]> {
    return of(
      user.is_partner_user
        ? reportsOf(firm, 'partnerReports')
        : inCountryOf(user, reportsOf(firm, 'consultantReports')),
    );
  }

  /**
   * The role makes no difference here, but the country does.
   */
  getProgramReports(firm: MLM | null | undefined, user: MarloUser): Observable<Report[]> {
    return of(inCountryOf(user, reportsOf(firm, 'programReports')));
  }

  getReportsByType(reportTypes: readonly ReportType[]): Report[] {
    // The result follows the order of `AllReports`, not that of the types asked for, and looks at
    // neither firm nor country.
    return AllReports.filter(({ reportType }) => reportTypes.includes(reportType));
  }

  getWidgetsByType(widgetTypes: readonly WidgetType[]): PartnerBusinessWidget[] {
    return AllPartnerBusinessWidgets.filter(({ widgetType }) => widgetTypes.includes(widgetType));
  }

  getWidget(widgetType: WidgetType): PartnerBusinessWidget {
    return this.getWidgetsByType([widgetType])[0];
  }

  getReportTypeByWidgetType(widgetType: WidgetType): ReportType | undefined {
    return REPORT_OF_WIDGET[widgetType];
  }

  /** The current month and the twelve before it. */
  getAvailableReportingPeriods(): ReportingMonth[] {
    return reportingMonths();
  }

  getCurrentReportPeriod(): Omit<ReportingMonth, 'display'> {
    // The list starts at zero months back, so its first entry is the current month.
    const [{ periodMonth, periodYear }] = reportingMonths();
    return { periodMonth, periodYear };
  }

  /** Newest first. */
  getLastXYearsReportingPeriods(years = 1): ReportPeriod[] {
    return reportingPeriods(years);
  }

  /**
   * The flag picks the base address; the path and the content of the view are the same for both.
   */
  getReportView(report: Report, isMobile = false): ReportView {
    return viewOf(report, (isMobile ? this.baseUrlMobile : this.baseUrlWeb) + REPORT_PAGE);
  }

  /** A copy of the report, set up as a link has it. */
  updateReportFromView<R extends Report | undefined>(report: R, view?: ReportView): R {
    // Without a view the report still gets its period renewed. An undefined report passes through,
    // which the cast tells the compiler.
    return (report && (view ? withView(report, view) : report.withRenewedPeriod())) as R;
  }

  /** A copy of the report as the user left it. Call it also without settings: it brings "this month" up to date. */
  updateReportFromLocalStorage<R extends Report | undefined>(report: R, loadedReport?: ReportSettings): R {
    // Missing settings become an empty object, so that the set-up runs in either case.
    return (report && withSettings(report, loadedReport ?? {})) as R;
  }

  /**
   * Stores under the report's id; without a report nothing is written.
   */
  saveReportToLocalStorage(report: Report | undefined): void {
    if (report) {
      saveReportSettings(report.id, report);
    }
  }

  /**
   * Undefined if nothing usable is stored; the result can go straight into
   * `updateReportFromLocalStorage`.
   */
  loadReportFromLocalStorage(reportId: string): ReportSettings | undefined {
    return loadReportSettings(reportId);
  }

  /** A copy of the report without the columns, and their filters, whose flag is off. */
  getFeatureFlaggedReportColumns<R extends Report | undefined>(report: R, featureFlags?: readonly FeatureFlag[]): R {
    // Without a list of flags no column is hidden, because a flag has to be known and off for
    // that.
    return (report && withoutFlaggedColumns(report, featureFlags ?? [])) as R;
  }
}

function reportsOf(firm: MLM | null | undefined, list: 'partnerReports' | 'consultantReports' | 'programReports') {
  // No firm, a firm without reporting and a firm without this list all end as an empty list.
  const reports = (firm?.hasReporting && firm[list]) || [];
  // A text is looked up as a list's name. The copy lets callers sort or change the result without
  // touching the shared list.
  return [...(typeof reports === 'string' ? REPORT_LISTS[reports] : reports)];
}

function inCountryOf(user: MarloUser, reports: Report[]): Report[] {
  const country = user.getUserIsoCountryCode();
  // A user whose country is unknown is offered everything, as is a report that excludes no
  // country. The codes are ISO ones: a user in "Japan" is held against "JP".
  return reports.filter(({ excludedCountries }) => !country || !excludedCountries?.includes(country));
}
