import { Directive, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Task } from '../../../classes/tasks/task';
import { NonIntegratedCustomerCareTaskTypes } from '../../../constants/task-types';
import { isOpenTaskStillMeant } from '../../../services/common/picked-records';
import { UserFacade } from '../../../store/facades/user.facade';
import { BulkTasksModalBaseComponent } from './bulk-tasks-modal.base';

@Directive()
export abstract class BulkCompleteTasksModalBaseComponent extends BulkTasksModalBaseComponent {
  protected override readonly isStillMeant = isOpenTaskStillMeant;

  private readonly mlm = toSignal(inject(UserFacade).marloUserMLM$);

  abstract goToSuccess(completed: Task[]): void;
  abstract goToBulkAddOrder(completed: Task[]): void;

  completeTasks(): void {
    this.writeAll(
      tasks => this.tasksFacade.bulkCompleteTasks(tasks),
      completed => {
        // who has left a slow save behind is busy with something else by now
        if (this.destroyRef.destroyed) {
          return;
        }
        if (this.asksForOrders()) {
          this.goToBulkAddOrder(completed);
        } else {
          this.goToSuccess(completed);
        }
      },
    );
  }

  /** Without a back office, customers' orders are recorded by hand. The first task speaks for all. */
  private asksForOrders(): boolean {
    const first = this.tasks().at(0);
    return !!first && NonIntegratedCustomerCareTaskTypes.includes(first.task_type) && !this.mlm()?.integration;
  }
}
