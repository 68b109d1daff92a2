import type { Account } from './accounts.ts';
import type { BackEnd } from './app.ts';
import type { Collection, Fields, Stored } from './collection.ts';

/** The changes since a time; any other key picks the records that have its value. */
interface ListQuery {
  since_date_timestamp?: string;
  [field: string]: string | undefined;
}

export interface CollectionRoutesOptions {
  /** What the back end makes of the fields that it is sent for a new record. */
  newRecord?: (account: Account, body: Fields) => Fields;
  /** How a list is answered, if not bare. */
  answerList?: (records: Stored[]) => unknown;
  /** What else changes when a record has been added, changed or deleted. */
  afterWrite?: (account: Account, record: Stored) => void;
}

/** GET, also of changes only, of one of the user's kinds of records. */
export function addListRoute(
  { app }: BackEnd,
  path: string,
  collectionOf: (account: Account) => Collection,
  answerList = (records: Stored[]): unknown => records,
) {
  app.get<{ Querystring: ListQuery }>(
    `/api/v1/:user_pk/${path}`,
    async ({ account, query: { since_date_timestamp, ...fields } }) => {
      const isWanted = (record: Stored): boolean =>
        Object.entries(fields).every(([name, value]) => String(record[name] ?? '') === value);
      return answerList(collectionOf(account).list(since_date_timestamp).filter(isWanted));
    },
  );
}

/** GET (also of changes only), POST, PATCH and DELETE of one of the user's kinds of records. */
export function addCollectionRoutes(
  backEnd: BackEnd,
  path: string,
  collectionOf: (account: Account) => Collection,
  { newRecord = (_, body) => body, answerList, afterWrite }: CollectionRoutesOptions = {},
) {
  const { app } = backEnd;
  const base = `/api/v1/:user_pk/${path}`;
  const written = (account: Account, record: Stored | undefined): Stored | undefined => {
    if (record) {
      afterWrite?.(account, record);
    }
    return record;
  };
  addListRoute(backEnd, path, collectionOf, answerList);
  app.post<{ Body: Fields }>(base, async ({ account, body }) =>
    written(account, collectionOf(account).add(newRecord(account, body))),
  );
  app.patch<{ Params: { id: string }; Body: Fields }>(
    `${base}/:id`,
    async ({ account, params, body }, reply) =>
      written(account, collectionOf(account).change(params.id, body)) ?? reply.code(404).send({ detail: 'Not found.' }),
  );
  app.delete<{ Params: { id: string } }>(`${base}/:id`, async ({ account, params }, reply) => {
    written(account, collectionOf(account).remove(params.id));
    return reply.code(204).send();
  });
}

/** One page of a list, as the paged endpoints answer. */
export function pageOf<T>(records: readonly T[], page: string | undefined, size: number) {
  const start = (Math.max(Number(page ?? 1), 1) - 1) * size;
  return { count: records.length, results: records.slice(start, start + size) };
}
