/*
 * Serves an account's contacts: single records, pages, bulk writes, merging and an export. Plain
 * reading and writing is left to the common collection routes, with a hook that clears the tasks
 * of a contact that is gone. Bulk deletion works on the collection directly and clears the tasks
 * itself. Merging keeps one contact and points the records of the others to it.
 */
import type { Account } from '../accounts.ts';
import type { BackEnd } from '../app.ts';
import { addCollectionRoutes, pageOf } from '../collection-routes.ts';
import type { Collection, Fields, Id, Stored } from '../collection.ts';
import { sharedCartsOf } from '../data/carts.ts';
import { assignedLinesOf } from '../data/stock.ts';
import { notesOf } from './contact-notes.ts';
import { guessedType } from './phonebook.ts';
import { sentSamplesOf } from './samples.ts';
import { saveUpload } from './uploads.ts';

const PAGE_SIZE = 500;

interface PageQuery {
  page?: string;
  since_date_timestamp?: string;
}

export function addRoutes(backEnd: BackEnd): void {
  const { app } = backEnd;
  const base = '/api/v1/:user_pk/contacts';
  // After adding or changing, the contact is found and nothing more happens. Only when the lookup
  // finds none, as after a deletion, are its tasks removed.
  addCollectionRoutes(backEnd, 'contacts', account => account.contacts, {
    afterWrite: (account, { id }) => account.contacts.get(id) ?? removeTasksOf(account, [id]),
  });

  app.get<{ Querystring: PageQuery }>(`${base}-paginated`, async ({ account, query }) =>
    pageOf(account.contacts.list(query.since_date_timestamp), query.page, PAGE_SIZE),
  );
  app.get<{ Querystring: PageQuery }>(`${base}-with-tasks-paginated`, async request => {
    const { contacts, tasks } = request.account;
    // A set of ids, so a contact with several tasks is still listed once.
    const withTasks = new Set(tasks.list().map(task => task['contact_id']));
    return pageOf(
      contacts.list().filter(contact => withTasks.has(contact.id)),
      request.query.page,
      PAGE_SIZE,
    );
  });

  app.get<{ Params: { id: string } }>(
    `${base}/:id`,
    async ({ account, params }, reply) =>
      account.contacts.get(params.id) ?? reply.code(404).send({ detail: 'Not found.' }),
  );
  app.put<{ Params: { id: string } }>(`${base}/:id/image`, async (request, reply) => {
    const { contacts } = request.account;
    // The contact is looked up first, so nothing is uploaded for an unknown id. Both failures end
    // in the same 400.
    const picture_url = contacts.get(request.params.id) && (await saveUpload(request));
    if (!picture_url) {
      return reply.code(400).send({ picture: ['There is no such contact, or no picture.'] });
    }
    contacts.change(request.params.id, { picture_url });
    return { picture_url };
  });

  // The fields from guessedType are spread last and replace those sent with the contact.
  app.post<{ Body: Fields[] }>(`${base}/bulk/`, async ({ account, body }) =>
    body.map(contact => account.contacts.add({ ...contact, ...guessedType(contact) })),
  );
  // An unknown id drops out of the answer: its undefined becomes an empty list, which flatMap
  // removes.
  app.patch<{ Body: Stored[] }>(`${base}/bulk/`, async ({ account, body }) =>
    body.flatMap(contact => account.contacts.change(contact.id, contact) ?? []),
  );
  app.delete<{ Body: Id[] }>(`${base}/bulk/`, async ({ account, body }, reply) => {
    body.forEach(id => account.contacts.remove(id));
    // Removing straight from the collection does not run the hook of the collection routes, so the
    // tasks are cleared here.
    removeTasksOf(account, body);
    return reply.code(204).send();
  });
  app.get(`${base}/finish/`, async () => ({ detail: 'Done.' }));

  /** The contact that the firm's back office knows stays; without one, the first. */
  app.post<{ Body: { contact_ids: Id[] } }>(`${base}/merge/`, async ({ account, body: { contact_ids } }, reply) => {
    const found = contact_ids.flatMap(id => account.contacts.get(id) ?? []);
    // Undefined when no id was found, but the length check below returns before it is used.
    const main = found.find(contact => contact['partner_system_id']) ?? found[0];
    if (found.length < 2) {
      return reply.code(400).send({ contact_ids: ['Two contacts are needed.'] });
    }
    const others = found.filter(contact => contact !== main);
    // Points each record that names one of the other contacts to the main one. It returns the
    // changed records, which fill the lists in the answer.
    const move = (records: Collection): Stored[] =>
      records
        .list()
        .filter(record => others.some(({ id }) => id === record['contact_id']))
        .flatMap(record => records.change(record.id, { contact_id: main.id }) ?? []);
    // these move too, though the answer does not name them
    [assignedLinesOf(account), sentSamplesOf(account), sharedCartsOf(account)].forEach(move);
    // This does not run the hook that clears tasks. The tasks of the removed contacts are
    // therefore still there to be moved below.
    others.forEach(({ id }) => account.contacts.remove(id));
    // Non-empty values of the main contact win, and the first of the others fills the gaps: an
    // empty phone is replaced by the other's number. The main contact's id is spread last and so
    // is kept.
    return {
      main_contact: account.contacts.change(main.id, { ...withoutEmpty(others[0]), ...withoutEmpty(main) }),
      deleted_contacts: others,
      updated_tasks: move(account.tasks),
      updated_partner_orders: move(account.partnerOrders),
      updated_contact_note_items: move(notesOf(account)),
      updated_contact_content_items: move(account.collection('contact-content')),
      updated_user_orders: move(account.collection('user-orders')),
    };
  });

  app.get('/api/v1/export-prospects', async ({ account }) => {
    const prospects = account.contacts.list().filter(contact => contact['contact_type'] === 'prospect');
    const columns = ['first_name', 'last_name', 'email', 'phone', 'city', 'country'];
    const rows = [columns, ...prospects.map(contact => columns.map(name => String(contact[name] ?? '')))];
    // Each cell is quoted and its inner quotes are doubled, so commas, quotes and line breaks in a
    // name do not break the columns.
    const csv = rows.map(row => row.map(cell => `"${cell.replaceAll('"', '""')}"`).join(',')).join('\r\n');
    // The leading byte order mark tells spreadsheet programs that the text is UTF-8. Base64 lets
    // the file travel inside JSON.
    return { file: Buffer.from(`\ufeff${csv}`).toString('base64') };
  });
}

/**
 * Ids are compared strictly, so the number 5 does not match the string '5'. The filter makes a
 * list of its own, which the removals do not disturb.
 */
function removeTasksOf({ tasks }: Account, contactIds: readonly Id[]): void {
  const gone = new Set<unknown>(contactIds);
  tasks
    .list()
    .filter(task => gone.has(task['contact_id']))
    .forEach(({ id }) => tasks.remove(id));
}

/**
 * Drops only empty strings and nulls; 0, false and empty lists count as values and stay.
 */
function withoutEmpty(record: Fields): Fields {
  return Object.fromEntries(Object.entries(record).filter(([, value]) => value !== '' && value !== null));
}
