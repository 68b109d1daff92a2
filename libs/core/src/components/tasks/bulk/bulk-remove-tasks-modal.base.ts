import { Directive, computed } from '@angular/core';
import { allWritten } from '../../../services/rest/bulk-write';
import { removeCompleteTask } from '../../../services/tasks/task-rules';
import { byState } from '../task-tabs.base';
import { BulkTasksModalBaseComponent } from './bulk-tasks-modal.base';

/** Completed tasks only leave the lists: they stay in the contacts' history. */
@Directive()
export abstract class BulkRemoveTasksModalBaseComponent extends BulkTasksModalBaseComponent {
  protected readonly counts = computed(() => {
    const { tasks, completedTasks } = byState(this.remaining());
    return { open: tasks.length, completed: completedTasks.length };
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
