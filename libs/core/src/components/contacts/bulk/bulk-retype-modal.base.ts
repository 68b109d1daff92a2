import { Directive } from '@angular/core';
import { Contact } from '../../../classes/contacts/contact';
import { ContactType } from '../../../constants/contacts/contact-types';
import { IsStillMeant, isContactStillMeant } from '../../../services/common/picked-records';
import { BulkContactsModalBaseComponent } from './bulk-contacts-modal.base';

/** Gives many contacts one type. */
@Directive()
export abstract class BulkRetypeModalBase extends BulkContactsModalBaseComponent {
  protected abstract readonly newType: () => ContactType;

  /** Who has the new type since the last try may still lack the rest. */
  protected override readonly isStillMeant: IsStillMeant<Contact> = (picked, now) =>
    isContactStillMeant(picked, now) || now.contact_type === this.newType();

  /** Who has the new type has been dealt with. */
  protected override select(contacts: readonly Contact[]): void {
    super.select(contacts.filter(({ contact_type }) => contact_type !== this.newType()));
  }

  protected retyped(contacts: readonly Contact[]): Contact[] {
    return contacts.map(contact => contact.withType(this.newType()));
  }
}
