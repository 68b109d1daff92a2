import { Directive, signal } from '@angular/core';
import { Task } from '../../../classes/task';
import { dayjs } from '../../../utils/dates';
import { BulkTasksModalBaseComponent } from './bulk-tasks-modal.base';

@Directive()
export abstract class BulkRescheduleTasksModalBaseComponent extends BulkTasksModalBaseComponent {
  readonly dateModel = signal<Date | undefined>(undefined);

  abstract dismissModal(): void;

  setDate(date: Date): void {
    this.dateModel.set(date);
  }

  /** Without a chosen date, the tasks move to now. */
  rescheduleTasks(): void {
    const date_assigned = dayjs(this.dateModel()).format();
    this.saveAll(
      tasks => this.tasksFacade.updateManyTasks(tasks.map(task => new Task({ ...task, date_assigned }))),
      () => this.dismissModal(),
    );
  }
}
