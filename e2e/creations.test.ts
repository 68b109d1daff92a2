/*
 * Drives the app in a browser while the control endpoint loses the answers to its POST requests,
 * and checks that a creation is neither lost nor made twice. One test clicks through the buttons
 * of a kit page and compares the number of POSTs sent with REQUESTS; the other submits the contact
 * form and reads what the account has stored. A new marlo is started before each test and closed
 * after it, so rules set through the control endpoint end with their test.
 */
import assert from 'node:assert/strict';
import { after, afterEach, beforeEach, describe, it } from 'node:test';
import { MAYA, Marlo, closeBrowser, eventually, startMarlo, topModal } from './support.ts';

/** How many requests a creation takes, if not one. */
const REQUESTS: Record<string, number> = { 'Two tasks': 2, 'Two notes': 2, 'Two types': 2, 'A prospect': 2 };

describe('what the app creates while answers get lost', () => {
  let marlo: Marlo;
  const control = (method: 'POST' | 'DELETE', path: string, body?: object) =>
    marlo.app.inject({ method, url: `/__control/${path}`, body });
  // A hundred uses outlast any one creation here, so a repeated POST would lose its answer as
  // well.
  const loseAnswers = () => control('POST', 'next', { method: 'POST', path: '/api/', isLost: true, times: 100 });

  beforeEach(async () => {
    marlo = await startMarlo({ browser: { serviceWorkers: 'block' } });
  });
  afterEach(() => marlo.close());
  after(closeBrowser);

  it('is found again, whatever it is', async () => {
    const { page, app } = marlo;
    await marlo.open('/kit/creations');
    const buttons = page.locator('#creations button');
    await buttons.first().waitFor();
    await page.waitForLoadState('networkidle');
    await loseAnswers();
    for (const name of await buttons.allTextContents()) {
      // Emptying the record first makes the count below cover this one creation.
      await control('DELETE', 'calls');
      await buttons.getByText(name, { exact: true }).click();
      await page.getByText(`${name}: done`, { exact: true }).waitFor();
      const calls = (await app.inject('/__control/calls')).json<{ method: string }[]>();
      // The name stands on both sides so that a failure tells which button it was.
      assert.deepEqual([name, calls.filter(({ method }) => method === 'POST').length], [name, REQUESTS[name] ?? 1]);
    }
  });

  it('is there once where the same form tries again, and is no namesake from another form', async () => {
    const { page } = marlo;
    const phones = () =>
      marlo.accounts
        .get(MAYA)!
        .contacts.list()
        .flatMap(({ first_name, phone }) => (first_name === 'Anna' ? [phone] : []));
    const form = () => topModal(page);
    const openForm = async () => {
      await marlo.open('/app/add');
      await page.getByText('Add a contact').click();
      for (const place of ['first', 'last']) {
        await form().locator(`text-field:${place}-child [aria-required=true]`).fill('Anna');
      }
    };
    const create = async (phone: string) => {
      await form().locator('[type=tel]').fill(phone);
      await form().getByRole('button', { name: 'Create', exact: true }).click();
    };
    // With the lookup of contacts failing too, the app can't find out whether the contact was
    // stored and has to report failure. Deleting the rules at the end lets the next attempt
    // through.
    const createInVain = async (phone: string) => {
      await loseAnswers();
      await control('POST', 'next', { method: 'GET', path: '/contacts', status: 500, times: 100 });
      await create(phone);
      await page.getByText("That didn't work. Please try again.").waitFor();
      await control('DELETE', 'next');
    };

    // All contacts are called Anna Anna, so only the form tells them apart. 0111 was stored
    // although its answer got lost, and the second form must not take it for its own. 0122 and
    // 0133 come from one form, so they end as one contact with the later number.
    await openForm();
    await createInVain('+1 512 555 0111');
    await openForm();
    await createInVain('+1 512 555 0122');
    await create('+1 512 555 0133');
    await eventually(phones, ['+1 512 555 0111', '+1 512 555 0133']);
  });
});
