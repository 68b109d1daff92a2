import assert from 'node:assert/strict';
import { Page } from 'playwright-core';

/** All that the page's databases hold, as text. */
export async function storedState(page: Page): Promise<string> {
  return (await page.evaluate(readDatabases)).join();
}

/** The stored state, once it holds that text. After the first screen, a browser saves nothing for 20 s. */
export async function untilStored(page: Page, part: string): Promise<string> {
  for (let tries = 0; tries < 250; tries++) {
    const text = await storedState(page);
    if (text.includes(part)) {
      return text;
    }
    await page.waitForTimeout(100);
  }
  assert.fail(`${part} was not stored`);
}

async function readDatabases(): Promise<string[]> {
  const resultOf = <T>(request: IDBRequest<T>) =>
    new Promise<T>((resolve, reject) => {
      request.onsuccess = () => resolve(request.result);
      request.onerror = () => reject(request.error);
    });
  const values: string[] = [];
  for (const { name } of await indexedDB.databases()) {
    const database = await resultOf(indexedDB.open(name!));
    for (const store of database.objectStoreNames) {
      const stored = await resultOf<unknown[]>(database.transaction(store).objectStore(store).getAll());
      values.push(...(await Promise.all(stored.map(value => new Response(value as Blob).text()))));
    }
  }
  return values;
}

/** Puts a text in the place of the app's stored state. The page must be of the app's origin. */
export function replaceStoredState(page: Page, text: string): Promise<void> {
  return page.evaluate(
    text =>
      new Promise<void>(resolve => {
        const opening = indexedDB.open('marlo');
        opening.onsuccess = () => {
          const transaction = opening.result.transaction('key-value', 'readwrite');
          transaction.objectStore('key-value').put(text, 'ZEVU_APP_STATE');
          transaction.oncomplete = () => resolve(opening.result.close());
        };
      }),
    text,
  );
}
