import { inTimeZone } from '../../../../../src/testing/time-zone';
import { Contact } from '../../classes/contacts/contact';
import { MarloUser } from '../../classes/user/marlo-user';
import { Task } from '../../classes/tasks/task';
import { ContactType, ProspectStatus } from '../../constants/contacts/contact-types';
import { TaskType } from '../../constants/task-types';
import { timeOf } from '../../utils/calendar-day';
import * as rules from './task-rules';

const task = (task_type: TaskType) =>
  new Task({ id: 'source', task_type, contact_id: 'ann', partner_order_id: 'order', campaign_id: 'campaign' });

const localDay = (date: Task['date_assigned']) => {
  const day = new Date(timeOf(date));
  return [day.getFullYear(), day.getMonth() + 1, day.getDate()].join('-');
};

describe.each(['America/Los_Angeles', 'Pacific/Auckland'])('what follows a task, in %s', zone => {
  it('falls on the last day of a shorter month', () =>
    inTimeZone(zone, () => {
      vi.useFakeTimers({ now: new Date(2024, 0, 31, 22) });
      const followups = rules.bulkCreateFollowupTasks(
        [
          TaskType.Reconnect,
          TaskType.CustomerCheckin,
          TaskType.EmergingLeaders,
          TaskType.TeamCareCheckin,
          TaskType.CampaignReachout,
          TaskType.UpcomingOrder,
          TaskType.Reachout,
        ].map(task),
      );
      vi.useRealTimers();
      expect(
        followups.map(({ task_type, date_assigned, partner_order_id, campaign_id }) =>
          [task_type, localDay(date_assigned), partner_order_id ?? campaign_id].join(' '),
        ),
      ).toEqual([
        'reconnect 2024-3-31 order',
        'customer_checkin 2024-2-29 order',
        'check_in 2024-2-29 order',
        'team_checkin 2024-2-29 order',
        'campaign_follow_up 2024-2-14 campaign',
        'follow_up 2024-2-14 order',
        'follow_up 2024-2-14 order',
      ]);
      expect(followups.every(({ id, contact_id, completed }) => !id && contact_id === 'ann' && !completed)).toBe(true);
    }));

  it('comes the sooner the warmer the prospect, also over a change of the clocks', () =>
    inTimeZone(zone, () => {
      vi.useFakeTimers({ now: new Date(2024, 2, 5, 23, 30) });
      const daysUntil = (status?: ProspectStatus) => localDay(rules.getFollowupDateForProspectStatus(status));
      const dates = [
        daysUntil(ProspectStatus.POTENTIAL_CONSULTANT),
        daysUntil(ProspectStatus.HOT),
        daysUntil(),
        daysUntil(ProspectStatus.CHANCE),
        daysUntil(ProspectStatus.FENCE),
      ];
      vi.useRealTimers();
      expect(dates).toEqual(['2024-3-12', '2024-3-19', '2024-3-19', '2024-4-4', '2024-5-4']);
    }));
});

describe('the kind of a contact’s next task', () => {
  it.each([
    [ContactType.Sponsor_Customer, true, TaskType.CustomerCheckin],
    [ContactType.Downline, true, TaskType.TeamCareCheckin],
    [ContactType.Downline, false, TaskType.Reachout],
    [ContactType.Sponsor_Downline, true, TaskType.Reachout],
    [ContactType.Prospect, true, TaskType.Followup],
    [ContactType.No_Contact_Type, true, TaskType.Reachout],
  ])('of a %s, with team care %s, is a %s', (contact_type, has_team_care_feature, taskType) => {
    const user = new MarloUser({ has_team_care_feature });
    expect(rules.getFollowupTaskTypeForContact(new Contact({ contact_type }), user)).toBe(taskType);
  });
});

describe('a task’s state', () => {
  it('is changed on a copy, and an old timestamp no longer wins over the new date', () => {
    const reopened = Object.freeze(new Task({ ...task(TaskType.Reachout), date_completed_timestamp: 1_000_000 }));
    const completed = rules.completeTask(reopened);
    expect(Date.now() - timeOf(completed.dateCompleted)).toBeLessThan(2000);
    expect([reopened.completed, completed.completed]).toEqual([undefined, true]);
  });

  it('goes with its status: an order completes it, no status reopens it, any other only stays on it', () => {
    const ordering = rules.setTaskStatus(task(TaskType.CampaignReachout), 'ordering');
    expect([ordering.completed, ordering.status, !!ordering.date_status_changed]).toEqual([true, 'ordering', true]);
    const messaged = rules.setTaskStatus(ordering, 'messaged');
    expect([messaged.completed, messaged.status]).toEqual([true, 'messaged']);
    const reopened = rules.setTaskStatus(ordering, '');
    expect([reopened.completed, reopened.date_completed, reopened.status]).toEqual([false, null, '']);
  });

  it('keeps the status of other kinds when reopened, and is pending again if the contact was reached', () => {
    const source = { ...task(TaskType.Reachout), completed: true, status: 'ordering' };
    const [reached, untouched] = ['sms', ''].map(last_communication_method =>
      rules.unCompleteTask(new Task({ ...source, last_communication_method })),
    );
    expect([reached.status, reached.is_pending, untouched.is_pending]).toEqual(['ordering', true, undefined]);
  });

  it('goes to each of several contacts; without contacts the task stays as it is', () => {
    const source = task(TaskType.Reachout);
    const contacts = [new Contact({ id: 'ann' }), new Contact({ id: 'bob' })];
    expect(rules.createTasksMultipleContacts(contacts, source).map(({ contact }) => contact?.id)).toEqual([
      'ann',
      'bob',
    ]);
    expect(rules.createTasksMultipleContacts([], source)[0]).toBe(source);
  });
});
