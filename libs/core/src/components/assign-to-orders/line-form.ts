import { FormControl, FormGroup, ValidatorFn, Validators } from '@angular/forms';
import { textControl, validPhone } from '../contacts/contact-validators';

export type LineForm = FormGroup<{ quantity: FormControl<string>; total: FormControl<string> }>;

/** An amount as text with two decimals. */
export function round(price: number | string): string {
  return parseFloat(String(price)).toFixed(2);
}

/** The pattern alone would let "5-3" and "10 000" through. */
const oneNumber: ValidatorFn = ({ value }) => (Number.isFinite(Number(value)) ? null : { pattern: true });

/** How many of a product were sold, and for how much. A new quantity replaces the total; a typed one stays till then. */
export function lineForm(start: { quantity: string; total: string }, unitPrice: number, most: number): LineForm {
  const form = new FormGroup({
    quantity: textControl(Validators.required, Validators.min(1), Validators.max(most), Validators.pattern(/^\d+$/)),
    total: textControl(Validators.required, Validators.min(1), validPhone, oneNumber),
  });
  form.setValue(start);

  let held = Number(start.quantity);
  form.controls.quantity.valueChanges.subscribe(text => {
    const quantity = Number(text);
    if (quantity > 0 && quantity !== held && Number.isFinite(quantity * unitPrice)) {
      // the form reports both fields right after this
      form.controls.total.setValue(round(quantity * unitPrice), { onlySelf: true });
    }
    held = quantity;
  });
  return form;
}
