/*
 * Checks how completing, reopening and setting a status change a task's fields. The tests chain
 * the rules, feeding the result of one into the next, and compare the copies that come back.
 */
import { Task } from '../../classes/tasks/task';
import { TaskType } from '../../constants/task-types';
import { timeOf } from '../../utils/calendar-day';
import * as rules from './task-rules';

const task = (task_type: TaskType) =>
  new Task({ id: 'source', task_type, contact_id: 'ann', partner_order_id: 'order', campaign_id: 'campaign' });

describe('a task’s state', () => {
  it('is changed on a copy, and an old timestamp no longer wins over the new date', () => {
    // Freezing makes any write to the original throw. The old timestamp lies in January 1970, so
    // if it survived, the difference below would be decades; the two seconds leave room for the
    // rounding down to a whole second.
    const reopened = Object.freeze(new Task({ ...task(TaskType.Reachout), date_completed_timestamp: 1_000_000 }));
    const completed = rules.completeTask(reopened);
    expect(Date.now() - timeOf(completed.dateCompleted)).toBeLessThan(2000);
    expect([reopened.completed, completed.completed]).toEqual([undefined, true]);
  });

  it('goes with its status: an order completes it, no status reopens it, any other only stays on it', () => {
    const ordering = rules.setTaskStatus(task(TaskType.CampaignReachout), 'ordering');
    expect([ordering.completed, ordering.status, !!ordering.date_status_changed]).toEqual([true, 'ordering', true]);
    // The task stays completed because this status leaves the copied fields alone, not because it
    // completes anything.
    const messaged = rules.setTaskStatus(ordering, 'messaged');
    expect([messaged.completed, messaged.status]).toEqual([true, 'messaged']);
    const reopened = rules.setTaskStatus(ordering, '');
    expect([reopened.completed, reopened.date_completed, reopened.status]).toEqual([false, null, '']);
  });

  it('keeps the status of other kinds when reopened, and is pending again if the contact was reached', () => {
    const source = { ...task(TaskType.Reachout), completed: true, status: 'ordering' };
    // Both tasks differ only in the communication method, which alone decides whether reopening
    // sets is_pending.
    const [reached, untouched] = ['sms', ''].map(last_communication_method =>
      rules.unCompleteTask(new Task({ ...source, last_communication_method })),
    );
    expect([reached.status, reached.is_pending, untouched.is_pending]).toEqual(['ordering', true, undefined]);
  });
});
