import assert from 'node:assert/strict';
import { after, afterEach, beforeEach, describe, it } from 'node:test';
import type { Account } from '../back-end/accounts.ts';
import { notesOf } from '../back-end/routes/contact-notes.ts';
import { sentSamplesOf } from '../back-end/routes/samples.ts';
import { MAYA, Marlo, closeBrowser, eventually, startMarlo, topModal } from './support.ts';
import { failing, goTo } from './tour/runner/stop.ts';

describe("a contact's profile", () => {
  let marlo: Marlo;
  let account: Account;
  let id: string;
  const top = () => topModal(marlo.page);
  const button = (name: string) => top().getByRole('button', { name, exact: true });
  const tab = (name: string) => top().getByRole('tab', { name }).click();
  const notice = (text: string) => marlo.page.locator('toasts').getByText(text).first().waitFor();
  const gone = (tag: string) => marlo.page.locator(tag).waitFor({ state: 'detached' });
  const saved = () => marlo.page.waitForResponse(response => response.request().method() === 'PATCH');

  async function open(tabName: string): Promise<void> {
    await marlo.open(`/contact/${id}/`);
    await marlo.page.locator('contact-details').waitFor();
    await tab(tabName);
  }

  async function writeNote(text?: string): Promise<void> {
    const field = marlo.page.locator('text-modal textarea');
    await (text ? field.fill(text) : field.waitFor());
    await button('Add note').dblclick();
    await gone('text-modal');
  }

  beforeEach(async () => {
    marlo = await startMarlo({ browser: { serviceWorkers: 'block', timezoneId: 'Asia/Tokyo' } });
    account = [...marlo.accounts.values()].find(({ settings }) => settings.pk === MAYA)!;
    // a prospect without samples
    id = String(account.contacts.list()[4].id);
  });
  afterEach(async () => {
    await marlo.close();
    assert.deepEqual(marlo.errors, []);
  });
  after(closeBrowser);

  it('keeps a refused note for the next try; notes and tags are the same after a reload', async () => {
    const text = "<b>O'Neil</b> & 山田";
    await open('Activity');
    await failing('/contact-notes', { method: 'POST', status: 400, times: 1 })(marlo);
    await button('Note').click();
    await writeNote(text);
    await notice("That didn't work");
    await button('Note').click();
    await writeNote();
    await notice('Note added');

    const entry = () => top().locator('recent-history-item', { hasText: text });
    await entry().getByRole('button', { name: 'Edit note' }).click();
    await Promise.all([saved(), writeNote(`${text}, changed`)]);
    await tab('Tags');
    await top().getByLabel('Add a tag').fill('choir');
    await Promise.all([saved(), button('Add').click()]);

    await open('Tags');
    await button('Remove the tag choir').waitFor();
    await tab('Activity');
    await entry().getByText('changed').waitFor();
    await entry().getByRole('button', { name: 'Delete' }).click();
    await entry().waitFor({ state: 'detached' });
  });

  it('takes a refused "do not contact" back', async () => {
    await open('Details');
    await failing(`/contacts/${id}`, { method: 'PATCH', status: 400 })(marlo);
    await top().getByRole('switch').click();
    await notice("The contact wasn't changed");
    await top().getByRole('switch', { checked: false }).waitFor();
  });

  it('records samples once, after a refusal too, and leads on to the follow-up', async () => {
    const { page } = marlo;
    const own = () =>
      sentSamplesOf(account)
        .list()
        .filter(({ contact_id }) => contact_id === id);
    await open('Activity');
    await button('Record a sample').click();
    const products = page.locator('sample-product-item button');
    await products.nth(1).click();
    await products.nth(0).click();
    await button('Next').click();
    await top().getByPlaceholder('Choose a date').click();
    await page.locator('.ngb-dp-day:not(.hidden)').getByText('15', { exact: true }).click();
    await failing('/sent-samples', { method: 'POST', status: 400, times: 1 })(marlo);
    await button('Next').click();
    await notice("That didn't work");
    await button('Next').dblclick();
    await page.locator('followup-scheduler-modal').waitFor();
    await gone('sent-sample-modal');
    assert.equal(own().length, 1);
    assert.match(String(own()[0]['sample_sent_date']), /^\d{4}-\d\d-15$/);
    await button('Close').click();

    await top().locator('samples-sent').getByText(/ 15, /).waitFor();
    await open('Activity');
    await top().locator('samples-sent button.title').click();
    const remove = top().locator('sample-details button');
    await Promise.all([saved(), remove.first().click()]);
    assert.equal((own()[0]['sample_ids'] as string[]).length, 1);
    await remove.click();
    await gone('samples-sent h2');
  });

  it('deletes one entry on a double tap, not the one that moves up as well', async () => {
    const ids = [1, 2, 3].map(() => notesOf(account).add({ contact_id: id, notes: 'Twin', created: '2020-01-01' }).id);
    const twins = top().locator('recent-history-item', { hasText: 'Twin' });
    await open('Activity');
    await twins.first().getByRole('button', { name: 'Delete' }).dblclick({ delay: 60 });
    await eventually(
      () =>
        notesOf(account)
          .list()
          .filter(note => ids.includes(note.id)).length,
      2,
    );
    assert.equal(await twins.count(), 2);
  });

  it('asks for a contact whom the app does not have yet, again after a failure', async () => {
    await marlo.open('/app/daily');
    await marlo.page.locator('task-type-list').waitFor();
    await failing('/contacts/late', { status: 400, times: 1 })(marlo);
    await goTo('/contact/late')(marlo);
    await button('Try again').click();
    await top().getByText("This contact isn't here").waitFor();
  });

  it('opens from a card, a search row and a link, and its buttons lead on', async () => {
    const { page } = marlo;
    const [enroller] = account.contacts.list();
    const partner_data = { businessCentre: { partnerId: '7001' } };
    const member = { first_name: 'Zuleika', level: 2, enroller_contact_id: enroller.id, partner_data };
    account.contacts.add({ ...member, contact_type: 'downline', phone: '+1 512 555 0100' });
    const profiles = page.locator('contact-profile');
    async function visit(way: Promise<unknown>, tag: string): Promise<void> {
      await way;
      await top().locator(tag).waitFor();
      await top()
        .getByRole('button', { name: /^(Close|Cancel)$/ })
        .last()
        .click();
      await gone(tag);
    }

    await marlo.open('/app/contacts');
    await top().locator('contacts-search-autocomplete input').fill('zulei');
    await visit(top().locator('search-result-item button').first().click(), 'contact-profile');
    await visit(top().locator('contact-list-item button').first().click(), 'contact-profile');
    await visit(Promise.resolve(), 'contacts-modal');
    await page.waitForURL('**/app/more');

    await goTo('/deeplink/contact/7001')(marlo);
    await profiles.getByRole('heading', { name: 'Zuleika' }).waitFor();
    await visit(button('Contact').click(), 'contact-modal');
    await visit(button('Edit').click(), 'edit-contact');
    await button(`${enroller['first_name']} ${enroller['last_name']}`).click();
    await profiles
      .nth(1)
      .getByRole('heading', { name: String(enroller['first_name']) })
      .waitFor();
    await button('Close').click();
    await profiles.nth(1).waitFor({ state: 'detached' });
    await tab('Activity');
    await visit(button('Task').click(), 'add-task-modal');

    await goTo('/deeplink/contact/7001')(marlo);
    await profiles.nth(1).getByRole('heading', { name: 'Zuleika' }).waitFor();
  });

  it('draws a long timeline as it is scrolled, to its end', async () => {
    for (let day = 1; day <= 60; day++) {
      const created = new Date(Date.now() - (100 + day) * 86_400_000).toISOString();
      notesOf(account).add({ contact_id: id, notes: `Old note ${day}`, created });
    }
    await open('Activity');
    const entries = top().locator('recent-history-item');
    await top().getByText('Old note 1', { exact: true }).waitFor();
    assert.ok((await entries.count()) < 40);
    // in the page, since entries that load late push the last one out again
    await marlo.page.waitForFunction(() => {
      const drawn = [...document.querySelectorAll('recent-history-item')];
      drawn.at(-1)?.scrollIntoView();
      return drawn.some(entry => entry.textContent.includes('Old note 60'));
    });
  });

  it('opens from a task; by its address it lies over that task, and steps back when it closes', async () => {
    const { page } = marlo;
    await marlo.open('/app/daily');
    await page.locator('task-type-list button').first().click();
    await top().locator('task button').first().click();
    await button('View profile').click();
    await top().locator('timezone-weather').getByText('℉').waitFor();
    await button('Close').click();
    await gone('contact-profile');

    for (const leave of [() => button('Close').click(), () => page.goBack()]) {
      await goTo(`/contact/${id}`)(marlo);
      await page.locator('contact-profile').getByRole('heading', { name: 'Elena' }).waitFor();
      await leave();
      await gone('contact-profile');
      await page.waitForURL('**/app/daily');
      await gone('contact-page');
      await button('View profile').waitFor();
    }
  });
});
