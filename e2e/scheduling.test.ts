/*
 * Plays through the ways in which a task gets its next date: after a reach-out, from a list, by
 * snoozing and by hand. The tests press buttons in whichever modal is on top, then read the tasks
 * straight from the back end's store. What the store held at the start of a test is remembered in
 * `known`, so that only tasks added since are compared. Each test has a Marlo of its own, which
 * must have met no errors by the end.
 */
import assert from 'node:assert/strict';
import { after, afterEach, beforeEach, describe, it } from 'node:test';
import { MAYA, Marlo, boxOf, closeBrowser, eventually, startMarlo, topModal } from './support.ts';

/**
 * Cuts a date down to its local calendar day, so that times of day don't matter in comparisons.
 */
const dayOf = (date: unknown) => new Date(date as string).toDateString();
/**
 * `setDate` rolls over the end of a month: 2 days from April 29 is day 31 of April, which becomes
 * May 1. It returns milliseconds, which `dayOf` takes as well as a string.
 */
const inDays = (days: number) => dayOf(new Date().setDate(new Date().getDate() + days));

describe('scheduling the next step', () => {
  let marlo: Marlo;
  let known: Set<unknown>;
  // Looked up anew at each use, so the same `button('Next')` follows the modals as they open and
  // close.
  const top = () => topModal(marlo.page);
  const button = (name: string | RegExp) => top().getByRole('button', { name, exact: true });
  const gone = (tag: string) => marlo.page.locator(tag).waitFor({ state: 'detached' });
  const storedTasks = () => marlo.accounts.get(MAYA)!.tasks.list();
  const addedTasks = () => storedTasks().filter(task => !known.has(task.id) && task['created_by_marlo'] === false);

  async function tapAndWaitFor(method: string, name: string): Promise<Record<string, unknown>> {
    // Listening starts before the click. A quick answer could otherwise have passed before anyone
    // waited for it.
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
    marlo = await startMarlo({ browser: { serviceWorkers: 'block', hasTouch: true } });
    // Has to follow the start, as the store belongs to the Marlo just started. An empty set would
    // make tasks that were there before count as added.
    known = new Set(storedTasks().map(({ id }) => id));
  });
  afterEach(async () => {
    // Closing comes before the check, so that a failed check leaves no browser context open for
    // the next test.
    await marlo.close();
    assert.deepEqual(marlo.errors, []);
  });
  after(closeBrowser);

  it('after a reach-out leaves one follow-up with its note and its new day, in spite of a refusal', async () => {
    await openReachout();
    await button('Complete').click();
    // Ordered only after "Complete" and for POST alone, so that it meets the creation of the
    // follow-up. The first "Hot prospect" is refused, the second goes through, and the double
    // click on it must still leave a single task.
    await marlo.app.inject({
      method: 'POST',
      url: '/__control/next',
      body: { path: '/tasks', method: 'POST', status: 400 },
    });
    await button('Hot prospect').click();
    await marlo.page.getByText("That didn't work").waitFor();
    await button('Hot prospect').dblclick();
    await top().getByText('is planned in 2 weeks').waitFor();
    await gone('marlo-complete-task-modal');

    await button('Add note and tags').click();
    await top().locator('.component__note').click();
    await top().locator('textarea').fill('Likes lavender');
    await button('Add note').click();
    await gone('text-modal');
    await button('Next').click();
    await gone('add-notes-tags-modal');
    await button('Tomorrow').click();
    // The rescheduling has been answered when this returns, so the store can be compared at once,
    // without polling.
    await tapAndWaitFor('PATCH', 'Reschedule');
    await gone('followup-rescheduler-modal');

    assert.deepEqual(
      addedTasks().map(task => [task['task_type'], dayOf(task['date_assigned']), task['notes']]),
      [['follow_up', inDays(1), 'Likes lavender']],
    );
  });

  it('takes a finger’s double tap for one, although another screen is under it by the second', async () => {
    const { page } = marlo;
    /** The second tap follows once `next` has happened, however long this machine takes for that. */
    async function doubleTap(name: string, next: () => Promise<unknown>): Promise<void> {
      // A trial click waits until the button is visible, still and not covered, but doesn't press
      // it. The box measured next is then the one that the taps will hit.
      await button(name).click({ trial: true });
      const { x, y, width, height } = await boxOf(button(name));
      const touch = await marlo.context.newCDPSession(page);
      const start = Date.now() / 1000;
      // The browser is told that the taps are 0.2 s apart, even if `next` takes seconds between
      // them. Both go to the same point, where by the second tap another screen may lie.
      for (const timestamp of [start, start + 0.2]) {
        const touchPoints = [{ x: x + width / 2, y: y + height / 2 }];
        // a finger that rests while the machine is busy would be a long press
        await Promise.all([
          touch.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints, timestamp }),
          touch.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [], timestamp }),
        ]);
        await next();
      }
    }

    await openReachout();
    // it moves the buttons as it comes
    await top().getByText('Suggested content').waitFor();
    await doubleTap('Complete', () => gone('task-actions-modal'));
    await button('Hot prospect').click();
    await top().getByText('is planned in 2 weeks').waitFor();
    await button('Add note and tags').click();
    await top().locator('.component__note').click();
    await top().locator('textarea').fill('Likes lavender');
    await doubleTap('Add note', () => gone('text-modal'));
    await top().locator('.component__note').click();
    await top().locator('textarea').fill('Likes lavender and mint');

    // "Next" is pressed before the sheet has left
    await button('Add note').evaluate((add: HTMLElement) => {
      const next = document.querySelector<HTMLElement>('add-notes-tags-modal .component__actions button')!;
      // `setTimeout` lets the listeners of this event finish first; "Next" is then clicked while
      // the sheet is still on its way out. The newer text must be the one that is stored, although
      // the old one was already accepted.
      add.closest('ion-modal')!.addEventListener('ionModalWillDismiss', () => setTimeout(() => next.click()));
      add.click();
    });
    // No response is awaited here, so the store is asked until the note has arrived.
    await eventually(() => addedTasks().map(task => task['notes']), ['Likes lavender and mint']);
  });

  it('after a list’s task leads through the scheduler to the note', async () => {
    await marlo.open('/kit/scheduling');
    await marlo.page.locator('#list-follow-up').click();
    await button('Tomorrow').click();
    await button('Schedule').dblclick();
    await top().locator('.component__note').click();
    await top().locator('textarea').fill('Bring the catalogue');
    await button('Add note').click();
    await button('Next').click();
    await marlo.page.locator('ion-modal').first().waitFor({ state: 'detached' });
    await eventually(
      () => addedTasks().map(task => [task['task_type'], dayOf(task['date_assigned']), task['notes']]),
      [['campaign_follow_up', inDays(1), 'Bring the catalogue']],
    );
  });

  it('by snoozing moves the task to its new day', async () => {
    await openReachout();
    await button('Reschedule').click();
    await button('In 2 days').click();
    const task = await tapAndWaitFor('PATCH', 'Snooze');
    await marlo.page.getByText('Task snoozed').waitFor();
    // The back end's timestamp is in seconds, while `Date` counts milliseconds.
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

    // Two tasks are expected, the finished one first. Each of the double clicks on "Add task"
    // could have added one too many, which would turn up in `more`.
    const [done, next, ...more] = addedTasks();
    assert.deepEqual([done['completed'], dayOf(done['date_completed'])], [true, inDays(0)]);
    assert.deepEqual([next['contact_id'], dayOf(next['date_assigned']), more], [done['contact_id'], inDays(14), []]);
  });
});
