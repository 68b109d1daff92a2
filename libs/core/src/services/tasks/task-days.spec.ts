/*
 * Checks which lists a task falls into by its dates, and what the day's list shows, in which order
 * and up to which limits. The first suite stops the clock at 23:15 in two time zones, so that a
 * day taken from Greenwich instead of the local calendar gives a wrong list; the second runs on
 * the real clock. Tasks start as reach-outs due today, and a test overrides the values it is
 * about.
 */
import { inTimeZone } from '../../../../../src/testing/time-zone';
import { Values } from '../../classes/record';
import { Task } from '../../classes/tasks/task';
import { DAILY_MAXES } from '../../constants/daily-maxes';
import { TaskType } from '../../constants/task-types';
import { DailyType } from '../../constants/user-enums';
import * as days from './task-days';

/** Late in the evening, when the day in Greenwich is another one in half of the world. */
const EVENING: [zone: string, dayOfMonth: number][] = [
  ['America/Los_Angeles', 10],
  ['Pacific/Auckland', 20],
];

/**
 * Counts from the current local day, so it has to be called after clock and zone are set. In Los
 * Angeles on 10 May, at(0) is 23:30 local time or 2024-05-11T06:30Z: the next date in Greenwich,
 * but still today for the user.
 */
const at = (daysLater: number, hour = 23): string => {
  const now = new Date();
  return new Date(now.getFullYear(), now.getMonth(), now.getDate() + daysLater, hour, 30).toISOString();
};

const ids = (tasks: Task[]) => tasks.map(({ id }) => id);
/**
 * The values are spread last, so an explicit undefined or null replaces the default due date; the
 * undated cases depend on this.
 */
const reachOut = (values: Values<Task>) =>
  new Task({ id: 'task', task_type: TaskType.Reachout, date_assigned: at(0), ...values });

describe.each(EVENING)('the evening in %s', (zone, dayOfMonth) => {
  // Gives the test runner a function to call later, so that a test's dates are worked out within
  // the zone and not while the suite is being set up.
  const inZone = (run: () => void) => () =>
    inTimeZone(zone, () => {
      // Months count from 0, so 4 is May. At 23:15 the default 23:30 of at() is still ahead, and
      // yet it belongs to today.
      vi.useFakeTimers({ now: new Date(2024, 4, dayOfMonth, 23, 15) });
      run();
      vi.useRealTimers();
    });

  it(
    'puts each task into the lists of its days',
    inZone(() => {
      const doneToday = { completed: true, date_completed: at(0, 0) };
      // Expiry is compared with the start of a day: 00:30 today has passed by 23:15 and still
      // counts. For a finished task, today's list ignores the due date while 'before' goes by it,
      // so one done today but due tomorrow is missing from 'before'.
      const cases: [string, Values<Task>, string][] = [
        ['due today', { date_assigned: at(0) }, 'today, before, upcoming'],
        ['due early today', { date_assigned: at(0, 0) }, 'today, before, upcoming'],
        ['overdue', { date_assigned: at(-3) }, 'today, before'],
        ['overdue, expired yesterday', { date_assigned: at(-3), date_expired: at(-1) }, ''],
        ['expiring today', { date_expired: at(0, 0) }, 'today, before, upcoming'],
        ['due tomorrow', { date_assigned: at(1, 0) }, 'tomorrow, later with tomorrow, upcoming'],
        ['due in two days', { date_assigned: at(2, 0) }, 'later, later with tomorrow, upcoming'],
        ['never dated', { date_assigned: undefined }, 'today, before, upcoming'],
        ['without a date', { date_assigned: null }, ''],
        ['skipped', { skipped: true }, ''],
        ['done today', doneToday, 'today, before, upcoming'],
        [
          'done today, due tomorrow',
          { ...doneToday, date_assigned: at(1) },
          'today, tomorrow, later with tomorrow, upcoming',
        ],
        ['done yesterday', { completed: true, date_completed: at(-1) }, ''],
        ['done today and removed', { ...doneToday, removed_completed: true }, ''],
        [
          'dated by its timestamp',
          { date_assigned: at(5), date_assigned_timestamp: Date.parse(at(0)) / 1000 },
          'today, before, upcoming',
        ],
      ];
      for (const [what, values, lists] of cases) {
        const tasks = [reachOut(values)];
        // Keeps the names of the lists that found the task, in the order written here, which the
        // expected strings have to follow.
        const found = Object.entries({
          today: days.getTodaysTasks(tasks),
          before: days.getTodaysAndBeforeTasks(tasks),
          tomorrow: days.getTomorrowsTasks(tasks),
          later: days.getFutureTasks(tasks),
          'later with tomorrow': days.getFutureTasks(tasks, true),
          upcoming: days.getUpcomingTasks(tasks),
        }).flatMap(([list, { length }]) => (length ? list : []));
        expect(found.join(', '), what).toBe(lists);
      }
      expect(days.getTodaysTasks([reachOut({ completed: true, date_completed: at(-9) })], false, true)).toHaveLength(1);
      expect(days.getTodaysAndBeforeTasks([reachOut({ ...doneToday, removed_completed: true })], true)).toHaveLength(1);
    }),
  );

  it(
    'shows orders to come from a week before they expire, the earliest first',
    inZone(() => {
      const order = (id: string, values: Values<Task>) =>
        reachOut({ id, task_type: TaskType.UpcomingOrder, ...values });
      const orders = [
        order('late', { date_expired: at(7, 0), partner_order_date: at(6) }),
        order('far', { date_expired: at(8, 0), partner_order_date: at(1) }),
        order('early', { date_expired: at(3), partner_order_date: at(2) }),
        order('by the system', { date_expired: at(3), completed_by_marlo: true }),
      ];
      // An order expiring in seven days shows from the start of today, one in eight days from the
      // next midnight. 'late' comes first both in the input and by descending id, so this result
      // can only come from sorting by order date.
      expect(ids(days.getTodayScreenTasks(orders, DailyType.EasyDoesIt))).toEqual(['early', 'late']);
    }),
  );
});

