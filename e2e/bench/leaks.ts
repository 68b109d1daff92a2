/*
 * Compares what the page holds after a modal was opened and closed once with what it holds after
 * 100 times. `line` makes a count from a way to the opener and two selectors, and `leftovers`
 * repeats its `round`. A round has to end as it began, with the same modals open, or the next one
 * would not find its opener.
 */
import type { Page } from 'playwright-core';
import { SHOWN_MODAL, topModal } from '../support.ts';
import { leftovers } from './runner/leftovers.ts';
import { Count, calm } from './runner/measure.ts';

const ROUNDS = 100;

/** Opens and closes, again and again, the modal that `opener` leads to and in which `shown` appears. */
function line(name: string, prepare: Count['prepare'], opener: string, shown: string): Count {
  async function round(page: Page): Promise<void> {
    // Modals that were open already stay so, and their number is the index of the new one: above
    // one task list, the new modal is `nth(1)`. Once nothing is left at that index, the round is
    // over.
    const below = await page.locator(SHOWN_MODAL).count();
    await page.locator(opener).first().click();
    await page.locator(shown).first().waitFor();
    await topModal(page).evaluate(modal => (modal as unknown as { dismiss(): unknown }).dismiss());
    await page.locator('ion-modal').nth(below).waitFor({ state: 'detached' });
  }
  return {
    name,
    title: `the ${name} opened and closed once → ${ROUNDS} times`,
    prepare,
    async count({ page }) {
      await page.locator(opener).first().waitFor();
      return leftovers(page, ROUNDS, () => round(page));
    },
  };
}

const onMorePage =
  (entry?: string): Count['prepare'] =>
  async ({ page, url }) => {
    await page.goto(`${url}/app/more`);
    await calm(page);
    // Without an entry the opener is on the more page itself.
    if (entry) {
      await page.locator('more-page').getByRole('button', { name: entry }).click();
    }
  };

export default [
  line('profile', onMorePage('Contacts'), 'contact-list-item button', 'contact-profile contact-details'),
  line(
    'task',
    ({ page }) => page.locator('task-type-list button').first().click(),
    'task-list-modal task button',
    'task-actions-modal modal-button',
  ),
  line('library', onMorePage(), 'more-page button:has(:text-is("Content"))', 'content-item'),
] satisfies Count[];
