import { Directive, input } from '@angular/core';
import { Contact } from '../../../classes/contacts/contact';
import { BulkContactsModalBaseComponent } from './bulk-contacts-modal.base';

@Directive()
export abstract class ContactDeleteModalBaseComponent extends BulkContactsModalBaseComponent {
  /** The contact of a single deletion. */
  readonly contact = input<Contact>();

  readonly isDeleting = this.isSaving;

  deleteContacts(): void {
    this.saveAll(
      contacts => this.contactsFacade.deleteContacts(contacts),
      () => this.dismissModal(),
    );
  }

  deleteContact(): void {
    const contact = this.contact();
    if (contact) {
      void this.contactsFacade.deleteContact(contact);
    }
    this.dismissModal();
  }
}
