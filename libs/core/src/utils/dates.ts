import dayjs from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import relativeTime from 'dayjs/plugin/relativeTime';
import timezone from 'dayjs/plugin/timezone';
import utc from 'dayjs/plugin/utc';

dayjs.extend(advancedFormat);
dayjs.extend(localizedFormat);
dayjs.extend(relativeTime);
dayjs.extend(utc);
dayjs.extend(timezone);

export { dayjs };

/** In the user's language, as "Mar 9, 2026" unless told otherwise; empty for what is no date. */
export function formatDay(value: string | Date | null | undefined, pattern = 'll'): string {
  const day = dayjs(value || null);
  return day.isValid() ? day.format(pattern) : '';
}
