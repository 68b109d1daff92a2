/*
 * Keeps the notes on contacts and serves them through the common collection routes. The fill
 * callback writes sample notes for the first 200 contacts.
 */
import type { Account } from '../accounts.ts';
import type { BackEnd } from '../app.ts';
import { addCollectionRoutes } from '../collection-routes.ts';
import type { Collection } from '../collection.ts';
import { Random, daysFromNow } from '../data/random.ts';

const NOTES = [
  'Met at the farmers’ market. Loves the lavender hand cream.',
  'Prefers messages to calls, best after 6 pm.',
  'Her daughter starts school in September. Ask how it went.',
  'Allergic to nuts: no almond oil.',
  'Wants to hear about the team, but not before the summer.',
  'Orders for her mother too. Two of everything.',
  'Knows half the yoga class. Would host an evening.',
  'Sent the price list, will think it over.',
];

/**
 * Exported because merging contacts has to move the notes to the contact that stays. The name of
 * the collection and its sample data are thus set in one place.
 */
export function notesOf(account: Account): Collection {
  return account.collection('contact-notes', notes => {
    const random = new Random(account.settings.pk + 20);
    for (const contact of account.contacts.list().slice(0, 200)) {
      // A draw of 0 skips the loop, so some contacts can be without notes.
      for (let count = random.between(0, 2); count > 0; count--) {
        notes.add({
          id: random.id(),
          contact_id: contact.id,
          notes: random.pick(NOTES),
          created: daysFromNow(-random.between(1, 90)),
        });
      }
    }
  });
}

export function addRoutes(backEnd: BackEnd): void {
  addCollectionRoutes(backEnd, 'contact-notes', notesOf);
}
