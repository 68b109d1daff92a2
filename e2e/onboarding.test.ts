/*
 * Leads a new user through agreements, survey, tour and the question about notifications, in a
 * browser and in the shell of a phone. `start` launches the app and can put the user past some of
 * these stages; `walkRoad` goes through all of them, and the other tests enter at the one they are
 * about. `order` makes the back end slow or unwilling for calls to come, so it has to run before
 * the tap that causes the call. Results are read from the account's records, which `held` and
 * `nia` look up afresh.
 */
import assert from 'node:assert/strict';
import { after, afterEach, describe, it } from 'node:test';
import { COMPLETE } from '../back-end/accounts.ts';
import { DEMO_ID_PREFIX } from '../libs/core/src/constants/onboarding/demo-ids.ts';
import { MarloOnPhone, startOnPhone } from './phone.ts';
import { storedState, untilStored } from './stored-state.ts';
import { Marlo, closeBrowser, eventually, startMarlo, tapTwice, topModal } from './support.ts';

const NIA = 6;
const ANDROID = 'Mozilla/5.0 (Linux; Android 14; Pixel 8) AppleWebKit/537.36 Chrome/130.0.0.0 Mobile Safari/537.36';
const IPHONE = 'Mozilla/5.0 (iPhone; CPU iPhone OS 18_0 like Mac OS X) AppleWebKit/605.1.15 Mobile/15E148';
const SHORT_PHONE = { width: 375, height: 667 };
/**
 * One answer for each question, in the order in which the survey asks them.
 */
const ANSWERS = ["I'm just starting", 'More sales', 'A few hours a day', 'In the evening'];
/**
 * The parts of the tour in their order, with the number of steps in each; `walkRoad` relies on
 * both.
 */
const TUTORIALS = { 'Your day at a glance': 6, 'Add a contact': 8, 'Add content': 4, 'Complete a task': 5 };
/**
 * A contact of the user's own, whose name must not turn up in the tour.
 */
const REAL_PERSON = { first_name: 'Realname', contact_type: 'prospect' };

after(closeBrowser);

