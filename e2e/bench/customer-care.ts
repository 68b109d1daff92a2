/*
 * Times customer care with many open tasks: its opening, and the longest block while it is
 * scrolled, searched or narrowed by a chip. The preparation reopens the check-ins before it loads
 * the page, so that the load can bring them, and opens the modal once ahead of the runs. The lines
 * for blocks leave the modal open, and `openCare` closes it at the start of the next run.
 */
import type { Page } from 'playwright-core';
import { MAYA, type Marlo } from '../support.ts';
import { Line, closeModals, longestBlock, rest, timeToShow } from './runner/measure.ts';

const OPEN_TASKS = 2000;
const ROWS = 'customer-care task';

const opener = (page: Page) => page.locator('#open-care button');
const field = (page: Page) => page.locator('customer-care input[type=text]');

/** Leaves the account with that many overdue check-ins. */
function reopenCheckIns({ accounts }: Marlo): void {
  const { tasks } = accounts.get(MAYA)!;
  const checkIns = tasks.list().filter(task => task['task_type'] === 'check_in');
  // Takes the last 2,000 check-ins, or all of them where the account has fewer; the title's figure
  // holds only with at least that many.
  checkIns.slice(-OPEN_TASKS).forEach(({ id }) => tasks.change(id, { completed: false, date_completed: null }));
}

async function prepare(marlo: Marlo): Promise<void> {
  const { page, url } = marlo;
  reopenCheckIns(marlo);
  await page.goto(`${url}/kit/customer-care`);
  // the loads that follow a start
  await page.waitForFunction(() => performance.now() > 25_000, undefined, { polling: 500 });
  await openCare(page);
  await closeModals(page);
}

async function openCare(page: Page): Promise<void> {
  await closeModals(page);
  await opener(page).click();
  await page.locator(ROWS).first().waitFor();
  // The first row shows before the opening has settled; without the rest, its remaining work would
  // count as part of the action.
  await rest(page);
}

export default [
  {
    name: 'open',
    title: 'from the tap to the rows of customer care with 2,000 open tasks',
    prepare,
    async measure({ page }) {
      const time = await timeToShow(opener(page), ROWS);
      await closeModals(page);
      return time;
    },
  },
  {
    name: 'scroll-block',
    title: 'scrolling customer care: longest block of the page',
    prepare,
    async measure({ page }) {
      await openCare(page);
      // Playwright sends this function to the page as text, so it can use nothing from the file
      // around it.
      const scroll = async (list: Element) => {
        for (let frame = 0; frame < 120; frame++) {
          list.scrollTop += 60;
          await new Promise(requestAnimationFrame);
        }
      };
      return longestBlock(page, () => page.locator('cdk-virtual-scroll-viewport').evaluate(scroll), 300);
    },
  },
  {
    name: 'key-block',
    title: 'typing in the task search: longest block of the page',
    prepare,
    async measure({ page }) {
      await openCare(page);
      await field(page).click();
      await rest(page);
      return longestBlock(page, () => page.keyboard.type('austin', { delay: 200 }), 300);
    },
  },
  {
    name: 'chip-block',
    title: 'entering the task search and choosing a chip: longest block of the page',
    prepare,
    async measure({ page }) {
      await openCare(page);
      const choose = async () => {
        // The tap on the field and the rest after it belong to the action here, so a block from
        // showing the suggestions counts as much as one from choosing the chip.
        await field(page).click();
        await rest(page);
        await page.locator('search-result-item', { hasText: 'Check-ins' }).first().click();
      };
      return longestBlock(page, choose, 500);
    },
  },
] satisfies Line[];
