/*
 * Derives from the raw slices what the task query reads: maps that group tasks, orders and
 * contacts by a key, and lists that join tasks with contacts. The fullest join takes two stages,
 * in which contacts first get their tasks and tasks then get those contacts.
 */
import { createSelector } from '@ngrx/store';
import { Contact } from '../../classes/contacts/contact';
import { Task } from '../../classes/tasks/task';
import { LearningTaskType } from '../../constants/task-types';
import { dayStart, timeOf } from '../../utils/calendar-day';
import { latestFirst } from '../../utils/date-order';
import { groupBy } from '../../utils/group-by';
import { keepFilter, keepJoins } from '../../utils/keep-last';
import { sameItems } from '../../utils/same-items';
import { selectAllContacts, selectEntitiesContact } from '../selectors/contacts.selectors';
import { selectAllTasks } from '../selectors/tasks.selectors';
import { selectAllUserOrders } from '../selectors/user-orders.selectors';

/** The maps and joined lists behind the task query. Each is made once a change, when somebody asks. */

export type ContactWithTasks = Contact & { tasks: Task[] };

export const selectTasksByContact = createSelector(selectAllTasks, tasks => groupBy(tasks, task => task.contact_id));
/**
 * Null becomes undefined because the query's list lookup takes maps keyed by string or undefined.
 */
export const selectTasksByCampaign = createSelector(selectAllTasks, tasks =>
  groupBy(tasks, task => task.campaign_id ?? undefined),
);
export const selectTasksByUserOrder = createSelector(selectAllTasks, tasks =>
  groupBy(tasks, task => task.user_order_id),
);
export const selectUserOrdersByContact = createSelector(selectAllUserOrders, orders =>
  groupBy(orders, order => order.contact_id),
);

/** The back office sends its ids as numbers or as text. */
export const selectContactsByPartnerSystemId = createSelector(selectAllContacts, contacts =>
  groupBy(contacts, contact => String(contact.partner_data?.raw_data?.accountId ?? '')),
);
export const selectContactsByEmail = createSelector(selectAllContacts, contacts =>
  groupBy(contacts, contact => (contact.getEmail() ?? '').toLowerCase()),
);

export const selectTasksOfContacts = createSelector(
  selectAllTasks,
  keepFilter<Task>(task => task.contact_id),
);

const onlyLearning = keepFilter<Task>(task => LearningTaskType.includes(task.task_type));
export const selectLearningTasks = createSelector(selectAllTasks, tasks => onlyLearning(tasks).sort(byDayThenRank));

export const selectUncompletedLearningTasks = createSelector(selectLearningTasks, tasks =>
  tasks.filter(task => !task.completed),
);

/**
 * Made once for all runs of the selector below, so that a task whose contact did not change comes
 * back as the same object.
 */
const withContact = keepJoins((task: Task, contact: Contact | undefined) => new Task({ ...task, contact }));

/**
 * The task lists are compared by their items: a contact without tasks gets a new empty array on
 * each run, which by identity would count as a change.
 */
const withTasks = keepJoins(
  (contact: Contact, tasks: Task[]): ContactWithTasks =>
    Object.assign(new Contact(contact), { tasks: latestFirst(tasks, task => task.dateAssigned) }),
  sameItems,
);

export const selectTasksWithContacts = createSelector(selectAllTasks, selectEntitiesContact, (tasks, contacts) =>
  latestFirst(tasks, task => task.dateAssigned).map(task => withContact(task, contacts[task.contact_id ?? ''])),
);

export const selectContactsWithTasks = createSelector(selectAllContacts, selectTasksByContact, (contacts, tasks) =>
  contacts.map(contact => withTasks(contact, tasks.get(contact.id) ?? [])),
);

const withContactWithTasks = keepJoins(
  (task: Task, contact: ContactWithTasks | undefined) => new Task({ ...task, contact }),
);

/**
 * Keeps the order of the slice. The tasks inside each contact come from the slice and carry no
 * joined contact, so the nesting ends there.
 */
export const selectTasksWithContactsWithTasks = createSelector(
  selectAllTasks,
  selectContactsWithTasks,
  (tasks, contacts) => {
    const contactsById = new Map(contacts.map(contact => [contact.id, contact]));
    return tasks.map(task => withContactWithTasks(task, contactsById.get(task.contact_id ?? '')));
  },
);

/**
 * Rank decides only within one calendar day, whatever the hour: rank 1 at nine comes before rank 2
 * at one, and tomorrow's rank 1 after both. A missing rank counts as 0.
 */
function byDayThenRank(a: Task, b: Task): number {
  const [first, second] = [timeOf(a.dateAssigned), timeOf(b.dateAssigned)];
  return dayStart(0, first) === dayStart(0, second) ? (a.rank ?? 0) - (b.rank ?? 0) : first - second;
}
