import { Contact } from '../../classes/contacts/contact';

/** A record as the back end takes it: a contact that a screen attached travels as its id. */
export function withContactId<T extends { contact?: Contact }>(record: T): Omit<T, 'contact'> {
  const { contact, ...fields } = record;
  return contact ? { ...fields, contact_id: contact.id } : fields;
}
