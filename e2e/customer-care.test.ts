/*
 * Tests the customer care modal and the choices on a contact's card, comparing what the page shows
 * with what the account has stored. Each test calls start, which sets the marlo shared by the
 * button helper and the clean-up, so no button can be looked up before it. After each test the
 * browser page is closed and the errors collected on the way must be none.
 */
import assert from 'node:assert/strict';
import { after, afterEach, describe, it } from 'node:test';
import { MAYA, Marlo, closeBrowser, startMarlo } from './support.ts';

const OWEN = 2;

let marlo: Marlo;
const button = (name: string) => marlo.page.getByRole('button', { name, exact: true });

async function start(path: string, pk: number) {
  // Assigned before the page is opened, so that the clean-up can close it even when opening fails.
  marlo = await startMarlo({ browser: { serviceWorkers: 'block' } });
  await marlo.open(path, pk);
  return { page: marlo.page, account: marlo.accounts.get(pk)! };
}

afterEach(async () => {
  await marlo.close();
  // Checked after closing, so that a failure here leaves nothing running.
  assert.deepEqual(marlo.errors, []);
});
after(closeBrowser);

describe('customer care', () => {
  it("removes all of tomorrow's tasks, and no others", async () => {
    const { page, account } = await start('/kit/customer-care', MAYA);
    await page.locator('#open-care').click();
    await page.getByRole('tab', { name: 'Later (4)' }).waitFor();
    await page.getByRole('tab', { name: 'Tomorrow' }).click();
    // A removed task stays in the list and is marked as skipped, so the length of the list alone
    // would not show the removal.
    const remaining = () => account.tasks.list().filter(task => !task['skipped']).length;
    const before = remaining();

    await page.getByRole('switch').click();
    await page.getByLabel('Select all').click();
    await page.getByText('2 selected').waitFor();
    await button('Next').click();
    await button('Remove tasks').click();
    await page.locator('bulk-modal-layout marlo-button-new button').click();

    await page.getByText('No customer care tasks here').waitFor();
    await page.locator('bulk-modal-layout').waitFor({ state: 'detached' });
    await page.getByText('0 selected').waitFor();
    // Two were selected, so with 30 tasks before, 28 must remain; 27 would mean that a task of
    // another day went too.
    assert.equal(remaining(), before - 2);
  });

  it('narrows the tasks by chips, and is back at its tabs without them', async () => {
    const { page } = await start('/kit/customer-care', MAYA);
    await page.locator('#open-care').click();
    const field = page.getByRole('textbox', { name: 'Search' });
    await page.locator('task').first().waitFor();
    await field.fill('box op');
    await button('Close').waitFor({ state: 'detached' });
    await button('Box openings').click();
    // Counting starts at 0: no third task is left, and the next line waits for a second one that
    // is a box opening. Together they mean exactly two tasks, both box openings.
    await page.locator('task').nth(2).waitFor({ state: 'detached' });
    await page.locator('task', { hasText: 'Box opening' }).nth(1).waitFor();

    await field.click();
    await button('Expires tomorrow').click();
    // Both chips apply at once, and no task meets the two of them.
    await page.locator('no-filter-results').waitFor();
    await button('Remove Expires tomorrow').click();
    await button('Remove Box openings').click();
    await page.getByRole('tab', { name: 'Today', selected: true }).waitFor();
  });
});

describe("a contact's card", () => {
  it('makes them a customer, and deletes them only after a yes', async () => {
    const { page, account } = await start('/kit/long-lists', OWEN);
    const card = page.locator('contact-list-item', { hasText: 'Prospect' }).first();
    const name = (await card.locator('.component__name').textContent())!.trim();
    // Searches anew on each call, so it follows changes and gives undefined once the contact is
    // deleted.
    const stored = () => account.contacts.list().find(one => `${one['first_name']} ${one['last_name']}` === name);
    // Waits until the modal of an earlier choice is gone, and finds the card by the contact's
    // name, since the card need not stay the first prospect once the type has changed.
    const choose = async (choice: string) => {
      await page.locator('ion-modal').waitFor({ state: 'detached' });
      await button(`Who is ${name} to you?`).click();
      await page.locator('action-sheet').getByRole('button', { name: choice, exact: true }).click();
    };
    // Has to be called before the tap that sends the request, or a quick response could be missed;
    // hence its place first in each Promise.all.
    const answered = (method: string) =>
      page.waitForResponse(response => response.request().method() === method && response.url().includes('/contacts'));

    await Promise.all([answered('PATCH'), choose('Customer')]);
    await page.locator('marlo-add-order-modal').getByRole('button', { name: 'Close' }).click();
    await choose('Delete for good');
    await button('Cancel').click();
    // Covers two things: the change of type was stored, and Cancel deleted nothing, as a deleted
    // contact would give undefined here.
    assert.equal(stored()?.['contact_type'], 'non_integrated_customer');

    await choose('Delete for good');
    await Promise.all([
      answered('DELETE'),
      page.locator('confirmation-modal').getByRole('button', { name: 'Delete' }).click(),
    ]);
    assert.equal(stored(), undefined);
  });
});
