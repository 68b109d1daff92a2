/*
 * Checks that the app sends no unexpected writes while nobody uses it. Each test starts its own
 * Marlo and hands it to leaveAlone, which plays two days on the page's clock and returns the
 * non-GET requests as lines of text; unasked then drops the permitted ones, and the rest must be
 * empty. Some tests first put odd records into the account and a null into the lists that the app
 * receives, which has to happen before leaveAlone opens the page. Up to four tests run at once, so
 * what they record is kept inside each call.
 */
import assert from 'node:assert/strict';
import { after, describe, it } from 'node:test';
import { setTimeout } from 'node:timers/promises';
import { ACCOUNTS, Account } from '../back-end/accounts.ts';
import type { Fields } from '../back-end/collection.ts';
import { ownContentOf, teamContentOf } from '../back-end/routes/content.ts';
import { untilStored } from './stored-state.ts';
import { MAYA, Marlo, closeBrowser, startMarlo } from './support.ts';

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;
/**
 * Takes fractions and negative numbers too: -1 is this time yesterday, 14 is in two weeks.
 */
const daysFromNow = (days: number) => new Date(Date.now() + days * DAY).toISOString();

/** All that the app may write while nobody touches it. */
const BY_ITSELF = {
  /** A session lasts for as long as the app is used. */
  renewedToken: /^POST \/api\/v1\/token-refresh\//,
  /** The phone's language, for a user who has none yet. */
  firstLocale: /^PATCH \/api\/v1\/auth\/user\/ {"locale":"en-US"}$/,
  /** The day's reach-outs, for a user who has asked for them. */
  funnel: /^(POST|PATCH) \/api\/v1\/\d+\/(tasks|contacts\/bulk)\b/,
};

/** The app is started, left alone while it refreshes, and started again on the next day. */
describe('an app that nobody touches', { concurrency: 4 }, () => {
  after(closeBrowser);

  /** What it writes by itself in these two days. */
  async function leaveAlone(marlo: Marlo, pk: number): Promise<string[]> {
    const { page, url } = marlo;
    const writes: string[] = [];
    // Together these two tell when the network is quiet: the number of requests without an end
    // yet, and the real time of the last start or end.
    let underWay = 0;
    let lastAt = 0;
    const count = (change: number) => {
      underWay += change;
      lastAt = Date.now();
    };
    // Listens before the page is opened, so that the very first requests count as well.
    page.on('request', request => {
      count(1);
      // Requests to other hosts still count as under way, but only writes to Marlo's own address
      // are kept. A kept line has the method, the path and the body, which is the form that the
      // patterns in BY_ITSELF expect.
      if (request.method() !== 'GET' && request.url().startsWith(url)) {
        writes.push(`${request.method()} ${request.url().slice(url.length)} ${request.postData() ?? ''}`);
      }
    });
    page.on('requestfinished', () => count(-1));
    page.on('requestfailed', () => count(-1));

    /** Late loads, refreshes and polls all have their turn. */
    async function waitForAll(): Promise<void> {
      // Moves the page's clock on by 16 minutes in all, in jumps, so that what one jump sets off
      // can finish before the next.
      for (const minutes of [0, 1, 3, 6, 6]) {
        await page.clock.fastForward(minutes * MINUTE);
        // Date.now() is Node's here, not the page's faked clock: this waits for half a real second
        // in which no request starts or ends. The pause also catches a request that is only sent
        // after another's answer.
        while (underWay || Date.now() - lastAt < 500) {
          await setTimeout(50);
        }
      }
    }

    // The first day is yesterday, so that the second can be the real today. The clock must be
    // installed before the app starts and sets its timers.
    await page.clock.install({ time: Date.now() - DAY });
    await marlo.open('/app', pk);
    await waitForAll();
    await page.evaluate(() => document.dispatchEvent(new Event('resume')));
    await waitForAll();
    await page.evaluate(() => document.dispatchEvent(new Event('pause')));
    // The reload starts from what the app has stored, so the user has to be there first.
    await untilStored(page, '"marloUser"');
    // Jumps from yesterday to now; the reload after it is the start on the next day.
    await page.clock.setSystemTime(Date.now());
    await page.reload();
    await waitForAll();
    return writes;
  }

  async function withMarlo(test: (marlo: Marlo) => Promise<void>): Promise<void> {
    // Requests that a service worker handles could slip past the route set in answerWithGaps, so
    // none may be registered.
    const marlo = await startMarlo({ browser: { serviceWorkers: 'block' } });
    try {
      await test(marlo);
      // Reached only if the test itself has passed, so page errors do not hide its failure;
      // closing happens either way.
      assert.deepEqual(marlo.errors, []);
    } finally {
      await marlo.close();
    }
  }

  for (const { pk, description } of ACCOUNTS) {
    // Comparing with an empty list, rather than checking a length, puts the unexpected writes into
    // the failure message.
    it(`writes nothing for the account "${description}"`, () =>
      withMarlo(async marlo => assert.deepEqual(unasked(await leaveAlone(marlo, pk)), [])));
  }

  it('writes nothing for an account full of odd records', () =>
    withMarlo(async marlo => {
      addOddRecords(marlo.accounts.get(MAYA)!);
      await answerWithGaps(marlo);
      assert.deepEqual(unasked(await leaveAlone(marlo, MAYA)), []);
    }));

  it('fills the day of such an account where the user wants that, and changes only whom it picks', () =>
    withMarlo(async marlo => {
      const account = marlo.accounts.get(MAYA)!;
      const { contacts, tasks, user } = account;
      Object.assign(user, { fill_funnel: true, daily_type: 'freight_train' });
      addOddRecords(account);
      await answerWithGaps(marlo);
      // Holds the record objects themselves. Further down, a record counts as added or changed if
      // its object is not in this set.
      const before = new Set([...contacts.list(), ...tasks.list()]);
      assert.deepEqual(unasked(await leaveAlone(marlo, MAYA), BY_ITSELF.funnel), []);

      const [changed, picked] = [contacts, tasks].map(records => records.list().filter(record => !before.has(record)));
      // The length is checked too, because `every` is true for an empty list and the test would
      // pass without any pick.
      assert.ok(picked.length && picked.every(task => task['task_type'] === 'reach_out'));
      assert.deepEqual(
        changed.filter(({ id }) => !picked.some(task => task['contact_id'] === id)),
        [],
      );
    }));
});

