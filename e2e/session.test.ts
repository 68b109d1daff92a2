import assert from 'node:assert/strict';
import { after, afterEach, beforeEach, describe, it } from 'node:test';
import { createToken } from '../back-end/tokens.ts';
import { Marlo, closeBrowser, startMarlo } from './support.ts';

const MAYA = 1;
const OWEN = 2;

describe('a session', () => {
  let marlo: Marlo;

  beforeEach(async () => {
    marlo = await startMarlo();
  });

  afterEach(() => marlo.close());
  after(closeBrowser);

  const pathname = () => new URL(marlo.page.url()).pathname;
  const openLink = (jwt: string) => marlo.page.goto(`${marlo.url}/app/daily?jwt=${jwt}&from=mail`);

  it('outlives the closed app, also without a network', async () => {
    const { context, page } = marlo;
    await marlo.signIn('Maya');
    await page.getByRole('button', { name: /Reach-outs/ }).waitFor();
    await page.evaluate(untilAppIsCached);
    // phones send this as the app goes to the background, which is when the state is saved
    await page.evaluate(() => document.dispatchEvent(new Event('pause')));
    await page.waitForTimeout(1000);
    await page.close();
    await marlo.stopBackEnd();

    const reopened = await context.newPage();
    await reopened.goto(marlo.url);
    await reopened.getByRole('button', { name: /Reach-outs/ }).click();
    await reopened.locator('task-list-modal task').first().waitFor();
  });

  it('begins with a link that brings a token, which leaves the address', async () => {
    await openLink(createToken(MAYA));
    await marlo.page.getByRole('button', { name: /Reach-outs/ }).waitFor();
    assert.match(marlo.page.url(), /\/app\/daily\?from=mail$/);
  });

  it('with another user’s link shows nothing of the one before', async () => {
    const { accounts, page } = marlo;
    const { contacts } = accounts.get(MAYA)!;
    contacts.list().forEach(({ id }) => contacts.change(id, { last_name: 'Of-Maya' }));
    const reachOuts = page.getByRole('button', { name: /Reach-outs/ });
    const names = page.locator('task-list-modal').getByText('Of-Maya');

    await marlo.signIn('Maya');
    await reachOuts.click();
    await names.first().waitFor();
    await page.evaluate(() => document.dispatchEvent(new Event('pause')));
    await page.waitForTimeout(500);

    await openLink(createToken(OWEN));
    await reachOuts.click();
    await page.locator('task-list-modal task').first().waitFor();
    assert.equal(await names.count(), 0);

    // the app may be closed before anything else is saved
    await page.reload();
    await reachOuts.click();
    await page.locator('task-list-modal task').first().waitFor();
    assert.equal(await names.count(), 0);
  });

  it('passes to the user whom a link signs in while the app is open', async () => {
    const { page } = marlo;
    await marlo.signIn('Maya');
    await page.getByRole('button', { name: /Upcoming subscriptions/ }).waitFor();
    await page.evaluate(
      address => {
        // phones lead to such links without a new start
        history.pushState(null, '', address);
        dispatchEvent(new PopStateEvent('popstate'));
      },
      `/login?method=jwt&jwt=${createToken(OWEN)}`,
    );
    await page.getByRole('button', { name: /Upcoming orders/ }).click();
    await page.waitForTimeout(1500);
    const calls = (await marlo.app.inject('/__control/calls')).json<{ url: string }[]>();
    assert.ok(calls.some(({ url }) => url.startsWith(`/api/v1/${OWEN}/contact-notes`)));
  });

  it('with an expired link ends at the sign-in, and goes on from there', async () => {
    const { page } = marlo;
    await openLink(createToken(MAYA, -60));
    await page.getByRole('button', { name: 'Sign in with your account' }).click();
    await page.getByText('Maya').click();
    await page.getByRole('button', { name: /Reach-outs/ }).waitFor();
    assert.equal(pathname(), '/app/daily');
    await page.waitForTimeout(1000);
    assert.match(page.url(), /\/app\/daily\?from=mail$/);
  });

  it('ends with an expired link, which takes the place of a token that was good', async () => {
    const { page } = marlo;
    await marlo.signIn('Maya');
    await page.getByRole('button', { name: /Reach-outs/ }).waitFor();
    await page.evaluate(() => document.dispatchEvent(new Event('pause')));
    await page.waitForTimeout(500);
    await openLink(createToken(MAYA, -60));
    await page.getByRole('button', { name: 'Sign in with your account' }).waitFor();
    await page.waitForTimeout(1500);
    assert.equal(pathname(), '/login');
    assert.deepEqual(await page.evaluate(() => Object.keys(localStorage)), []);
  });
});

/** The service worker goes on fetching the app's files after it has started. */
async function untilAppIsCached(): Promise<void> {
  await navigator.serviceWorker.ready;
  const countFiles = async () => {
    const names = await caches.keys();
    const files = await Promise.all(names.map(async name => (await caches.open(name)).keys()));
    return files.flat().length;
  };
  let count = 0;
  let before: number;
  do {
    before = count;
    await new Promise(resolve => setTimeout(resolve, 1500));
    count = await countFiles();
  } while (!count || count > before);
}
