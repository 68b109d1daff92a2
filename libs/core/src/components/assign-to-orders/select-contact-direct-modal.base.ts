import { Directive, inject, model } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Contact } from '../../classes/contacts/contact';
import { ContactsFacade } from '../../store/facades/contacts.facade';

/** The choice of who gets the selected products. */
@Directive()
export abstract class SelectContactDirectModalBaseComponent {
  readonly contact = model<Contact>();
  readonly autoCompleteContacts = toSignal(inject(ContactsFacade).allContacts$, { initialValue: [] });

  /** An order needs both names, an e-mail address and a phone number. */
  isSelectContactMissingInfo(contact: Contact): boolean {
    return !(contact.rawFirstName() && contact.rawLastName() && contact.getEmail() && contact.getPhone());
  }

  teardown(): void {
    this.contact.set(new Contact());
  }
}
