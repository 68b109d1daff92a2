import dayjs, { ConfigType } from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import relativeTime from 'dayjs/plugin/relativeTime';
import timezone from 'dayjs/plugin/timezone';
import utc from 'dayjs/plugin/utc';
import { appLocale, isEnglish } from './app-locale';

dayjs.extend(advancedFormat);
dayjs.extend(localizedFormat);
dayjs.extend(relativeTime);
dayjs.extend(utc);
dayjs.extend(timezone);

export { dayjs };

/** What the date library's short patterns stand for. */
const NAMED_PATTERNS: Record<string, string> = {
  L: 'MM/DD/YYYY',
  LL: 'MMMM D, YYYY',
  ll: 'MMM D, YYYY',
  lll: 'MMM D, YYYY h:mm A',
};

const formats = new Map<string, Intl.DateTimeFormat>();

/** Making a format takes longer than drawing a row, so each is kept. */
export function dateFormat(date: Date, options: Intl.DateTimeFormatOptions, locale = appLocale()): Intl.DateTimeFormat {
  // a format stays in the time zone in which it was made, and phones travel
  const key = JSON.stringify([locale, options, date.getTimezoneOffset()]);
  const format = formats.get(key) ?? new Intl.DateTimeFormat(locale, options);
  formats.set(key, format);
  return format;
}

/**
 * A date or a time for the user to read, as "Mar 9, 2026" unless told otherwise; empty for what is no date.
 * English follows the pattern. Other languages show the same parts, in their own order and form.
 */
export function formatDay(value: ConfigType, pattern = 'll'): string {
  const day = dayjs.isDayjs(value) ? value : dayjs(value || null);
  if (!day.isValid()) {
    return '';
  }
  if (isEnglish()) {
    // the library's own language follows a moment later
    return day.locale('en').format(pattern);
  }
  // the value may stand in another time zone than the phone
  const clock = new Date(`${day.format('YYYY-MM-DDTHH:mm:ss')}Z`);
  return dateFormat(clock, { ...partsOf(pattern), timeZone: 'UTC' }).format(clock);
}

/** A day as it is stored, shared and sent: the same wherever it is read. */
export function dayText(day: ConfigType): string {
  return dayjs(day).format('YYYY-MM-DD');
}

/** By the phone's clock. A date without a time lasts until the end of its day; a missing one never ends. */
export function hasEnded(endDate: string | null | undefined): boolean {
  return !!endDate && dayjs().isAfter(endDate, endDate.includes(':') ? 'millisecond' : 'day');
}

function partsOf(pattern: string): Intl.DateTimeFormatOptions {
  const tokens = pattern.replace(/l+/gi, name => NAMED_PATTERNS[name]);
  const has = (token: string) => tokens.includes(token);
  const nameOf = (token: string) => (has(token.repeat(4)) ? 'long' : has(token.repeat(3)) ? 'short' : undefined);
  const digits = has('MM') && !nameOf('M') ? '2-digit' : 'numeric';
  return {
    weekday: nameOf('d'),
    year: has('Y') ? 'numeric' : undefined,
    month: has('M') ? (nameOf('M') ?? digits) : undefined,
    day: has('D') ? digits : undefined,
    hour: has('h') ? 'numeric' : undefined,
    minute: has('mm') ? '2-digit' : undefined,
    second: has('ss') ? '2-digit' : undefined,
  };
}
