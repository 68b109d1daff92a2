import { Directive } from '@angular/core';
import { BulkTasksModalBaseComponent } from './bulk-tasks-modal.base';

@Directive()
export abstract class BulkRemoveTasksModalBaseComponent extends BulkTasksModalBaseComponent {
  abstract dismissModal(): void;

  removeTasks(): void {
    this.writeAll(
      tasks => this.tasksFacade.bulkRemoveTasks(tasks),
      () => this.dismissModal(),
    );
  }
}
