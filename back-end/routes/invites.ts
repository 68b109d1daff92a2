import { randomUUID } from 'node:crypto';
import type { Account } from '../accounts.ts';
import type { BackEnd } from '../app.ts';
import { addCollectionRoutes } from '../collection-routes.ts';
import type { Collection } from '../collection.ts';
import { daysFromNow } from '../data/random.ts';

/** One member of the team has taken the invitation, another one not yet. */
const invitesOf = (account: Account): Collection =>
  account.collection('direct-invites', invites =>
    account.contacts
      .list()
      .filter(({ contact_type }) => contact_type === 'downline')
      .slice(0, 2)
      .forEach((contact, index) =>
        invites.add({
          contact_id: contact.id,
          message: 'Come and plan your day with me.',
          token: `invited-${account.settings.pk}-${index + 1}`,
          accepted: index === 0,
          date_accepted: index === 0 ? daysFromNow(-20) : null,
          created: daysFromNow(-25),
        }),
      ),
  );

/** Words that no firm lets its sellers use. */
const VIOLATION = /\b(cures?|guaranteed|risk[- ]free|get rich)\b/i;

/** Invitations to the app, and the check of what users are about to send. */
export function addRoutes(backEnd: BackEnd): void {
  addCollectionRoutes(backEnd, 'direct-invites', invitesOf, {
    newRecord: (_account, { contact_id, message }) => ({
      contact_id,
      message: message ?? '',
      token: randomUUID(),
      accepted: false,
      date_accepted: null,
    }),
  });

  backEnd.app.post<{ Body: { content_text: string } }>('/api/v1/:user_pk/compliance/text', async ({ body }) => ({
    has_violation: VIOLATION.test(body.content_text),
  }));
}
