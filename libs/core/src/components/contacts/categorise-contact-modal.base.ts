import { Directive, computed, inject, input, signal } from '@angular/core';
import { Contact } from '../../classes/contacts/contact';
import { ContactType } from '../../constants/contacts/contact-types';
import { ContactService } from '../../services/contacts/contact.service';
import { ContactsFacade } from '../../store/facades/contacts.facade';
import { selectEntitiesContact } from '../../store/selectors/contacts.selectors';
import { Saving } from '../../utils/saving';
import { nextStep } from '../common/next-step';
import { newestRecord } from '../common/newest-record';

/** Gives a contact its type, and leads on to that type's first step. That one goes by the type, so it waits for it. */
@Directive()
export abstract class CategoriseContactModalBaseComponent {
  private readonly contactsFacade = inject(ContactsFacade);
  protected readonly contactService = inject(ContactService);

  readonly contact = input(new Contact());

  private readonly currentContact = newestRecord(selectEntitiesContact, this.contact);
  private readonly saving = new Saving();
  private readonly goOn = nextStep();
  readonly isSaving = this.saving.busy;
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
    const contact_type = this.selectedContactType();
    if (contact_type) {
      this.saving.once(
        () => this.contactsFacade.updateContact(this.currentContact().withType(contact_type)),
        contact => this.goOn(() => this.showFirstStep(contact_type, contact), 'updated_content'),
      );
    }
  }

  private showFirstStep(type: ContactType, contact: Contact): void {
    switch (type) {
      case ContactType.Non_Integrated_Customer:
        return this.goToAddOrder(contact);
      case ContactType.Not_Interested:
      case ContactType.Maybe_Later:
        return this.dismissModal();
      default:
        return this.goToScheduleReachout(contact);
    }
  }
}
