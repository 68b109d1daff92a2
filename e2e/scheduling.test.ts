import assert from 'node:assert/strict';
import { after, afterEach, beforeEach, describe, it } from 'node:test';
import { MAYA, Marlo, closeBrowser, startMarlo } from './support.ts';

const dayOf = (date: unknown) => new Date(date as string).toDateString();
const inDays = (days: number) => dayOf(new Date().setDate(new Date().getDate() + days));

describe('scheduling the next step', () => {
  let marlo: Marlo;
  let known: Set<unknown>;
  const top = () => marlo.page.locator('ion-modal.show-modal').last();
  const button = (name: string | RegExp) => top().getByRole('button', { name, exact: true });
  const gone = (tag: string) => marlo.page.locator(tag).waitFor({ state: 'detached' });
  const storedTasks = () => marlo.accounts.get(MAYA)!.tasks.list();
  const addedTasks = () => storedTasks().filter(task => !known.has(task.id) && task['created_by_marlo'] === false);

  async function tapAndWaitFor(method: string, name: string): Promise<Record<string, unknown>> {
    const answer = marlo.page.waitForResponse(
      response => response.request().method() === method && response.url().includes('/tasks'),
    );
    await button(name).click();
    return (await answer).json();
  }

  async function openReachout(): Promise<void> {
    await marlo.open('/app/daily');
    await marlo.page.getByRole('button', { name: /Reach-outs/ }).click();
    await top().locator('task button').first().click();
  }

  beforeEach(async () => {
    marlo = await startMarlo({ browser: { serviceWorkers: 'block' } });
    known = new Set(storedTasks().map(({ id }) => id));
  });
  afterEach(async () => {
    await marlo.close();
    assert.deepEqual(marlo.errors, []);
  });
  after(closeBrowser);

  it('after a reach-out leaves one follow-up with its note and its new day, in spite of a refusal', async () => {
    await openReachout();
    await button('Complete').click();
    await marlo.app.inject({
      method: 'POST',
      url: '/__control/next',
      body: { path: '/tasks', method: 'POST', status: 400 },
    });
    await button('Hot prospect').click();
    await marlo.page.getByText("That didn't work").waitFor();
    await button('Hot prospect').dblclick();
    await top().getByText('is in 2 weeks').waitFor();
    await gone('marlo-complete-task-modal');

    await button('Add note and tags').click();
    await top().locator('.component__note').click();
    await top().locator('textarea').fill('Likes lavender');
    await button('Add note').click();
    await gone('text-modal');
    await button('Next').click();
    await gone('add-notes-tags-modal');
    await button('Tomorrow').click();
    await tapAndWaitFor('PATCH', 'Reschedule');
    await gone('followup-rescheduler-modal');

    assert.deepEqual(
      addedTasks().map(task => [task['task_type'], dayOf(task['date_assigned']), task['notes']]),
      [['follow_up', inDays(1), 'Likes lavender']],
    );
  });

  it('by snoozing moves the task to its new day', async () => {
    await openReachout();
    await button('Reschedule').click();
    await button('In 2 days').click();
    const task = await tapAndWaitFor('PATCH', 'Snooze');
    await marlo.page.getByText('Task snoozed').waitFor();
    assert.equal(dayOf(Number(task['date_assigned_timestamp']) * 1000), inDays(2));
  });

  it('by hand records what was done and what comes next, for a contact from the picker', async () => {
    await marlo.open('/app/add');
    await marlo.page.locator('add-menu').getByRole('button', { name: /task/i }).click();
    await button('Who is this task for?').click();
    await top().locator('.list-row[aria-disabled=false]').first().click();
    await gone('contact-select');
    await button('Already done').click();
    await button('Add task').dblclick();
    await button('In 2 weeks').click();
    await button('Add task').dblclick();
    await marlo.page.locator('add-notes-tags-modal').waitFor();
    await gone('add-task-modal');

    const [done, next, ...more] = addedTasks();
    assert.deepEqual([done['completed'], dayOf(done['date_completed'])], [true, inDays(0)]);
    assert.deepEqual([next['contact_id'], dayOf(next['date_assigned']), more], [done['contact_id'], inDays(14), []]);
  });
});
