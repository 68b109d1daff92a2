/*
 * Times the opening of a contact's activity with 500 notes, one for each day back. The notes are
 * added before the kit page loads, and the contact's id is filled in there once for all runs.
 */
import { notesOf } from '../../back-end/routes/contact-notes.ts';
import { MAYA } from '../support.ts';
import { Line, closeModals, rest, timeToShow } from './runner/measure.ts';

export default [
  {
    name: 'open-500',
    title: 'from the tap to the timeline of a profile with 500 entries',
    async prepare({ accounts, page, url }) {
      const account = [...accounts.values()].find(({ settings }) => settings.pk === MAYA)!;
      const contact_id = account.contacts.list()[0].id;
      for (let day = 1; day <= 500; day++) {
        const created = new Date(Date.now() - day * 86_400_000).toISOString();
        notesOf(account).add({ contact_id, notes: `What we talked about ${day} days ago`, created });
      }
      await page.goto(`${url}/kit/profile`);
      await page.locator('#contact').fill(String(contact_id));
      // the full load behind the stored day
      await page.waitForTimeout(10_000);
    },
    async measure({ page }) {
      const time = await timeToShow(page.locator('#activity button'), 'recent-history-item');
      // The time is already taken; this makes the run fail if the added notes don't appear in the
      // timeline.
      await page.getByText('What we talked about').first().waitFor();
      await rest(page);
      await closeModals(page);
      return time;
    },
  },
] satisfies Line[];
