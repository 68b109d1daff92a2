/*
 * Runs the chosen lines of the bench and prints the median and the worst time of each, or the text
 * of a count. Lines are grouped by the size of their account, and a group shares one started app
 * and its data, so what a line changes there remains for the lines after it. `returnToDay` brings
 * the page back to the daily list before each line.
 */
import { Marlo, closeBrowser, startMarlo } from '../../support.ts';
import { readTable } from '../../tables.ts';
import { Count, Line, SHORTEST_BLOCK_MS, calm, closeModals, rest } from './measure.ts';

const CONTACTS = 5000;
const SLOWER = 4;
const RUNS = 5;

const lines = await readTable<Line | Count>('bench', process.argv.slice(2));
const sizeOf = (line: Line | Count) => line.contacts ?? CONTACTS;

console.log(`\nChromium slowed ${SLOWER} times, ${RUNS} runs`);
for (const contacts of new Set(lines.map(sizeOf))) {
  console.log(`\n${'median'.padStart(12)}${'worst'.padStart(12)}  with ${contacts} contacts`);
  const marlo = await startStoredAccount(contacts);
  for (const line of lines.filter(other => sizeOf(other) === contacts)) {
    try {
      await returnToDay(marlo);
      await line.prepare?.(marlo);
      // A count fills the two columns of 12 characters with spaces and has no runs to repeat.
      if ('count' in line) {
        console.log(`${' '.repeat(24)}  ${line.id}: ${line.title}: ${await line.count(marlo)}`);
        continue;
      }
      const times = (await measure(marlo, line)).sort((a, b) => a - b);
      // With five sorted runs these are the third and the last: 90, 100, 110, 120 and 300 give 110
      // and 300.
      console.log(`${figure(times[Math.floor(RUNS / 2)])}${figure(times[RUNS - 1])}  ${line.id}: ${line.title}`);
    } catch (error) {
      console.error(`${line.id} could not be measured: ${error}`);
      // Sets the code without leaving, so that the other lines still run and the browser is
      // closed.
      process.exitCode = 1;
    }
  }
  await marlo.close();
}
await closeBrowser();

async function startStoredAccount(contacts: number): Promise<Marlo> {
  const marlo = await startMarlo({ contacts });
  const { page, context } = marlo;
  page.setDefaultTimeout(60_000);
  // a listening debugger makes each line cost the page milliseconds, which no user pays
  await context.addInitScript(() => (console.log = () => undefined));
  await marlo.open('/app/daily');
  await returnToDay(marlo);
  await page.evaluate(() => navigator.serviceWorker.ready);
  const devTools = await context.newCDPSession(page);
  // Slowed only now, so that the first start and the storing of the account run at full speed. The
  // setting belongs to this session, which is left attached for that reason.
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
  return marlo;
}

async function returnToDay({ page, url }: Marlo): Promise<void> {
  // the line before may have a modal on its way
  await rest(page);
  await closeModals(page);
  if (new URL(page.url()).pathname !== '/app/daily') {
    await page.goto(`${url}/app/daily`);
  }
  await page.locator('task-type-list').waitFor();
  // Passes at once on a page that has been open long enough; after a `goto` the page's clock
  // starts again, and so does the wait.
  await calm(page);
}

async function measure(marlo: Marlo, line: Line): Promise<number[]> {
  const times: number[] = [];
  for (let run = 0; run < RUNS; run++) {
    await rest(marlo.page);
    times.push(await line.measure(marlo));
  }
  return times;
}

/** A block that the browser hasn't reported was shorter than it can tell. */
function figure(time: number): string {
  return (time ? `${Math.round(time)} ms` : `under ${SHORTEST_BLOCK_MS}`).padStart(12);
}
