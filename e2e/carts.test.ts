import assert from 'node:assert/strict';
import { after, afterEach, beforeEach, describe, it } from 'node:test';
import type { Account } from '../back-end/accounts.ts';
import { advanceSignup, recommendedCartsOf, sharedCartsOf, signupsOf } from '../back-end/data/carts.ts';
import { MAYA, Marlo, closeBrowser, eventually, startMarlo } from './support.ts';
import { failing } from './tour/runner/stop.ts';
import { oneReachOut } from './tour/sharing.ts';

describe('recommended carts', () => {
  let marlo: Marlo;
  let account: Account;
  let opened: string[];

  const [DETAILS, SHARE, SHEET] = ['details', 'share', 'share-actions'].map(name => `recommended-cart-${name}-modal`);
  const within = (tag: string) => marlo.page.locator(tag);
  const button = (tag: string, name: string | RegExp) => within(tag).getByRole('button', { name, exact: true });
  const gone = (tag: string) => within(tag).waitFor({ state: 'detached' });
  const newestCart = () => sharedCartsOf(account).list().at(-1)!;

  beforeEach(async () => {
    marlo = await startMarlo({ browser: { serviceWorkers: 'block' } });
    account = [...marlo.accounts.values()].find(({ settings }) => settings.pk === MAYA)!;
    opened = [];
    await marlo.page.exposeFunction('noteOpened', (link: string) => opened.push(link));
    await marlo.page.addInitScript('window.open = link => (noteOpened(link), null)');
  });
  afterEach(async () => {
    await marlo.close();
    assert.deepEqual(marlo.errors, []);
  });
  after(closeBrowser);

  it('shares a cart from a task with the sponsor and side on the screen, and follows the sign-up', async () => {
    await oneReachOut({ first_name: 'Mei', last_name: 'Tanaka' })(marlo, account);
    const contact = account.contacts
      .list()
      .find(({ first_name, last_name }) => `${first_name}${last_name}` === 'MeiTanaka')!;
    const sponsor = account.contacts.list().findLast(({ contact_type }) => contact_type === 'downline')!;
    await marlo.open('/app/daily');
    await within('task-type-list button').first().click();
    await within('task button').first().click();
    await button('task-actions-modal', 'Share').click();
    await button('share-modal', 'Cart').click();
    await button('recommended-cart-modal', /Glow Starter Kit/).click();

    await within(`${DETAILS} order-totals`).getByText('$').waitFor();
    await button(DETAILS, /Enrollment sponsor/).click();
    await within('recommended-cart-sponsor-modal input').fill(String(sponsor['partner_system_id']));
    // the Enter key does nothing before the button is ready, which takes a moment on a busy machine
    await button('recommended-cart-sponsor-modal', 'Find').click();
    await gone('recommended-cart-sponsor-modal');
    await within(DETAILS).getByLabel('Placement side').selectOption({ label: 'Left' });
    await within(DETAILS).getByLabel('How often').selectOption({ label: 'Every 60 days' });
    await failing('/contact-content', { method: 'POST', times: 1 })(marlo);
    await button(DETAILS, 'Share cart').dblclick();
    await within('toasts').getByText("That didn't work").waitFor();
    await button(SHARE, 'Try again').click();

    // what is on the screen goes out, and nothing doesn't
    await within(`${SHARE} textarea`).fill('');
    await within(`${SHARE} button:disabled`).filter({ hasText: 'Share' }).waitFor();
    await within(`${SHARE} textarea`).fill('Picked for you');
    const { contact_id, enrolling_sponsor_id, placement_sponsor_id, placement_side, autoship_frequency } = newestCart();
    assert.deepEqual(
      [contact_id, enrolling_sponsor_id, placement_sponsor_id, placement_side, autoship_frequency],
      [contact.id, sponsor['partner_system_id'], sponsor['partner_system_id'], 'Left', 60],
    );

    await button(SHARE, 'Share').click();
    await button(SHEET, 'Text').click();
    await gone('recommended-cart-modal');
    await eventually(() => opened, [`sms:${String(contact['phone']).replaceAll(' ', '')}?body=Picked%20for%20you`]);
    await eventually(
      () => account.tasks.list().some(task => task['contact_id'] === contact.id && task['is_pending']),
      true,
    );

    advanceSignup(account, signupsOf(account).add({ first_name: 'Mei', last_name: 'Tanaka' }));
    await marlo.open(`/contact/${contact.id}/`);
    await within('contact-profile').getByRole('tab', { name: 'Activity' }).click();
    await within('recent-history-item button.title:has(.icon-chevron-right)').first().click();
    await within('recommended-cart-activity-item').getByText('Started Shopping').waitFor();
    await button('recommended-cart-activity-modal', 'Close').click();
    await gone('recommended-cart-activity-modal');
    await button('recommended-cart-signups-modal', /Mei Tanaka/).waitFor();
  });

  it('leaves no message behind when nothing is sent', async () => {
    await oneReachOut()(marlo, account);
    const messages = () => account.collection('contact-content').list().length;
    await marlo.open('/app/daily');
    await within('task-type-list button').first().click();
    await within('task button').first().click();
    await button('task-actions-modal', 'Share').click();
    await button('share-modal', 'Cart').click();
    await button('recommended-cart-modal', /Glow Starter Kit/).click();
    const before = messages();
    await button(DETAILS, 'Share cart').click();
    await within(`${SHARE} textarea`).waitFor();
    await eventually(messages, before + 1);
    await button(SHARE, 'Share').click();
    await button(SHEET, 'Close').click();
    await button(SHARE, 'Close').click();
    await gone(SHARE);
    await eventually(messages, before);
  });

  it('leads to the back office for a cart that needs attention, and does not share it', async () => {
    await oneReachOut()(marlo, account);
    await marlo.open('/app/daily');
    await within('task-type-list button').first().click();
    await within('task button').first().click();
    await button('task-actions-modal', 'Share').click();
    await button('share-modal', 'Cart').click();
    await button('recommended-cart-modal', /Needs attention/).click();
    await button(DETAILS, 'Open it in the back office').click();

    const cart = recommendedCartsOf(account)
      .list()
      .find(({ error_data }) => Object.keys(error_data as object).length)!;
    await eventually(
      () => opened.map(link => new URL(link).pathname),
      [`/RecommendedCarts/Summary/Details/${cart['partner_cart_id']}`],
    );
    assert.ok(await button(DETAILS, 'Share cart').isDisabled());
  });

  it('lists everybody who has signed up, however many', async () => {
    const { page } = marlo;
    const contact = account.contacts.list().find(({ contact_type }) => contact_type === 'prospect')!;
    account.contacts.change(contact.id, { last_name: 'Renamed' });
    const signups = signupsOf(account);
    Array.from({ length: 90 }, (_, index) => signups.add({ first_name: 'Mei', last_name: `No. ${index}` }));
    await marlo.open(`/contact/${contact.id}/`);
    await within('contact-profile').getByRole('tab', { name: 'Activity' }).click();
    await within('recent-history-item button.title:has(.icon-chevron-right)').first().click();
    const rows = within('recommended-cart-signups-modal .list-row');
    await rows.last().hover();
    for (let count = 0; count < signups.list().length; count = await rows.count()) {
      await page.mouse.wheel(0, 100_000);
      await rows.nth(count).waitFor();
    }
  });

  it('ties a cart from the library to the contact who is picked afterwards', async () => {
    const contact = account.contacts.list()[45];
    const name = `${contact['first_name']} ${contact['last_name']}`;
    await marlo.open('/app/more');
    await marlo.page.getByRole('button', { name: 'Content', exact: true }).click();
    await within('content-item').first().waitFor();
    // with the user's country, the list starts anew from its top
    await within('content-modal').getByText('United States').first().waitFor();
    // carts come last
    await within('content-modal cdk-virtual-scroll-viewport').hover();
    await marlo.page.mouse.wheel(0, 100_000);
    await within('content-item').filter({ hasText: 'Glow Starter Kit' }).locator('.component__send').first().click();
    await button(DETAILS, 'Share cart').click();
    const pick = async () => {
      await within('recipient-field button:enabled').click();
      await within('contact-select input').fill(name);
      await within('contact-select').getByText(name).first().click();
      await gone('contact-select');
    };
    await failing('/shared-carts/', { method: 'PATCH', times: 1 })(marlo);
    await pick();
    await within('toasts').getByText("That didn't work").waitFor();
    await pick();
    await button(SHARE, 'Share').click();
    await button(SHEET, 'E-mail').click();
    await gone(DETAILS);

    await eventually(() => newestCart()['contact_id'], contact.id);
    const mail = new URL(opened[0]);
    assert.deepEqual([mail.pathname, mail.searchParams.get('subject')], [contact['email'], 'Glow Starter Kit']);
  });
});
