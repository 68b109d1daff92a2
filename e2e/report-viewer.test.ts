/*
 * Drives the report viewer in a browser through Playwright and checks it by what is on the screen
 * and by the row requests it sends. A test calls start, which begins recording those requests,
 * then usually open, which follows a link to one report; the small helpers then work the viewer's
 * buttons, selects and filters. Routes that fake, hold or fail an answer have to be in place
 * before the action that sends the request. Expected queries are compared whole, so an extra or
 * missing parameter fails a test too.
 */
import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { TestContext, after, describe, it } from 'node:test';
import { parse } from 'csv-parse/sync';
import type { Page, Route } from 'playwright-core';
import { readSheet } from 'read-excel-file/node';
import { startOnPhone } from './phone.ts';
import { ODD_NUMBER, serveOrderRows } from './report-rows.ts';
import { Marlo, MarloOptions, closeBrowser, eventually, startMarlo } from './support.ts';
import { failing } from './tour/runner/stop.ts';

const LINK = '/app/reporting/report';
/**
 * A cell with content, so waiting for one means that row data has been drawn and not just an empty
 * grid.
 */
const CELL = '.ag-row .ag-cell:not(:empty)';
/**
 * Requests that a service worker makes can escape Playwright's routes, so workers are blocked. The
 * clipboard permissions let a test read back the link it has copied.
 */
const OPTIONS: MarloOptions = {
  browser: { serviceWorkers: 'block', permissions: ['clipboard-read', 'clipboard-write'] },
};

after(closeBrowser);

/**
 * Each call has a list of its own, so a test may start twice and compare the two. The result holds
 * the fields of marlo for direct use and marlo itself for the helpers that take it whole.
 */
async function start(test: TestContext) {
  const marlo = await startMarlo(OPTIONS);
  test.after(() => marlo.close());
  /** The queries of the requests for rows. */
  const asked: Record<string, string>[] = [];
  // Listens before a report is opened, so the first request is recorded too. Asking for the page
  // parameter leaves out report requests that don't page, such as the earnings statement's. Values
  // stay strings: page 1 is '1'.
  marlo.page.on('request', request => {
    const { pathname, searchParams } = new URL(request.url());
    if (pathname.includes('/reports/') && searchParams.has('page')) {
      asked.push(Object.fromEntries(searchParams));
    }
  });
  return { ...marlo, marlo, asked };
}

const viewer = (page: Page) => page.locator('reporting-modal');
/**
 * The name matches as a part and in any case, as is usual for Playwright's roles.
 */
const tap = (page: Page, name: string) => viewer(page).getByRole('button', { name }).click();
/**
 * Matches '1 row' as well as '250 rows', so waiting for it means the count has arrived.
 */
const rowCount = (page: Page) =>
  viewer(page)
    .getByRole('status')
    .getByText(/\d rows?/);
/**
 * An axis left out of the options stays where it is. The function runs in the page and can't see
 * variables here, so the options are passed as an argument.
 */
const scroll = (page: Page, to: ScrollToOptions) =>
  page.locator('.ag-grid-viewport').evaluate((rows, to) => rows.scrollTo(to), to);

/**
 * The destructured open hides this function's own name, so the call inside goes to Marlo's open
 * and doesn't recurse.
 */
async function open({ open, page }: Marlo, path: string): Promise<void> {
  await open(path);
  // the link's page hands over to the more tab once the modal has moved in
  await page.waitForURL('**/app/more');
}

async function choose(page: Page, label: string, choice: string): Promise<void> {
  await viewer(page).locator('ion-select', { hasText: label }).first().click();
  const sheet = page.locator('ion-action-sheet');
  await sheet.getByText(choice, { exact: true }).click();
  // Until the sheet is gone it may lie over the viewer and take the next click.
  await sheet.waitFor({ state: 'detached' });
}

async function addFilter(page: Page, name: string): Promise<void> {
  await choose(page, 'Filter by', name);
  await tap(page, 'Add filter');
  await page.getByRole('group', { name }).waitFor();
}

/** As yyyymm. */
const monthOf = (date: Date) => `${date.getFullYear()}${String(date.getMonth() + 1).padStart(2, '0')}`;

