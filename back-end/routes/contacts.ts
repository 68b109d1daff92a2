import type { BackEnd } from '../app.ts';
import { addCollectionRoutes, pageOf } from '../collection-routes.ts';

const PAGE_SIZE = 500;

interface PageQuery {
  page?: string;
  since_date_timestamp?: string;
}

export function addRoutes(backEnd: BackEnd): void {
  const { app } = backEnd;
  addCollectionRoutes(backEnd, 'contacts', account => account.contacts);

  app.get<{ Querystring: PageQuery }>('/api/v1/:user_pk/contacts-paginated', async ({ account, query }) =>
    pageOf(account.contacts.list(query.since_date_timestamp), query.page, PAGE_SIZE),
  );
  app.get<{ Querystring: PageQuery }>('/api/v1/:user_pk/contacts-with-tasks-paginated', async request => {
    const { contacts, tasks } = request.account;
    const withTasks = new Set(tasks.list().map(task => task['contact_id']));
    return pageOf(
      contacts.list().filter(contact => withTasks.has(contact.id)),
      request.query.page,
      PAGE_SIZE,
    );
  });
}
