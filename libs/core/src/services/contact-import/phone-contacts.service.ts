import { Injectable, inject } from '@angular/core';
import { Contact } from '../../classes/contacts/contact';
import { PHONE_ORIGIN } from '../contacts/contact.service';
import { dataUrlOf } from '../../utils/data-url';
import { dayText } from '../../utils/dates';
import { phoneLink } from '../../utils/phone-numbers';
import { ErrorTrackerService } from '../platform/error-tracker.service';
import { OutsideAppsService } from '../platform/outside-apps.service';
import { PhonebookEntry } from '../platform/phonebook.service';
import { PlatformService } from '../platform/platform.service';
import { SmsService } from '../platform/sms.service';
import { hashCode } from '../../utils/texts';
import { mailLink } from '../../utils/web-address';

/** Turns the phone's address book into contacts, and reaches contacts by the phone's own means. */
@Injectable({ providedIn: 'root' })
export class PhoneContactsService {
  private readonly outsideApps = inject(OutsideAppsService);
  private readonly platform = inject(PlatformService);
  private readonly smsService = inject(SmsService);
  private readonly errorTracker = inject(ErrorTrackerService);

  async getContactFromPhoneContact(entry: PhonebookEntry): Promise<Contact> {
    const { name, emails, phoneNumbers, note, birthday, birthdayParts } = entry;
    const contact = new Contact({
      first_name: name?.givenName || '',
      last_name: name?.familyName || '',
      ...(emails?.[0] && { email_override: emails[0].value || null }),
      ...(phoneNumbers?.[0] && { phone_override: phoneNumbers[0].value || null }),
      ...(note && { notes: note }),
      birth_date: birthday ? dayText(birthday) : null,
      ...birthdayParts,
      picture_base_64: await this.getPicture(entry),
      origin: PHONE_ORIGIN,
    });
    contact.phonebook_hash = String(this.calculatePhonebookHash(contact));
    return contact;
  }

  /** All numbers and addresses of an entry, each as a nameless contact: a record holds only one of each. */
  getWaysToReach({ phoneNumbers = [], emails = [] }: PhonebookEntry): Contact[] {
    return [
      ...phoneNumbers.map(({ value }) => new Contact({ phone_override: value })),
      ...emails.map(({ value }) => new Contact({ email_override: value })),
    ];
  }

  /** One after the other, since each may wait for its picture. Nameless entries drop out. */
  async getContactsFromPhoneContacts(entries: readonly PhonebookEntry[]): Promise<Contact[]> {
    const contacts: Contact[] = [];
    for (const entry of entries) {
      contacts.push(await this.getContactFromPhoneContact(entry));
    }
    return contacts.filter(contact => contact.rawFullName());
  }

  /** By it a later import finds the contact that came from the same entry. */
  calculatePhonebookHash(contact: Contact): number {
    return hashCode(
      [contact.rawFirstName(), contact.rawLastName(), contact.getPhone(), contact.getEmail()].filter(Boolean).join(''),
    );
  }

  /** On iPhones the messages app opens, unless the message is to be written over this app. */
  sendSMS(contact: Contact, message = '', iosUseComposer = false): void {
    const number = dialledNumber(contact);
    if (number && this.platform.isIOS && iosUseComposer) {
      void this.smsService.compose(number, message);
    } else if (number) {
      this.smsService.open(number, message);
    }
  }

  sendPhone(contact: Contact): void {
    const number = dialledNumber(contact);
    if (number) {
      this.outsideApps.open(phoneLink(number));
    }
  }

  sendEmail(contact: Contact, subject: string, message: string): void {
    const email = contact.getEmail();
    if (email) {
      const subjectPart = subject && `&subject=${encodeURIComponent(subject)}`;
      this.outsideApps.open(`${mailLink(email)}?body=${encodeURIComponent(message)}${subjectPart}`);
    }
  }

  /** A picture that cannot be read costs only the picture. */
  private async getPicture({ photos }: PhonebookEntry): Promise<string | undefined> {
    const photo = photos?.[0];
    if (photo?.type !== 'url') {
      return photo?.value;
    }
    if (!this.platform.isIOS) {
      return undefined;
    }
    try {
      return await readAsDataUrl(photo.value);
    } catch (error) {
      console.error('Problem grabbing picture', error);
      this.errorTracker.captureException(error);
      return undefined;
    }
  }
}

const dialledNumber = (contact: Contact): string => (contact.getPhone() ?? '').replace(/\s/g, '');

async function readAsDataUrl(path: string): Promise<string> {
  const { Capacitor } = await import('@capacitor/core');
  const file = await (await fetch(Capacitor.convertFileSrc(`file://${path}`))).blob();
  return dataUrlOf(file);
}
