import assert from 'node:assert/strict';
import { readFile } from 'node:fs/promises';
import { after, afterEach, describe, it } from 'node:test';
import { startOnPhone } from './phone.ts';
import { MAYA, Marlo, closeBrowser, startMarlo, topModal } from './support.ts';

const OWEN = 2;
const TAG = 'night owls';
const CLUB = ['<b>Zed', "O'Neil", '山田'];
const OPTIONS = { browser: { serviceWorkers: 'block', reducedMotion: 'reduce' } } as const;

describe('the contacts list', () => {
  let marlo: Marlo;
  let pk: number;
  const account = () => marlo.accounts.get(pk)!;
  const club = () =>
    account()
      .contacts.list()
      .filter(contact => (contact['tags'] as string[] | undefined)?.includes(TAG));
  const top = () => topModal(marlo.page);
  const button = (name: string | RegExp) => top().getByRole('button', { name, exact: true });
  const cards = () => marlo.page.locator('contact-list-item .component__name');
  const backOnList = () => marlo.page.waitForFunction(() => document.querySelectorAll('ion-modal').length === 1);
  const showsCards = (count: number) =>
    marlo.page.waitForFunction(count => document.querySelectorAll('contact-list-item').length === count, count);
  const refuse = (method: string, path: string) =>
    marlo.app.inject({ method: 'POST', url: '/__control/next', body: { method, path, times: 1, status: 400 } });

  async function start(user = MAYA, started = startMarlo(OPTIONS)): Promise<void> {
    [marlo, pk] = [await started, user];
    CLUB.forEach(first_name => account().contacts.add({ first_name, last_name: '', tags: [TAG] }));
    await marlo.open('/app/more', pk);
    await marlo.page.getByRole('button', { name: 'Contacts' }).click();
    await cards().first().waitFor();
  }

  async function searchClub(): Promise<void> {
    await top().getByRole('textbox').fill('NIGHT O');
    await button(TAG).click();
    await showsCards(CLUB.length);
  }

  async function selectClub(): Promise<void> {
    await searchClub();
    await top().locator('marlo-toggle input').click();
    await top().locator('marlo-checkbox input').click();
  }

  async function choose(action: string): Promise<void> {
    await button('Next').click();
    await marlo.page.locator('bulk-contacts-action-sheet').getByRole('button', { name: action, exact: true }).click();
    await marlo.page.locator('bulk-contacts-action-sheet').waitFor({ state: 'detached' });
  }

  afterEach(async () => {
    await marlo.close();
    assert.deepEqual(marlo.errors, []);
  });
  after(closeBrowser);

  it('deletes exactly those whom it names, after a refresh while it is open and a refusal', async () => {
    await start();
    const { page } = marlo;
    const everybody = account().contacts.list().length;
    await selectClub();
    await choose('Delete');
    await top().getByText('Delete these 3 contacts for good?').waitFor();
    account().contacts.change(club()[0].id, { contact_type: 'customer' });
    // coming back to the app refreshes it once some minutes have passed
    await page.clock.setSystemTime(Date.now() + 7 * 60_000);
    await page.evaluate(() => document.dispatchEvent(new Event('resume')));
    await top().getByText('Delete these 2 contacts for good?').waitFor();
    assert.deepEqual(await top().locator('bulk-names .component__name').allTextContents(), CLUB.slice(1));

    await refuse('DELETE', '/contacts/bulk');
    await button('Delete').click();
    await page.getByText("These contacts weren't deleted").waitFor();
    await button('Delete').dblclick();
    await backOnList();
    await page.getByText('0 selected').waitFor();
    assert.equal(club().length, 1);
    assert.equal(account().contacts.list().length, everybody - 2);
  });

  it('keeps who is selected over a search, and names them all; "Select all" takes just the matches', async () => {
    await start();
    await top().locator('marlo-toggle input').click();
    const outsider = await cards().first().textContent();
    await cards().first().click();
    await searchClub();
    const all = top().locator('marlo-checkbox input');
    assert.equal(await all.isChecked(), false);
    await cards().first().click();
    await choose('Delete');
    await top().locator('bulk-names .component__name').nth(1).waitFor();
    assert.deepEqual(
      new Set(await top().locator('bulk-names .component__name').allTextContents()),
      new Set([outsider, CLUB[0]]),
    );
    await button('Close').click();
    await backOnList();
    await all.click();
    await marlo.page.getByText(`${CLUB.length} selected`, { exact: true }).waitFor();
    assert.equal(await all.isChecked(), true);
  });

  it('writes only to whom it can', async () => {
    await start();
    account().contacts.add({ first_name: 'Wired', last_name: '', phone: '+1 555 0100', tags: [TAG] });
    await marlo.open('/app/more', pk);
    await marlo.page.getByRole('button', { name: 'Contacts' }).click();
    await top().getByRole('textbox').fill('NIGHT O');
    await button(TAG).click();
    await showsCards(CLUB.length + 1);
    await button('Send content to several people').click();
    await button('Send').waitFor();
    const boxes = top().locator('contact-list-item input');
    assert.equal(await top().locator('contact-list-item input:enabled').count(), 1);
    await boxes.first().click({ force: true });
    await cards().first().click({ force: true });
    await button('Send').waitFor();
    await cards().getByText('Wired').click();
    await top().locator('contact-list-item input:checked').waitFor({ state: 'attached' });
  });

  for (const [method, path] of [
    ['PATCH', '/contacts/bulk'],
    ['POST', '/tasks'],
  ]) {
    it(`gives each new prospect one reach-out, though ${method} ${path} fails at first`, async () => {
      await start();
      await selectClub();
      await choose('Prospect');
      await refuse(method, path);
      await button('Save').click();
      await marlo.page.getByText('Not everyone was moved').waitFor();
      await button('Save').click();
      await marlo.page.locator('bulk-add-note-tags-modal').waitFor();

      const tasks = account().tasks.list();
      assert.deepEqual(
        club().map(({ id, contact_type }) => [
          contact_type,
          ...tasks.filter(task => task['contact_id'] === id).map(task => task['task_type']),
        ]),
        CLUB.map(() => ['prospect', 'reach_out']),
      );
    });
  }

  it('moves many to another type, and makes customers of them as that modal opens', async () => {
    await start(OWEN);
    const types = () => [...new Set(club().map(contact => contact['contact_type']))];
    await selectClub();
    await choose('Maybe later');
    await button('Save').dblclick();
    await marlo.page.getByText('3 contacts moved to “Maybe later”').waitFor();
    assert.deepEqual(types(), ['maybe_later']);

    await backOnList();
    await marlo.page.getByText('0 selected', { exact: true }).waitFor();
    await top().locator('marlo-checkbox input').click();
    await refuse('PATCH', '/contacts/bulk');
    await choose('Customer');
    await Promise.all([marlo.page.waitForResponse(/contacts\/bulk/), button('Try again').click()]);
    assert.deepEqual(types(), ['non_integrated_customer']);
    await button('Add order').first().click();
    await marlo.page.locator('marlo-add-order-modal').getByRole('button', { name: 'Close' }).click();
    await marlo.page.locator('marlo-add-order-modal').waitFor({ state: 'detached' });
    await button('Done').click();
    await backOnList();
    assert.equal(await top().locator('contact-type-label', { hasText: 'Customer' }).count(), CLUB.length);
  });

  it('sorts the matches, turns the order round, and keeps it for the next time, when it turns again', async () => {
    await start();
    const sort = async () => {
      await button('Sort, add or import').click();
      await button(/^First name/).click();
      await backOnList();
    };
    await searchClub();
    for (const names of [CLUB.toReversed(), CLUB, CLUB.toReversed()]) {
      await sort();
      assert.deepEqual(await cards().allTextContents(), names);
    }

    await button('Close').click();
    await marlo.page.locator('ion-modal').waitFor({ state: 'detached' });
    await marlo.page.getByRole('button', { name: 'Contacts' }).click();
    assert.equal(await cards().first().textContent(), CLUB.at(-1));
    await sort();
    assert.equal(await cards().first().textContent(), CLUB[0]);
  });

  it('moves with the finger only, also without animations', async () => {
    await start();
    const positions = await top()
      .locator('cdk-virtual-scroll-viewport')
      .evaluate(async list => {
        const seen: number[] = [];
        for (let turn = 1; turn <= 20; turn++) {
          list.scrollTop = turn * 100;
          await new Promise(requestAnimationFrame);
          await new Promise(requestAnimationFrame);
          seen.push(list.scrollTop);
        }
        return seen;
      });
    assert.deepEqual(
      positions,
      positions.map((_, index) => (index + 1) * 100),
    );
  });

  it("opens the first suggestion's profile by the keyboard's search key", async () => {
    await start();
    await top().getByRole('textbox').fill('<b>z');
    await marlo.page.keyboard.press('Enter');
    await marlo.page.locator('contact-profile').getByText(CLUB[0]).first().waitFor();
  });

  it('deletes one from the profile, who is then found no more', async () => {
    await start();
    await top().getByRole('textbox').fill("o'neil");
    await marlo.page
      .locator('search-result-item', { hasText: /O'Neil$/ })
      .last()
      .click();
    await marlo.page.locator('contact-profile').getByText('Details').first().click();
    await button('Delete contact').click();
    await marlo.page.getByText("Delete O'Neil for good?").waitFor();
    await Promise.all([
      marlo.page.waitForResponse(response => response.request().method() === 'DELETE'),
      button('Delete').dblclick(),
    ]);
    await backOnList();
    assert.equal(club().length, 2);
    await top().getByRole('textbox').fill(TAG);
    await button(TAG).click();
    await showsCards(2);
  });

  it('opens by its address with a type as chip, and leads into the app when it closes', async () => {
    await start();
    await button('Close').click();
    await marlo.page.locator('ion-modal').waitFor({ state: 'detached' });
    for (const leave of [() => button('Close').click(), () => marlo.page.goBack()]) {
      await marlo.page.evaluate(() => {
        history.pushState(null, '', '/app/contacts?contact_type=prospect');
        dispatchEvent(new PopStateEvent('popstate'));
      });
      await top().locator('.chip', { hasText: 'Prospect' }).waitFor();
      assert.deepEqual([...new Set(await top().locator('contact-type-label').allTextContents())], ['Prospect']);
      await leave();
      await marlo.page.waitForURL(/app\/more/);
      await marlo.page.locator('ion-modal').waitFor({ state: 'detached' });
    }

    await marlo.open('/app/contacts');
    await button('Close').click();
    await marlo.page.waitForURL(/app\/more/);
  });

  it('exports the prospects as a download in a browser', async () => {
    await start();
    account().contacts.change(club()[2].id, { contact_type: 'prospect' });
    await button('Sort, add or import').click();
    const [download] = await Promise.all([marlo.page.waitForEvent('download'), button(/^Export prospects/).click()]);
    assert.equal(download.suggestedFilename(), 'Prospects.csv');
    assert.match(await readFile(await download.path(), 'utf8'), /^\ufeff"first_name".*"山田"/s);
  });

  it('hands the export to another app on a phone', async () => {
    const started = startOnPhone(OPTIONS);
    await start(MAYA, started);
    const phone = await started;
    await phone.answer('Filesystem.writeFile', { uri: 'file:///data/Prospects.csv' });
    await button('Sort, add or import').click();
    await Promise.all([marlo.page.waitForResponse(/export-prospects/), button(/^Export prospects/).click()]);
    await button(/As a spreadsheet/).waitFor();
    assert.deepEqual(await phone.callsOf('FileOpener.open'), [
      { filePath: 'file:///data/Prospects.csv', contentType: 'text/plain', openWithDefault: false },
    ]);
  });
});
