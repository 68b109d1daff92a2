/*
 * Describes three measurements on the bulk page of the kit: completing 500 tasks, opening the
 * contact picker and typing in it. Each entry pairs a preparation, the same for all three, with a
 * measure that returns one time. A measure closes its modals before it returns, so they aren't in
 * the way of the next one.
 */
import type { Marlo } from '../support.ts';
import { Line, closeModals, longestBlock, rest, timeToShow } from './runner/measure.ts';

async function prepare({ page, url }: Marlo): Promise<void> {
  await page.goto(`${url}/kit/bulk`);
  await page.locator('#count').fill('500');
  // the full load behind the stored day
  await page.waitForTimeout(10_000);
}

export default [
  {
    name: 'complete-500-block',
    title: 'completing 500 tasks at once, their saves included: longest block of the page',
    prepare,
    // The modal is opened and left to rest first, so only the final tap and the work up to the
    // success message are measured.
    async measure({ page }) {
      await page.locator('#care button').click();
      await page.getByRole('button', { name: 'Complete', exact: true }).click();
      await page.locator('bulk-complete-tasks-modal task').first().waitFor();
      await rest(page);
      const time = await longestBlock(page, async () => {
        await page.locator('bulk-complete-tasks-modal footer marlo-button-new button').click();
        await page.locator('bulk-complete-tasks-success-modal').waitFor({ timeout: 120_000 });
      });
      await closeModals(page);
      return time;
    },
  },
  {
    name: 'open-picker',
    title: 'from the tap to the rows of the contact picker',
    prepare,
    // The button is handed over untapped, because the time has to start with the tap.
    async measure({ page }) {
      const time = await timeToShow(page.locator('#pick button'), 'contact-select .list-row');
      await rest(page);
      await closeModals(page);
      return time;
    },
  },
  {
    name: 'picker-key-block',
    title: 'typing in the contact picker: longest block of the page',
    prepare,
    // The picker is already open and at rest when the typing starts, so the cost of opening it
    // stays out. Three keys follow 150 ms apart, each a separate input event for the filter.
    async measure({ page }) {
      await page.locator('#pick button').click();
      await rest(page);
      const time = await longestBlock(
        page,
        () => page.locator('contact-select input').pressSequentially('ann', { delay: 150 }),
        500,
      );
      await closeModals(page);
      return time;
    },
  },
] satisfies Line[];
