/*
 * Checks the reports service from outside: the addresses it asks for, what it makes of the
 * answers, and what survives in shared links and in local storage. The HTTP back end is the
 * testing one, so a test subscribes first and then inspects or answers the open requests by hand.
 * The clock stands in May 2024 and storage is emptied before each test, because periods and stored
 * settings depend on them. Most checks of a report's set-up read the query that it leads to, not
 * its fields.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Observable, firstValueFrom } from 'rxjs';
import { loadEnglishTexts } from '../../../../../src/testing/english-texts';
import { FeatureFlag } from '../../classes/user/feature-flag';
import { MarloUser } from '../../classes/user/marlo-user';
import { Report } from '../../classes/reports/report';
import { ReportView } from '../../classes/reports/report-view';
import { REPORT_SETTINGS_KEY } from '../../constants/authentication';
import { FilterOperatorTypes } from '../../constants/reports/filter-types';
import { TeamProgressSummaryReport } from '../../constants/reports/dashboard-reports';
import { defineReport } from '../../constants/reports/define-report';
import { OrdersReport, PSQVReport } from '../../constants/reports/order-reports';
import { atLeast, period } from '../../constants/reports/report-filters';
import { ConsultantAttritionReport, TeamContactInformationReport } from '../../constants/reports/team-reports';
import { TeamPerformanceWidget } from '../../constants/reports/widgets';
import { TokenOwnerService } from '../session/token-owner.service';
import { ReportsService } from './reports.service';

/**
 * The 7 is the pk of the user below; `addressOf` cuts this part off, so the expectations start at
 * the endpoint.
 */
const BASE = 'https://api.test/api/v1/7/reports/';
const user = new MarloUser({ pk: 7, partner_mlm: 'aubrel', country: 'Japan' });

let service: ReportsService;
let http: HttpTestingController;

beforeEach(() => {
  // Months count from zero here, so this is 15 May 2024 and "this month" is 202405 until a test
  // moves the clock.
  vi.useFakeTimers({ now: new Date(2024, 4, 15) });
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  // Settings that one test stores would otherwise set up the reports of the next.
  localStorage.clear();
  loadEnglishTexts();
  service = TestBed.inject(ReportsService);
  http = TestBed.inject(HttpTestingController);
});
afterEach(() => vi.useRealTimers());

/**
 * Subscribing is what sends the request. `expectOne` throws unless exactly one is open, so this
 * suits calls that lead to a single request, which then stays unanswered.
 */
const addressOf = (request: Observable<unknown>) => {
  request.subscribe();
  return http.expectOne(() => true).request.urlWithParams.replace(BASE, '');
};
/**
 * Drops the paging and the empty ordering, which come first, and decodes the rest. What remains is
 * the part that the report's filters have added.
 */
const filtersOf = (report: Report) =>
  decodeURIComponent(addressOf(service.loadReportRows(user, report, 0, 100, 100)).replace(/.*ordering=&?/, ''));
/**
 * Sets a report up from what is stored under its id. With nothing stored, this still brings the
 * current month up to date.
 */
const opened = (report: Report) =>
  service.updateReportFromLocalStorage(report, service.loadReportFromLocalStorage(report.id));

