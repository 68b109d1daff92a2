import type { Account } from './accounts.ts';
import type { BackEnd } from './app.ts';
import type { Collection, Fields } from './collection.ts';

interface Since {
  since_date_timestamp?: string;
}

/** GET (also of changes only), POST, PATCH and DELETE of one of the user's kinds of records. */
export function addCollectionRoutes({ app }: BackEnd, path: string, collectionOf: (account: Account) => Collection) {
  const base = `/api/v1/:user_pk/${path}`;
  app.get<{ Querystring: Since }>(base, async ({ account, query }) =>
    collectionOf(account).list(query.since_date_timestamp),
  );
  app.post<{ Body: Fields }>(base, async ({ account, body }) => collectionOf(account).add(body));
  app.patch<{ Params: { id: string }; Body: Fields }>(
    `${base}/:id`,
    async ({ account, params, body }, reply) =>
      collectionOf(account).change(params.id, body) ?? reply.code(404).send({ detail: 'Not found.' }),
  );
  app.delete<{ Params: { id: string } }>(`${base}/:id`, async ({ account, params }, reply) => {
    collectionOf(account).remove(params.id);
    return reply.code(204).send();
  });
}

/** One page of a list, as the paged endpoints answer. */
export function pageOf<T>(records: readonly T[], page: string | undefined, size: number) {
  const start = (Math.max(Number(page ?? 1), 1) - 1) * size;
  return { count: records.length, results: records.slice(start, start + size) };
}
