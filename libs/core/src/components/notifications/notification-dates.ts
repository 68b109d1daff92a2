import { Notification } from '../../classes/user/notification';
import { dayjs } from '../../utils/dates';

export type DateRange = 'today' | 'week' | 'month';
export type NotificationFilter = 'all_notifications' | DateRange;

/** It is in UTC all the same. */
const TIME_WITHOUT_ZONE = /[T ]\d\d:\d\d[\d:.]*$/;

/** Where each range begins, in the phone's time zone. The month reaches back to the first of the one before. */
export function rangeStarts(): Record<DateRange, number> {
  const today = dayjs().startOf('day');
  return {
    today: today.valueOf(),
    week: today.subtract(6, 'day').valueOf(),
    month: today.startOf('month').subtract(1, 'month').valueOf(),
  };
}

/** 0 where it has no readable time. */
export function sendTime({ send_date_utc: sent }: Notification): number {
  return Date.parse(TIME_WITHOUT_ZONE.test(sent) ? `${sent}Z` : sent) || 0;
}

export function filterByDate(notifications: readonly Notification[], start: number): Notification[] {
  return notifications.filter(notification => sendTime(notification) >= start);
}

/** Newest first. */
export function sortByDate(notifications: readonly Notification[]): Notification[] {
  return notifications
    .map(notification => ({ notification, time: sendTime(notification) }))
    .sort((a, b) => b.time - a.time)
    .map(({ notification }) => notification);
}
