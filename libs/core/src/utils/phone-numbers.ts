import type { CountryCode } from 'libphonenumber-js/min';

let library: typeof import('libphonenumber-js/min') | undefined;

/** The library that reads phone numbers is a tenth of the app's size, so it comes after the start. */
export async function loadPhoneNumbers(): Promise<void> {
  library ??= await import('libphonenumber-js/min');
}

/**
 * The number in its international form, such as +15125550100; none for a text that is no phone number.
 * Without a country only numbers that name theirs can be read.
 */
export function internationalNumber(phone: string | null | undefined, countryCode?: string): string | undefined {
  if (!phone) {
    return undefined;
  }
  if (!library) {
    throw new Error('Phone numbers cannot be read yet.');
  }
  const country = countryCode && library.isSupportedCountry(countryCode) ? (countryCode as CountryCode) : undefined;
  return library.parsePhoneNumberFromString(phone, country)?.number;
}

/** A number for a link such as "tel:", where an extension after a # would end the address. */
export function numberInLink(phone: string): string {
  return phone.replace(/[?&#]/g, encodeURIComponent);
}
