import assert from 'node:assert/strict';
import { after, before, describe, it } from 'node:test';
import { Marlo, closeBrowser, startMarlo } from './support.ts';

describe('whatever the app creates is there once', () => {
  let marlo: Marlo;
  const control = (method: 'POST' | 'DELETE', path: string, body?: object) =>
    marlo.app.inject({ method, url: `/__control/${path}`, body });
  const posts = async () => {
    const calls = (await marlo.app.inject('/__control/calls')).json<{ method: string; url: string }[]>();
    return calls.filter(({ method }) => method === 'POST').map(({ url }) => url.split('/')[4]);
  };

  before(async () => {
    marlo = await startMarlo({ browser: { serviceWorkers: 'block' } });
    await marlo.open('/kit/creations');
  });
  after(async () => {
    await marlo.close();
    await closeBrowser();
  });

  it('when its answer gets lost and the user tries again', async () => {
    const { page } = marlo;
    const buttons = page.locator('#creations button');
    await buttons.first().waitFor();
    await page.waitForLoadState('networkidle');
    const tap = async (name: string, outcome: string) => {
      await buttons.getByText(name, { exact: true }).click();
      await page.getByText(`${name}: ${outcome}`, { exact: true }).waitFor();
    };
    for (const name of await buttons.allTextContents()) {
      await control('POST', 'next', { method: 'POST', path: '/api/', isLost: true });
      await control('POST', 'next', { method: 'GET', path: '/api/', status: 500, times: 100 });
      await control('DELETE', 'calls');
      await tap(name, 'failed');
      const first = await posts();
      await control('DELETE', 'next');
      await control('DELETE', 'calls');
      await tap(name, 'done');
      // only the prospect's reach-out has not been sent before
      assert.deepEqual([name, first.length > 0, await posts()], [name, true, name === 'A prospect' ? ['tasks'] : []]);
    }
  });
});
