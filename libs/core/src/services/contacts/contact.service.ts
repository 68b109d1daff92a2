import { Injectable, Injector, Signal, inject, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslocoService } from '@jsverse/transloco';
import { Observable, defer, map, switchMap } from 'rxjs';
import { Contact } from '../../classes/contacts/contact';
import { MarloUser } from '../../classes/user/marlo-user';
import { MarloUserQuery } from '../../store/queries/marlo-user.query';
import { dayStart, timeOf } from '../../utils/calendar-day';
import { getBirthdateDisplay } from './contact-birthday';
import { ContactMapping, ContactMatcher } from './contact-matching';
import * as merging from './contact-merging';
import * as names from './contact-names';
import * as tags from './contact-tags';
import { ContactsClient } from './contacts-client';
import { ErrorTrackerService } from '../platform/error-tracker.service';

/** Origin of contacts from the phone's address book. */
export const PHONE_ORIGIN = 'phone';
/** Origin of contacts that the user typed in. */
export const MANUAL = 'manual';
/** What the error tracker files failures under that belong to no other source. */
export const MOBILE_FULL_SYNC = 'mobile_full_sync';

const NEW_CONTACT_DAYS = 7;

/** The user's contacts in the back end, and the rules that all screens share about them. */
@Injectable({ providedIn: 'root' })
export class ContactService extends ContactsClient {
  private readonly transloco = inject(TranslocoService);
  private readonly marloUserQuery = inject(MarloUserQuery);
  private readonly errorTracker = inject(ErrorTrackerService);
  private readonly injector = inject(Injector);

  private readonly matcher = new ContactMatcher(contact => this.countryCodeOf(contact));
  private readonly countryCodes = new Map<string, Signal<string | null | undefined>>();

  // Names

  displayFullName(contact: Contact | MarloUser | null | undefined): string {
    return names.displayFullName(contact, this.transloco.getActiveLang());
  }

  displayFirstName(contact: Contact | MarloUser | null | undefined): string {
    return names.displayFirstName(contact, this.transloco.getActiveLang());
  }

  /** For a greeting, which can do without a name. */
  plainFirstName(contact: Contact | MarloUser | null | undefined): string {
    return names.plainFirstName(contact, this.transloco.getActiveLang());
  }

  /** For a sentence, which can't do without a name. */
  nameInText(person: Contact | MarloUser | null | undefined): string {
    if (!person) {
      return '';
    }
    const phone = 'getPhone' in person && person.getPhone();
    return this.displayFullName(person) || person.getEmail() || phone || this.transloco.translate('no_name');
  }

  firstNameInText(person: Contact | MarloUser | null | undefined): string {
    return this.plainFirstName(person) || this.nameInText(person);
  }

  displayLastName(contact: Contact | MarloUser | null | undefined): string {
    return names.displayLastName(contact, this.transloco.getActiveLang());
  }

  displayInitials(contact: Contact | MarloUser | null | undefined): string {
    return names.displayInitials(contact, this.transloco.getActiveLang());
  }

  readonly getContactsNameOutput = names.getContactsNameOutput;
  readonly getBirthdateDisplay = getBirthdateDisplay;

  // Tags and marks

  readonly getContactsTags = tags.getContactsTags;
  readonly getContactsSystemTags = tags.getContactsSystemTags;
  readonly getContactsUserTags = tags.getContactsUserTags;
  readonly getContactsGeoTags = tags.getContactsGeoTags;
  readonly addTagsToMultipleContacts = tags.addTagsToMultipleContacts;
  readonly getCustomContactLabel = tags.getCustomContactLabel;

  /** The contact came in within the last days. */
  isNewContact({ created }: Contact): boolean {
    return !!created && timeOf(created) >= dayStart(-NEW_CONTACT_DAYS);
  }

  setContactGivenSample(contact: Contact): Contact {
    return new Contact({ ...contact, given_sample: true });
  }

  unSetContactGivenSample(contact: Contact): Contact {
    return new Contact({ ...contact, given_sample: false });
  }

  // Who is known already. A failure is reported and ends the import that asked.

  getContactMapping(existingContacts: readonly Contact[]): ContactMapping {
    return this.reportFailure(() => this.matcher.getContactMapping(existingContacts));
  }

  isSameContact(contactA: Contact, contactB: Contact): boolean {
    return this.matcher.isSameContact(contactA, contactB);
  }

  /** True for a contact that is known, whatever the name says. */
  isANewContact(contact: Contact, contactMapping: ContactMapping): boolean {
    return this.reportFailure(() => this.matcher.isKnown(contact, contactMapping));
  }

