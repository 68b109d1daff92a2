/*
 * Checks the daily screen against the tasks and the user stored for the same account: choosing an
 * intensity, a refusal, a very long group, an account without contacts, and undoing a completed
 * task. Every test gets its own marlo, and changes made straight to the account come before the
 * page is opened, so that the app loads them. Where a choice is saved in the background,
 * eventually repeats the reading until it matches.
 */
import assert from 'node:assert/strict';
import { after, afterEach, beforeEach, describe, it } from 'node:test';
import { MAYA, Marlo, boxOf, closeBrowser, eventually, startMarlo } from './support.ts';

const WITHOUT_CONTACTS = 20;

describe('the daily screen', () => {
  let marlo: Marlo;

  const account = () => marlo.accounts.get(MAYA)!;
  const button = (name: string | RegExp, pressed?: boolean) => marlo.page.getByRole('button', { name, pressed });
  // Skipped tasks stay in the list, so they are left out; otherwise a change to fewer reach-outs
  // could not be seen.
  const reachOuts = () =>
    account()
      .tasks.list()
      .filter(task => task['task_type'] === 'reach_out' && !task['skipped']);

  beforeEach(async () => {
    marlo = await startMarlo({ browser: { serviceWorkers: 'block' } });
  });

  afterEach(async () => {
    await marlo.close();
    assert.deepEqual(marlo.errors, []);
  });

  after(closeBrowser);

  it('follows the last of two quick choices of intensity, and so does the back end', async () => {
    await marlo.open('/app/daily');
    await button('Crank it up').click();
    // Holds up a request that creates tasks by 500 milliseconds, so the work for the first choice
    // can still be under way when the second is made.
    await marlo.app.inject({
      method: 'POST',
      url: '/__control/next',
      body: { path: '/tasks', method: 'POST', delay: 500 },
    });
    await button(/^Freight train/).click();
    await button(/^Easy does it/).click();
    await button("Let's get started").click();
    // Type and count are compared as a pair: easy_does_it with 10 reach-outs would mean that the
    // tasks of the other choice won.
    await eventually(() => [account().user['daily_type'], reachOuts().length], ['easy_does_it', 5]);
    await button(/^5 Reach-outs/).waitFor();

    await marlo.page.locator('power-toggle-modal').waitFor({ state: 'detached' });
    await button('Easy does it').click();
    // the drawing above a stop belongs to it
    const drawing = await boxOf(marlo.page.locator('power-toggle-modal svg'));
    // The position counts from the picker's top left corner: half of the drawing's width across
    // and 20 pixels down, so the tap lands above the middle stop and must choose Crank it up.
    await marlo.page.locator('.component__picker').click({ position: { x: drawing.width / 2, y: 20 } });
    await eventually(() => [account().user['daily_type'], reachOuts().length], ['crank_it_up', 10]);
    await button("Let's get started").click();
    await button(/^10 Reach-outs/).waitFor();
  });

  it('takes a refused intensity back, and lets the user try again', async () => {
    await marlo.open('/app/daily');
    await button('Crank it up').click();
    // Refuses the saving of the user, so the picker has to return to Crank it up as the pressed
    // button before the second tap succeeds.
    const refusal = { path: '/auth/user', method: 'PATCH', status: 400 };
    await marlo.app.inject({ method: 'POST', url: '/__control/next', body: refusal });
    await button(/^Freight train/).click();
    await marlo.page.locator('toasts').getByText(/\w/).first().waitFor();
    await button(/^Crank it up/, true).waitFor();
    await button(/^Freight train/).click();
    await eventually(() => account().user['daily_type'], 'freight_train');
  });

  it('draws a group of hundreds only as far as it is scrolled', async () => {
    // Leaves the id out, so that the 300 copies don't share the one of the original.
    const { id: _, ...order } = account()
      .tasks.list()
      .find(task => task['task_type'] === 'upcoming_order' && !task['completed'])!;
    Array.from({ length: 300 }, () => account().tasks.add(order));
    await marlo.open('/app/daily');
    // The 300 copies and the orders already there make a number from 300 to 309.
    await button(/^30\d Upcoming/).click();
    const rows = marlo.page.locator('task-list-modal task');
    await rows.nth(10).waitFor();
    // The eleventh row is there, so the list is drawn, yet fewer than 40 rows exist for over 300
    // tasks.
    assert.ok((await rows.count()) < 40);
    // Jumps 17,600 pixels down, far past the rows drawn so far. The wait below ends only when a
    // task lies at that point of the screen, not a blank stretch.
    await marlo.page.locator('cdk-virtual-scroll-viewport').evaluate(list => (list.scrollTop = 200 * 88));
    await marlo.page.waitForFunction(() => document.elementFromPoint(150, 400)?.closest('task'));
  });

  it('sends a user without contacts off to add some', async () => {
    await marlo.open('/app/daily', WITHOUT_CONTACTS);
    await button('Add contacts').click();
    await marlo.page.waitForURL('**/app/add');
  });

  it('leads to the tasks of a finished group, where one can be opened again', async () => {
    const task = account()
      .tasks.list()
      .find(({ task_type }) => task_type === 'reconnect')!;
    // Completed with the current time, so that it counts among today's tasks.
    account().tasks.change(task.id, { completed: true, date_completed: new Date().toISOString() });
    await marlo.open('/app/daily');
    await button('See 1 completed task').click();
    await button(/^1 Reconnect/).click();
    await marlo.page.locator('completed-task button').click();
    await marlo.page.locator('task-actions-modal').getByRole('button', { name: 'Undo' }).click();
    // Undo has to reach the back end as well as the screen, which then shows nothing completed and
    // 0 of 26.
    await eventually(() => account().tasks.get(task.id)!['completed'], false);
    await marlo.page.getByText('Nothing completed yet today').waitFor();
    await marlo.page.getByText('0 of 26 done').waitFor();
  });
});
