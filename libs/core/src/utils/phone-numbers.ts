import type { CountryCode } from 'libphonenumber-js/min';

let library: typeof import('libphonenumber-js/min') | undefined;

/** The library that reads phone numbers is a tenth of the app's size, so it comes after the start. */
export async function loadPhoneNumbers(): Promise<void> {
  library ??= await import('libphonenumber-js/min');
}

/** Does the work at once if the library is there; else when it has come, or has failed to. */
export function withPhoneNumbers(work: () => void): void {
  if (library) {
    work();
  } else {
    loadPhoneNumbers().then(work, work);
  }
}

export function canReadPhoneNumbers(): boolean {
  return !!library;
}

/** A number without its blanks and signs, which takes no library; none for a text too short to be one. */
export function bareNumber(phone: string | null | undefined): string | undefined {
  return phone?.replace(/[^\d+]/g, '').match(/^\+?\d{5,}$/)?.[0];
}

/**
 * The number in its international form, such as +15125550100; none for a text that is no phone number.
 * Without a country, and until the library is there, only numbers that name theirs can be read.
 */
export function internationalNumber(phone: string | null | undefined, countryCode?: string): string | undefined {
  if (!phone) {
    return undefined;
  }
  if (!library) {
    const number = bareNumber(phone);
    return number?.startsWith('+') ? number : undefined;
  }
  const country = countryCode && library.isSupportedCountry(countryCode) ? (countryCode as CountryCode) : undefined;
  return library.parsePhoneNumberFromString(phone, country)?.number;
}

/** A number for a link such as "tel:", where an extension after a # would end the address. */
export function numberInLink(phone: string): string {
  return phone.replace(/[?&#]/g, encodeURIComponent);
}

export function phoneLink(phone: string): string {
  return `tel:${numberInLink(phone.replace(/\s/g, ''))}`;
}
