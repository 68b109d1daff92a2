/*
 * Measures how fast the app works with a large account on a slowed processor and prints a line for
 * each measurement. The steps share one page and build on each other: the account is loaded and
 * stored, then reloaded, then tasks are completed in the list that stays open. Long tasks are
 * gathered in the page by an observer, and the functions that read them run there too.
 */
import { build } from 'esbuild';
import type { Page } from 'playwright-core';
import { closeBrowser, startMarlo } from './support.ts';

const CONTACTS = 5000;
const SLOWER = 4;
const RUNS = 3;

const marlo = await startMarlo({ contacts: CONTACTS });
const { page } = marlo;
const devTools = await marlo.context.newCDPSession(page);

// An init script runs anew in each document before the page's own scripts, so every reload starts
// with an empty list and misses no early block.
await page.addInitScript(() => {
  const tasks: number[] = [];
  Object.assign(window, { longTasks: tasks });
  new PerformanceObserver(list => list.getEntries().forEach(entry => tasks.push(entry.duration))).observe({
    type: 'longtask',
    buffered: true,
  });
});

await marlo.signIn('Maya');
const firstRow = page.locator('task-type-list button').first();
await firstRow.waitFor({ timeout: 60_000 });
// everything is in, and saving has started
await page.waitForTimeout(25_000);
await page.evaluate(() => navigator.serviceWorker.ready);

// The processor is slowed only now, so the long preparation runs at full speed.
await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
console.log(`\n${CONTACTS} contacts, Chromium slowed ${SLOWER} times, the best of ${RUNS} runs\n`);

await report('start of a stored account to the first task row', async () => {
  await page.reload({ waitUntil: 'commit' });
  await firstRow.waitFor({ timeout: 60_000 });
  // The page's clock starts with its navigation, so its reading is already the time since the
  // reload.
  return page.evaluate(() => performance.now());
});

// This doesn't reload; it reads the entry left by the last reload above, and so has to follow that
// report.
await report('  of it, restoring the stored state', async () =>
  page.evaluate(() => performance.getEntriesByName('restore the state')[0].duration),
);

// let the refresh that follows a start pass, and the saving begin
await page.waitForTimeout(30_000);

await firstRow.click();
await page.locator('task-list-modal task').first().waitFor();
// Each run uses up a task, so this report and the next need six between them.
await report('completing a task, its save included: longest block of the page', async () => {
  await page.locator('task-list-modal task').first().getByRole('button').click();
  const complete = page.getByRole('button', { name: 'Complete', exact: true });
  await complete.waitFor();
  await page.waitForTimeout(1500);
  // Opening the task may have caused blocks of its own; they are cleared right before the click
  // that counts.
  await forgetLongTasks(page);
  await complete.click();
  await page.waitForTimeout(3000);
  return longestTask(page);
});

await report('from the tap to the shorter list', async () => {
  await page.locator('task-list-modal task').first().getByRole('button').click();
  await page.getByRole('button', { name: 'Complete', exact: true }).waitFor();
  await page.waitForTimeout(1500);
  const time = await page.evaluate(timeCompletion);
  await page.waitForTimeout(1500);
  return time;
});

/**
 * The script is bundled in memory, as a function that calls itself, so it can be added to the page
 * without a file or a module loader.
 */
const { outputFiles } = await build({
  entryPoints: ['e2e/bench-matching.ts'],
  bundle: true,
  format: 'iife',
  write: false,
  tsconfig: 'tsconfig.json',
});
await page.addScriptTag({ content: outputFiles[0].text });
await report('finding the known people among 1,000 of the phone’s contacts', async () =>
  page.evaluate(count => (window as unknown as Matching).timeMatching(count, 1000), CONTACTS),
);

await marlo.close();
await closeBrowser();

interface Matching {
  timeMatching(known: number, imported: number): Promise<number>;
}

/** Completes the open task; runs in the page. */
function timeCompletion(): Promise<number> {
  // Playwright sends this function to the page as text, so it can use nothing from the module
  // around it.
  const list = document.querySelector('task-list-modal')!;
  const button = [...document.querySelectorAll<HTMLElement>('task-actions-modal marlo-button-new')].find(
    ({ innerText }) => innerText.includes('Complete'),
  )!;
  const count = () => list.querySelectorAll('task').length;
  const before = count();
  return new Promise(resolve => {
    const start = performance.now();
    // The observer is in place before the click, so a quick change isn't missed. Changes that
    // leave the number of tasks as it was are passed over.
    new MutationObserver((_, observer) => {
      if (count() < before) {
        observer.disconnect();
        resolve(performance.now() - start);
      }
    }).observe(list, { childList: true, subtree: true });
    // The click goes to the button inside the component, or to the component itself if it has
    // none.
    (button.querySelector('button') ?? button).click();
  });
}

async function report(name: string, measure: () => Promise<number>): Promise<void> {
  const times: number[] = [];
  for (let run = 0; run < RUNS; run++) {
    times.push(await measure());
  }
  // The fastest run is the one least disturbed by other work: 812.4, 790.6 and 845.1 print as 791.
  console.log(
    `${Math.round(Math.min(...times))
      .toString()
      .padStart(6)} ms  ${name}`,
  );
}

function forgetLongTasks(target: Page): Promise<void> {
  return target.evaluate(() => {
    // The array is emptied in place because the observer keeps pushing to this very one; a new
    // array would stay empty.
    (window as unknown as { longTasks: number[] }).longTasks.length = 0;
  });
}

/** Blocks under 50 ms are not reported by the browser, and count as none. */
function longestTask(target: Page): Promise<number> {
  // The 0 covers an empty list, for which Math.max alone would give -Infinity.
  return target.evaluate(() => Math.max(0, ...(window as unknown as { longTasks: number[] }).longTasks));
}
