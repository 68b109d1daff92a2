/*
 * Plays seven days of a seller's work, once for each of two accounts, with one test for each day.
 * The tests run in order on one Marlo and build on each other: a task that one day leaves open or
 * moves is counted on a later one, so a day can't be run alone. begin sets the page's clock to
 * noon of the day and opens the daily page; the steps then click as a user would. The results are
 * read straight from the back end's records, with `eventually` where the app may still be saving.
 */
import assert from 'node:assert/strict';
import { after, before, describe, it } from 'node:test';
import type { Account } from '../back-end/accounts.ts';
import type { Stored } from '../back-end/collection.ts';
import { MAYA, Marlo, closeBrowser, eventually, startMarlo, topModal } from './support.ts';

const OWEN = 2;

/** It is last week: the back end keeps the real time, and tells a phone that is ahead of it of no changes. */
const noonOf = (day: number) => new Date(new Date(new Date().setDate(new Date().getDate() + day - 7)).setHours(12));
/**
 * The reverse of noonOf, by calendar day and whatever the hour. If today is the 20th, the 13th
 * gives 0 and the 19th gives 6; a date outside these seven days, or none, gives undefined.
 */
const dayOf = (date: unknown) =>
  [0, 1, 2, 3, 4, 5, 6].find(day => noonOf(day).toDateString() === new Date(date as string).toDateString());

// Outside the describe blocks, so the browser stays open until both weeks are over.
after(closeBrowser);

