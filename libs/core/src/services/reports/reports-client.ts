/*
 * Turns months, sorts and filters into query parameters and fetches report rows, widget figures
 * and earnings addresses for a user. Requests for a period go through `loadReport`, which wraps
 * the rows in `ReportData`; requests for grid blocks and exports go through `getPage`, which adds
 * the report's own filters and hands the page on as it came. Both end in `get`, which puts the
 * endpoint into the address. Nothing is sent before a caller subscribes, and the class keeps no
 * state between calls.
 */
import { HttpParams } from '@angular/common/http';
import { Injectable } from '@angular/core';
import { Observable, catchError, concatMap, forkJoin, from, map, of, retry } from 'rxjs';
import { MarloUser } from '../../classes/user/marlo-user';
import { ReportData } from '../../classes/reports/report-data';
import { MonthFields, Months, PeriodValue, monthFields } from '../../classes/reports/months';
import { PartnerBusinessWidget } from '../../classes/reports/partner-business-widget';
import { Report, ReportSort } from '../../classes/reports/report';
import { ReportRow } from '../../classes/reports/report-column';
import { formatPeriod } from '../../classes/reports/report-period';
import { WidgetData } from '../../classes/reports/widget-data';
import { REPORT_PAGESIZE } from '../../constants/reports/grid';
import { ReportType } from '../../constants/reports/report-type';
import { splitArrays } from '../../utils/split-arrays';
import { isWebAddress } from '../../utils/web-address';
import { MarloBaseService } from '../rest/marlo-base.service';
import { Page } from '../rest/paged-list';

/** Above the server's limit, rows would go missing without an error. */
export const EXPORT_REPORT_PAGE_SIZE = 100;
/** Pages that an export asks for together. */
export const NUM_ROWS_IN_LOAD_PAGINATED_GROUP = 5;
/**
 * Tries after the first one, counted per page: a page is asked for at most three times before its
 * export fails.
 */
export const NUM_RETRIES = 2;

/**
 * Null and undefined both mean "no sort", which `orderingOf` turns into an empty text.
 */
type SortModel = readonly ReportSort[] | null | undefined;
/**
 * Undefined marks a parameter that `paramsOf` is to leave out of the address.
 */
type Query = Record<string, string | number | undefined>;

/** A sort in place of one report's own. */
export interface ReportSortOption {
  reportType: ReportType;
  /**
   * An empty list is a choice too: it turns the report's default sort off, because `sortOf` falls
   * back only on null or undefined.
   */
  sort: ReportSort[];
}

export interface ReportPage extends Page<ReportRow> {
  next: string | null;
}

/** The requests of `ReportsService`. */
@Injectable()
export abstract class ReportsClient extends MarloBaseService {
  /**
   * `get` fills in {report_type} itself, while {user_pk} is left to `url`. The two earnings
   * addresses are fixed and have only the user to fill in.
   */
  private readonly endPoints = {
    report: '/api/v1/{user_pk}/reports/{report_type}',
    earningsReport: '/api/v1/{user_pk}/reports/earnings-statement',
    earningsReportEmbed: '/api/v1/{user_pk}/reports/earnings-statement-new',
  };

  /**
   * Asks for a single month. If the month or the year is missing, no period is sent at all.
   */
  loadReportByPeriod(
    user: MarloUser,
    report: Report,
    period_month?: PeriodValue,
    period_year?: PeriodValue,
    page_size?: number,
    sortModel?: SortModel,
  ): Observable<ReportData> {
    // The usual page size is left out of the address, whereas `loadReportByRange` sends whatever
    // size it is given.
    const query = {
      period: periodOf(period_month, period_year),
      page_size: page_size === REPORT_PAGESIZE ? undefined : page_size,
      ordering: orderingOf(sortModel),
    };
    // The month is both start and end of the range, so that data for one month is labelled in the
    // same way as data for several.
    return this.loadReport(user, report, query, monthFields([period_month, period_year, period_month, period_year]));
  }

  loadReportByRange(
    user: MarloUser,
    report: Report,
    start_period_month: PeriodValue,
    start_period_year: PeriodValue,
    end_period_month: PeriodValue,
    end_period_year: PeriodValue,
    page_size?: number,
    sortModel?: SortModel,
  ): Observable<ReportData> {
    const range = monthFields([start_period_month, start_period_year, end_period_month, end_period_year]);
    // The same range feeds the query and the label of the result, so the two cannot differ.
    return this.loadReport(user, report, { ...rangeQuery(range), page_size, ordering: orderingOf(sortModel) }, range);
  }

