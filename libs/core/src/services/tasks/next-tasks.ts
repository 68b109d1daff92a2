import { Contact } from '../../classes/contacts/contact';
import { MarloUser } from '../../classes/user/marlo-user';
import { Task } from '../../classes/tasks/task';
import {
  CUSTOMER_TYPES,
  ContactType,
  ProspectStatus,
  TeamCareContactTypes,
} from '../../constants/contacts/contact-types';
import { CampaignTaskTypes, TaskType, TeamCareTaskType } from '../../constants/task-types';
import { DateValue } from '../../utils/calendar-day';
import { dayjs } from '../../utils/dates';

/** What comes after a task. */

const PROSPECT_FOLLOWUP_DAYS: Partial<Record<ProspectStatus, number>> = {
  [ProspectStatus.FENCE]: 60,
  [ProspectStatus.CHANCE]: 30,
  [ProspectStatus.HOT]: 14,
  [ProspectStatus.POTENTIAL_CONSULTANT]: 7,
};
const DEFAULT_FOLLOWUP_DAYS = 14;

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
  if (TeamCareContactTypes.includes(contact_type) && user.has_team_care_feature) {
    return TaskType.TeamCareCheckin;
  }
  return contact_type === ContactType.Prospect ? TaskType.Followup : TaskType.Reachout;
}

/** The task once for each contact; without contacts, the task as it is. */
export function createTasksMultipleContacts(contacts: readonly Contact[], task: Task): Task[] {
  return contacts.length ? contacts.map(contact => new Task({ ...task, contact })) : [task];
}