// The last two entries are the element that follows a completed check-in and the one that follows
// completing many tasks; they differ between the two accounts.
for (const [firm, pk, stepAfterCheckIn, stepAfterMany] of [
  ['with', MAYA, 'add-notes-tags-modal', 'bulk-complete-tasks-success-modal'],
  ['without', OWEN, 'marlo-complete-customer-care-task-modal', 'bulk-add-order-modal'],
] as const) {
  describe(`a seller’s week, ${firm} a back office`, () => {
    let marlo: Marlo;
    let account: Account;
    let prospect: Stored;
    let checkIn: Stored;
    let ahead: Record<'toComplete' | 'toRemove' | 'toMove', Stored[]>;

    // A function, like the helpers after it, because `marlo` is only set in `before` and the top
    // modal changes from step to step.
    const top = () => topModal(marlo.page);
    const button = (name: string | RegExp) => top().getByRole('button', { name, exact: true });
    const tile = (name: RegExp) => marlo.page.getByRole('button', { name }).first();
    const gone = (tag: string) => marlo.page.locator(tag).waitFor({ state: 'detached' });
    const tasksOf = (contactId: unknown) => account.tasks.list().filter(task => task['contact_id'] === contactId);
    // The tasks in stored order as type, day and completed, so the reach-out comes first and each
    // new follow-up after it. The double negation turns an absent `completed` into false.
    const prospectsTasks = () =>
      tasksOf(prospect.id).map(task => [task['task_type'], dayOf(task['date_assigned']), !!task['completed']]);
    // Includes the skipped ones, which the sixth day looks for; `open` leaves them out.
    const reachOuts = () =>
      account.tasks.list().filter(task => task['task_type'] === 'reach_out' && !task['completed']);
    const open = () => reachOuts().filter(task => !task['skipped']).length;

    async function begin(day: number): Promise<void> {
      // The clock must be set before the page opens, since the app decides at its start which
      // tasks are due.
      await marlo.page.clock.setSystemTime(noonOf(day));
      await marlo.open('/app/daily', pk);
    }

    async function openFirst(group: RegExp): Promise<void> {
      await tile(group).click();
      await top().locator('task button').first().click();
    }

    // Leads from a tab of the list to the dialog of an action for many tasks. Waiting for the
    // exact count makes sure that the action meets the planned tasks and no others.
    async function chooseForAll(tab: RegExp, count: number, action: string): Promise<void> {
      await top().getByRole('tab', { name: tab }).click();
      await top().getByRole('switch').setChecked(true);
      await top().getByLabel('Select all').click();
      await top().getByText(`${count} selected`).waitFor();
      await button('Next').click();
      await button(action).click();
      await gone('action-sheet');
    }

    before(async () => {
      marlo = await startMarlo({ browser: { serviceWorkers: 'block' } });
      account = marlo.accounts.get(pk)!;
      const tasks = account.tasks.list();
      const [reachOut, care] = ['reach_out', 'check_in'].map(type => tasks.find(task => task['task_type'] === type)!);
      // Keeps one reach-out and one check-in and removes the rest, as the counts on later days
      // hold only if every task is known.
      tasks.filter(task => task !== reachOut && task !== care).forEach(({ id }) => account.tasks.remove(id));
      account.tasks.change(reachOut.id, { date_assigned: noonOf(0).toISOString() });
      // Without an expiry date, the check-in can still be open on day 4, two days after it was
      // due.
      checkIn = account.tasks.change(care.id, { date_assigned: noonOf(2).toISOString(), date_expired: null })!;
      prospect = account.contacts.get(reachOut['contact_id'] as string)!;
      // Gives a task to each of the first three contacts of the same type as the given one,
      // leaving that one out so that its own tasks stay countable. It looks at the contacts alone,
      // so the two customer_checkin calls choose the same three people.
      const plan = (task_type: string, contactId: unknown, day: number) =>
        account.contacts
          .list()
          .filter(
            ({ id, contact_type }) =>
              id !== contactId && contact_type === account.contacts.get(contactId as string)!['contact_type'],
          )
          .slice(0, 3)
          .map(({ id }) => account.tasks.add({ task_type, contact_id: id, date_assigned: noonOf(day).toISOString() }));
      // Seen from day 4, when these are used, day 5 is under "Tomorrow" and day 9 under "Later".
      ahead = {
        toComplete: plan('customer_checkin', checkIn['contact_id'], 5),
        toRemove: plan('customer_checkin', checkIn['contact_id'], 9),
        toMove: plan('follow_up', prospect.id, 9),
      };
      // enough for a day of ten reach-outs
      [...'ABCDEFGHIJ'].forEach(last_name => account.contacts.add({ first_name: 'Kim', last_name }));
      // Runs in each page before the app's own scripts, so links are collected instead of opened.
      // Every load starts with an empty list.
      await marlo.context.addInitScript('window.opened = []; window.open = link => void opened.push(link)');
    });

    after(async () => {
      // Closes before the check, so that a failed check leaves nothing running.
      await marlo.close();
      assert.deepEqual(marlo.errors, []);
    });

    it('begins with a text to a prospect, and a follow-up for tomorrow', async () => {
      await begin(0);
      await openFirst(/Reach-out/);
      // on a poor network, nothing waits for the mark of the channel
      await marlo.app.inject({
        method: 'POST',
        url: '/__control/next',
        body: { path: '/tasks', method: 'PATCH', delay: 1500 },
      });
      await button(/More/).click();
      await button('Text').click();
      await gone('contact-modal');
      await top().locator('last-communicated-button button').click();
      // The number goes into the link without its spaces. The link is expected twice: once from
      // the "Text" button and once from the button that repeats the last channel.
      const link = `sms:${String(prospect['phone']).replaceAll(' ', '')}`;
      assert.deepEqual(await marlo.page.evaluate('opened'), [link, link]);

      // A double click must complete the task only once; the exact list below would show a second
      // follow-up.
      await button('Complete').dblclick();
      await gone('task-actions-modal');
      await button('Hot prospect').click();
      await gone('marlo-complete-task-modal');
      await button('Tomorrow').click();
      await button('Reschedule').click();
      await eventually(prospectsTasks, [
        ['reach_out', 0, true],
        ['follow_up', 1, false],
      ]);
      // The delayed PATCH must still get its mark into the record, although the task was completed
      // in the meantime.
      assert.equal(tasksOf(prospect.id)[0]['last_communication_method'], 'sms');
    });

    it('snoozes the follow-up on its day; an e-mail afterwards does not bring it back', async () => {
      await begin(1);
      await openFirst(/Follow-up/);
      await button('Reschedule').click();
      // Counted from day 1, so the follow-up moves to day 3.
      await button('In 2 days').click();
      await button('Snooze').click();
      await gone('snooze-task-modal');
      await top()
        .getByText(noonOf(3).toLocaleDateString('en-US', { dateStyle: 'medium' }))
        .waitFor();
      await button(/More/).click();
      await button('E-mail').click();
      await eventually(() => tasksOf(prospect.id)[1]['last_communication_method'], 'email_mobile');
      // Choosing e-mail saves the same task again. If that sent the task as it was before the
      // snooze, the day would go back to 1.
      assert.deepEqual(prospectsTasks()[1], ['follow_up', 3, false]);
    });

    it('completes a customer’s check-in at the second try, and undoes it', async () => {
      // Looks the task up by its id at each call, so it sees the current record and not the one
      // kept in `before`.
      const isCompleted = () => account.tasks.get(checkIn.id)!['completed'];
      await begin(2);
      // Waits until the tiles are there, because the count in the next line does not wait and
      // would be 0 on an empty page. The follow-up must not show, as it was snoozed to day 3.
      await tile(/Check-in/).waitFor();
      assert.equal(await tile(/Follow-up/).count(), 0);
      // Refuses the next PATCH of a task, so the first try fails and the button in the notice can
      // succeed.
      await marlo.app.inject({
        method: 'POST',
        url: '/__control/next',
        body: { path: '/tasks', method: 'PATCH', status: 400 },
      });
      await tile(/Check-in/).click();
      await top().locator('task button').first().click();
      await button('Complete').click();
      await marlo.page.getByText("That didn't work").waitFor();
      const step = marlo.page.locator(stepAfterCheckIn);
      await step.getByText('This task is still open').waitFor();
      assert.equal(isCompleted(), false);
      await step.locator('still-open-notice button').click();
      await eventually(isCompleted, true);
      await step.getByRole('button', { name: 'Close' }).click();
      await gone(stepAfterCheckIn);

      await button('Completed 1').click();
      // The completed task may stand in the list as either of two elements, so both are accepted.
      await top().locator('task button, completed-task button').first().click();
      await button('Undo').dblclick();
      await button('Complete').waitFor();
      // The check-in has to end up open, because day 4 completes it once more.
      await eventually(isCompleted, false);
    });

    it('completes the follow-up with a note and a tag, through a refresh', async () => {
      await begin(3);
      await openFirst(/Follow-up/);
      await button('Complete').click();
      await button('Not sure yet').click();
      await button('Add note and tags').click();
      await top().locator('.component__note').click();
      await top().locator('textarea').fill('Likes lavender');
      // Plays a change made on another phone while this one has the note open.
      account.contacts.change(prospect.id, { tags: ['from another phone'] });
      // Ten minutes later on the page's clock, so that the app finds its data old enough to
      // refresh on `resume`.
      await marlo.page.clock.setSystemTime(noonOf(3).getTime() + 600_000);
      // The wait is set up before the event, or a quick request could be missed. The note is saved
      // only after the answer has fully arrived, so the refresh really falls in the middle of the
      // work.
      const refresh = marlo.page.waitForRequest(/contacts-paginated/);
      await marlo.page.evaluate(() => document.dispatchEvent(new Event('resume')));
      await (await (await refresh).response())!.finished();
      await button('Add note').click();
      await gone('text-modal');
      await top().locator('tags-editor input').fill('spa day');
      await button('Next').click();
      // The note belongs to the new follow-up, the third task, and not to the one just completed.
      await eventually(
        () => tasksOf(prospect.id).map(task => [!!task['completed'], task['notes'] ?? '']),
        [
          [true, ''],
          [true, ''],
          [false, 'Likes lavender'],
        ],
      );
      // Both tags must survive: saving the list as the app had it before the refresh would lose
      // the other phone's. Sorted, since their order does not matter.
      await eventually(
        () => (account.contacts.get(prospect.id)!['tags'] as string[]).toSorted(),
        ['from another phone', 'spa day'],
      );
    });

    it('finishes early, and completes, removes and reschedules many from the lists', async () => {
      // Current records by id; those that are gone drop out, so an empty result means that all
      // were removed.
      const stored = (tasks: Stored[]) => tasks.flatMap(({ id }) => account.tasks.get(id) ?? []);
      await begin(4);
      await openFirst(/Check-in/);
      await button('Complete').click();
      await marlo.page.locator(stepAfterCheckIn).getByRole('button', { name: 'Close' }).click();
      await gone(stepAfterCheckIn);
      await button('Close').click();
      await gone('ion-modal');

      await tile(/^Customer care$/).click();
      await chooseForAll(/Tomorrow/, 3, 'Complete');
      await button('Complete').dblclick();
      await marlo.page.locator(stepAfterMany).getByRole('button', { name: 'Done' }).click();
      await gone(stepAfterMany);
      // Due on day 5 but completed on day 4: the date must come from the phone's clock and not
      // from the due date.
      assert.deepEqual(
        stored(ahead.toComplete).map(task => dayOf(task['date_completed'])),
        [4, 4, 4],
      );
      // The list stays open after the action with nothing selected, so the next choice starts from
      // zero.
      await top().getByText('0 selected').waitFor();
      await chooseForAll(/Later/, 3, 'Remove tasks');
      await button('Remove').dblclick();
      await gone('bulk-remove-tasks-modal');
      assert.deepEqual(stored(ahead.toRemove), []);
      await button('Close').click();
      await gone('ion-modal');

      await tile(/^Prospecting$/).click();
      // Four, because the follow-up that was made on day 3 has joined the three planned ones. "In
      // 2 days" from day 4 puts them all on day 6.
      await chooseForAll(/Later/, 4, 'Reschedule');
      await button('In 2 days').click();
      await button('Save').dblclick();
      await gone('bulk-reschedule-tasks-modal');
      assert.deepEqual(
        stored(ahead.toMove).map(task => dayOf(task['date_assigned'])),
        [6, 6, 6],
      );
      assert.deepEqual(prospectsTasks()[2], ['follow_up', 6, false]);
    });

    it('removes a reach-out, says why, and sees the day refill', async () => {
      // Set in the back end before the app starts, so that it fills the day as it loads; this type
      // of day stands for five open reach-outs.
      Object.assign(account.user, { fill_funnel: true, daily_type: 'easy_does_it' });
      await begin(5);
      await eventually(open, 5);
      await openFirst(/Reach-out/);
      await button('Remove').click();
      await button('Remove task').click();
      await button('Maybe later').click();
      await gone('skip-reachout-action-sheet');

      // A removed reach-out stays in the records as skipped, with the reason in its notes. The
      // expected text does begin with a space.
      await eventually(
        () => reachOuts().flatMap(task => (task['skipped'] ? [task['notes']] : [])),
        [' Skipped: maybe_later'],
      );
      const removed = reachOuts().find(task => task['skipped'])!;
      await eventually(() => account.contacts.get(removed['contact_id'] as string)!['contact_type'], 'maybe_later');
      // The skipped one no longer counts, so five again means that a new one has taken its place;
      // the fifth row in the open list shows that the page has followed.
      await eventually(open, 5);
      await top().locator('task').nth(4).waitFor();
    });

    it('finds the moved follow-ups on their day, and asks for more reach-outs', async () => {
      await begin(6);
      // The three moved tasks and the prospect's own follow-up, all put on day 6 two days before.
      await tile(/^4 Follow-ups/).waitFor();
      await tile(/^5 Reach-outs/).waitFor();
      // Every check-in has been completed or removed by now. Read after the waits above, when the
      // tiles have loaded.
      assert.equal(await tile(/check-in/i).count(), 0);
      await tile(/^Easy does it/).click();
      await button(/^Crank it up/).click();
      await button("Let's get started").click();
      await tile(/^10 Reach-outs/).waitFor();
      await eventually(() => [account.user['daily_type'], open()], ['crank_it_up', 10]);
    });
  });
}
