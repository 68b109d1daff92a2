import { Directive, inject, signal } from '@angular/core';
import { Observable, takeUntil } from 'rxjs';
import { Contact } from '../../../classes/contacts/contact';
import { MarloUser } from '../../../classes/user/marlo-user';
import { ContactsFacade } from '../../../store/facades/contacts.facade';
import { GridCellParams, personOf, textAt } from './cell-params';
import { NamedCellBase } from './named-cell.base';

/** A cell that looks for its row's person among the user's contacts. */
@Directive()
export abstract class ContactCellBase<Person extends Contact | MarloUser = Contact> extends NamedCellBase<Person> {
  private readonly contactsFacade = inject(ContactsFacade);

  readonly contactId = signal('');
  partnerSystemId = '';
  contactEmail = '';

  protected getContactId({ data }: GridCellParams): string {
    return textAt(personOf(data), 'id');
  }

  protected getPartnerSystemId({ data }: GridCellParams): string {
    return textAt(personOf(data), 'account_id');
  }

  protected getContactEmail({ data }: GridCellParams): string {
    return textAt(personOf(data), 'email_address', 'email');
  }

  /** Goes by the surest thing that the row tells, at last by the names alone. */
  protected findContact(params: GridCellParams): void {
    this.contactId.set(this.getContactId(params));
    this.partnerSystemId = this.getPartnerSystemId(params);
    this.contactEmail = this.getContactEmail(params);
    if (this.contactId()) {
      this.showOnceStored(this.tasksFacade.getContactById$(this.contactId()));
    } else if (this.partnerSystemId) {
      this.showOnceStored(this.loadByPartnerSystemId(this.partnerSystemId));
    } else if (this.contactEmail) {
      this.showOnceStored(this.tasksFacade.getContactByEmail$(this.contactEmail));
    } else {
      this.createContactByName();
    }
  }

  /** Asks the back end for the person, and follows what the store holds of them. */
  protected loadByPartnerSystemId(partnerSystemId: string): Observable<Contact | undefined> {
    this.contactsFacade.getContactByPartnerSystemId(partnerSystemId);
    return this.tasksFacade.getContactByPartnerSystemId$(partnerSystemId).pipe(takeUntil(this.componentDestroyed));
  }

  private showOnceStored(contact$: Observable<Contact | undefined>): void {
    this.untilStored(contact$).subscribe(contact => this.show(contact));
  }

  private show(stored: Contact | undefined): void {
    if (stored) {
      this.contact.set(new Contact(stored));
      this.contactId.set(stored.id);
    } else {
      this.createContactByName();
    }
  }
}
