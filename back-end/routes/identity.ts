/*
 * Plays several sign-in services on one server. The pages offer links, and each link already
 * carries its outcome: either a one-time code, whose answer waits in a map shared by the routes,
 * or a signed user id. The callback route turns what comes back into a token or another answer, so
 * a page has to be rendered before its codes can be redeemed. Codes and the signing secret live in
 * memory and are made anew when the routes are added.
 */
import { createHmac, randomUUID } from 'node:crypto';
import type { FastifyReply } from 'fastify';
import type { Account } from '../accounts.ts';
import type { BackEnd } from '../app.ts';
import { createToken } from '../tokens.ts';

interface SignInRequest {
  redirect_uri: string;
  state: string;
}

/**
 * Carries either a code or the signed trio of uid, uidSignature and timestamp; the callback route
 * tries the trio first.
 */
interface Callback {
  code?: string;
  uid?: string;
  uidSignature?: string;
  timestamp?: string;
}

interface Choice {
  title: string;
  text: string;
  target: string;
}

/** The ways in which builds sign in. */
const PROVIDERS = ['okta', 'corbell', 'gigya', 'marlo'];

/**
 * Replaces in a single pass, so the ampersands it writes are not escaped again: "<" becomes
 * "&#60;".
 */
const escape = (text: unknown): string =>
  String(text).replace(/[&<>"']/g, character => `&#${character.charCodeAt(0)};`);

/**
 * Appends its own question mark, so the address must come without a query.
 */
const withQuery = (address: string, query: Record<string, string>) => `${address}?${new URLSearchParams(query)}`;

/** Stands in for the identity providers, and for the back offices that have a sign-in page: one tap answers. */
export function addRoutes({ app, accounts }: BackEnd): void {
  /** What the back end answers to each code, once. */
  const codes = new Map<string, (reply: FastifyReply) => unknown>();
  const secret = randomUUID();
  // The timestamp is part of the signed text, so a uid with another timestamp no longer matches
  // its signature.
  const sign = (uid?: string, timestamp?: string) =>
    createHmac('sha256', secret).update(`${timestamp}_${uid}`).digest('base64');

  // Stores the answer under a fresh code and returns the address that brings this code back. The
  // state is passed on unchanged, so the caller can match the response to its request.
  const returnWithCode = ({ redirect_uri, state }: SignInRequest, answer: (reply: FastifyReply) => unknown) => {
    const code = randomUUID();
    codes.set(code, answer);
    return withQuery(redirect_uri, { code, state });
  };

  // targetOf runs for every account while the page is built, so each link has its own code or
  // signature before anybody taps.
  const listAccounts = (reply: FastifyReply, targetOf: (account: Account) => string) => {
    const choices = [...accounts.values()].map(account => ({
      title: `${account.user['first_name']} ${account.user['last_name']}`,
      text: account.settings.description,
      target: targetOf(account),
    }));
    const others = PROVIDERS.map(name => `<a href="/__provider/${name}">${name}</a>`).join(' ');
    return sendPage(reply, 'Who are you today?', choices, `Sign in as another build does: ${others}`);
  };

  // the local build reads this cookie as it starts
  app.get<{ Params: { name: string } }>('/__provider/:name', async ({ params }, reply) =>
    reply.header('set-cookie', `marlo_provider=${encodeURIComponent(params.name)}; Path=/`).redirect('/login'),
  );

  // Both paths behave alike: the code of the chosen account is later answered with a token for
  // that account's pk.
  for (const path of ['/oauth2/default/v1/authorize', '/oauth2/corbell']) {
    app.get<{ Querystring: SignInRequest }>(path, async ({ query }, reply) =>
      listAccounts(reply, ({ settings }) => returnWithCode(query, () => ({ token: createToken(settings.pk) }))),
    );
  }

  app.get('/oauth2/gigya/login/mobile', async (_, reply) =>
    listAccounts(reply, ({ settings, user }) => {
      // Signed as text, because the callback gets the uid back as text and computes the signature
      // over the same characters.
      const UID = String(settings.pk);
      const signatureTimestamp = String(Math.floor(Date.now() / 1000));
      return withQuery('/login', {
        UID,
        UIDSignature: sign(UID, signatureTimestamp),
        signatureTimestamp,
        email: String(user['email']),
        firstName: String(user['first_name']),
        lastName: String(user['last_name']),
      });
    }),
  );

  // The three choices cover the outcomes a caller must handle: a code that yields a guide_id, a
  // refusal that returns an error and no code, and a code that is answered with 503.
  app.get<{ Querystring: SignInRequest }>('/oauth2/back-office', async ({ query }, reply) =>
    sendPage(reply, 'May Marlo read your back office?', [
      { title: 'Allow', text: 'As the seller RM-4410', target: returnWithCode(query, () => ({ guide_id: 'RM-4410' })) },
      {
        title: 'Refuse',
        text: 'Goes back without a code',
        target: withQuery(query.redirect_uri, { error: 'access_denied', state: query.state }),
      },
      {
        title: 'Maintenance',
        text: 'The back office is closed when the code is checked',
        target: returnWithCode(query, answer => answer.code(503).send({ detail: 'The back office is closed.' })),
      },
    ]),
  );

  app.post<{ Body?: Callback }>('/accounts/:partner_mlm/login/callback', async ({ body }, reply) => {
    const { code = '', uid, uidSignature, timestamp } = body ?? {};
    // A missing uid or a signature that differs does not end the request here; it goes on to the
    // code lookup.
    if (uid && uidSignature === sign(uid, timestamp)) {
      return { token: createToken(Number(uid)) };
    }
    const answer = codes.get(code);
    // Deleted before the answer is given, so a second request with the same code gets 401.
    codes.delete(code);
    return answer ? answer(reply) : reply.code(401).send({ detail: 'This code is not valid.' });
  });
}

/**
 * Only the choices are escaped. The heading and footer go in as they are, since the footer holds
 * links, so callers must pass markup of their own making.
 */
function sendPage(reply: FastifyReply, heading: string, choices: Choice[], footer = '') {
  const rows = choices.map(
    ({ title, text, target }) => `<a href="${escape(target)}"><b>${escape(title)}</b><span>${escape(text)}</span></a>`,
  );
  return reply.type('text/html').send(`<!doctype html>
<html lang="en">
  <meta charset="utf-8" />
  <meta name="viewport" content="width=device-width, initial-scale=1" />
  <meta name="color-scheme" content="light dark" />
  <title>Sign in</title>
  <link rel="icon" href="data:,">
  <style>
    body { max-width: 26rem; margin: 0 auto; padding: 2rem 1rem; font: 1rem/1.4 system-ui, sans-serif }
    h1 { font-size: 1.375rem }
    main a { display: grid; margin: .75rem 0; padding: .875rem 1rem; border: 1px solid #8886; border-radius: .75rem; color: inherit; text-decoration: none }
    main a:hover { border-color: currentcolor }
    span { opacity: .7; font-size: .875rem }
  </style>
  <main>
    <h1>${heading}</h1>
    <p>The local stand-in for the firm's sign-in page.</p>
    ${rows.join('\n')}
  </main>
  <footer>${footer}</footer>
</html>`);
}