  loadMultipleReports(
    user: MarloUser,
    reports: readonly Report[],
    period_month?: PeriodValue,
    period_year?: PeriodValue,
    page_size?: number,
    reportSorts?: readonly ReportSortOption[],
  ): Observable<ReportData[]> {
    // Emits once, when the last report has answered, with the results in the order of `reports`.
    // One failure fails the whole, and an empty list completes without a value.
    return forkJoin(
      reports.map(report =>
        this.loadReportByPeriod(user, report, period_month, period_year, page_size, sortOf(report, reportSorts)),
      ),
    );
  }

  loadMultipleReportsByRange(
    user: MarloUser,
    reports: readonly Report[],
    start_period_month: PeriodValue,
    start_period_year: PeriodValue,
    end_period_month: PeriodValue,
    end_period_year: PeriodValue,
    page_size?: number,
    reportSorts?: readonly ReportSortOption[],
  ): Observable<ReportData[]> {
    // As a tuple the four values can be spread into the four month parameters; a plain array would
    // not pass the type check.
    const months = [start_period_month, start_period_year, end_period_month, end_period_year] as const;
    return forkJoin(
      reports.map(report => this.loadReportByRange(user, report, ...months, page_size, sortOf(report, reportSorts))),
    );
  }

  /** A widget without an endpoint has nothing to ask for, and so no data. */
  loadWidget(
    user: MarloUser,
    { widgetType, endpoint }: PartnerBusinessWidget,
    ...months: Months
  ): Observable<WidgetData> {
    const range = monthFields(months);
    const data$ = endpoint ? this.get(user, endpoint, paramsOf(rangeQuery(range))) : of(undefined);
    return data$.pipe(map(data => new WidgetData({ widgetType, ...range, data })));
  }

  loadMultipleWidgets(
    user: MarloUser,
    widgets: readonly PartnerBusinessWidget[],
    ...months: Months
  ): Observable<WidgetData[]> {
    return forkJoin(widgets.map(widget => this.loadWidget(user, widget, ...months)));
  }

  /** For the browser. */
  getEarningsReportURL(user: MarloUser): Observable<string> {
    return this.getAddress(user, this.endPoints.earningsReport);
  }

  /** For a frame inside the app. */
  getEarningsReportURLEmbed(user: MarloUser): Observable<string> {
    return this.getAddress(user, this.endPoints.earningsReportEmbed);
  }

  /** One of the grid's blocks. The filters are the report's own, not the grid's. */
  loadReportRows(
    user: MarloUser,
    report: Report,
    startRow: number,
    endRow: number,
    pageSize: number,
    sortModel?: SortModel,
    _filterModel?: unknown,
  ): Observable<ReportPage> {
    // Rows 100 to 200 give 200 / 100 = page 2. This holds for blocks of equal size that start at a
    // multiple of it, with `pageSize` being that same size.
    return this.getPage(user, report, sortModel, endRow / (endRow - startRow), pageSize);
  }

  listExportReportRows(
    user: MarloUser,
    report: Report,
    sortModel?: SortModel,
    pageNum = 1,
    pageSize = EXPORT_REPORT_PAGE_SIZE,
  ): Observable<ReportPage> {
    // A retry sends the request again without a wait. `catchError` comes after it, so the handler
    // sees a failure only when the tries are used up.
    return this.getPage(user, report, sortModel, pageNum, pageSize).pipe(
      retry(NUM_RETRIES),
      catchError(this.handleError),
    );
  }

