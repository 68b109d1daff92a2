import { Contact } from '../../classes/contacts/contact';
import { ContactType } from '../../constants/contacts/contact-types';

const TEAM = [ContactType.Downline, ContactType.Enroller_Downline, ContactType.Sponsor_Downline];
const CUSTOMERS = [ContactType.Customer, ContactType.Sponsor_Customer];
const FROM_BACK_OFFICE = [...TEAM, ...CUSTOMERS];

/** Whom a contact can be merged with: those of the wanted kind; without one, never two of the back office's records. */
export function mergeCandidates(contacts: readonly Contact[], current: Contact, wanted?: ContactType): Contact[] {
  const others = contacts.filter(({ id }) => id !== current.id);
  if (wanted) {
    const types = wanted === ContactType.Downline ? TEAM : wanted === ContactType.Customer ? CUSTOMERS : [wanted];
    return others.filter(contact => isOneOf(types, contact));
  }
  return isOneOf(FROM_BACK_OFFICE, current) ? others.filter(contact => !isOneOf(FROM_BACK_OFFICE, contact)) : others;
}

function isOneOf(types: readonly (ContactType | undefined)[], contact: Contact): boolean {
  return types.includes(contact.contact_type);
}
