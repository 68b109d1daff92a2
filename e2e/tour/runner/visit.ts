import { availableParallelism } from 'node:os';
import { stripVTControlCharacters } from 'node:util';
import type { Page, Request } from 'playwright-core';
import { findBarriers, untilStill } from '../../accessibility.ts';
import { MAYA, Marlo, PHONE, startMarlo } from '../../support.ts';
import { findOverflow, findRawTexts, watchErrors } from './checks.ts';
import { findClaims } from './claims.ts';
import { Stop, find } from './stop.ts';
import { locale } from './texts.ts';

/** How many rows are visited at once. */
export const VISITS_AT_ONCE = Math.min(8, availableParallelism());

export const COLOUR_SCHEMES = ['light', 'dark'] as const;
export type ColourScheme = (typeof COLOUR_SCHEMES)[number];

/** A row may have a call hang; the screen is looked at after this long all the same. */
const NETWORK_WAIT_MS = 1500;
const MAX_HEIGHT = 6000;

/** Walks to a screen and tells what is wrong with it. With `pictureFile` it takes pictures, also of a way that ends early. */
export async function visit(stop: Stop, pictureFile?: (scheme: ColourScheme) => string): Promise<string[]> {
  // the service worker would fetch the whole app for each row
  const marlo = await startMarlo({
    browser: { viewport: stop.viewport ?? PHONE, locale, reducedMotion: 'reduce', serviceWorkers: 'block' },
  });
  const { page } = marlo;
  if (pictureFile) {
    await page.addInitScript(usePhoneFont);
  }
  const errors = await watchErrors(page);
  const findings: string[] = [];
  try {
    await walk(marlo, stop).catch((error: Error) => findings.push(`Not reached: ${error.message}`));
    if (stop.whole) {
      await stretch(page);
    }
    // pictures first: a notice doesn't stay for long
    if (pictureFile) {
      await inBothSchemes(page, scheme => page.screenshot({ path: pictureFile(scheme) }));
    }
    if (!findings.length) {
      findings.push(...(await check(page, stop)));
    }
  } finally {
    await marlo.close();
  }
  return [...new Set([...findings, ...errors])].filter(finding => !stop.tolerates?.some(rule => rule.test(finding)));
}

/** Pictures show what sellers see, where the machine has a phone's font; the checks alone keep to its own, wider one. */
function usePhoneFont(): void {
  new MutationObserver((_, observer) => {
    document.documentElement.style.setProperty('--font-family', 'Roboto, system-ui, sans-serif');
    observer.disconnect();
  }).observe(document, { childList: true });
}

async function walk(marlo: Marlo, { account = MAYA, prepare = [], path = '/app/daily', steps = [], shows }: Stop) {
  const { page, accounts } = marlo;
  const untilQuiet = watchNetwork(page);
  accounts.forEach(({ user }) => (user['locale'] &&= locale));
  for (const preparation of [prepare].flat()) {
    await preparation(marlo, accounts.get(account ?? MAYA)!);
  }
  await (account === null ? page.goto(marlo.url + path) : marlo.open(path, account));
  for (const [index, step] of steps.entries()) {
    const taken = typeof step === 'function' ? step(marlo) : find(page, step).click();
    await taken.catch(failAt(`step ${index + 1}`));
  }
  await find(page, shows)
    .waitFor()
    .catch(failAt(JSON.stringify(shows)));
  await untilQuiet();
}

/** Playwright's own account is long; its first line, and what was in the way, tell enough. */
function failAt(place: string) {
  return ({ message }: Error) => {
    const [first, ...log] = stripVTControlCharacters(message).split('\n');
    throw new Error(`${place}: ${first} ${log.findLast(line => /intercepts|is not/.test(line))?.trim() ?? ''}`);
  };
}

async function check(page: Page, { largeTexts }: Stop): Promise<string[]> {
  const findings = [...(await findRawTexts(page)), ...(await findOverflow(page))];
  await inBothSchemes(page, async scheme => {
    const barriers = await findBarriers(page, { coloursOnly: scheme === 'dark' });
    findings.push(...barriers.map(barrier => `In ${scheme} colours: ${barrier}`));
  });
  if (largeTexts) {
    await page.evaluate(() => (document.documentElement.style.fontSize = '200%'));
    await untilStill(page);
    findings.push(...(await findOverflow(page)).map(finding => `With large texts: ${finding}`));
  }
  // last, since nothing is where it was after it
  findings.push(...(await findClaims(page)));
  return findings;
}

/** The app follows the phone's setting, so one walk serves both. */
async function inBothSchemes(page: Page, look: (scheme: ColourScheme) => Promise<unknown>): Promise<void> {
  for (const colorScheme of COLOUR_SCHEMES) {
    await page.emulateMedia({ colorScheme });
    await untilStill(page);
    await look(colorScheme);
  }
}

/** Makes the screen as long as what scrolls on it. */
async function stretch(page: Page): Promise<void> {
  const hidden = await page
    .locator('body *')
    .evaluateAll(elements =>
      elements
        .filter(element => element.clientHeight > 200 && /auto|scroll/.test(getComputedStyle(element).overflowY))
        .map(element => element.scrollHeight - element.clientHeight),
    );
  const { width, height } = page.viewportSize()!;
  await page.setViewportSize({ width, height: Math.min(MAX_HEIGHT, height + Math.max(0, ...hidden)) });
}

/** Yields a function that waits until no request is under way. */
function watchNetwork(page: Page): () => Promise<void> {
  const pending = new Set<Request>();
  page.on('request', request => pending.add(request));
  page.on('requestfinished', request => pending.delete(request));
  page.on('requestfailed', request => pending.delete(request));
  return async () => {
    const end = Date.now() + NETWORK_WAIT_MS;
    do {
      await untilStill(page);
    } while (pending.size && Date.now() < end);
  };
}
