import { Injectable, inject } from '@angular/core';
import type { ContactPayload } from '@capacitor-community/contacts';
import { PlatformService } from './platform.service';

/** One entry of the phone's address book. */
export interface PhonebookEntry {
  name?: { givenName?: string | null; familyName?: string | null };
  emails?: { value?: string | null }[];
  phoneNumbers?: { value?: string | null }[];
  note?: string | null;
  birthday?: Date | null;
  /** A picture as a data URL ("base64"), or where it lies on the phone ("url"). */
  photos?: { type: 'base64' | 'url'; value: string }[];
}

/** The `code` of the error that tells of a refused permission. */
export const PHONEBOOK_PERMISSION_DENIED = 20;

const WANTED = { name: true, emails: true, phones: true, note: true, birthday: true, image: true };

/** The phone's address book. A browser has none: there every call fails. */
@Injectable({ providedIn: 'root' })
export class PhonebookService {
  private readonly platform = inject(PlatformService);

  get isAvailable(): boolean {
    return this.platform.isNative;
  }

  async readAll(): Promise<PhonebookEntry[]> {
    const { phonebook } = await this.open();
    const { contacts } = await phonebook.getContacts({ projection: WANTED });
    return contacts.map(toEntry);
  }

  /** Lets the user pick one entry; fails when they pick none. */
  async pickOne(): Promise<PhonebookEntry> {
    const { phonebook } = await this.open();
    const { contact } = await phonebook.pickContact({ projection: WANTED });
    return toEntry(contact);
  }

  private async open() {
    if (!this.isAvailable) {
      throw new Error('There is no address book here.');
    }
    const { Contacts } = await import('@capacitor-community/contacts');
    const { contacts } = await Contacts.requestPermissions();
    if (contacts === 'denied') {
      throw Object.assign(new Error('The address book may not be read.'), { code: PHONEBOOK_PERMISSION_DENIED });
    }
    // wrapped: a plugin answers to every method, so a promise would take it for another promise and wait forever
    return { phonebook: Contacts };
  }
}

function toEntry({ name, emails, phones, note, birthday, image }: ContactPayload): PhonebookEntry {
  const { day, month, year } = birthday ?? {};
  return {
    ...(name && { name: { givenName: name.given, familyName: name.family } }),
    emails: emails?.map(({ address }) => ({ value: address })),
    phoneNumbers: phones?.map(({ number }) => ({ value: number })),
    note,
    birthday: day && month && year ? new Date(year, month - 1, day) : null,
    photos: image?.base64String ? [{ type: 'base64', value: image.base64String }] : [],
  };
}
