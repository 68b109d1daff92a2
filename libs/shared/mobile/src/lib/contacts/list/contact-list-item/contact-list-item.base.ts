import { Directive, Type, inject } from '@angular/core';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { Task } from '@marlo/core/classes/tasks/task';
import { ContactCommunicateBaseComponent } from '@marlo/core/components/contacts/contact-communicate.base';
import { ContactType } from '@marlo/core/constants/contacts/contact-types';
import { TaskType } from '@marlo/core/constants/task-types';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { openReachoutStep } from '../../../prospects/add-prospect-modal/open-reachout-step';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { InputsOf } from '../../../services/modal-types';

/**
 * Leads from one contact into the flows that follow a task. Each launcher ends once its modal is on the screen;
 * `closeFirst` closes a caller whose place that modal takes.
 */
@Directive()
export abstract class ContactListItemBaseComponent extends ContactCommunicateBaseComponent {
  protected readonly contactService = inject(ContactService);
  protected readonly modalService = inject(MarloModalService);

  /** The team and the customers come from the back office: the user finds the person's record there. */
  presentMergeContactModal(contact: Contact, contactMatcherType: ContactType): void {
    void this.modalService.open(
      () => import('../../editing/merge-contact/merge-contact.component').then(m => m.MergeContactComponent),
      { contact, contactMatcherType },
    );
  }

  labelProspect(contact = this.currentContact()): Promise<void> {
    return untilShown(onShown => openReachoutStep(this.modalService, contact, { onShown }));
  }

  goToCompleteOrder(task: Task, contact: Contact, closeFirst?: () => void): Promise<void> {
    return this.show(
      () =>
        import('../../../orders/marlo-complete-order-modal/marlo-complete-order-modal.component').then(
          m => m.CompleteOrderModalComponent,
        ),
      { task, contact },
      closeFirst,
    );
  }

  goToCompleteTask(task: Task, contact: Contact, closeFirst?: () => void): Promise<void> {
    return this.show(
      () =>
        import('../../../tasks/doing/marlo-complete-task-modal/marlo-complete-task-modal.component').then(
          m => m.CompleteTaskModalComponent,
        ),
      { task, contact },
      closeFirst,
    );
  }

  goToCompleteCustomerCareTask(task: Task, contact: Contact, closeFirst?: () => void): Promise<void> {
    return this.show(
      () =>
        import('../../../tasks/doing/marlo-complete-customer-care-task-modal/marlo-complete-customer-care-task-modal.component').then(
          m => m.CompleteCustomerCareTaskModalComponent,
        ),
      { task, contact },
      closeFirst,
    );
  }

  goToAddNoteTags(task: Task, contact: Contact, closeFirst?: () => void): Promise<void> {
    return this.show(
      () =>
        import('../../../tasks/doing/add-notes-tags-modal/add-notes-tags-modal.component').then(
          m => m.AddNoteTagsModalComponent,
        ),
      { task, contact },
      closeFirst,
    );
  }

  goToFollowupScheduler(
    task: Task,
    contact: Contact,
    taskType?: TaskType,
    taskCampaignId?: string,
    closeFirst?: () => void,
  ): Promise<void> {
    return this.show(
      () =>
        import('../../../tasks/scheduling/followup-scheduler-modal/followup-scheduler-modal.component').then(
          m => m.FollowupSchedulerModalComponent,
        ),
      { task, contact, taskType, taskCampaignId },
      closeFirst,
    );
  }

  private show<C>(load: () => Promise<Type<C>>, inputs: InputsOf<NoInfer<C>>, closeFirst?: () => void): Promise<void> {
    return untilShown(onShown => this.modalService.open(load, inputs, { closeFirst, onShown }));
  }
}

/** Or until it is clear that it can't be opened. */
function untilShown(open: (onShown: () => void) => Promise<unknown>): Promise<void> {
  return new Promise((resolve, reject) => {
    open(resolve).then(() => resolve(), reject);
  });
}