describe('the reports', () => {
  it('each open from the selector, which also leads to the earnings statement', async test => {
    const { marlo, page, context, errors } = await start(test);
    await page.emulateMedia({ reducedMotion: 'reduce' });
    await marlo.open('/app/more');
    await page.getByRole('button', { name: 'Reports' }).click();
    const selector = page.locator('report-selector-modal');
    await selector.getByText('Programmes').waitFor();

    // A route that is kept and not answered leaves its request pending, which holds the row in its
    // busy state for as long as the test needs.
    const held: Route[] = [];
    await context.route('**/reports/earnings-statement', route => void held.push(route));
    await selector.getByText('Earnings statement').click();
    await selector.locator('[aria-busy=true]').click();
    await eventually(() => held.length, 1);
    // The wait for the new page starts before the request is let go, or the page could open
    // unnoticed.
    const [statement] = await Promise.all([context.waitForEvent('page'), held[0].continue()]);
    await statement.getByText('Commission').waitFor();
    // Still one request, so the click on the busy row sent no second one. A null opener means the
    // statement's page has no hold on the app's window.
    assert.deepEqual([held.length, await statement.evaluate('opener')], [1, null]);
    await statement.close();

    // The first row is dropped, so 23 cards means 24 rows in the selector.
    const [, ...cards] = await selector.locator('.list-row').all();
    assert.equal(cards.length, 23);
    for (const card of cards) {
      await card.click();
      await rowCount(page).waitFor();
      await page
        .locator('ion-modal:has(reporting-modal)')
        .evaluate((modal: HTMLElement & { dismiss(): unknown }) => modal.dismiss());
      // With the old viewer still attached, the next card's count could be read from it, or the
      // locator could match two viewers and fail.
      await viewer(page).waitFor({ state: 'detached' });
    }
    assert.deepEqual(errors, []);
  });

  it('are filtered, shared as a link, and open next month as they were left', async test => {
    const { marlo, page, asked, errors } = await start(test);
    await open(marlo, `${LINK}?id=enrolled-retail-orders&view=garbled`);
    await rowCount(page).waitFor();
    const plain = { page: '1', page_size: '100', ordering: '-order_date' };
    // A view that can't be read leaves the report at its defaults. Comparing the whole list also
    // shows that one request was enough.
    assert.deepEqual(asked, [{ ...plain, period: monthOf(new Date()) }]);

    await tap(page, 'Report settings');
    await viewer(page).getByRole('checkbox', { name: 'Order type' }).click();
    // Two of the nine columns are now hidden, and Order type is one of them, as the header checks
    // further down confirm.
    await viewer(page).getByText('7 of 9 shown').waitFor();
    await addFilter(page, 'Status');
    await choose(page, 'Show only', 'Shipped');
    await addFilter(page, 'Last name');
    await page.getByLabel('Contains').fill('a');
    // an iPhone's tap on a button leaves the focus in the field
    await viewer(page)
      .getByRole('button', { name: 'Status', exact: true })
      .evaluate((tab: HTMLElement) => tab.click());
    await addFilter(page, 'Order date');
    // A filter on the order date takes the place of the period, so a query has one or the other.
    await viewer(page).getByText('No period applies').waitFor();
    await page.getByLabel('Up to').click();
    await page.locator('input-datepicker input').click();
    await page.locator('.ngb-dp-today').click();
    await addFilter(page, 'QV');
    await page.locator('.editor .field__control').fill('0');
    await tap(page, 'Show report');
    await rowCount(page).waitFor();
    // A bound of 0 is a real value and has to reach the query, not be dropped as if the field were
    // empty.
    assert.match(JSON.stringify(asked.at(-1)), /"qv__gte":"0"/);
    await tap(page, 'Report settings');
    await page.locator('.editor .field__control').fill('40');
    // The 40 has been typed but not yet shown as a report, so the link has to take it from the
    // editor. The second page at the end of the test checks that it did.
    await tap(page, 'Copy a link');
    await page.getByText('Link copied').waitFor();
    const link = await page.evaluate(() => navigator.clipboard.readText());
    // Removed after copying, so the two part ways: this viewer returns to a period, while the link
    // keeps the date filter.
    await tap(page, 'Remove the filter “Order date”');
    await tap(page, 'Show report');
    await rowCount(page).waitFor();
    const filters = { last_name__icontains: 'a', status__icontains: 'shipped', qv__gte: '40' };
    assert.deepEqual(asked.at(-1), { ...plain, ...filters, period: monthOf(new Date()) });
    await tap(page, 'Close');
    await viewer(page).waitFor({ state: 'detached' });

    const today = new Date();
    // Day 1 avoids a skipped month, as 31 January plus one month would land in March. Month 12
    // rolls over, so December 2026 gives 1 January 2027. Noon keeps clear of the change of day.
    const nextMonth = new Date(today.getFullYear(), today.getMonth() + 1, 1, 12);
    await page.clock.setSystemTime(nextMonth);
    await page.getByRole('button', { name: 'Reports' }).click();
    await page
      .locator('report-selector-modal .list-row', { hasText: /retail/i })
      .first()
      .click();
    await page.getByText('Nothing to show').waitFor();
    // The filters are kept, but the period is worked out anew from the clock and not stored as the
    // old month.
    assert.deepEqual(asked.at(-1), { ...plain, ...filters, period: monthOf(nextMonth) });
    assert.equal(await page.getByRole('columnheader', { name: 'Order type' }).count(), 0);
    assert.deepEqual(errors, []);

    const other = await start(test);
    // Just the query of the copied link is used, so the host it names doesn't matter.
    await open(other.marlo, LINK + new URL(link).search);
    await other.page.locator(CELL).first().waitFor();
    // The Swedish format gives the local date as yyyy-mm-dd, like 2026-03-09; an ISO string would
    // be in UTC and could be a day off. No period is sent beside it.
    assert.deepEqual(other.asked, [{ ...plain, ...filters, order_date__lte: today.toLocaleDateString('sv') }]);
    assert.equal(await other.page.getByRole('columnheader', { name: 'Order type' }).count(), 0);
  });

  it('are sorted, paged to the end past a failure, and keep the names in sight', async test => {
    const { marlo, page, context, asked, errors } = await start(test);
    // At 100 to a page, 250 rows make pages of 100, 100 and 50, and the third has no next.
    await serveOrderRows(context, 'personal-retail-orders', () => 250);
    await open(marlo, `${LINK}?id=personal_retail_orders`);
    await viewer(page).getByText('250 rows').waitFor();

    await page.waitForFunction(() => {
      // sized to its content, also if the rows came before the modal showed
      const width = document.querySelector<HTMLElement>('.ag-header-cell[col-id=first_name]')!.offsetWidth;
      return width > 100 && width < 200;
    });

    await page.getByRole('columnheader', { name: 'Name' }).click();
    await eventually(() => asked.at(-1)?.['ordering'], 'first_name');
    await tap(page, 'Report settings');
    await tap(page, 'Show report');
    await page.locator('[aria-sort=ascending]', { hasText: 'Name' }).waitFor();
    // One request for the opening, one for the click on the header and one for Show report. The
    // last repeats first_name, so a visit to the settings keeps the sort.
    await eventually(() => asked.map(({ ordering }) => ordering), ['-order_date', 'first_name', 'first_name']);
    await page.getByText('View order').first().click();
    await page.locator('full-order-details').getByText('Ida Berg').first().waitFor();
    await page.locator('modal-layout:has(full-order-details)').getByRole('button', { name: 'Close' }).click();
    await page.locator('full-order-details').waitFor({ state: 'detached' });

    // The newest matching route answers first, so this one goes before the served rows. It fails
    // once and then steps aside, which lets the retry through.
    await context.route(/page=2&/, route => route.fulfill({ status: 500, json: {} }), { times: 1 });
    await scroll(page, { top: 99_999 });
    await tap(page, 'Try again');
    // Each new page makes the grid longer, so every poll scrolls down again before looking. Row
    // indexes start at 0, which makes 249 the last of 250.
    await page.waitForFunction(
      cell => (document.querySelector('.ag-grid-viewport')!.scrollBy(0, 99_999), document.querySelector(cell)),
      '[row-index="249"] person-cell',
      { polling: 100 },
    );
    // Page 1 was asked for several times and page 2 again after its failure. The set drops the
    // repeats and keeps the order of first requests, and there is no page 4.
    assert.deepEqual([...new Set(asked.map(query => query['page']))], ['1', '2', '3']);

    const nameWidth = (pinned: string, width: number) =>
      page.waitForFunction(([header, width]) => document.querySelector<HTMLElement>(header)?.offsetWidth === width, [
        `${pinned} .ag-header-cell[col-id=first_name]`,
        width,
      ] as const);
    // One pixel decides: at 81 the names are pinned in a column 65 wide, at 80 they scroll with
    // the rest at 220.
    await scroll(page, { left: 81 });
    await nameWidth('.ag-grid-pinned-left-cells', 65);
    await scroll(page, { left: 80 });
    await nameWidth('.ag-grid-scrolling-cells', 220);
    assert.deepEqual(errors, []);
  });

  it('show no error of rows that have made way for others', async test => {
    const { marlo, page, context, errors } = await start(test);
    await serveOrderRows(context, 'personal-retail-orders', () => 3);
    const held: Route[] = [];
    // Holds just the default order's request; the sorts below use another ordering and fall
    // through to the served rows.
    await context.route(/ordering=-order_date/, route => void held.push(route));
    await open(marlo, `${LINK}?id=personal_retail_orders`);
    await eventually(() => held.length, 1);
    for (const sort of ['ascending', 'descending']) {
      await page.getByRole('columnheader', { name: 'SV' }).click();
      await page.locator(`[aria-sort=${sort}]`).waitFor();
    }
    await viewer(page).getByText('3 rows').waitFor();
    // The page may have cancelled the request when the sort changed, and answering it then can
    // reject, so the rejection is ignored.
    await held[0].fulfill({ status: 400, json: {} }).catch(() => {});
    assert.equal(await viewer(page).getByRole('alert').count(), 0);
    assert.deepEqual(errors, []);
  });

  it("lead to a person's profile, and recover from a first answer that fails", async test => {
    const { marlo, page } = await start(test);
    // Set before opening so that the very first answer fails; with times at 1, Try again gets the
    // real rows.
    await failing('reports/customers', { status: 500, times: 1 })(marlo);
    await open(marlo, `${LINK}?id=customers`);
    await tap(page, 'Try again');
    await tap(page, 'Amara Abbott');
    await page.locator('.profile-modal').getByText('Amara Abbott').first().waitFor();
  });
});

