import { Directive, inject, input, signal } from '@angular/core';
import { Contact } from '../../classes/contacts/contact';
import { Task } from '../../classes/tasks/task';
import { ProspectStatus, afterAnswer, mayChangeType } from '../../constants/contacts/contact-types';
import { TaskType } from '../../constants/task-types';
import { TasksService } from '../../services/tasks/tasks.service';
import { ContactsFacade } from '../../store/facades/contacts.facade';
import { TasksFacade } from '../../store/facades/tasks.facade';
import { UserFacade } from '../../store/facades/user.facade';
import { selectEntitiesContact } from '../../store/selectors/contacts.selectors';
import { NOTHING_TO_DO } from '../../utils/outcome';
import { Saving } from '../../utils/saving';
import { nextStep } from '../common/next-step';
import { newestRecord } from '../common/newest-record';
import { PlannedFollowups } from './planned-followups';

/** Takes the answer to "how did it go?": it sets the prospect's status and dates the follow-up. */
@Directive()
export abstract class CompleteTaskModalBaseComponent {
  private readonly tasksService = inject(TasksService);
  private readonly contactsFacade = inject(ContactsFacade);
  private readonly plannedFollowups = inject(PlannedFollowups);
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

  abstract dismissModal(): void;
  /** Takes this modal's place. */
  abstract goToRescheduleFollowup(contact: Contact, followupTask: Task): void;

  categorizeProspect(prospectStatus: ProspectStatus): void {
    const [task, current] = [this.task(), this.currentContact()];
    if (!task || !current || this.isSaving() || this.notInterested()) {
      return;
    }
    const contact = new Contact({ ...current, ...afterAnswer(current, prospectStatus) });
    if (prospectStatus === ProspectStatus.NOT_INTERESTED) {
      void this.setNotInterested(contact, task);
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
        const planned = this.plannedFollowups.plan(followupTask, task);
        void this.contactsFacade.updateContact(contact);
        return planned;
      },
      saved => this.goOn(() => this.goToRescheduleFollowup(contact, saved), 'this_task_has_been_added'),
    );
  }

  /** Confirms at once; after a refusal the question is back. */
  private async setNotInterested(contact: Contact, task: Task): Promise<void> {
    this.notInterested.set(true);
    // for those who stay what they are there is nothing to wait for: they may be followed up again by then
    const { ok } = mayChangeType(contact) ? await this.contactsFacade.updateContact(contact) : NOTHING_TO_DO;
    this.notInterested.set(ok);
    if (ok) {
      await this.plannedFollowups.arrivalOf(task);
      // the save does so only for somebody who wasn't that before
      this.tasksFacade.skipFutureFollowups(contact.id);
    }
  }
}
