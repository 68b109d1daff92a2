import { Directive, computed, inject, input, signal } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { Store } from '@ngrx/store';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { Task } from '@marlo/core/classes/tasks/task';
import { completionStep } from '@marlo/core/components/tasks/completion-step';
import { newestRecord } from '@marlo/core/components/common/newest-record';
import { ContactType, isCategorizable } from '@marlo/core/constants/contacts/contact-types';
import { TaskType } from '@marlo/core/constants/task-types';
import { TasksService } from '@marlo/core/services/tasks/tasks.service';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { FillFunnelQuery } from '@marlo/core/store/queries/fill-funnel.query';
import { selectEntitiesContact } from '@marlo/core/store/selectors/contacts.selectors';
import { selectEntitiesTask } from '@marlo/core/store/selectors/tasks.selectors';
import { getMarloUser } from '@marlo/core/store/selectors/user.selectors';
import { ContactListItemBaseComponent } from '../../../contacts/list/contact-list-item/contact-list-item.base';
import { closeWithRecord } from '../../../services/close-with-record';
import { DOUBLE_TAP_MS } from '../../../services/double-tap';
import { OwnModal } from '../../../services/own-modal';

/**
 * Completing and removing a task, and the steps that follow. It waits for no answer of the server: the store shows
 * each change at once, and takes it back with a notice if it is refused.
 */
@Directive()
export abstract class TaskActionsBase extends ContactListItemBaseComponent {
  private readonly contactsFacade = inject(ContactsFacade);
  private readonly fillFunnelQuery = inject(FillFunnelQuery);
  private readonly ownModal = inject(OwnModal);
  protected readonly store = inject(Store);
  private readonly tasksService = inject(TasksService);
  private readonly transloco = inject(TranslocoService);

  readonly task = input.required<Task>();

  private readonly contacts = this.store.selectSignal(selectEntitiesContact);
  protected readonly currentTask = newestRecord(selectEntitiesTask, this.task);
  /** The task as it was when the modal began to close: its buttons don't change on the way out. */
  protected readonly leftTask = signal<Task | undefined>(undefined);
  protected readonly shownTask = computed(() => this.leftTask() ?? this.currentTask());
  protected override readonly currentContact = computed(
    () => this.contacts()[this.currentTask().contact_id ?? ''] ?? this.contact(),
  );
  /** "Complete" takes the place of "undo", and the second tap of a double tap must not reach it. */
  private wasJustUndone = false;

  protected readonly marloUser = this.store.selectSignal(getMarloUser);
  protected readonly mlm = computed(() => this.marloUser()?.getPartnerMLM());

  constructor() {
    super();
    // the contact's timeline, which opens above this modal, can delete the task
    closeWithRecord(selectEntitiesTask, this.task, () => this.close());
  }

  toggleTaskComplete(): void {
    if (this.leftTask() || this.wasJustUndone) {
      return;
    }
    const task = this.currentTask();
    if (task.completed) {
      this.wasJustUndone = true;
      setTimeout(() => (this.wasJustUndone = false), DOUBLE_TAP_MS);
      this.updateTask(this.tasksService.unCompleteTask(task));
    } else {
      this.leftTask.set(task);
      this.updateTask(this.tasksService.completeTask(task));
      // where no step follows, or it can't be loaded, nothing takes this modal's place
      void this.openCompleteModal(this.currentTask()).then(() => this.close());
    }
  }

  async presentRemoveConfirm(): Promise<void> {
    const name = this.contactService.displayFullName(this.currentContact());
    const isSure = await this.modalService.confirm({
      modalText: name
        ? this.transloco.translate('are_you_sure_you_want_to_remove_the_task_for_contact_name', { name })
        : this.transloco.translate('bulk-remove-tasks.prompt', { numTasks: 1 }),
      confirmationText: this.transloco.translate('remove_task'),
      danger: true,
    });
    // another device may have completed it meanwhile
    if (isSure && this.currentTask().completed) {
      this.removeCompleted();
    } else if (isSure) {
      this.deleteTask();
    }
  }

  deleteTask(): void {
    const task = this.currentTask();
    const skipping = this.tasksFacade.updateTask(this.tasksService.skipTask(task));
    this.modalService.dismissUntilMilestone();
    if (task.task_type === TaskType.Reachout) {
      void this.presentSkipReachoutActionSheet();
      // one that comes back is still among the day's
      void skipping.then(({ ok }) => ok && this.fillFunnelQuery.fillFunnelWithReachoutsForUserIfSet());
    }
  }

  removeCompleted(): void {
    if (!this.leftTask()) {
      this.leftTask.set(this.currentTask());
      this.updateTask(this.tasksService.removeCompleteTask(this.currentTask()));
      this.close();
    }
  }

  close(): void {
    this.ownModal.dismiss();
  }

  private updateTask(task: Task): void {
    void this.tasksFacade.updateTask(task);
  }

  private async openCompleteModal(task: Task): Promise<unknown> {
    const contact = this.currentContact();
    if (!contact) {
      return;
    }
    const close = () => this.close();
    const next = completionStep(task, !!this.mlm()?.integration);
    switch (next.step) {
      case 'prospect-status':
        return this.goToCompleteTask(task, contact, close);
      case 'schedule':
        return this.goToFollowupScheduler(task, contact, next.taskType, next.campaignId, close);
      case 'note-and-tags':
        return this.goToAddNoteTags(task, contact, close);
      case 'next-order':
        return this.goToCompleteCustomerCareTask(task, contact, close);
      case 'none':
        return;
    }
  }

  /** Asks who the contact is, if not somebody to reach out to. The answer comes after this modal has closed. */
  private async presentSkipReachoutActionSheet(): Promise<void> {
    const contact = this.currentContact();
    if (!contact || !isCategorizable(contact)) {
      return;
    }
    const contact_type = await this.modalService.open(
      () =>
        import('../skip-reachout-action-sheet/skip-reachout-action-sheet.component').then(
          m => m.SkipReachoutActionSheetComponent,
        ),
      { contact },
      { cssClass: 'mini-pad-modal', contactId: contact.id },
    );
    if (contact_type === ContactType.Customer || contact_type === ContactType.Downline) {
      this.presentMergeContactModal(contact, contact_type);
    } else if (contact_type) {
      const changed = new Contact({ ...this.currentContact(), contact_type });
      const { ok } = await this.contactsFacade.updateContact(changed);
      if (ok) {
        this.updateTaskWithContactType(changed);
      }
    }
  }

  /** The task tells why it was removed. */
  private updateTaskWithContactType({ contact_type }: Contact): void {
    const task = this.currentTask();
    if (task.skipped) {
      const notes = `${task.notes ?? ''} ${this.transloco.translate('skipped')}: ${contact_type}`;
      this.updateTask(new Task({ ...task, notes }));
    }
  }
}
