import { Injectable, inject } from '@angular/core';
import type { ContactPayload, ContactsPlugin } from '@capacitor-community/contacts';
import { NEVER, delay, firstValueFrom, switchMap } from 'rxjs';
import { OUTSIDE_SERVICES } from '../../constants/outside-services';
import { PlatformService } from './platform.service';

/** One entry of the phone's address book. */
export interface PhonebookEntry {
  name?: { givenName?: string | null; familyName?: string | null };
  emails?: { value?: string | null }[];
  phoneNumbers?: { value?: string | null }[];
  note?: string | null;
  birthday?: Date | null;
  /** Of a birthday whose year nobody knows. */
  birthdayParts?: { birthdate_month: number; birthdate_day: number };
  /** A picture as a data URL ("base64"), or where it lies on the phone ("url"). */
  photos?: { type: 'base64' | 'url'; value: string }[];
}

/** The `code` of the error that tells of a refused permission. */
export const PHONEBOOK_PERMISSION_DENIED = 20;

type Phonebook = Pick<ContactsPlugin, 'getContacts' | 'pickContact'>;

const WANTED = { name: true, emails: true, phones: true, birthday: true, image: true };
/** After the picker has closed, its answer is here by then. */
const PICK_LIMIT_MS = 1000;

/** The phone's address book. A browser has none: there every call fails, unless the build has a made-up one. */
@Injectable({ providedIn: 'root' })
export class PhonebookService {
  private readonly platform = inject(PlatformService);
  private readonly standIn = inject(OUTSIDE_SERVICES).PHONEBOOK_STAND_IN;
  private picks = 0;

  get isAvailable(): boolean {
    return this.platform.isNative || !!this.standIn;
  }

  async readAll(): Promise<PhonebookEntry[]> {
    const phonebook = await this.open();
    const { contacts } = await phonebook.getContacts({ projection: this.wanted });
    return contacts.map(toEntry);
  }

  /** Lets the user pick one entry. Fails when they pick none; an iPhone then never answers. */
  async pickOne(): Promise<PhonebookEntry> {
    const phonebook = await this.open();
    const { contact } = await Promise.race([
      phonebook.pickContact({ projection: this.wanted }),
      this.untilPickerIsLeft(),
    ]);
    return toEntry(contact);
  }

  /** An iPhone gives the notes only to apps that Apple has allowed it, and to others nothing at all if they ask. */
  private get wanted() {
    return { ...WANTED, note: !this.platform.isIOS };
  }

  /** Android's picker is an app of its own, which tells nothing when the user goes back. */
  private async untilPickerIsLeft(): Promise<never> {
    const { isNative, isAndroid, pause$, resume$ } = this.platform;
    const left$ =
      isNative && isAndroid
        ? pause$.pipe(
            switchMap(() => resume$),
            delay(PICK_LIMIT_MS),
          )
        : NEVER;
    await firstValueFrom(left$);
    throw new Error('Nobody was picked.');
  }

  private async open(): Promise<Phonebook> {
    if (!this.platform.isNative) {
      return this.openStandIn();
    }
    const { Contacts } = await import('@capacitor-community/contacts');
    const { contacts } = await Contacts.requestPermissions();
    // a first refusal on Android leaves "prompt-with-rationale"; "limited" is an iPhone's choice of some entries
    if (contacts !== 'granted' && contacts !== 'limited') {
      throw refusal();
    }
    // not the plugin itself: it answers to every name, so a promise would call its `then` and wait for ever
    return {
      getContacts: options => Contacts.getContacts(options),
      pickContact: options => Contacts.pickContact(options),
    };
  }

  /** Its picker gives the entries in turn. */
  private async openStandIn(): Promise<Phonebook> {
    if (!this.standIn) {
      throw new Error('There is no address book here.');
    }
    const response = await fetch(this.standIn);
    if (!response.ok) {
      throw response.status === 403 ? refusal() : new Error('The address book cannot be read.');
    }
    const contacts: ContactPayload[] = await response.json();
    return {
      getContacts: async () => ({ contacts }),
      pickContact: async () => ({ contact: contacts[this.picks++ % contacts.length] }),
    };
  }
}

function refusal(): Error {
  return Object.assign(new Error('The address book may not be read.'), { code: PHONEBOOK_PERMISSION_DENIED });
}

function toEntry({ name, emails, phones, note, birthday, image }: ContactPayload): PhonebookEntry {
  const { day, month, year } = birthday ?? {};
  return {
    ...(name && { name: { givenName: name.given, familyName: name.family } }),
    emails: emails?.map(({ address }) => ({ value: address })),
    phoneNumbers: phones?.map(({ number }) => ({ value: number })),
    note,
    birthday: day && month && year ? new Date(year, month - 1, day) : null,
    ...(day && month && !year && { birthdayParts: { birthdate_month: month, birthdate_day: day } }),
    photos: image?.base64String ? [{ type: 'base64', value: image.base64String }] : [],
  };
}
