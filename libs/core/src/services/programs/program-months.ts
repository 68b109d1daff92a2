import { Dayjs } from 'dayjs';
import { ProgramEntry } from '../../classes/programs/program-entry';
import { DateValue } from '../../utils/calendar-day';
import { currentDay } from '../../utils/current-day';
import { dayjs, formatDay } from '../../utils/dates';
import { periodOf } from '../../utils/month-period';
import { getCurrentPeriod } from './program-dates';

/** Where a month lies, seen from this one. */
export enum PeriodStatusTypes {
  Completed = 'completed-period',
  Current = 'current-period',
  Future = 'future-period',
}

export interface MonthOption {
  /** 1 to 12. */
  month: number;
  year: number;
  period: number;
}

/** The whole run, period 0, counts as completed. */
export function getPeriodStatus(period: number | undefined): PeriodStatusTypes {
  const monthsAhead = Number(period) - getCurrentPeriod();
  return monthsAhead < 0
    ? PeriodStatusTypes.Completed
    : monthsAhead > 0
      ? PeriodStatusTypes.Future
      : PeriodStatusTypes.Current;
}

export function firstDayOf(period: number): Dayjs {
  return dayjs(new Date(Math.floor(period / 100), (period % 100) - 1));
}

/** Whole days by the calendar, so 0 on the month's last day. */
export function daysLeftInMonth(): number {
  currentDay();
  const today = dayjs();
  return today.daysInMonth() - today.date();
}

/** `startMonth` may lie beyond December. */
export function monthOptions(startMonth: number, startYear: number, count: number): MonthOption[] {
  return Array.from({ length: Math.max(count, 0) }, (_, index) => {
    const period = periodOf(new Date(startYear, startMonth - 1 + index));
    return { month: period % 100, year: Math.floor(period / 100), period };
  });
}

/** The months of a Fast Start run, which depend on how far it lies from the start of the programme's cycle. */
export function lifeMonthOptions(
  { program, user_program_start_date, extra_data }: ProgramEntry,
  startMonth: number,
  startYear: number,
  duration: number,
): MonthOption[] {
  const start = dayjs(user_program_start_date ?? null);
  const cycle = dayjs(program.current_start_date ?? null);
  const offset = Math.abs(start.month() - cycle.month() - (start.year() < cycle.year() ? 12 : 0));
  const delta = Number(extra_data.life_month) - offset;
  return delta > 0
    ? monthOptions(startMonth + offset, startYear, duration - delta)
    : monthOptions(startMonth, startYear, duration);
}

/** Takes a pattern of Angular's date pipe, as the configurations do; the pipe itself speaks English only. */
export function formatByPipePattern(date: DateValue, pattern?: string): string {
  return formatDay(date, pattern?.replace(/y+/g, 'YYYY').replaceAll('d', 'D'));
}
