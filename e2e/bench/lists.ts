/*
 * Times how long a change of filters takes to show in the editor of a custom list. The preparation
 * leaves the editor open for all runs, so each run has to undo its own choice.
 */
import { Line, rest, timeToRemove, timeToShow } from './runner/measure.ts';

const CHOSEN = 'campaign-editor .chip[aria-pressed=true]';

export default [
  {
    name: 'count',
    title: 'from a change of a list’s filters to its new count',
    async prepare({ page }) {
      // the loads that follow a start
      await page.waitForFunction(() => performance.now() > 25_000, undefined, { polling: 500 });
      await page.getByText('Lists', { exact: true }).click();
      await page.getByRole('button', { name: 'Add a custom list' }).click();
      await page.locator('campaign-editor .chip').first().click();
      await rest(page);
    },
    async measure({ page }) {
      // the count is drawn with the chip
      const customers = page.locator('campaign-editor .chip').nth(1);
      const time = await timeToShow(customers, CHOSEN);
      // A second tap takes the choice back; with the chip still pressed, the next run's tap would
      // remove it, and `timeToShow` would wait for one more in vain.
      await timeToRemove(customers, CHOSEN);
      await rest(page);
      return time;
    },
  },
] satisfies Line[];
