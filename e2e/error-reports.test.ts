/*
 * Collects the error reports that the page sends, provokes a refused save and an uncaught error,
 * and searches the reports for a marker name. The cookie and the route have to be set before the
 * page is opened, so that no report is missed.
 */
import assert from 'node:assert/strict';
import { after, afterEach, it } from 'node:test';
import { MAYA, Marlo, closeBrowser, eventually, startMarlo, topModal } from './support.ts';

let marlo: Marlo;

afterEach(() => marlo.close());
after(closeBrowser);

it('an error report holds no name and no answer after a tap on a contact and a refused save', async () => {
  marlo = await startMarlo({ browser: { serviceWorkers: 'block', reducedMotion: 'reduce' } });
  const { context, page, url } = marlo;
  const reports: string[] = [];
  await context.addCookies([{ name: 'marlo_errors', value: '1', url }]);
  await context.route('**/api/1/envelope/**', route => {
    reports.push(route.request().postData() ?? '');
    // Answered on the spot, so no report leaves the test.
    return route.fulfill({ json: {} });
  });
  const { contacts } = marlo.accounts.get(MAYA)!;
  // Every contact gets the marker, so whichever task comes first, its contact bears it; the
  // refusal below repeats it in its answer.
  contacts.list().forEach(({ id }) => contacts.change(id, { last_name: 'Of-Maya' }));
  await marlo.open('/app/daily');
  await page.getByRole('button', { name: /Reach-outs/ }).click();
  const task = page.locator('task-list-modal task').first();
  await marlo.app.inject({
    method: 'POST',
    url: '/__control/next',
    payload: { path: '/tasks/', method: 'PATCH', status: 400, body: { detail: 'Of-Maya is taken.' } },
  });
  await task.getByRole('button').first().click();
  await topModal(page).getByRole('button', { name: 'Complete', exact: true }).click();
  await page.getByText("That didn't work. Please try again.").waitFor();
  await page.evaluate(() => {
    // Thrown from a timer, the error is uncaught in the page. Thrown directly, it would only
    // reject the evaluate call.
    setTimeout(() => {
      throw new Error('Something broke');
    });
  });
  await eventually(() => reports.join().includes('Something broke'), true);
  const all = reports.join('\n');
  // Makes sure that the reports do record requests; without that, finding no name in them would
  // prove little.
  assert.match(all, /"category":"(xhr|fetch)"/);
  assert.doesNotMatch(all, /Of-Maya/);
});