/**
 * Gives back the writes that match no pattern. A PATCH of the user whose body is exactly
 * {"locale":"en-US"} is dropped, but one that carries a second field is reported.
 */
function unasked(writes: readonly string[], ...others: RegExp[]): string[] {
  const expected = [BY_ITSELF.renewedToken, BY_ITSELF.firstLocale, ...others];
  return writes.filter(write => !expected.some(pattern => pattern.test(write)));
}

/** What years of use, former versions and other devices leave behind. */
function addOddRecords(account: Account): void {
  const { contacts, tasks, user } = account;
  // Without a locale, the app has a reason for the write that BY_ITSELF.firstLocale permits.
  user['locale'] = null;
  const people: Fields[] = [
    { contact_type: 'not_interested' },
    { contact_type: 'prospect', do_not_contact: true },
    { contact_type: '' },
    { contact_type: null, do_not_contact: true },
    { contact_type: null, first_name: null, last_name: null, email: null, phone: null, tags: null, created: null },
  ];
  for (const [index, person] of people.entries()) {
    // The person is spread last, so the nulls of the last one replace the default names. Each of
    // the five gets the five tasks below, 25 in all.
    const { id } = contacts.add({ first_name: 'Odd', last_name: `One ${index}`, ...person });
    for (const task of [
      { task_type: 'follow_up', date_assigned: daysFromNow(-400) },
      { task_type: 'follow_up', date_assigned: daysFromNow(14) },
      { task_type: 'campaign_follow_up', date_assigned: daysFromNow(-1), campaign_id: 'gone' },
      { task_type: 'reach_out', date_assigned: daysFromNow(-2), created_by_marlo: true },
      { task_type: 'reach_out', date_assigned: null, skipped: true, skipped_by_marlo: true },
    ]) {
      tasks.add({ contact_id: id, completed: false, skipped: false, ...task });
    }
  }
  // Two tasks without a contact to go with them, and without the completed and skipped fields that
  // the others have.
  tasks.add({ task_type: 'follow_up', contact_id: 'gone', date_assigned: daysFromNow(-1) });
  tasks.add({ task_type: null, contact_id: null, date_assigned: null });

  const [own, team] = [ownContentOf(account), teamContentOf(account)];
  // Makes each copy differ from its source in name and age. Object.assign throws on undefined, so
  // every copy needs a source here; the one whose source is gone is added only after this loop.
  for (const copy of team.list().filter(({ user_content_id }) => user_content_id)) {
    Object.assign(own.get(copy['user_content_id'] as number)!, { name: 'An old name', modified: daysFromNow(-800) });
  }
  team.add({
    category: 'team_script',
    name: 'Its source is gone',
    owner_id: MAYA,
    user_content_id: 'gone',
    tags: null,
  });

  // Shared by a survey and a tutorial that were started and never finished.
  const begun = { date_complete: null, created: '2024-03-01T10:00:00Z' };
  account.collection('survey-responses').add({ id: 9, survey_id: 1, ...begun });
  account
    .collection('survey-answers')
    .add({ survey_response_id: 9, survey_question_id: 1, survey_answer_option_id: 10 });
  account.collection('tutorial-entries').add({ tutorial_id: 1, tutorialstepentries: [], ...begun });
}

/** Each list has a gap, as some are answered. */
async function answerWithGaps({ context }: Marlo): Promise<void> {
  // Set on the context, so it also holds after the reload. Writes go through unchanged.
  await context.route('**/api/v1/**', async route => {
    if (route.request().method() !== 'GET') {
      return route.continue();
    }
    const response = await route.fetch();
    const json = (await response.json()) as unknown;
    // A list comes either as the whole body or under `results`. It is part of `json`, so the push
    // below changes what is sent on; other bodies pass as they are.
    const list = Array.isArray(json) ? json : (json as { results?: unknown }).results;
    if (Array.isArray(list)) {
      list.push(null);
    }
    return route.fulfill({ response, json });
  });
}
