import { Directive, computed, inject, input, signal } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { Contact } from '../../classes/contacts/contact';
import { Task } from '../../classes/tasks/task';
import { ContactService } from '../../services/contacts/contact.service';
import { rescheduleTask } from '../../services/tasks/task-rules';
import { TasksFacade } from '../../store/facades/tasks.facade';
import { selectEntitiesContact } from '../../store/selectors/contacts.selectors';
import { selectEntitiesTask } from '../../store/selectors/tasks.selectors';
import { timeOf } from '../../utils/calendar-day';
import { Saving } from '../../utils/saving';
import { followupMessage } from './followup-message';
import { newestRecord } from '../common/newest-record';

/** Tells when the follow-up just created is due, and lets the user keep that day or choose another. */
@Directive()
export abstract class TaskReschedulerModalBaseComponent {
  private readonly contactService = inject(ContactService);
  private readonly tasksFacade = inject(TasksFacade);
  private readonly transloco = inject(TranslocoService);

  readonly contact = input.required<Contact>();
  /** The task just completed. */
  readonly task = input<Task>();
  readonly followupTask = input.required<Task>();

  /** A note may have been put on it since this modal opened. */
  protected readonly currentFollowup = newestRecord(selectEntitiesTask, this.followupTask);
  /** And tags on the contact. */
  protected readonly currentContact = newestRecord(selectEntitiesContact, this.contact);
  private readonly saving = new Saving();
  private alreadyDone = false;

  readonly followupDate = signal<Date | undefined>(undefined);
  readonly isDone = computed(() => !this.followupDate());
  readonly getButtonText = computed(() => (this.isDone() ? 'done' : 'reschedule'));

  /** Markup. */
  readonly followupMessage = computed(() =>
    followupMessage(
      this.transloco,
      this.contactService.nameInText(this.contact()),
      timeOf(this.followupTask().dateAssigned),
    ),
  );

  abstract dismissModal(): void;
  abstract goToAddNotesTags(): void;

  setDate(date: Date, alreadyDone = false): void {
    this.followupDate.set(date);
    this.alreadyDone = alreadyDone;
  }

  handleAlreadyDoneChange(): void {
    this.alreadyDone = true;
  }

  schedule(): void {
    const date = this.followupDate();
    const followup = date ? rescheduleTask(this.currentFollowup(), date) : new Task(this.currentFollowup());
    if (this.alreadyDone) {
      followup.completed = true;
    }
    this.saving.once(() => this.tasksFacade.updateTask(followup));
    this.dismissModal();
  }
}
