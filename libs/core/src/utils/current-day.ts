import { signal } from '@angular/core';
import { dayStart } from './calendar-day';

/** Local midnight of today, kept by the `TodayService`. A signal, so what is computed from it follows the calendar. */
export const currentDay = signal(dayStart());
