/*
 * Checks the date ranges, the reading of send times and the sorting, under a fixed clock and in
 * set time zones, so the results don't depend on the machine.
 */
import { inTimeZone } from '../../../../../src/testing/time-zone';
import { Notification } from '../../classes/user/notification';
import { DateRange, filterByDate, rangeStarts, sendTime, sortByDate } from './notification-dates';

/**
 * The id repeats the given time, so the expectations can name notifications by it.
 */
const sentAt = (time: number | string) =>
  new Notification({ id: time, send_date_utc: typeof time === 'string' ? time : new Date(time).toISOString() });

afterEach(() => vi.useRealTimers());

describe("the notifications' dates", () => {
  it.each<[DateRange, string, string]>([
    ['today', '2025-03-12T23:30', '2025-03-12T00:00'],
    ['week', '2025-03-12T00:30', '2025-03-06T00:00'],
    ['month', '2025-03-31T12:00', '2025-02-01T00:00'],
    ['month', '2025-01-01T00:30', '2024-12-01T00:00'],
  ])('%s, at %s, begins at %s', (range, now, begin) => {
    // In Los Angeles the week's case crosses the change to summer time on 9 March, so six days
    // back are 143 hours, not 144.
    for (const zone of ['America/Los_Angeles', 'Asia/Tokyo']) {
      inTimeZone(zone, () => {
        vi.useFakeTimers({ now: new Date(now) });
        const start = new Date(begin).getTime();
        // One millisecond before the start is out, the start itself is in, and an unreadable time
        // counts as 0 and drops out.
        const kept = filterByDate([start - 1, start, 'unreadable'].map(sentAt), rangeStarts()[range]);
        expect(kept.map(({ id }) => id)).toEqual([start]);
      });
    }
  });

  it.each(['2025-03-12T10:00:00', '2025-03-12T10:00:00Z', '2025-03-12T12:00:00.000+02:00'])('reads %s', sent => {
    // Read as local time, the first form would give 17:00 UTC instead of 10:00.
    inTimeZone('America/Los_Angeles', () => expect(sendTime(sentAt(sent))).toBe(Date.UTC(2025, 2, 12, 10)));
  });

  it('puts the newest first, and those without a time last', () => {
    expect(sortByDate([1000, '', 3000, 2000].map(sentAt)).map(({ id }) => id)).toEqual([3000, 2000, 1000, '']);
  });
});
