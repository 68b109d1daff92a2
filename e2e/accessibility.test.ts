/*
 * Walks through the main screens in a real browser and expects no accessibility barriers in either
 * colour scheme, then checks that doubled text stays within the width of the window. Each test
 * starts its own Marlo and closes it, while the browser is shared and closed after the last one.
 * Every step waits for something of the new screen before it is examined, or the check would judge
 * the screen before.
 */
import assert from 'node:assert/strict';
import { after, describe, it } from 'node:test';
import { findBarriers } from './accessibility.ts';
import { closeBrowser, startMarlo } from './support.ts';

describe('the screens are open to everybody', () => {
  after(closeBrowser);

  for (const colorScheme of ['light', 'dark'] as const) {
    it(`in ${colorScheme} colours`, async () => {
      const marlo = await startMarlo({ colorScheme });
      const { page } = marlo;
      const barriers: Record<string, string[]> = {};

      await page.goto(marlo.url);
      await page.getByRole('button', { name: 'Sign in with your account' }).waitFor();
      barriers['sign-in'] = await findBarriers(page);

      await marlo.signIn('Maya');
      await page.getByRole('button', { name: /Reach-outs/ }).waitFor();
      barriers['daily'] = await findBarriers(page);

      await page.getByRole('button', { name: /Reach-outs/ }).click();
      await page.locator('task-list-modal task').first().waitFor();
      barriers['task list'] = await findBarriers(page);
      // The modal has to go before the tab behind it can be clicked.
      await page.locator('task-list-modal').getByRole('button', { name: 'Close' }).click();

      await page.getByRole('tab', { name: 'More' }).click();
      await page.getByRole('button', { name: 'Sign out' }).waitFor();
      barriers['more'] = await findBarriers(page);

      await marlo.close();
      // The findings are compared together at the end, so a failure shows the barriers of all four
      // screens and not just the first.
      assert.deepEqual(barriers, { 'sign-in': [], daily: [], 'task list': [], more: [] });
    });
  }

  it('with texts twice as large, nothing is out of reach', async () => {
    const marlo = await startMarlo();
    const { page } = marlo;
    await marlo.signIn('Maya');
    await page.getByRole('button', { name: /Reach-outs/ }).waitFor();
    // Sizes given in rem follow the root's font size, so this doubles them all.
    await page.evaluate(() => (document.documentElement.style.fontSize = '200%'));
    assert.deepEqual(await page.locator('daily-container *').evaluateAll(findCutOff), []);

    await page.getByRole('button', { name: /Reach-outs/ }).click();
    await page.locator('task-list-modal task').first().waitFor();
    assert.deepEqual(await page.locator('task-list-modal *').evaluateAll(findCutOff), []);
    await marlo.close();
  });
});

/** What reaches beyond the side of the screen. */
function findCutOff(elements: Element[]): string[] {
  // This runs inside the page, so it can use only its argument and the page's globals. In a window
  // 390 wide, an element ending at 390 fits and one ending at 391 is listed.
  return elements
    .filter(element => element.getBoundingClientRect().right > innerWidth)
    .map(element => `${element.tagName} ${element.textContent.trim()}`);
}
