import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BulkRescheduleTasksModalBaseComponent } from '@marlo/core/components/tasks/bulk/bulk-reschedule-tasks-modal.base';
import { ScheduledType } from '@marlo/core/components/tasks/scheduled-type';
import { TaskType } from '@marlo/core/constants/task-types';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { OwnModal } from '../../../services/own-modal';
import { BulkModalLayoutComponent } from '../bulk-modal-layout/bulk-modal-layout.component';
import { FollowupSchedulerComponent } from '../../scheduling/followup-scheduler/followup-scheduler.component';

@Component({
  selector: 'bulk-reschedule-tasks-modal',
  imports: [BulkModalLayoutComponent, FollowupSchedulerComponent, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <bulk-modal-layout
      [heading]="'reschedule_tasks...' | translocoHtml"
      [text]="'save' | transloco"
      [contacts]="remainingContacts()"
      [modal]="this"
      [failure]="failure()"
      (callback)="rescheduleTasks()"
    >
      <p>{{ 'when_should_i_reschedule_until?' | transloco }}</p>
      <followup-scheduler
        [taskType]="taskType.Followup"
        [preselected]="scheduledType.Today"
        [snooze]="true"
        [showNotInterested]="false"
        [showPrompt]="false"
        (dateModelChange)="setDate($event)"
      />
    </bulk-modal-layout>
  `,
  styles: `
    // the question and its answers within the thumb's reach
    p {
      margin-top: auto;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BulkRescheduleTasksModalComponent extends BulkRescheduleTasksModalBaseComponent {
  private readonly ownModal = inject(OwnModal);

  protected readonly taskType = TaskType;
  protected readonly scheduledType = ScheduledType;

  dismissModal(): void {
    this.ownModal.dismiss();
  }
}
