/*
 * Checks whose session the app is in: how it begins, lasts, passes to another user and ends, by
 * links, provider, tabs and reloads. Most tests start as Maya, with her contacts renamed to
 * "Of-Maya", and then search the page and the stored state for that mark to see whether anything
 * of hers is left. Failures of the back end are ordered in advance through its control address,
 * and the calls it has received are read from there. Each test starts its own Marlo, so tokens,
 * storage and orders don't carry over.
 */
import assert from 'node:assert/strict';
import { after, afterEach, beforeEach, describe, it } from 'node:test';
import { Page } from 'playwright-core';
import { createToken } from '../back-end/tokens.ts';
import { storedState } from './stored-state.ts';
import { Marlo, closeBrowser, startMarlo, untilAppIsCached } from './support.ts';
import { goTo, hanging } from './tour/runner/stop.ts';

const MAYA = 1;
const OWEN = 2;

describe('a session', () => {
  let marlo: Marlo;

  // the service worker would fetch the whole app for each test
  beforeEach(async ({ name }) => {
    // The name of a test decides about its service worker. One that has to open the app without a
    // back end needs "without a network" in its name, or there is no cache to open it from.
    marlo = await startMarlo({ browser: { serviceWorkers: name.includes('without a network') ? 'allow' : 'block' } });
  });

  afterEach(() => marlo.close());
  after(closeBrowser);

  const pathname = () => new URL(marlo.page.url()).pathname;
  // `from=mail` stands for what else a link may carry: the token must leave the address, the rest
  // may stay.
  const openLink = (jwt: string) => marlo.page.goto(`${marlo.url}/app/daily?jwt=${jwt}&from=mail`);
  const signInButton = (page: Page) => page.getByRole('button', { name: 'Sign in with your account' });
  const day = (page: Page) => page.getByRole('button', { name: /Reach-outs/ });
  const order = (payload: object) => marlo.app.inject({ method: 'POST', url: '/__control/next', payload });
  // Lets the next `times` requests for the user fail, a single one by default, after which the
  // back end answers again. Must be ordered before the step that sends the request.
  const failUser = (status: number, times = 1) => order({ path: '/auth/user/', status, times });

  const getToken = () => marlo.page.evaluate(() => localStorage.getItem('marlo_token'));

  /** Owen's links ask whoever is signed in. */
  async function agreeToOwen(page = marlo.page): Promise<void> {
    await page.getByRole('heading', { name: 'Continue as Owen Park?' }).waitFor();
    await page.getByRole('button', { name: 'Yes' }).click();
  }

  /** Maya's day is shown and stored; her contacts bear her name. */
  async function startAsMaya(): Promise<void> {
    const { contacts } = marlo.accounts.get(MAYA)!;
    // Done before the link is opened, so that the app loads the changed names.
    contacts.list().forEach(({ id }) => contacts.change(id, { last_name: 'Of-Maya' }));
    await openLink(createToken(MAYA));
    await day(marlo.page).waitFor();
    await marlo.page.evaluate(() => document.dispatchEvent(new Event('pause')));
    // Saving goes on after the event has been dispatched. Tests that look for leftovers need
    // Maya's data to be in the storage first, or they would pass without having shown anything.
    await until(async () => (await storedState(marlo.page)).includes('Of-Maya'));
  }

  async function openTab(address: string): Promise<Page> {
    const tab = await marlo.context.newPage();
    tab.setDefaultTimeout(10_000);
    await tab.goto(marlo.url + address);
    return tab;
  }

  async function assertNothingOfMaya(page: Page): Promise<void> {
    await page.getByRole('button', { name: /Upcoming orders/ }).waitFor();
    await day(page).click();
    await page.locator('task-list-modal task').first().waitFor();
    // Counted only once a task is shown, since an empty or unfinished list would have no "Of-Maya"
    // either. The stored state is polled instead, as it may be replaced later than the page.
    assert.equal(await page.getByText('Of-Maya').count(), 0);
    await until(async () => !(await storedState(page)).includes('Of-Maya'));
  }

  it('outlives the closed app, also without a network', async () => {
    const { context, page } = marlo;
    await marlo.signIn('Maya');
    await page.getByRole('button', { name: /Reach-outs/ }).waitFor();
    await page.evaluate(untilAppIsCached);
    // phones send this as the app goes to the background, which is when the state is saved
    await page.evaluate(() => document.dispatchEvent(new Event('pause')));
    // Gives the save time to finish. The page is closed next, and the new one has nothing but the
    // storage and the cache to start from.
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
    await until(async () => (await storedState(page)).includes('Of-Maya'));

    await openLink(createToken(OWEN));
    await agreeToOwen();
    await reachOuts.click();
    await page.locator('task-list-modal task').first().waitFor();
    // `names` is a locator and searches the page again at each use, so this counts in the list as
    // it is now.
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
    await page.getByRole('button', { name: /Upcoming subscriptions/ }).click();
    await page.locator('task-list-modal').waitFor();
    await page.evaluate(
      address => {
        // phones lead to such links without a new start
        history.pushState(null, '', address);
        // `pushState` by itself raises no event, so the app's router learns of the new address
        // from this one. The page isn't loaded again, and what Maya's session holds in memory is
        // still there when Owen's begins.
        dispatchEvent(new PopStateEvent('popstate'));
      },
      `/login?method=jwt&jwt=${createToken(OWEN)}`,
    );
    // phones refresh the user when a link brings the app to the front
    await page.getByText('Continue as Owen Park?').waitFor();
    // Comes while the question is still open, with Maya's token in use; the refresh must not
    // disturb the answer.
    await page.evaluate(() => document.dispatchEvent(new Event('resume')));
    await agreeToOwen();
    await page.getByRole('button', { name: /Upcoming orders/ }).click();
    // A request under Owen's own number shows that the app now loads as him, not just that it
    // shows his page.
    await until(async () => (await marlo.app.inject('/__control/calls')).body.includes(`/v1/${OWEN}/contact-notes`));
  });

  it('stays with its user, who declines a link for somebody else', async () => {
    const { page, url } = marlo;
    await startAsMaya();
    const token = await getToken();
    for (const link of ['/app/daily?jwt=', '/login?method=jwt&jwt=', '/signup?jwt=']) {
      await page.goto(url + link + createToken(OWEN));
      await page.getByRole('button', { name: 'No, as Maya Lindqvist' }).click();
      await day(page).waitFor();
      // Declining has to leave both as they were: the same token, and an address without the
      // foreign one. The second round thus begins in the same state as the first.
      assert.deepEqual([await getToken(), page.url()], [token, `${url}/app/daily`]);
    }
  });

  it('asks only about the newest of several links', async () => {
    const { page } = marlo;
    const HARUKA = 3;
    const follow = async (name: string, link: string) => {
      // the next one may ask the same
      const question = await page.waitForSelector('confirmation-modal');
      await goTo(link)(marlo);
      // Waits for the very element that asked before. By its heading it couldn't be told from its
      // successor, as the last two links are both Owen's.
      await question.waitForElementState('hidden');
      await page.getByRole('heading', { name: `Continue as ${name}?` }).waitFor();
      // The questions must replace each other and not pile up, or declining the last would uncover
      // an older one.
      await page.waitForFunction(() => document.querySelectorAll('confirmation-modal').length === 1);
    };
    await startAsMaya();
    await openLink(createToken(OWEN));
    await page.getByRole('heading', { name: 'Continue as Owen Park?' }).waitFor();
    await follow('Haruka Mori', `/app/more?jwt=${createToken(HARUKA)}`);
    await follow('Owen Park', `/login?method=jwt&jwt=${createToken(OWEN)}`);
    await follow('Owen Park', `/login?method=jwt&jwt=${createToken(OWEN)}`);
    // Three questions have come after the first link's, yet one "No" has to be enough to get back
    // to the day.
    await page.getByRole('button', { name: 'No, as Maya Lindqvist' }).click();
    await day(page).waitFor();
    await page.locator('confirmation-modal').waitFor({ state: 'detached' });
  });

  it('asks as well where a link has led to the sign-out before', async () => {
    const { page, url } = marlo;
    await startAsMaya();
    // Here a sign-out is only named as the place to return to, and Maya's day must stay. The real
    // sign-out follows, and the link after it has to ask although nobody is signed in.
    await page.goto(`${url}/login?returnUrl=/logout`);
    await day(page).waitFor();
    await page.goto(`${url}/logout`);
    await signInButton(page).waitFor();
    await openLink(createToken(OWEN));
    await page.getByRole('heading', { name: 'Continue as Owen Park?' }).waitFor();
    await page.getByRole('button', { name: 'Cancel' }).click();
    await signInButton(page).waitFor();
    assert.equal(await getToken(), null);
  });

  it("begins with a link to a newcomer's page, too", async () => {
    await marlo.page.goto(`${marlo.url}/agreements?jwt=${createToken(MAYA)}`);
    await day(marlo.page).waitFor();
  });

  it('begins with a link to a page that is gone, and goes on from there', async () => {
    const { page, url } = marlo;
    await page.goto(`${url}/app/prospecting?jwt=${createToken(MAYA)}`);
    await page.getByText("This page doesn't exist").waitFor();
    // The token has gone from the address even though no page answers to it. The session has begun
    // nevertheless, as the way back leads to the day and not to the sign-in.
    assert.equal(page.url(), `${url}/app/prospecting`);
    await page.getByRole('link', { name: 'Back to the start' }).click();
    await day(page).waitFor();
  });

  it('is the user’s own, whatever a link has named as the place to go to after the sign-in', async () => {
    const { page, url } = marlo;
    for (const place of ['/app/daily?jwt=', '/login?method=jwt&jwt=']) {
      // Encoding keeps the inner link's `?` and `&` within `returnUrl`. Otherwise the second place
      // would hand its `jwt` to the sign-in page directly, which is another case.
      await page.goto(`${url}/login?returnUrl=${encodeURIComponent(place + createToken(OWEN))}`);
      await signInButton(page).click();
      await page.getByText('Maya').click();
      await day(page).waitFor();
      assert.equal(await page.getByText('Continue as Owen Park?').count(), 0);
      // Ends the session, so that the second place is also tried from the sign-in.
      await page.goto(`${url}/logout`);
      await signInButton(page).waitFor();
    }
  });

  it('does not begin with a signed answer of a provider whose page was not opened from here', async () => {
    const { page, url } = marlo;
    await page.goto(`${url}/__provider/gigya`);
    await signInButton(page).waitFor();
    await page.goto(`${url}/oauth2/gigya/login/mobile`);
    await page.getByText('Owen').click();
    await page.getByRole('button', { name: 'Back' }).click();
    await signInButton(page).waitFor();
    // The sign-in button alone could be showing while a token is already stored, so the storage is
    // asked as well.
    assert.equal(await getToken(), null);
  });

  it('with an expired link ends at the sign-in, and goes on from there', async () => {
    const { page } = marlo;
    await openLink(createToken(MAYA, -60));
    await page.getByRole('button', { name: 'Sign in with your account' }).click();
    await page.getByText('Maya').click();
    await page.getByRole('button', { name: /Reach-outs/ }).waitFor();
    assert.equal(pathname(), '/app/daily');
    // The address is read again a second later, so that a late navigation which brings the token
    // back is noticed.
    await page.waitForTimeout(1000);
    assert.match(page.url(), /\/app\/daily\?from=mail$/);
  });

  it('outlives an expired link, and says what is wrong with it', async () => {
    await startAsMaya();
    await openLink(createToken(MAYA, -60));
    await marlo.page.getByText('This sign-in link is no longer valid.').waitFor();
    await day(marlo.page).waitFor();
  });

  // These tokens are made once, while the tests are being declared. The first has run out a minute
  // before that; the second has a valid content, but the added `x` spoils its signature.
  for (const [kind, jwt] of [
    ['an expired', createToken(MAYA, -60)],
    ['a forged', `${createToken(MAYA)}x`],
  ]) {
    it(`does not begin with ${kind} token at the sign-in page, which says so`, async () => {
      const { page, url } = marlo;
      await page.goto(`${url}/login?method=jwt&jwt=${jwt}`);
      await page.getByText('This sign-in link is no longer valid.').waitFor();
      await signInButton(page).waitFor();
      assert.equal(page.url(), `${url}/login`);
    });
  }

  it('passes to another user in all tabs', async () => {
    await startAsMaya();
    const second = await openTab(`/app/daily?jwt=${createToken(OWEN)}`);
    // The question is answered in the second tab only. The first has to follow without being
    // reloaded, although its memory is still full of Maya's data.
    await agreeToOwen(second);
    await assertNothingOfMaya(second);
    await marlo.page.bringToFront();
    await assertNothingOfMaya(marlo.page);
  });

  it('ends in all tabs, and the next one begins with both open', async () => {
    const { page } = marlo;
    await startAsMaya();
    const second = await openTab('/app/more');
    await second.getByText('Sign out').click();
    await signInButton(second).waitFor();
    // Nothing was pressed in the first tab, which must reach the sign-in by itself.
    await signInButton(page).waitFor();
    assert.doesNotMatch(await storedState(page), /Maya/);

    await signInButton(second).click();
    await second.getByText('Owen').click();
    await assertNothingOfMaya(second);
  });

  it('shows nothing that was stored for somebody else than the token’s owner', async () => {
    await startAsMaya();
    await marlo.page.evaluate(token => {
      localStorage.setItem('marlo_token', token);
      // Token and owner agree with each other here, and only the stored state is still Maya's. The
      // app has to notice that by itself, since no link and no question announces the change.
      localStorage.setItem('marlo_token_owner', '2');
    }, createToken(OWEN));
    await marlo.page.reload();
    await assertNothingOfMaya(marlo.page);
  });

  it('starts over when the back end names another user', async () => {
    await startAsMaya();
    // Maya's last loads would be refused with his token, which ends the session
    await hanging(`/api/v1/${MAYA}/`)(marlo);
    // Only the token is exchanged, while the noted owner remains Maya. `resume` makes the app
    // fetch the user, and the answer names Owen.
    await marlo.page.evaluate(token => {
      localStorage.setItem('marlo_token', token);
      document.dispatchEvent(new Event('resume'));
    }, createToken(OWEN));
    await assertNothingOfMaya(marlo.page);
  });

  it('goes on when the user’s own link is opened without a network', async () => {
    const { context, page, url } = marlo;
    await startAsMaya();
    // Has to be finished before the back end stops, since `goto` loads the whole page again and
    // can then get it from the cache only.
    await page.evaluate(untilAppIsCached);
    await marlo.stopBackEnd();
    await context.setOffline(true);
    for (const link of ['/app/daily?jwt=', '/login?method=jwt&jwt=']) {
      await page.goto(url + link + createToken(MAYA));
      await day(page).click();
      await page.getByText('Of-Maya').first().waitFor();
      assert.equal(page.url(), `${url}/app/daily`);
    }
  });

  it('stays as it is until the user of another’s link could be fetched', async () => {
    const { page } = marlo;
    await startAsMaya();
    const token = await getToken();
    // Only the first fetch of Owen's record fails. Until a later one succeeds, the app shows its
    // loader and must keep Maya's token; the question comes after that.
    await failUser(500);
    await openLink(createToken(OWEN));
    await page.locator('loader').waitFor();
    assert.equal(await getToken(), token);
    await agreeToOwen();
    await assertNothingOfMaya(page);
  });

  it('begins with a token alone, though the back end fails at first', async () => {
    const { page, url } = marlo;
    // `localStorage` belongs to an origin, so a page of the app has to be open before the token
    // can be put there. No owner is stored along with it.
    await page.goto(`${url}/login`);
    await page.evaluate(token => localStorage.setItem('marlo_token', token), createToken(MAYA));
    await failUser(500);
    await page.goto(url);
    // The app tries again by itself after the failure, which may take longer than the usual
    // timeout.
    await day(page).waitFor({ timeout: 60_000 });
  });

  it('begins at the identity provider, though the back end fails at first to name the user', async () => {
    await failUser(500);
    await marlo.signIn('Maya');
    await day(marlo.page).waitFor({ timeout: 60_000 });
  });

  it('ends when the back end refuses the token', async () => {
    await startAsMaya();
    // Unlike the 500 of the tests above, after which the app tries again, a 401 is final: the
    // session ends and what was stored for Maya goes.
    await failUser(401);
    await marlo.page.reload();
    await signInButton(marlo.page).waitFor();
    assert.doesNotMatch(await storedState(marlo.page), /Maya/);
  });

  for (const link of ['/app/daily?jwt=', '/login?method=jwt&jwt=']) {
    it(`leaves nothing of ${link} in the history`, async () => {
      const { context, page, url } = marlo;
      await page.goto(url + link + createToken(MAYA));
      await day(page).waitFor();
      // A page can read only the length of its own history, so the entries are asked from the
      // browser. An address that was left by a push instead of a replacement would still be in
      // there.
      const { entries } = await (await context.newCDPSession(page)).send('Page.getNavigationHistory');
      assert.doesNotMatch(entries.map(entry => entry.url).join(), /jwt/);
    });
  }

  it('tells of a completion that hangs, and opens the task again', async () => {
    const { page } = marlo;
    // Must come before the app is loaded, so that its timers run on the clock that is moved below.
    await page.clock.install();
    await startAsMaya();
    await order({ path: '/tasks', method: 'PATCH', delay: 15_000, status: 500 });
    await day(page).click();
    await page.locator('task-list-modal task').first().getByRole('button').click();
    await page.getByRole('button', { name: 'Complete', exact: true }).click();
    // the next step may already lie over it
    const completed = page.getByRole('button', { name: 'Completed 1', includeHidden: true });
    // The task counts as completed in the list while its request is still hanging; after the
    // failure that has to be taken back.
    await completed.waitFor();
    await page.clock.fastForward(60_000);
    await page.getByText("That didn't work. Please try again.").waitFor();
    await completed.waitFor({ state: 'hidden' });
  });

  it('takes an identity provider’s state once', async () => {
    const { page, url } = marlo;
    // Waiting starts before the sign-in, because the redirect with the code and state passes by
    // during it. It isn't awaited until later.
    const returned = page.waitForRequest(/login\?code=/);
    await marlo.signIn('Maya');
    await day(page).waitFor();
    const state = new URL((await returned).url()).searchParams.get('state');
    // The state is genuine but already used, and the code is made up. Maya's session goes on, and
    // the count below stays at the one callback of her sign-in.
    await page.goto(`${url}/login?code=foreign&state=${state}`);
    await day(page).waitFor();
    const calls = (await marlo.app.inject('/__control/calls')).json<{ url: string }[]>();
    assert.equal(calls.filter(call => call.url.includes('/login/callback')).length, 1);
  });

  it('takes no contacts from a mailbox that only a link has brought', async () => {
    const { page, url } = marlo;
    await startAsMaya();
    // The address looks like a mailbox provider's answer, but no import was started in the app.
    // The code in it must not be passed on, so no call may mention the provider.
    await page.goto(`${url}/app/contacts/email-contacts-importing?code=foreign`);
    await day(page).waitFor();
    const calls = (await marlo.app.inject('/__control/calls')).json<{ url: string }[]>();
    assert.deepEqual(
      calls.filter(call => call.url.includes('nylas')),
      [],
    );
  });
});

/**
 * Asks first and then every 100 ms, and gives up after 150 further tries, which is 15 seconds plus
 * the time the questions take. The message contains the source of the condition, so a failure
 * tells which one it was.
 */
async function until(isSo: () => Promise<boolean>): Promise<void> {
  for (let tries = 0; !(await isSo()); tries++) {
    assert.ok(tries < 150, `Waited in vain for ${isSo}`);
    await new Promise(resolve => setTimeout(resolve, 100));
  }
}
