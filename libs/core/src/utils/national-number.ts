import { CountryCode, parsePhoneNumberFromString } from 'libphonenumber-js/min';

/** The number as it is written in its own country; empty for a text that is no phone number. */
export function getNationalNumber(phone: string, countryCode: string): string {
  return parsePhoneNumberFromString(phone, countryCode as CountryCode)?.formatNational() ?? '';
}
