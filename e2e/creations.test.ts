import assert from 'node:assert/strict';
import { after, afterEach, beforeEach, describe, it } from 'node:test';
import { Marlo, closeBrowser, startMarlo } from './support.ts';

describe('whatever the app creates is there once', () => {
  let marlo: Marlo;
  const control = (method: 'POST' | 'DELETE', path: string, body?: object) =>
    marlo.app.inject({ method, url: `/__control/${path}`, body });
  const posts = async () => {
    const calls = (await marlo.app.inject('/__control/calls')).json<{ method: string; url: string }[]>();
    return calls.filter(({ method }) => method === 'POST').map(({ url }) => url.split('/')[4]);
  };

  const buttons = () => marlo.page.locator('#creations button');
  const tap = async (name: string, outcome: string) => {
    await buttons().getByText(name, { exact: true }).click();
    await marlo.page.getByText(`${name}: ${outcome}`, { exact: true }).waitFor();
  };
  const start = async () => {
    await marlo.open('/kit/creations');
    await buttons().first().waitFor();
    await marlo.page.waitForLoadState('networkidle');
    return buttons().allTextContents();
  };
  /** Its answer, and whatever would tell whether it has arrived. */
  const loseAnswerTo = async (name: string) => {
    await control('POST', 'next', { method: 'POST', path: '/api/', isLost: true });
    await control('POST', 'next', { method: 'GET', path: '/api/', status: 500, times: 100 });
    await control('DELETE', 'calls');
    await tap(name, 'failed');
    assert.notDeepEqual([name, await posts()], [name, []]);
    await control('DELETE', 'next');
    await control('DELETE', 'calls');
  };
  /** Only the prospect's reach-out has not been sent before. */
  const sentAgain = (name: string) => (name === 'A prospect' ? ['tasks'] : []);

  beforeEach(async () => {
    marlo = await startMarlo({ browser: { serviceWorkers: 'block' } });
  });
  afterEach(() => marlo.close());
  after(closeBrowser);

  it('when its answer gets lost and the user tries again', async () => {
    for (const name of await start()) {
      await loseAnswerTo(name);
      await tap(name, 'done');
      assert.deepEqual([name, await posts()], [name, sentAgain(name)]);
    }
  });

  it('when the app is closed before the second try', async () => {
    // an answer needs a survey that is known to have begun
    const names = (await start()).filter(name => name !== 'A survey answer');
    for (const name of names) {
      await loseAnswerTo(name);
    }
    await start();
    for (const name of names) {
      await control('DELETE', 'calls');
      await tap(name, 'done');
      assert.deepEqual([name, await posts()], [name, sentAgain(name)]);
    }
  });
});
