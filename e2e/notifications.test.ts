/*
 * Checks that notifications lead to the right screens and are marked in the back end as they are
 * read. Each test starts an app of its own, taps through the page and then reads the records of
 * the account directly. The browser is shared and closes after the last test.
 */
import assert from 'node:assert/strict';
import { after, afterEach, beforeEach, describe, it } from 'node:test';
import { notificationsOf } from '../back-end/routes/notifications.ts';
import { MAYA, Marlo, closeBrowser, eventually, startMarlo } from './support.ts';

describe('notifications', () => {
  let marlo: Marlo;
  const within = (tag: string) => marlo.page.locator(tag);
  const button = (tag: string, name: string | RegExp) => within(tag).getByRole('button', { name, exact: true });
  const gone = (tag: string) => within(tag).waitFor({ state: 'detached' });
  // Counts the records in the back end whose mark is still missing or false.
  const countWithout = (mark: string) =>
    notificationsOf(marlo.accounts.get(MAYA)!)
      .list()
      .filter(notification => !notification[mark]).length;

  async function act(title: RegExp, action: string): Promise<void> {
    await button('notification-list', title).click();
    await button('notification-detail', action).click();
  }

  beforeEach(async () => (marlo = await startMarlo()));
  afterEach(async () => {
    await marlo.close();
    // An error that the app met on the way fails the test, even if its own checks passed.
    assert.deepEqual(marlo.errors, []);
  });
  after(closeBrowser);

  it('empties the bell, and leads to a contact, a list and the day', async () => {
    await marlo.open('/app/more');
    await button('more-page', 'Notifications, 2 new').click();
    await eventually(() => countWithout('seen'), 0);

    await act(/subscription was declined/, 'Contact');
    await button('contact-profile', 'Close').click();
    await gone('contact-profile');
    for (const [title, tag] of [
      [/opened what you sent/, 'contact-profile'],
      [/A new list/, 'campaign-detail-modal'],
    ] as const) {
      await act(title, 'More details');
      await gone('notification-modal');
      await button(tag, 'Close').click();
      // The name has to match exactly, so the button is found only once its `, 2 new` is gone.
      await button('more-page', 'Notifications').click();
    }
    await act(/Your list for today/, 'Daily');
    await marlo.page.waitForURL('**/app/daily');
    // Polled, as the last mark may reach the back end after the daily tab shows.
    await eventually(() => countWithout('viewed'), 0);
  });

  it('leads from the hub to a profile and back', async () => {
    await marlo.open('/app/notification-hub');
    await button('notification-list', /opened what you sent/).click();
    await button('contact-profile', 'Close').click();
    await button('notification-list', /Your list for today/).click();
    await marlo.page.waitForURL('**/app/daily');
    // Read once, without polling: the marks have to be there by now.
    assert.equal(countWithout('seen'), 0);
  });
});
