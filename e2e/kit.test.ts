/*
 * Drives the kit's sections in one browser page that the tests share, and checks layout, taps and
 * values as a user meets them. Each test opens its own section first, which resets what it needs
 * from the one before. The two functions at the end run inside the browser: Playwright sends them
 * there as source text, so they can use the page's globals but nothing else from this module.
 */
import assert from 'node:assert/strict';
import { after, before, describe, it } from 'node:test';
import type { Page } from 'playwright-core';
import { findBarriers } from './accessibility.ts';
import { Marlo, boxOf, closeBrowser, startMarlo } from './support.ts';

describe('the kit', () => {
  let marlo: Marlo;
  let page: Page;

  before(async () => {
    marlo = await startMarlo({ browser: { serviceWorkers: 'block' } });
    ({ page } = marlo);
  });

  async function open(section: string): Promise<void> {
    await marlo.open(`/kit/${section}`);
    await page.locator('.kit__section').waitFor();
  }

  after(async () => {
    await marlo.close();
    await closeBrowser();
  });

  // the tour looks at them with texts of the usual size
  for (const section of ['buttons', 'cards', 'controls', 'crop', 'graphs', 'overlays']) {
    it(`has ${section} that are readable with texts twice as large`, async () => {
      await open(section);
      // The same check runs at the usual size first, so a failure further down comes from the
      // larger texts.
      assert.deepEqual(await page.evaluate(findCutOff), []);
      await page.getByRole('link', { name: 'The kit' }).click();
      await page.getByRole('slider', { name: 'Text size' }).fill('200');
      await page.getByRole('link', { name: `/${section}`, exact: true }).click();
      // The section must have taken the place of the kit's first page, or the checks would look at
      // a page on its way out.
      await page.locator('kit-page').waitFor({ state: 'hidden' });
      for (const colorScheme of ['dark', 'light'] as const) {
        await page.emulateMedia({ colorScheme });
        assert.deepEqual(await findBarriers(page), []);
      }
      assert.deepEqual(await page.evaluate(findCutOff), []);
    });
  }

  it('runs one handler for a tap on a button in a form in a clickable row, and submits once', async () => {
    await open('buttons');
    const row = page.getByTestId('row');
    await row.getByRole('button', { name: 'Save' }).click();
    // one that is off keeps the tap from the row too
    await row.getByRole('button', { name: 'Not now' }).click({ force: true });
    await row.getByRole('button', { name: 'Choose' }).click();
    // The exact text settles both order and number: a second submit would add a word, and the wait
    // would run out.
    await page.getByTestId('events').getByText('save submit choose', { exact: true }).waitFor();
  });

  it('crops a turned and zoomed picture to the size of its window', async () => {
    await open('crop');
    await page.getByRole('button', { name: 'Choose a picture' }).click();
    await page.locator('image-cropper img').waitFor();
    await page.getByRole('button', { name: 'Turn', exact: true }).click();
    await page.getByRole('slider', { name: 'Crop zoom' }).fill('1');
    await page.getByRole('button', { name: 'Accept' }).click();
    const result = page.getByAltText('The crop');
    await result.waitFor();
    // A picture has no natural size until it has loaded, and decode resolves only after that. The
    // browser hands back the pair once the promise is fulfilled.
    const size = await result.evaluate((image: HTMLImageElement) =>
      image.decode().then(() => [image.naturalWidth, image.naturalHeight]),
    );
    assert.deepEqual(size, [200, 200]);
  });

  it('counts a tap on a switch once for whoever listens around it', async () => {
    await open('controls');
    const toggle = page.locator('marlo-toggle', { hasText: 'News on this phone' });
    // Each click that reaches the switch appends a word to it. A click on a label makes the
    // browser send another to its input, which bubbles as well; passed on unchecked, the two would
    // leave "tapped tapped".
    await toggle.evaluate(element => element.addEventListener('click', () => element.append('tapped ')));
    await toggle.locator('.component__track').click({ force: true });
    assert.equal(await toggle.getByRole('switch').isChecked(), true);
    assert.equal((await toggle.textContent())!.match(/tapped/g)?.length, 1);
  });

  it('shows the value of a month after a gap under its own month', async () => {
    await open('graphs');
    const graph = page.locator('#gap');
    await graph.getByRole('button', { name: 'Sales, Apr: 2,400' }).click();
    const dot = await boxOf(graph.getByRole('button', { name: 'Sales, Apr: 2,400' }));
    const label = await boxOf(graph.getByText('Apr', { exact: true }));
    // Compares the middles of the two boxes. A dot at 100 that is 20 wide and a label at 96 that
    // is 30 wide give 110 and 111, which is near enough; a dot drawn one month further along would
    // be far outside the two pixels.
    assert.ok(Math.abs(dot.x + dot.width / 2 - label.x - label.width / 2) < 2);
    // getByText doesn't look at accessible names, so this finds the value that the tap has brought
    // up and not the dot itself.
    await graph.getByText('Apr: 2,400').click();
    await graph.getByText('Apr: 2,400').waitFor({ state: 'detached' });
  });

  it('shows slides that arrive late, and goes round an endless row', async () => {
    await open('cards');
    // The empty notice has to be seen first, as proof that the carousel started without slides.
    await page.getByText('Nothing here yet').waitFor();
    await page.getByRole('button', { name: 'Let the slides arrive' }).click();
    await page.locator('#late').getByText('Later').waitFor();

    const endless = page.locator('marlo-carousel', { hasText: 'endless' });
    // The row starts at its first slide, so the third tap is the one that has to go round.
    for (const title of ['Second', 'Third', 'First']) {
      await endless.locator('.component__next').click();
      // The function is polled in the page, which gives the slide time to glide into place.
      await page.waitForFunction(isInView, `${title} of an endless row`);
    }
  });

  it('picks a date in a modal and leaves the modal open', async () => {
    await open('overlays');
    await page.getByRole('button', { name: 'Open a modal' }).click();
    const field = page.getByRole('textbox', { name: 'Date in a modal' });
    await field.click();
    // No month is turned here, so the calendar has to open at March 2026 by itself.
    await page.getByRole('gridcell', { name: '17-3-2026' }).click();
    await page.getByRole('grid').waitFor({ state: 'detached' });
    assert.equal(await field.inputValue(), 'Mar 17, 2026');

    await field.click();
    await page.getByRole('grid').waitFor();
    await page.keyboard.press('Escape');
    await page.getByRole('grid').waitFor({ state: 'detached' });
    // Escape may close the calendar only: the field stands in the modal and would vanish with it.
    assert.equal(await field.isVisible(), true);
    assert.deepEqual(marlo.errors, []);
  });
});

/** Members that stand out of the screen, and texts that their buttons cut off. */
function findCutOff(): string[] {
  return [...document.querySelectorAll('.kit__section section *')]
    .filter(element => element.textContent.trim() && !element.closest('.component__row, .visually-hidden'))
    .filter(element => {
      // Hidden elements have no width and are passed over. A text that ends in an ellipsis is cut
      // on purpose; for the others one pixel is left for rounding, so a scrollWidth of 121 in a
      // clientWidth of 120 passes and 122 is reported.
      const { left, right, width } = element.getBoundingClientRect();
      const isCut = element.matches('button, p, h2') && getComputedStyle(element).textOverflow !== 'ellipsis';
      return width > 0 && (left < 0 || right > innerWidth || (isCut && element.scrollWidth > element.clientWidth + 1));
    })
    .map(element => `${element.tagName} ${element.textContent}`);
}

function isInView(text: string): boolean {
  // More than one slide may carry the text, and it is enough that one of them has its left edge at
  // 16 pixels, give or take less than two.
  const slides = [...document.querySelectorAll('.component__slide')].filter(slide => slide.textContent === text);
  return slides.some(slide => Math.abs(slide.getBoundingClientRect().left - 16) < 2);
}
