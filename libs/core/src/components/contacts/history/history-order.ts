import { ContactContent } from '../../../classes/contacts/contact-content';
import { ContactHistoryItem } from '../../../classes/contacts/contact-history-item';
import { ContactNote } from '../../../classes/contacts/contact-note';
import { MarloUser } from '../../../classes/user/marlo-user';
import { Task } from '../../../classes/tasks/task';
import {
  CampaignTaskTypes,
  CustomerCareTaskTypes,
  NonIntegratedCustomerCareTaskTypes,
  TaskType,
  TeamCareTaskType,
} from '../../../constants/task-types';
import { dayStart, timeOf } from '../../../utils/calendar-day';
import { latestFirst } from '../../../utils/date-order';
import { noteOf } from './history-kinds';

/** The kinds of task that a timeline shows while they are still open. */
export function historyTaskTypesOf(user: MarloUser | null | undefined): TaskType[] {
  return [
    TaskType.Reachout,
    TaskType.Reconnect,
    TaskType.Followup,
    ...CampaignTaskTypes,
    ...(user?.getPartnerMLM().integration ? [] : NonIntegratedCustomerCareTaskTypes),
    ...(user?.has_team_care_feature ? TeamCareTaskType : []),
    ...CustomerCareTaskTypes,
  ];
}

export function newestFirst(items: readonly ContactHistoryItem[]): ContactHistoryItem[] {
  return latestFirst(items, item => item.historyDate() ?? null);
}

/** Not a number for a record without a readable date. */
export function historyTime(item: ContactHistoryItem): number {
  return timeOf(item.historyDate() ?? null);
}

/** The back end dates notes and shares, and a phone's clock may be behind it: they have happened all the same. */
function hasHappened(item: ContactHistoryItem, now: number): boolean {
  const isWritten = item instanceof ContactNote || item instanceof ContactContent;
  return historyTime(item) < (isWritten ? Infinity : now);
}

/** An open task stays through the day on which it expires, as on the day's list. */
export function isScheduled(item: ContactHistoryItem, now: number): boolean {
  return item instanceof Task
    ? !item.completed && !item.skipped && !(timeOf(item.dateExpired ?? null) < dayStart(0, now))
    : historyTime(item) >= now && !hasHappened(item, now);
}

/** A task that was never done stands here for the sake of what the user has written on it. */
export function isPast(item: ContactHistoryItem, now: number): boolean {
  return item instanceof Task
    ? (!!item.completed && !item.skipped) || (!isScheduled(item, now) && !!noteOf(item)?.trim())
    : hasHappened(item, now);
}
