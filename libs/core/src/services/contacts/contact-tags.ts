import { Contact } from '../../classes/contacts/contact';
import { MLM } from '../../constants/firms/mlm';

/** Every tag that searches offer, each once, in the order in which it is met. */
export function getContactsTags(contacts: readonly Contact[]): string[] {
  return unique(contacts.flatMap(({ tags, system_tags }) => (tags ? [...tags, ...(system_tags ?? [])] : [])));
}

export function getContactsSystemTags(contacts: readonly Contact[]): string[] {
  return unique(contacts.flatMap(contact => contact.system_tags ?? [])).filter(Boolean);
}

export function getContactsUserTags(contacts: readonly (Contact | null | undefined)[]): string[] {
  return unique(contacts.flatMap(contact => contact?.tags ?? [])).filter(Boolean);
}

/** As searches compare places: people write them in small letters or capitals, and phones leave a blank behind them. */
export const placeKey = (place: string | undefined): string => place?.trim().toLowerCase() ?? '';

/** Each place once, as it is first written. One with a blank behind it is another: lists compare exactly. */
export function distinctPlaces(places: readonly (string | undefined)[]): string[] {
  const found = new Map<string, string>();
  for (const place of places) {
    const name = place?.toLowerCase();
    if (name?.trim() && !found.has(name)) {
      found.set(name, place!);
    }
  }
  return [...found.values()];
}

/** The places where contacts live: all cities, then regions, then countries. */
export function getContactsGeoTags(contacts: readonly Contact[]): string[] {
  return (['city', 'region', 'country'] as const).flatMap(kind =>
    distinctPlaces(contacts.map(contact => contact[kind])),
  );
}

/** Copies of the contacts that have the tags as well. */
export function addTagsToMultipleContacts(contacts: readonly Contact[], tags: readonly string[]): Contact[] {
  return contacts.map(contact => new Contact({ ...contact, tags: unique([...(contact.tags ?? []), ...tags]) }));
}

/** The translation key of what the firm calls contacts with a certain tag. */
export function getCustomContactLabel(contact: Contact, mlm: MLM): string | undefined {
  const custom = mlm.contactCustomLabelMapping;
  if (!custom || !contact.tags || !custom.contactTypes.some(type => type === contact.contact_type)) {
    return undefined;
  }
  const tag = custom.tag.toLowerCase();
  const isTagged = [...contact.tags, ...(contact.system_tags ?? [])].some(own => own.toLowerCase() === tag);
  return isTagged ? custom.label : undefined;
}

function unique(values: readonly string[]): string[] {
  return [...new Set(values)];
}
