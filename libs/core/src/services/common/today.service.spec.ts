import { TestBed } from '@angular/core/testing';
import { NEVER } from 'rxjs';
import { dayStart } from '../../utils/calendar-day';
import { PlatformService } from '../platform/platform.service';
import { TodayService } from './today.service';

const HOUR = 3_600_000;

describe('TodayService', () => {
  afterEach(() => vi.useRealTimers());

  it.each([
    ['through midnight', () => vi.advanceTimersByTime(4 * HOUR)],
    // a sleeping laptop's timers stand still, and its open page is told nothing when it wakes
    ['after a night asleep', () => vi.setSystemTime(new Date(2026, 4, 16, 8))],
  ])('follows the calendar %s', (_, pass) => {
    vi.useFakeTimers({ now: new Date(2026, 4, 15, 21) });
    TestBed.configureTestingModule({ providers: [{ provide: PlatformService, useValue: { resume$: NEVER } }] });
    const { today } = TestBed.inject(TodayService);
    expect(today()).toBe(new Date(2026, 4, 15).getTime());
    pass();
    vi.advanceTimersByTime(60_000);
    expect(today()).toBe(dayStart());
    expect(today()).toBe(new Date(2026, 4, 16).getTime());
  });
});
