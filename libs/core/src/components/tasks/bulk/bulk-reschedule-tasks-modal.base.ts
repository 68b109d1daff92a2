import { Directive, signal } from '@angular/core';
import { isOpenTaskStillMeant } from '../../../services/common/picked-records';
import { rescheduleTask } from '../../../services/tasks/task-rules';
import { BulkTasksModalBaseComponent } from './bulk-tasks-modal.base';

@Directive()
export abstract class BulkRescheduleTasksModalBaseComponent extends BulkTasksModalBaseComponent {
  protected override readonly isStillMeant = isOpenTaskStillMeant;
  readonly dateModel = signal<Date | undefined>(undefined);

  abstract dismissModal(): void;

  setDate(date: Date): void {
    this.dateModel.set(date);
  }

  /** Without a chosen date, the tasks move to now. */
  rescheduleTasks(): void {
    const date = this.dateModel() ?? new Date();
    this.writeAll(
      tasks => this.tasksFacade.updateManyTasks(tasks.map(task => rescheduleTask(task, date))),
      () => this.dismissModal(),
    );
  }
}