  findNewContactsFromMapping(
    importContacts: readonly Contact[],
    contactMapping: ContactMapping,
    source?: string,
  ): Contact[] {
    return this.reportFailure(
      () => importContacts.filter(contact => !this.matcher.isKnown(contact, contactMapping)),
      source,
    );
  }

  findNewContacts(importContacts: readonly Contact[], existingContacts: readonly Contact[]): Contact[] {
    return importContacts.filter(contact => !existingContacts.some(existing => this.isSameContact(existing, contact)));
  }

  /** An entry that stands twice in the address book is one new contact. */
  findNewMobileContacts(importContacts: readonly Contact[], contactMapping: ContactMapping): Contact[] {
    const entries = new Map(importContacts.map(contact => [contact.phonebook_hash || contact, contact]));
    return this.findNewContactsFromMapping([...entries.values()], contactMapping);
  }

  getIdenticalExistingContacts(contact: Contact, contactMapping: ContactMapping): Contact[] {
    return this.matcher.getIdenticalContacts(contact, contactMapping);
  }

  findPerson(contact: Contact, ways: readonly Contact[], existingContacts: readonly Contact[]): Contact | undefined {
    return this.matcher.findPerson(contact, ways, this.getContactMapping(existingContacts));
  }

  // What an import adds to those who are known

  readonly isContactUpdateableFromPhone = merging.isContactUpdateableFromPhone;
  readonly isContactUpdateableFromFacebook = merging.isContactUpdateableFromFacebook;
  readonly isContactUpdateableFromLinkedin = merging.isContactUpdateableFromLinkedin;
  readonly isContactUpdateableFromInstagram = merging.isContactUpdateableFromInstagram;
  readonly mergePhoneContact = merging.mergePhoneContact;
  readonly mergeFacebookContact = merging.mergeFacebookContact;
  readonly mergeLinkedinContact = merging.mergeLinkedinContact;
  readonly mergeInstagramContact = merging.mergeInstagramContact;
  readonly mergeContact = merging.mergeContact;

  findMergedMobileExistingContacts(importContacts: readonly Contact[], contactMapping: ContactMapping): Contact[] {
    return this.reportFailure(() =>
      merging.mergeChanged(
        importContacts,
        contact => this.matcher.getIdenticalContacts(contact, contactMapping),
        merging.isContactUpdateableFromPhone,
        merging.mergePhoneContact,
      ),
    );
  }

  readonly findMergedPhoneExistingContacts = this.pairwise(
    merging.isContactUpdateableFromPhone,
    merging.mergePhoneContact,
  );
  readonly findMergedFacebookExistingContacts = this.pairwise(
    merging.isContactUpdateableFromFacebook,
    merging.mergeFacebookContact,
  );
  readonly findMergedLinkedinExistingContacts = this.pairwise(
    merging.isContactUpdateableFromLinkedin,
    merging.mergeLinkedinContact,
  );
  readonly findMergedInstagramExistingContacts = this.pairwise(
    merging.isContactUpdateableFromInstagram,
    merging.mergeInstagramContact,
  );

  listContactsFromGoogle(): Observable<Contact[]> {
    return defer(() => import('../contact-import/google-api.service')).pipe(
      switchMap(({ GoogleApiService, contactsFromGoogle }) =>
        this.injector.get(GoogleApiService).listContacts().pipe(map(contactsFromGoogle)),
      ),
    );
  }

  /** Compares every incoming contact with every stored one, for sources that bring few. */
  private pairwise(isUpdateable: merging.Rule<boolean>, merge: merging.Rule<Contact>) {
    return (importContacts: readonly Contact[], existingContacts: readonly Contact[]): Contact[] =>
      merging.mergeChanged(
        importContacts,
        contact => existingContacts.filter(existing => this.isSameContact(existing, contact)),
        isUpdateable,
        merge,
      );
  }

  /** Contacts share few countries, so each country is followed only once. */
  private countryCodeOf(contact: Contact): string | undefined {
    const country = contact.country ?? '';
    let code = this.countryCodes.get(country);
    if (!code) {
      code = untracked(() =>
        toSignal(this.marloUserQuery.getContactCountryCodeByCountry(contact), { injector: this.injector }),
      );
      this.countryCodes.set(country, code);
    }
    return code() ?? undefined;
  }

  private reportFailure<T>(compute: () => T, source = MOBILE_FULL_SYNC): T {
    try {
      return compute();
    } catch (error) {
      this.errorTracker.captureException(error, { marlo_error: source });
      throw error;
    }
  }
}
