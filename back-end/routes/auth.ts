import { PASSWORD } from '../accounts.ts';
import type { BackEnd } from '../app.ts';
import { createToken, readToken } from '../tokens.ts';

interface Credentials {
  email?: string;
  password?: string;
}

/** Signing in with e-mail and password, and keeping the token fresh. */
export function addRoutes({ app, accounts }: BackEnd): void {
  for (const path of ['/api/v1/auth/login/', '/api/v1/auth/partner/login/']) {
    app.post<{ Body: Credentials }>(path, async ({ body }, reply) => {
      const account = [...accounts.values()].find(({ user }) => user['email'] === body.email);
      return account && body.password === PASSWORD
        ? { token: createToken(account.settings.pk) }
        : reply.code(400).send({ non_field_errors: ['E-mail and password do not match.'] });
    });
  }

  app.post<{ Body: { token: string } }>('/api/v1/token-refresh/', async ({ body }, reply) => {
    const pk = readToken(body.token);
    return pk ? { token: createToken(pk) } : reply.code(400).send({ detail: 'The token has expired.' });
  });
}
