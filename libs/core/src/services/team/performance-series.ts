import { TrendingUserWeek, WEEKLY_COUNTS } from '../../classes/reports/trending-user-week';
import { TrendingUsersMetric } from '../../constants/reports/trending-users-metric';
import { formatDay } from '../../utils/dates';
import { groupBy } from '../../utils/group-by';

const WEEKS_IN_GROUP = 4;

export interface PerformanceWeek {
  name: string;
  /** Dates as they are shown. */
  date: string;
  week_start: string;
  week_end: string;
  value?: number;
  user: TrendingUserWeek;
}

export interface PerformanceGroup {
  /** A text key. */
  name: 'last_month' | 'this_month';
  dateRange: [start: string, end: string] | '--';
  /** Oldest first. */
  series: PerformanceWeek[];
}

export type PerformanceSeries = [lastMonth: PerformanceGroup, thisMonth: PerformanceGroup];

/** The newest four weeks and the four before them, whatever months they fall in. */
export function formatTrendingUsers(
  rows: readonly TrendingUserWeek[],
  metric?: TrendingUsersMetric,
): PerformanceSeries {
  const oldestFirst = [...rows].sort(
    (a, b) => Number(a.week_start > b.week_start) - Number(a.week_start < b.week_start),
  );
  return [
    toGroup('last_month', oldestFirst.slice(-2 * WEEKS_IN_GROUP, -WEEKS_IN_GROUP), metric),
    toGroup('this_month', oldestFirst.slice(-WEEKS_IN_GROUP), metric),
  ];
}

/** One row a week, with the counts of all members added up. The user's own are no part of the team's. */
export function teamWeeks(rows: readonly TrendingUserWeek[], userPk: number | undefined): TrendingUserWeek[] {
  return [...groupBy(rows, row => row.week_start).values()].map(week => {
    const members = week.filter(row => row.user_id !== userPk);
    const team = { ...week[0] };
    for (const count of WEEKLY_COUNTS) {
      // amounts have cents, and may come as text
      team[count] = members.reduce((cents, row) => cents + Math.round((Number(row[count]) || 0) * 100), 0) / 100;
    }
    return team;
  });
}

function toGroup(
  name: PerformanceGroup['name'],
  rows: readonly TrendingUserWeek[],
  metric?: TrendingUsersMetric,
): PerformanceGroup {
  const series = rows.map((row, index): PerformanceWeek => {
    const date = shortDate(row.week_start);
    return {
      name: `Week ${index + 1}`,
      date,
      week_start: date,
      week_end: shortDate(row.week_end),
      value: metric && row[metric],
      user: row,
    };
  });
  return { name, dateRange: series.length ? [series[0].week_start, series[series.length - 1].week_end] : '--', series };
}

function shortDate(day: string): string {
  return formatDay(day, 'MMM D');
}
