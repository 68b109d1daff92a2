import { FormControl, ValidatorFn, Validators } from '@angular/forms';

export const textControl = (...validators: ValidatorFn[]) => new FormControl('', { nonNullable: true, validators });

const MIN_NAME_LENGTH = 2;
const NAME_IN_ONE_CHARACTER = /[\p{sc=Han}\p{sc=Hangul}\p{sc=Hiragana}\p{sc=Katakana}]/u;

/** An initial is no name, but 李 and 김 are. */
export const wholeName: ValidatorFn = control =>
  NAME_IN_ONE_CHARACTER.test(control.value) ? null : Validators.minLength(MIN_NAME_LENGTH)(control);

/** Address books keep blanks around what is stored, and the field shows none of them. */
export const validEmail = Validators.pattern(/^\s*[^\s@]+@[^\s@]+\.[^\s@]+\s*$/);

/** Only the first group of digits may stand in brackets. */
export const validPhone = Validators.pattern(/^\s*\+*\(?\d{1,4}\)?[-\s./\d]*$/);

export const validYear = Validators.pattern(/^[1-9]\d{3}$/);

const LEAP_YEAR = 2000;

/** A day that the month has; without a year, February has 29. */
export function validDay(month: string, year: string): ValidatorFn {
  const days = month ? new Date(Number(year) || LEAP_YEAR, Number(month), 0).getDate() : 31;
  return ({ value }) => (!value || (/^\d+$/.test(value) && value >= 1 && value <= days) ? null : { day: true });
}
