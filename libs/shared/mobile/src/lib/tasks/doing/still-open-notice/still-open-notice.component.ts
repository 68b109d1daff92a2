import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { Task } from '@marlo/core/classes/tasks/task';
import { isDeleted, newestRecord } from '@marlo/core/components/common/newest-record';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { completeTask, unskipTask } from '@marlo/core/services/tasks/task-rules';
import { TasksFacade } from '@marlo/core/store/facades/tasks.facade';
import { selectEntitiesTask } from '@marlo/core/store/selectors/tasks.selectors';

/**
 * The steps after a completion don't wait for the back end. Where it refuses, this tells them so and gives a second
 * try; closing the step would cost what the user has entered meanwhile.
 */
@Component({
  selector: 'still-open-notice',
  imports: [TranslationRootModule],
  template: `
    @if (isStillOpen()) {
      <p role="alert">{{ 'task_is_still_open' | transloco }}</p>
      <button type="button" (click)="complete()">{{ 'complete' | transloco }}</button>
    }
  `,
  styleUrl: './still-open-notice.component.scss',
  host: { '[class.shown]': 'isStillOpen()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class StillOpenNoticeComponent {
  private readonly tasksFacade = inject(TasksFacade);

  /** As it was handed to the step. */
  readonly task = input<Task>();

  private readonly storedTask = newestRecord(selectEntitiesTask, this.task);
  private readonly isTaskDeleted = isDeleted(selectEntitiesTask, this.task);
  protected readonly isStillOpen = computed(() => !!this.task()?.completed && !this.storedTask()?.completed);
  /** What was completed here may since have been refused, or deleted on another device. */
  readonly isCompleted = computed(() => !this.isStillOpen() && !this.isTaskDeleted());

  protected complete(): void {
    if (this.isStillOpen()) {
      // whoever isn't interested has it taken off the day
      void this.tasksFacade.updateTask(completeTask(unskipTask(this.storedTask()!)));
    }
  }
}
