import { Task } from '../../classes/tasks/task';
import { CampaignTaskTypes, TaskType } from '../../constants/task-types';
import { dayStart, isSameDay, timeOf } from '../../utils/calendar-day';
import { dayjs } from '../../utils/dates';
import { keepLast } from '../../utils/keep-last';

/** How a task's state changes. Every change is made on a copy. */

/** A learning task is about to expire when this many days, or fewer, are left. */
const EXPIRING_DAYS = 3;

/** Hundreds of tasks may change in one second, and formatting takes longer than all the rest. */
const formatSecond = keepLast((second: number) => dayjs.unix(second).format());
const now = (): string => formatSecond(Math.floor(Date.now() / 1000));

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

/** Whether the stored one is still to be done, of the same kind and on the same day: the new one is planned already. */
export function isPlannedAs(stored: Task, { task_type, dateAssigned }: Task): boolean {
  return (
    !stored.completed &&
    !stored.skipped &&
    stored.task_type === task_type &&
    isSameDay(stored.dateAssigned, dateAssigned)
  );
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
  if (task.task_type === TaskType.Reachout) {
    // from now on it is the user's own, and the app doesn't take it back
    moved.created_by_marlo = false;
  }
  if (task.date_expired && timeOf(task.dateExpired) < dayStart(0, date.getTime())) {
    moved.date_expired = null;
    moved.date_expired_timestamp = null;
  }
  return moved;
}

export function skipTask(task: Task): Task {
  return new Task({ ...task, skipped: true, date_skipped: now(), date_skipped_timestamp: null });
}

/** What becomes of open tasks that go: one on which the user has written stays in the contact's history. */
export function endedTasks(tasks: readonly Task[]): { deleted: Task[]; skipped: Task[] } {
  return {
    deleted: tasks.filter(task => !task.notes),
    skipped: tasks.filter(task => task.notes && !task.skipped).map(skipTask),
  };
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
