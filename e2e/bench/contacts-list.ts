/*
 * Times the contacts list that opens from the more page: its opening, and the longest block while
 * it is scrolled, searched, sorted or switched to selecting. The lines share one preparation,
 * which loads the more page and leaves the list sorted by first name. A run starts on the more
 * page with no modal open and closes its modals at the end, because the next run taps the same
 * entry again.
 */
import type { Page } from 'playwright-core';
import type { Marlo } from '../support.ts';
import { Line, closeModals, longestBlock, rest, timeToShow } from './runner/measure.ts';

const entry = (page: Page) => page.locator('more-page').getByRole('button', { name: 'Contacts' });

/** Sorted by name, which is the slower case. */
async function prepare({ page, url }: Marlo): Promise<void> {
  await page.goto(`${url}/app/more`);
  // the full load behind the stored day
  await page.waitForTimeout(10_000);
  await entry(page).click();
  await page.getByLabel('Sort, add or import').click();
  await page.getByRole('button', { name: 'First name' }).click();
  await rest(page);
  await closeModals(page);
}

function blockLine(
  name: string,
  title: string,
  action: (page: Page) => Promise<unknown>,
  before?: (page: Page) => Promise<unknown>,
): Line {
  return {
    name: `${name}-block`,
    title: `${title}: longest block of the page`,
    prepare,
    async measure({ page }) {
      await entry(page).click();
      // Opening the list, `before` and the rest after them stay outside the measurement; only
      // `action` and the second that follows it count.
      await before?.(page);
      await rest(page);
      const time = await longestBlock(page, () => action(page), 1000);
      await closeModals(page);
      return time;
    },
  };
}

// a search by role would itself block the page
export default [
  {
    name: 'open',
    title: 'from the tap to the cards of the contacts list',
    prepare,
    async measure({ page }) {
      const time = await timeToShow(entry(page), 'contact-list-item');
      await rest(page);
      await closeModals(page);
      return time;
    },
  },
  blockLine('scroll', 'scrolling the contacts list', page =>
    page.locator('contacts-modal cdk-virtual-scroll-viewport').evaluate(async list => {
      // One step of 60 pixels a frame, 7,200 pixels in all, so that the list has new rows to draw
      // over many frames instead of a single jump.
      for (let frame = 0; frame < 120; frame++) {
        list.scrollTop += 60;
        await new Promise(requestAnimationFrame);
      }
    }),
  ),
  blockLine(
    'key',
    'typing in the contacts search',
    page => page.keyboard.type('ann', { delay: 150 }),
    page => page.locator('chip-search-box input').click(),
  ),
  blockLine(
    'sort',
    'sorting the contacts by name',
    page => page.locator('[data-property=first_name]').click(),
    page => page.getByLabel('Sort, add or import').click(),
  ),
  blockLine(
    'select-all',
    'selecting all contacts',
    page => page.locator('marlo-checkbox input').click(),
    page => page.locator('marlo-toggle input').click(),
  ),
] satisfies Line[];