describe('the first day', () => {
  let marlo: Marlo;

  // A function, because `start` replaces `marlo` in each test.
  const nia = () => marlo.accounts.get(NIA)!;
  const held = (kind: string) => nia().collection(kind).list();
  // A string also matches part of a longer name, so `Next` alone would find `Next step` too;
  // patterns with `^` and `$` rule that out. Of several matches the last in the document is
  // tapped.
  const tap = (name: string | RegExp) => marlo.page.getByRole('button', { name }).last().click();
  const sees = (name: string) => marlo.page.getByRole('heading', { name, exact: true }).first().waitFor();
  const order = (body: object) => marlo.app.inject({ method: 'POST', url: '/__control/next', body });
  const calls = async () => (await marlo.app.inject('/__control/calls')).json<{ method: string; url: string }[]>();

  // Has to come first in each test, as all other helpers use the `marlo` that it sets. Without
  // `user` the road begins at the agreements. With it, both agreements count as accepted and the
  // given fields replace those of the user, which decides the page that the app opens with.
  async function start(userAgent?: string, user?: object, launch = startMarlo): Promise<void> {
    marlo = await launch({ browser: { serviceWorkers: 'block', reducedMotion: 'reduce', userAgent } });
    if (user) {
      [1, 2].forEach(partner_agreement_id => nia().agreements.add({ partner_agreement_id }));
      Object.assign(nia().user, user);
    }
  }

  async function agree(): Promise<void> {
    await marlo.page.getByLabel('I accept: Terms of service').check();
    // One tick of two must not be enough.
    assert.ok(await marlo.page.getByRole('button', { name: 'Accept' }).isDisabled());
    await marlo.page.getByLabel('I accept: Privacy policy').check();
    await tap('Accept');
  }

  async function answerSurvey(): Promise<void> {
    await tapTwice(marlo.page.getByRole('button', { name: "Let's go" }));
    for (const answer of ANSWERS) {
      await tap(answer);
      // The second click of the pair must not skip anything: the chosen answer has to appear as a
      // heading before the next tap leads on.
      await marlo.page.getByRole('button', { name: 'Next', exact: true }).dblclick();
      await sees(answer);
      await tap(/^Next$/);
    }
  }

  /** From the sign-in to the daily tab; `between` runs on arriving at each page. */
  async function walkRoad(between: () => Promise<unknown> = async () => undefined): Promise<void> {
    // The heading is awaited again after `between`, so that a reload there has to come back to the
    // same page.
    const arriveAt = async (heading: string) => {
      await sees(heading);
      await between();
      await sees(heading);
    };
    // a shell signs in through the phone's browser
    await ('callsOf' in marlo ? marlo.open('/app', NIA) : marlo.signIn('Nia'));
    await arriveAt('Hi Nia Brooks');
    await agree();

    await marlo.page.getByText('It takes about a minute.').waitFor();
    await between();
    await answerSurvey();
    await arriveAt('Nice to meet you!');
    await tap(/get started/);

    for (const [title, steps] of Object.entries(TUTORIALS)) {
      await arriveAt(title);
      for (let step = 1; step <= steps; step++) {
        await marlo.page.getByLabel(`Step ${step} of ${steps}`).waitFor();
        // Wrappers without any text are passed over.
        const screen = marlo.page.locator('tutorial-wrapper', { hasText: /\S/ });
        const shown = await screen.textContent();
        // This has force only where the test has added REAL_PERSON to the contacts.
        assert.ok(!shown!.includes(REAL_PERSON.first_name), `${title}, step ${step}`);
        await tap('Next step');
      }
      // The button names the next part, or reads `Let's go` after the last one.
      await tap(/^Next: |Let's go/);
    }

    await arriveAt('Stay in the loop');
    await tap('Turn on notifications');
    await tap(/^Allow$/);
    // a browser has none
    const [shown, next, status] =
      'callsOf' in marlo
        ? ['Notifications are on', /^Next$/, 'push_subscribed']
        : ["This device doesn't allow notifications", 'Not right now', 'push_soft_fail'];
    await marlo.page.getByText(shown).waitFor();
    await tap(next);
    await marlo.page.getByRole('button', { name: 'First steps' }).waitFor();

    // Polled, since the page moves on without waiting for this save.
    await eventually(() => nia().user['push_notification_status'], status);
    assert.deepEqual(nia().user['onboarding_steps_complete'], ['survey', 'first-run']);
    assert.equal(nia().agreements.list().length, 2);
    const [response, ...others] = held('survey-responses');
    // Exactly one response, and a complete one: the double tap on `Let's go` must not have begun a
    // second.
    assert.ok(response['date_complete'] && !others.length);
    assert.deepEqual(
      held('survey-answers').map(answer => answer['survey_response_id']),
      ANSWERS.map(() => response.id),
    );
    // One completed entry for each part in TUTORIALS.
    assert.equal(held('tutorial-entries').filter(entry => entry['date_complete']).length, 4);
    // The people shown in the tour are made up, so they may appear neither in a call to the back
    // end nor in what the app has stored.
    for (const kept of [JSON.stringify(await calls()), await storedState(marlo.page)]) {
      assert.ok(!kept.includes(DEMO_ID_PREFIX) && !kept.includes('Ashgrove'));
    }
  }

  afterEach(async () => {
    await marlo.close();
    assert.deepEqual(marlo.errors, []);
  });

  it('leads to the import and a completed learning task, with the app reloaded at each step', async () => {
    await start(ANDROID);
    nia().contacts.add(REAL_PERSON);
    // All answers are in, their response is closed and the user's step is noted. The count comes
    // first because `every` is also true of an empty list. Before the survey has begun there is no
    // response, and the wait below passes at once.
    const isSurveySaved = () =>
      held('survey-answers').length === ANSWERS.length &&
      held('survey-responses').every(response => response['date_complete']) &&
      !!(nia().user['onboarding_steps_complete'] as string[] | undefined)?.includes('survey');
    await walkRoad(async () => {
      // the survey waits for no save, and a reload would break off the last ones
      await eventually(() => !held('survey-responses').length || isSurveySaved(), true);
      await marlo.page.reload();
    });

    // The answer has to be in the app's own store before the reload further down, which starts
    // from it.
    await untilStored(marlo.page, '"push_notification_status":"push_soft_fail"');
    await tap('First steps');
    await tap('Add your contacts');
    await tap('Import contacts');
    await sees('Add contacts');
    // The import page has to survive a reload, too.
    await marlo.page.reload();
    await tap('Import phone contacts');
    await topModal(marlo.page).getByRole('button', { name: 'Next' }).click();
    await marlo.page.waitForURL('**/app/daily');
    // REAL_PERSON is one contact already, so the import shows only in a count above one.
    await eventually(() => nia().contacts.list().length > 1, true);

    await tap('First steps');
    await tap('Add your contacts');
    await tap(/^Complete$/);
    await marlo.page.locator('learning-task').getByLabel('Completed').waitFor();
    await eventually(
      () =>
        nia()
          .tasks.list()
          .filter(task => task['completed']).length,
      1,
    );
  });

  it('loses no step while the back end is two seconds slow, in the shell of a short phone', async () => {
    await start(ANDROID, undefined, startOnPhone);
    await marlo.page.setViewportSize(SHORT_PHONE);
    // Two seconds for each of the next thousand calls to the API, so taps come long before the
    // answers to earlier ones.
    await order({ path: '/api/', delay: 2000, times: 1000 });
    await walkRoad();
  });

  it('asks nobody whose survey could not be loaded, but asks at the next start', async () => {
    // The tour and the notifications are settled, which leaves the survey as the only open stage.
    await start(undefined, { onboarding_steps_complete: ['first-run'], push_notification_status: 'push_soft_fail' });
    // So many refusals that asking again doesn't help.
    await order({ path: '/surveys', status: 500, times: 100 });
    await marlo.open('/app', NIA);
    await marlo.page.getByText("We couldn't load the questions.").waitFor();
    await tap('Not right now');
    await marlo.page.waitForURL('**/app/daily');

    // Withdraws the refusals that are left; otherwise the next start would meet them as well.
    await marlo.app.inject({ method: 'DELETE', url: '/__control/next' });
    await marlo.page.reload();
    await answerSurvey();
    await sees('Nice to meet you!');
  });

  // Each `begin` runs on the first page of the survey and spoils something there. What follows is
  // the same for both: the survey is answered as usual and has to end up whole.
  for (const [name, begin] of [
    ['whose start was refused', () => order({ path: 'survey-responses', method: 'POST', status: 400 })],
    [
      'that was begun twice and reloaded, and an answer refused',
      async () => {
        await tap("Let's go");
        await tap('Back');
        await tap("Let's go");
        // Beginning, going back and beginning again must leave one response, which the reload then
        // has to pick up.
        await eventually(() => held('survey-responses').length, 1);
        await marlo.page.reload();
        // Ordered after the reload, so that it meets an answer given from here on.
        await order({ path: 'survey-answers', method: 'POST', status: 400 });
      },
    ],
  ] as const) {
    it(`keeps a survey whole ${name}`, async () => {
      await start(undefined, { onboarding_steps_complete: ['first-run'], push_notification_status: 'push_soft_fail' });
      await marlo.open('/app', NIA);
      await marlo.page.getByText('It takes about a minute.').waitFor();
      await begin();
      await answerSurvey();
      await tap(/get started/);
      // Compares the whole list, so a second response fails the test even if it is complete:
      // `[true, true]` is not `[true]`.
      await eventually(() => held('survey-responses').map(response => !!response['date_complete']), [true]);
      // All four answers have to be there, the refused one included, and belong to that one
      // response.
      assert.deepEqual(
        held('survey-answers').map(answer => answer['survey_response_id']),
        ANSWERS.map(() => held('survey-responses')[0].id),
      );
    });
  }

  it('leads on from the agreements when the app starts there with nothing stored', async () => {
    await start();
    // An init script runs at each page load, so the database is gone again after the reload below.
    await marlo.context.addInitScript(() => indexedDB.deleteDatabase('marlo'));
    await marlo.open('/app', NIA);
    await sees('Hi Nia Brooks');
    await marlo.page.reload();
    await agree();
    await tap(/s go$/);
    await tap(/just starting/);
  });

  it('keeps the ticks after a refusal, accepts nothing twice, and opens an agreement beside the app', async () => {
    await start();
    await order({ path: 'user-agreements', method: 'POST', status: 400 });
    await marlo.open('/app', NIA);
    // The wait for the new page starts before the tap that opens it, or the event could be missed.
    const opened = marlo.context.waitForEvent('page');
    await marlo.page.getByRole('link', { name: 'Terms of service' }).click();
    await (await opened).close();
    await agree();
    await marlo.page.getByText("That didn't work").waitFor();
    // The boxes aren't ticked again before this, so the button works only if both ticks were kept.
    await tap('Accept');
    await marlo.page.waitForURL('**/survey');
    // A third record would mean that an agreement accepted the first time was sent again.
    assert.equal(nia().agreements.list().length, 2);
  });

  // A refusal by the phone is stored as `push_hard_fail`, unlike the `push_soft_fail` of a user
  // who taps `Not right now` in the app.
  for (const [name, userAgent, permission, shown, status] of [
    ['an iPhone that allows them', IPHONE, true, 'Notifications are on', 'push_subscribed'],
    ['an iPhone that refuses them', IPHONE, false, "This device doesn't allow", 'push_hard_fail'],
    ['an Android phone that allows them', ANDROID, true, 'Notifications are on', 'push_subscribed'],
    ['an Android phone that refuses them', ANDROID, false, "This device doesn't allow", 'push_hard_fail'],
  ] as const) {
    it(`asks once for notifications on ${name}`, async () => {
      // The empty status comes after the spread and so replaces any in COMPLETE; that leaves only
      // the page about notifications.
      await start(userAgent, { ...COMPLETE, push_notification_status: '' }, startOnPhone);
      const phone = marlo as MarloOnPhone;
      await marlo.open('/app', NIA);
      await sees('Stay in the loop');
      // Has to be set before the phone is asked.
      await phone.answer('OneSignalCapacitor.requestPermission', { permission });
      await tap('Turn on notifications');
      // The first tap opens only the app's own question. The phone's question must wait for
      // `Allow`.
      assert.deepEqual(await phone.callsOf('OneSignalCapacitor.requestPermission'), []);
      // Two quick clicks, of which only one may reach the phone, as the count below checks.
      await marlo.page.getByRole('button', { name: 'Allow', exact: true }).dblclick();
      await marlo.page.getByText(shown).waitFor();
      await eventually(() => nia().user['push_notification_status'], status);
      assert.equal((await phone.callsOf('OneSignalCapacitor.requestPermission')).length, 1);
      await tap(permission ? /^Next$/ : 'Not right now');
      await marlo.page.waitForURL('**/app/daily');
    });
  }

  it('stores an answer on notifications that the back end confirms after the page is left', async () => {
    await start(ANDROID, { ...COMPLETE, push_notification_status: '' }, startOnPhone);
    await marlo.open('/app', NIA);
    await tap('Turn on notifications');
    // The delay is set just before `Allow`, so the save is still under way when the next tap
    // leaves the page.
    await order({ path: '/auth/user', method: 'PATCH', delay: 2000 });
    await tap(/^Allow$/);
    await tap(/^Next$/);
    await marlo.page.waitForURL('**/app/daily');
    await eventually(() => nia().user['push_notification_status'], 'push_subscribed');
    // The late confirmation has to reach the app's own store as well, though its page is gone.
    await untilStored(marlo.page, '"push_notification_status":"push_subscribed"');
  });

  it('shows the tour once, also when the back end refuses to note it', async () => {
    await start(undefined, { onboarding_steps_complete: ['survey'] });
    await marlo.open('/app', NIA);
    await sees('Your day at a glance');
    await order({ path: '/auth/user', method: 'PATCH', status: 400 });
    await tap('Explore on my own');
    await tap('Not right now');
    await marlo.page.waitForURL('**/app/daily');
    // One save of the user was refused above, yet the back end must hold both steps by the time
    // the daily tab shows.
    assert.deepEqual(nia().user['onboarding_steps_complete'], ['survey', 'first-run']);
    assert.equal(nia().user['push_notification_status'], 'push_soft_fail');
  });

  it('lets the first part of the tour be skipped as soon as it is there, and no sooner', async () => {
    await start(undefined, { onboarding_steps_complete: ['survey'] });
    await order({ path: '/tutorials', delay: 2000 });
    await marlo.open('/app', NIA);
    // The click waits until the button is there and enabled, which the delay puts off by two
    // seconds.
    await marlo.page.getByRole('button', { name: 'Skip task' }).click();
    await sees('Add a contact');
    // Skipping one part must not count as the end of the whole tour.
    assert.deepEqual(nia().user['onboarding_steps_complete'], ['survey']);
  });

  it('counts down to the chosen day, takes a completion back, and leads to the daily list', async () => {
    await start(undefined, COMPLETE);
    // Completed in advance, so that there is something for `Undo` to take back.
    nia().tasks.change(nia().tasks.list()[2].id, { completed: true });
    await marlo.open('/app', NIA);
    await tap('First steps');
    await tap('Choose your launch date');
    await tap('Set your launch date');
    // Today is chosen as the launch date, so the countdown must end at once with the message
    // awaited below.
    await marlo.page.locator('.ngb-dp-today').click();
    await marlo.page.locator('set-ble-date-modal').waitFor({ state: 'detached' });
    await tap('Undo');
    await eventually(() => nia().tasks.list()[2]['completed'], false);
    await tap('Close');
    await marlo.page.getByRole('tab', { name: 'Progress' }).click();
    await marlo.page.getByText('Today is your big day!').waitFor();

    await marlo.page.getByRole('tab', { name: 'Tasks' }).click();
    await tap('Say your first hello');
    await marlo.page.locator('learning-task-pad-modal').getByRole('button', { name: 'Daily' }).click();
    await marlo.page.locator('daily-tasks-modal').waitFor();
    // The list of learning tasks has to close, not just lie beneath the daily one.
    await marlo.page.locator('learning-tasks-modal').waitFor({ state: 'detached' });
  });
});
