import { Injectable, inject, signal } from '@angular/core';
import { dayStart } from '../../utils/calendar-day';
import { currentDay } from '../../utils/current-day';
import { PlatformService } from '../platform/platform.service';

/** A timer stands still while the phone sleeps, and knows nothing of a clock that is set or a flight. */
const LONGEST_WAIT_MS = 60_000;

/** The current day. Apps stay open for days: what is due must follow the calendar, not only the data. */
@Injectable({ providedIn: 'root' })
export class TodayService {
  private readonly time = signal(Date.now());

  /** Local midnight of today; changes when a new day begins. */
  readonly today = currentDay.asReadonly();
  /** The time, a minute old at most: for what is "just now" only for a while. */
  readonly now = this.time.asReadonly();

  constructor() {
    this.check();
    inject(PlatformService).resume$.subscribe(() => this.check());
    document.addEventListener('visibilitychange', () => this.check());
    this.waitForMidnight();
  }

  /** For a tap whose answer tells how old something is: the phone may have slept since the last minute. */
  check(): void {
    currentDay.set(dayStart());
    this.time.set(Date.now());
  }

  private waitForMidnight(): void {
    setTimeout(
      () => {
        this.check();
        this.waitForMidnight();
      },
      Math.min(dayStart(1) - Date.now() + 1000, LONGEST_WAIT_MS),
    );
  }
}
