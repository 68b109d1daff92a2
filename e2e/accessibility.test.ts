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
      await page.locator('task-list-modal').getByRole('button', { name: 'Close' }).click();

      await page.getByRole('tab', { name: 'More' }).click();
      await page.getByRole('button', { name: 'Sign out' }).waitFor();
      barriers['more'] = await findBarriers(page);

      await marlo.close();
      assert.deepEqual(barriers, { 'sign-in': [], daily: [], 'task list': [], more: [] });
    });
  }
});
