/*
 * Pins down how reports behave under a controlled clock: how a period filter gets its months and
 * moves on with the calendar, how cell values turn into text, and how the business metrics arrive
 * at their totals and counts. Every test starts at noon on 31 May 2024 with the English texts
 * loaded, and tests that need another day or language change them for themselves. Clock and locale
 * are shared state, so both are put back after each test.
 */
import { inTimeZone } from '../../../../../src/testing/time-zone';
import { loadEnglishTexts } from '../../../../../src/testing/english-texts';
import { ReportPeriodType } from '../../constants/reports/report-period-type';
import { contains, period } from '../../constants/reports/report-filters';
import { PartnerBusinessMetrics } from './partner-business-metrics';
import { Report } from './report';
import {
  createOrderStatusOptions,
  createOrderTypeOptions,
  formatReportCurrency,
  formatReportDate,
  formatReportNumber,
  translateOrderStatus,
  translateOrderType,
  translatePlace,
} from './report-formats';
import { CurrentPeriod, Last12MonthsReportPeriod, Last6MonthsReportPeriod, ReportPeriod } from './report-period';
import { appLocale } from '../../utils/app-locale';

/**
 * A picked past month. Its type leaves the filter's `relativePeriodId` undefined, which is what
 * keeps a later renewal from moving it.
 */
const march = () => new ReportPeriod({ reportPeriodType: ReportPeriodType.HistoryMonth, month: 3, year: 2024 });
const monthsOf = (report: Report) => {
  const { filter, filterTo, operator } = report.getFilter('period')!;
  return [filter, filterTo, operator];
};

// The month index 4 is May. The 31st matters: six months back from it would be 31 November, which
// rolls over into December, so the expected 202311 holds only because months are counted from
// their first day.
beforeEach(() => {
  loadEnglishTexts();
  vi.useFakeTimers({ now: new Date(2024, 4, 31, 12) });
});
afterEach(() => {
  vi.useRealTimers();
  appLocale.set('en-US');
});

describe("a report's period", () => {
  // 02:00 UTC on 1 January is still 18:00 on 31 December in Los Angeles, but already 11:00 on 1
  // January in Tokyo. The starts in a row are for the current month, six months back and twelve
  // months back.
  it.each([
    ['America/Los_Angeles', '202312', '202306', '202212'],
    ['Asia/Tokyo', '202401', '202307', '202301'],
  ])("follows the phone's calendar over the year's end in %s", (zone, ...starts) => {
    vi.setSystemTime(new Date('2024-01-01T02:00:00Z'));
    inTimeZone(zone, () => {
      const periods = [CurrentPeriod, Last6MonthsReportPeriod, Last12MonthsReportPeriod];
      expect(periods.map(choice => choice.getPeriodStart())).toEqual(starts);
      // A run ends in the current month, so its end equals the start of the current period.
      expect(Last12MonthsReportPeriod.getPeriodEnd()).toBe(starts[0]);
    });
  });

  it('starts as the default one, unless the filter has a value', () => {
    // `values` is spread last, so a case can replace the empty period filter with one of its own.
    const built = (values: Partial<Report>) => monthsOf(new Report({ filterModels: [period()], ...values }));
    expect(built({})).toEqual(['202405', undefined, 'equals']);
    expect(built({ defaultReportPeriodId: 'last_6_months' })).toEqual(['202311', '202405', 'range']);
    // A filter that already has a value is left alone by the constructor, whatever the default
    // period is.
    expect(built({ filterModels: [period({ filter: '202401' })] })).toEqual(['202401', undefined, 'equals']);
  });

  it('moves on with the calendar unless a past month was picked', () => {
    const report = new Report({ filterModels: [period(), contains('name')] });
    const picks = [report, report.withPeriod(Last12MonthsReportPeriod)];
    // Built from the copy that holds a run, to show that picking a single month clears `filterTo`
    // and turns the operator back to equals.
    picks.push(picks[1].withPeriod(march()));
    // Renewal reads the clock when it is called: twelve months before January 2025 is 202401,
    // while the picked March stays 202403.
    vi.setSystemTime(new Date(2025, 0, 1));
    expect(picks.map(pick => monthsOf(pick.withRenewedPeriod()))).toEqual([
      ['202501', undefined, 'equals'],
      ['202401', '202501', 'range'],
      ['202403', undefined, 'equals'],
    ]);
    // Renewing gives copies, so the first report still holds its May.
    expect(monthsOf(report)[0]).toBe('202405');
  });

  it('is named as the language has it', () => {
    const periods = [CurrentPeriod, Last12MonthsReportPeriod, march()];
    expect(periods.map(choice => choice.displayName())).toEqual(['This month', 'Last 12 months', 'Mar 2024']);
    appLocale.set('ja-JP');
    expect([march().displayName(), formatReportDate('2024-01-05')]).toEqual(['2024年3月', '2024/01/05']);
  });
});

