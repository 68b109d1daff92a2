import { Directive, Signal, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { Contact } from '../../../classes/contacts/contact';
import { IsStillMeant, isContactStillMeant } from '../../../services/common/picked-records';
import { ContactsFacade } from '../../../store/facades/contacts.facade';
import { selectEntitiesContact } from '../../../store/selectors/contacts.selectors';
import { BulkModalBase } from '../../common/bulk-modal.base';

/** One write for many contacts, which can be tried again. */
@Directive()
export abstract class BulkContactsModalBaseComponent extends BulkModalBase<Contact> {
  protected readonly contactsFacade = inject(ContactsFacade);

  readonly contacts = input<readonly Contact[]>([]);

  protected readonly picked: Signal<readonly Contact[]> = this.contacts;
  protected readonly stored = inject(Store).selectSignal(selectEntitiesContact);
  protected readonly isStillMeant: IsStillMeant<Contact> = isContactStillMeant;

  abstract dismissModal(): void;

  protected select(contacts: readonly Contact[]): void {
    this.contactsFacade.setSelectedContacts(contacts);
  }
}
