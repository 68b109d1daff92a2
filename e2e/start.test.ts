/*
 * Checks that the app reaches a usable screen however it is started: from stored, damaged or
 * hanging storage, without a network, with late code or with odd answers. Most tests sign in
 * first, wait until the state is stored, leave the app for a plain page of the same origin,
 * arrange the trouble there and then open the app again. That order matters, because a running app
 * could write its state over the prepared one, and a route or an ordered answer has to be in place
 * before the request it is meant for. The usual proof of success is the progress line of Maya's
 * full day.
 */
import assert from 'node:assert/strict';
import { after, afterEach, beforeEach, describe, it } from 'node:test';
import { createToken } from '../back-end/tokens.ts';
import { replaceStoredState, untilStored } from './stored-state.ts';
import { Marlo, closeBrowser, startMarlo, topModal } from './support.ts';

const MAYA = 1;
const OWEN = 2;
/**
 * The total is part of the check: a day with lost or foreign tasks would show another number than
 * 26.
 */
const WHOLE_DAY = '0 of 26 done';

/**
 * The part of a stored slice that the damages touch: a list of ids and the records under those
 * ids. `ids` is optional because one of the damages deletes it.
 */
interface StoredSlice {
  ids?: unknown[];
  entities: Record<string, unknown>;
}

