/*
 * Splits the picked contacts into those who can become prospects and the rest, and saves the first
 * group together with one task each. After a successful save it goes on to notes and tags with the
 * contacts from the result.
 */
import { Directive, computed } from '@angular/core';
import { Contact } from '../../../classes/contacts/contact';
import { Task } from '../../../classes/tasks/task';
import { ContactType, isCategorizable } from '../../../constants/contacts/contact-types';
import { TaskType } from '../../../constants/task-types';
import { BulkRetypeModalBase } from './bulk-retype-modal.base';

/** Makes prospects of those who can become one, each with a reach-out for today. */
@Directive()
export abstract class BulkCategorizeProspectsModalBaseComponent extends BulkRetypeModalBase {
  protected readonly newType = () => ContactType.Prospect;
  /**
   * Narrows the selection before anything is saved, so a contact who is a prospect already gets no
   * second reach-out from here.
   */
  protected override readonly picked = computed(() => this.contacts().filter(canBecomeProspect));
  readonly categorizableContacts = this.remaining;
  /**
   * Compared by id, since the remaining records come from the store and may be other objects than
   * the ones passed in. Of a, b and c, with c a prospect already, this gives c.
   */
  readonly unCategorizableContacts = computed(() => {
    const ids = new Set(this.categorizableContacts().map(({ id }) => id));
    return this.contacts().filter(({ id }) => !ids.has(id));
  });

  protected abstract goToAddNoteTags(contacts: Contact[]): void;

  save(): void {
    this.saveAll(
      contacts => {
        // The tasks are made from the same list that is written, so each prospect gets exactly
        // one.
        const prospects = this.retyped(contacts);
        return this.contactsFacade.bulkCategorizeContacts(prospects, prospects.map(reachoutFor));
      },
      ({ contacts }) => {
        // The user may have closed the modal while the save was running; the next step is then
        // left out.
        if (!this.destroyRef.destroyed) {
          this.goToAddNoteTags(contacts);
        }
      },
    );
  }
}

function reachoutFor({ id }: Contact): Task {
  // The current moment in UTC, taken when the save begins and not when the modal opens.
  const date_assigned = new Date().toISOString();
  return new Task({ task_type: TaskType.Reachout, contact_id: id, created_by_marlo: false, date_assigned });
}

function canBecomeProspect(contact: Contact): boolean {
  return isCategorizable(contact) && contact.contact_type !== ContactType.Prospect;
}
