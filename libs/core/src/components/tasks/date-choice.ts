import { signal } from '@angular/core';

/** What a host of the date pad keeps of it: the day, and whether the task was done on that day already. */
export class DateChoice {
  readonly date = signal<Date | undefined>(undefined);
  readonly alreadyDone = signal(false);

  set(date: Date | undefined, alreadyDone = false): void {
    this.date.set(date);
    this.alreadyDone.set(alreadyDone);
  }

  /** Today until a day is picked: a date chosen before may lie ahead. */
  markDone(): void {
    if (!this.alreadyDone()) {
      this.set(new Date(), true);
    }
  }
}
