import { Task } from '@marlo/core/classes/tasks/task';
import { DateValue, timeOf } from '@marlo/core/utils/calendar-day';

const HALF_A_YEAR_MS = 182 * 24 * 3600_000;
const DAY = { month: 'short', day: 'numeric' } as const;
const DAY_WITH_YEAR = { ...DAY, year: 'numeric' } as const;

/** The day that stands beside a task: that of its order, if it is about one. */
export const taskDay = ({ partner_order_date, dateAssigned }: Task): DateValue => partner_order_date || dateAssigned;

/** A search also finds the tasks of years ago. */
export const taskDayFormat = (day: DateValue) =>
  Math.abs(timeOf(day) - Date.now()) < HALF_A_YEAR_MS ? DAY : DAY_WITH_YEAR;
