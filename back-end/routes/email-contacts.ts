/*
 * Plays the consent round trip for a mailbox and then imports its contacts. The first route hands
 * out a link to the consent page, which redirects straight back with a code, and the last route
 * accepts any code that is not empty.
 */
import type { BackEnd } from '../app.ts';

const MAILBOX = [
  { first_name: 'Priya', last_name: 'Raman', email: 'priya.raman@post.example' },
  { first_name: 'Tomás', last_name: 'Herrera', email: 'tomas.herrera@post.example', phone: '+1 512 555 0191' },
];

/** Stands in for the service that reads the contacts of an e-mail account. */
export function addRoutes({ app }: BackEnd): void {
  // The whole query goes into the link, so it must already hold the redirect_uri that the consent
  // page reads.
  app.get<{ Querystring: Record<string, string> }>('/api/v1/nylas/auth', async ({ protocol, host, query }) => ({
    auth_url: `${protocol}://${host}/oauth2/mailbox?${new URLSearchParams(query)}`,
  }));

  app.get<{ Querystring: { redirect_uri: string } }>('/oauth2/mailbox', async ({ query }, reply) => {
    const address = new URL(query.redirect_uri);
    address.searchParams.set('code', 'consent');
    return reply.redirect(address.href);
  });

  app.post<{ Body: { code?: string } }>('/api/v1/:user_pk/nylas/contacts', async ({ account, body }, reply) => {
    if (!body.code) {
      return reply.code(400).send({ code: ['This field is required.'] });
    }
    // Taken before the additions below, so an account without contacts merges nothing, rather than
    // a person who was only just imported.
    const known = account.contacts.list().slice(0, 1);
    const addresses = new Set(account.contacts.list().map(contact => contact['email']));
    return {
      new_contacts: MAILBOX.filter(({ email }) => !addresses.has(email)).map(person =>
        account.contacts.add({ ...person, origin: 'email' }),
      ),
      merged_contacts: known.map(({ id }) => account.contacts.change(id, { company_name: 'Lakeside Yoga' })),
    };
  });
}