describe('an export', () => {
  const HEADER = ['SV', 'Order number', 'Order date', 'Order type', 'Status', 'Total'];

  // Needs the report settings open. The save button is sought on the whole page because it isn't
  // part of the viewer.
  async function exportReport(page: Page): Promise<void> {
    await tap(page, 'Export this report');
    await page.getByRole('button', { name: 'Save as a spreadsheet' }).click();
  }

  it('is a workbook up to 1,000 rows, and text beyond', async test => {
    const { marlo, page, context, errors } = await start(test);
    // The route reads this variable at each request, so a new value counts from the next export
    // without another route.
    let count = 1000;
    await serveOrderRows(context, 'personal-orders', () => count);
    await open(marlo, `${LINK}?id=personal_orders`);
    await tap(page, 'Report settings');
    const download = async (name: RegExp) => {
      const [file] = await Promise.all([page.waitForEvent('download'), exportReport(page)]);
      assert.match(file.suggestedFilename(), name);
      // Scoped to the export's modal, as the viewer has a Close button too. It must be gone before
      // the next export opens one.
      await page.locator('export-report-modal').getByRole('button', { name: 'Close' }).click();
      await page.locator('export-report-modal').waitFor({ state: 'detached' });
      return readFileSync(await file.path());
    };

    const sheet = await readSheet(await download(/^report-personal_orders-\d{13}\.xlsx$/), 'Sheet1');
    count = 1001;
    const text: string[][] = parse(await download(/^report-personal_orders-\d{13}\.csv$/));

    const facts = ['Mar 09, 2026', 'Retail order', 'Shipped'];
    const last = ['999', 999, ...facts, '999.50'];
    // The header is at index 0, so row 1,000 is at index 1000 and the slice shows that nothing
    // follows. The quotes, comma, line break and Japanese characters of the first order number
    // must survive.
    assert.deepEqual([sheet[0], sheet[1], sheet.slice(1000)], [HEADER, ['0', ODD_NUMBER, ...facts, '0.50'], [last]]);
    const first = ['0', ODD_NUMBER, ...facts, '0.50'];
    // In text every value is a string, so the last order number is '1000' here but a number, 999,
    // in the workbook.
    assert.deepEqual([text[0], text[1], text.slice(1001)], [HEADER, first, [['1000', '1000', ...facts, '1000.50']]]);
    assert.deepEqual(errors, []);
  });

  it('is written and handed to the system on a phone', async test => {
    const phone = await startOnPhone(OPTIONS);
    test.after(() => phone.close());
    await serveOrderRows(phone.context, 'personal-orders', () => 3);
    await open(phone, `${LINK}?id=personal_orders`);
    // Prepared before the export, which needs this answer to learn where the file went.
    await phone.answer('Filesystem.writeFile', { uri: 'file:///cache/report.xlsx' });
    await tap(phone.page, 'Report settings');
    await exportReport(phone.page);
    // Given as a string because shell is a global of the page that TypeScript doesn't know here.
    await phone.page.waitForFunction(`shell.calls.some(({ name }) => name === 'FileOpener.open')`);

    const [{ data }] = (await phone.callsOf('Filesystem.writeFile')) as { data: string }[];
    // Three rows and the header make four.
    assert.equal((await readSheet(Buffer.from(data, 'base64'))).length, 4);
    const [{ filePath }] = (await phone.callsOf('FileOpener.open')) as { filePath: string }[];
    assert.equal(filePath, 'file:///cache/report.xlsx');
  });
});
