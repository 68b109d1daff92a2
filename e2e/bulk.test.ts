import assert from 'node:assert/strict';
import { after, afterEach, beforeEach, describe, it } from 'node:test';
import type { Locator } from 'playwright-core';
import { notesOf } from '../back-end/routes/contact-notes.ts';
import { MAYA, Marlo, closeBrowser, startMarlo, topModal } from './support.ts';

const NOTE = "O'Neil & 山田 want <b>samples</b>";

describe('notes, tags and many tasks at once', () => {
  let marlo: Marlo;
  const account = () => marlo.accounts.get(MAYA)!;
  const top = () => topModal(marlo.page);
  const button = (name: string | RegExp) => top().getByRole('button', { name, exact: true });
  const allClosed = () => marlo.page.waitForFunction(() => !document.querySelector('ion-modal'));
  const order = (body: object) => marlo.app.inject({ method: 'POST', url: '/__control/next', body });
  const refuse = (method: string, path: string, times = 1) => order({ method, path, times, status: 400 });
  const writes = async (method: string, path: string) =>
    (await marlo.app.inject('/__control/calls'))
      .json<{ method: string; url: string; body: { id: string; date_assigned_timestamp: number } }[]>()
      .filter(call => call.method === method && call.url.includes(path));
  const completed = () =>
    account()
      .tasks.list()
      .filter(task => task['completed']).length;
  const tagged = () =>
    account()
      .contacts.list()
      .filter(contact => (contact['tags'] as string[])?.includes('autumn'));
  const noted = () =>
    notesOf(account())
      .list()
      .filter(note => note['notes'] === NOTE);

  async function choose(sheet: string, action: string, modal: string): Promise<void> {
    await marlo.page.locator(`${sheet} button`).click();
    await button(action).click();
    await marlo.page.locator(`${modal} h1`).waitFor();
  }

  async function writeNote(control: Locator, text: string): Promise<void> {
    await control.click();
    await marlo.page.locator('text-modal textarea').fill(text);
    await button('Add note').click();
    await marlo.page.locator('text-modal').waitFor({ state: 'detached' });
  }

  /** The tag is typed and not added. */
  async function writeNoteAndTag(text = NOTE): Promise<void> {
    await writeNote(button('What would you like to remember?'), text);
    await top().locator('tags-editor input').fill('autumn');
  }

  beforeEach(async () => {
    marlo = await startMarlo({ browser: { serviceWorkers: 'block', reducedMotion: 'reduce' } });
    await marlo.open('/kit/bulk');
  });
  afterEach(async () => {
    await marlo.close();
    assert.deepEqual(marlo.errors, []);
  });
  after(closeBrowser);

  it('a refused note comes back with its text and target, and is stored once', async () => {
    const { page } = marlo;
    await page.locator('#note button').click();
    await writeNoteAndTag();
    await page.getByLabel('Attach note to').selectOption({ index: 1 });
    await refuse('POST', '/contact-notes');
    await button('Next').dblclick();

    await page.getByText("What's still here wasn't saved").waitFor();
    await top().getByText(NOTE).waitFor();
    assert.equal(await page.getByText('Note and tags saved').count(), 0);
    await button('Next').dblclick();
    await page.getByText('Note and tags saved').waitFor();
    assert.equal(noted().length, 1);
    assert.deepEqual(
      tagged().map(({ id }) => id),
      [noted()[0]['contact_id']],
    );
  });

  it('the picker finds by any case, and refuses who may not be contacted', async () => {
    const { page } = marlo;
    account().contacts.add({ first_name: 'Zoë', last_name: "O'Neil <b>", do_not_contact: true });
    account().contacts.add({ first_name: 'Zoë', last_name: 'Yamada 山田' });
    await marlo.open('/kit/bulk');
    await page.locator('#pick button').click();
    await page.locator('contact-select input').fill('ZOË ');
    await button(/O'Neil <b>.*Do not contact/).click({ force: true });
    await page.locator('contact-select input').fill('山田');
    await button(/Yamada/).click();
    await page.getByText('Picked: Zoë Yamada 山田').waitFor();
  });

  it('completing goes on with what was refused, and then nobody gets the note twice', async () => {
    const { page } = marlo;
    const before = completed();
    await choose('#care', 'Complete', 'bulk-complete-tasks-modal');
    await refuse('PATCH', '/tasks/', 3);
    await button('Complete').click();
    await page.getByText('Only 9 of 12 tasks went through').waitFor();
    await button('Complete').click();
    await button('Add note and tags').click();
    assert.equal(completed(), before + 12);
    const sent = await writes('PATCH', '/tasks/');
    assert.equal(sent.length, 15);

    const notes = notesOf(account()).list().length;
    await writeNoteAndTag('Want samples');
    await refuse('POST', '/contact-notes', 2);
    await button('Save').click();
    await page.getByText("This wasn't saved for everyone").waitFor();
    await writeNote(top().getByText('Want samples'), NOTE);
    await button('Save').click();
    await allClosed();
    const people = [...new Set(sent.map(({ body }) => account().tasks.get(body.id)!['contact_id']))].sort();
    assert.equal(notesOf(account()).list().length, notes + people.length);
    assert.deepEqual(
      noted()
        .map(note => note['contact_id'])
        .sort(),
      people,
    );
    assert.deepEqual(
      tagged()
        .map(({ id }) => id)
        .sort(),
      people,
    );
  });

  it('rescheduling keeps the chosen day over a refusal', async () => {
    await choose('#prospecting', 'Reschedule', 'bulk-reschedule-tasks-modal');
    await button(/next week/i).click();
    await button(/tomorrow/i).click();
    await refuse('PATCH', '/tasks/', 12);
    await button('Save').click();
    await marlo.page.getByText("That didn't go through").waitFor();
    await button('Save').click();
    await allClosed();

    const tomorrow = new Date();
    tomorrow.setDate(tomorrow.getDate() + 1);
    const sent = (await writes('PATCH', '/tasks/')).map(({ body }) => body);
    assert.ok(sent.every(task => new Date(task.date_assigned_timestamp * 1000).getDate() === tomorrow.getDate()));
    const ids = new Set(sent.map(({ id }) => id));
    const days = [...ids].map(id => new Date(account().tasks.get(id)!['date_assigned'] as string).toDateString());
    assert.deepEqual(days, Array(12).fill(tomorrow.toDateString()));
  });

  it('removing is asked for once, and can be left when it takes long', async () => {
    const { page } = marlo;
    await choose('#care', 'Remove tasks', 'bulk-remove-tasks-modal');
    let release = () => {};
    const network = new Promise<void>(resolve => (release = resolve));
    await page.route('**/tasks/*', route => network.then(() => route.continue()));
    await page.clock.install();
    await button('Remove').dblclick();
    await page.getByText('Removing…').waitFor();
    assert.equal(await button('Close').count(), 0);
    await page.clock.fastForward(9000);
    await button('Close').click();
    await allClosed();

    let answers = 0;
    const allAnswered = page.waitForResponse(answer => answer.request().method() === 'DELETE' && ++answers === 12);
    release();
    await allAnswered;
    assert.equal((await writes('DELETE', '/tasks/')).length, 12);
  });
});
