/*
 * Checks how weekly rows fall into two groups of four, how members' rows add up to the team's, and
 * how the change in average order size is worked out. One builder makes the rows and uses the week
 * number as `ppi` too, so an expected value names the week it came from.
 */
import { TestBed } from '@angular/core/testing';
import { inTimeZone } from '../../../../../src/testing/time-zone';
import { TrendingUserWeek } from '../../classes/reports/trending-user-week';
import { TrendingUsersMetric } from '../../constants/reports/trending-users-metric';
import { dayjs } from '../../utils/dates';
import { formatTrendingUsers, teamWeeks } from './performance-series';
import { TrendingUsersService } from './trending-users.service';

/** Week 0 begins on 4 November 2024. */
function week(number: number, user_id = 7, figures: object = {}): TrendingUserWeek {
  const day = (offset: number) =>
    dayjs('2024-11-04')
      .add(7 * number + offset, 'day')
      .format('YYYY-MM-DD');
  return { id: `${user_id}-${number}`, user_id, week_start: day(0), week_end: day(6), ppi: number, ...figures };
}

describe('the weekly series', () => {
  it.each([
    [10, [2, 3, 4, 5], [6, 7, 8, 9]],
    [6, [0, 1], [2, 3, 4, 5]],
    [3, [], [0, 1, 2]],
    [0, [], []],
  ])('of %i weeks', (length, lastMonth, thisMonth) => {
    // Seven shares no factor with 10, 6 or 3, so each week comes up once; for 10 the order starts
    // 0, 7, 4, 1, which needs the sort.
    const rows = Array.from({ length }, (_, index) => week((index * 7) % length));
    const groups = formatTrendingUsers(rows, TrendingUsersMetric.PPI);
    expect(groups.map(({ name, series }) => [name, series.map(({ value }) => value)])).toEqual([
      ['last_month', lastMonth],
      ['this_month', thisMonth],
    ]);
  });

  it.each(['America/Los_Angeles', 'Pacific/Auckland'])("names its days across a year's end in %s", zone => {
    // Week 8 begins 56 days after 4 November, on 30 December. Two rows fill only the newer group,
    // so the older one has no range.
    const [lastMonth, thisMonth] = inTimeZone(zone, () => formatTrendingUsers([week(9), week(8)]));
    expect([lastMonth.dateRange, thisMonth.dateRange]).toEqual(['--', ['Dec 30', 'Jan 12']]);
    expect(thisMonth.series[0]).toMatchObject({ name: 'Week 1', date: 'Dec 30', week_end: 'Jan 5', value: undefined });
  });
});

describe("the team's weeks", () => {
  // Plain addition makes 10.1 + 0.2 come to 10.299999999999999; 10.3 needs the sum in cents.
  // Freezing makes a write to the input throw.
  const rows = [
    week(0, 7, { tasks_completed: 50, customer_order_total: 900 }),
    week(0, 8, { tasks_completed: '3', customer_order_total: 10.1 }),
    week(0, 9, { tasks_completed: 4, customer_order_total: 0.2, customers_added: 1 }),
  ].map(row => Object.freeze(row));

  it.each([
    ['first', rows],
    ['last', [...rows].reverse()],
  ])('add up the members without the user, whose row comes %s', (_, given) => {
    expect(teamWeeks(given, 7)).toMatchObject([
      { tasks_completed: 7, customer_order_total: 10.3, customers_added: 1, consultant_added: 0 },
    ]);
  });
});

// Averages are rounded to cents before they are compared: 3.33 against 0.33 gives 909, where
// unrounded ones would give 900.
it.each([
  [100, 4, 90, 3, -17],
  [10, 3, 1, 3, 909],
  [50, 4, undefined, undefined, '12.50'],
  [0, 0, 90, 3, 0],
  [129, 1, 100, 1, 28],
  ['50.00', '4', '0.00', '0', '12.50'],
  ['0.00', '0', '90.00', '3', 0],
])('the average order of %s over %s against %s over %s reads %s', (total, orders, lastTotal, lastOrders, expected) => {
  expect(TestBed.inject(TrendingUsersService).averageOrderSize(total, orders, lastTotal, lastOrders)).toBe(expected);
});
