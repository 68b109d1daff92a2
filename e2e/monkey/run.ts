import { setTimeout } from 'node:timers/promises';
import type { Page } from 'playwright-core';
import { Random } from '../../back-end/data/random.ts';
import { MAYA, Marlo, SHOWN_MODAL, startMarlo } from '../support.ts';
import { readTable } from '../tables.ts';
import { findRawTexts, watchErrors } from '../tour/runner/checks.ts';
import { Stop, find } from '../tour/runner/stop.ts';
import { Control, findControls } from './controls.ts';

const WORDS = [
  'a',
  'ma',
  '<b>x',
  "O'Neil",
  '山田',
  '🙂',
  '0',
  '-12.5',
  ' ',
  'w'.repeat(200),
  'a@b.example',
  'https://b.example/?a=1',
];
const KEYS = ['Enter', 'Escape', 'Tab', 'Backspace'];
const LOADERS = 'loader, loader-spinner, marlo-loader-spinner, ion-spinner, skeleton-task-type-list';

/** Failed calls that their screens handle, and tell the error tracker of on purpose. */
const REPORTED =
  /ERROR HttpErrorResponse 500 .*\/(compliance\/text|downline-search|preferred-placement|reports\/)|weather lookup failed/;

/** After this many steps the back end is well for a while, and the app must come to rest. */
const STEPS_A_ROUND = 50;
/** The tour's ways were made for other accounts, too. */
const WAY_LIMIT_MS = 5000;
/** A first load that keeps failing is asked for again after a minute at most. */
const LOADER_LIMIT_MS = 70_000;

export interface Walk {
  /** Each finding, with the last steps before it. */
  findings: Map<string, string[]>;
  /** How often each control was tapped. */
  taps: Map<string, number>;
}

/** Taps and types at random as the user of that `pk`, while one call in ten fails or is late. */
export async function runMonkey(pk: number, seed: number, steps: number): Promise<Walk> {
  const marlo = await startMarlo({ browser: { reducedMotion: 'reduce', serviceWorkers: 'block' } });
  const { page } = marlo;
  // on a busy machine, one slow start would end the runs of all accounts
  page.setDefaultNavigationTimeout(60_000);
  page.setDefaultTimeout(WAY_LIMIT_MS);
  const random = new Random(seed * 1000 + pk);
  const errors = await watchErrors(page);
  const network = await disturb(marlo, new Random(seed));
  const walk: Walk = { findings: new Map(), taps: new Map() };
  const trail: string[] = [];
  const note = (findings: string[]) =>
    findings.filter(found => !walk.findings.has(found)).forEach(found => walk.findings.set(found, trail.slice(-30)));
  const noteErrors = () => note(errors.splice(0).filter(error => !REPORTED.test(error)));
  // a tap's writes and their answers stand below it
  page.on('response', response => {
    const call = response.request();
    if (call.method() !== 'GET') {
      trail.push(`  ${response.status()} ${call.method()} ${new URL(call.url()).pathname}`);
    }
  });

  const stops = (await readTable<Stop>('tour')).filter(
    ({ id, account, path, prepare }) =>
      account !== null && !prepare && !path?.startsWith('/kit') && !id.includes('unknown'),
  );
  const ownStops = stops.filter(({ account = MAYA }) => account === pk);
  // taps alone seldom get to the end of a long way
  const enter = async () => {
    noteErrors();
    const stop = random.pick(ownStops.length && random.chance(0.7) ? ownStops : stops);
    trail.push(`from ${stop.id}`);
    await follow(marlo, pk, stop);
    // those that the way has ordered
    errors.length = 0;
  };
  await enter();
  for (let step = 1; step <= steps; step++) {
    try {
      trail.push(await takeStep(page, random, walk.taps));
      await setTimeout(random.pick([0, 40, 120, 250]));
      note(step % 4 === 0 && (await isSignedIn(page)) ? await findRawTexts(page) : []);
      note((await page.locator('unknown-page').isVisible()) ? [`No such page: ${new URL(page.url()).pathname}`] : []);
      if (step % STEPS_A_ROUND === 0) {
        network.isWell = true;
        note([...(await findLastingLoader(page)), ...(await closeModals(page))]);
        await enter();
        network.isWell = false;
      }
      if (!page.url().startsWith(marlo.url) || (step % 20 === 0 && !(await isSignedIn(page)))) {
        await enter();
      }
    } catch (error) {
      // a tap may load another page at any moment
      note(/context was destroyed|navigat|ERR_ABORTED/i.test(String(error)) ? [] : [`The run itself: ${error}`]);
    }
    noteErrors();
  }
  await marlo.close();
  return walk;
}

