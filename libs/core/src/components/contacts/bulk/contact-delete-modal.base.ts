import { Directive, input, linkedSignal } from '@angular/core';
import { Contact } from '../../../classes/contacts/contact';
import { BulkContactsModalBaseComponent } from './bulk-contacts-modal.base';

@Directive()
export abstract class ContactDeleteModalBaseComponent extends BulkContactsModalBaseComponent {
  /** The contact of a single deletion. */
  readonly contact = input<Contact>();

  readonly isDeleting = this.isSaving;
  /** Those who are still to be deleted. */
  readonly remaining = linkedSignal(() => this.contacts());

  deleteContacts(): void {
    this.saveAll(
      () => this.contactsFacade.deleteContacts(this.newest(this.remaining())),
      () => {
        // closed before the answer, it leaves the next selection alone
        if (!this.destroyRef.destroyed) {
          this.dismissModal();
        }
      },
      () => this.remaining.update(contacts => this.newest(contacts)),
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
