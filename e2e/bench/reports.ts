/*
 * Times how soon a report's rows appear once its answer is in, and the longest block while a
 * report is exported. Both lines start on the more page and open the report by its name in the
 * selector. The first takes the moment of the answer from the browser's resource timings, so the
 * time that the request takes doesn't count.
 */
import { serveOrderRows } from '../report-rows.ts';
import type { Marlo } from '../support.ts';
import { Line, closeModals, longestBlock, rest } from './runner/measure.ts';

const CELL = '.ag-row person-cell';

async function openReport({ page }: Marlo, name: string): Promise<void> {
  await page.getByRole('button', { name: 'Reports' }).click();
  await page.locator('report-selector-modal').getByText(name, { exact: true }).click();
}

async function toMorePage({ page, url }: Marlo): Promise<void> {
  await page.goto(`${url}/app/more`);
  // the full load behind the stored day
  await page.waitForTimeout(10_000);
}

export default [
  {
    name: 'first-rows',
    title: "from a report's answer to its first rows",
    prepare: toMorePage,
    async measure(marlo) {
      const { page } = marlo;
      // `find` below takes the first matching request, which without this would be that of an
      // earlier run.
      await page.evaluate(() => performance.clearResourceTimings());
      await openReport(marlo, 'Customers');
      // Polled until the value is truthy, which needs both the answer and a cell. Both times count
      // from the page's start: an answer that ended at 12,000 and a cell seen at 12,350 yield 350.
      const time = await page.waitForFunction(cell => {
        const requests = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
        const answer = requests.find(({ name }) => name.includes('/reports/customers'));
        return answer && document.querySelector(cell) && performance.now() - answer.responseEnd;
      }, CELL);
      await rest(page);
      await closeModals(page);
      return (await time.jsonValue()) as number;
    },
  },
  {
    name: 'export-block',
    title: 'exporting 20,000 rows: longest block of the page',
    async prepare(marlo) {
      // Set up before the page loads, and so before any run asks for the report.
      await serveOrderRows(marlo.context, 'personal-orders', () => 20_000);
      await toMorePage(marlo);
    },
    async measure(marlo) {
      const { page } = marlo;
      await openReport(marlo, 'My orders');
      await page.getByRole('button', { name: 'Report settings' }).click();
      await page.getByRole('button', { name: 'Export this report' }).click();
      await rest(page);
      const save = page.getByRole('button', { name: 'Save as a spreadsheet' });
      // The wait for the download starts before the click, so that a quick download isn't missed.
      const run = () => Promise.all([page.waitForEvent('download', { timeout: 120_000 }), save.click()]);
      const time = await longestBlock(page, run, 500);
      await closeModals(page);
      return time;
    },
  },
] satisfies Line[];
