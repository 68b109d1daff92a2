/*
 * Times a task list of the day: its opening, and the completing of a task, once as the longest
 * block and once as the time until a row is gone. Both completing lines reach the button through
 * `openTask`, which closes what the run before left open. Each of their runs uses up a task, so
 * the account needs enough of them for all runs.
 */
import type { Locator, Page } from 'playwright-core';
import { Line, closeModals, longestBlock, rest, tap, timeToRemove, timeToShow } from './runner/measure.ts';

const ROWS = 'task-list-modal task';

const firstGroup = (page: Page) => page.locator('task-type-list button').first();

/** Opens the day's first task, from the top, as the runs use up a group; yields the button that completes it. */
async function openTask(page: Page): Promise<Locator> {
  await closeModals(page);
  await firstGroup(page).click();
  await page.locator(ROWS).first().getByRole('button').click();
  const complete = page.getByRole('button', { name: 'Complete', exact: true });
  await complete.waitFor();
  await rest(page);
  return complete;
}

export default [
  {
    name: 'open-list',
    title: 'from the tap to the rows of a task list',
    async measure({ page }) {
      const time = await timeToShow(firstGroup(page), ROWS);
      await closeModals(page);
      return time;
    },
  },
  {
    name: 'complete-block',
    title: 'completing a task, its save included: longest block of the page',
    async measure({ page }) {
      const complete = await openTask(page);
      return longestBlock(page, () => tap(complete));
    },
  },
  {
    name: 'complete',
    title: 'completing a task: from the tap to the shorter list',
    // `openTask` is awaited before the timing starts, so only the tap on the button and the
    // redrawing of the rows count.
    measure: async ({ page }) => timeToRemove(await openTask(page), ROWS),
  },
] satisfies Line[];
