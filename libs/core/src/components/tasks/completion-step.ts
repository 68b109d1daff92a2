import { Task } from '../../classes/tasks/task';
import { CampaignTaskTypes, CustomerCareTaskTypes, TaskType, TeamCareTaskType } from '../../constants/task-types';

export type CompletionStep =
  | { step: 'prospect-status' | 'note-and-tags' | 'next-order' | 'none' }
  | { step: 'schedule'; taskType: TaskType; campaignId?: string };

/** What the user is asked once a task is completed. Without a back office, the user records the orders. */
export function completionStep({ task_type, campaign_id }: Task, hasBackOffice: boolean): CompletionStep {
  if (task_type === TaskType.Reachout || task_type === TaskType.Followup) {
    return { step: 'prospect-status' };
  }
  const repeats =
    task_type === TaskType.TeamCareCheckin ||
    task_type === TaskType.CustomerCheckin ||
    (task_type === TaskType.Reconnect && hasBackOffice);
  if (repeats) {
    return { step: 'schedule', taskType: task_type };
  }
  if (TeamCareTaskType.includes(task_type)) {
    return { step: 'note-and-tags' };
  }
  if (CustomerCareTaskTypes.includes(task_type)) {
    return { step: hasBackOffice ? 'note-and-tags' : 'next-order' };
  }
  if (CampaignTaskTypes.includes(task_type)) {
    return { step: 'schedule', taskType: TaskType.CampaignFollowup, campaignId: campaign_id ?? undefined };
  }
  return { step: 'none' };
}

const MOVABLE_CUSTOMER_CARE = [TaskType.Reconnect, TaskType.Checkin, TaskType.CustomerCheckin];

/** Most customer care is tied to the day of an order. */
export function canReschedule({ task_type }: Task): boolean {
  return !CustomerCareTaskTypes.includes(task_type) || MOVABLE_CUSTOMER_CARE.includes(task_type);
}
