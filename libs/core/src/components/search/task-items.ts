/*
 * Builds the suggestions about tasks and, once some are chosen as chips, uses them to pick and
 * order the tasks. An item's `value` carries the choice from one side to the other: the builders
 * store a type, a whole group, a property name or the expiring marker there, and `taskMatches`
 * tells by its shape and the item's `type` how to compare. `filterTasks` splits chips on
 * `filterType`, so an item built here without it would be tried on contacts.
 */
import { translate } from '@jsverse/transloco';
import { AutoCompleteItem } from '../../classes/auto-complete-item';
import { Contact } from '../../classes/contacts/contact';
import { Task } from '../../classes/tasks/task';
import { TaskLabel } from '../../classes/tasks/task-label';
import { AutoCompleteItemType as Type } from '../../constants/auto-complete-item-type';
import { GroupedTaskTypes, MLM } from '../../constants/firms/mlm';
import { NonIntegratedCustomerCareTaskTypes, TaskType } from '../../constants/task-types';
import { dayStart, timeOf } from '../../utils/calendar-day';
import { earliestFirst, latestFirst } from '../../utils/date-order';
import { contactMatches, filterByChips, kindOf } from './chip-matching';

/** The suggestions that concern tasks, and the tasks that chips select. */

const filterType = 'task';
const EXPIRING = 'expiring';

/**
 * Without integration the fixed list holds, even for a firm that has order types of its own. With
 * integration but no list, the result is empty; it doesn't fall back on the fixed one.
 */
export function customerCareTaskTypesOf(mlm?: MLM | null): readonly TaskType[] {
  return mlm?.integration ? (mlm.ordersTaskTypes ?? []) : NonIntegratedCustomerCareTaskTypes;
}

export function taskTypeItem(taskType: TaskType | GroupedTaskTypes['name'], mlm?: MLM | null): AutoCompleteItem {
  return {
    type: Type.TASK_TYPE,
    filterType,
    value: taskType,
    display: TaskLabel.getTaskActivityTitle(taskType, mlm?.id, true),
    icon: TaskLabel.getTaskIcon(taskType, mlm?.id),
    filterMenu: true,
  };
}

export function taskGroupItem(group: GroupedTaskTypes, mlm?: MLM | null): AutoCompleteItem {
  // The spread has to come first: the group then replaces the name as `value`, while title and
  // icon still derive from the name.
  return { ...taskTypeItem(group.name, mlm), type: Type.GROUPED_TASK_TYPE, value: group };
}

export function expiringItem(): AutoCompleteItem {
  return {
    type: Type.TASK_TYPE,
    filterType,
    value: EXPIRING,
    icon: 'expiring',
    display: translate('expires_tomorrow'),
  };
}

export function pendingItem(): AutoCompleteItem {
  const display = translate('pending');
  return { type: Type.TASK_FLAG, filterType, value: 'is_pending', icon: 'pending', display, filterMenu: true };
}

/** What is still to do comes first. Removed tasks are never found: their rows would look like any other. */
export function filterTasks(
  tasks: readonly Task[],
  contacts: readonly Contact[],
  chips: readonly AutoCompleteItem[],
): Task[] {
  const taskChips = chips.filter(chip => chip.filterType === filterType);
  const contactChips = chips.filter(chip => chip.filterType !== filterType);
  // Undefined means no contact chip was chosen, so tasks pass whoever they concern. An empty set
  // means that the chips matched nobody, so no task passes.
  const contactIds = contactChips.length
    ? new Set(filterByChips(contacts, contactChips, contactMatches).map(contact => contact.id))
    : undefined;
  const found = filterByChips(
    tasks.filter(task => !task.skipped && !task.removed_completed && (contactIds?.has(task.contact_id ?? '') ?? true)),
    taskChips,
    taskMatches,
    // "expires tomorrow" narrows the chosen types of task, it doesn't add to them
    chip => (chip.value === EXPIRING ? EXPIRING : kindOf(chip)),
  );
  const open = found.filter(task => !task.completed);
  const completed = found.filter(task => task.completed);
  return [...earliestFirst(open, task => task.dateAssigned), ...latestFirst(completed, task => task.dateAssigned)];
}

function taskMatches(task: Task, { type, value }: AutoCompleteItem): boolean {
  // A group's item holds an object, so this test precedes the comparisons with plain values.
  if (typeof value === 'object') {
    return value.taskTypes.includes(task.task_type);
  }
  if (type === Type.TASK_FLAG) {
    // The value is the name of a property: 'is_pending' reads `task.is_pending`.
    return !!task[value as keyof Task];
  }
  return value === EXPIRING ? expiresTomorrow(task) : task.task_type === value;
}

function expiresTomorrow(task: Task): boolean {
  // Both sides are starts of days, so the hour of expiry plays no part.
  return !task.completed && !!task.date_expired && dayStart(0, timeOf(task.dateExpired)) === dayStart(1);
}
