/*
 * Filters, sorts and searches the content library as a user would, with items that the tests add
 * to or remove from the back end directly. Each test starts an app of its own and puts it in the
 * shared variable, which the helpers read at every call and afterEach closes. A test therefore has
 * to start its app before it uses a helper.
 */
import assert from 'node:assert/strict';
import { after, afterEach, describe, it } from 'node:test';
import { firmContentOf, ownContentOf, teamContentOf } from '../back-end/routes/content.ts';
import { Marlo, closeBrowser, startMarlo } from './support.ts';

const OWEN = 2;

describe('the content library', () => {
  let marlo: Marlo;
  // Playwright applies exact to strings only; a regular expression matches as it is written, which
  // lets /^Sort:/ find the button whatever follows the colon.
  const button = (name: string | RegExp) => marlo.page.getByRole('button', { name, exact: true });
  const field = () => marlo.page.getByRole('textbox', { name: 'Search' });
  // Waits for exactly these cards in this order, as both sides are joined to one string: "A|B"
  // differs from "B|A" and from "A|B|C".
  const showsCards = (...names: string[]) =>
    marlo.page.waitForFunction(
      names =>
        [...document.querySelectorAll('content-list .component__name')].map(name => name.textContent).join('|') ===
        names,
      names.join('|'),
    );

  async function start(entry: string): Promise<void> {
    marlo = await startMarlo({ browser: { serviceWorkers: 'block', reducedMotion: 'reduce' } });
    await marlo.open('/app/more');
    await button(entry).click();
  }

  async function choose(filter: RegExp, name: string): Promise<void> {
    await field().click();
    await button(filter).click();
    await marlo.page.getByRole('radio', { name, exact: true }).click();
    await marlo.page.locator('content-filter-action-sheet').waitFor({ state: 'detached' });
  }

  afterEach(async () => {
    await marlo.close();
    assert.deepEqual(marlo.errors, []);
  });
  after(closeBrowser);

  it('keeps chips, sort and typed text through a refresh', async () => {
    await start('Content');
    const { page } = marlo;
    // The chip of the preset country shows that the filters are in, so the choices below don't
    // come too early.
    await button('Remove United States').waitFor();
    await choose(/^Filter/, 'PDFs');
    await choose(/^Sort:/, 'A to Z');
    await showsCards('Checklist for workshops', 'Price list', 'Recipes with greens', 'Your first thirty days');

    // Europe takes the price list away and brings the spring catalogue, which is how the last list
    // shows that this chip has outlived the refresh.
    await choose(/^Country/, 'Europe');
    const firm = firmContentOf(marlo, 'aubrel');
    firm.add({ name: '<b>Autumn', category: 'partner_pdf' });
    // This one matches the search text as well, but it is no PDF and must stay out of the last
    // list.
    firm.add({ name: 'Autumn picture', category: 'partner_image' });
    await button('Refresh').click();
    await field().fill('AUTUMN');
    await page.locator('search-result-item', { hasText: '<b>Autumn' }).waitFor();
    assert.equal(await field().inputValue(), 'AUTUMN');
    // Leaving the search brings back the list with its chips and sort, now with the new PDF at its
    // head.
    await button('Cancel').click();
    await showsCards(
      '<b>Autumn',
      'Checklist for workshops',
      'Recipes with greens',
      'Spring catalogue, UK and Ireland',
      'Your first thirty days',
    );
  });

  it('finds an item by folder, by category and by search', async () => {
    await start('Folders');
    const { page } = marlo;
    // the user's third folder has the number of the favourites
    const workshops = page.locator('content-folder-list section', {
      has: page.getByRole('heading', { name: 'Workshops' }),
    });
    // Scrolls at every poll, because the height grows as further rows are drawn and one jump to
    // the end might stop short of the folder.
    await page.waitForFunction(() => {
      const folders = document.querySelector('content-folder-list');
      folders?.scrollTo(0, folders.scrollHeight);
      return [...document.querySelectorAll('h2')].some(({ textContent }) => textContent === 'Workshops');
    });
    await workshops.getByRole('button', { name: 'View all' }).click();
    await choose(/^Sort:/, 'Z to A');
    await showsCards('Workshop invitation', 'Checklist for workshops');

    await button('All folders').click();
    await page.locator('marlo-simple-card', { hasText: 'Events' }).click();
    await showsCards('Launch evening');

    await button('All folders').click();
    await field().fill('price l');
    await button('Price list').click();
    await page.getByRole('heading', { name: 'Search results' }).waitFor();
    await showsCards('Price list');
    // The state is part of the lookup, so the next line can match only once the tap has turned it.
    await page.locator('content-list').getByRole('button', { name: 'Favourite', pressed: false }).click();
    await page.locator('content-list').getByRole('button', { name: 'Favourite', pressed: true }).waitFor();
  });

  it('is a tab for a seller without a team, and comes alive with its first item', async () => {
    marlo = await startMarlo({ browser: { serviceWorkers: 'block', reducedMotion: 'reduce' } });
    const { page } = marlo;
    const account = marlo.accounts.get(OWEN)!;
    // Content comes from three sources, and all of them have to be empty before the app loads, or
    // the notice below wouldn't show.
    for (const items of [teamContentOf(account), ownContentOf(account), firmContentOf(marlo, 'vessaline')]) {
      items.list().forEach(({ id }) => items.remove(id));
    }
    await marlo.open('/app/more', OWEN);
    await page.getByRole('tab', { name: 'Content' }).click();
    await page.getByText('No content yet').waitFor();

    ownContentOf(account).add({ name: '山田', category: 'user_script' });
    // coming back to the app refreshes it once some minutes have passed
    await page.clock.setSystemTime(Date.now() + 7 * 60_000);
    await page.evaluate(() => document.dispatchEvent(new Event('resume')));
    await button('Remove United States').waitFor();
    await showsCards('山田');
    await field().click();
    // The only item is the seller's own, so this filter leaves nothing.
    await button('From your firm').click();
    await page.locator('content no-filter-results').waitFor();
  });
});
