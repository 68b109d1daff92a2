/*
 * Builds known and incoming contacts and times how long it takes to match them, the building of
 * the mapping included. The function goes on `window`, because names inside a bundled script can't
 * be reached by a later call from the bench.
 */
import { Contact } from '@marlo/core/classes/contacts/contact';
import { ContactMatcher } from '@marlo/core/services/contacts/contact-matching';
import { loadPhoneNumbers } from '@marlo/core/utils/phone-numbers';

/** Milliseconds that it takes to find out which of a phone's contacts are known already. */
async function timeMatching(known: number, imported: number): Promise<number> {
  const people = (count: number, offset: number) =>
    Array.from({ length: count }, (_, index) => {
      const number = index + offset;
      return new Contact({
        id: `${number}`,
        first_name: `First ${number}`,
        last_name: `Last ${number}`,
        email: `person-${number}@mail.example`,
        phone: `+1 512 55${String(number).padStart(5, '0')}`,
      });
    });
  await loadPhoneNumbers();
  const stored = people(known, 0);
  // Half of them are known: with 5,000 and 1,000 the numbers run from 4,500 to 5,499, and those up
  // to 4,999 are stored too.
  const incoming = people(imported, known - imported / 2);

  const start = performance.now();
  const matcher = new ContactMatcher(() => 'US');
  const mapping = matcher.getContactMapping(stored);
  incoming.forEach(contact => matcher.isKnown(contact, mapping));
  return performance.now() - start;
}

Object.assign(window, { timeMatching });
