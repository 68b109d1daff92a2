import { Injectable } from '@angular/core';
import {
  NgbDateAdapter,
  NgbDateParserFormatter,
  NgbDateStruct,
  NgbDatepickerI18n,
} from '@ng-bootstrap/ng-bootstrap/datepicker';
import { dayjs, formatDay } from '../../utils/dates';
import { isEnglish } from '../../utils/app-locale';

/** Any Monday. */
const MONDAY = new Date(2024, 0, 1);

/** The month's short name in the user's language. */
function monthName(month: number): string {
  return formatDay(dayjs(MONDAY).month(month - 1), 'MMM');
}

/** As the user's language has it. A calendar counts Sunday as 7. */
export function firstDayOfWeek(): number {
  return dayjs().startOf('week').day() || 7;
}

function toDay(date: Date): NgbDateStruct {
  return { year: date.getFullYear(), month: date.getMonth() + 1, day: date.getDate() };
}

/** Local midnight of the day; nothing for a day that no calendar has, such as 31 February. */
function toMidnight({ year, month, day }: NgbDateStruct): Date | null {
  const date = new Date(year, month - 1, day);
  return date.getMonth() === month - 1 && date.getDate() === day ? date : null;
}

/** Lets the date picker work with native dates. A picked day is its local midnight. */
@Injectable({ providedIn: 'root' })
export class DateNativeAdapter extends NgbDateAdapter<Date> {
  fromModel(date: unknown): NgbDateStruct | null {
    return date instanceof Date && !Number.isNaN(date.getTime()) ? toDay(date) : null;
  }

  toModel(date: NgbDateStruct | null): Date | null {
    return date && new Date(date.year, date.month - 1, date.day);
  }
}

/** Writes and reads the text of a date field. */
@Injectable({ providedIn: 'root' })
export class DatePickerDateFormatter extends NgbDateParserFormatter {
  readonly DT_FORMAT = 'MMM D, YYYY';

  format(date: NgbDateStruct | null): string {
    const midnight = date && toMidnight(date);
    return formatDay(midnight, this.DT_FORMAT);
  }

  /** Takes what `format` writes, without dots and commas too; in English also full month names. */
  parse(value: string | null): NgbDateStruct | null {
    const text = plain(value ?? '');
    return isEnglish() ? this.readMonthFirst(text) : this.findWritten(text);
  }

  /** Each language has an order of its own: the days of the text's year are tried. */
  private findWritten(text: string): NgbDateStruct | null {
    const year = Number(/.*(\d{4})/.exec(text)?.[1]);
    const days = Array.from({ length: year ? 366 : 0 }, (_, index) => toDay(new Date(year, 0, index + 1)));
    return days.find(day => plain(this.format(day)) === text) ?? null;
  }

  private readMonthFirst(text: string): NgbDateStruct | null {
    const months = Array.from({ length: 12 }, (_, index) => plain(monthName(index + 1)));
    const month = months.findIndex(name => text.startsWith(name));
    const [, day, year] = /^\D*(\d{1,2})\D+(\d{4})$/.exec(text.slice(months[month]?.length)) ?? [];
    const midnight = day && toMidnight({ year: +year, month: month + 1, day: +day });
    return midnight ? toDay(midnight) : null;
  }
}

function plain(text: string): string {
  return text
    .toLowerCase()
    .replace(/[\s.,]+/g, ' ')
    .trim();
}

/** The date picker's names, in the app's language. */
@Injectable({ providedIn: 'root' })
export class DatePickerI18n extends NgbDatepickerI18n {
  /** Weekdays run from 1 for Monday to 7 for Sunday. */
  getWeekdayLabel(weekday: number): string {
    return formatDay(dayjs(MONDAY).add(weekday - 1, 'day'), 'ddd');
  }

  getMonthShortName(month: number): string {
    return monthName(month);
  }

  /** The picker has no room for more. */
  getMonthFullName(month: number): string {
    return monthName(month);
  }

  getDayAriaLabel({ day, month, year }: NgbDateStruct): string {
    return `${day}-${month}-${year}`;
  }
}
