import assert from 'node:assert/strict';
import { after, afterEach, beforeEach, describe, it } from 'node:test';
import type { Locator } from 'playwright-core';
import { ownContentOf, teamContentOf } from '../back-end/routes/content.ts';
import { openFolder } from './library-steps.ts';
import { pictureFile } from './picture-file.ts';
import { MAYA, Marlo, closeBrowser, eventually, startMarlo, tapTwice } from './support.ts';

describe("a seller's own content", () => {
  let marlo: Marlo;
  const account = () => marlo.accounts.get(MAYA)!;
  const at = (selector: string) => marlo.page.locator(selector);
  const button = (scope: string | Locator, name: string | RegExp) =>
    (typeof scope === 'string' ? at(scope) : scope).getByRole('button', { name, exact: true });
  const gone = (selector: string) => at(selector).waitFor({ state: 'detached' });
  const notice = (text: string) => at('toasts').getByText(text).waitFor();
  const card = (name: string) => at('content-item').getByRole('group', { name, exact: true });
  const refuse = (method: string, path: string) =>
    marlo.app.inject({ method: 'POST', url: '/__control/next', body: { method, path, status: 400 } });
  const field = (label: string) => at('add-content-modal').getByLabel(label);

  async function refresh(): Promise<void> {
    const loaded = marlo.page.waitForResponse(/\/content(\?|$)/);
    await marlo.page.evaluate(() => {
      // the app refreshes only every few minutes
      const { now } = Date;
      Date.now = () => now() + 10 * 60_000;
      document.dispatchEvent(new Event('resume'));
    });
    await loaded;
  }

  async function openLibraryAt(folder: string): Promise<void> {
    await marlo.open('/app/more');
    await marlo.page.getByText('Folders', { exact: true }).click();
    await openFolder(folder)(marlo);
  }

  async function openActionsOf(name: string): Promise<void> {
    await card(name).locator('.component__open').click();
    await button('content-details-modal', 'Actions').click();
  }

  beforeEach(async () => {
    marlo = await startMarlo({ browser: { serviceWorkers: 'block', reducedMotion: 'reduce' } });
    await marlo.page.route('https://img.youtube.com/**', route => route.abort());
  });
  afterEach(async () => {
    await marlo.close();
    assert.deepEqual(marlo.errors, []);
  });
  after(closeBrowser);

  it('grows by a script, a link, a video and a picture', async () => {
    const before = ownContentOf(account()).list().length;
    const editor = 'add-content-modal';
    const start = async (kind: string) => {
      await button('add-menu', 'Add content').click();
      await button(editor, kind).click();
    };
    const save = async (name: string) => {
      await field('Name').fill(name);
      await tapTwice(button(editor, 'Save'));
      await gone(editor);
    };
    await marlo.open('/app/add');

    await start('Skip');
    await field('Name').fill('Script');
    await field('Message').fill('Hello there');
    await field('Suggest it for').selectOption({ label: 'Follow-up' });
    await refuse('POST', '/user-content');
    await button(editor, 'Save').click();
    await notice("That didn't work");
    await save("O'Neil <b> 山田");

    await start('Link');
    await field('Web address').fill('javascript:alert(1)');
    await field('Web address').blur();
    await at(editor).getByText('starting with https://').waitFor();
    await field('Web address').fill('https://aubrel.example/offer');
    await button(editor, 'Next').click();
    await save('Link');

    await start('Video');
    await field('Web address').fill('https://youtu.be/abcdefghijk');
    await button(editor, 'Next').click();
    await save('Video');

    await start('Picture');
    // made in the page: handing over so large a file takes many seconds
    await at('input[type=file]').evaluate((input: HTMLInputElement) => {
      const chosen = new DataTransfer();
      chosen.items.add(new File([new Uint8Array(15_000_001)], 'huge.png', { type: 'image/png' }));
      input.files = chosen.files;
      input.dispatchEvent(new Event('change', { bubbles: true }));
    });
    await at(editor).getByText('larger than 15 MB').waitFor();
    await at('input[type=file]').setInputFiles(await pictureFile(marlo.page));
    await button(editor, 'Next').click();
    await at(`${editor} marlo-toggle input`).click();
    await save('Picture');

    const added = ownContentOf(account()).list().slice(before);
    assert.deepEqual(
      added.map(({ name, category, task_type, text, url }) => [name, category, task_type, text, url]),
      [
        ["O'Neil <b> 山田", 'user_script', 'follow_up', 'Hello there', ''],
        ['Link', 'user_link', null, '', 'https://aubrel.example/offer'],
        ['Video', 'user_video', null, '', 'https://youtu.be/abcdefghijk'],
        ['Picture', 'user_image', null, '', ''],
      ],
    );
    const copy = teamContentOf(account()).list().at(-1)!;
    assert.match(String(added[3]['image_url']), /uploads/);
    assert.deepEqual([copy['user_content_id'], copy['url']], [added[3].id, added[3]['image_url']]);
  });

  const names = () =>
    [ownContentOf, teamContentOf].map(of =>
      of(account())
        .list()
        .map(({ name }) => name),
    );

  it('is shared with the team, edited there and deleted, and no item of the same number is touched', async () => {
    const [own, team] = names();
    await openLibraryAt('Welcome pack');

    await card('Coffee this week?').locator('.component__open').click();
    await at('content-details-modal marlo-toggle input').click();
    await notice('is now in the team library');
    await gone('content-details-modal');
    // the copy lies in no folder yet
    await card('Coffee this week?').waitFor({ state: 'detached' });
    await button('content-categories', 'All folders').click();
    await openFolder('Team content')(marlo);

    await openActionsOf('Coffee this week?');
    await button('content-actions-modal', 'Edit').click();
    await field('Name').fill('Tea this week?');
    await refresh();
    await tapTwice(button('add-content-modal', 'Save'));
    await gone('content-details-modal');
    await eventually(names, [own, [...team, 'Tea this week?']]);

    await openActionsOf('Tea this week?');
    await button('content-actions-modal', 'Delete team content').click();
    await tapTwice(button('delete-content-modal', 'Delete'));
    await notice('Content deleted');
    await gone('content-details-modal');
    assert.deepEqual(names(), [own.slice(1), team]);
  });

  it('keeps the name that it was given last, in the team library and out of it, and leaves without its source', async () => {
    const [own, team] = [ownContentOf, teamContentOf].map(of => of(account()));
    const { id } = own.add({ name: 'Coffee', category: 'user_script', tags: [] });
    const open = async (folder: string, name: string) => {
      const loaded = marlo.page.waitForResponse(/\/content(\?|$)/);
      await openLibraryAt(folder);
      await loaded;
      await card(name).locator('.component__open').click();
    };
    const flipSwitch = async (text: string) => {
      await at('content-details-modal marlo-toggle input').click();
      await notice(text);
      await gone('content-details-modal');
    };

    await open('My content', 'Coffee');
    await flipSwitch('is now in the team library');
    own.change(id, { name: 'Tea' });
    await open('Team content', 'Coffee');
    await flipSwitch('is no longer in the team library');
    await open('My content', 'Tea');
    await flipSwitch('is now in the team library');
    const copy = team.list().at(-1)!;
    assert.deepEqual([own.get(id)!['name'], copy['name']], ['Tea', 'Tea']);

    team.change(copy.id, { name: 'Cocoa' });
    await open('Team content', 'Cocoa');
    own.remove(id);
    await flipSwitch('is no longer in the team library');
    assert.equal(team.get(copy.id)!['hidden'], true);
  });

  it('is favoured and filed, in folders that are made, renamed and deleted', async () => {
    const stored = (name: string) => account().collection(name).list();
    const folderNames = () => stored('content-folder').map(({ name }) => name);
    const picker = 'marlo-content-item-select-folder';
    const panel = 'marlo-content-item-action-panel';
    const openPanel = () => at('content-categories .component__action[aria-haspopup=dialog]').click();
    const coffee = card('Coffee this week?');
    await openLibraryAt('Welcome pack');

    await tapTwice(button(coffee, 'Favourite'));
    await coffee.locator('[aria-pressed=true]').waitFor();
    assert.equal(stored('favorite-content').filter(mark => mark['user_content'] === 1).length, 1);

    await button(coffee, 'Actions').click();
    await button(coffee, 'Add to folder').click();
    await tapTwice(button(picker, 'Workshops'));
    await notice('Added to “Workshops”');
    await gone(picker);

    await button(coffee, 'Actions').click();
    await button(coffee, 'Add to folder').click();
    await button(picker, 'Add folder').click();
    await marlo.page.getByLabel('Folder name').fill('Mornings');
    await tapTwice(button('marlo-add-content-folder-modal', 'Create and add'));
    await gone('marlo-add-content-folder-modal');

    // the firm's item has the own item's number
    await button(card('A first hello'), 'Remove from folder').click();
    await button('marlo-content-item-remove-from-folder', 'Remove').click();
    await card('A first hello').waitFor({ state: 'detached' });
    const foldersOf = (idField: string) =>
      stored('content-folder-item').flatMap(item => (item[idField] === 1 ? item['folder_id'] : []));
    await eventually(() => [foldersOf('user_content_id'), foldersOf('partner_content_id')], [[1, 3, 4], []]);

    await openActionsOf('Coffee this week?');
    await button('content-actions-modal', 'Remove from folder').click();
    await coffee.waitFor({ state: 'detached' });
    await gone('content-details-modal');

    const renaming = 'marlo-edit-content-folder-modal';
    await openPanel();
    await button(panel, 'Rename folder').click();
    await at(renaming).getByLabel('Folder name').fill('Starters');
    await refuse('PATCH', '/content-folder/');
    await button(renaming, 'Update').click();
    await at(renaming).getByText("couldn't rename").waitFor();
    await refresh();
    await tapTwice(button(renaming, 'Update'));
    await gone(renaming);
    await marlo.page.getByRole('heading', { name: 'Starters' }).waitFor();

    await openPanel();
    await button(panel, 'Delete folder').click();
    await tapTwice(button('marlo-delete-content-folder-modal', 'Delete'));
    await gone(panel);
    await at('content-folder-list').waitFor();
    assert.deepEqual(folderNames(), ['Skin care week', 'Workshops', 'Mornings']);
  });
});