/** Goes to a screen of the tour, or as far towards it as the account allows. */
async function follow(marlo: Marlo, pk: number, { path = '/app/daily', steps = [] }: Stop): Promise<void> {
  const { app, page } = marlo;
  await marlo.open(path, pk);
  try {
    for (const step of steps) {
      await (typeof step === 'function' ? step(marlo) : find(page, step).click());
    }
  } catch {
    // the taps begin here
  }
  // what the way has ordered to fail or hang
  await app.inject({ method: 'DELETE', url: '/__control/next' });
  await page.unrouteAll({ behavior: 'ignoreErrors' });
}

async function takeStep(page: Page, random: Random, taps: Map<string, number>): Promise<string> {
  const controls = await findControls(page);
  if (random.chance(0.06) || !controls.length) {
    const key = random.pick(KEYS);
    await page.keyboard.press(key);
    return `key ${key}`;
  }
  if (random.chance(0.08)) {
    await page.mouse.move(195, 420);
    await page.mouse.wheel(0, random.between(-500, 900));
    return 'scroll';
  }
  // of three, the one that is known least: that leads further into the app
  const count = ({ name }: Control) => taps.get(name) ?? 0;
  // who goes back as often as forward never ends a row of questions
  const rank = (control: Control) => count(control) * (control.name.endsWith(': Back') ? 10 : 1);
  const [control] = [1, 2, 3].map(() => random.pick(controls)).sort((a, b) => rank(a) - rank(b));
  taps.set(control.name, count(control) + 1);
  const clickCount = random.chance(0.1) ? 2 : 1;
  await page.mouse.click(control.x, control.y, { clickCount });
  const words = control.takesText ? random.pick(WORDS) : '';
  if (words) {
    await page.keyboard.insertText(words);
  }
  return `${clickCount > 1 ? 'twice ' : ''}${control.name} ${words.slice(0, 20)}`;
}

async function disturb({ page, context, url }: Marlo, random: Random) {
  const network = { isWell: false };
  await context.route(
    address => address.origin !== url,
    route => route.fulfill({ status: 204 }),
  );
  await context.route('**/api/**', async route => {
    const isDisturbed = !network.isWell && random.chance(0.1);
    if (isDisturbed && random.chance(0.5)) {
      return route.fulfill({ status: 500, json: { detail: 'Not now.' } });
    }
    await setTimeout(isDisturbed ? random.between(500, 3000) : 0);
    await route.continue().catch(() => undefined);
  });
  // the browser's question whether to open another app would block all taps
  await page.addInitScript(() => {
    window.open = () => null;
    addEventListener('click', tap => {
      const link = (tap.target as Element).closest('a');
      if (link && link.origin !== location.origin) {
        tap.preventDefault();
      }
    });
  });
  page.on('filechooser', () => undefined);
  return network;
}

const isSignedIn = (page: Page) =>
  page.evaluate(() => !/^\/(login|logout|signup|oauth2|accounts)/.test(location.pathname));

async function findLastingLoader(page: Page): Promise<string[]> {
  const loader = page.locator(LOADERS).filter({ visible: true }).first();
  return loader.waitFor({ state: 'hidden', timeout: LOADER_LIMIT_MS }).then(
    () => [],
    async () => [`A loader for good in ${await loader.evaluate(shown => shown.closest('.ion-page')?.localName)}`],
  );
}

/** By the Escape key or, where a modal wants an answer, by its last control that hasn't been tried. */
async function closeModals(page: Page): Promise<string[]> {
  const modals = page.locator(SHOWN_MODAL);
  const tried = new Set<string>();
  for (let tries = 0; tries < 60; tries++) {
    const before = await modals.count();
    if (!before) {
      return [];
    }
    await page.keyboard.press('Escape');
    await setTimeout(350);
    const control = (await findControls(page)).findLast(({ name }) => !tried.has(name));
    if (control && (await modals.count()) >= before) {
      tried.add(control.name);
      await page.mouse.click(control.x, control.y);
      await setTimeout(350);
    }
  }
  const stuck = await modals
    .last()
    .locator('> .ion-page')
    .evaluate(({ localName }) => localName);
  await page.screenshot({ path: `screens/monkey-${stuck}.png` });
  await page.reload();
  return [`Can't be closed: ${stuck}`];
}
