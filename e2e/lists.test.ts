/*
 * Takes custom lists through their whole life in the browser and compares each step with the back
 * end's records. The helpers work on the app that start has put in the shared variable, so every
 * test calls start first, and afterEach closes that app and expects no errors from it. Results
 * that the app saves in the background are polled with eventually; the others are read directly,
 * since what is on the screen already promises them.
 */
import assert from 'node:assert/strict';
import { after, afterEach, describe, it } from 'node:test';
import { MAYA, Marlo, closeBrowser, eventually, showNextMonth, startMarlo } from './support.ts';

/**
 * Markup, a quote and characters beyond Latin: the name has to come through storing, showing and
 * searching as plain text.
 */
const NAME = `<b>O'Neil 山田`;

let marlo: Marlo;
const within = (tag: string) => marlo.page.locator(tag);
const button = (tag: string, name: string | RegExp) => within(tag).getByRole('button', { name, exact: true });
const gone = (tag: string) => within(tag).waitFor({ state: 'detached' });
const isProspect = (contact: Record<string, unknown>) =>
  contact['contact_type'] === 'prospect' && !contact['do_not_contact'];

async function start() {
  marlo = await startMarlo({ browser: { serviceWorkers: 'block' } });
  return { page: marlo.page, account: marlo.accounts.get(MAYA)! };
}

/**
 * A day of next month lies ahead whatever today is. The grid also shows days of the months around
 * it: February with 28 days in six weeks leaves 14 cells for others, so 10 could be there twice
 * without the :not(.outside).
 */
async function pickDayOfNextMonth(day: number): Promise<void> {
  await within('input-datepicker input').click();
  await showNextMonth(within('ngb-datepicker'));
  await within('ngb-datepicker .ngb-dp-day > :not(.outside)').getByText(String(day), { exact: true }).click();
}

async function choose(action: string): Promise<void> {
  await button('campaign-detail-modal', 'Actions').click();
  await button('campaign-actions-modal', action).click();
  // The sheet of actions has to be gone before the next tap, which it would otherwise catch.
  await gone('campaign-actions-modal');
}

afterEach(async () => {
  await marlo.close();
  assert.deepEqual(marlo.errors, []);
});
after(closeBrowser);

