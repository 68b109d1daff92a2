import { Directive, computed } from '@angular/core';
import { allWritten } from '../../../services/rest/bulk-write';
import { endedTasks, removeCompleteTask } from '../../../services/tasks/task-rules';
import { byState } from '../task-tabs.base';
import { BulkTasksModalBaseComponent } from './bulk-tasks-modal.base';

/** Completed tasks only leave the lists: they stay in the contacts' history. */
@Directive()
export abstract class BulkRemoveTasksModalBaseComponent extends BulkTasksModalBaseComponent {
  /** The open ones are those that will be deleted for good. */
  protected readonly counts = computed(() => {
    const { tasks, completedTasks } = byState(this.remaining());
    return { open: endedTasks(tasks).deleted.length, completed: completedTasks.length };
  });

  abstract dismissModal(): void;

  removeTasks(): void {
    this.writeAll(
      removed => {
        const { tasks, completedTasks } = byState(removed);
        return allWritten([
          this.tasksFacade.endTasks(tasks),
          this.tasksFacade.updateManyTasks(completedTasks.map(removeCompleteTask)),
        ]);
      },
      () => this.dismissModal(),
    );
  }
}
