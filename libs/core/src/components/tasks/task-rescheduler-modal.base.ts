import { Directive, computed, inject, input, signal } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { Contact } from '../../classes/contact';
import { Task } from '../../classes/task';
import { ContactService } from '../../services/contacts/contact.service';
import { TasksFacade } from '../../store/facades/tasks.facade';
import { selectEntitiesTask } from '../../store/selectors/tasks.selectors';
import { timeOf } from '../../utils/calendar-day';
import { dayjs } from '../../utils/dates';
import { Saving } from '../../utils/saving';
import { escapeParams } from '../../utils/texts';
import { newestRecord } from './newest-record';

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
  private readonly saving = new Saving();
  private alreadyDone = false;

  readonly followupDate = signal<Date | undefined>(undefined);
  readonly isDone = computed(() => !this.followupDate());
  readonly getButtonText = computed(() => (this.isDone() ? 'done' : 'reschedule'));

  /** Markup. */
  readonly followupMessage = computed(() => {
    // created a moment ago, so the last day isn't whole any more
    const count = dayjs(timeOf(this.followupTask().date_assigned)).diff(dayjs(), 'day') + 1;
    const days =
      count === 14
        ? this.transloco.translate('2_weeks')
        : `${count} ${this.transloco.translate(count > 1 ? 'days' : 'day')}`;
    return this.transloco.translate(
      'a_followup_has_been_scheduled_with_name_in_num_days',
      escapeParams({ name: this.contactService.displayFullName(this.contact()), days }),
    );
  });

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
    const followup = new Task(this.currentFollowup());
    followup.date_assigned = this.followupDate() ?? followup.date_assigned;
    if (this.alreadyDone) {
      followup.completed = true;
    }
    this.saving.once(() => this.tasksFacade.updateTask(followup));
    this.dismissModal();
  }
}
