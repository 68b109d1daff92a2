import { AutoCompleteItem } from '../../classes/auto-complete-item';
import { Contact } from '../../classes/contacts/contact';
import { AutoCompleteItemType as Type } from '../../constants/auto-complete-item-type';
import { CUSTOMER_TYPES, ContactType, typesOfSameName } from '../../constants/contacts/contact-types';
import { placeKey } from '../../services/contacts/contact-tags';
import { groupBy } from '../../utils/group-by';

/** Types that ask the same question as another. */
const KINDS: Partial<Record<Type, Type>> = {
  [Type.INSTAGRAM]: Type.CONTACT,
  [Type.GROUPED_TASK_TYPE]: Type.TASK_TYPE,
  [Type.IMPORT_OR_CONTACT_METHOD]: Type.CONTACT_METHOD,
};

const TYPES_SHOWN_BY_KEY = [Type.CONTACT_METHOD, Type.IMPORT_OR_CONTACT_METHOD, Type.IMPORT_METHOD];

/** Addresses that may also have been typed in by the user, or have come from the back office. */
const ADDRESSES: Partial<Record<string, (contact: Contact) => unknown>> = {
  email: contact => contact.getEmail(),
  instagram_id: contact => contact.getInstagram(),
  phonebook_hash: contact => contact.phonebook_hash || contact.getPhone(),
};

export function kindOf({ type }: AutoCompleteItem): string {
  return KINDS[type] ?? type;
}

/** Whether `display` is a text key. A tag or a name that happens to be one is not. */
export function isShownByKey({ type }: AutoCompleteItem): boolean {
  return TYPES_SHOWN_BY_KEY.includes(type);
}

/** Suggestions are built anew when the data change, so a chip is known by what it stands for. */
export function isSameChip(a: AutoCompleteItem, b: AutoCompleteItem): boolean {
  return a.type === b.type && a.value === b.value && a.contact?.id === b.contact?.id && a.platform === b.platform;
}

/** A record passes when, of each kind of chip that is set, it matches at least one. */
export function filterByChips<T>(
  records: readonly T[],
  chips: readonly AutoCompleteItem[],
  matches: (record: T, chip: AutoCompleteItem) => boolean,
  kind = kindOf,
): T[] {
  const kinds = [...groupBy(chips, kind).values()];
  return records.filter(record => kinds.every(ofKind => ofKind.some(chip => matches(record, chip))));
}

export function contactMatches(contact: Contact, chip: AutoCompleteItem): boolean {
  const value = String(chip.value);
  switch (chip.type) {
    case Type.ALL_CONTACTS:
      return true;
    case Type.CONTACT:
    case Type.INSTAGRAM:
      return contact.id === chip.contact?.id;
    case Type.CITY:
    case Type.REGION:
    case Type.COUNTRY:
      return placeKey(contact[chip.type]) === value;
    case Type.LEVEL:
      return contact.level === chip.value;
    case Type.CONTACT_TYPE_GUESSED:
      return contact.isRecommendedProspect();
    case Type.CONTACT_TYPE:
      return typesOfSameName(value as ContactType).includes(contact.contact_type ?? ContactType.No_Contact_Type);
    case Type.ACCOUNT_STATUS:
    case Type.COMPANY_NAME:
    case Type.COMPANY_POSITION:
      return (contact[chip.type] ?? '') === value;
    case Type.TAG:
      return contact.tags.includes(value) || contact.system_tags.includes(value);
    case Type.CONTACT_FLAG:
      return hasFlag(contact, value as keyof Contact);
    case Type.NOTEMPTY:
    case Type.CONTACT_METHOD:
    case Type.IMPORT_OR_CONTACT_METHOD:
      return !!(ADDRESSES[value]?.(contact) ?? contact[value as keyof Contact]);
    default:
      return false;
  }
}

/** A stage outlasts the prospect: whoever has bought, said no or been set aside since is no "Hot prospect". */
function hasFlag(contact: Contact, flag: keyof Contact): boolean {
  const isProspect = contact.contact_type === ContactType.Prospect;
  switch (flag) {
    case 'do_not_contact':
      return contact.do_not_contact;
    case 'given_sample':
      return contact.hasSample();
    case 'isNotInterested':
      return contact.contact_type === ContactType.Not_Interested || (isProspect && contact.isNotInterested);
    case 'isPotentialConsultant':
      // customers may still join the team
      return contact.isPotentialConsultant && (isProspect || CUSTOMER_TYPES.includes(contact.contact_type));
    default:
      return isProspect && !!contact[flag];
  }
}
