/*
 * Serves a library in three parts, the user's own items, the team's and the firm's, along with
 * favourite marks. The first two belong to the account; the firm's part belongs to the firm and is
 * shared by its users. Three accessors open and fill the collections, for these routes and for
 * those that share content. The routes for single items are written once and registered for each
 * part, with a function that finds the collection for a request.
 */
import type { FastifyReply, FastifyRequest } from 'fastify';
import { Account, counter } from '../accounts.ts';
import type { BackEnd } from '../app.ts';
import { addCollectionRoutes } from '../collection-routes.ts';
import type { Collection, Fields } from '../collection.ts';
import { fillFirmContent, fillOwnContent, fillTeamContent } from '../data/content.ts';
import { saveUpload } from './uploads.ts';

interface Since {
  since_date_timestamp?: string;
}

/** Each kind counts its items by itself, so an own item, a team item and a firm item may have the same id. */
export function ownContentOf(account: Account): Collection {
  const { partner_mlm } = account.settings.user;
  return account.collection('user-content', contents => fillOwnContent(contents, partner_mlm), counter());
}

export function teamContentOf(account: Account): Collection {
  // The team's items are filled with the user's own collection at hand, so filling the one also
  // opens the other.
  const fill = (contents: Collection): void => fillTeamContent(contents, ownContentOf(account), account.settings.pk);
  return account.collection('team-content', fill, counter());
}

/**
 * The firm's name picks both the store and the content it is filled with.
 */
export function firmContentOf({ firm }: BackEnd, partnerMlm: string): Collection {
  return firm(partnerMlm).collection('partner-content', contents => fillFirmContent(contents, partnerMlm), counter());
}

/** The content library with its pictures and favourite marks. */
export function addRoutes(backEnd: BackEnd): void {
  const { app } = backEnd;
  // The firm is read from the account behind the request, not from the path, so users get the
  // items of their own firm.
  const firmItems = (request: FastifyRequest): Collection =>
    firmContentOf(backEnd, String(request.account.user['partner_mlm']));

  app.get<{ Querystring: Since }>('/api/v1/:user_pk/content', async request => {
    const since = request.query.since_date_timestamp;
    return {
      user_content: ownContentOf(request.account).list(since),
      partner_content: firmItems(request).list(since),
      team_content: teamContentOf(request.account).list(since),
    };
  });

  addItemRoutes(backEnd, ':user_pk/user-content', request => ownContentOf(request.account));
  addItemRoutes(backEnd, ':user_pk/team-content', request => teamContentOf(request.account));
  addItemRoutes(backEnd, ':partner_mlm/partner-content', firmItems);
  // The item routes include no reading, so the firm's list is added here.
  app.get<{ Querystring: Since }>('/api/v1/:partner_mlm/partner-content', async request =>
    firmItems(request).list(request.query.since_date_timestamp),
  );

  addCollectionRoutes(backEnd, 'favorite-content', account =>
    account.collection(
      'favorite-content',
      marks => {
        // A mark names its item by a field for the library, because the ids overlap:
        // `partner_content: 1` and `team_content: 1` are different items.
        const owner = account.settings.pk;
        marks.add({ owner, partner_content: 1 });
        marks.add({ owner, partner_content: 12 });
        marks.add({ owner, user_content: 6 });
        marks.add({ owner, team_content: 1 });
      },
      counter(500),
    ),
  );
}

/**
 * The collection is looked up anew for each request, because it depends on the account. `path`
 * must end with the name of the library, as the check for team items relies on it.
 */
function addItemRoutes({ app }: BackEnd, path: string, itemsOf: (request: FastifyRequest) => Collection): void {
  const base = `/api/v1/${path}`;
  type ItemRequest = FastifyRequest<{ Params: { id: string }; Body: Fields }>;

  // The patch and both uploads write through this. For an unknown id `change` gives undefined, and
  // a 404 is sent.
  const change = async (request: ItemRequest, reply: FastifyReply, fields: Fields) =>
    itemsOf(request).change(request.params.id, fields) ?? reply.code(404).send({ detail: 'Not found.' });

  app.post<{ Body: Fields }>(base, async request => {
    // The id sent by the client is dropped, so the collection's counter numbers the item.
    const { id: _id, ...fields } = request.body;
    // Only team items get an owner, the user who adds them. In each case an `owner_id` from the
    // body is replaced, for other items by undefined, which JSON leaves out.
    const owner_id = path.endsWith('team-content') ? request.account.settings.pk : undefined;
    return itemsOf(request).add({ ...fields, owner_id });
  });
  app.patch(`${base}/:id`, async (request: ItemRequest, reply) => change(request, reply, request.body));
  app.delete(`${base}/:id`, async (request: ItemRequest, reply) => {
    itemsOf(request).remove(request.params.id);
    return reply.code(204).send();
  });
  app.put(`${base}/:id/image`, async (request: ItemRequest, reply) => {
    const image_url = await saveUpload(request);
    // Without a saved picture the item is left as it was.
    return image_url ? change(request, reply, { image_url }) : reply.code(400).send({ detail: 'No image.' });
  });
  // The fixed thumbnail is added to the answer only; the item itself stores just the address of
  // the file.
  app.put(`${base}/:id/file`, async (request: ItemRequest, reply) => {
    const file_url = await saveUpload(request);
    return file_url
      ? { ...(await change(request, reply, { file_url })), file_thumbnail_url: '/media/content/9.svg' }
      : reply.code(400).send({ detail: 'No file.' });
  });
}
