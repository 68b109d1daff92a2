export type DateValue = string | Date | null | undefined;

const DATE_ONLY = /^(\d{4})-(\d{2})-(\d{2})$/;

/** Lists ask for the same dates again with every change, and reading a text takes its time. */
const parsedTimes = new Map<string, number>();

/**
 * A record's date in milliseconds: now for one that was never set, not a number for null or unreadable text.
 * A date without a time is that day's local midnight.
 */
export function timeOf(value: DateValue, now?: number): number {
  if (value === undefined) {
    return now ?? Date.now();
  }
  if (value === null) {
    return NaN;
  }
  if (value instanceof Date) {
    return value.getTime();
  }
  const known = parsedTimes.get(value);
  if (known !== undefined) {
    return known;
  }
  const day = DATE_ONLY.exec(value);
  if (day) {
    // not kept: the phone may change its time zone
    return new Date(+day[1], +day[2] - 1, +day[3]).getTime();
  }
  const time = Date.parse(value);
  parsedTimes.set(value, time);
  return time;
}

/** Local midnight of today, or of the day so many days later. */
export function dayStart(daysLater = 0, now = Date.now()): number {
  const day = new Date(now);
  return new Date(day.getFullYear(), day.getMonth(), day.getDate() + daysLater).getTime();
}

/** Also whether neither is a date. */
export function isSameDay(a: DateValue, b: DateValue): boolean {
  const [first, second] = [a, b].map(date => dayStart(0, timeOf(date ?? null)));
  return Object.is(first, second);
}

const BOUNDS_KEPT_MS = 60_000;

let today = { start: 0, end: 0, keptUntil: 0 };

/** Asked for every task of a long list, so the day's bounds are kept for a while; phones change their time zone. */
export function isToday(value: DateValue): boolean {
  const now = Date.now();
  if (now < today.start || now >= Math.min(today.end, today.keptUntil)) {
    today = { start: dayStart(0, now), end: dayStart(1, now), keptUntil: now + BOUNDS_KEPT_MS };
  }
  const time = timeOf(value, now);
  return time >= today.start && time < today.end;
}
