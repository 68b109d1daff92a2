/*
 * Serves the tutorials of a firm and records each account's progress in them. The tutorials belong
 * to the firm in the address, the entries to the account. An entry is created first, and each
 * finished step is then appended to the list inside it, so a step can't be recorded without its
 * entry.
 */
import { counter } from '../accounts.ts';
import type { Account } from '../accounts.ts';
import type { BackEnd } from '../app.ts';
import { addCollectionRoutes } from '../collection-routes.ts';
import type { Collection, Fields, Id } from '../collection.ts';
import { createTutorials } from '../data/tutorials.ts';

const entriesOf = (account: Account): Collection => account.collection('tutorial-entries', undefined, counter());

/** The firm's tutorials, and how far each user has come in them. */
export function addRoutes(backEnd: BackEnd): void {
  const { app, firm } = backEnd;

  app.get<{ Params: { partner_mlm: string }; Querystring: { since_date_timestamp?: string } }>(
    '/api/v1/:partner_mlm/tutorials',
    async ({ params, query }) =>
      firm(params.partner_mlm)
        .collection('tutorials', tutorials => createTutorials().forEach(tutorial => tutorials.add(tutorial)))
        .list(query.since_date_timestamp),
  );

  addCollectionRoutes(backEnd, 'tutorial-entries', entriesOf, {
    // Only the tutorial's id is taken from the request. The empty list has to be there, because
    // the step route below spreads it.
    newRecord: (_account, { tutorial_id }) => ({
      tutorial_id,
      date_complete: null,
      date_skipped: null,
      tutorialstepentries: [],
    }),
  });
  app.patch<{ Body: Fields }>(
    '/api/v1/:user_pk/tutorial-entries',
    async ({ account, body }, reply) =>
      entriesOf(account).change(body['id'] as Id, body) ?? reply.code(404).send({ detail: 'Not found.' }),
  );

  // Made once with the routes, so all accounts draw their step entry ids from the same counter.
  const newStepEntryId = counter();
  app.post<{ Body: { tutorial_entry_id: Id; tutorial_step_id: Id } }>(
    '/api/v1/:user_pk/tutorial-step-entries',
    async ({ account, body: { tutorial_entry_id, tutorial_step_id } }, reply) => {
      const entry = entriesOf(account).get(tutorial_entry_id);
      if (!entry) {
        return reply.code(400).send({ tutorial_entry_id: ['There is no such entry.'] });
      }
      const step = { id: newStepEntryId(), tutorial_step_id };
      // The list is copied with the new step at its end and handed to the collection, so the
      // stored array isn't altered behind its back.
      const tutorialstepentries = [...(entry['tutorialstepentries'] as Fields[]), step];
      entriesOf(account).change(tutorial_entry_id, { tutorialstepentries });
      // The client gets the new step alone, not the whole entry.
      return step;
    },
  );
}
