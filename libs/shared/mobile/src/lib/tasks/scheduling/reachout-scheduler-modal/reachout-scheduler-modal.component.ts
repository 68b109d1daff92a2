import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { ScheduledType } from '@marlo/core/components/tasks/scheduled-type';
import { TaskType } from '@marlo/core/constants/task-types';
import { OwnModal } from '../../../services/own-modal';
import { TASK_SCHEDULER_IMPORTS, TaskSchedulerModal } from '../task-scheduler-modal/task-scheduler-modal';

/** Schedules the first reach-out to a contact. */
@Component({
  selector: 'reachout-scheduler-modal',
  imports: [TASK_SCHEDULER_IMPORTS],
  providers: [OwnModal],
  templateUrl: '../task-scheduler-modal/task-scheduler-modal.html',
  styleUrl: '../task-scheduler-modal/task-scheduler-modal.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ReachoutSchedulerModalComponent extends TaskSchedulerModal {
  readonly taskType = input(TaskType.Reachout);
  protected override readonly preselected = ScheduledType.Today;

  actionButtonDisabled(): boolean {
    return false;
  }
}
