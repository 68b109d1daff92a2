import { Directive, computed, input, linkedSignal } from '@angular/core';
import { Contact } from '../../classes/contacts/contact';
import { ContactType } from '../../constants/contacts/contact-types';
import { NewContactModalBase } from './new-contact-modal.base';

/** Adds a contact of any kind; one without a type is categorised next. */
@Directive()
export abstract class AddContactModalBaseComponent extends NewContactModalBase {
  readonly contactType = input<ContactType>();

  readonly newContact = linkedSignal(() => new Contact(this.contactType() ? { contact_type: this.contactType() } : {}));
  readonly title = computed(() => (this.contactType() === ContactType.Prospect ? 'add_a_prospect' : 'add_a_contact'));

  /** These two take the place of all open modals. */
  abstract goToCategorise(contact: Contact): void;
  abstract goToScheduleReachout(contact: Contact): void;

  contactChanged(contact: Contact): void {
    this.newContact.set(contact);
  }

  validChanged(valid: boolean): void {
    this.basicInfoValid.set(valid);
  }

  save(): void {
    this.create(this.newContact(), contact =>
      contact.contact_type ? this.goToScheduleReachout(contact) : this.goToCategorise(contact),
    );
  }
}
