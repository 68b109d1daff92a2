/*
 * Drives the team care page of the built app in a browser and checks the outcome on screen, in the
 * back end's accounts or in the scripts that were loaded. Every test begins with `start`, which
 * puts a fresh app into the shared `marlo`; the helpers read that variable when called, so they
 * work only after it. The clean-up closes this app, then fails the test if the page threw an
 * error. The browser outlives the single tests and is closed once, at the end.
 */
import assert from 'node:assert/strict';
import { after, afterEach, describe, it } from 'node:test';
import type { Account } from '../back-end/accounts.ts';
import { MAYA, Marlo, closeBrowser, eventually, startMarlo, topModal } from './support.ts';

const HARUKA = 3;
/**
 * `startMarlo` spreads `browser` over its own context options, so the phone's viewport stays. With
 * service workers blocked, script requests show up as responses of the page, where the chart
 * library test listens.
 */
const OPTIONS = { browser: { serviceWorkers: 'block', reducedMotion: 'reduce' } } as const;

describe('team care', () => {
  let marlo: Marlo;
  // The topmost modal is looked up anew at each action, so the same call means another modal once
  // one has opened or closed. Wait for that change before using it.
  const button = (name: string | RegExp) => topModal(marlo.page).getByRole('button', { name, exact: true });
  // Without `first()`, waiting would throw as soon as several elements match.
  const shown = (selector: string) => marlo.page.locator(selector).first().waitFor();
  const gone = (selector: string) => marlo.page.locator(selector).waitFor({ state: 'detached' });

  async function openTile(name: string, tag: string): Promise<void> {
    await marlo.page.locator('team-care-page').getByRole('button', { name, exact: true }).click();
    await shown(tag);
  }

  async function start(pk = MAYA, prepare?: (account: Account) => void) {
    marlo = await startMarlo(OPTIONS);
    // The data changes before the page opens, so the app's first load already has it. `marlo` is
    // set by now, so `prepare` may use its page as well.
    prepare?.(marlo.accounts.get(pk)!);
    await marlo.open('/app/team-care', pk);
  }

  afterEach(async () => {
    // Closing comes before the check, so that a page error does not leave the context and the back
    // end open.
    await marlo.close();
    assert.deepEqual(marlo.errors, []);
  });
  after(closeBrowser);

  it('leads through a tile to its last task, and closes only after the last note', async () => {
    await start();
    const { page } = marlo;
    await openTile('Emerging leader', 'team-care-task');

    for (const left of [2, 1]) {
      // The completed task must have left the list before the next `first()`, which could
      // otherwise pick it again.
      await page.waitForFunction(left => document.querySelectorAll('team-care-task').length === left, left);
      await page.locator('team-care-task .component__main').first().click();
      await shown('task-actions-modal marlo-line-chart canvas[width]');
      await button('Complete').click();
      await shown('add-note-tags');
      await gone('task-actions-modal');
      // The list has to stay beneath the note, even in the second round, when no task is left.
      assert.equal(await page.locator('team-care-task-list-modal').count(), 1);
      await button('Next').click();
      await gone('add-note-tags');
    }
    await gone('team-care-task-list-modal');
    const { tasks } = marlo.accounts.get(MAYA)!;
    const open = () => tasks.list().filter(task => task['task_type'] === 'marlo_team_emerging' && !task['completed']);
    // The screen can be ahead of the back end, so the tasks are read again every 25 ms, up to 400
    // times.
    await eventually(() => open().length, 0);

    await page.getByRole('button', { name: 'First customer' }).click();
    await page.getByText('No open tasks of this kind').first().waitFor();
    await gone('ion-modal');
    await openTile('Shared content', 'content-modal');
  });

  it('sorts, searches and texts team members', async () => {
    const member = (first_name: string, level: number, phone?: string) =>
      ({ first_name, last_name: '', level, phone, contact_type: 'downline', user_id: first_name }) as const;
    await start(MAYA, ({ contacts }) =>
      [member('Zora', 10, '+1 512 555 0999'), member('Yara', 10)].forEach(one => contacts.add(one)),
    );
    const { page } = marlo;
    await openTile('Team members', 'contact-list-item');

    await button('Sort, add or import').click();
    await page.locator('[data-property=level]').click();
    await page.locator('contact-list-item').first().getByText('Level 10').waitFor();
    await gone('[data-property=level]');

    await topModal(page).getByRole('textbox').click();
    await page.locator('search-result-item').getByText('Level 10').click();
    // Zora and Yara are expected to be the only two at level 10, so "Select all" below ticks just
    // them.
    await page.waitForFunction(() => document.querySelectorAll('contact-list-item').length === 2);

    await button('Send content to several people').click();
    await topModal(page).getByRole('checkbox', { name: 'Select all' }).click();
    await button('Attach content').click();
    await page.locator('attach-content-modal button:has(content-tile)').first().click();
    await gone('attach-content-modal');
    await button('Send').click();
    await shown('message-editor');
    // Yara has no number
    await topModal(page).getByRole('heading', { name: /Zora/ }).waitFor();
    await topModal(page).locator('footer marlo-button-new button').click();
    // One send finishes the round of two, since Yara is passed over.
    await page.getByText('all done').waitFor();

    assert.equal(await page.locator('contact-list-item :checked').count(), 0);
  });

  it('opens the tree level by level, also where names form a circle, and a member’s performance from it', async () => {
    // `names.at(index - 1)` closes the circle: for Aa the index is -1, which gives Ac; Ab gets Aa,
    // and Ac gets Ab.
    await start(HARUKA, ({ contacts }) =>
      ['Aa', 'Ab', 'Ac'].forEach((first_name, index, names) =>
        contacts.add({
          first_name,
          last_name: '',
          contact_type: 'downline',
          account_status: 'active',
          level: index + 1,
          partner_data: { sponsor_first_name: names.at(index - 1) },
          partner_extra: { kpi: { sv: 1234.9 } },
        }),
      ),
    );
    await openTile('Enrollment tree', 'nested-team-branch');
    for (const name of ['Aa', 'Ab', 'Ac']) {
      await button(`People enrolled by ${name}`).click();
    }
    // Matches only inside four branches nested in one another: Aa, Ab, Ac, and then Aa once more.
    // A tree that left out people already drawn would fail here.
    await marlo.page.locator('nested-team-branch '.repeat(4)).getByText('Aa', { exact: true }).waitFor();

    await topModal(marlo.page).getByText('Ac', { exact: true }).click();
    await marlo.page.locator('contact-details').getByRole('button', { name: 'Performance' }).click();
    // The `sv` of 1234.9 must not be rounded up: 1,235 would not match.
    await marlo.page.locator('vq-performance-graph').getByText('1,234').waitFor();
  });

  it('switches the metric, which the next graph keeps, and fetches the chart library only to draw', async () => {
    const scripts: Promise<string>[] = [];
    // Listening starts in `prepare`, before the page opens, so the scripts of the first load are
    // collected too. A body that cannot be read counts as empty text instead of rejecting.
    await start(MAYA, () =>
      marlo.page.on(
        'response',
        response => response.url().endsWith('.js') && scripts.push(response.text().catch(() => '')),
      ),
    );
    const { page } = marlo;
    const hasChartLibrary = async () => (await Promise.all(scripts)).some(code => code.includes('chartjs'));
    await openTile('Emerging leader', 'mini-performance-graph svg');
    // The tile's small graph is an SVG and is already drawn here, so it must have managed without
    // the library.
    assert.equal(await hasChartLibrary(), false);
    await button('Close').click();

    await openTile('Performance', 'marlo-line-chart canvas[width]');
    assert.equal(await hasChartLibrary(), true);
    await button('Whole team').click();
    await page.locator('marlo-line-chart canvas').click();
    await page
      .locator('.component__tooltip')
      .first()
      .getByText(/New orders: \d/)
      .waitFor();
    await button('Close').click();

    await openTile('Emerging leader', 'team-care-task');
    await page.locator('team-care-task .component__main').first().click();
    // This graph is in another modal than the one where "Whole team" was tapped, so the choice
    // must have outlived that modal.
    await page.locator('task-actions-modal').getByRole('button', { name: 'Whole team', pressed: true }).waitFor();
  });

  it('draws the volumes of a longer period and of another figure', async () => {
    await start(HARUKA);
    await openTile('Performance', 'marlo-line-graph svg');
    await marlo.page.getByLabel('Period').selectOption('last-year');
    await marlo.page.getByLabel('Volume', { exact: true }).selectOption('total_sv');
    // `nth` counts from 0, so this waits for a twelfth labelled month.
    await marlo.page
      .getByLabel(/^Team SV, \d{4}\/\d\d/)
      .nth(11)
      .waitFor();
  });
});
