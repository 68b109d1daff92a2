/*
 * Checks what the back end holds when a list is changed again while its last save is still under
 * way. Each test holds some calls of the app, makes further changes in the meantime, and then lets
 * the calls go. The results are read from the back end's own collections and polled, as the saves
 * finish in their own time. Three people with one tag each are added beforehand, so choosing a tag
 * brings in a known person.
 */
import assert from 'node:assert/strict';
import { after, afterEach, beforeEach, describe, it } from 'node:test';
import type { Collection, Stored } from '../back-end/collection.ts';
import { chooseTag, openList } from './list-steps.ts';
import { MAYA, Marlo, closeBrowser, eventually, showNextMonth, startMarlo, topModal } from './support.ts';

/** Hundreds of people take ten seconds: the next save of their list begins before they are in. */
describe('a custom list that is saved again at once', () => {
  let marlo: Marlo;
  let lists: Collection;
  let list: Stored;
  let people: Stored[];
  const button = (name: string | RegExp) => topModal(marlo.page).getByRole('button', { name, exact: true });
  // Reads the back end anew at every call, finished and skipped tasks included.
  const tasks = () =>
    marlo.accounts
      .get(MAYA)!
      .tasks.list()
      .filter(task => task['campaign_id'] === list.id);
  // How many tasks each of the three has on this list, in the order of people: [1, 0, 1] means
  // that the second is not on it, and a 2 would be somebody who joined twice.
  const joined = () => people.map(({ id }) => tasks().filter(task => task['contact_id'] === id).length);
  const tags = () => lists.get(list.id)?.['tags_include'];

  /** These calls wait until the function that it yields is called. */
  async function hold(method: string, path: string): Promise<() => void> {
    // A promise runs its function at once, so release is set before hold returns it.
    let release!: () => void;
    const released = new Promise<void>(resolve => (release = resolve));
    // The path may stand anywhere in the address, so '/tasks' also takes in '/tasks/7'. Calls with
    // another method go straight on. Once released, the promise stays fulfilled and later calls no
    // longer wait.
    await marlo.page.route(
      url => url.pathname.includes(path),
      async route => {
        if (route.request().method() === method) {
          await released;
        }
        await route.fallback();
      },
    );
    return release;
  }

  async function addByHand({ first_name, last_name }: Stored): Promise<void> {
    await button('Actions').click();
    await button('Add a contact').click();
    await marlo.page.locator('contact-select input').fill(`${first_name as string} ${last_name as string}`);
    await button(new RegExp(last_name as string)).click();
    await marlo.page.locator('contact-select').waitFor({ state: 'detached' });
  }

  async function moveEnd(day: string): Promise<void> {
    await button('Actions').click();
    await button('Edit').click();
    await marlo.page.locator('input-datepicker input').click();
    await showNextMonth(marlo.page.locator('ngb-datepicker'));
    await marlo.page.locator('ngb-datepicker .ngb-dp-day > :not(.outside)').getByText(day, { exact: true }).click();
    await button('Save').click();
  }

  beforeEach(async () => {
    marlo = await startMarlo({ browser: { serviceWorkers: 'block', reducedMotion: 'reduce' } });
    const account = marlo.accounts.get(MAYA)!;
    lists = account.collection('campaigns');
    [list] = lists.list();
    people = ['mine', 'yours', 'nobody'].map(tag =>
      account.contacts.add({ first_name: 'Zoe', last_name: `Z${tag}`, contact_type: 'customer', tags: [tag] }),
    );
    await openList(marlo, list['name']);
  });
  afterEach(async () => {
    await marlo.close();
    assert.deepEqual(marlo.errors, []);
  });
  after(closeBrowser);

  it('gives its new end to all who join meanwhile', async () => {
    // The new end reaches the tasks that exist by these calls. Two people join while they wait,
    // one by tag and one by hand, and must not be left with the old end.
    const release = await hold('PATCH', '/tasks/');
    await moveEnd('20');
    await chooseTag(marlo, 'mine');
    await button('Add').click();
    await addByHand(people[2]);
    release();
    await eventually(joined, [1, 0, 1]);
    const endOf = (record: Stored) => new Date(String(record['date_expired'])).getDate();
    // The set leaves one number only if the list and all its tasks end on the same day.
    await eventually(() => [...new Set([lists.get(list.id)!, ...tasks()].map(endOf))], [20]);
  });

  it('takes the people of both filters', async () => {
    const skipped = tasks().find(task => !task['completed'])!;
    marlo.accounts.get(MAYA)!.tasks.change(skipped.id, { skipped: true });
    // The task was changed behind the app's back, so the list is opened again to load it.
    await openList(marlo, list['name']);
    // who returns to it takes longest
    const release = await hold('PATCH', '/tasks/');
    await chooseTag(marlo, 'mine');
    await button('Add').click();
    await chooseTag(marlo, 'yours');
    await button('Add').click();
    release();
    await eventually(
      () => [joined(), tags()],
      [
        [1, 1, 0],
        ['summer', 'mine', 'yours'],
      ],
    );
  });

  it('lets go of those who were still joining', async () => {
    const release = await hold('POST', '/tasks');
    await chooseTag(marlo, 'mine');
    await button('Add').click();
    // Choosing the same tag again takes it away, while the task that the first save asked for is
    // still held.
    await chooseTag(marlo, 'mine');
    await button('Remove').click();
    release();
    await eventually(() => [joined(), tags()], [[0, 0, 0], ['summer']]);
  });

  it('leaves nothing to do when it is deleted meanwhile', async () => {
    const release = await hold('PATCH', '/campaigns/');
    await chooseTag(marlo, 'mine');
    await button('Add').click();
    await button('Actions').click();
    await button('Delete').click();
    await marlo.page.locator('confirmation-modal').getByRole('button', { name: 'Delete' }).click();
    release();
    // Finished tasks may outlive the list; it's the open ones that nobody could reach any more.
    await eventually(() => [lists.get(list.id), tasks().filter(task => !task['completed'])], [undefined, []]);
  });

  it('stores nothing new once another phone has deleted it', async () => {
    const refusal = marlo.page.getByText("That didn't work");
    const before = tasks().length;
    // the app doesn't hear of it
    await hold('GET', '/campaigns');
    lists.remove(list.id);
    await chooseTag(marlo, 'mine');
    await button('Add').click();
    await refusal.waitFor();
    // The first notice has to be gone, or the last wait would find it again and prove nothing
    // about the second attempt.
    await refusal.waitFor({ state: 'detached' });
    await addByHand(people[2]);
    await refusal.waitFor();
    // Neither the tag nor the contact added by hand may have left a task behind.
    assert.equal(tasks().length, before);
  });
});
