/*
 * Answers the check of a user's back-office login and imitates a sync that takes time. No work
 * runs in the background: starting a sync notes the time under a new id, and each progress request
 * works out the percentage from the clock.
 */
import { randomUUID } from 'node:crypto';
import type { BackEnd } from '../app.ts';

/** How long a sync takes here. */
const SYNC_MS = 12_000;

/** Checking a user's back office, and copying their data from it. */
export function addRoutes({ app }: BackEnd): void {
  const startTimes = new Map<string, number>();
  const newestTasks = new Map<number, string>();

  /** The password "wrong" is refused, and the user "maintenance" finds the back office closed. */
  app.post('/api/v1/:user_pk/partner/auth/', async ({ account }) => {
    // Comes before the password check, so a closed back office never records a failed login.
    if (account.user['partner_system_username'] === 'maintenance') {
      return { auth_status: 'maintenance' };
    }
    if (account.user['partner_system_password'] === 'wrong') {
      account.user = { ...account.user, last_partner_auth_failure: new Date().toISOString() };
      return { auth_status: 'fail' };
    }
    return { auth_status: 'success' };
  });

  app.post('/api/v1/:user_pk/partner/sync/', async ({ account }) => {
    account.user = { ...account.user, last_partner_auth_failure: null };
    const async_task_id = randomUUID();
    startTimes.set(async_task_id, Date.now());
    // One id per account: a later sync replaces it, and it stays after the sync is done.
    newestTasks.set(account.settings.pk, async_task_id);
    return { async_task_id };
  });

  app.get('/api/v1/:user_pk/partner/current-async-task/', async ({ account }) => ({
    async_task_id: newestTasks.get(account.settings.pk) ?? null,
  }));

  app.get<{ Params: { id: string } }>('/api/v1/async-task-progress/:id/', async ({ params }, reply) => {
    const startTime = startTimes.get(params.id);
    if (startTime === undefined) {
      return reply.code(404).send({ detail: 'Not found.' });
    }
    // After 3 seconds this gives 25. Rounding reaches 100 at 11.94 seconds, and min holds it there
    // however late the request comes.
    const progress = Math.min(100, Math.round(((Date.now() - startTime) / SYNC_MS) * 100));
    return { state: progress < 100 ? 'PROGRESS' : 'SUCCESS', progress };
  });
}
