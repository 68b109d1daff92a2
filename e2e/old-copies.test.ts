/*
 * Checks that saving from an editor with an old copy sends on what was changed in it and leaves
 * alone what changed elsewhere meanwhile. Each test opens an editor, changes the same record
 * directly in the back end, lets the app refresh beneath the editor, and only then saves. The
 * order matters: a change made before the editor opens would already be in its copy. The result is
 * read from the back end, not from the screen.
 */
import assert from 'node:assert/strict';
import { after, afterEach, beforeEach, describe, it } from 'node:test';
import type { Account } from '../back-end/accounts.ts';
import { userOrdersOf, userProductsOf } from '../back-end/data/user-orders.ts';
import { notesOf } from '../back-end/routes/contact-notes.ts';
import { ownContentOf } from '../back-end/routes/content.ts';
import { openFolder } from './library-steps.ts';
import { includeTag } from './list-steps.ts';
import { MAYA, Marlo, closeBrowser, eventually, startMarlo, topModal } from './support.ts';

const OWEN = 2;
/**
 * `refreshUntil` waits for these words, so each test has to write them into a field that the
 * screen under the editor shows.
 */
const ELSEWHERE = 'Changed elsewhere';

/** A record changes on another device while it is open in an editor here, and the app hears of it before the save. */
describe('an editor that was opened before a refresh', () => {
  let marlo: Marlo;
  const account = (pk = MAYA): Account => marlo.accounts.get(pk)!;
  const at = (selector: string) => marlo.page.locator(selector);
  // Looks in the topmost modal only, as the screens beneath may have buttons of the same name.
  const button = (name: string | RegExp) => topModal(marlo.page).getByRole('button', { name, exact: true });

  /** What lies under the editor shows that the news is in. */
  async function refreshUntil(tag: string): Promise<void> {
    // The page's clock has to jump before the event is sent, so that on resuming the app finds ten
    // minutes gone by.
    await marlo.page.clock.setSystemTime(Date.now() + 10 * 60_000);
    await marlo.page.evaluate(() => document.dispatchEvent(new Event('resume')));
    // `attached` is enough, since the editor may cover the text.
    await at(tag).getByText(ELSEWHERE).first().waitFor({ state: 'attached' });
  }

  // The contact has to belong to the account of that `pk`.
  async function openActivity(contactId: unknown, pk = MAYA): Promise<void> {
    await marlo.open(`/contact/${contactId as string}/`, pk);
    await at('contact-details').waitFor();
    await topModal(marlo.page).getByRole('tab', { name: 'Activity' }).click();
  }

  beforeEach(async () => {
    marlo = await startMarlo({ browser: { serviceWorkers: 'block', reducedMotion: 'reduce' } });
  });
  afterEach(async () => {
    await marlo.close();
    assert.deepEqual(marlo.errors, []);
  });
  after(closeBrowser);

  it('leaves a note as it is by now, if it was not changed here', async () => {
    const contact_id = account().contacts.list()[4].id;
    const { id } = notesOf(account()).add({ contact_id, notes: 'Old words', created: '2026-01-01' });
    await openActivity(contact_id);
    const entry = at('recent-history-item').filter({ hasText: 'Old words' });
    await entry.getByRole('button', { name: 'Edit note' }).click();
    await at('text-modal textarea').waitFor();
    notesOf(account()).change(id, { notes: ELSEWHERE });
    await refreshUntil('recent-history-item');
    // The wait starts before the tap, or a quick answer could be missed. Without it the check
    // below would prove nothing, because the note holds the new words even before the save.
    const saved = marlo.page.waitForResponse(response => response.request().method() === 'PATCH');
    await button('Add note').click();
    await saved;
    assert.equal(notesOf(account()).get(id)!['notes'], ELSEWHERE);
  });

  it('keeps the products that were added to an order meanwhile', async () => {
    const orders = userOrdersOf(account(OWEN));
    const { id, contact_id } = orders.list().at(-1)!;
    const [candle, basket, kit] = userProductsOf(account(OWEN)).list();
    // The order starts with candle and kit. The basket is added elsewhere and the kit removed
    // here, so candle and basket must remain. Saving the editor's old list without the kit would
    // leave the candle alone.
    orders.change(id, { user_products: [candle.id, kit.id], partner_products: [], notes: '' });
    await openActivity(contact_id, OWEN);
    await button('Edit order').first().click();
    await button('Next').click();
    await at('products-editor').waitFor();
    orders.change(id, { user_products: [candle.id, kit.id, basket.id], notes: ELSEWHERE });
    await refreshUntil('recent-history-item');
    await button(`Remove ${kit['name'] as string}`).click();
    await button('Next').click();
    await eventually(() => orders.get(id)!['user_products'], [candle.id, basket.id]);
  });

  it("keeps a list's new end, also for its people, and its other tags", async () => {
    const lists = account().collection('campaigns');
    const [{ id, name, date_expired }] = lists.list();
    // A function, so that each call reads the tasks as they are by then.
    const tasks = () =>
      account()
        .tasks.list()
        .filter(task => task['campaign_id'] === id && !task['completed']);
    const customers = account()
      .contacts.list()
      .filter(contact => contact['contact_type'] === 'customer' && !contact['do_not_contact']);
    // Two customers get the tag that the editor is about to include, so the save should bring two
    // more tasks.
    customers.slice(-2).forEach(customer => account().contacts.change(customer.id, { tags: ['mine'] }));
    const before = tasks().length;

    await includeTag(marlo, name, 'mine');

    // Thirty days after the old end, in milliseconds.
    const later = new Date(Date.parse(date_expired as string) + 30 * 86_400_000).toISOString();
    lists.change(id, { name: ELSEWHERE, date_expired: later, tags_include: ['summer', 'theirs'] });
    tasks().forEach(task => account().tasks.change(task.id, { date_expired: later }));
    await refreshUntil('campaign-detail-modal');
    await button('Add').click();
    // With five open tasks before, seven are expected, and the two new ones must carry the later
    // end as well, not the one that the editor was opened with.
    await eventually(() => tasks().map(task => task['date_expired']), Array(before + 2).fill(later));
    // `mine` was added here and `theirs` elsewhere; both must be in the result.
    await eventually(
      () => [lists.get(id)!['name'], lists.get(id)!['tags_include']],
      [ELSEWHERE, ['summer', 'mine', 'theirs']],
    );
  });

  it("keeps what has become of an item's attachment", async () => {
    const items = ownContentOf(account());
    const { id, name } = items.list().find(item => item['name'] === 'Coffee this week?')!;
    await marlo.open('/app/more');
    await marlo.page.getByText('Folders', { exact: true }).click();
    await openFolder('Welcome pack')(marlo);
    await at('content-item')
      .getByRole('group', { name: name as string })
      .locator('.component__open')
      .click();
    await at('content-details-modal').getByRole('button', { name: 'Actions' }).click();
    await button('Edit').click();
    // Only the message is changed here; name, category and link change elsewhere.
    await at('add-content-modal').getByLabel('Message').fill('Or tea?');
    items.change(id, { name: ELSEWHERE, category: 'user_link', url: 'https://aubrel.example/offer' });
    await refreshUntil('content-item');
    await button('Save').click();
    await eventually(() => items.get(id)!['text'], 'Or tea?');
    // Read once the message has arrived, so a save that also sent the old name or category would
    // show here.
    assert.deepEqual([items.get(id)!['name'], items.get(id)!['category']], [ELSEWHERE, 'user_link']);
  });
});
