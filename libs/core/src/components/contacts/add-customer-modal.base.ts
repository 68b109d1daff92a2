import { Directive, signal } from '@angular/core';
import { Contact } from '../../classes/contacts/contact';
import { ContactType } from '../../constants/contacts/contact-types';
import { NewContactModalBase } from './new-contact-modal.base';

/** Adds a customer whom the user looks after by hand, and goes on to their last order. */
@Directive()
export abstract class AddCustomerModalBaseComponent extends NewContactModalBase {
  /** A customer also where the user leaves the order for later. */
  readonly contact = signal(new Contact({ contact_type: ContactType.Non_Integrated_Customer }));

  /** Takes this modal's place. */
  abstract goToAddOrder(contact: Contact): void;

  save(): void {
    this.create(this.contact(), contact => this.goToAddOrder(contact));
  }
}