describe('the day’s list', () => {
  // Ids are sorted as text, and padding makes that the numeric order: without it, '10' would come
  // before '2'.
  const many = (count: number, task_type: TaskType, values: Values<Task> = {}) =>
    Array.from({ length: count }, (_, index) =>
      reachOut({ id: `${task_type}-${String(index).padStart(3, '0')}`, task_type, ...values }),
    );

  it('cuts reach-outs to what the intensity allows, and other kinds at 100; what was done today keeps its place', () => {
    const tasks = many(12, TaskType.Reachout);
    tasks[11] = reachOut({ ...tasks[11], completed: true, date_completed: at(0, 0) });
    const shown = days.getTodayScreenTasks(tasks, DailyType.EasyDoesIt);
    // Ids run downwards, so the finished task, number 11, comes first and takes one of the five
    // places.
    expect(ids(shown)).toEqual([11, 10, 9, 8, 7].map(index => tasks[index].id));
    expect(shown).toHaveLength(DAILY_MAXES[DailyType.EasyDoesIt][TaskType.Reachout]);
    // Where no maximum is found for the kind, or no intensity is given as in the next check, the
    // default of 100 applies.
    expect(days.getTodayScreenTasks(many(120, TaskType.ThankYou), DailyType.EasyDoesIt)).toHaveLength(100);
    expect(days.getTodayScreenTasks(many(120, TaskType.Reachout), undefined)).toHaveLength(100);
  });

  it('holds all that the seller has planned for it', () => {
    // A planned task stays whatever its index, so all 360 come through, though the reach-outs
    // alone exceed their maximum of 5 by 115.
    const planned = [TaskType.Reachout, TaskType.Followup, TaskType.CampaignFollowup].flatMap(type =>
      many(120, type, { created_by_marlo: false }),
    );
    expect(days.getTodayScreenTasks(planned, DailyType.EasyDoesIt)).toHaveLength(planned.length);
  });

  it('goes from prospects over customers and campaigns to the team, and leaves learning out', () => {
    // Listed in reverse of the expected order, so that merely keeping the input's order would
    // fail.
    const types = [
      TaskType.Learning,
      TaskType.TeamCareCheckin,
      TaskType.CampaignReachout,
      TaskType.Checkin,
      TaskType.Followup,
    ];
    const tasks = types.flatMap(taskType => many(1, taskType));
    expect(days.getTodayScreenTasks(tasks, DailyType.CrankItUp).map(task => task.task_type)).toEqual(
      types.slice(1).reverse(),
    );
  });

  it('knows when the user last did something', () => {
    const done = (date_completed: string) => reachOut({ completed: true, date_completed });
    // Dates are compared as text, which works because they share one format. The later one stands
    // first, so taking the last entry would fail.
    expect(days.lastEngaged([done('2024-04-01T09:00:00Z'), done('2024-03-01T09:00:00Z'), reachOut({})])).toBe(
      '2024-04-01T09:00:00Z',
    );
    expect(days.lastEngaged([reachOut({})])).toBe('');
  });
});
