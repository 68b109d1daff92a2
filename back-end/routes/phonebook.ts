import type { BackEnd } from '../app.ts';
import type { Fields } from '../collection.ts';

const PEOPLE: [given: string, family: string, phone?: string, email?: string][] = [
  ['Marisol', 'Quintero', '+1 512 555 0171', 'marisol.quintero@post.example'],
  ['Declan', "O'Neil", '(512) 555-0172'],
  ['花子', '山田', '+81 90 5550 0173'],
  ['Bex <b>', 'from yoga 🧘', '+1 512 555 0174'],
  ['Wilhelmina', 'Featherstonehaugh-'.repeat(11), undefined, 'wilhelmina@post.example'],
  ['Dentist', '', '+1 512 555 0175'],
  ['Noor', 'Haddadi', '+1 512 555 0176', 'noor.haddadi@post.example'],
  ['Grandma Jo', ''],
  ['', '', '+1 512 555 0177'],
];

/** What the back end makes of a person from an address book: whoever can be written to is a likely prospect. */
export function guessedType(contact: Fields): Fields {
  const isLikely = !contact['contact_type'] && contact['phonebook_hash'] && contact['email_override'];
  return isLikely ? { contact_type_guessed: 'prospect', contact_type_guessed_percentage: 0.9 } : {};
}

/** Stands in for the phone's address book, which a browser lacks. */
export function addRoutes({ app }: BackEnd): void {
  app.get('/__phonebook', async () =>
    PEOPLE.map(([given, family, number, address], index) => ({
      contactId: String(index),
      name: { given, family },
      phones: number ? [{ number }] : [],
      emails: address ? [{ address }] : [],
      ...(index === 0 && { note: 'Met at the farmers’ market.', birthday: { year: 1988, month: 4, day: 12 } }),
    })),
  );
}
