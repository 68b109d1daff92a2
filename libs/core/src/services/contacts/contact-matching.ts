import { Contact } from '../../classes/contacts/contact';
import { groupBy } from '../../utils/group-by';
import { bareNumber, canReadPhoneNumbers, internationalNumber } from '../../utils/phone-numbers';

/** Contacts under all that they are recognised by. Of several with the same key, the last one counts. */
export interface ContactMapping {
  idMap: Map<string, Contact>;
  emailMap: Map<string, Contact>;
  phoneNumberMap: Map<string, Contact>;
  facebookIdMap: Map<string, Contact>;
  instagramIdMap: Map<string, Contact>;
  phonebookHashMap: Map<string, Contact>;
  /** Different people may share a name. */
  nameMap: Map<string, Contact[]>;
}

type KeyName = Exclude<keyof ContactMapping, 'nameMap'>;

/** What belongs to one person alone, the most reliable first. */
const PERSONAL_KEYS = ['idMap', 'emailMap', 'phoneNumberMap', 'facebookIdMap', 'instagramIdMap'] as const;

/** Finds out which records stand for the same person. An empty key matches nobody. */
export class ContactMatcher {
  /** Reading a phone number is slow, so each contact's is read once. */
  private readonly phoneKeys = new WeakMap<Contact, { phone: string; country?: string; key: string }>();

  private readonly keys: Record<KeyName, (contact: Contact) => string> = {
    idMap: ({ id }) => normalised(id),
    emailMap: contact => normalised(contact.getEmail()),
    phoneNumberMap: contact => this.phoneKey(contact),
    facebookIdMap: ({ facebook_num_id }) => normalised(facebook_num_id),
    instagramIdMap: ({ instagram_num_id }) => normalised(instagram_num_id),
    phonebookHashMap: ({ phonebook_hash }) => String(phonebook_hash || ''),
  };
  private readonly keyNames = Object.keys(this.keys) as KeyName[];

  /** `countryCodeOf` tells in which country a contact's phone number is to be read. */
  constructor(private readonly countryCodeOf: (contact: Contact) => string | undefined) {}

  getContactMapping(contacts: readonly Contact[]): ContactMapping {
    const mapBy = (name: KeyName) => new Map(contacts.map(contact => [this.keys[name](contact), contact]));
    const mapping: ContactMapping = {
      idMap: mapBy('idMap'),
      emailMap: mapBy('emailMap'),
      phoneNumberMap: mapBy('phoneNumberMap'),
      facebookIdMap: mapBy('facebookIdMap'),
      instagramIdMap: mapBy('instagramIdMap'),
      phonebookHashMap: mapBy('phonebookHashMap'),
      nameMap: groupBy(contacts, nameKey),
    };
    Object.values(mapping).forEach((map: Map<string, unknown>) => map.delete(''));
    return mapping;
  }

  isSameContact(a: Contact, b: Contact): boolean {
    return [nameKey, ...Object.values(this.keys)].some(keyOf => {
      const key = keyOf(a);
      return !!key && key === keyOf(b);
    });
  }

  isKnown(contact: Contact, mapping: ContactMapping): boolean {
    return mapping.nameMap.has(nameKey(contact)) || this.keyNames.some(name => this.find(name, contact, mapping));
  }

  /** The stored contacts that an incoming one may stand for; inactive ones only until an active one is found. */
  getIdenticalContacts(contact: Contact, mapping: ContactMapping): Contact[] {
    const found: Contact[] = [];
    for (const name of PERSONAL_KEYS) {
      const match = this.find(name, contact, mapping);
      if (match) {
        found.push(match);
        if (match.account_status !== INACTIVE) {
          return found;
        }
      }
    }
    return found.concat(mapping.nameMap.get(nameKey(contact)) ?? this.find('phonebookHashMap', contact, mapping) ?? []);
  }

  /**
   * The stored record of this very person. `ways` are all their numbers and addresses, each as a nameless contact: they
   * count for a namesake alone, since the second number may be the family's. A namesake with another is somebody else.
   */
  findPerson(contact: Contact, ways: readonly Contact[], mapping: ContactMapping): Contact | undefined {
    const namesakes = mapping.nameMap.get(nameKey(contact)) ?? [];
    return activeOf([
      ...namesakes.filter(stored => ways.some(way => this.isSameContact(stored, way))),
      ...this.keyNames.flatMap(name => this.find(name, contact, mapping) ?? []),
      ...namesakes.filter(stored => !stored.getPhone() || !ways.some(way => way.getPhone())),
    ]);
  }

  private find(name: KeyName, contact: Contact, mapping: ContactMapping): Contact | undefined {
    const match = mapping[name].get(this.keys[name](contact));
    // the mapping may have been made before numbers could be read
    return match ?? (name === 'phoneNumberMap' ? mapping[name].get(bareNumber(contact.getPhone()) ?? '') : undefined);
  }

  private phoneKey(contact: Contact): string {
    const phone = contact.getPhone();
    if (!phone) {
      return '';
    }
    if (!canReadPhoneNumbers()) {
      return bareNumber(phone) ?? '';
    }
    const country = this.countryCodeOf(contact);
    const known = this.phoneKeys.get(contact);
    if (known?.phone === phone && known.country === country) {
      return known.key;
    }
    const key = internationalNumber(phone, country) ?? '';
    this.phoneKeys.set(contact, { phone, country, key });
    return key;
  }
}

const INACTIVE = 'inactive';

/** Of several records of one person, the first that is active, or else the first. */
export function activeOf(contacts: readonly Contact[]): Contact | undefined {
  return contacts.find(({ account_status }) => account_status !== INACTIVE) ?? contacts[0];
}

function normalised(value: string | number | null | undefined): string {
  return String(value || '')
    .trim()
    .toLowerCase();
}

export const nameKey = (contact: Contact): string => normalised(contact.rawFullName());
