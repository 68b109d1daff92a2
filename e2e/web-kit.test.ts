/*
 * Drives the components of the web kit on their demo page in a desktop-sized browser, first with
 * the keyboard alone and then with the mouse. One Marlo serves all the tests, and the page is
 * opened afresh before each, so no test depends on what another left on it. Keys go through press,
 * which lets the page settle after each one; results are read from roles, focus and the value that
 * the form prints.
 */
import assert from 'node:assert/strict';
import { after, afterEach, before, beforeEach, describe, it } from 'node:test';
import type { Locator, Page } from 'playwright-core';
import { untilStill } from './accessibility.ts';
import { DESKTOP, Marlo, boxOf, closeBrowser, startMarlo } from './support.ts';

describe('the web kit', () => {
  let marlo: Marlo;
  let page: Page;

  before(async () => {
    marlo = await startMarlo({ browser: { viewport: DESKTOP, serviceWorkers: 'block' } });
    ({ page } = marlo);
  });

  beforeEach(async () => {
    await marlo.open('/kit/web');
    await page.locator('#web-cards').waitFor();
  });

  // Runs after each test rather than once at the end, so that an error in the page shows up at the
  // test that caused it.
  afterEach(() => assert.deepEqual(marlo.errors, []));

  after(async () => {
    await marlo.close();
    await closeBrowser();
  });

  async function press(...keys: string[]): Promise<void> {
    // Waits after every key, since the next one could otherwise land while something is still
    // opening or moving the focus.
    for (const key of keys) {
      await page.keyboard.press(key);
      await untilStill(page);
    }
  }

  // Waits for the focus instead of reading it once, so a component may move it a little later.
  const hasFocus = (target: Locator) => target.and(page.locator(':focus')).waitFor();
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  const formValue = async () => JSON.parse(await page.getByTestId('form').innerText());

  describe('by keyboard alone', () => {
    it('moves along the tabs', async () => {
      await page.getByRole('tab', { name: 'Customers' }).focus();
      await press('ArrowRight', 'Enter');
      await page.getByRole('tab', { name: 'Prospects 6', selected: true }).waitFor();
      await press('Home', 'ArrowLeft', 'Space');
      await page.getByRole('tab', { name: 'Team', selected: true }).waitFor();
    });

    it('fills in a reactive form, and shows what the form writes', async () => {
      await page.getByRole('textbox', { name: 'Name' }).focus();
      // One Tab leads to each next field: "Mei" is typed, ArrowUp makes the guests 9, two Spaces
      // switch on the reminder and isPublic, ArrowRight sets the discount to 15, and the last two
      // ArrowDowns choose Friday and online.
      await press('M', 'e', 'i', 'Tab', 'ArrowUp', 'Tab', 'Space', 'Tab', 'Space', 'Tab', 'ArrowRight');
      await press('Tab', 'ArrowDown', 'Tab', 'ArrowDown');
      assert.deepEqual(await formValue(), {
        name: 'Mei',
        guests: '9',
        reminder: true,
        isPublic: true,
        discount: 15,
        day: 'Friday',
        place: 'online',
      });
      // The focus is still on the place, so one key back gives "home" and shows that the arrows
      // work both ways.
      await press('ArrowUp');
      assert.equal((await formValue()).place, 'home');

      // Leaves "home" again first, so that the reset has a place to put back.
      await press('ArrowDown', 'Tab', 'Enter');
      assert.equal(await page.getByRole('textbox', { name: 'Name' }).inputValue(), '');
      // The one checked control left must be "At home", which also proves that both switches are
      // off again.
      assert.equal(await page.locator('form :checked').count(), 1);
      await page.getByRole('radio', { name: 'At home', checked: true }).waitFor();
    });

    it('chooses in a drop-down, past disabled and hidden options', async () => {
      const select = page.getByRole('combobox', { name: 'List', exact: true });
      // Matches the same combobox only while its list is closed, so each use of it checks the
      // choice and the closing together.
      const closed = select.and(page.locator('[aria-expanded=false]'));
      await select.focus();
      await press('Enter', 'ArrowDown', 'Enter');
      await hasFocus(closed.filter({ hasText: 'Prospects' }));

      // Two ways to open the list and keep the choice: go to the end and give up with Escape, or
      // press Enter at once on the option where the list opens.
      for (const keys of [['End', 'Escape'], ['Enter']]) {
        await press('ArrowDown', ...keys);
        await hasFocus(closed.filter({ hasText: 'Prospects' }));
      }

      // Tab has to do two things with an open list: close it, and move on to the next control.
      await press('Space', 'Tab');
      await closed.waitFor();
      await hasFocus(page.getByRole('combobox', { name: 'Small list' }));
    });

    it('types a date and picks one', async () => {
      const field = page.getByRole('textbox', { name: 'Date' });
      // Typed loosely on purpose; Enter has to read it and write it back in the field's own
      // format.
      await field.fill('june 3 2026');
      await press('Enter');
      assert.equal(await field.inputValue(), 'Jun 3, 2026');
      // ArrowDown goes into the calendar at the typed day, so one step to the right makes June 3
      // into June 4.
      await press('ArrowDown', 'ArrowRight', 'Enter');
      await hasFocus(field);
      assert.equal(await field.inputValue(), 'Jun 4, 2026');
    });

    it('stays inside a modal, closes one thing at a time, and comes back', async () => {
      const dialog = page.getByRole('dialog', { name: 'Plan an evening' });
      await button('Open the modal').focus();
      // Four Tabs go round inside the dialog and end on its Close button, never reaching the page
      // behind.
      await press('Enter', 'Tab', 'Tab', 'Tab', 'Tab');
      await hasFocus(dialog.getByRole('button', { name: 'Close' }));
      // ArrowDown opens something within the dialog, and the first Escape may close only that. The
      // second one closes the dialog.
      await press('Tab', 'ArrowDown', 'Escape');
      await hasFocus(dialog.getByRole('textbox'));
      await press('Escape');
      await dialog.waitFor({ state: 'detached' });
      await hasFocus(button('Open the modal'));
    });

    it('enters a popover and comes back', async () => {
      await button('Open the popover').focus();
      await press('Enter', 'Tab');
      await hasFocus(button('Close'));
      await press('Enter');
      await hasFocus(button('Open the popover'));
      // The second popover takes the focus itself, where the first gave it to its Close button.
      await press('Tab', 'Enter', 'Tab');
      await hasFocus(page.locator('.component__popover'));
      await press('Escape');
      await hasFocus(button('To the side'));
    });

    it('shows a tooltip beside its glyph, also in content that has scrolled', async () => {
      const glyph = button('Opens to the left.');
      const bubble = page.getByRole('tooltip');
      await glyph.scrollIntoViewIfNeeded();
      await glyph.focus();
      // Focus and scrolling set things in motion; boxes measured before the page is still would
      // not fit together.
      await untilStill(page);
      const [glyphBox, bubbleBox] = [await boxOf(glyph), await boxOf(bubble)];
      assert.ok(Math.abs(bubbleBox.y - glyphBox.y) < 1);
      // The bubble's right edge must end 8 pixels before the glyph: with a glyph at x = 400, that
      // is at 392.
      assert.equal(bubbleBox.x + bubbleBox.width, glyphBox.x - 8);
      await press('Escape');
      await bubble.waitFor({ state: 'hidden' });
    });
  });

  it('keeps a modal that a double click has opened, until its backdrop is clicked', async () => {
    // The second click comes when the modal may already be there, and must not count as a click on
    // its backdrop.
    await button('Open the modal').dblclick();
    await page.getByRole('dialog').click();
    // A point near the corner of the window, outside the dialog.
    await page.mouse.click(20, 20);
    await page.getByRole('dialog').waitFor({ state: 'detached' });
  });

  it('moves the carousel one slide for each click and each short drag', async () => {
    const carousel = page.locator('#slides');
    const restsOn = (index: number) =>
      page.waitForFunction(index => {
        // Finds nothing while the row is moving, so the wait goes on until the slide has come to
        // rest, within 2 pixels of its place. The function runs in the page, which is why the
        // index is handed over as an argument.
        const row = document.querySelector('#slides .component__row:not(.component__row--moving)');
        return row && Math.abs(row.scrollLeft - (row.children[index] as HTMLElement).offsetLeft) < 2;
      }, index);
    await carousel.locator('.component__next').click();
    await restsOn(1);
    // Two quick clicks count as two, from slide 1 to slide 3, even if the first move is still
    // under way.
    await carousel.locator('.component__next').dblclick();
    await restsOn(3);
    // A drag of only 60 pixels to the right is enough to go back one slide, from 3 to 2.
    await carousel.dragTo(carousel, { sourcePosition: { x: 500, y: 50 }, targetPosition: { x: 560, y: 50 } });
    await restsOn(2);
  });

  it('names the dot under the pointer, and draws no graph in a place without a height', async () => {
    await page.locator('#graph circle').nth(5).hover();
    const shown = page.locator('.component__tooltip--shown');
    assert.match(await shown.innerText(), /^Dogs\s+202103: 510$/);
    // count() does not wait, but the hover above has already needed a drawn graph on the same
    // page.
    assert.equal(await page.locator('#no-height svg').count(), 0);
  });
});
