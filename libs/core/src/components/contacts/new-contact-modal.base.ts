import { Directive, computed, inject, signal } from '@angular/core';
import { Contact } from '../../classes/contacts/contact';
import { filledIn } from '../../classes/record';
import { ContactService, MANUAL } from '../../services/contacts/contact.service';
import { ContactsFacade } from '../../store/facades/contacts.facade';
import { Saving } from '../../utils/saving';
import { nextStep } from '../common/next-step';

/** Creates a contact that the user has typed in, once. */
@Directive()
export abstract class NewContactModalBase {
  private readonly contactsFacade = inject(ContactsFacade);
  private readonly contactService = inject(ContactService);
  private readonly saving = new Saving();
  private readonly goOn = nextStep();

  readonly basicInfoValid = signal(false);
  readonly isSaving = this.saving.busy;
  readonly getButtonText = computed(() => (this.isSaving() ? 'saving' : 'create'));
  readonly isDisabled = computed(() => this.isSaving() || !this.basicInfoValid());
  imageBlob?: Blob | null;

  checkForContactImage(image?: Blob | null): void {
    this.imageBlob = image ?? null;
  }

  protected create(typed: Contact, goOn: (created: Contact) => void): void {
    const contact = filledIn(this, new Contact({ ...typed, origin: MANUAL }));
    this.saving.once(
      () =>
        this.imageBlob
          ? this.contactsFacade.addContactWithImage(contact, this.imageBlob)
          : this.contactsFacade.addContact(contact),
      created =>
        this.goOn(() => goOn(created), 'contact_has_been_added', { name: this.contactService.nameInText(created) }),
    );
  }
}
