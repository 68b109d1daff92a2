/*
 * Keeps an account's programme data in seven linked collections and fills them on first use. The
 * user's title picks a set of runs; the programmes with their milestones and rewards are stored
 * first, then each run adds an entry with its progress, points and goals. Runs count months from
 * the present one, so the dates move along with today. addRun and saveGoal also work on their own,
 * on records that are already filled.
 */
import { Account, counter } from '../accounts.ts';
import type { Collection, Fields, Stored } from '../collection.ts';
import { RUNS, Run } from './program-runs.ts';
import { PROGRAMS, Program, ProgramName, dayInMonth } from './programs.ts';

const KINDS = ['programs', 'entries', 'milestones', 'rewards', 'milestoneProgress', 'points', 'goals'] as const;

export type ProgramRecords = Record<(typeof KINDS)[number], Collection>;

/** All that a user has to do with programmes. One without a title has none. */
export function programRecordsOf(account: Account): ProgramRecords {
  const records = Object.fromEntries(
    KINDS.map(kind => [kind, account.collection(`program-${kind}`, undefined, counter())]),
  ) as ProgramRecords;
  // Stored programmes show that the filling is done, so later calls return the same data without
  // adding to it. A title unknown to RUNS leaves the collections empty.
  if (!records.programs.size) {
    const title = (account.user['partner_extra'] as Fields | undefined)?.['highest_achieved_title'];
    const runs = RUNS[String(title)]?.();
    if (runs) {
      // Programmes go first, because addRun looks up its programme and milestones in the records.
      Object.keys(PROGRAMS).forEach(name => addProgram(records, name as ProgramName, runs));
      runs.forEach(run => addRun(records, run));
    }
  }
  return records;
}

const lastDayOf = (program: ProgramName, start: number): string => dayInMonth(start + PROGRAMS[program].months, 0);

/**
 * A run of three months from -3 ends at 0 and is over; one from -2 still has the present month.
 */
const isOver = ({ program, start }: Run): boolean => start + PROGRAMS[program].months <= 0;

function addProgram({ programs, milestones, rewards }: ProgramRecords, name: ProgramName, runs: Run[]): void {
  const program: Program = PROGRAMS[name];
  // The first run that is not over sets the current period; without one it starts this month.
  const start = runs.find(run => run.program === name && !isOver(run))?.start ?? 0;
  const { id: program_id } = programs.add({
    name,
    country_code: 'US',
    start_date: dayInMonth(-48),
    end_date: dayInMonth(72, 0),
    // Fast Start is open all the time: each newcomer has months of their own
    current_start_date: dayInMonth(name === 'fast_start' ? start - 6 : start),
    current_end_date: lastDayOf(name, start),
    hidden: false,
    always_eligible: !!program.alwaysEligible,
    partner_url: name.endsWith('_circle') ? `https://www.sorvane.example/achievers/${name}` : '',
    program_progress_type: program.progressType ?? 'points',
  });
  for (const { total, rewards: names, ...milestone } of program.milestones) {
    const { id: milestone_id } = milestones.add({ ...milestone, program_id, total_progress_to_complete: total });
    // The first reward is the default. Picture numbers use the count of rewards stored so far, so
    // they depend on the order of the programmes before.
    names.forEach((reward, index) =>
      rewards.add({
        program_id,
        milestone_id,
        name: reward,
        is_default: index === 0,
        image_url: name === 'wayfarer' ? `/media/rewards/${rewards.size}.svg` : '',
      }),
    );
  }
}

/** Answers the run's entry. */
export function addRun(records: ProgramRecords, run: Run): Stored {
  // The programme must already be stored; the exclamation mark only quiets the type checker.
  const program = records.programs.list().find(({ name }) => name === run.program)!;
  const entry = records.entries.add({
    program,
    is_eligible: !isOver(run),
    user_program_start_date: dayInMonth(run.start),
    user_program_end_date: lastDayOf(run.program, run.start),
    extra_data: run.extra_data,
  });
  const ofEntry = { user_program_entry_id: entry.id };

  const milestones = records.milestones.list().filter(({ program_id }) => program_id === program.id);
  // Pairs stored milestones with those in PROGRAMS by position, so both have to stay in the same
  // order.
  milestones.forEach((milestone, index) => {
    const reward = records.rewards.list().find(({ milestone_id }) => milestone_id === milestone.id);
    for (const progress of run.progressOn(PROGRAMS[run.program].milestones[index], index)) {
      // Only progress that has been ordered names a reward, the first one listed for the
      // milestone. Since progress is spread last below, a run can set its own period or reward.
      const reward_selection_id = isOrdered(progress) ? reward?.id : null;
      records.milestoneProgress.add({ ...ofEntry, milestone, period: null, reward_selection_id, ...progress });
    }
  });
  run.points?.forEach(points => records.points.add({ ...ofEntry, program_id: program.id, ...points }));
  run.goals?.forEach(goal => saveGoal(records, { ...ofEntry, ...goal }));
  return entry;
}

/** An entry has one goal a month. */
export function saveGoal({ goals }: ProgramRecords, goal: Fields): Stored {
  // The id joins entry and period, so saving the same month again yields the same id.
  return goals.add({ ...goal, id: `${goal['user_program_entry_id']}-${goal['period']}` });
}

export const isOrdered = ({ status }: Fields): boolean => status === 'order_processed' || status === 'order_sent';
