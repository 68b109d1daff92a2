import { randomUUID } from 'node:crypto';
import type { BackEnd } from '../app.ts';
import { createToken } from '../tokens.ts';

interface SignInRequest {
  redirect_uri: string;
  state: string;
}

const escape = (text: unknown): string =>
  String(text).replace(/[&<>"']/g, character => `&#${character.charCodeAt(0)};`);

/** Stands in for the firm's identity provider: it lists the accounts, and one tap signs in. */
export function addRoutes({ app, accounts }: BackEnd): void {
  const codes = new Map<string, number>();

  app.get<{ Querystring: SignInRequest }>('/oauth2/default/v1/authorize', async ({ query }, reply) => {
    const rows = [...accounts.values()].map(({ settings, user }) => {
      const code = randomUUID();
      codes.set(code, settings.pk);
      const target = `${query.redirect_uri}?${new URLSearchParams({ code, state: query.state })}`;
      const name = `${user['first_name']} ${user['last_name']}`;
      return `<a href="${escape(target)}"><b>${escape(name)}</b><span>${escape(settings.description)}</span></a>`;
    });
    return reply.type('text/html').send(PAGE.replace('{rows}', rows.join('\n')));
  });

  app.post<{ Body: { code: string } }>('/accounts/:partner_mlm/login/callback', async ({ body }, reply) => {
    const pk = codes.get(body?.code);
    codes.delete(body?.code);
    return pk ? { token: createToken(pk) } : reply.code(401).send({ detail: 'This code is not valid.' });
  });
}

const PAGE = `<!doctype html>
<html lang="en">
  <meta charset="utf-8" />
  <meta name="viewport" content="width=device-width, initial-scale=1" />
  <meta name="color-scheme" content="light dark" />
  <title>Sign in</title>
  <link rel="icon" href="data:,">
  <style>
    body { max-width: 26rem; margin: 0 auto; padding: 2rem 1rem; font: 1rem/1.4 system-ui, sans-serif }
    h1 { font-size: 1.375rem }
    a { display: grid; margin: .75rem 0; padding: .875rem 1rem; border: 1px solid #8886; border-radius: .75rem; color: inherit; text-decoration: none }
    a:hover { border-color: currentcolor }
    span { opacity: .7; font-size: .875rem }
  </style>
  <main>
    <h1>Who are you today?</h1>
    <p>The local stand-in for the firm's sign-in page.</p>
    {rows}
  </main>
</html>`;
