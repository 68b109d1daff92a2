import { Contact } from '../../classes/contacts/contact';
import { activeOf, nameKey } from './contact-matching';

type Attributes = readonly (keyof Contact)[];

/** What each social network tells of a person. The fields of one network belong together. */
export const FACEBOOK_ATTRIBUTES: Attributes = ['facebook_id', 'facebook_num_id'];
export const LINKEDIN_ATTRIBUTES: Attributes = ['linkedin_id'];
export const INSTAGRAM_ATTRIBUTES: Attributes = [
  'instagram_id',
  'instagram_num_id',
  'instagram_is_private',
  'instagram_is_verified',
  'instagram_followers',
  'instagram_following',
];

export type Rule<R> = (stored: Contact, incoming: Contact) => R;

/** The stored contacts that incoming ones would change, with the incoming data merged in. */
export function mergeChanged(
  incomingContacts: readonly Contact[],
  matchesOf: (incoming: Contact) => readonly Contact[],
  isUpdateable: Rule<boolean>,
  merge: Rule<Contact>,
): Contact[] {
  return incomingContacts.flatMap(incoming => {
    const stored = activeOf(matchesOf(incoming));
    return stored && isUpdateable(stored, incoming) ? merge(stored, incoming) : [];
  });
}

// The phone's address book

/** An entry with the hash of last time has not changed since. */
export function isContactUpdateableFromPhone(stored: Contact, incoming: Contact): boolean {
  if (stored.phonebook_hash && String(stored.phonebook_hash) === String(incoming.phonebook_hash)) {
    return false;
  }
  return (
    (!stored.birth_date && !!incoming.birth_date) ||
    bringsNotes(stored, incoming) ||
    isNew(incoming.getEmail(), stored.getEmail()) ||
    isNew(incoming.getPhone(), stored.getPhone()) ||
    (!stored.getPictureURL() && !!incoming.picture_base_64)
  );
}

export function mergePhoneContact(stored: Contact, incoming: Contact): Contact {
  const merged = new Contact(stored);
  merged.birth_date ||= incoming.birth_date;
  if (bringsNotes(stored, incoming)) {
    merged.notes = stored.notes ? `${stored.notes} ${incoming.notes}` : incoming.notes;
  }
  if (isNew(incoming.getEmail(), stored.getEmail())) {
    merged.email_override = incoming.getEmail();
  }
  if (isNew(incoming.getPhone(), stored.getPhone())) {
    merged.phone_override = incoming.getPhone();
  }
  if (!stored.getPictureURL()) {
    merged.picture_base_64 = incoming.picture_base_64;
  }
  merged.phonebook_hash = incoming.phonebook_hash;
  return merged;
}

/** The stored contact with the number or address that it lacks, but only under the same name: couples share numbers. */
export function addMissingWays(stored: Contact, incoming: Contact): Contact {
  const phone = !stored.getPhone() && incoming.getPhone();
  const email = !stored.getEmail() && incoming.getEmail();
  return nameKey(stored) === nameKey(incoming) && (phone || email)
    ? new Contact({ ...stored, ...(phone && { phone_override: phone }), ...(email && { email_override: email }) })
    : stored;
}

const isNew = (incoming: string | undefined, stored: string | undefined): boolean => !!incoming && incoming !== stored;

const bringsNotes: Rule<boolean> = (stored, incoming) =>
  !!incoming.notes && !(stored.notes ?? '').includes(incoming.notes);

// Social networks

export const isContactUpdateableFromFacebook = bringsNew(FACEBOOK_ATTRIBUTES);
export const isContactUpdateableFromLinkedin = bringsNew(LINKEDIN_ATTRIBUTES);
export const isContactUpdateableFromInstagram: Rule<boolean> = (stored, incoming) =>
  bringsNew(INSTAGRAM_ATTRIBUTES)(stored, incoming) ||
  (hasInstagramPicture(stored) &&
    !!incoming.picture_update_url &&
    pictureFile(incoming.picture_update_url) !== pictureFile(stored.picture_update_url));

export const mergeFacebookContact = mergeNetwork(FACEBOOK_ATTRIBUTES);
export const mergeLinkedinContact = mergeNetwork(LINKEDIN_ATTRIBUTES);
/** Instagram's addresses of pictures expire, so a newer one replaces them. */
export const mergeInstagramContact = mergeNetwork(INSTAGRAM_ATTRIBUTES, hasInstagramPicture);

function bringsNew(attributes: Attributes): Rule<boolean> {
  return (stored, incoming) => attributes.some(name => incoming[name] && incoming[name] !== stored[name]);
}

function mergeNetwork(attributes: Attributes, isPictureReplaceable = (_: Contact) => false): Rule<Contact> {
  return (stored, incoming) => {
    const merged = new Contact({ ...stored, ...pick(incoming, attributes) });
    if (!stored.picture_update_url || isPictureReplaceable(stored)) {
      merged.picture_update_url = incoming.picture_update_url || stored.picture_update_url;
    }
    return merged;
  };
}

function hasInstagramPicture({ picture_update_url }: Contact): boolean {
  return !!picture_update_url?.includes('instagram');
}

/** The address without what changes at each visit. */
function pictureFile(url = ''): string {
  return url.replace(/(jpg).*/s, '$1');
}

// Any source

/** Takes over what the incoming contact knows, in the fields that the stored one has. */
export function mergeContact(stored: Contact, incoming: Contact): Contact {
  const shared = (Object.keys(stored) as (keyof Contact)[]).filter(name => isSet(incoming[name]));
  return new Contact({
    ...stored,
    ...pick(incoming, shared),
    picture_update_url: incoming.picture_update_url || stored.picture_update_url,
  });
}

const isSet = (value: unknown): boolean => (Array.isArray(value) ? value.length > 0 : !!value);

function pick(contact: Contact, names: Attributes): Partial<Contact> {
  return Object.fromEntries(names.map(name => [name, contact[name]]));
}
