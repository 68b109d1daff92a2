import { Directive, computed } from '@angular/core';
import { Contact } from '../../../classes/contacts/contact';
import { Task } from '../../../classes/tasks/task';
import { ContactType, isCategorizable } from '../../../constants/contacts/contact-types';
import { TaskType } from '../../../constants/task-types';
import { BulkContactsModalBaseComponent } from './bulk-contacts-modal.base';

/** Makes prospects of those who can become one, each with a reach-out for today. */
@Directive()
export abstract class BulkCategorizeProspectsModalBaseComponent extends BulkContactsModalBaseComponent {
  readonly categorizableContacts = computed(() => this.contacts().filter(canBecomeProspect));
  readonly unCategorizableContacts = computed(() => this.contacts().filter(contact => !canBecomeProspect(contact)));

  protected abstract goToAddNoteTags(contacts: Contact[]): void;

  save(): void {
    this.saveAll(
      () => {
        // the back office may have made a customer of somebody meanwhile
        const contacts = this.newest(this.categorizableContacts()).filter(isCategorizable);
        const prospects = this.retyped(contacts, ContactType.Prospect);
        return this.contactsFacade.bulkCategorizeContacts(prospects, prospects.map(reachoutFor));
      },
      ({ contacts }) => {
        if (!this.destroyRef.destroyed) {
          this.goToAddNoteTags(contacts);
        }
      },
    );
  }
}

function reachoutFor({ id }: Contact): Task {
  const date_assigned = new Date().toISOString();
  return new Task({ task_type: TaskType.Reachout, contact_id: id, created_by_marlo: false, date_assigned });
}

function canBecomeProspect(contact: Contact): boolean {
  return isCategorizable(contact) && contact.contact_type !== ContactType.Prospect;
}