describe("a report's cells", () => {
  // Each call is wrapped in a function because the table is built before `beforeEach` has loaded
  // the texts. A bare day keeps its date even west of UTC, while a full timestamp moves to the
  // local zone: 20:00 at -05:00 is 10:00 the next morning in Tokyo.
  it.each<[() => unknown, unknown]>([
    [() => formatReportNumber('12.5'), '13'],
    [() => formatReportNumber(0), '0'],
    [() => formatReportNumber(''), ''],
    [() => formatReportNumber(null), null],
    [() => formatReportNumber('n/a'), 'n/a'],
    [() => formatReportCurrency(234.5, 'jpy'), '235'],
    [() => formatReportCurrency(10.1 + 0.2), '10.30'],
    [() => inTimeZone('America/Los_Angeles', () => formatReportDate('2024-11-01')), 'Nov 01, 2024'],
    [() => inTimeZone('Asia/Tokyo', () => formatReportDate('2024-12-31T20:00:00-05:00')), 'Jan 01, 2025'],
    [() => formatReportDate('soon'), 'Invalid date'],
    [() => translatePlace('JP'), 'Japan'],
    [() => translatePlace('St. Paul {x}'), 'St. Paul {x}'],
    [() => translateOrderStatus(' Submitted ', true), 'Pending'],
    [() => translateOrderStatus(' Submitted '), 'Submitted'],
    [() => translateOrderStatus(' Lost '), ' Lost '],
    [() => translateOrderType(' PC '), 'Preferred customer order'],
    [() => translateOrderType(undefined), undefined],
  ])('%s', (format, text) => expect(format()).toBe(text));

  it("offer the back office's statuses and types as filters", () => {
    expect([createOrderStatusOptions().length, createOrderTypeOptions().length]).toEqual([9, 13]);
    // With the flag, the value stays `submitted` and only its name changes to pending, in step
    // with the cell text above.
    expect(createOrderStatusOptions(true)[1]).toEqual({ name: 'order.status.pending', value: 'submitted' });
    expect(createOrderTypeOptions(true).every(({ value }) => String(value).endsWith('template'))).toBe(true);
  });
});

describe('the business metrics', () => {
  // A leg shows its volume less what is missing, here 500 - 0 and 500 - 150. With nothing missing
  // on either side, both show 0.
  it.each([
    [0, 0, [0, 0]],
    [0, 150, [500, 350]],
  ])('with %d and %d still missing show the legs at %j', (left, right, totals) => {
    const metrics = new PartnerBusinessMetrics({
      cycle_volume_left: 500,
      cycle_volume_right: 500,
      cycle_volume_left_remaining: left,
      cycle_volume_right_remaining: right,
    });
    expect([metrics.cycle_volume_left_total(), metrics.cycle_volume_right_total()]).toEqual(totals);
  });

  // The count is the smaller of the two numbers: 3 enrollments against 2 required give 2, against
  // 5 they give 3.
  it('count no more enrollments than an award requires', () => {
    const metrics = new PartnerBusinessMetrics({
      team_builders_enrollments: 3,
      team_builders_award_one: 2,
      team_builders_award_two: 5,
    });
    expect([metrics.team_builders_award_one_count(), metrics.team_builders_award_two_count()]).toEqual([2, 3]);
  });
});