describe('the requests for reports', () => {
  // Starts with the default sort of the orders, so `slice(1)` below leaves a sort that differs
  // from it.
  const byDate = [OrdersReport.defaultReportSort!, { colId: 'qv', sort: 'asc' } as const];

  // In turn: a size of 100 is the usual one and is left out; a month without a year sends no
  // period; a sort given for the report type replaces the default; an endpoint with its own query
  // is extended, with months as numbers or texts; a widget sends no ordering; rows 100 to 200 are
  // page 2, with the report's own range of months behind the paging.
  it.each<[string, () => Observable<unknown>]>([
    [
      'orders?period=202405&ordering=-order_date,qv',
      () => service.loadReportByPeriod(user, OrdersReport, 5, 2024, 100, byDate),
    ],
    [
      'orders?page_size=50&ordering=-order_date',
      () => service.loadMultipleReports(user, [OrdersReport], 5, undefined, 50),
    ],
    [
      'orders?period=202405&ordering=qv',
      () =>
        service.loadMultipleReports(user, [OrdersReport], 5, 2024, 100, [{ ...OrdersReport, sort: byDate.slice(1) }]),
    ],
    [
      'contacts?contact_type=downline&period__gte=202311&period__lte=202405&page_size=100&ordering=',
      () => service.loadReportByRange(user, TeamContactInformationReport, 11, 2023, '5', '2024', 100),
    ],
    [
      'team-performance-by-month?period__gte=202401&period__lte=202406',
      () => service.loadWidget(user, TeamPerformanceWidget, 1, 2024, 6, 2024),
    ],
    [
      'attrition?page=2&page_size=100&ordering=&period__gte=202305&period__lte=202405',
      () => service.loadReportRows(user, opened(ConsultantAttritionReport), 100, 200, 100),
    ],
  ])('go to %s', (address, request) => expect(addressOf(request())).toBe(address));

  // A visible tab for the order date drops the month even before a date is filled in, hence the
  // empty text in the middle. The name with an ampersand shows that values are encoded, since it
  // would otherwise end the parameter.
  it('leave the month out while the order date has a tab', () => {
    const named = opened(OrdersReport).withFilter('first_name', { filter: 'a&b', filterTabVisible: true });
    expect(filtersOf(named)).toBe('period=202405&contacts__first_name__icontains=a&b');
    const dated = opened(OrdersReport).withFilter('order_date', { filterTabVisible: true });
    expect(filtersOf(dated)).toBe('');
    expect(filtersOf(dated.withFilter('order_date', { filter: '2024-02-01' }))).toBe('order_date__gte=2024-02-01');
  });

  it('take the summary as one row, and an answer without results as none', async () => {
    // `firstValueFrom` subscribes at once, so both requests are open by the time they are answered
    // below.
    const loaded = firstValueFrom(
      service.loadMultipleReports(user, [TeamProgressSummaryReport, OrdersReport], 5, 2024),
    );
    // Both reports get the same answer. It has no `results`, so it is a row for the summary and
    // nothing for the orders.
    http.match(() => true).forEach(request => request.flush({ have_advanced: 2 }));
    expect((await loaded).map(({ id, data }) => [id, data])).toEqual([
      ['team-progress-summary-5-2024-5-2024', [{ have_advanced: 2 }]],
      ['orders-5-2024-5-2024', []],
    ]);
  });

  // Only the first is a web address; a script address and a missing one both end as an empty text.
  it.each([
    [{ url: 'https://pay.test/1' }, 'https://pay.test/1'],
    [{ url: 'javascript:alert(1)' }, ''],
    [{}, ''],
  ])('make of the earnings answer %j the address "%s"', async (answer, address) => {
    // The promise is awaited after the answer; awaiting it here would wait for ever.
    const url = firstValueFrom(service.getEarningsReportURLEmbed(user));
    http.expectOne(`${BASE}earnings-statement-new`).flush(answer);
    expect(await url).toBe(address);
  });
});

describe('an export', () => {
  // `match` also takes the requests off the open list, so each call returns those sent since the
  // last one.
  const pending = () => http.match(() => true);
  // Answers one round of requests. A row holds just its page number, which lets the events show
  // the order of the pages.
  const answer = (count: number, failing?: number) => {
    // The last request is answered first, so the right order cannot come from the answers' timing.
    // Requests that these answers set off, such as a retry, wait for the next round.
    for (const request of pending().reverse()) {
      const page = Number(request.request.params.get('page'));
      if (page === failing) {
        request.flush('', { status: 500, statusText: 'Failed' });
      } else {
        request.flush({ count, results: count ? [{ page }] : [] });
      }
    }
  };
  let events: unknown[];

  beforeEach(() => {
    events = [];
    // Subscribing sends the request for the first page, so each test begins with that one open.
    service.loadReportRowsPaginated(user, OrdersReport).subscribe({
      next: rows => events.push(rows.map(row => row['page'])),
      complete: () => events.push('complete'),
      error: () => events.push('error'),
    });
  });

  // 650 rows make seven pages. The first round answers page 1, the second pages 5, 4 and 2 while
  // page 3 fails, and nothing is emitted yet. The third answers page 3 again, which completes the
  // first batch and sends pages 6 and 7 for the fourth.
  it('comes in batches, in order however the pages are answered, and gets over a failed page', () => {
    answer(650);
    answer(650, 3);
    expect(events).toEqual([]);
    answer(650);
    answer(650);
    expect(events).toEqual([[1, 2, 3, 4, 5], [6, 7], 'complete']);
  });

  // Page 3 fails in rounds two, three and four: the first try and two more. The error ends the
  // export, so the second batch is never asked for.
  it('ends at a page that keeps failing', () => {
    [1, 2, 3, 4].forEach(() => answer(650, 3));
    expect([events, pending()]).toEqual([['error'], []]);
  });

  // Even without rows there is one emission before the end, so a caller gets a list to work with.
  it('of an empty report is one empty list', () => {
    answer(0);
    expect(events).toEqual([[], 'complete']);
  });
});

