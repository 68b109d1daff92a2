import { Directive, computed, inject, model, output, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslocoService } from '@jsverse/transloco';
import { Contact } from '../../classes/contacts/contact';
import { Task } from '../../classes/tasks/task';
import { TaskLabel } from '../../classes/tasks/task-label';
import {
  ContactType,
  NonDownlineNonCustomerContactTypes,
  becomesProspect,
} from '../../constants/contacts/contact-types';
import { ContactService } from '../../services/contacts/contact.service';
import { TasksService } from '../../services/tasks/tasks.service';
import { ContactsFacade } from '../../store/facades/contacts.facade';
import { TasksFacade } from '../../store/facades/tasks.facade';
import { UserFacade } from '../../store/facades/user.facade';
import { selectEntitiesContact } from '../../store/selectors/contacts.selectors';
import { formatDay } from '../../utils/dates';
import { Saving } from '../../utils/saving';
import { escapeParams } from '../../utils/texts';
import { nextStep } from '../common/next-step';
import { DateChoice } from './date-choice';
import { newestRecord } from '../common/newest-record';

/** Adds a task for a contact by hand. One that was already done leads to a second step: the date of the next one. */
@Directive()
export abstract class AddTaskModalBaseComponent {
  private readonly contactService = inject(ContactService);
  private readonly tasksService = inject(TasksService);
  private readonly contactsFacade = inject(ContactsFacade);
  protected readonly tasksFacade = inject(TasksFacade);
  private readonly userFacade = inject(UserFacade);
  protected readonly transloco = inject(TranslocoService);

  readonly contact = model<Contact>();
  readonly afterTaskCreated = output<Task>();

  private readonly marloUser = toSignal(this.userFacade.marloUser$);
  private readonly mlm = toSignal(this.userFacade.marloUserMLM$);
  private readonly currentContact = newestRecord(selectEntitiesContact, this.contact);
  private readonly contactType = computed(() => this.currentContact()?.contact_type || ContactType.No_Contact_Type);
  private readonly choice = new DateChoice();
  private readonly saving = new Saving();
  private readonly goOn = nextStep();
  /** The saved tasks: the first one, and that of the second step. */
  protected readonly task = signal<Task | undefined>(undefined);
  protected readonly nextTask = signal<Task | undefined>(undefined);
  private readonly isFinished = signal(false);

  readonly dateModel = this.choice.date.asReadonly();
  readonly alreadyDone = this.choice.alreadyDone.asReadonly();
  readonly showAlreadyDone = signal(true);
  readonly isSaving = computed(() => this.saving.busy() || this.isFinished());
  /** "Maybe later" would cost customers and team members their type. */
  readonly showMaybeLater = computed(() => NonDownlineNonCustomerContactTypes.includes(this.contactType()));
  /** Nobody plans the next one for the day on which they did the first, unless they say so. */
  readonly canSave = computed(() => this.showAlreadyDone() || !!this.dateModel());

  /** The first task follows the contact as they were chosen, so that a second try saves the same kind. */
  readonly taskType = computed(() => {
    const contact = this.showAlreadyDone() ? this.contact() : this.currentContact();
    const user = this.marloUser();
    return contact && user ? this.tasksService.getFollowupTaskTypeForContact(contact, user) : undefined;
  });

  /** Markup. */
  readonly message = computed(() => {
    const name = this.contactService.nameInText(this.contact());
    const date = this.dateModel();
    if (!date) {
      const key = this.showAlreadyDone() ? 'add-task.message.schedule' : 'followup-scheduler.message.prompt';
      return this.transloco.translate(key, escapeParams({ name }));
    }
    const taskLabel = this.getTaskLabel(new Task({ task_type: this.taskType() }));
    return this.transloco.translate(
      'add-task.schedule.message',
      escapeParams({ taskLabel, name, date: formatDay(date, 'MMM D') }),
    );
  });

  abstract dismissModal(): void;
  /** Takes this modal's place. */
  abstract goToAddNotesTags(): void;
  abstract resetScheduler(): void;
  /** Asks whom the task is for. */
  abstract presentContactSelectModal(): unknown;

  selectContactFromSearch({ item }: { item: Contact }): void {
    this.contact.set(new Contact(item));
  }

  getTaskLabel(task: Task): string {
    return TaskLabel.getTaskActivityTitle(task.task_type, this.mlm()?.id, false);
  }

  setDate(date: Date, alreadyDone = false): void {
    this.choice.set(date, alreadyDone);
  }

  alreadyDoneChange(): void {
    this.choice.markDone();
  }

  shouldBecomeProspect(): boolean {
    return becomesProspect(this.currentContact() ?? {});
  }

  setMaybeLater(): void {
    if (!this.isSaving()) {
      this.saving.once(() => this.saveContactAs(ContactType.Maybe_Later));
      this.dismissModal();
    }
  }

  addTaskAction(): void {
    if (!this.contact()) {
      this.presentContactSelectModal();
    } else if (this.canSave() && !this.isSaving()) {
      this.addTask();
    }
  }

  goToScheduleNextTask(): void {
    this.choice.set(undefined);
    this.showAlreadyDone.set(false);
    this.resetScheduler();
  }

  private addTask(): void {
    const task = this.choice.applyTo(
      new Task({ task_type: this.taskType(), contact: this.contact(), created_by_marlo: false }),
    );
    this.saving.run(
      () => {
        if (this.shouldBecomeProspect()) {
          void this.saveContactAs(ContactType.Prospect);
        }
        return this.tasksFacade.addTask(task);
      },
      saved => this.goOn(() => this.showNextStep(saved), 'this_task_has_been_added'),
    );
  }

  private showNextStep(saved: Task): void {
    (this.task() ? this.nextTask : this.task).set(saved);
    if (this.alreadyDone()) {
      this.goToScheduleNextTask();
    } else {
      this.isFinished.set(true);
      this.goToAddNotesTags();
    }
    this.afterTaskCreated.emit(saved);
  }

  private saveContactAs(contact_type: ContactType) {
    return this.contactsFacade.updateContact(this.currentContact()!.withType(contact_type));
  }
}
