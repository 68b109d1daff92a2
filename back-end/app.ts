import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import multipart from '@fastify/multipart';
import Fastify, { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { ACCOUNTS, Account } from './accounts.ts';
import { addFailures } from './failures.ts';
import { Shelf } from './collection.ts';
import { readToken } from './tokens.ts';

declare module 'fastify' {
  interface FastifyRequest {
    /** The account whose token the request carries. */
    account: Account;
  }
}

export interface BackEndOptions {
  /** How many contacts the first account has. */
  contacts?: number;
}

/** What all routes share. */
export interface BackEnd {
  app: FastifyInstance;
  accounts: Map<number, Account>;
  /** What belongs to a firm, by the firm's id. */
  firm(id: string): Shelf;
}

/** Paths that are open to everybody: signing in, and what belongs to no user. */
const OPEN_PATHS =
  /^\/(api\/v1\/auth\/(?!user|password)|api\/v1\/invite\/accept|api\/v1\/token-refresh|accounts\/|oauth2\/|media\/|__)/;

/** The product's REST API as far as the app calls it, with its data in memory. */
export async function createBackEnd({ contacts }: BackEndOptions = {}): Promise<BackEnd> {
  const app = Fastify({ bodyLimit: 64 * 1024 * 1024, forceCloseConnections: true });
  const accounts = new Map(
    ACCOUNTS.map((settings, index) => [
      settings.pk,
      new Account(index === 0 && contacts !== undefined ? { ...settings, contacts } : settings),
    ]),
  );
  if (accounts.size < ACCOUNTS.length) {
    throw new Error('Two accounts have the same pk.');
  }
  const firms = new Map<string, Shelf>();
  const firm = (id: string): Shelf => firms.get(id) ?? firms.set(id, new Shelf()).get(id)!;
  const backEnd: BackEnd = { app, accounts, firm };

  await app.register(multipart, { limits: { fileSize: 32 * 1024 * 1024 } });
  addFailures(app);
  app.addHook('preHandler', async (request, reply) => {
    if (request.routeOptions.url && !OPEN_PATHS.test(request.url) && isApi(request.url)) {
      return authorise(backEnd, request, reply);
    }
  });

  const routes = join(import.meta.dirname, 'routes');
  for (const file of readdirSync(routes)) {
    const { addRoutes } = (await import(pathToFileURL(join(routes, file)).href)) as {
      addRoutes(backEnd: BackEnd): void;
    };
    addRoutes(backEnd);
  }
  return backEnd;
}

const isApi = (url: string): boolean => url.startsWith('/api/');

/** Refuses a request without a valid token, or with one of another user than its path names. */
async function authorise({ accounts }: BackEnd, request: FastifyRequest, reply: FastifyReply) {
  const token = request.headers.authorization?.replace(/^JWT /, '') ?? '';
  const account = accounts.get(readToken(token) ?? 0);
  if (!account) {
    return reply.code(401).send({ detail: 'Sign in first.' });
  }
  const { user_pk } = request.params as { user_pk?: string };
  if (user_pk !== undefined && Number(user_pk) !== account.settings.pk) {
    return reply.code(403).send({ detail: 'This belongs to another user.' });
  }
  request.account = account;
}