describe('a custom list', () => {
  it('is made, worked through, changed, added to and deleted', async () => {
    const { page, account } = await start();
    const contacts = account.contacts.list();
    // The records are picked before they are changed. Two prospects and one customer then share
    // the tag, so the filter finds 2 people as prospects and later 1 as a customer. The third
    // prospect is set aside and is in neither number.
    const [tagged, other, setAside] = contacts.filter(isProspect);
    const customer = contacts.find(contact => contact['contact_type'] === 'customer' && !contact['do_not_contact'])!;
    [tagged, other, customer].forEach(({ id }) => account.contacts.change(id, { tags: ['Autumn fair'] }));
    account.contacts.change(setAside.id, { contact_type: 'maybe_later', first_name: 'Zelda' });
    await marlo.open('/app/lists', MAYA);
    const lists = () =>
      account
        .collection('campaigns')
        .list()
        .filter(list => list['name'] === NAME);

    await page.getByText('Summer travel sets').waitFor();
    await button('lists-page', 'Add a custom list').click();
    await page.getByLabel('List name').fill(NAME);
    await pickDayOfNextMonth(10);
    await button('campaign-editor', 'Prospect').click();
    // all contacts are in
    const prospects = account.contacts.list().filter(isProspect).length;
    await page.getByText(`${prospects} people match`).waitFor();
    await button('campaign-editor', /Have these tags/).click();
    await button('tag-selector-modal', 'Autumn fair').click();
    await button('tag-selector-modal', 'Done').click();
    await gone('tag-selector-modal');
    await page.getByText('2 people match').waitFor();
    // The second tap comes before the first has been answered, and still only one list may be
    // made.
    await button('add-campaign-modal', 'Create').dblclick();
    await page.getByText(`${NAME} has been created.`).waitFor();
    await gone('add-campaign-modal');
    assert.equal(lists().length, 1);
    const { id } = lists()[0];
    const tasks = () => account.tasks.list().filter(task => task['campaign_id'] === id);
    const open = () => tasks().filter(task => !task['completed'] && !task['skipped']);

    await button('lists-page', NAME).click();
    await within('campaign-detail-modal task button').first().click();
    await button('task-actions-modal', 'Complete').click();
    await button('followup-scheduler-modal', 'Close').click();
    // One of the two prospects is done now and the other still open, which matters for the change
    // of filter below.
    await button('campaign-detail-modal', 'Completed 1').waitFor();

    await choose('Edit');
    await button('campaign-editor', 'Prospect').click();
    await button('campaign-editor', 'Customer').click();
    await button('edit-campaign-modal', 'Save').click();
    await button('campaign-editor', 'Add and remove').click();
    await page.getByText(`${NAME} has been updated.`).waitFor();
    // Read at once and not polled, because the notice may appear only when the tasks are in. The
    // open prospect has left, the customer has joined, and the finished task isn't counted.
    assert.deepEqual(
      open().map(task => task['contact_id']),
      [customer.id],
    );
    await gone('edit-campaign-modal');

    await choose('Edit');
    await pickDayOfNextMonth(20);
    await button('edit-campaign-modal', 'Save').click();
    const endsOn = (record: Record<string, unknown>) => new Date(String(record['date_expired'])).getDate();
    // One number for the list and one for its only open task; the finished one is left out.
    await eventually(() => [...lists(), ...open()].map(endsOn), [20, 20]);
    await gone('edit-campaign-modal');

    await choose('Add a contact');
    await within('contact-select input').fill('Zelda');
    await button('contact-select', /Zelda/).click();
    await within('campaign-detail-modal task').getByText('Zelda').waitFor();
    // Joining the list by hand turns a contact who was set aside into a prospect again.
    await eventually(() => account.contacts.get(setAside.id)!['contact_type'], 'prospect');

    await choose('Delete');
    await button('confirmation-modal', 'Delete').click();
    await gone('campaign-detail-modal');
    await button('lists-page', NAME).waitFor({ state: 'detached' });
    // Open tasks must go with their list, while finished ones aren't asked about.
    await eventually(() => [lists(), open()], [[], []]);
  });

  it('can be deleted again when the app was closed in the middle', async () => {
    const { page, account } = await start();
    const list = account.collection('campaigns').list()[0];
    const open = () =>
      account.tasks.list().filter(task => task['campaign_id'] === list.id && !task['completed']).length;
    const deleteIt = async () => {
      await button('lists-page', String(list['name'])).click();
      await choose('Delete');
      await button('confirmation-modal', 'Delete').click();
    };
    await marlo.open('/app/lists', MAYA);
    const before = open();
    // Holds back one removal of a task for a minute, far longer than the test waits, so the
    // deletion stops halfway.
    const stuck = { path: '/tasks/', method: 'DELETE', delay: 60_000 };
    await marlo.app.inject({ method: 'POST', url: '/__control/next', body: stuck });
    await deleteIt();
    // All open tasks but the held one are gone. That says something only if there were more to
    // begin with, which the next line makes sure of.
    await eventually(open, 1);
    assert.ok(before > 1);

    await page.reload();
    // The list still has its button after the reload, so it has to be removed after its tasks:
    // were it first to go, nobody could reach the task that remains.
    await deleteIt();
    await eventually(() => [account.collection('campaigns').get(list.id), open()], [undefined, 0]);
  });

  it('hands its people to the sender, and is ready for the next round', async () => {
    const { page } = await start();
    await marlo.open('/app/lists', MAYA);
    await button('lists-page', 'Summer travel sets').click();
    await within('campaign-detail-modal task').first().waitFor();
    await button('campaign-detail-modal', 'Send content').click();
    await page.getByRole('checkbox', { name: 'Select all' }).click();
    await within('content-sender .attach').click();
    await within('attach-content-modal content-tile').first().click();
    await gone('attach-content-modal');
    await button('campaign-detail-modal', 'Send').click();
    await within('send-contact-content-modal textarea').waitFor();
    // The sender is only hidden behind the new modal and not taken away, so its state can still be
    // read.
    await within('content-sender').waitFor({ state: 'hidden' });
    // Waits for attached and not for visible, since the sender is hidden. An unchecked box shows
    // that the selection has been cleared for the next round.
    await within('content-sender [aria-checked=false]').waitFor({ state: 'attached' });
  });
});
