import { Task } from '../../classes/tasks/task';
import { CustomerCareTaskTypes, TaskType } from '../../constants/task-types';
import { canReschedule, completionStep } from './completion-step';

const stepOf = (task_type: TaskType, hasBackOffice: boolean) =>
  Object.values(completionStep(new Task({ task_type, campaign_id: 'spring' }), hasBackOffice)).join(' ');

describe('the step after a completed task', () => {
  it.each([
    [TaskType.Reachout, 'prospect-status', 'prospect-status'],
    [TaskType.Followup, 'prospect-status', 'prospect-status'],
    [TaskType.TeamCareCheckin, 'schedule team_checkin', 'schedule team_checkin'],
    [TaskType.EmergingLeaders, 'note-and-tags', 'note-and-tags'],
    [TaskType.GracePeriod, 'note-and-tags', 'note-and-tags'],
    [TaskType.CustomerCheckin, 'schedule customer_checkin', 'schedule customer_checkin'],
    [TaskType.Reconnect, 'schedule reconnect', 'next-order'],
    [TaskType.Reconnect60, 'note-and-tags', 'next-order'],
    [TaskType.Checkin, 'note-and-tags', 'next-order'],
    [TaskType.UpcomingOrder, 'note-and-tags', 'next-order'],
    [TaskType.CampaignReachout, 'schedule campaign_follow_up spring', 'schedule campaign_follow_up spring'],
    [TaskType.CampaignFollowup, 'schedule campaign_follow_up spring', 'schedule campaign_follow_up spring'],
  ])('%s: "%s" with a back office, "%s" without', (type, withBackOffice, without) => {
    expect([stepOf(type, true), stepOf(type, false)]).toEqual([withBackOffice, without]);
  });

  it('is missing for these kinds only', () => {
    expect(new Set(Object.values(TaskType).filter(type => stepOf(type, true) === 'none'))).toEqual(
      new Set([
        TaskType.SolutionTool,
        TaskType.BrightquizReachout,
        TaskType.Learning,
        TaskType.MileAchieved,
        TaskType.MilestoneAchieved,
        TaskType.CloseToMilestone,
      ]),
    );
  });
});

it('of customer care, only check-ins and reconnects can be rescheduled', () => {
  const movable = [TaskType.Reachout, ...CustomerCareTaskTypes].filter(task_type =>
    canReschedule(new Task({ task_type })),
  );
  expect(movable).toEqual([TaskType.Reachout, TaskType.Checkin, TaskType.Reconnect, TaskType.CustomerCheckin]);
});