  /** All rows, in order, handed on batch by batch so that an export can show its progress. */
  loadReportRowsPaginated(user: MarloUser, report: Report, sortModel?: SortModel): Observable<ReportRow[]> {
    // The first page goes out alone, since its count tells how many others there are.
    return this.listExportReportRows(user, report, sortModel).pipe(
      concatMap(first => {
        // With 650 rows and 100 on the first page, 6.5 is rounded up to 7 pages. An empty report
        // still counts as one page, so the export emits one empty list.
        const count = first.count > first.results.length ? Math.ceil(first.count / EXPORT_REPORT_PAGE_SIZE) : 1;
        // The first page is reused instead of being asked for again. The others are not sent yet;
        // that happens when `forkJoin` subscribes to them.
        const pages = Array.from({ length: count }, (_, index) =>
          index ? this.listExportReportRows(user, report, sortModel, index + 1) : of(first),
        );
        // Seven pages become a batch of five and one of two. `concatMap` starts a batch when the
        // one before it is complete, which limits the requests under way and keeps the rows in
        // order.
        return from(splitArrays(pages, NUM_ROWS_IN_LOAD_PAGINATED_GROUP));
      }),
      concatMap(batch => forkJoin(batch)),
      map(pages => pages.flatMap(page => page.results)),
    );
  }

  private loadReport(user: MarloUser, { reportType, endpoint }: Report, query: Query, range: MonthFields) {
    // The team progress summary has no `results`: its whole answer is the one row. For other
    // reports, a null answer or one without `results` counts as no rows.
    return this.get<Partial<ReportPage> | null>(user, endpoint, paramsOf(query)).pipe(
      map(answer => (reportType === ReportType.TeamProgressSummary ? [answer] : (answer?.results ?? []))),
      map(data => new ReportData({ reportType, ...range, data })),
    );
  }

  private getPage(user: MarloUser, report: Report, sortModel: SortModel, page: number, page_size: number) {
    // `HttpParams` is immutable, so each filter has to return the extended copy for the next one.
    // The paging and the ordering come first in the address.
    const params = report
      .getAppliedFilters()
      .reduce(
        (all, filter) => filter.appendToHttpParams(all),
        paramsOf({ page, page_size, ordering: orderingOf(sortModel) }),
      );
    return this.get<ReportPage>(user, report.endpoint, params);
  }

  /** Endpoints are the app's own and may hold slashes and a query, so they go in as they stand. */
  private get<T>(user: MarloUser, endpoint: string, params: HttpParams): Observable<T> {
    const template = this.endPoints.report.replace('{report_type}', endpoint);
    // An endpoint may bring a query of its own, such as "contacts?contact_type=downline"; the
    // client then joins the parameters with an ampersand.
    return this.http.get<T>(this.url(template, { user_pk: user.pk }), { params });
  }

  /** The address is opened and framed, so only a web address passes. */
  private getAddress(user: MarloUser, template: string): Observable<string> {
    // A missing answer or one with another kind of address becomes an empty text, which callers
    // have to take as "no address".
    return this.http
      .get<{ url?: string } | null>(this.url(template, { user_pk: user.pk }))
      .pipe(map(answer => (isWebAddress(answer?.url) ? answer.url : '')));
  }
}

function rangeQuery(range: MonthFields): Query {
  // Both ends are inclusive. An end that lacks its month or year is left out by itself, and the
  // other one still applies.
  return {
    period__gte: periodOf(range.start_period_month, range.start_period_year),
    period__lte: periodOf(range.end_period_month, range.end_period_year),
  };
}

function periodOf(month: PeriodValue, year: PeriodValue): string | undefined {
  // Month 5 of 2024 becomes "202405". Half a period would mean nothing, so both parts must be
  // there.
  return month && year ? formatPeriod(month, year) : undefined;
}

function sortOf(report: Report, options: readonly ReportSortOption[] | undefined): SortModel {
  // A sort that the caller chose for this report type wins over the report's default; without
  // either there is none.
  const chosen = options?.find(({ reportType }) => reportType === report.reportType)?.sort;
  return chosen ?? (report.defaultReportSort && [report.defaultReportSort]);
}

function orderingOf(sortModel: SortModel): string {
  // A minus sign marks descending order: order_date descending, then qv ascending, gives
  // "-order_date,qv".
  return sortModel?.map(({ colId, sort }) => (sort === 'desc' ? `-${colId}` : colId)).join(',') ?? '';
}

/** Keys without a value are left out; an empty text is sent. */
function paramsOf(query: Query): HttpParams {
  // `set` returns a new object, so its result must be carried on. The number 0 is left out like
  // undefined.
  return Object.entries(query).reduce(
    (params, [key, value]) => (value || value === '' ? params.set(key, value) : params),
    new HttpParams(),
  );
}
