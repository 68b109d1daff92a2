/*
 * Registers read-only routes for business figures. Most take the account from the request and pass
 * it to the data builders, while the firm's totals are added up over all accounts at each call.
 */
import type { BackEnd } from '../app.ts';
import { addListRoute, pageOf } from '../collection-routes.ts';
import { kpiSnapshotsOf, metricsOf } from '../data/business.ts';
import { teamWeeksOf } from '../data/team-weeks.ts';

/**
 * Fixed here, since the paged route reads only the page from its query.
 */
const WEEKS_PAGE_SIZE = 500;

/** The figures of the user's business, of the team's weeks and of the firm. */
export function addRoutes(backEnd: BackEnd): void {
  const { app, accounts } = backEnd;

  app.get('/api/v1/:user_pk/metrics', async ({ account }) => metricsOf(account));
  app.get('/api/v1/:user_pk/kpi-current/', async ({ account }) => kpiSnapshotsOf(account));

  // The same weeks are offered twice, through the common list route and in pages.
  addListRoute(backEnd, 'team_trending_users', teamWeeksOf);
  app.get<{ Querystring: { page?: string } }>(
    '/api/v1/:user_pk/team_trending_users_paginated',
    async ({ account, query }) => pageOf(teamWeeksOf(account).list(), query.page, WEEKS_PAGE_SIZE),
  );

  app.get<{ Params: { mlm_id: string } }>('/api/v1/:mlm_id/partner-stats', async ({ params }) => {
    // A firm that no user belongs to gets three zeros, not an error.
    const members = [...accounts.values()].filter(({ user }) => user['partner_mlm'] === params.mlm_id);
    return [
      { name: 'users', value: members.length },
      { name: 'contacts', value: members.reduce((total, { contacts }) => total + contacts.size, 0) },
      { name: 'orders', value: members.reduce((total, { partnerOrders }) => total + partnerOrders.size, 0) },
    ];
  });
}
