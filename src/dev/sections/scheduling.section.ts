/*
 * Offers a chip for each modal that completes, schedules or adds a task. The chips are derived
 * from the store: the first open follow-up and its contact serve as the sample for the modals that
 * need one. If either is missing, no chips are shown, not even the one that needs no data. When
 * the tasks or contacts change, the list is derived anew.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TaskType } from '@marlo/core/constants/task-types';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { TasksFacade } from '@marlo/core/store/facades/tasks.facade';
import { MarloModalService } from '@marlo/shared/services/marlo-modal.service';
import { AddTaskModalComponent } from '@marlo/shared/tasks/scheduling/add-task-modal/add-task-modal.component';
import { FollowupSchedulerModalComponent } from '@marlo/shared/tasks/scheduling/followup-scheduler-modal/followup-scheduler-modal.component';
import { CompleteTaskModalComponent } from '@marlo/shared/tasks/doing/marlo-complete-task-modal/marlo-complete-task-modal.component';
import { ReachoutSchedulerModalComponent } from '@marlo/shared/tasks/scheduling/reachout-scheduler-modal/reachout-scheduler-modal.component';
import { SnoozeTaskModalComponent } from '@marlo/shared/tasks/scheduling/snooze-task-modal/snooze-task-modal.component';

/**
 * No imports are needed, since the template uses plain elements and built-in control flow. The id
 * is the tracking key, the element's id and part of the label, so it must be unique.
 */
@Component({
  selector: 'kit-scheduling',
  template: `
    <section id="scheduling">
      <h2>Completing, scheduling and adding a task</h2>
      @if (openers(); as openers) {
        <div class="chips">
          @for (opener of openers; track opener.id) {
            <button type="button" class="chip" [id]="opener.id" (click)="opener.open()">Open {{ opener.id }}</button>
          }
        </div>
      }
    </section>
  `,
  styles: `
    @use 'chip';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class SchedulingSection {
  private readonly modalService = inject(MarloModalService);
  /**
   * Starts as an empty list, so the search below works before the store has emitted.
   */
  private readonly tasks = toSignal(inject(TasksFacade).allTasks$, { initialValue: [] });
  private readonly contacts = toSignal(inject(ContactsFacade).allContacts$, { initialValue: [] });

  protected readonly openers = computed(() => {
    // Skips completed tasks, so once the sample is completed the next open follow-up takes its
    // place.
    const task = this.tasks().find(({ task_type, completed }) => task_type === TaskType.Followup && !completed);
    const contact = this.contacts().find(({ id }) => id === task?.contact_id);
    // Also narrows the types: below this point task and contact are defined, and the modals get no
    // missing values.
    if (!task || !contact) {
      return undefined;
    }
    const modals = this.modalService;
    const done = { contact, task };
    // Same contact and task, with a task type added, so the follow-up scheduler can be opened in
    // two variants.
    const campaign = { ...done, taskType: TaskType.CampaignFollowup };
    const sheet = { cssClass: 'mini-pad-modal' };
    // The classes are imported at the top and wrapped in async functions because the service
    // expects a loader. The properties differ by modal: the reach-out gets just the contact, the
    // snooze gets just the task's id and is the one with the extra CSS class, and adding is
    // offered both without a contact and with one.
    return [
      { id: 'complete', open: () => modals.open(async () => CompleteTaskModalComponent, done) },
      { id: 'follow-up', open: () => modals.open(async () => FollowupSchedulerModalComponent, done) },
      { id: 'list-follow-up', open: () => modals.open(async () => FollowupSchedulerModalComponent, campaign) },
      { id: 'reach-out', open: () => modals.open(async () => ReachoutSchedulerModalComponent, { contact }) },
      { id: 'snooze', open: () => modals.open(async () => SnoozeTaskModalComponent, { taskID: task.id }, sheet) },
      { id: 'add', open: () => modals.open(async () => AddTaskModalComponent) },
      { id: 'add-for-contact', open: () => modals.open(async () => AddTaskModalComponent, { contact }) },
    ];
  });
}
