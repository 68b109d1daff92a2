import type { BackEnd } from '../app.ts';
import { addCollectionRoutes, pageOf } from '../collection-routes.ts';

const PAGE_SIZE = 500;

export function addRoutes(backEnd: BackEnd): void {
  const { app } = backEnd;
  addCollectionRoutes(backEnd, 'partner-orders', account => account.partnerOrders);
  for (const path of ['partner-orders-paginated', 'partner-orders-with-tasks-paginated']) {
    app.get<{ Querystring: { page?: string } }>(`/api/v1/:user_pk/${path}`, async ({ account, query }) =>
      pageOf(account.partnerOrders.list(), query.page, PAGE_SIZE),
    );
  }
}
