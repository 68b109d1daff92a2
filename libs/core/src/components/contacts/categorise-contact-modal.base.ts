import { Directive, computed, inject, input, signal } from '@angular/core';
import { Contact } from '../../classes/contacts/contact';
import { ContactType } from '../../constants/contacts/contact-types';
import { ContactService } from '../../services/contacts/contact.service';
import { ContactsFacade } from '../../store/facades/contacts.facade';
import { selectEntitiesContact } from '../../store/selectors/contacts.selectors';
import { Saving } from '../../utils/saving';
import { newestRecord } from '../tasks/newest-record';

/** Gives a contact its type, and leads on to that type's first step without waiting for the back end. */
@Directive()
export abstract class CategoriseContactModalBaseComponent {
  private readonly contactsFacade = inject(ContactsFacade);
  protected readonly contactService = inject(ContactService);

  readonly contact = input(new Contact());

  private readonly currentContact = newestRecord(selectEntitiesContact, this.contact);
  private readonly saving = new Saving();
  readonly selectedContactType = signal<ContactType | undefined>(undefined);
  readonly isDisabled = computed(() => !this.selectedContactType());

  abstract dismissModal(): void;
  /** These two take the modal's place. */
  abstract goToAddOrder(contact: Contact): void;
  abstract goToScheduleReachout(contact: Contact): void;

  selectContactType(contactType: ContactType): void {
    this.selectedContactType.set(contactType);
  }

  save(): void {
    if (this.isDisabled() || this.saving.busy()) {
      return;
    }
    const contact = new Contact({ ...this.currentContact(), contact_type: this.selectedContactType() });
    switch (contact.contact_type) {
      case ContactType.Non_Integrated_Customer:
        return this.handleAddContacts(contact);
      case ContactType.Not_Interested:
      case ContactType.Maybe_Later:
        this.update(contact);
        return this.dismissModal();
      default:
        this.update(contact);
        return this.goToScheduleReachout(contact);
    }
  }

  private handleAddContacts(customer: Contact): void {
    this.update(customer);
    this.goToAddOrder(customer);
  }

  private update(contact: Contact): void {
    this.saving.once(() => this.contactsFacade.updateContact(contact));
  }
}
