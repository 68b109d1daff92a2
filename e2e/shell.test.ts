/*
 * Checks the frame around the app's pages, first in a browser and then as on a phone: lost
 * connections, the pilot gate, refreshing and saving, background fetches, the back button, links
 * into the app and signing in. Each test starts its own app and changes the conditions from
 * outside, through server data, held or failing answers, a page clock that can be moved, or events
 * sent as if by the phone. It then waits for the effect on the screen, in the stored state or
 * among the recorded calls to the phone's plugins. Watchers for a response or a console line are
 * set up before the action that causes them, since they would miss anything earlier.
 */
import assert from 'node:assert/strict';
import { after, afterEach, beforeEach, describe, it } from 'node:test';
import { untilStill } from './accessibility.ts';
import { MarloOnPhone, startOnPhone } from './phone.ts';
import { storedState } from './stored-state.ts';
import { MAYA, Marlo, closeBrowser, startMarlo } from './support.ts';
import { answering, failing, goTo, hanging } from './tour/runner/stop.ts';

const MINUTE = 60_000;

after(closeBrowser);

const day = ({ page }: Marlo) => page.getByRole('button', { name: /Reach-outs/ });
const offlinePage = ({ page }: Marlo) => page.getByText("You're offline");

/**
 * Asks again every 50 ms and gives up after about ten seconds. The time is that of the test
 * process, so moving the page's clock doesn't shorten the wait. The check may run many times, so
 * whatever it does besides looking must bear repeating; if it throws, the wait ends at once.
 */
async function eventually(isTrue: () => Promise<boolean>, what: string): Promise<void> {
  const end = Date.now() + 10_000;
  while (!(await isTrue())) {
    assert.ok(Date.now() < end, `Never happened: ${what}`);
    await new Promise(resolve => setTimeout(resolve, 50));
  }
}

/** Opens the day, and waits for the refresh that follows it. */
async function openDay(marlo: Marlo): Promise<void> {
  // Starts listening before the page opens, because a quick answer would otherwise be missed and
  // the wait would run into its timeout.
  const refreshed = marlo.page.waitForResponse(/contact-notes/, { timeout: 30_000 });
  await marlo.open('/app/daily');
  await day(marlo).waitFor();
  await refreshed;
}

/** Somebody else gives a contact this name on the server. */
function renameAContact({ accounts }: Marlo, last_name: string): void {
  const { contacts } = accounts.get(MAYA)!;
  // Changes only the server's data. The page learns of it at its next refresh, which is how the
  // tests tell that a refresh has taken place.
  contacts.change(contacts.list()[0].id, { last_name });
}

/** Ends when the app has fetched the no-network page ahead; its file is known by a text key. */
const offlinePageFetched = ({ page }: Marlo) =>
  page.waitForResponse(
    async answer => answer.url().endsWith('.js') && (await answer.text()).includes('connection-subheading'),
    { timeout: 30_000 },
  );

/**
 * Looks for the text anywhere in the stored state, so a test should use a name that cannot be
 * there already, such as 'After-the-drop'.
 */
const isStored = async ({ page }: Marlo, text: string) => (await storedState(page)).includes(text);

