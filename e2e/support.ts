import assert from 'node:assert/strict';
import { join } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { Browser, BrowserContext, BrowserContextOptions, Locator, Page, chromium } from 'playwright-core';
import { BackEnd, BackEndOptions, createBackEnd } from '../back-end/app.ts';
import { serveApp } from '../back-end/serve-app.ts';
import { createToken } from '../back-end/tokens.ts';

export const PHONE = { width: 390, height: 844 };
export const DESKTOP = { width: 1280, height: 800 };

/** The account with a day's work of every kind. */
export const MAYA = 1;

export interface Marlo extends BackEnd {
  url: string;
  page: Page;
  context: BrowserContext;
  /** What went wrong in the page. */
  errors: string[];
  /** Signs in through the identity page, as the user of that name. */
  signIn(name: string): Promise<void>;
  /** Opens a page of the app as the user of that `pk`, signed in by a link. */
  open(path: string, pk?: number): Promise<void>;
  stopBackEnd(): Promise<void>;
  close(): Promise<void>;
}

export interface MarloOptions extends BackEndOptions {
  colorScheme?: 'light' | 'dark';
  browser?: BrowserContextOptions;
}

let launched: Promise<Browser> | undefined;

/** The built app on a phone's screen, with a back end of its own. */
export async function startMarlo({ colorScheme = 'light', browser, ...options }: MarloOptions = {}): Promise<Marlo> {
  const backEnd = await createBackEnd(options);
  await serveApp(backEnd, join(import.meta.dirname, '../dist/browser'));
  const url = await backEnd.app.listen({ port: 0, host: '127.0.0.1' });

  const context = await (await openBrowser()).newContext({ viewport: PHONE, colorScheme, locale: 'en-US', ...browser });
  // functions sent to the page call this helper of the compiler
  await context.addInitScript('globalThis.__name = value => value');
  const page = await context.newPage();
  page.setDefaultTimeout(20_000);
  const errors: string[] = [];
  page.on('pageerror', error => errors.push(String(error)));

  const stopBackEnd = () => backEnd.app.close();
  return {
    ...backEnd,
    url,
    page,
    context,
    errors,
    stopBackEnd,
    async signIn(name) {
      await page.goto(url);
      await page.getByRole('button', { name: 'Sign in with your account' }).click();
      await page.getByText(name).click();
    },
    async open(path, pk = MAYA) {
      const address = new URL(path, url);
      address.searchParams.set('jwt', createToken(pk));
      await page.goto(address.href);
    },
    async close() {
      await context.close();
      await stopBackEnd();
    },
  };
}

/** For what the back end holds: the saves of the last tap may still be on their way. */
export async function eventually(read: () => unknown, expected: unknown): Promise<void> {
  for (let tries = 0; tries < 400 && JSON.stringify(read()) !== JSON.stringify(expected); tries++) {
    await setTimeout(25);
  }
  assert.deepEqual(read(), expected);
}

/** A calendar draws the next month into the same elements: a day that is named too early is another one when tapped. */
export async function showNextMonth(calendar: Locator): Promise<void> {
  const firstDay = () => calendar.locator('.ngb-dp-day').first().getAttribute('aria-label');
  const before = await firstDay();
  await calendar.getByRole('button', { name: 'Next month' }).click();
  while ((await firstDay()) === before) {
    await setTimeout(10);
  }
}

/** The service worker goes on fetching the app's files after it has started. Runs in the page. */
export async function untilAppIsCached(): Promise<void> {
  await navigator.serviceWorker.ready;
  const countFiles = async () => {
    const names = await caches.keys();
    const files = await Promise.all(names.map(async name => (await caches.open(name)).keys()));
    return files.flat().length;
  };
  let count = 0;
  let before: number;
  do {
    before = count;
    await new Promise(resolve => window.setTimeout(resolve, 1500));
    count = await countFiles();
  } while (!count || count > before);
}

/** A modal can be typed into a frame before it bears the class `show-modal`. */
export const SHOWN_MODAL = 'ion-modal:not(.overlay-hidden)';

export const topModal = (page: Page): Locator => page.locator(SHOWN_MODAL).last();

/** Both taps land before anything is drawn. */
export async function tapTwice(target: Locator): Promise<void> {
  await target.click({ trial: true });
  await target.evaluate((element: HTMLElement) => [element.click(), element.click()]);
}

/** Where something stands, once it is shown. */
export async function boxOf(target: Locator) {
  await target.waitFor();
  return (await target.boundingBox())!;
}

const UNWANTED_FEATURES = [
  // the window's own hidden pages, which would cost each test as much as the app does
  'WebUIOmniboxPopup,WebUIOmniboxAimPopup,WebUIOmniboxFullPopup,WebUIReloadButton,InitialWebUI,PreloadTopChromeWebUI',
  // this list replaces Playwright's, so what matters of that one is named again
  'AvoidUnnecessaryBeforeUnloadCheckSync,DestroyProfileOnBrowserClose,HttpsUpgrades,HttpsFirstBalancedModeAutoEnable',
  'PaintHolding,ThirdPartyStoragePartitioning,AvoidCorsURLLoaderRestartOnRedirect',
  'AimEnabled,LensOverlay,MediaRouter,NetworkTimeServiceQuerying,OptimizationHints,PreconnectToSearch',
];

/** One browser serves all tests of a file. */
export function openBrowser(): Promise<Browser> {
  return (launched ??= chromium.launch({
    executablePath: process.env['CHROMIUM'],
    // drawing without a graphics card is cheaper than imitating one
    args: ['--disable-gpu', '--disable-software-rasterizer', `--disable-features=${UNWANTED_FEATURES.join()}`],
  }));
}

export async function closeBrowser(): Promise<void> {
  await (await launched)?.close();
  launched = undefined;
}
