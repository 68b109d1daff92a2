import { DestroyRef, Directive, OnInit, afterNextRender, computed, inject, model } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslocoService } from '@jsverse/transloco';
import { map } from 'rxjs';
import { Contact } from '../../classes/contacts/contact';
import { ContactService } from '../../services/contacts/contact.service';
import { ContactsFacade } from '../../store/facades/contacts.facade';
import { UserFacade } from '../../store/facades/user.facade';
import { selectEntitiesContact } from '../../store/selectors/contacts.selectors';
import { Saving } from '../../utils/saving';
import { newestRecord } from '../common/newest-record';
import { knownCustomerForm, lacksRequired } from './customer-form';

/** Adds what a contact lacks for an order. It goes on once that is stored: until then, what was typed is here. */
@Directive()
export abstract class AssignOrderContactModalBaseComponent implements OnInit {
  private readonly contactService = inject(ContactService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly contactsFacade = inject(ContactsFacade);
  private readonly transloco = inject(TranslocoService);
  private readonly userFacade = inject(UserFacade);

  readonly contact = model.required<Contact>();

  readonly form = knownCustomerForm();
  private readonly saving = new Saving();
  readonly isSaving = this.saving.busy;
  readonly getButtonText = computed(() => (this.isSaving() ? 'saving' : 'next'));
  protected readonly isValid = toSignal(this.form.statusChanges.pipe(map(status => status === 'VALID')));

  private readonly currentContact = newestRecord(selectEntitiesContact, this.contact);

  /** The newest record with what the user has changed. */
  get updatedContact(): Contact {
    const changed = Object.entries(this.form.controls).filter(([, { dirty }]) => dirty);
    return new Contact({
      ...this.currentContact(),
      ...Object.fromEntries(changed.map(([name, control]) => [name, control.value])),
    });
  }

  constructor() {
    // the user is here because something is wrong: show what
    afterNextRender(() => this.form.markAllAsTouched());
  }

  /** Once: a refresh of the store leaves the fields alone. */
  ngOnInit(): void {
    const contact = this.currentContact();
    this.form.patchValue({ ...contact, email_override: contact.getEmail(), phone_override: contact.getPhone() });
  }

  /** Takes this modal's place. */
  abstract openProductDisplayModal(contact: Contact): void;

  isMissingContactInfo(): boolean {
    return lacksRequired(this.form);
  }

  saveContact(): void {
    if (this.form.invalid) {
      return;
    }
    const contact = this.updatedContact;
    const name = this.contactService.displayFirstName(contact);
    this.saving.once(
      () => this.contactsFacade.updateContact(contact),
      () => {
        this.userFacade.notifyUser(this.transloco.translate('item_name_updated', { name }));
        if (!this.destroyRef.destroyed) {
          this.openProductDisplayModal(contact);
        }
      },
    );
  }

  teardown(): void {
    this.contact.set(new Contact());
  }
}
