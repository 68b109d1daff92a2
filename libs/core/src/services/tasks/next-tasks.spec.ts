import { inTimeZone } from '../../../../../src/testing/time-zone';
import { Contact } from '../../classes/contacts/contact';
import { MarloUser } from '../../classes/user/marlo-user';
import { Task } from '../../classes/tasks/task';
import { ContactType, ProspectStatus } from '../../constants/contacts/contact-types';
import { TaskType } from '../../constants/task-types';
import { timeOf } from '../../utils/calendar-day';
import * as nextTasks from './next-tasks';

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
      const followups = nextTasks.bulkCreateFollowupTasks(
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
      const daysUntil = (status?: ProspectStatus) => localDay(nextTasks.getFollowupDateForProspectStatus(status));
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
    expect(nextTasks.getFollowupTaskTypeForContact(new Contact({ contact_type }), user)).toBe(taskType);
  });
});

it('a task goes to each of several contacts; without contacts it stays as it is', () => {
  const source = task(TaskType.Reachout);
  const contacts = [new Contact({ id: 'ann' }), new Contact({ id: 'bob' })];
  expect(nextTasks.createTasksMultipleContacts(contacts, source).map(({ contact }) => contact?.id)).toEqual([
    'ann',
    'bob',
  ]);
  expect(nextTasks.createTasksMultipleContacts([], source)[0]).toBe(source);
});