describe('what a user is offered', () => {
  // Returns the number of reports, the id of the first, and the number of programme reports, for
  // the usual user with some values changed.
  const offered = async (values: Partial<MarloUser>) => {
    const someone = new MarloUser({ ...user, ...values });
    const reports = await firstValueFrom(service.getAvailableReports(someone.getPartnerMLM(), someone));
    const programs = await firstValueFrom(service.getProgramReports(someone.getPartnerMLM(), someone));
    return [reports.length, reports[0]?.id, programs.length];
  };

  it("depends on the firm, the user's role and the country", async () => {
    expect(await offered({})).toEqual([20, 'advancement', 3]);
    // A partner user gets another list, but the same programme reports.
    expect(await offered({ is_partner_user: true })).toEqual([1, 'recognition', 3]);
    expect(await offered({ partner_mlm: 'quenby' })).toEqual([0, undefined, 0]);
    // This changes the shared definition, so it is removed again before the expectation, which
    // could throw and leave it to later tests.
    OrdersReport.excludedCountries = ['JP'];
    const counts = [(await offered({}))[0], (await offered({ country: 'Canada' }))[0]];
    delete OrdersReport.excludedCountries;
    expect(counts).toEqual([19, 20]);
  });

  // A firm may hold the reports themselves where others hold the name of a list.
  it('can be lists that a firm brings itself', async () => {
    const firm = { ...user.getPartnerMLM(), consultantReports: [PSQVReport] };
    expect(await firstValueFrom(service.getAvailableReports(firm, user))).toEqual([PSQVReport]);
  });

  it('as months reaches back to the same month', () => {
    // Two years make 24 months plus the current one, so the list ends in the same month, May 2022.
    // The shorter list has twelve months back at index 12.
    const ids = service.getLastXYearsReportingPeriods(2).map(({ id }) => id);
    expect([ids.length, ids[0], ids[1], ids.at(-1)]).toEqual([25, 'current_month', 'Apr 2024', 'May 2022']);
    expect(service.getAvailableReportingPeriods().at(12)).toEqual({
      display: '05/2023',
      periodMonth: '5',
      periodYear: '2023',
    });
  });
});

describe('a shared view', () => {
  // Sends a report through a link and applies the result to the untouched definition, so whatever
  // arrives must have been in the address.
  const through = (report: Report) => {
    const link = new URL(service.getReportView(report).getFullUrl());
    expect(link.href).toContain(`https://web.test/app/reporting/report?id=${report.id}&view=`);
    return service.updateReportFromView(
      report.id === 'orders' ? OrdersReport : ConsultantAttritionReport,
      ReportView.fromViewParam(link.searchParams.get('view')!),
    );
  };

  it('carries Japanese text, a range of dates and the columns, and leaves the definition alone', () => {
    // Compared at the end, to show that neither the filters nor the view were written into the
    // shared definition.
    const before = JSON.stringify(OrdersReport);
    // The text mixes characters that `btoa` alone would refuse, as they do not fit into one byte.
    const shared = opened(OrdersReport)
      .withFilter('last_name', { filter: '森 é 🌸', filterTabVisible: true })
      .withFilter('enrollment_date', {
        filter: '2023-01-01',
        filterTo: '2023-06-30',
        operator: FilterOperatorTypes.Range,
        filterTabVisible: true,
      });
    const report = through(new Report({ ...shared, gridColumns: ['qv'] }));
    expect(filtersOf(report)).toBe(filtersOf(shared));
    // The column of the first name is back although the shared list did not have it.
    expect([report.gridColumns, report.activeFilterTab]).toEqual([['contacts__first_name', 'qv'], 'last_name']);
    expect(JSON.stringify(OrdersReport)).toBe(before);
  });

  it('keeps its months, also once it is stored', () => {
    service.saveReportToLocalStorage(through(opened(ConsultantAttritionReport)));
    // In September a range that is still relative would have moved; this one has to stay as it was
    // when shared.
    vi.setSystemTime(new Date(2024, 8, 1));
    expect(filtersOf(opened(ConsultantAttritionReport))).toBe('period__gte=202305&period__lte=202405');
  });

  // Texts that are not base64 or not JSON, and JSON of the wrong shape, down to a filter value
  // that is an object. They must give undefined, not throw.
  it.each([
    '%%%',
    '',
    btoa('no JSON'),
    btoa('null'),
    btoa('{}'),
    btoa('{"filters":[null]}'),
    btoa('{"filters":[],"columns":7}'),
    btoa('{"filters":[{"field":"qv","filter":{"toString":1}}]}'),
  ])('is none for "%s"', text => expect(ReportView.fromViewParam(text)).toBeUndefined());

  // The view brings a number under the name `isActive`. The period still reaches the query, so the
  // number has not taken the place of what the filter needs there.
  it("cannot replace a filter's methods", () => {
    const view = ReportView.fromViewParam(
      btoa(
        '{"filters":[],"period":{"field":"period","filter":"202401","filterTab":false,"operator":"equals","isActive":1}}',
      ),
    );
    expect(filtersOf(service.updateReportFromView(OrdersReport, view))).toBe('period=202401');
  });

  it('cannot name a filter, which would bring foreign links and pictures into its tab', () => {
    const headerName = '<a href="https://foreign.test">Sign in again</a>';
    const filter = { field: 'period', filter: '202401', operator: 'equals', filterTabVisible: true, headerName };
    const view = ReportView.fromViewParam(
      btoa(JSON.stringify({ filters: [{ ...filter, field: 'qv' }], period: filter })),
    );
    const report = service.updateReportFromView(OrdersReport, view);
    // Shows that the view was applied; without this, the next check would also pass for a view
    // that was turned down.
    expect(filtersOf(report)).toContain('period=202401');
    expect(JSON.stringify(report.filterModels)).not.toContain('foreign');
  });
});

