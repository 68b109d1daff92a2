/*
 * Times the opening of the notifications from the bell after 2,000 have been added to the account.
 * They are copies of its first notification, which therefore has to exist, with their own ids and
 * dates.
 */
import { notificationsOf } from '../../back-end/routes/notifications.ts';
import { MAYA } from '../support.ts';
import { Line, closeModals, rest, timeToShow } from './runner/measure.ts';

export default [
  {
    name: 'open',
    title: 'from the bell to the rows of 2,000 notifications',
    async prepare({ accounts, page }) {
      const notifications = notificationsOf(accounts.get(MAYA)!);
      const [model] = notifications.list();
      for (let hours = 1; hours <= 2000; hours++) {
        const send_date_utc = new Date(Date.now() - hours * 3_600_000).toISOString();
        // One for each hour back, with ids from 1001 to 3000. Hours 1 to 100 are unseen, which
        // gives the bell the three digits that the wait below looks for.
        notifications.add({ ...model, id: 1000 + hours, send_date_utc, seen: hours > 100 });
      }
      await page.reload();
      await page.getByRole('button', { name: /Notifications, \d{3} new/ }).waitFor({ timeout: 60_000 });
      await rest(page);
    },
    async measure({ page }) {
      const time = await timeToShow(page.locator('notification-icon button'), 'notification-row');
      await rest(page);
      await closeModals(page);
      return time;
    },
  },
] satisfies Line[];
