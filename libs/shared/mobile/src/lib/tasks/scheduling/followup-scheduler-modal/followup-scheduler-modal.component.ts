import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { TaskType } from '@marlo/core/constants/task-types';
import { OwnModal } from '../../../services/own-modal';
import { TASK_SCHEDULER_IMPORTS, TaskSchedulerModal } from '../task-scheduler-modal/task-scheduler-modal';

/** Schedules the next task with a contact, after a completed one or a sent sample. */
@Component({
  selector: 'followup-scheduler-modal',
  imports: [TASK_SCHEDULER_IMPORTS],
  providers: [OwnModal],
  templateUrl: '../task-scheduler-modal/task-scheduler-modal.html',
  styleUrl: '../task-scheduler-modal/task-scheduler-modal.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FollowupSchedulerModalComponent extends TaskSchedulerModal {
  readonly taskType = input(TaskType.Followup);

  actionButtonDisabled(): boolean {
    return !this.choice.date();
  }
}
