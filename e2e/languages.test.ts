/*
 * Follows one choice of language through two starts of the app, the second without a back end. The
 * first start holds the service worker back until German has been chosen, then waits until the
 * caches and the stored state have it. Only then does the back end stop, and the second start has
 * to draw its tabs in German from the beginning.
 */
import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { after, describe, it } from 'node:test';
import { storedState } from './stored-state.ts';
import { closeBrowser, startMarlo, untilAppIsCached } from './support.ts';

const read = (lang: string): Record<string, string> =>
  JSON.parse(readFileSync(join(import.meta.dirname, `../src/i18n/${lang}.json`), 'utf8'));
/**
 * German lies over English, so a key that has no German text yet keeps its English one, and the
 * lookups below expect that.
 */
const german = { ...read('en'), ...read('de') };
const GERMAN_DATE = /\d\d\.\d\d\.\d{4}/;

describe('a chosen language', () => {
  after(closeBrowser);

  it('shows at once, and from the first picture of later starts, also without a network', async test => {
    const marlo = await startMarlo();
    test.after(() => marlo.close());
    const { page, context } = marlo;
    page.setDefaultTimeout(30_000);
    const cachedLanguages = () =>
      page.evaluate(async () => {
        const files = await Promise.all((await caches.keys()).map(async name => (await caches.open(name)).keys()));
        // A cached address that ends in i18n/de.json gives "de", and other files give nothing. The
        // set drops a language that lies in two caches, and sorting makes the result comparable:
        // "de,en".
        return [...new Set(files.flat().flatMap(({ url }) => /i18n\/(\w+)\.json/.exec(url)?.[1] ?? []))].sort().join();
      });
    const until = async (isSo: () => Promise<boolean>) => {
      // 300 tries with 100 ms between them make about half a minute, plus the time that the checks
      // take.
      for (let tries = 0; !(await isSo()); tries++) {
        assert.ok(tries < 300, `Waited in vain for ${isSo}`);
        await page.waitForTimeout(100);
      }
    };
    // the service worker comes only after the language has been chosen
    await context.addInitScript(() => {
      // The init script runs again at the second start, where nobody sends the event. No new
      // registration goes through there, so the worker from the first start has to answer.
      const register = navigator.serviceWorker.register.bind(navigator.serviceWorker);
      const released = new Promise(resolve => addEventListener('release-worker', resolve));
      navigator.serviceWorker.register = url => released.then(() => register(url));
    });

    await marlo.open('/app/notification-hub');
    const date = page.locator('notification-row .component__date').first();
    await date.filter({ hasText: /^\s*\w+ \d+, \d{4}/ }).waitFor();
    await page.getByRole('tab', { name: 'More' }).click();
    await page.locator('more-page').getByRole('button', { name: 'Profile' }).click();
    await page.locator('language-switcher ion-select').click();
    await page.locator('ion-action-sheet').getByText('Deutsche').click();
    await page.locator('language-switcher').getByText(german['language']).waitFor();
    await page.locator('settings-modal').getByRole('button', { name: german['close'], exact: true }).click();
    await page.locator('settings-modal').waitFor({ state: 'detached' });
    await page.goBack();
    await date.filter({ hasText: GERMAN_DATE }).waitFor();

    await page.evaluate(() => dispatchEvent(new Event('release-worker')));
    // What the second start needs must be stored before the back end stops, as nothing can be
    // fetched later.
    await until(async () => (await cachedLanguages()) === 'de,en');
    await until(async () => (await storedState(page)).includes('de-DE'));
    await page.evaluate(untilAppIsCached);
    await marlo.stopBackEnd();

    await context.addInitScript(() => {
      // Keeps the first text that the tab bar ever has, then stops watching. Tabs that start in
      // English and change a moment later would be right at the end, but not in this record.
      new MutationObserver((_, observer) => {
        const firstText = document.querySelector('ion-tab-bar')?.textContent.trim();
        if (firstText) {
          sessionStorage.setItem('first tabs', firstText);
          observer.disconnect();
        }
      }).observe(document, { subtree: true, childList: true, characterData: true });
    });
    await page.goto(`${marlo.url}/app/notification-hub`);
    await date.filter({ hasText: GERMAN_DATE }).waitFor();
    assert.ok((await page.evaluate(() => sessionStorage.getItem('first tabs')))?.includes(german['more']));
    assert.equal(await page.locator('html').getAttribute('lang'), 'de');
    assert.equal(await cachedLanguages(), 'de,en');
  });
});
