import type { Page } from 'playwright-core';
import { closeBrowser, startMarlo } from './support.ts';

const CONTACTS = 5000;
const SLOWER = 4;
const RUNS = 3;

const marlo = await startMarlo({ contacts: CONTACTS });
const { page } = marlo;
const devTools = await marlo.context.newCDPSession(page);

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

await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
console.log(`\n${CONTACTS} contacts, Chromium slowed ${SLOWER} times, the best of ${RUNS} runs\n`);

await report('start of a stored account to the first task row', async () => {
  await page.reload({ waitUntil: 'commit' });
  await firstRow.waitFor({ timeout: 60_000 });
  return page.evaluate(() => performance.now());
});

// let the refresh that follows a start pass, and the saving begin
await page.waitForTimeout(30_000);

await firstRow.click();
await page.locator('task-list-modal task').first().waitFor();
await report('completing a task, its save included: longest block of the page', async () => {
  await page.locator('task-list-modal task').first().getByRole('button').click();
  const complete = page.getByRole('button', { name: 'Complete', exact: true });
  await complete.waitFor();
  await page.waitForTimeout(1500);
  await forgetLongTasks(page);
  await complete.click();
  await page.waitForTimeout(3000);
  return longestTask(page);
});

await marlo.close();
await closeBrowser();

async function report(name: string, measure: () => Promise<number>): Promise<void> {
  const times: number[] = [];
  for (let run = 0; run < RUNS; run++) {
    times.push(await measure());
  }
  console.log(
    `${Math.round(Math.min(...times))
      .toString()
      .padStart(6)} ms  ${name}`,
  );
}

function forgetLongTasks(target: Page): Promise<void> {
  return target.evaluate(() => {
    (window as unknown as { longTasks: number[] }).longTasks.length = 0;
  });
}

/** Blocks under 50 ms are not reported by the browser, and count as none. */
function longestTask(target: Page): Promise<number> {
  return target.evaluate(() => Math.max(0, ...(window as unknown as { longTasks: number[] }).longTasks));
}
