/*
 * Gives an account a collection of sent samples with the usual collection routes, and keeps one
 * system tag on each contact in step with it. Accounts that exist when the routes are added first
 * get made-up samples, which write the tag directly; later writes reach it through the hook of the
 * collection routes. Both ways end in the same function.
 */
import type { Account } from '../accounts.ts';
import type { BackEnd } from '../app.ts';
import { addCollectionRoutes } from '../collection-routes.ts';
import type { Collection, Id } from '../collection.ts';
import { SAMPLE_PRODUCTS } from '../data/products.ts';
import { Random, daysFromNow } from '../data/random.ts';

const SAMPLES_SENT_TAG = 'samples_sent';

export const sentSamplesOf = (account: Account): Collection => account.collection('sent-samples');

/** The samples that contacts were sent. A contact who has some carries a tag that says so. */
export function addRoutes(backEnd: BackEnd): void {
  backEnd.accounts.forEach(addSentSamples);
  addCollectionRoutes(backEnd, 'sent-samples', sentSamplesOf, {
    answerList: results => ({ results }),
    afterWrite: (account, { contact_id }) => {
      // The whole list is asked again, so a contact keeps the tag as long as one other sample of
      // theirs is left.
      const hasSamples = sentSamplesOf(account)
        .list()
        .some(sample => sample['contact_id'] === contact_id);
      tagContact(account, contact_id as Id, hasSamples);
    },
  });
}

/** Every third prospect has tried something. */
function addSentSamples(account: Account): void {
  const random = new Random(account.settings.pk + 740);
  const prospects = account.contacts.list().filter(({ contact_type }) => contact_type === 'prospect');
  for (const { id } of prospects.filter((_, index) => index % 3 === 0)) {
    // Stopping two short of the length leaves room for two products: of ten, the last start is 8,
    // which takes items 8 and 9.
    const first = random.between(0, SAMPLE_PRODUCTS.length - 2);
    sentSamplesOf(account).add({
      id: random.id(),
      contact_id: id,
      sample_ids: SAMPLE_PRODUCTS.slice(first, first + random.between(1, 2)).map(product => product.id),
      sample_sent_date: daysFromNow(-random.between(2, 40)),
    });
    tagContact(account, id, true);
  }
}

function tagContact({ contacts }: Account, id: Id, hasSamples: boolean): void {
  // The tag is taken out before it is added again, so tagging a contact twice still leaves it
  // there once.
  const others = ((contacts.get(id)?.['system_tags'] ?? []) as string[]).filter(tag => tag !== SAMPLES_SENT_TAG);
  contacts.change(id, { system_tags: hasSamples ? [...others, SAMPLES_SENT_TAG] : others });
}