describe('the frame in a browser', () => {
  let marlo: Marlo;

  beforeEach(async () => {
    marlo = await startMarlo({ browser: { serviceWorkers: 'block' } });
  });
  afterEach(() => marlo.close());

  it('waits out a lost connection, twice, and then goes on refreshing and saving', async () => {
    const { context, page } = marlo;
    await page.clock.install();
    // The no-network page must be in before the connection is cut, since its code could not be
    // fetched afterwards. Its watcher stands first, so that it is listening when the day opens.
    await Promise.all([offlinePageFetched(marlo), openDay(marlo)]);
    await page.getByRole('tab', { name: 'More' }).click();
    await page.getByText('Sign out').waitFor();

    // The second round would show anything that the first drop left in a state from which the app
    // can't recover.
    for (let drop = 0; drop < 2; drop++) {
      await context.setOffline(true);
      await offlinePage(marlo).waitFor();
      await context.setOffline(false);
      await day(marlo).waitFor();
      await offlinePage(marlo).waitFor({ state: 'hidden' });
    }

    renameAContact(marlo, 'After-the-drop');
    // Jumps 600,000 ms ahead, so that a refresh on a timer falls due without a real wait.
    await page.clock.fastForward(10 * MINUTE);
    await eventually(() => isStored(marlo, 'After-the-drop'), 'the change is fetched and saved');
    assert.deepEqual(marlo.errors, []);
  });

  it('leaves the no-network page at once if the connection is back already', async () => {
    await openDay(marlo);
    await marlo.page.goto(`${marlo.url}/no-network`);
    await day(marlo).waitFor();
  });

  it('shows a lost connection in the place of the start’s loader, and the day once it is in', async () => {
    const { context, page } = marlo;
    // With the tasks failing the start can't complete, so its loader is still showing when the
    // connection goes.
    await failing('/tasks')(marlo);
    await Promise.all([offlinePageFetched(marlo), marlo.open('/app/daily')]);
    await page.getByText('Getting your day ready').waitFor();
    await context.setOffline(true);
    // A click needs the element to be on top and able to take the pointer, so this also shows that
    // the loader doesn't cover the page.
    await offlinePage(marlo).click();
    // Takes the failure back before the connection returns, so that the next attempt succeeds. The
    // call goes straight to the server and works while the browser is offline.
    await marlo.app.inject({ method: 'DELETE', url: '/__control/next' });
    await context.setOffline(false);
    await day(marlo).waitFor({ timeout: 30_000 });
  });

  it('holds a user at the pilot gate until the pilot ends', async () => {
    const { app, page } = marlo;
    await page.clock.install();
    await answering('/feature-flags', { results: [{ id: 1, feature_key: 'isLimitedToPilotUsers', is_active: true }] })(
      marlo,
    );
    await marlo.open('/app/daily');
    const gate = page.getByText('Marlo for Aubrel is open to a small pilot group');
    await gate.waitFor();
    // Moves the page six minutes on and waits until the flags have been asked for again; the
    // listener comes first so that it can't miss the answer.
    const tick = () => Promise.all([page.waitForResponse(/feature-flags/), page.clock.fastForward(6 * MINUTE)]);

    await page.locator('marlo-pilot-gate:not(.ion-page-invisible)').click();
    // Shows that the new flags led to another refusal. Without this wait the gate might be checked
    // before the app had dealt with the answer.
    const refusedAgain = page.waitForEvent('console', line => line.text() === 'PilotGateGuard returned false');
    await tick();
    await refusedAgain;
    // isVisible answers at once and doesn't wait, so it proves something only after the second
    // refusal.
    assert.ok(await gate.isVisible());

    // Takes the prepared flags away, so the next tick gets the server's own answer, which has to
    // let the user in.
    await app.inject({ method: 'DELETE', url: '/__control/next' });
    await tick();
    await day(marlo).waitFor();
  });

  it('lets in a seller of the edition’s own firm who has no back-office name', async () => {
    marlo.accounts.get(MAYA)!.user['partner_system_username'] = '';
    await openDay(marlo);
  });

  it('leads from the add tab back to where it was opened from', async () => {
    await marlo.open('/app/add?returnRoute=/app/more');
    await marlo.page.locator('add-menu').getByRole('button', { name: 'Back' }).click();
    await marlo.page.waitForURL('**/app/more');
  });
});

