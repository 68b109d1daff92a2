import { FormGroup, Validators } from '@angular/forms';
import { nameRequired, textControl, validEmail, validPhone } from '../contacts/contact-validators';

export type CustomerForm = ReturnType<typeof customerForm>;

/** What an order needs to know of its customer, and where they live. */
export function customerForm() {
  return new FormGroup({
    first_name: textControl(nameRequired),
    last_name: textControl(nameRequired),
    email: textControl(Validators.required, validEmail),
    phone: textControl(Validators.required, validPhone),
    address1: textControl(),
    city: textControl(),
    region: textControl(),
    postal: textControl(),
    country: textControl(),
  });
}

export function lacksRequired({ controls }: CustomerForm): boolean {
  return Object.values(controls).some(control => control.hasError('required'));
}
