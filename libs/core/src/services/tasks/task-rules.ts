import { Contact } from '../../classes/contacts/contact';
import { MarloUser } from '../../classes/user/marlo-user';
import { Task } from '../../classes/tasks/task';
import { ContactType, ProspectStatus, TeamCareContactTypes } from '../../constants/contacts/contact-types';
import { CampaignTaskTypes, TaskType, TeamCareTaskType } from '../../constants/task-types';
import { DateValue, dayStart, timeOf } from '../../utils/calendar-day';
import { dayjs } from '../../utils/dates';
import { keepLast } from '../../utils/keep-last';

/** What comes after a task, and how its state changes. Every change is made on a copy. */

const PROSPECT_FOLLOWUP_DAYS: Partial<Record<ProspectStatus, number>> = {
  [ProspectStatus.FENCE]: 60,
  [ProspectStatus.CHANCE]: 30,
  [ProspectStatus.HOT]: 14,
  [ProspectStatus.POTENTIAL_CONSULTANT]: 7,
};
const DEFAULT_FOLLOWUP_DAYS = 14;

const CUSTOMER_TYPES: readonly (ContactType | undefined)[] = [
  ContactType.Customer,
  ContactType.Sponsor_Customer,
  ContactType.Non_Integrated_Customer,
];

/** A learning task is about to expire when this many days, or fewer, are left. */
const EXPIRING_DAYS = 3;

/** Hundreds of tasks may change in one second, and formatting takes longer than all the rest. */
const formatSecond = keepLast((second: number) => dayjs.unix(second).format());
const now = (): string => formatSecond(Math.floor(Date.now() / 1000));

export function createFollowupFromTask(task: Task, dateAssigned: DateValue): Task {
  const { contact_id, partner_order_id } = task;
  return new Task({ task_type: TaskType.Followup, date_assigned: dateAssigned, contact_id, partner_order_id });
}

export function createReconnectFromTask(task: Task, dateAssigned: DateValue): Task {
  const { contact_id, partner_order_id } = task;
  return new Task({ task_type: TaskType.Reconnect, date_assigned: dateAssigned, contact_id, partner_order_id });
}

/** A check-in of the same kind, or a plain one. */
export function createCheckinFromTask(task: Task, dateAssigned: DateValue): Task {
  const { contact_id, partner_order_id } = task;
  const isOwnKind = task.task_type === TaskType.CustomerCheckin || task.task_type === TaskType.TeamCareCheckin;
  const task_type = isOwnKind ? task.task_type : TaskType.Checkin;
  return new Task({ task_type, date_assigned: dateAssigned, contact_id, partner_order_id });
}

export function createCampaignFollowupFromTask(task: Task, dateAssigned: DateValue): Task {
  const { contact_id, campaign_id } = task;
  return new Task({ task_type: TaskType.CampaignFollowup, date_assigned: dateAssigned, contact_id, campaign_id });
}

export function createReachoutFromTask(task: Task, dateAssigned: DateValue): Task {
  const { contact_id, completed, date_completed } = task;
  return new Task({ task_type: TaskType.Reachout, date_assigned: dateAssigned, contact_id, completed, date_completed });
}

export function bulkCreateFollowupTasks(tasks: readonly Task[]): Task[] {
  return tasks.map(task => {
    const { task_type } = task;
    if (task_type === TaskType.Reconnect) {
      return createReconnectFromTask(task, dayjs().add(2, 'months').toDate());
    }
    if (task_type === TaskType.CustomerCheckin || TeamCareTaskType.includes(task_type)) {
      return createCheckinFromTask(task, dayjs().add(1, 'month').toDate());
    }
    const inTwoWeeks = dayjs().add(2, 'weeks').toDate();
    return CampaignTaskTypes.includes(task_type)
      ? createCampaignFollowupFromTask(task, inTwoWeeks)
      : createFollowupFromTask(task, inTwoWeeks);
  });
}

