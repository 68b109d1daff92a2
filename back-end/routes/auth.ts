/*
 * Registers the routes that hand out tokens: signing in, registering, resetting an account,
 * accepting an invitation and refreshing. They share the accounts map and a map of passwords kept
 * in memory, and a token is made from an account's number. New accounts all come from openAccount,
 * which writes to both maps, and password checks go through opens.
 */
import { Account, COMPLETE, PASSWORD } from '../accounts.ts';
import type { BackEnd } from '../app.ts';
import type { Fields } from '../collection.ts';
import { createToken, readToken } from '../tokens.ts';

interface Credentials {
  email: string;
  password: string;
}

/** Signing in and up, and keeping the token fresh. */
export function addRoutes({ app, accounts }: BackEnd): void {
  // Passwords by account number. An account without an entry opens with the common PASSWORD.
  const ownPasswords = new Map<number, string>();

  const findAccount = (email: unknown) => [...accounts.values()].find(({ user }) => user['email'] === email);

  // As a type guard it also rules out undefined, so callers can use the account once it has
  // returned true.
  const opens = (account: Account | undefined, password: string): account is Account =>
    !!account && password === (ownPasswords.get(account.settings.pk) ?? PASSWORD);

  const openAccount = (email: string, password: string, names: Fields = {}): Account => {
    // One above the highest number in use, so the map must have at least one account; with none,
    // the maximum would be -Infinity.
    const pk = Math.max(...accounts.keys()) + 1;
    // COMPLETE is spread last and wins over the names given. With 0 contacts the account starts
    // empty.
    const account = new Account({
      pk,
      description: 'Signed up',
      user: { email, ...names, ...COMPLETE },
      flags: [],
      hasAgreed: true,
      contacts: 0,
    });
    accounts.set(pk, account);
    // Without this entry the new account would open with the common password instead of the one
    // chosen.
    ownPasswords.set(pk, password);
    return account;
  };

  const session = ({ settings, user }: Account) => ({ token: createToken(settings.pk), user });

  // Both addresses behave alike and return the token alone, whereas registering and resetting
  // return the user too.
  for (const path of ['/api/v1/auth/login/', '/api/v1/auth/partner/login/']) {
    app.post<{ Body: Credentials }>(path, async ({ body }, reply) => {
      const account = findAccount(body.email);
      return opens(account, body.password)
        ? { token: createToken(account.settings.pk) }
        : reply.code(400).send({ non_field_errors: ['E-mail and password do not match.'] });
    });
  }

  // no network is asked: an account's e-mail address serves as its access token
  for (const path of ['/api/v1/auth/google/login/', '/api/v1/auth/facebook/login/']) {
    app.post<{ Body: { access_token: string } }>(path, async ({ body }, reply) => {
      const account = findAccount(body.access_token);
      return account
        ? { token: createToken(account.settings.pk) }
        : reply.code(400).send({ non_field_errors: ['Incorrect value'] });
    });
  }

  app.post<{ Body: { email: string; password1: string; password2: string } }>(
    '/api/v1/auth/registration/',
    async ({ body: { email, password1, password2 } }, reply) => {
      // Looked up before the two passwords are compared, so a known address gets the collision
      // answer even if they differ.
      const existing = findAccount(email);
      if (existing) {
        // the app signs in with this token unasked: it is only for whoever knows the password
        const account_collision = { email, ...(opens(existing, password1) && session(existing)) };
        // Still a 400 when the password is right; the token and user then come inside
        // account_collision. Otherwise it holds the e-mail address only.
        return reply.code(400).send({ account_collision });
      }
      // An empty address or password gets the same refusal as two passwords that differ.
      return email && password1 && password1 === password2
        ? session(openAccount(email, password1))
        : reply.code(400).send({ password2: ['The passwords do not match.'] });
    },
  );

  app.post<{ Body: Credentials }>('/api/v1/auth/account-reset/', async ({ body }, reply) => {
    const account = findAccount(body.email);
    if (!opens(account, body.password)) {
      return reply.code(400).send({ non_field_errors: ['E-mail and password do not match.'] });
    }
    // Only the names are carried over; the successor gets a new number and no contacts.
    const { first_name, last_name } = account.user;
    // Must come before the deletion, because the new number is taken from those present. Resetting
    // account 12, the highest, gives 13; deleted first, it would give 12 again, and tokens of the
    // old account would point to the new one.
    const successor = openAccount(body.email, body.password, { first_name, last_name });
    accounts.delete(account.settings.pk);
    return session(successor);
  });

  // whether the address has an account is nobody's business
  app.post('/api/v1/auth/request-reset-password/', async () => ({ detail: 'The e-mail has been sent.' }));

  app.post<{ Body: { new_password1: string; new_password2: string } }>(
    '/api/v1/auth/password/change/',
    async ({ account, body }, reply) => {
      if (!body.new_password1 || body.new_password1 !== body.new_password2) {
        return reply.code(400).send({ new_password2: ['The passwords do not match.'] });
      }
      // Replaces the common password, or an earlier one of the account's own, from the next
      // sign-in on.
      ownPasswords.set(account.settings.pk, body.new_password1);
      return { detail: 'The new password has been saved.' };
    },
  );

  app.post<{ Body: { direct_invite_token: string; password: string } }>(
    '/api/v1/invite/accept/',
    async ({ body }, reply) => {
      // The invitation doesn't say whose it is, so each account's list is searched until one has
      // the token.
      const host = [...accounts.values()].find(account =>
        account
          .collection('direct-invites')
          .list()
          .some(({ token }) => token === body.direct_invite_token),
      );
      if (!host || !body.password) {
        return reply.code(400).send({ detail: 'This invitation is not valid.' });
      }
      // The request brings no e-mail address, so one is formed from the invitation's token.
      const guest = openAccount(`${body.direct_invite_token}@invited.example`, body.password);
      return { token: createToken(guest.settings.pk) };
    },
  );

  app.post<{ Body: { token: string } }>('/api/v1/token-refresh/', async ({ body }, reply) => {
    // No number from the token means a 400; otherwise a new token is made for the same account.
    const pk = readToken(body.token);
    return pk ? { token: createToken(pk) } : reply.code(400).send({ detail: 'The token has expired.' });
  });
}
