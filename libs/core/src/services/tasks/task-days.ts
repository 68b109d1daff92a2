import { Task } from '../../classes/tasks/task';
import { DAILY_MAXES, DEFAULT_DAILY_MAX, TODAY_AUTOSHIP_DAYS_BACK } from '../../constants/daily-maxes';
import { GroupedTaskTypes } from '../../constants/firms/mlm';
import {
  CampaignTaskTypes,
  CustomerCareTaskTypes,
  ProspectTaskTypes,
  TaskType,
  TeamCareTaskType,
} from '../../constants/task-types';
import { DailyType } from '../../constants/user-enums';
import { dayStart, isToday, timeOf } from '../../utils/calendar-day';
import { groupBy } from '../../utils/group-by';
import { keepFilter, keepLast } from '../../utils/keep-last';

/** Which tasks belong to a day, and which of them the day's list shows. */

interface Span {
  /** The first instant that counts, and the first one after. */
  from?: number;
  until?: number;
}

function isWithin({ from = -Infinity, until = Infinity }: Span, time: number): boolean {
  return time >= from && time < until;
}

/** Due within the span and, if it expires at all, not before the span's day. */
function isOnTheseDays(task: Task, due: Span, expiresFrom: number): boolean {
  return isWithin(due, timeOf(task.dateAssigned)) && (!task.date_expired || timeOf(task.dateExpired) >= expiresFrom);
}

function isCompletedToday(task: Task): boolean {
  return !!task.completed && isToday(task.dateCompleted);
}

const currentFilter = keepLast((today: number) =>
  keepFilter<Task>(task => !task.completed || timeOf(task.dateCompleted) >= today),
);

/** Without what was completed before today: that is most of an account's tasks, and no day's list shows it. */
export const getCurrentTasks = keepLast((tasks: readonly Task[], today: number) => currentFilter(today)(tasks));

/** Tasks that were done today stay in the list of the day on which they were due. */
function isOfDays(due: Span, expiresFrom: number, showRemoveCompleted: boolean): (task: Task) => boolean {
  return task =>
    !task.skipped &&
    (showRemoveCompleted || !task.removed_completed) &&
    (!task.completed || isCompletedToday(task)) &&
    isOnTheseDays(task, due, expiresFrom);
}

const todayScreenFilter = keepLast((today: number, tomorrow: number) =>
  keepFilter(isOfDays({ until: tomorrow }, today, true)),
);

export function getTodaysTasks(tasks: Task[], showRemoveCompleted = false, showOldCompleted = false): Task[] {
  const today = dayStart();
  const tomorrow = dayStart(1);
  return tasks.filter(
    task =>
      !task.skipped &&
      (showRemoveCompleted || !task.removed_completed) &&
      (task.completed ? showOldCompleted || isCompletedToday(task) : isOnTheseDays(task, { until: tomorrow }, today)),
  );
}

/** Today's tasks and the overdue ones that have not expired. */
export function getTodaysAndBeforeTasks(tasks: Task[], showRemoveCompleted = false): Task[] {
  return tasks.filter(isOfDays({ until: dayStart(1) }, dayStart(), showRemoveCompleted));
}

export function getTomorrowsTasks(tasks: Task[]): Task[] {
  return tasks.filter(isOfDays({ from: dayStart(1), until: dayStart(2) }, dayStart(1), false));
}

export function getFutureTasks(tasks: Task[], includeTomorrow = false): Task[] {
  const from = dayStart(includeTomorrow ? 1 : 2);
  return tasks.filter(isOfDays({ from }, from, false));
}

export function getUpcomingTasks(tasks: Task[]): Task[] {
  const today = dayStart();
  return tasks.filter(
    task =>
      !task.skipped &&
      !task.removed_completed &&
      (task.completed ? isCompletedToday(task) : timeOf(task.dateAssigned) >= today),
  );
}

