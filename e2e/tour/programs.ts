/*
 * Lists the tour's stops on the programmes: their list, the miles, goals and rewards, the bonuses
 * and the title and milestone screens. `toList` and `toProgress` build the common way from the
 * menu, which the rows lengthen with steps of their own. The preparations rewrite the account's
 * programme records before the app starts, while `failing`, `hanging` and `answering` change what
 * its calls get. The last statement gives the rows their common starting path.
 */
import { programRecordsOf } from '../../back-end/data/program-records.ts';
import { dayInMonth, periodIn } from '../../back-end/data/programs.ts';
import { Preparation, Step, Stop, answering, failing, find, hanging, text, until } from './runner/stop.ts';

/** Is in every programme; Maya has Wayfarer still to start. */
const HARUKA = 3;

const toList = [text('programs'), until('program-list')];
/**
 * Finds a programme's card by its picture, as the card is the same element for all. The slash
 * keeps whole file names apart: `drive` matches `/drive.svg` but not `/overdrive.svg`.
 */
const card = (program: string) => `program-item:has([src$="/${program}.svg"])`;
/**
 * Walks the whole way from the menu, so it can't follow `toList` in the same row. It ends when the
 * overview is there, which doesn't mean that its figures are; rows that need those wait for
 * `.ring__badge` or an item as well.
 */
const toProgress = (program: string) => [...toList, `${card(program)} .progress button`, until('program-overview')];

/**
 * Counts from the current month, so the rows don't age: -1 is the month before, 1 the one after.
 * `periodIn` is asked when the step runs, and the select must offer that period, or the step waits
 * until it times out.
 */
function chooseMonth(monthsLater: number): Step {
  return ({ page }) => find(page, 'program-month-selector select').selectOption(String(periodIn(monthsLater)));
}

/**
 * Adds a programme under a name of its own and an entry that makes the account eligible for it.
 * The programme has to be added first, because the entry holds the record that `add` returns.
 */
const newerThanTheApp: Preparation = (_, account) => {
  const { programs, entries } = programRecordsOf(account);
  const program = programs.add({ name: 'moonshot', country_code: 'US', always_eligible: true });
  entries.add({ program, is_eligible: true, user_program_start_date: '2020-01-01' });
};

const over: Preparation = (_, account) => {
  const { programs } = programRecordsOf(account);
  // Looks the programme up by name, so its place in the list doesn't matter; without a `wayfarer`
  // the next line throws.
  const wayfarer = programs.list().find(({ name }) => name === 'wayfarer')!;
  programs.change(wayfarer.id, { current_end_date: dayInMonth(-1) });
};

const missedHold: Preparation = (_, account) => {
  const { entries, milestoneProgress } = programRecordsOf(account);
  // Takes the last entry, whatever programme it belongs to. The row then opens `rising_star`, so
  // that entry has to stay at the end of the list; one added behind it would be changed in its
  // place. `noBonusInJapan` relies on the same order.
  const entry = entries.list().at(-1)!;
  // The old `extra_data` is spread in first, so its other fields stay and the two flags win over
  // what was there.
  entries.change(entry.id, {
    extra_data: {
      ...(entry['extra_data'] as object),
      tier_1_hold_missed: true,
      tier_2_hold_eligible: true,
    },
  });
  // Picks by position among this entry's records: of places 0 to 3 it takes 1 and 3 as the two
  // holds. The order of the milestones therefore matters, and with fewer than four records
  // `secondHold` is undefined and its change throws.
  const [, hold, , secondHold] = milestoneProgress
    .list()
    .filter(record => record['user_program_entry_id'] === entry.id);
  // The two states have to agree with the flags set above: the first hold is missed, the second is
  // open.
  milestoneProgress.change(hold.id, { status: 'missed' });
  milestoneProgress.change(secondHold.id, { status: 'in_progress' });
};

/** Every title is reached, and the Circle is won over the year. */
const atTheTop: Preparation = (_, account) => {
  const { milestoneProgress } = programRecordsOf(account);
  for (const { id, milestone } of milestoneProgress.list()) {
    const { name, total_progress_to_complete } = milestone as { name: string; total_progress_to_complete: number };
    // Serves two rows, the titles and the Circle, so it goes through the records of all entries
    // and picks by milestone name. Records with other names keep their state.
    if (['premier_ec', 'elite_ec', 'vqx', 'year_1'].includes(name)) {
      // State, progress and date are set together, so that they tell the same story: a milestone
      // that takes 3 gets 3 completed, not just the new status.
      milestoneProgress.change(id, {
        status: 'achieved',
        total_progress_completed: total_progress_to_complete,
        milestone_achieved_date: dayInMonth(0),
      });
    }
  }
};

const noBonusInJapan: Preparation = (_, account) => {
  const { entries } = programRecordsOf(account);
  const { id, program } = entries.list().at(-1)!;
  // The programme is copied with another country, so the change stays in this entry and doesn't
  // reach the programme's own record. The bonus so far is set to 0 in the same change.
  entries.change(id, {
    program: { ...(program as object), country_code: 'JP' },
    extra_data: { total_program_to_date_bonus: 0 },
  });
  // The user's country is set besides the programme's, so that both name Japan.
  account.user['country'] = 'Japan';
};