describe("a report's stored settings", () => {
  it('come back, with "this month" as it is today and a picked month as it was', () => {
    // Index 2 is two months back, March 2024.
    const past = service.getLastXYearsReportingPeriods()[2];
    service.saveReportToLocalStorage(opened(OrdersReport).withFilter('qv', { filter: 50, filterTabVisible: true }));
    service.saveReportToLocalStorage(opened(ConsultantAttritionReport).withPeriod(past));
    // In January 2025 the orders move on to the new month, while the picked March stays.
    vi.setSystemTime(new Date(2025, 0, 2));
    expect(filtersOf(opened(OrdersReport))).toBe('period=202501&qv__gte=50');
    expect(filtersOf(opened(ConsultantAttritionReport))).toBe('period=202403');
  });

  it('bring back a filter that a flag once hid', () => {
    // The column and the filter for `miles` belong together: the flag is declared on the column
    // and has to take the filter with it.
    const definition = defineReport({
      ...{ id: 'flagged', reportType: OrdersReport.reportType, endpoint: 'flagged' },
      columns: [['name'], ['miles', { featureFlag: 'miles' }]],
      filterModels: [atLeast('miles'), period()],
    });
    const fieldsOf = (report: Report) =>
      [report.getReportColumns(), report.filterModels!].map(list => list.map(({ field }) => field));
    // Opens the definition anew each time, so what was stored in between has its effect.
    const flagged = (isEnabled: boolean) =>
      service.getFeatureFlaggedReportColumns(opened(definition), [new FeatureFlag({ name: 'miles', isEnabled })]);

    // A flag that is not in the list hides nothing; it has to be there and off.
    expect(fieldsOf(service.getFeatureFlaggedReportColumns(definition, []))).toEqual(fieldsOf(definition));
    expect(fieldsOf(flagged(false))).toEqual([['name'], ['period']]);
    service.saveReportToLocalStorage(flagged(false));
    // The stored settings lack the filter for `miles`, so it comes from the definition and lands
    // behind the stored ones.
    expect(fieldsOf(flagged(true))).toEqual([
      ['name', 'miles'],
      ['period', 'miles'],
    ]);
  });

  // Broken JSON, null, and entries of the wrong shape: the report then opens as if nothing had
  // been stored.
  it.each(['{', 'null', '{"orders":{"filterModels":[null]}}', '{"orders":{"gridColumns":3}}'])(
    'are none when damaged: %s',
    text => {
      localStorage.setItem(REPORT_SETTINGS_KEY, text);
      expect(service.loadReportFromLocalStorage('orders')).toBeUndefined();
    },
  );

  it('stay with their user, and go at a sign-out and for the next user', () => {
    const owner = TestBed.inject(TokenOwnerService);
    owner.set(7);
    // Stores settings, makes the change and tells whether they are still there.
    const survives = (change: () => void) => {
      service.saveReportToLocalStorage(OrdersReport);
      change();
      return !!service.loadReportFromLocalStorage('orders');
    };
    // The steps build on each other. The last one stores settings after the sign-out, while there
    // is no owner, and they must not pass to user 9.
    expect([() => owner.set(7), () => owner.set(8), () => owner.forget(), () => owner.set(9)].map(survives)).toEqual([
      true,
      false,
      false,
      false,
    ]);
  });
});
