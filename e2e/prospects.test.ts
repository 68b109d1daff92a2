import assert from 'node:assert/strict';
import { after, afterEach, describe, it } from 'node:test';
import { startOnPhone } from './phone.ts';
import { pictureFile } from './picture-file.ts';
import { MAYA, Marlo, boxOf, closeBrowser, startMarlo } from './support.ts';

const OPTIONS = { browser: { serviceWorkers: 'block', reducedMotion: 'reduce' } } as const;
const IPHONE = 'Mozilla/5.0 (iPhone; CPU iPhone OS 18_0 like Mac OS X) AppleWebKit/605.1.15 Mobile/15E148';

describe('prospecting, inviting, importing and merging', () => {
  let marlo: Marlo;
  const account = () => marlo.accounts.get(MAYA)!;
  const people = () => account().contacts.list().length;
  const button = (name: string | RegExp) => marlo.page.getByRole('button', { name, exact: true }).last();
  const sees = (text: string | RegExp) => marlo.page.getByText(text).last().waitFor();
  const closed = (tag: string) => marlo.page.locator(tag).waitFor({ state: 'detached' });
  const refuse = (path: string, times = 1) =>
    marlo.app.inject({ method: 'POST', url: '/__control/next', body: { method: 'POST', path, times, status: 400 } });
  const posts = async (path: string) =>
    (await marlo.app.inject('/__control/calls'))
      .json<{ method: string; url: string }[]>()
      .filter(({ method, url }) => method === 'POST' && url.includes(path)).length;

  async function eventually(isSo: () => unknown): Promise<void> {
    for (const end = Date.now() + 10_000; !(await isSo()); await marlo.page.waitForTimeout(50)) {
      assert.ok(Date.now() < end, String(isSo));
    }
  }

  afterEach(async () => {
    await marlo.close();
    assert.deepEqual(marlo.errors, []);
  });
  after(closeBrowser);

  it('all tasks of today are completed at once', async () => {
    const { page } = (marlo = await startMarlo(OPTIONS));
    await marlo.open('/kit/prospects');
    await button('Open the prospects').click();
    await page.locator('prospects task').first().waitFor();
    await page.getByRole('switch').click();
    await page.getByLabel('Select all').click();
    const count = parseInt(await page.getByText(/^\d+ selected/).innerText());
    await button('Next').click();
    await button('Complete').click();
    await page.locator('bulk-complete-tasks-modal footer marlo-button-new button').first().click();
    await page.locator('bulk-complete-tasks-success-modal').waitFor();
    await page.locator('prospects').getByText(`${count} completed`).waitFor();
    assert.equal(await page.locator('prospects task').count(), 0);
  });

  it('the funnel fills the day with five reach-outs, and withdraws them again', async () => {
    const { page } = (marlo = await startMarlo(OPTIONS));
    const { tasks, contacts } = account();
    tasks.list().forEach(({ id }) => tasks.remove(id));
    ['Al', 'Bo', 'Cy', 'Di', 'Ed'].forEach(first_name => contacts.add({ first_name, phone: '+1 512 555 0100' }));
    const open = () => tasks.list().filter(task => task['created_by_marlo'] && !task['skipped']).length;
    await marlo.open('/kit/prospects?recommended=1');
    await button('Open the prospects').click();
    await page.locator('contact-list-item').first().waitFor();
    await page.getByRole('switch').click();
    await eventually(() => open() === 5 && account().user['fill_funnel'] === true);
    await sees('Turn off');
    await page.getByRole('switch').click();
    await eventually(() => open() === 0 && account().user['fill_funnel'] === false);
  });

  it('an invitation is asked for once, again after a refusal, and goes to the share sheet', async () => {
    const phone = (marlo = await startOnPhone(OPTIONS));
    const { page } = phone;
    account().contacts.add({ first_name: 'Zed <i>', last_name: "O'Neil" });
    await refuse('direct-invites');
    await marlo.open('/kit/prospects');
    await button('Invite contacts').click();
    await page.locator('contacts-search-autocomplete input').fill('zed');
    await page.locator('search-result-item button').first().click();
    await sees("Invite Zed <i> O'Neil to your team");
    await sees("couldn't get the invite link");
    await page.locator('marlo-contact-invite-modal textarea').fill('Join us');
    assert.ok(await button('Send invite').isDisabled());
    await button('Close').click();
    await closed('marlo-contact-invite-modal');
    assert.equal(await posts('direct-invites'), 1);

    await button('Invite').click();
    await eventually(() => button('Send invite').isEnabled());
    const text = `Hello! ${await page.locator('textarea').inputValue()}`;
    assert.match(text, /\/onboarding\/invite\S*\?di=[\w-]+$/);
    await page.locator('textarea').fill(text);
    await button('Send invite').dblclick();
    await closed('invite-contacts-modal');
    assert.deepEqual(await phone.callsOf('Share.share'), [{ text, title: 'Invite' }]);
    assert.deepEqual(await phone.callsOf('Clipboard.write'), [{ string: text }]);
    assert.equal(await posts('direct-invites'), 2);
  });

  it('the address book comes in once, however often it is imported', async () => {
    const { page } = (marlo = await startMarlo(OPTIONS));
    const before = people();
    async function importAll(): Promise<void> {
      await button('Import phone contacts').click();
      await button('Next').dblclick();
      await page.waitForURL('**/app/daily');
      await closed('sync-contacts-modal');
    }

    await marlo.open('/app/add');
    await refuse('contacts/bulk');
    await importAll();
    await sees("couldn't be imported");
    for (let round = 0; round < 2; round++) {
      await marlo.open('/app/add');
      await importAll();
      await eventually(() => people() > before);
      await page
        .getByText(/Importing contacts/i)
        .last()
        .waitFor({ state: 'hidden' });
    }
    assert.equal(people(), before + 8);
    await marlo.open('/kit/prospects?recommended=1');
    await button('Open the prospects').click();
    await sees('Marisol Quintero');
  });

  it('a refused permission leads to the settings, and locks nobody in', async () => {
    const phone = (marlo = await startOnPhone(OPTIONS));
    await marlo.open('/app/add');
    await button('Import phone contacts').click();
    await phone.answer('Contacts.requestPermissions', { contacts: 'prompt-with-rationale' });
    await button('Next').click();
    await button('Go to settings').click();
    await eventually(async () => (await phone.callsOf('NativeSettings.open')).length);
    await button('Close').click();
    await closed('sync-contacts-modal');
  });

  for (const [device, start, userAgent] of [
    ['a browser', startMarlo, undefined],
    // there only a tap opens another window, and the provider's address comes later
    ['an iPhone', startOnPhone, IPHONE],
  ] as const) {
    it(`an e-mail account is imported by way of its provider on ${device}, and a failure is told as one`, async () => {
      const { page } = (marlo = await start({ browser: { ...OPTIONS.browser, userAgent } }));
      const before = people();
      await refuse('nylas/contacts');
      for (const outcome of [/couldn't import from maya@post.example/, /from maya@post.example are on their way/]) {
        await marlo.open('/app/add');
        await button('Import e-mail contacts').click();
        await button('Continue with Outlook').click();
        await page.getByLabel('E-mail address').fill('maya@post');
        assert.ok(await button('Import contacts').isDisabled());
        await page.getByLabel('E-mail address').fill('maya@post.example');
        await button('Import contacts').click();
        await sees(outcome);
      }
      await eventually(() => people() === before + 2);
      await button('Fantastic').click();
      await page.waitForURL('**/app/daily');
      assert.equal(await posts('nylas/contacts'), 2);
    });
  }

  it('an import that began in the list of contacts leads back to it', async () => {
    const phone = (marlo = await startOnPhone(OPTIONS));
    const { page, context } = marlo;
    await context.route('**/oauth2/mailbox*', route => route.abort());
    await marlo.open('/app/more');
    await button('Contacts').click();
    await button('Sort, add or import').click();
    await button('E-mail contacts').click();
    await button('Continue with Outlook').click();
    await page.getByLabel('E-mail address').fill('maya@post.example');
    await button('Import contacts').click();
    await closed('email-contacts-import');
    await phone.send('App.appUrlOpen', {
      url: 'aubrel://com.aubrel.marlo/app/contacts/email-contacts-importing?code=consent',
    });
    await button('Fantastic').click();
    await page.waitForURL('**/app/more');
    await page.locator('contacts-search-autocomplete input').fill('raman');
    await sees('Priya Raman');

    // whoever declines the consent is not left on an empty page
    await page.goto(`${marlo.url}/app/contacts/email-contacts-importing?error=access_denied`);
    await page.waitForURL('**/app/daily');
  });

  it('two contacts become one, and only then is it said', async () => {
    const { page } = (marlo = await startMarlo(OPTIONS));
    const { id } = account().contacts.add({ first_name: 'Zed <i>', contact_type: 'prospect' });
    account().contacts.add({ first_name: 'Zeddy', last_name: '山田', contact_type: 'upline' });
    const before = people();
    await refuse('contacts/merge');
    for (const outcome of ["That didn't work", 'Contacts merged']) {
      assert.equal(await page.getByText('Contacts merged').count(), 0);
      await marlo.open(`/contact/${id}`);
      await button('Merge with another contact').click();
      await sees('merge Zed <i> with?');
      await page.locator('merge-contact input').fill('zeddy 山');
      await button(/Zeddy/).click();
      await button('Merge').dblclick();
      await sees(outcome);
      await closed('contact-profile');
    }
    assert.deepEqual([people(), await posts('contacts/merge')], [before - 1, 2]);
  });

  it('a picture is dragged, turned, and saved as a small square', async () => {
    const { page } = (marlo = await startMarlo(OPTIONS));
    await marlo.open('/kit/prospects');
    async function choose(width: number, height: number): Promise<void> {
      const chooser = page.waitForEvent('filechooser');
      await button('Profile picture').click();
      await (await chooser).setFiles(await pictureFile(page, width, height));
      await page.locator('.ngx-ic-cropper').waitFor();
    }
    /** Its size, and its colours in the middle of the top and of the bottom. */
    async function save(): Promise<unknown> {
      await button('Save').click();
      await closed('upload-profile-picture-modal');
      return page.locator('upload-profile-picture img').evaluate(async (image: HTMLImageElement) => {
        await image.decode();
        const context = new OffscreenCanvas(200, 200).getContext('2d')!;
        context.drawImage(image, 0, 0);
        const colourAt = (y: number) => (context.getImageData(100, y, 1, 1).data[0] > 127 ? 'red' : 'blue');
        return [image.naturalWidth, image.naturalHeight, colourAt(30), colourAt(170)];
      });
    }

    await button('Change picture').click();
    await choose(900, 600);
    await button('Back').click();
    await choose(90, 60);
    const { x, y } = await boxOf(page.locator('.ngx-ic-cropper'));
    await page.mouse.move(x + 100, y + 100);
    await page.mouse.down();
    await page.mouse.move(x + 160, y + 100, { steps: 4 });
    await page.mouse.up();
    assert.deepEqual(await save(), [200, 200, 'red', 'red']);
    await eventually(() => account().user['picture_absolute_url']);

    await button('Change picture').click();
    await choose(900, 600);
    const source = () => page.locator('.ngx-ic-source-image').getAttribute('src');
    const upright = await source();
    await button('Rotate').click();
    await eventually(async () => (await source()) !== upright);
    assert.deepEqual(await save(), [200, 200, 'red', 'blue']);
  });
});
