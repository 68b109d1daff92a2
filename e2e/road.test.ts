/*
 * Drives one browser through a user's day, from sign-in to sign-out, on a page that all the tests
 * share. It is started once, in `before`, so each test goes on from what the one before has left:
 * the task completed in the second is the "1 of 26 done" that the third expects after its reload,
 * and the sign-out finds the back end already stopped. The order of the tests therefore matters,
 * and only the first can run by itself.
 */
import assert from 'node:assert/strict';
import { after, before, describe, it } from 'node:test';
import { storedState } from './stored-state.ts';
import { Marlo, closeBrowser, startMarlo } from './support.ts';

/** In a browser, the state is saved from this long after the start on. */
const SAVING_STARTS_MS = 21_000;

describe('a day with Marlo', () => {
  let marlo: Marlo;

  before(async () => {
    marlo = await startMarlo();
  });

  after(async () => {
    await marlo.close();
    await closeBrowser();
  });

  it('begins with the firm’s own sign-in and shows the day', async () => {
    const { page } = marlo;
    await marlo.signIn('Maya');
    await page.getByRole('button', { name: /Reach-outs/ }).waitFor();
    await page.getByText('0 of 26 done').waitFor();
    assert.equal(new URL(page.url()).pathname, '/app/daily');
  });

  it('takes a completed task off the list with a single PATCH', async () => {
    const { page, app } = marlo;
    await page.getByRole('button', { name: /Reach-outs/ }).click();
    const rows = page.locator('task-list-modal task');
    await rows.first().waitFor();
    // `count()` doesn't wait, so it comes after the first row has shown.
    const before = await rows.count();
    // Empties the record of requests, so that the check below sees just what the completion sends.
    await app.inject({ method: 'DELETE', url: '/__control/calls' });

    await rows.first().getByRole('button').click();
    // the second click of a hasty finger must not undo the first
    await page.getByRole('button', { name: 'Complete', exact: true }).dblclick();
    await page.locator('marlo-complete-task-modal').getByRole('button', { name: 'Close' }).click();
    await page.getByRole('button', { name: 'Completed 1' }).waitFor();
    assert.equal(await rows.count(), before - 1);
    // who can't see the list goes on at the next task
    await rows.first().locator('button:focus').waitFor();
    await page.locator('task-list-modal').getByRole('button', { name: 'Close' }).click();
    await page.getByText('1 of 26 done').waitFor();

    const calls = (await app.inject('/__control/calls')).json<{ method: string; body: { completed: boolean } }[]>();
    // GETs may come at any time and don't count. A PATCH for the second click, or one that sends
    // `completed: false`, would make the lists differ.
    assert.deepEqual(
      calls.filter(({ method }) => method !== 'GET').map(({ method, body }) => [method, body.completed]),
      [['PATCH', true]],
    );
  });

  it('is there again at once after a reload, also without the back end', async () => {
    const { page } = marlo;
    await page.evaluate(() => navigator.serviceWorker.ready);
    // The reload can only show what has been saved by now, since the back end is gone by then.
    await page.waitForTimeout(SAVING_STARTS_MS);
    await marlo.stopBackEnd();
    await page.reload();
    await page.getByText('1 of 26 done').waitFor();
  });

  it('leaves nothing of the user behind after signing out but the number by which others’ links ask first', async () => {
    const { page } = marlo;
    await page.getByRole('tab', { name: 'More' }).click();
    await page.getByRole('button', { name: 'Sign out' }).click();
    await page.getByRole('button', { name: 'Sign in with your account' }).waitFor();
    assert.deepEqual(await page.evaluate(() => Object.entries(localStorage)), [['marlo_last_owner', '1']]);
    const stored = await storedState(page);
    // Empty lists may stay: `"ids":[]` passes, while `"ids":[4` fails.
    assert.doesNotMatch(stored, /"user"|"ids":\s*\[[^\]]/);
    assert.deepEqual(marlo.errors, []);
  });
});
