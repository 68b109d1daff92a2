import { signal } from '@angular/core';
import { filledIn } from '../../classes/record';
import { Task } from '../../classes/tasks/task';
import { dayjs } from '../../utils/dates';

/** What a form keeps of its date pad: the day, and whether the task was done on that day already. */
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

  /** A copy of a new task, dated as chosen; for now without a choice, as no day's list shows a task without a date. */
  applyTo(task: Task): Task {
    const date_assigned = this.date() ?? new Date();
    const done = this.alreadyDone() && { completed: true, date_completed: dayjs(date_assigned).format() };
    return filledIn(this, new Task({ ...task, date_assigned, ...done }));
  }
}
