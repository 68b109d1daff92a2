import assert from 'node:assert/strict';
import { after, before, describe, it } from 'node:test';
import type { Account } from '../back-end/accounts.ts';
import type { Stored } from '../back-end/collection.ts';
import { MAYA, Marlo, closeBrowser, eventually, startMarlo } from './support.ts';

const OWEN = 2;

const noonIn = (days: number) => new Date(new Date(new Date().setDate(new Date().getDate() + days)).setHours(12));
const dayOf = (date: unknown) =>
  [0, 1, 2, 3, 4].find(day => noonIn(day).toDateString() === new Date(date as string).toDateString());

after(closeBrowser);

for (const [firm, pk, stepAfterCheckIn] of [
  ['with', MAYA, 'add-notes-tags-modal'],
  ['without', OWEN, 'marlo-complete-customer-care-task-modal'],
] as const) {
  describe(`a seller’s week, ${firm} a back office`, () => {
    let marlo: Marlo;
    let account: Account;
    let prospect: Stored;
    let checkIn: Stored;

    const top = () => marlo.page.locator('ion-modal.show-modal').last();
    const button = (name: string | RegExp) => top().getByRole('button', { name, exact: true });
    const tile = (name: RegExp) => marlo.page.getByRole('button', { name }).first();
    const gone = (tag: string) => marlo.page.locator(tag).waitFor({ state: 'detached' });
    const tasksOf = (contactId: unknown) => account.tasks.list().filter(task => task['contact_id'] === contactId);
    const prospectsTasks = () =>
      tasksOf(prospect.id).map(task => [task['task_type'], dayOf(task['date_assigned']), !!task['completed']]);

    async function begin(day: number): Promise<void> {
      await marlo.page.clock.setSystemTime(noonIn(day));
      await marlo.open('/app/daily', pk);
    }

    async function openFirst(group: RegExp): Promise<void> {
      await tile(group).click();
      await top().locator('task button').first().click();
    }

    before(async () => {
      marlo = await startMarlo({ browser: { serviceWorkers: 'block' } });
      account = marlo.accounts.get(pk)!;
      const tasks = account.tasks.list();
      const [reachOut, care] = ['reach_out', 'check_in'].map(type => tasks.find(task => task['task_type'] === type)!);
      tasks.filter(task => task !== reachOut && task !== care).forEach(({ id }) => account.tasks.remove(id));
      account.tasks.change(reachOut.id, { date_assigned: noonIn(0).toISOString() });
      checkIn = account.tasks.change(care.id, { date_assigned: noonIn(2).toISOString() })!;
      prospect = account.contacts.get(reachOut['contact_id'] as string)!;
      await marlo.context.addInitScript('window.opened = []; window.open = link => void opened.push(link)');
    });

    after(async () => {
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
      const link = `sms:${String(prospect['phone']).replaceAll(' ', '')}`;
      assert.deepEqual(await marlo.page.evaluate('opened'), [link, link]);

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
      assert.equal(tasksOf(prospect.id)[0]['last_communication_method'], 'sms');
    });

    it('snoozes the follow-up on its day; an e-mail afterwards does not bring it back', async () => {
      await begin(1);
      await openFirst(/Follow-up/);
      await button('Reschedule').click();
      await button('In 2 days').click();
      await button('Snooze').click();
      await gone('snooze-task-modal');
      await top()
        .getByText(noonIn(3).toLocaleDateString('en-US', { dateStyle: 'medium' }))
        .waitFor();
      await button(/More/).click();
      await button('E-mail').click();
      await eventually(() => tasksOf(prospect.id)[1]['last_communication_method'], 'email_mobile');
      assert.deepEqual(prospectsTasks()[1], ['follow_up', 3, false]);
    });

    it('completes a customer’s check-in at the second try, and undoes it', async () => {
      const isCompleted = () => account.tasks.get(checkIn.id)!['completed'];
      await begin(2);
      await tile(/Check-in/).waitFor();
      assert.equal(await tile(/Follow-up/).count(), 0);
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
      await top().locator('task button, completed-task button').first().click();
      await button('Undo').dblclick();
      await button('Complete').waitFor();
      await eventually(isCompleted, false);
    });

    it('completes the follow-up with a note and a tag', async () => {
      await begin(3);
      await openFirst(/Follow-up/);
      await button('Complete').click();
      await button('Not sure yet').click();
      await button('Add note and tags').click();
      await top().locator('.component__note').click();
      await top().locator('textarea').fill('Likes lavender');
      await button('Add note').click();
      await gone('text-modal');
      await top().locator('tags-editor input').fill('spa day');
      await button('Next').click();
      await eventually(
        () => tasksOf(prospect.id).map(task => [!!task['completed'], task['notes'] ?? '']),
        [
          [true, ''],
          [true, ''],
          [false, 'Likes lavender'],
        ],
      );
      await eventually(() => (account.contacts.get(prospect.id)!['tags'] as string[]).includes('spa day'), true);
    });

    it('removes a reach-out, says why, and sees the day refill', async () => {
      const reachOuts = () =>
        account.tasks.list().filter(task => task['task_type'] === 'reach_out' && !task['completed']);
      const open = () => reachOuts().filter(task => !task['skipped']).length;
      Object.assign(account.user, { fill_funnel: true, daily_type: 'easy_does_it' });
      await begin(4);
      await eventually(open, 5);
      await openFirst(/Reach-out/);
      await button('Remove').click();
      await button('Remove task').click();
      await button('Maybe later').click();
      await gone('skip-reachout-action-sheet');

      await eventually(
        () => reachOuts().flatMap(task => (task['skipped'] ? [task['notes']] : [])),
        [' Skipped: maybe_later'],
      );
      const removed = reachOuts().find(task => task['skipped'])!;
      await eventually(() => account.contacts.get(removed['contact_id'] as string)!['contact_type'], 'maybe_later');
      await eventually(open, 5);
      await top().locator('task').nth(4).waitFor();
    });
  });
}
