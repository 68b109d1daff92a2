import { FormGroup } from '@angular/forms';

/** Takes a newer record into a form, except where the user has typed. */
export function fillUntouched<Form extends FormGroup>(form: Form, values: Form['value']): void {
  form.patchValue(Object.fromEntries(Object.entries(values).filter(([name]) => form.controls[name].pristine)));
}

/** What the user has changed, in fields that can be changed. */
export function changedFields<Form extends FormGroup>(form: Form): Form['value'] {
  return Object.fromEntries(Object.entries(form.value).filter(([name]) => form.controls[name].dirty));
}

/** Saved fields follow the record again, unless the user has typed on meanwhile. */
export function markSaved<Form extends FormGroup>(form: Form, saved: Form['value']): void {
  Object.entries(saved)
    .filter(([name, value]) => form.controls[name].value === value)
    .forEach(([name]) => form.controls[name].markAsPristine());
}
