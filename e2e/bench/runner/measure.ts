import { build } from 'esbuild';
import type { Locator, Page } from 'playwright-core';
import type { Marlo } from '../../support.ts';

/** The browser reports no shorter block. */
export const SHORTEST_BLOCK_MS = 50;
/** By then the loads that follow a start are in, and the state is being saved. */
const CALM_AFTER_MS = 25_000;

/** One line of the bench. It begins on the daily list of a stored account, with no modal open. */
export interface Line {
  /** `npm run bench <name>` picks by it. */
  name: string;
  /** What the figure means. */
  title: string;
  /** The size of the account; 5,000 without one. */
  contacts?: number;
  /** Leads to where the runs begin. */
  prepare?(marlo: Marlo): Promise<unknown>;
  /** One run, in milliseconds. It ends where the next can begin. */
  measure(marlo: Marlo): Promise<number>;
}

/** A line that counts instead of timing. It runs once, and yields its figures as text. */
export interface Count extends Omit<Line, 'measure'> {
  count(marlo: Marlo): Promise<string>;
}

/** Lets animations and saves pass, so that they don't count for what follows. */
export const rest = (page: Page): Promise<void> => page.waitForTimeout(1500);

/** Lets the work pass that follows a start of the page. */
export const calm = (page: Page): Promise<unknown> =>
  page.waitForFunction(time => performance.now() > time, CALM_AFTER_MS, { polling: 500 });

/** Taps without Playwright's own look at what the tap hits: it runs in the page, and would count. */
export const tap = (tapped: Locator): Promise<void> => tapped.click({ force: true });

/** From a tap until the page has drawn one more element that matches the CSS selector. */
export function timeToShow(tapped: Locator, selector: string): Promise<number> {
  return tapped.evaluate(timeChange, { selector, sign: 1 });
}

/** From a tap, or from typing `value`, until the page has drawn fewer elements that match the CSS selector. */
export function timeToRemove(tapped: Locator, selector: string, value?: string): Promise<number> {
  return tapped.evaluate(timeChange, { selector, sign: -1, value });
}

/** The longest time for which the page can't answer, during an action and the seconds after it; 0 if under 50 ms. */
export async function longestBlock(page: Page, action: () => Promise<unknown>, afterwardsMs = 3000): Promise<number> {
  const blocks = await page.evaluateHandle(() => {
    const durations: number[] = [];
    const observer = new PerformanceObserver(list => durations.push(...list.getEntries().map(task => task.duration)));
    observer.observe({ type: 'longtask' });
    return { durations, observer };
  });
  await action();
  await page.waitForTimeout(afterwardsMs);
  return blocks.evaluate(({ durations, observer }) => {
    observer.disconnect();
    return Math.max(0, ...durations);
  });
}

/** From a new start of the page until the page has drawn an element that matches the CSS selector. */
export async function timeToStart(page: Page, selector: string): Promise<number> {
  const address = page.url();
  // a reload would count the save of the page that leaves
  await page.goto(new URL('/assets/img/marlo.svg', address).href);
  await rest(page);
  // a phone's start has no earlier page to clear away
  await page.requestGC();
  await page.goto(address, { waitUntil: 'commit' });
  // `waitForFunction` would first run Playwright's own large script in the starting page
  return page.evaluate(async wanted => {
    while (!document.querySelector(wanted)?.checkVisibility({ visibilityProperty: true })) {
      await new Promise(requestAnimationFrame);
      if (performance.now() > 60_000) {
        throw new Error(`The start has not shown ${wanted}.`);
      }
    }
    return performance.now();
  }, selector);
}

export async function closeModals(page: Page): Promise<void> {
  await page
    .locator('ion-modal')
    .evaluateAll(modals => Promise.all(modals.map(modal => (modal as unknown as { dismiss(): unknown }).dismiss())));
}

/** Runs a file that imports the app's code in the page, to time a rule without its screen. */
export async function addScript(page: Page, file: string): Promise<void> {
  const { outputFiles } = await build({
    entryPoints: [file],
    bundle: true,
    format: 'iife',
    write: false,
    tsconfig: 'tsconfig.json',
  });
  await page.addScriptTag({ content: outputFiles[0].text });
}

/** Runs in the page, so that the way to it and back doesn't count. */
async function timeChange(
  element: HTMLElement | SVGElement,
  { selector, sign, value }: { selector: string; sign: number; value?: string },
): Promise<number> {
  const count = () => [...document.querySelectorAll(selector)].filter(match => match.checkVisibility()).length;
  const before = count();
  const start = performance.now();
  if (value === undefined) {
    (element as HTMLElement).click();
  } else {
    (element as HTMLInputElement).value = value;
    element.dispatchEvent(new Event('input', { bubbles: true }));
  }
  do {
    await new Promise(requestAnimationFrame);
    if (performance.now() - start > 30_000) {
      throw new Error(`Nothing has changed about ${selector}.`);
    }
  } while (Math.sign(count() - before) !== sign);
  // the frame is drawn before the next task runs
  await new Promise(resolve => setTimeout(resolve));
  return performance.now() - start;
}