describe('every start ends on a working screen', () => {
  let marlo: Marlo;

  beforeEach(async () => {
    marlo = await startMarlo({ browser: { serviceWorkers: 'block' } });
  });

  afterEach(() => marlo.close());
  after(closeBrowser);

  const order = (payload: object) => marlo.app.inject({ method: 'POST', url: '/__control/next', payload });
  const seesTheDay = (page = marlo.page, timeout?: number) => page.getByText(WHOLE_DAY).waitFor({ timeout });
  /** To a page of the same origin in which the app does not run. */
  const leaveApp = (page = marlo.page) => page.goto(`${marlo.url}/__control/calls`);

  async function signIn(): Promise<void> {
    // Set up before the sign-in so that the answer can't slip by. The contact notes may come after
    // the day is already drawn, and a test that stores the state needs them too.
    const notes = marlo.page.waitForResponse(/contact-notes/, { timeout: 30_000 });
    await marlo.signIn('Maya');
    await seesTheDay();
    await notes;
    await marlo.page.waitForTimeout(500);
  }

  async function completeATask(): Promise<void> {
    const { page } = marlo;
    await page.getByRole('button', { name: /Reach-outs/ }).click();
    await page.locator('task-list-modal task').first().getByRole('button').click();
    await page.getByRole('button', { name: 'Complete', exact: true }).click();
  }

  // Matches the built file by the start of its name, as the rest changes with the build.
  const LATE_SLICES = /late-slices-.*\.js$/;

  /** Keeps back this part of the app's code until the answer is called. */
  async function holdBack(code: RegExp): Promise<() => void> {
    // The executor of a promise runs at once, so `letThrough` is set before it is returned; the
    // `!` tells the compiler so. After the release, further requests for the same code pass
    // without delay.
    let letThrough!: () => void;
    const isLetThrough = new Promise<void>(resolve => (letThrough = resolve));
    await marlo.page.route(code, route => isLetThrough.then(() => route.continue()));
    return letThrough;
  }

  it('with the day of a tab that was closed right after the sign-in', async () => {
    await signIn();
    // the browser gives a closing tab half a second, too little on a busy machine: here the sign comes first
    await marlo.page.evaluate(() => dispatchEvent(new Event('pagehide')));
    await untilStored(marlo.page, '"withTasksLoaded":true');
    await marlo.page.close();
    const reopened = await marlo.context.newPage();
    // The new tab shares the storage of the closed one. With the API cut off, the day can come
    // from nowhere else.
    await reopened.route('**/api/**', route => route.abort());
    await reopened.goto(marlo.url);
    await seesTheDay(reopened);
  });

  it('with a damaged stored state', async () => {
    const { page } = marlo;
    // Four ways to break the link between ids and records: a null id beside a record filed under
    // 'undefined', an id whose record is null, no list of ids, and an id without a record.
    const damages: ((slice: StoredSlice) => unknown)[] = [
      slice => (slice.ids!.push(null), (slice.entities['undefined'] = { detail: 'ok' })),
      slice => (slice.entities[String(slice.ids![0])] = null),
      slice => delete slice.ids,
      slice => slice.ids!.push('nobody'),
    ];
    await signIn();
    await leaveApp();
    const sound = await untilStored(page, '"withTasksLoaded":true');
    const damaged = damages.map(damage => {
      // Parsed anew for each damage, since the functions change the object they are given and the
      // damages would otherwise add up.
      const state = JSON.parse(sound) as Record<string, StoredSlice>;
      ['tasks', 'contacts', 'featureFlags', 'partnerOrders', 'contactNotes'].forEach(key => damage(state[key]));
      return JSON.stringify(state);
    });
    // The fifth text is the sound state cut off after 5000 characters, which can't be parsed as
    // JSON at all.
    for (const text of [...damaged, sound.slice(0, 5000)]) {
      await replaceStoredState(page, text);
      await page.goto(marlo.url);
      await seesTheDay();
      await page.getByRole('button', { name: /Reach-outs/ }).click();
      await page.locator('task-list-modal task').first().waitFor();
      await leaveApp();
      // Leaves time for a write that the app began on leaving, so that it doesn't land on top of
      // the next damaged text.
      await page.waitForTimeout(300);
    }
    assert.deepEqual(marlo.errors, []);
  });

  it('of a large account without a network, whether or not the worker that reads its state comes', async () => {
    // Replaces the instance from `beforeEach` by one with 1500 contacts. It has to go into the
    // same variable, or `afterEach` would not close it.
    await marlo.close();
    marlo = await startMarlo({ contacts: 1500, browser: { serviceWorkers: 'block' } });
    const { page } = marlo;
    // the day is drawn, hidden, before all of it is in
    const progress = page.getByText(/\d+ of \d+ done/).filter({ visible: true });
    await marlo.open('/app/daily');
    const day = await progress.innerText({ timeout: 30_000 });
    await leaveApp();
    await untilStored(page, '"withTasksLoaded":true');
    await page.route('**/api/**', route => route.abort());

    // The worker can start while the page is still loading, so the wait for it begins together
    // with the navigation. Without a worker this line fails, which proves that the first of the
    // two starts uses one.
    await Promise.all([page.waitForEvent('worker'), page.goto(marlo.url)]);
    assert.equal(await progress.innerText(), day);

    // Now the worker's code can't be loaded, and the same progress text must appear without its
    // help.
    await marlo.context.route(/worker-.*\.js$/, route => route.abort());
    await page.goto(marlo.url);
    assert.equal(await progress.innerText(), day);
  });

  it('from a line in the phone’s colours that stands for the first page while its code is late', async () => {
    const { page } = marlo;
    const letThrough = await holdBack(/main-.*\.js$/);
    await page.emulateMedia({ colorScheme: 'dark' });
    // The default would wait for the load event, which the held-back script delays, so the test
    // would never get to look at the early screen.
    await page.goto(marlo.url, { waitUntil: 'commit' });
    await page.waitForFunction(() => getComputedStyle(document.getElementById('start')!).opacity === '1');
    assert.ok(await page.evaluate(() => document.body.classList.contains('dark')));
    letThrough();
    await page.getByRole('button', { name: 'Sign in with your account' }).waitFor();
    await page.locator('#start').waitFor({ state: 'detached' });
  });

  it('with a storage that hangs', async () => {
    await signIn();
    // Opening the database returns an object that fires neither success nor error. The init script
    // runs before the page's own code, so the app meets the hanging storage from its first access.
    await marlo.page.addInitScript(() => (indexedDB.open = () => ({}) as IDBOpenDBRequest));
    await marlo.page.reload();
    await seesTheDay();
  });

  it('by another user’s link, whose user is late', async () => {
    const { page } = marlo;
    const agree = () => page.getByRole('button', { name: 'Yes' }).click();
    await signIn();
    await leaveApp();
    await order({ path: '/auth/user/', delay: 150 });
    await page.goto(`${marlo.url}/login?method=jwt&jwt=${createToken(OWEN)}`);
    await agree();
    await page.getByRole('button', { name: /Upcoming orders/ }).waitFor();
    // Back to Maya after Owen's stay: her day must again count 26 tasks, with nothing of his mixed
    // in.
    await page.goto(`${marlo.url}/login?method=jwt&jwt=${createToken(MAYA)}`);
    await agree();
    await seesTheDay();
  });

  it('after an answer that is no record', async () => {
    const { page } = marlo;
    await signIn();
    // The status reports success, but the body is no task. Taken for one, it would end up in the
    // store, hence the search for "detail" in the stored state below.
    await order({ path: '/tasks/', method: 'PATCH', status: 200, body: { detail: 'ok' } });
    await completeATask();
    await page
      .locator('toasts')
      .getByText(/didn't work/)
      .waitFor();
    await leaveApp();
    assert.doesNotMatch(await untilStored(page, '"withTasksLoaded":true'), /"detail"/);
    await page.goto(marlo.url);
    await seesTheDay();
    assert.deepEqual(marlo.errors, []);
  });

  it('with a first load that hangs', async () => {
    // The handler neither answers nor passes on the first request, and `times: 1` lets later ones
    // through. The app must give up waiting and ask again, so the day gets 40 seconds to appear.
    await marlo.page.route(/\/tasks/, () => undefined, { times: 1 });
    await marlo.signIn('Maya');
    await seesTheDay(marlo.page, 40_000);
  });

  it('that sends a task completed before the late slices have come', async () => {
    const { page } = marlo;
    await signIn();
    await leaveApp();
    await untilStored(page, '"withTasksLoaded":true');
    const letThrough = await holdBack(LATE_SLICES);
    await page.goto(marlo.url);
    await completeATask();
    // the next step may already lie over it
    await page.getByRole('button', { name: 'Completed 1', includeHidden: true }).waitFor();
    // Registered before the code is released, because the saving request is expected from that
    // moment on.
    const saved = page.waitForResponse(response => response.request().method() === 'PATCH' && response.ok());
    letThrough();
    await saved;
  });

  it('and stays on the day when the user thinks better of another tab that still waits for its records', async () => {
    const { page } = marlo;
    const tap = (tab: string) => page.getByRole('tab', { name: tab }).click();
    await signIn();
    await leaveApp();
    await untilStored(page, '"withTasksLoaded":true');
    const letThrough = await holdBack(LATE_SLICES);
    await page.goto(marlo.url);
    await seesTheDay();
    await tap('Lists');
    await tap('Daily');
    // This request follows once the late code is there. After its answer, the earlier tap on
    // 'Lists' has had its chance to take the user away, and the address must still be that of the
    // day.
    const notes = page.waitForResponse(/contact-notes/);
    letThrough();
    await notes;
    assert.match(page.url(), /daily$/);
    await tap('Lists');
    await page.waitForURL('**/app/lists');
  });

  it('that asks for an agreement which is new since the last run', async () => {
    const { page } = marlo;
    await signIn();
    await leaveApp();
    await untilStored(page, '"withTasksLoaded":true');
    const body = [{ id: 9, agreement_name: 'privacy_policy', version: 2, action: '/media/agreements/privacy.html' }];
    // The answer is good for nine requests, so asking for the agreements more than once during the
    // start brings the same one again.
    await order({ path: '/partner-agreements', status: 200, body, times: 9 });
    await page.goto(marlo.url);
    await page.getByRole('checkbox').check();
    await page.getByRole('button').last().click();
    await seesTheDay();
  });

  it('that takes nobody away who is typing a note, whatever its late answers and a refresh bring', async () => {
    const { page } = marlo;
    const tap = (name: string) => topModal(page).getByRole('button', { name, exact: true }).click();
    const userIsIn = () => page.waitForResponse(/auth\/user/).then(response => response.finished());
    await signIn();
    await leaveApp();
    await untilStored(page, '"withTasksLoaded":true');
    marlo.accounts.get(MAYA)!.user['push_notification_status'] = '';
    await order({ path: '/auth/user/', delay: 8000 });
    // The wait begins before the page opens, and the note is typed while this answer is still held
    // back. It then arrives in the middle of the typing.
    const lateAnswer = userIsIn();
    await page.goto(marlo.url);
    await page
      .getByRole('button', { name: /Follow-up/ })
      .first()
      .click();
    await topModal(page).locator('task button').first().click();
    await tap('Complete');
    await tap('Not sure yet');
    await tap('Add note and tags');
    await topModal(page).locator('.component__note').click();
    await topModal(page).locator('textarea').fill('Likes lavender');
    await lateAnswer;
    const refresh = userIsIn();
    // The app takes this event for a return to the foreground and loads the user again, a second
    // occasion on which the open note could be lost.
    await page.evaluate(() => document.dispatchEvent(new Event('resume')));
    await refresh;
    await page.waitForTimeout(500);
    await tap('Add note');
    await topModal(page).getByText('Likes lavender').waitFor();
    assert.match(page.url(), /daily$/);

    // The screen that had to stay away during the typing comes at the next start, so it was put
    // off and not dropped.
    await page.reload();
    await page.getByRole('heading', { name: 'Stay in the loop' }).waitFor();
  });

  it('without what the back office owes, and with its tabs', async () => {
    // Requests for orders stay open without an answer or an error. The day and the tabs must not
    // depend on them.
    await marlo.page.route(/partner-orders|\/orders/, () => undefined);
    await marlo.signIn('Maya');
    await seesTheDay(marlo.page, 40_000);
    await marlo.page.getByRole('tab', { name: 'More' }).click();
    await marlo.page.getByText('Sign out').waitFor();
  });

  it('when the code of the late slices does not come at first', async () => {
    const { page } = marlo;
    let isRefused = false;
    // The first request fails and the later ones go through; the comma expression sets the flag
    // and returns the result of the abort. The final assertion makes sure that the failure really
    // took place.
    await marlo.page.route(LATE_SLICES, route => (isRefused ? route.continue() : ((isRefused = true), route.abort())));
    const notes = page.waitForResponse(/contact-notes/, { timeout: 20_000 });
    await page.goto(`${marlo.url}/app/daily?jwt=${createToken(MAYA)}`);
    await seesTheDay();
    await notes;
    assert.ok(isRefused);
  });
});
