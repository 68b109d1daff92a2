import { Directive, Signal, computed, inject, input } from '@angular/core';
import { Contact } from '../../classes/contacts/contact';
import { Task } from '../../classes/tasks/task';
import { ContactType } from '../../constants/contacts/contact-types';
import { TaskType } from '../../constants/task-types';
import { TasksService } from '../../services/tasks/tasks.service';
import { ContactsFacade } from '../../store/facades/contacts.facade';
import { TasksFacade } from '../../store/facades/tasks.facade';
import { selectEntitiesContact } from '../../store/selectors/contacts.selectors';
import { Saving } from '../../utils/saving';
import { nextStep } from '../common/next-step';
import { DateChoice } from './date-choice';
import { newestRecord } from '../common/newest-record';
import { PlannedFollowups } from './planned-followups';

/** Schedules one new task for a contact, and goes on to notes and tags. */
@Directive()
export abstract class TaskSchedulerModalBaseComponent {
  private readonly contactsFacade = inject(ContactsFacade);
  private readonly plannedFollowups = inject(PlannedFollowups);
  private readonly tasksFacade = inject(TasksFacade);
  private readonly tasksService = inject(TasksService);

  readonly contact = input.required<Contact>();
  /** The task just completed, from which the new one follows. */
  readonly task = input<Task>();
  readonly taskCampaignId = input<string>();
  abstract readonly taskType: Signal<TaskType>;

  protected readonly currentContact = newestRecord(selectEntitiesContact, this.contact);
  protected readonly choice = new DateChoice();
  private readonly saving = new Saving();
  private readonly goOn = nextStep();
  readonly isSaving = this.saving.busy;
  readonly getButtonText = computed(() => (this.isSaving() ? 'scheduling' : 'schedule'));

  abstract dismissModal(): void;
  /** Takes this modal's place. */
  abstract goToAddNotesTags(task: Task): void;

  setDate(date: Date, alreadyDone = false): void {
    this.choice.set(date, alreadyDone);
  }

  handleAlreadyDoneChange(): void {
    this.choice.markDone();
  }

  setCampaignNotInterested(notInterested: boolean): void {
    if (notInterested) {
      this.dismissModal();
    }
  }

  save(): void {
    this.saving.once(
      () => {
        const [next, completed] = [this.newTask(), this.task()];
        const added =
          completed && !next.completed ? this.plannedFollowups.plan(next, completed) : this.tasksFacade.addTask(next);
        const contact = this.currentContact();
        if (!contact.contact_type) {
          void this.contactsFacade.updateContact(contact.withType(ContactType.Prospect));
        }
        return added;
      },
      task => this.goOn(() => this.goToAddNotesTags(task), 'this_task_has_been_added'),
    );
  }

  private newTask(): Task {
    const task = this.choice.applyTo(this.undatedTask());
    task.created_by_marlo = false;
    if (this.taskCampaignId()) {
      task.campaign_id = this.taskCampaignId();
    }
    return task;
  }

  private undatedTask(): Task {
    const completed = this.task();
    if (completed) {
      switch (this.taskType()) {
        case TaskType.Reconnect:
          return this.tasksService.createReconnectFromTask(completed, null);
        case TaskType.Reachout:
          return this.tasksService.createReachoutFromTask(completed, null);
        case TaskType.Followup:
          return this.tasksService.createFollowupFromTask(completed, null);
        case TaskType.TeamCareCheckin:
        case TaskType.CustomerCheckin:
        case TaskType.Checkin:
          return this.tasksService.createCheckinFromTask(completed, null);
      }
    }
    return new Task({ task_type: this.taskType(), contact_id: this.contact().id });
  }
}