const leader = { account: HARUKA, whole: true };

/**
 * Where an order stands decides what it hits. In `prepare` it meets the first load; in
 * `goals-failing` it comes after `.ring__badge`, so the overview still loads and the calls after
 * it are refused. Paths match as parts of an address: `/programs` leaves `/program-goals` alone,
 * while `/milestone` also covers `/milestone-progress`.
 */
const rows: Stop[] = [
  { name: 'list', ...leader, steps: toList, shows: 'program-item', largeTexts: true },
  { name: 'list-over', prepare: over, steps: toList, shows: '.ended', whole: true },
  { name: 'list-empty', steps: [...toList, text('completed')], shows: 'empty-state' },
  { name: 'list-loading', prepare: hanging('/programs'), steps: [text('programs')], shows: text('loading_programs') },
  { name: 'list-failing', prepare: failing('/programs'), steps: [text('programs')], shows: text('try_again') },
  {
    name: 'unknown',
    prepare: newerThanTheApp,
    steps: [...toList, 'program-item .progress button'],
    shows: 'program-overview empty-state',
  },
  { name: 'details', ...leader, steps: [...toList, `${card('vqx_circle')} .details button`], shows: text('FAQs') },
  { name: 'miles', ...leader, steps: toProgress('wayfarer'), shows: '.ring__badge', largeTexts: true },
  {
    name: 'miles-month',
    ...leader,
    steps: [...toProgress('wayfarer'), until('.ring__badge'), chooseMonth(-1)],
    shows: 'period-progress-barchart canvas',
  },
  {
    name: 'miles-started',
    steps: [...toProgress('wayfarer'), until('program-milestone-item'), chooseMonth(1)],
    shows: text('programs.message.goal_reminder'),
  },
  {
    name: 'miles-loading',
    account: HARUKA,
    prepare: hanging('/total-progress'),
    steps: toProgress('wayfarer'),
    shows: 'program-points-breakdown.waiting',
  },
  {
    name: 'miles-failing',
    account: HARUKA,
    prepare: ['/total-progress', '/milestone', '/program-goals'].map(path => failing(path)),
    steps: toProgress('wayfarer'),
    shows: text('programs.message.not_loaded_yet'),
  },
  {
    name: 'goals',
    account: HARUKA,
    steps: [...toProgress('wayfarer'), text('programs.title.edit_goals')],
    shows: 'input:disabled',
    largeTexts: true,
  },
  {
    name: 'goals-failing',
    account: HARUKA,
    steps: [
      ...toProgress('wayfarer'),
      until('.ring__badge'),
      failing('/program-goals'),
      text('programs.title.edit_goals'),
    ],
    shows: text('programs.message.goals_not_loaded'),
  },
  {
    name: 'reward-choice',
    account: HARUKA,
    steps: [...toProgress('wayfarer'), 'program-milestone-item:nth-child(3) button'],
    shows: '.chosen',
  },
  {
    name: 'reward-choice-empty',
    account: HARUKA,
    prepare: answering('/program-rewards', { results: [] }),
    steps: [...toProgress('wayfarer'), 'program-milestone-item:nth-child(3) button'],
    shows: text('programs.message.no_rewards'),
  },
  {
    name: 'reward-choice-failing',
    account: HARUKA,
    prepare: failing('/program-rewards'),
    steps: [...toProgress('wayfarer'), 'program-milestone-item:nth-child(3) button'],
    shows: text('not_loaded'),
  },
  {
    name: 'bonuses-month',
    steps: [...toProgress('fast_start'), chooseMonth(0)],
    shows: 'program-bonus-item .icon-tick',
    whole: true,
    largeTexts: true,
  },
  { name: 'sponsor', account: HARUKA, steps: toProgress('fast_start'), shows: 'sponsor-bonus-overview' },
  { name: 'rising-star', prepare: missedHold, steps: toProgress('rising_star'), shows: '.missed', whole: true },
  {
    name: 'rising-star-new',
    prepare: noBonusInJapan,
    steps: toProgress('rising_star'),
    shows: text('programs.no_bonus_yet'),
    whole: true,
  },
  { name: 'titles', ...leader, steps: toProgress('title_advancement'), shows: 'program-title-item' },
  {
    name: 'titles-all',
    ...leader,
    prepare: atTheTop,
    steps: toProgress('title_advancement'),
    shows: '[src$="VQx.svg"]',
  },
  {
    name: 'titles-empty',
    prepare: answering('/milestone-progress', { results: [] }),
    steps: toProgress('title_advancement'),
    shows: text('programs.message.no_titles'),
  },
  { name: 'three-months', ...leader, steps: toProgress('drive'), shows: 'program-requirements-item' },
  {
    name: 'two-options',
    ...leader,
    steps: toProgress('vqx_circle'),
    shows: 'program-achievements-item',
    largeTexts: true,
  },
  {
    name: 'two-options-won',
    ...leader,
    prepare: atTheTop,
    steps: toProgress('vqx_circle'),
    shows: '.settled',
  },
];

/**
 * The path comes after the spread, so it would also replace one that a row gave itself. The way in
 * `toList` begins with a tap in this menu.
 */
export default rows.map(row => ({ ...row, path: '/app/more' }));