export function getFollowupDateForProspectStatus(prospectStatus?: ProspectStatus | null): Date {
  const days = PROSPECT_FOLLOWUP_DAYS[prospectStatus ?? ProspectStatus.NORMAL] ?? DEFAULT_FOLLOWUP_DAYS;
  return dayjs().add(days, 'days').toDate();
}

export function getFollowupTaskTypeForContact(contact: Contact, user: MarloUser): TaskType {
  const { contact_type } = contact;
  if (CUSTOMER_TYPES.includes(contact_type)) {
    return TaskType.CustomerCheckin;
  }
  if (contact_type && TeamCareContactTypes.includes(contact_type) && user.has_team_care_feature) {
    return TaskType.TeamCareCheckin;
  }
  return contact_type === ContactType.Prospect ? TaskType.Followup : TaskType.Reachout;
}

/** The task once for each contact; without contacts, the task as it is. */
export function createTasksMultipleContacts(contacts: readonly Contact[], task: Task): Task[] {
  return contacts.length ? contacts.map(contact => new Task({ ...task, contact })) : [task];
}

/** It waits for no answer any more. The timestamps beside the dates win on reading, so they go. */
export function completeTask(task: Task): Task {
  return new Task({
    ...task,
    completed: true,
    is_pending: false,
    date_completed: now(),
    date_completed_timestamp: null,
  });
}

export function unCompleteTask(task: Task): Task {
  const reopened = new Task({ ...task, completed: false, date_completed: null, date_completed_timestamp: null });
  if (task.removed_completed) {
    reopened.removed_completed = false;
    reopened.date_removed_completed = null;
    reopened.date_removed_completed_timestamp = null;
  }
  if (CampaignTaskTypes.includes(task.task_type)) {
    reopened.status = '';
    reopened.date_status_changed = null;
    reopened.date_status_changed_timestamp = null;
  }
  if (task.last_communication_method) {
    reopened.is_pending = true;
  }
  return reopened;
}

export function setTaskStatus(task: Task, status: string): Task {
  const changed = new Task({
    ...task,
    status,
    date_status_changed: status ? now() : null,
    date_status_changed_timestamp: null,
  });
  if (!status) {
    return unCompleteTask(changed);
  }
  return status === 'ordering' || status === 'delayed' ? completeTask(changed) : changed;
}

/** A task that is moved past its last day, such as that of its custom list, has none any more: no list would show it. */
export function rescheduleTask(task: Task, date: Date): Task {
  const moved = new Task({ ...task, date_assigned: date, date_assigned_timestamp: Math.floor(date.getTime() / 1000) });
  if (task.date_expired && timeOf(task.dateExpired) < dayStart(0, date.getTime())) {
    moved.date_expired = null;
    moved.date_expired_timestamp = null;
  }
  return moved;
}

export function skipTask(task: Task): Task {
  return new Task({ ...task, skipped: true, date_skipped: now(), date_skipped_timestamp: null });
}

export function unskipTask(task: Task): Task {
  return new Task({
    ...task,
    skipped: false,
    skipped_by_marlo: false,
    date_skipped: null,
    date_skipped_timestamp: null,
  });
}

export function removeCompleteTask(task: Task): Task {
  return new Task({
    ...task,
    removed_completed: true,
    date_removed_completed: now(),
    date_removed_completed_timestamp: null,
  });
}

export function isTaskExpiringDateAssigned(task: Task): boolean {
  const expires = task.date_expired ? timeOf(task.dateExpired) : NaN;
  return !task.completed && expires >= dayStart() && expires < dayStart(EXPIRING_DAYS + 1);
}

/** Tasks that the app itself took back and may bring back. */
export function getMarloSkippedTasks(tasks: readonly Task[], taskType: TaskType): Task[] {
  return tasks.filter(task => task.task_type === taskType && task.skipped && task.skipped_by_marlo);
}
