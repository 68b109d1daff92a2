/*
 * Runs the report and widget effects against the whole store, with a fake clock and a fake HTTP
 * back end. One set of cache tests serves both kinds of data, as each table row supplies its own
 * way to load, read and check what is pending. The tests dispatch an action, take the requests it
 * opened, answer them by hand and then read the store. A second group covers what concerns reports
 * alone.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Action, Store } from '@ngrx/store';
import { Observable } from 'rxjs';
import { provideWholeStore } from '../../../../../src/testing/store';
import { MarloUser } from '../../classes/user/marlo-user';
import { Months } from '../../classes/reports/months';
import { ReportType } from '../../constants/reports/report-type';
import { WidgetType } from '../../constants/reports/widget-type';
import { LoadReportData, LoadReportDataByRange } from '../actions/reports.actions';
import { GetUserSuccess, LogoutSuccess } from '../actions/user.actions';
import { LoadWidgetData } from '../actions/widgets.actions';
import { PartnerBusinessFacade } from '../facades/partner-business.facade';
import { ReportsQuery } from '../queries/reports.query';
import { WidgetsQuery } from '../queries/widgets.query';
import { getIsReportLoading } from '../selectors/reports.selectors';
import { getIsWidgetLoading } from '../selectors/widgets.selectors';
import { ReportsEffect } from './reports.effects';
import { WidgetsEffect } from './widgets.effects';

const MINUTE = 60_000;
/**
 * Both runs end in June 2024 and differ in their start, so records told apart by their last month
 * alone would be mixed up.
 */
const SPRING: Months = [1, 2024, 6, 2024];
const JUNE: Months = [6, 2024, 6, 2024];

let store: Store;
let http: HttpTestingController;

beforeEach(() => {
  // The fake clock must be in place before the store and its effects exist, so that every load is
  // stamped with time the tests control.
  vi.useFakeTimers();
  TestBed.configureTestingModule({ providers: [provideWholeStore([ReportsEffect, WidgetsEffect])] });
  store = TestBed.inject(Store);
  http = TestBed.inject(HttpTestingController);
  store.dispatch(new GetUserSuccess(new MarloUser({ pk: 7, partner_mlm: 'aubrel' })));
});
afterEach(() => vi.useRealTimers());

function now<T>(stream: Observable<T>): T {
  // Reads what the stream emits at once on subscription. If it emits nothing then, the result is
  // undefined despite the type, so callers use optional access.
  let latest!: T;
  stream.subscribe(value => (latest = value)).unsubscribe();
  return latest;
}

function requestsOf(action: Action) {
  // Matching takes the requests out of the controller's queue, so a later call returns only those
  // opened since. This relies on effects sending their requests during the dispatch.
  store.dispatch(action);
  return http.match(() => true);
}

const REPORTS = [ReportType.Orders, ReportType.PSQV];
const WIDGETS = [WidgetType.TeamPerformance, WidgetType.ConsultantAttrition];

