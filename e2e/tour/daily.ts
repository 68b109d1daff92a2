/*
 * Lists the tour's stops on the daily page, from a fresh day to one that is finished, skipped,
 * empty or failing to load. Most rows differ in their data rather than their steps: a preparation
 * changes the account's tasks or user, and the page then shows another state. dueTasks does most
 * of this work, by changing the tasks that fall within its time window.
 */
import type { Fields } from '../../back-end/collection.ts';
import { Preparation, Stop, failing, text, without } from './runner/stop.ts';

/**
 * The number of an account, not of kinds or tasks.
 */
const EVERY_KIND = 40;

/** Changes the open tasks that are due, or those of some kinds. */
const dueTasks =
  (change: Fields, ...kinds: string[]): Preparation =>
  (_, { tasks }) =>
    tasks
      .list()
      .filter(
        task => !task['completed'] && new Date(String(task['date_assigned'])).getTime() < Date.now() + 12 * 3600_000,
      )
      .filter(task => !kinds.length || kinds.includes(String(task['task_type'])))
      .forEach(task => tasks.change(task.id, change));

/**
 * The time is taken once, when the module loads, and shared by the tasks that are marked as done
 * with it.
 */
const DONE = { completed: true, date_completed: new Date().toISOString() };
/**
 * Completes two kinds and leaves the others open, so the day is partly done. The window reaches
 * twelve hours ahead: an open task dated eleven hours from now is changed, one dated thirteen
 * hours from now is not.
 */
const begun = dueTasks(DONE, 'box_opening', 'follow_up');
const toCompleted = ['.component__completed'];
const toPicker = [text('crank_it_up')];

/**
 * Adds a task to those the account has; dated now and not completed, it belongs to the current
 * day.
 */
const learning: Preparation = (_, { tasks }) =>
  tasks.add({ task_type: 'learning', date_assigned: new Date().toISOString(), completed: false });
/**
 * The parentheses make the assignment the body of the arrow function.
 */
const lockedOut: Preparation = (_, { user }) => (user['last_partner_auth_failure'] = new Date().toISOString());

/**
 * Pairs of rows tell similar states apart. Completing the due tasks leads to finished, skipping
 * them to free. Without tasks the page speaks of organising, and without contacts as well it asks
 * for some to be added. The row begun-list, despite its name, uses no preparation.
 */
export default [
  { name: 'day', shows: 'task-type-list', largeTexts: true },
  { name: 'begun', prepare: begun, shows: '.component__completed', whole: true },
  { name: 'lists-failing', prepare: failing('campaigns'), shows: text('daily.unnamed_list'), whole: true },
  { name: 'explained', steps: ['marlo-info-tooltip button'], shows: text('daily.tooltip.reach_out') },
  { name: 'every-kind', account: EVERY_KIND, shows: 'task-type-list' },
  { name: 'without-back-office', account: 2, shows: 'task-type-list' },
  { name: 'locked-out', prepare: lockedOut, shows: '.component__banner' },
  { name: 'finished', prepare: dueTasks(DONE), shows: 'completed-state', largeTexts: true },
  { name: 'free', prepare: dueTasks({ skipped: true }), shows: text('daily.free.title') },
  { name: 'no-tasks', prepare: without('tasks'), shows: text('daily.empty.organiseblurb') },
  { name: 'empty', prepare: without('tasks', 'contacts'), shows: text('add_contacts') },
  {
    name: 'syncing',
    prepare: without('tasks'),
    path: '/kit/day',
    steps: ['primary-button button'],
    shows: text('syncing'),
    whole: true,
  },
  { name: 'failing', prepare: failing('/tasks'), shows: 'skeleton-task-type-list' },
  { name: 'learning', prepare: learning, shows: 'menu-button' },
  { name: 'learning-day', prepare: learning, steps: ['menu-button:last-child button'], shows: 'task-type-list' },
  { name: 'intensity', steps: toPicker, shows: text('lets_get_started'), largeTexts: true },
  {
    name: 'intensity-refused',
    steps: [...toPicker, failing('/auth/user', { method: 'PATCH', status: 400 }), '.component__stop'],
    shows: text('global.error.generic'),
  },
  {
    name: 'begun-list',
    steps: [text('task_type.box_opening')],
    shows: 'task-communication-label-mobile',
    largeTexts: true,
  },
  { name: 'completed', prepare: begun, steps: toCompleted, shows: 'completed-task-type-list', largeTexts: true },
  {
    name: 'completed-group',
    prepare: begun,
    steps: [...toCompleted, text('task_type.box_opening')],
    shows: 'completed-task',
    largeTexts: true,
  },
] satisfies Stop[];