describe('the frame on a phone', () => {
  const TASK = { taskId: 'fetch' };
  let marlo: MarloOnPhone;

  beforeEach(async () => {
    marlo = await startOnPhone();
  });
  afterEach(() => marlo.close());

  const finished = async () => (await marlo.callsOf('BackgroundFetch.finish')).length;

  it('refreshes on resume, saves on pause, and tells the support chat of the user once', async () => {
    const { page } = marlo;
    await page.clock.install();
    await openDay(marlo);
    renameAContact(marlo, 'While-away');
    // Sets the time seven minutes ahead without firing any timers, so the refresh that follows
    // comes from resuming and not from a timer.
    await page.clock.setSystemTime(Date.now() + 7 * MINUTE);
    await Promise.all([page.waitForResponse(/auth\/user/), marlo.fire('resume')]);
    // Saving happens on pause, and the first pause may come before the refreshed data is in, so
    // each attempt pauses again before it looks.
    await eventually(async () => {
      await marlo.fire('pause');
      return isStored(marlo, 'While-away');
    }, 'the change is fetched and saved');

    // The whole list is compared, so a second registration, for example on resume, would fail
    // here.
    assert.deepEqual(await marlo.callsOf('intercom.registerIdentifiedUser'), [{ userId: '1' }]);
    assert.equal((await marlo.callsOf('intercom.registerForPush')).length, 1);
    assert.deepEqual(marlo.errors, []);
  });

  it('stores what a background fetch brings, and finishes its task', async () => {
    await openDay(marlo);
    renameAContact(marlo, 'In-the-background');
    await marlo.send('BackgroundFetch.fetch', TASK);
    await eventually(async () => (await finished()) === 1, 'the task is finished');
    await eventually(() => isStored(marlo, 'In-the-background'), 'the change is saved');
    assert.deepEqual(await marlo.callsOf('BackgroundFetch.configure'), [{ options: { minimumFetchInterval: 15 } }]);
  });

  it('finishes a background fetch whose time runs out once, with what has come', async () => {
    const { page } = marlo;
    await openDay(marlo);
    renameAContact(marlo, 'Just-in-time');
    // Hangs the tasks only after the day has opened, so the start is not affected and just the
    // background fetch gets stuck.
    await hanging('/tasks')(marlo);
    await marlo.send('BackgroundFetch.fetch', TASK);
    await eventually(() => isStored(marlo, 'Just-in-time'), 'the contacts are saved');
    // The contacts are saved while the tasks still hang, so the task must not be reported as
    // finished yet.
    assert.equal(await finished(), 0);
    await marlo.send('BackgroundFetch.fetch', { ...TASK, timeout: true });
    await eventually(async () => (await finished()) === 1, 'the task is finished');

    // Lets the tasks through again. The hanging handlers may still be at work, and errors from
    // them are ignored.
    await page.unrouteAll({ behavior: 'ignoreErrors' });
    await marlo.send('BackgroundFetch.fetch', { taskId: 'next' });
    // Waits for more than one call rather than exactly two, so that a double finish ends the wait
    // and shows up in the comparison below. The second task also gives a late repeat of the first
    // time to appear.
    await eventually(async () => (await finished()) > 1, 'the next task is finished');
    assert.deepEqual(await marlo.callsOf('BackgroundFetch.finish'), [TASK, { taskId: 'next' }]);
  });

  it('closes the modals of two route groups at the back button, and never leaves a page', async () => {
    const { page } = marlo;
    const modals = page.locator('ion-modal');
    await openDay(marlo);
    await day(marlo).click();
    await modals.waitFor();
    await goTo('/kit/modals')(marlo);
    // The open modal covers this button, so a normal click would be blocked; the event is sent to
    // it directly. It is found by its text and not by its role, as content behind a modal can be
    // hidden from role queries.
    await page.locator('button', { hasText: /^\s*Ask\s*$/ }).dispatchEvent('click');
    await page.getByRole('button', { name: 'See the reach-outs instead' }).click();
    await modals.nth(1).locator('task-list-modal').waitFor();
    // both are in, and so close together
    await untilStill(page);

    // A single press must close both modals, although they were opened from different pages.
    await marlo.fire('backbutton');
    await eventually(async () => (await modals.count()) === 0, 'both modals are closed');
    // Nothing is open now, so this press must have no effect. That 'Ask' can then be clicked the
    // normal way, on the same path, shows that the page is uncovered and was not left.
    await marlo.fire('backbutton');
    await page.getByRole('button', { name: 'Ask', exact: true }).click();
    assert.equal(new URL(page.url()).pathname, '/kit/modals');
  });

  it('closes what lies over a form alone at the back button, and keeps what was typed', async () => {
    const { page } = marlo;
    await marlo.open('/app/more', 2);
    await page.getByRole('button', { name: 'Profile', exact: true }).click();
    const name = page.getByLabel(/First name/);
    await name.fill('Typed');
    // Each pair names what to click and what then lies over the form. The second opener sits
    // inside the form's own modal and opens another modal above it.
    for (const [opener, over] of [
      ['ion-select', 'ion-action-sheet'],
      ['settings-modal .chip', 'extended-settings-modal'],
    ]) {
      await page.locator(opener).first().click();
      await page.locator(over).waitFor();
      // Lets the opening animation end first, so that the back button meets a fully open overlay.
      await untilStill(page);
      await marlo.fire('backbutton');
      await page.locator(over).waitFor({ state: 'detached' });
      assert.equal(await name.inputValue(), 'Typed');
    }
    // With nothing left above the form, the same button now closes the form itself.
    await marlo.fire('backbutton');
    await name.waitFor({ state: 'detached' });

    await marlo.open('/kit/overlays', 2);
    await page.getByRole('button', { name: 'Open a modal' }).click();
    const date = page.getByRole('textbox', { name: 'Date in a modal' });
    await date.click();
    await page.getByRole('grid').waitFor();
    await marlo.fire('backbutton');
    await page.getByRole('grid').waitFor({ state: 'detached' });
    // Only the calendar may close; the field being visible shows that the modal under it has
    // stayed.
    assert.equal(await date.isVisible(), true);
  });

  it('follows a link at a cold start, and the same link again', async () => {
    const { page } = marlo;
    await openDay(marlo);
    await eventually(async () => {
      await marlo.fire('pause');
      return isStored(marlo, 'businessCentre');
    }, 'the contacts are saved');
    // Loads the app afresh and goes on as soon as the document is parsed, so that the link arrives
    // while the app is still starting.
    await page.goto(marlo.url, { waitUntil: 'domcontentloaded' });
    // The first round follows the link during the start, the second in an app that is already
    // running and has followed it before.
    for (let time = 0; time < 2; time++) {
      await marlo.send('App.appUrlOpen', { url: 'marlo://app/contact/48200' });
      await page.locator('contact-profile').waitFor();
      // Following the link must open one contacts modal, not a second on top of the first.
      assert.equal(await page.locator('contacts-modal').count(), 1);
      await page.getByText('Sign out').waitFor();
      await eventually(async () => {
        // Ionic hears the button only once the start has left it a free moment
        await marlo.fire('backbutton');
        return !(await page.locator('ion-modal').count());
      }, 'the modals are closed');
      await page.getByRole('tab', { name: 'Daily' }).click();
      await day(marlo).waitFor();
    }
    assert.deepEqual(marlo.errors, []);
  });

  it('waits out a connection that the shell reports lost', async () => {
    await openDay(marlo);
    // The browser itself stays online, so this event is all that tells the app about the loss.
    await marlo.send('Network.networkStatusChange', { connected: false });
    await offlinePage(marlo).waitFor();
    await marlo.send('Network.networkStatusChange', { connected: true });
    await day(marlo).waitFor();
  });

  it('signs in through the provider’s page, whose link leads back into the app', async () => {
    await marlo.page.goto(marlo.url);
    await marlo.page.getByRole('button', { name: 'Sign in with your account' }).click();
    const opened = () => marlo.callsOf('Browser.open') as Promise<{ url: string }[]>;
    await eventually(async () => (await opened()).length === 1, 'the page is opened');
    // Plays the part of the provider's page: the address is cut down to its path and fetched from
    // the server directly, as no real browser window opens.
    const { body } = await marlo.app.inject((await opened())[0].url.replace(marlo.url, ''));
    // Takes the app link that stands right before the wanted user's name. If the page has none,
    // link is empty and the sign-in below can't succeed.
    const [, link = ''] = /href="(aubrel:[^"]+)"><b>Maya/.exec(body) ?? [];
    // The link comes out of raw HTML, so numeric character references have to be turned back
    // first: '&#38;' becomes '&'.
    await marlo.send('App.appUrlOpen', {
      url: link.replace(/&#(\d+);/g, (_, code) => String.fromCharCode(Number(code))),
    });
    await day(marlo).waitFor();
  });

  it('opens web pages over the app', async () => {
    await openDay(marlo);
    // The result of window.open is discarded with void, since a window can't be handed back to the
    // test as a plain value.
    await marlo.page.evaluate(() => void window.open('https://shop.example/', '_blank'));
    await eventually(async () => (await marlo.callsOf('Browser.open')).length === 1, 'the page is opened');
  });
});