/** The day's list: its kinds in their fixed order. */
export function getTodayScreenTasks(tasks: Task[], dailyType: DailyType | undefined): Task[] {
  // most tasks belong to other days: what is left after one pass is quickly sorted out
  const todays = todayScreenFilter(dayStart(), dayStart(1))(tasks);
  const byType = groupBy(todays, task => task.task_type);
  return getTaskTypesFromTasks(todays).flatMap(taskType =>
    getTodayScreenTasksByTaskType(byType.get(taskType)!, taskType, dailyType),
  );
}

export function getTodayScreenTasksByTaskType(
  tasks: Task[],
  taskType: TaskType,
  dailyType: DailyType | undefined,
): Task[] {
  return taskType === TaskType.UpcomingOrder
    ? getTodayScreenAutoships(tasks)
    : getTodayScreenTaskByTaskType(tasks, taskType, dailyType);
}

/** No more than the user's intensity allows, but always what the user has planned. */
export function getTodayScreenTaskByTaskType(
  tasks: Task[],
  taskType: TaskType,
  dailyType: DailyType | undefined,
): Task[] {
  const max = (dailyType && DAILY_MAXES[dailyType]?.[taskType]) || DEFAULT_DAILY_MAX;
  return getTodaysAndBeforeTasks(getTasksByTaskType(tasks, taskType), true)
    .sort(greatestIdFirst)
    .filter((task, index) => index < max || task.created_by_marlo === false);
}

export function getTodayScreenAutoships(tasks: Task[]): Task[] {
  const now = Date.now();
  const open = getTasksByTaskType(tasks, TaskType.UpcomingOrder).filter(
    task => !task.completed_by_marlo && now >= dayStart(-TODAY_AUTOSHIP_DAYS_BACK, timeOf(task.dateExpired, now)),
  );
  return getTodaysAndBeforeTasks(open, true).sort((a, b) =>
    compare(a.partner_order_date ?? '', b.partner_order_date ?? ''),
  );
}

/** What the user, not the system, has done today. */
export function getTodayCompletedTaskByTaskType(tasks: Task[], taskType: TaskType): Task[] {
  return getTasksByTaskType(tasks, taskType)
    .filter(task => isCompletedToday(task) && !task.completed_by_marlo)
    .sort(greatestIdFirst);
}

const TASK_TYPES_IN_DAILY_ORDER = [
  ...ProspectTaskTypes,
  ...CustomerCareTaskTypes,
  ...CampaignTaskTypes,
  ...TeamCareTaskType,
];

/** The kinds present, in the order of the daily list; kinds without a place there are left out. */
export function getTaskTypesFromTasks(tasks: readonly Task[]): TaskType[] {
  const present = new Set(tasks.map(task => task.task_type));
  return TASK_TYPES_IN_DAILY_ORDER.filter(taskType => present.has(taskType));
}

export function getTaskTypesNotInGroupedTaskTypes(
  taskTypes: readonly TaskType[],
  groupedTaskTypes?: readonly GroupedTaskTypes[],
): readonly TaskType[] {
  return groupedTaskTypes
    ? taskTypes.filter(taskType => !groupedTaskTypes.some(group => group.taskTypes.includes(taskType)))
    : taskTypes;
}

export function getTasksByTaskType(tasks: readonly Task[], taskType: TaskType): Task[] {
  return tasks.filter(task => task.task_type === taskType);
}

/** When the user last completed something with these tasks' contact; empty if never. */
export function lastEngaged(tasks: readonly Task[] | null | undefined): string {
  const dates = (tasks ?? []).filter(task => task.completed).map(task => task.date_completed ?? '');
  return dates.reduce((latest, date) => (date > latest ? date : latest), '');
}

function compare(a: string, b: string): number {
  return a < b ? -1 : a > b ? 1 : 0;
}

function greatestIdFirst(a: Task, b: Task): number {
  return compare(b.id, a.id);
}
