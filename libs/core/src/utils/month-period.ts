import { timeOf } from './calendar-day';

/** The local month of a date, or the one so many months later, as a number: 202103 for March 2021. */
export function periodOf(date: string | Date, monthsLater = 0): number {
  const day = new Date(timeOf(date));
  const month = new Date(day.getFullYear(), day.getMonth() + monthsLater);
  return month.getFullYear() * 100 + month.getMonth() + 1;
}
