import { Contact } from '../../classes/contacts/contact';
import { MarloUser } from '../../classes/user/marlo-user';
import { KANJI_NAME_COURTESY_WORD, KANJI_NAME_LOCALES } from '../../classes/names';

/**
 * How a person's name is shown to a user whose app speaks `language`. Phone keyboards leave blanks around what is
 * typed, and names are stored as they came.
 */
type Person = Contact | MarloUser | null | undefined;

const hasKanjiNames = (language: string): boolean => KANJI_NAME_LOCALES.includes(language.toLowerCase());

const politeLastName = (person: Contact | MarloUser): string =>
  person.local_last_name ? person.local_last_name + KANJI_NAME_COURTESY_WORD : '';

export function displayFullName(person: Person, language: string): string {
  if (!person) {
    return '';
  }
  if (!hasKanjiNames(language)) {
    return person.rawFullName();
  }
  const { local_first_name, local_last_name } = person;
  return [local_last_name, local_first_name].filter(Boolean).join(' ') || person.rawFullNameReverse();
}

export function displayFirstName(person: Person, language: string): string {
  return (person && hasKanjiNames(language) && politeLastName(person)) || plainFirstName(person, language);
}

/** Without a courtesy word: Japanese sentences bring their own. */
export function plainFirstName(person: Person, language: string): string {
  const localName = person && hasKanjiNames(language) && (person.local_last_name || person.local_first_name);
  return localName || person?.first_name?.trim() || '';
}

export function displayLastName(person: Person, language: string): string {
  return (person && hasKanjiNames(language) && politeLastName(person)) || person?.last_name?.trim() || '';
}

export function displayInitials(person: Person, language: string): string {
  // whole characters: half of an emoji or of a rare kanji is none
  const [first = ''] = person?.first_name?.trim() ?? '';
  const [last = ''] = person?.last_name?.trim() ?? '';
  return hasKanjiNames(language) ? last + first : first + last;
}

/** Names a group by its first member. */
export function getContactsNameOutput(contacts: readonly Contact[]): string {
  const [first, ...others] = contacts;
  return first ? first.rawFullName() + (others.length ? ` & ${others.length} more` : '') : '';
}

/** In the order of the character codes: capitals come first. */
export function byFirstName(a: Contact, b: Contact): number {
  const first = a.first_name ?? '';
  const second = b.first_name ?? '';
  return first < second ? -1 : Number(first > second);
}
