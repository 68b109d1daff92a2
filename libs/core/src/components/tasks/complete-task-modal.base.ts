import { Directive, inject, input, signal } from '@angular/core';
import { Store } from '@ngrx/store';
import { Contact } from '../../classes/contacts/contact';
import { filledIn } from '../../classes/record';
import { Task } from '../../classes/tasks/task';
import { ContactType, ProspectStatus } from '../../constants/contacts/contact-types';
import { TaskType } from '../../constants/task-types';
import { isPlannedAs } from '../../services/tasks/task-rules';
import { TasksService } from '../../services/tasks/tasks.service';
import { ContactsFacade } from '../../store/facades/contacts.facade';
import { TasksFacade } from '../../store/facades/tasks.facade';
import { UserFacade } from '../../store/facades/user.facade';
import { selectEntitiesContact } from '../../store/selectors/contacts.selectors';
import { selectEntitiesTask } from '../../store/selectors/tasks.selectors';
import { Outcome } from '../../utils/outcome';
import { Saving } from '../../utils/saving';
import { nextStep } from '../common/next-step';
import { newestRecord } from '../common/newest-record';

/** By task, the follow-up that its completion has planned since the app was started. */
const plannedFollowups = new Map<string | undefined, string>();

/** Takes the answer to "how did it go?": it sets the prospect's status and dates the follow-up. */
@Directive()
export abstract class CompleteTaskModalBaseComponent {
  private readonly tasksService = inject(TasksService);
  private readonly contactsFacade = inject(ContactsFacade);
  protected readonly tasksFacade = inject(TasksFacade);

  /** The tutorial shows the question without a task or a contact. */
  readonly task = input<Task>();
  readonly contact = input<Contact>();

  readonly marloUser$ = inject(UserFacade).marloUser$;
  readonly notInterested = signal(false);
  private readonly saving = new Saving();
  private readonly goOn = nextStep();
  readonly isSaving = this.saving.busy;
  protected readonly currentContact = newestRecord(selectEntitiesContact, this.contact);
  private readonly storedTasks = inject(Store).selectSignal(selectEntitiesTask);

  abstract dismissModal(): void;
  /** Takes this modal's place. */
  abstract goToRescheduleFollowup(contact: Contact, followupTask: Task): void;

  categorizeProspect(prospectStatus: ProspectStatus): void {
    const current = this.currentContact();
    if (!current || this.isSaving() || this.notInterested()) {
      return;
    }
    const contact = new Contact(current);
    if (!contact.contact_type || contact.contact_type === ContactType.Not_Interested) {
      contact.contact_type = ContactType.Prospect;
    }
    if (contact.contact_type === ContactType.Prospect || contact.prospect_status) {
      contact.prospect_status = prospectStatus;
    }
    if (prospectStatus === ProspectStatus.NOT_INTERESTED) {
      void this.setNotInterested(contact);
      return;
    }
    const followupTask = new Task({
      task_type: TaskType.Followup,
      date_assigned: this.tasksService.getFollowupDateForProspectStatus(prospectStatus),
      created_by_marlo: false,
      contact,
    });
    this.saving.once(
      () => {
        const added = this.findPlanned(followupTask) ?? this.tasksFacade.addTask(filledIn(this, followupTask));
        void this.contactsFacade.updateContact(contact);
        return added;
      },
      saved => {
        plannedFollowups.set(this.task()?.id, saved.id);
        this.goOn(() => this.goToRescheduleFollowup(contact, saved), 'this_task_has_been_added');
      },
    );
  }

  /** Where the completion was undone and repeated, the follow-up of the first time is there already. */
  private findPlanned(followup: Task): Promise<Outcome<Task>> | undefined {
    const planned = this.storedTasks()[plannedFollowups.get(this.task()?.id) ?? ''];
    return planned && isPlannedAs(planned, followup) ? Promise.resolve({ ok: true, value: planned }) : undefined;
  }

  /** Confirms at once; after a refusal the question is back. */
  private async setNotInterested(contact: Contact): Promise<void> {
    this.notInterested.set(true);
    const { ok } = await this.contactsFacade.updateContact(
      new Contact({ ...contact, contact_type: ContactType.Not_Interested }),
    );
    this.notInterested.set(ok);
    if (ok) {
      // the save does so only for somebody who wasn't that before
      this.tasksFacade.skipFutureFollowups(contact.id);
    }
  }
}
