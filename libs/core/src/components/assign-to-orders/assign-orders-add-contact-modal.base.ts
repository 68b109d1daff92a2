import { Directive } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Contact } from '../../classes/contacts/contact';
import { ContactType } from '../../constants/contacts/contact-types';
import { NewContactModalBase } from '../contacts/new-contact-modal.base';
import { lacksRequired, newCustomerForm } from './customer-form';

/** Adds the person who gets the selected products. */
@Directive()
export abstract class AssignOrdersAddContactModalBaseComponent extends NewContactModalBase {
  readonly form = newCustomerForm();

  constructor() {
    super();
    this.form.statusChanges.pipe(takeUntilDestroyed()).subscribe(() => this.basicInfoValid.set(this.form.valid));
  }

  /** Gets the contact as the back end has stored it. */
  abstract openProductDisplayModal(contact: Contact): void;

  isMissingContactInfo(): boolean {
    return lacksRequired(this.form);
  }

  save(): void {
    const typed = new Contact({ ...this.form.getRawValue(), contact_type: ContactType.Prospect });
    this.create(typed, contact => this.openProductDisplayModal(contact));
  }
}
