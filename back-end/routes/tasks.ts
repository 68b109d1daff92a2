/*
 * Offers an account's tasks through the shared collection routes, and also in pages of 500 chosen
 * by the page in the query.
 */
import type { BackEnd } from '../app.ts';
import { addCollectionRoutes, pageOf } from '../collection-routes.ts';

const PAGE_SIZE = 500;

export function addRoutes(backEnd: BackEnd): void {
  addCollectionRoutes(backEnd, 'tasks', account => account.tasks);
  backEnd.app.get<{ Querystring: { page?: string } }>('/api/v1/:user_pk/tasks-paginated', async request =>
    pageOf(request.account.tasks.list(), request.query.page, PAGE_SIZE),
  );
}
