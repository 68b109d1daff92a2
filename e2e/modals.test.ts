/*
 * Opens modals by taps and checks that they come once, give an answer, make way for others and
 * close together. Each test has a fresh app, so no modal or loaded code carries over from another.
 * Service workers are blocked, which also keeps the requests where page.route can catch them.
 */
import assert from 'node:assert/strict';
import { after, afterEach, beforeEach, describe, it } from 'node:test';
import { Marlo, closeBrowser, startMarlo } from './support.ts';

describe('a modal', () => {
  let marlo: Marlo;
  const button = (name: string | RegExp) => marlo.page.getByRole('button', { name });
  const modals = () => marlo.page.locator('ion-modal');

  beforeEach(async () => {
    marlo = await startMarlo({ browser: { serviceWorkers: 'block' } });
  });
  afterEach(() => marlo.close());
  after(closeBrowser);

  it('opens once for hasty taps, and answers its opener', async () => {
    await marlo.open('/kit/modals');
    // Taps inside the page, without Playwright's waiting: up to eight, 20 ms apart, so several
    // fall into the time in which the modal is still loading.
    await button('Ask').evaluate(async (element: HTMLElement) => {
      let isThere = false;
      document.addEventListener('ionModalDidPresent', () => (isThere = true));
      // from then on no finger reaches the button
      for (let tap = 0; tap < 8 && !isThere; tap++) {
        element.click();
        await new Promise(resolve => setTimeout(resolve, 20));
      }
    });
    await button('Yes').waitFor();
    assert.equal(await modals().count(), 1);
    await button('Yes').click();
    await marlo.page.getByText('Answer: yes').waitFor();
  });

  it('gives its place to the next', async () => {
    await marlo.open('/kit/modals');
    await button('Ask').click();
    await button('See the reach-outs instead').click();
    await marlo.page.locator('kit-question').waitFor({ state: 'detached' });
    await marlo.page.locator('task-list-modal').getByRole('button', { name: 'Close' }).click();
    await modals().waitFor({ state: 'detached' });
  });

  it('whose code does not arrive leaves a notice, and opens when the network is back', async () => {
    await marlo.open('/kit/modals');
    // The page must have its own code before scripts are cut off, so that only the modal's code is
    // missing.
    await button('Ask').waitFor();
    await marlo.page.route('**/*.js', route => route.abort());
    await button('Ask').click();
    await marlo.page.getByText("We couldn't open that").waitFor();
    await marlo.page.unroute('**/*.js');
    // The same button has to try the load again; a failure that was remembered would leave it
    // dead.
    await button('Ask').click();
    await button('Yes').waitFor();
  });

  it('of a route group closes at the phone’s back button, with those below it', async () => {
    const { page } = marlo;
    await marlo.open('/app/daily');
    await button(/Reach-outs/).click();
    await page.locator('task button').first().click();
    await page.locator('task-actions-modal').waitFor();
    // what Ionic makes of the button on a phone
    await page.evaluate(() => {
      // Stands in for Ionic's queue of handlers: it runs each one as it registers, whatever its
      // priority, with a next that leads nowhere.
      const register = (_priority: number, handle: (next: () => void) => void) => handle(() => {});
      document.dispatchEvent(new CustomEvent('ionBackButton', { detail: { register } }));
    });
    // The first match is detached only when no modal is left at all, and first also keeps
    // Playwright from objecting to two of them.
    await modals().first().waitFor({ state: 'detached' });
    // The button has closed the modals and not also left the page.
    assert.equal(new URL(page.url()).pathname, '/app/daily');
  });
});