describe.each([
  {
    name: 'reports',
    load: (count: number, months: Months) => new LoadReportDataByRange(REPORTS.slice(0, count), ...months),
    read: (months: Partial<Months>) => now(TestBed.inject(ReportsQuery).getDataForReport(REPORTS[0], ...months))?.data,
    pending: () => REPORTS.map(type => now(store.select(getIsReportLoading(type)))),
  },
  {
    name: 'widgets',
    load: (count: number, months: Months) => new LoadWidgetData(WIDGETS.slice(0, count), ...months),
    // Widget data keeps its rows one level deeper, under results. Unwrapping them here lets the
    // same expectations hold for both kinds.
    read: (months: Partial<Months>) =>
      (now(TestBed.inject(WidgetsQuery).getDataForWidget(WIDGETS[0], ...months))?.data as { results?: unknown })
        ?.results,
    pending: () => WIDGETS.map(type => now(store.select(getIsWidgetLoading(type)))),
  },
])('the cache of $name', ({ load, read, pending }) => {
  // Answers every request the load opened and returns their number, so 0 means that the cache
  // served it all.
  const fetches = (count: number, months: Months, row = 'new') =>
    requestsOf(load(count, months)).map(request => request.flush({ results: [row] })).length;

  it('answers for 15 minutes after each success, and fetches only what is stale', () => {
    expect(fetches(1, SPRING, 'first')).toBe(1);
    // At exactly 15 minutes the first type is still fresh, so a load of both types sends one
    // request, for the second. The months are given as text here and must find the same record as
    // numbers do.
    vi.advanceTimersByTime(15 * MINUTE);
    expect([fetches(2, ['1', '2024', '6', '2024']), read(SPRING), pending()]).toEqual([1, ['first'], [false, false]]);
    // At minute 25 the first type was last fetched 25 minutes ago, yet nothing is sent: the
    // success at minute 15 counts for both types it was asked for.
    vi.advanceTimersByTime(10 * MINUTE);
    expect(fetches(2, SPRING)).toBe(0);
    // One millisecond past the limit, counted even from the load at minute 25, both types are
    // stale and fetched again.
    vi.advanceTimersByTime(15 * MINUTE + 1);
    expect([fetches(2, SPRING), read(SPRING)]).toEqual([2, ['new']]);
  });

  it('keeps runs of months apart, in whatever order they are answered', () => {
    // The spring request stays open while June is asked for and answered, so the older request is
    // answered last. A read without months must still give June, and a run with another start
    // finds nothing.
    const [spring] = requestsOf(load(1, SPRING));
    fetches(1, JUNE, 'june');
    spring.flush({ results: ['spring'] });
    expect([read(SPRING), read(JUNE), read([]), read([1, 2023, 6, 2024])]).toEqual([
      ['spring'],
      ['june'],
      ['june'],
      undefined,
    ]);
  });

  it('stores nothing of a load that fails in part, and asks again', () => {
    // The first request succeeds and the second is refused. Neither type may stay pending, and the
    // next load must send both again, including the one that had been answered.
    const [first, second] = requestsOf(load(2, SPRING));
    expect(pending()).toEqual([true, true]);
    first.flush({ results: [] });
    second.flush('', { status: 400, statusText: 'Refused' });
    expect([read([]), pending(), fetches(2, SPRING)]).toEqual([undefined, [false, false], 2]);
  });

  it('gives a load up at the sign-out', () => {
    const [request] = requestsOf(load(1, SPRING));
    store.dispatch(new LogoutSuccess());
    expect(request.cancelled).toBe(true);
  });
});

describe('a load of reports', () => {
  it('for one month shares its record with the run of that month', () => {
    // The page sizes differ, 10 and 100, and still the second load sends nothing, because only
    // type and months decide.
    requestsOf(new LoadReportData([ReportType.Orders], 6, 2024, 10))[0].flush({ results: [] });
    expect(requestsOf(new LoadReportDataByRange([ReportType.Orders], ...JUNE, 100))).toEqual([]);
  });

  it('that several screens want whole is sent once', () => {
    const facade = TestBed.inject(PartnerBusinessFacade);
    const open = () => facade.loadWholeReport(ReportType.SolutionTool);
    // Two screens open before any answer is there, and a third opens after it. Just one request
    // may go out in all.
    [open, open].forEach(run => run());
    const [request, ...others] = http.match(() => true);
    request.flush({ results: ['row'] });
    open();
    expect([others, http.match(() => true)]).toEqual([[], []]);
    expect(now(facade.reportData$(ReportType.SolutionTool))?.data).toEqual(['row']);
  });

  it('ends also for a type that has no definition', () => {
    // No request is sent, so no answer could end the load. It must end by itself, or the type
    // would stay pending.
    expect(requestsOf(new LoadReportData([ReportType.ScoreCard], 6, 2024))).toEqual([]);
    expect(now(store.select(getIsReportLoading(ReportType.ScoreCard)))).toBe(false);
  });
});
