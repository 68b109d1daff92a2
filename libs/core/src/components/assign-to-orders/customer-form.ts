import { FormGroup, Validators } from '@angular/forms';
import { textControl, validEmail, validPhone } from '../contacts/contact-validators';

/** What an order needs to know of a new customer, and where they live. */
export const newCustomerForm = () =>
  new FormGroup({
    ...fields(),
    email: textControl(Validators.required, validEmail),
    phone: textControl(Validators.required, validPhone),
  });

/** The same of a contact, whose back office may know another address and number. */
export const knownCustomerForm = () =>
  new FormGroup({
    ...fields(),
    email_override: textControl(Validators.required, validEmail),
    phone_override: textControl(Validators.required, validPhone),
  });

export type CustomerForm = ReturnType<typeof newCustomerForm | typeof knownCustomerForm>;

function fields() {
  return {
    first_name: textControl(Validators.required),
    last_name: textControl(Validators.required),
    address: textControl(),
    address1: textControl(),
    address2: textControl(),
    address3: textControl(),
    city: textControl(),
    region: textControl(),
    postal: textControl(),
    country: textControl(),
  };
}

export function lacksRequired({ controls }: CustomerForm): boolean {
  return Object.values(controls).some(control => control.hasError('required'));
}
