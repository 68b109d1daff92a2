/*
 * Tries single widgets on their demo pages, each test with a Marlo of its own that is closed again
 * and checked for page errors. The tests act as a user does and then look at three things: the
 * page, the PATCH requests that save a choice, and what a refused request leaves behind. The time
 * zone is fixed, so that dates come out the same wherever the tests run.
 */
import assert from 'node:assert/strict';
import { after, afterEach, beforeEach, describe, it } from 'node:test';
import { Marlo, boxOf, closeBrowser, showNextMonth, startMarlo } from './support.ts';
import { failing } from './tour/runner/stop.ts';

describe('the widgets', () => {
  let marlo: Marlo;
  const button = (name: string) => marlo.page.getByRole('button', { name, exact: true });
  // Matches by method alone, so a refused save counts too. It must be called before the click that
  // saves, which is why it stands first in each Promise.all.
  const saved = () => marlo.page.waitForResponse(response => response.request().method() === 'PATCH');

  async function choose(picker: string, option: string): Promise<void> {
    await marlo.page.locator(`${picker} ion-select`).click();
    await marlo.page.locator('ion-action-sheet').getByText(option).click();
    // The sheet has to be gone before the next choice, or it would lie over the next picker.
    await marlo.page.locator('ion-action-sheet').waitFor({ state: 'detached' });
  }

  beforeEach(async () => {
    // A zone west of Greenwich reveals a day that is built from midnight UTC: it would come out as
    // the evening before.
    marlo = await startMarlo({ browser: { serviceWorkers: 'block', timezoneId: 'America/Los_Angeles' } });
  });
  afterEach(async () => {
    await marlo.close();
    assert.deepEqual(marlo.errors, []);
  });
  after(closeBrowser);

  it('the calendar gives local midnight, and no day outside its bounds', async () => {
    const { page } = marlo;
    await marlo.open('/kit/dates');
    const calendar = page.locator('#from-today');
    assert.ok(await calendar.getByRole('button', { name: 'Previous month' }).isDisabled());
    assert.ok(await page.locator('#until-today').getByRole('button', { name: 'Next month' }).isDisabled());
    // The first day that can be chosen must be today, so the days before it are disabled.
    assert.match(
      (await calendar.locator('.ngb-dp-day:not(.disabled, .hidden)').first().getAttribute('class'))!,
      /today/,
    );
    await showNextMonth(calendar);
    await calendar.getByText('15', { exact: true }).click();
    // The offset is -07 in summer and -08 in winter, and the test has to pass in both.
    await page.getByText(/Picked: \w+ \w+ 15 \d+ 00:00:00 GMT-0[78]/).waitFor();
    assert.equal((await calendar.locator('.bg-primary').innerText()).trim(), '15');
  });

  it('a tapped match slides in as a tag, and the field stays ready for the next', async () => {
    const { page } = marlo;
    await marlo.open('/kit/tags');
    const field = page.locator('#editor input');
    await field.fill('ve');
    await page.evaluate(() => {
      // Marks each element that is animated from here on and then animates it as usual. An
      // animation is over too soon to be looked for, while the mark stays.
      const animate = Element.prototype.animate;
      Element.prototype.animate = function (...args) {
        this.setAttribute('data-slid', '');
        return animate.apply(this, args);
      };
    });
    await button('Vegan').click();
    // Must be the very element that was animated: a tag that just appears has no mark.
    await button('Remove the tag Vegan').and(page.locator('[data-slid]')).waitFor();
    assert.deepEqual(await field.evaluate((input: HTMLInputElement) => [input.value, input.matches(':focus')]), [
      '',
      true,
    ]);
  });

  it('the tag picker fills its modal, and keeps what a search hides', async () => {
    const { page } = marlo;
    await marlo.open('/kit/tags');
    await button('Pick out of 5,000').click();
    await button('Tag 1').click();
    // In capitals, to show that the search for "skincare" ignores case. It also hides "Tag 1",
    // which was chosen just before.
    await page.getByLabel('Search tags').fill('SKIN');
    await button('skincare').click();
    assert.equal(await page.locator('tag-selector-modal .list-row').count(), 2);
    await button('Done').click();
    await page.locator('ion-modal').waitFor({ state: 'detached' });
    // Vegan was not tapped here, so it was chosen beforehand; the result keeps it, the choice that
    // the search had hidden and the new one.
    await page.getByText('Picked: Vegan, Tag 1, skincare').waitFor();
  });

  it('appearance and language are saved with the user; a refused choice is taken back', async () => {
    const { page } = marlo;
    await marlo.open('/kit/pickers');
    const [dark] = await Promise.all([saved(), choose('dark-mode-toggle', 'Dark')]);
    assert.equal((await dark.json()).mobile_colour_mode, 'dark');
    await page.locator('body.dark').waitFor();
    const [french] = await Promise.all([saved(), choose('language-switcher', 'Français')]);
    assert.equal((await french.json()).locale, 'fr-FR');

    // The same helper as in the tour's stops, applied here by hand, and only after two saves have
    // succeeded.
    await failing('/auth/user', { method: 'PATCH', status: 400 })(marlo);
    await Promise.all([saved(), choose('language-switcher', 'Italiano')]);
    // Falls back to French, the last choice that was saved, and not to the language at the start.
    await page.locator('language-switcher .select-text', { hasText: 'Français' }).waitFor();
  });

  it('the video player keeps 16:9, and its id stays one piece of the address', async () => {
    const { page } = marlo;
    await marlo.open('/kit/video');
    const { width, height } = await boxOf(page.locator('iframe').first());
    // A frame of 640 by 360 gives 0.5625 * 16 = 9; rounding allows for fractions of a pixel.
    assert.equal(Math.round((height / width) * 16), 9);
    const options = '?controlsVisibleOnLoad=false&playerColor=65CADD&settingsControl=false';
    // The second id is "a/b?c". Unescaped, its slash would begin a new part of the path and its
    // question mark would begin the query too early.
    assert.deepEqual(
      await page.locator('iframe').evaluateAll(frames => frames.map(frame => frame.getAttribute('src'))),
      [`${marlo.url}/embed/iframe/welcome${options}`, `${marlo.url}/embed/iframe/a%2Fb%3Fc${options}&autoPlay=true`],
    );
  });
});
