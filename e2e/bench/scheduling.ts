/*
 * Times what follows when a prospecting task is completed and the user says how it went: the time
 * to the date of the follow-up, and the longest block. Both lines get their answer button from
 * `completeProspectingTask`, which first closes what the run before left open.
 */
import type { Locator, Page } from 'playwright-core';
import { Line, closeModals, longestBlock, rest, tap, timeToShow } from './runner/measure.ts';

/** Completes a reach-out or, as the runs use those up, a follow-up; yields one of the answers to how it went. */
async function completeProspectingTask(page: Page): Promise<Locator> {
  await closeModals(page);
  await page
    .locator('task-type-list button', { hasText: /Reach-out|Follow-up/ })
    .first()
    .click();
  await page.locator('task-list-modal task button').first().click();
  await page.getByRole('button', { name: 'Complete', exact: true }).click();
  const answer = page.locator('status-selector button').first();
  await answer.waitFor();
  // Lets the work of completing the task pass, so that only the answer is measured.
  await rest(page);
  return answer;
}

export default [
  {
    name: 'answer',
    title: 'from saying how it went to the date of the follow-up',
    measure: async ({ page }) => timeToShow(await completeProspectingTask(page), 'followup-scheduler'),
  },
  {
    name: 'answer-block',
    title: 'saying how it went, its saves included: longest block of the page',
    async measure({ page }) {
      const answer = await completeProspectingTask(page);
      return longestBlock(page, () => tap(answer));
    },
  },
] satisfies Line[];
