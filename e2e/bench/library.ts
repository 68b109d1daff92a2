/*
 * Times the content library of the more page with 2,000 items: opening the list, the folders and a
 * category, and the longest block while scrolling, typing and sorting. The preparation adds the
 * items before the page loads, then opens both modals once, so that no run pays for a first
 * opening. `line` adds the rest and the closing after each measurement, while `open` walks the
 * untimed way to where a measurement starts.
 */
import type { Page } from 'playwright-core';
import { growFirmContent } from '../../back-end/data/content.ts';
import { firmContentOf } from '../../back-end/routes/content.ts';
import type { Marlo } from '../support.ts';
import { Line, closeModals, longestBlock, rest, timeToShow } from './runner/measure.ts';

const ITEMS = 2000;
const LIST = 'Content';
const FOLDERS = 'Folders';

const entry = (page: Page, name: string) => page.locator('more-page').getByRole('button', { name, exact: true });

async function prepare(marlo: Marlo): Promise<void> {
  const { page, url } = marlo;
  growFirmContent(firmContentOf(marlo, 'aubrel'), 'aubrel', ITEMS);
  await page.goto(`${url}/app/more`);
  // the full load behind the stored day
  await page.waitForTimeout(10_000);
  for (const name of [LIST, FOLDERS]) {
    await entry(page, name).click();
    // `closeModals` dismisses just the modals it finds at that moment, so the opening has to be
    // over first.
    await rest(page);
    await closeModals(page);
  }
}

/** `measure` begins on the more page, and may leave modals open. */
function line(name: string, title: string, measure: (page: Page) => Promise<number>): Line {
  return {
    name,
    title: `${ITEMS} items, ${title}`,
    prepare,
    async measure({ page }) {
      const time = await measure(page);
      // A measurement can end with the first card drawn; the rest lets the opening finish before
      // the modal is dismissed, and keeps that work out of the next run.
      await rest(page);
      await closeModals(page);
      return time;
    },
  };
}

async function open(page: Page, name: string, tapped?: string): Promise<void> {
  await entry(page, name).click();
  // A folder, the search field or the sort button, tapped here so that its own effect has passed
  // before the measuring.
  if (tapped) {
    await page.locator(tapped).first().click();
  }
  await rest(page);
}

const scroll = (page: Page) =>
  page.locator('content-list cdk-virtual-scroll-viewport').evaluate(async list => {
    // Moves once a frame, 120 times 60 pixels, because a single jump of 7,200 pixels would draw
    // the cards only where it ends.
    for (let frame = 0; frame < 120; frame++) {
      list.scrollTop += 60;
      await new Promise(requestAnimationFrame);
    }
  });

export default [
  line('open-list', 'from the tap to the cards of the list', page => timeToShow(entry(page, LIST), 'content-item')),
  line('open-folders', 'from the tap to the folders', page => timeToShow(entry(page, FOLDERS), 'marlo-simple-card')),
  line('open-category', "from the tap to a category's cards", async page => {
    // The folders are on the screen and at rest by now, so the time holds the tap on a category
    // alone.
    await open(page, FOLDERS);
    return timeToShow(page.locator('marlo-simple-card').first(), 'content-list content-item');
  }),
  line('scroll-block', 'scrolling the grid: longest block of the page', async page => {
    await open(page, FOLDERS, 'marlo-simple-card:has-text("Scripts")');
    return longestBlock(page, () => scroll(page), 1000);
  }),
  line('key-block', 'typing in the search: longest block of the page', async page => {
    await open(page, LIST, 'chip-search-box input');
    return longestBlock(page, () => page.keyboard.type('rou', { delay: 150 }), 1000);
  }),
  line('sort-block', 'sorting by name: longest block of the page', async page => {
    await open(page, LIST, 'content [aria-label=Sort]');
    return longestBlock(page, () => page.locator('[data-property=name]').click(), 1000);
  }),
] satisfies Line[];
