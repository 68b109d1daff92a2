import type { Fields } from '../collection.ts';
import { Milestone, PROGRAMS, ProgramName, dayInMonth, fastStartFigures, periodIn } from './programs.ts';

/** How far a user has come in one run of a programme. Months are counted from this one: -1 is the last. */
export interface Run {
  program: ProgramName;
  start: number;
  extra_data?: Fields;
  /** The progress records of one of the programme's milestones. */
  progressOn(milestone: Milestone, index: number): Fields[];
  points?: Fields[];
  goals?: Fields[];
}

/** Where miles come from, and the share of each source. */
const MILE_SOURCES = {
  new_consultants: 0.3,
  existing_customer_qv: 0.3,
  new_customer_qv: 0.2,
  crp: 0.1,
  build_skill: 0.05,
  build_skill_manual: 0.05,
};

function progress(total: number, done: number, achievedIn: number): Fields {
  return {
    total_progress_completed: done,
    status: done >= total ? 'achieved' : done ? 'in_progress' : 'not_started',
    milestone_achieved_date: done >= total ? dayInMonth(achievedIn, achievedIn ? 18 : 1) : null,
  };
}

function wayfarer(start: number, milesByMonth: number[] = [], goals: number[] = []): Run {
  const milesUpTo = (month: number): number => milesByMonth.slice(0, month + 1).reduce((a, b) => a + b, 0);
  return {
    program: 'wayfarer',
    start,
    progressOn: ({ total }, index) => {
      const month = milesByMonth.findIndex((_, month) => milesUpTo(month) >= total);
      const record = progress(total, milesUpTo(milesByMonth.length), start + month);
      if (month < 0 || start + month === 0) {
        return [record];
      }
      // a reward is ordered in the month after its milestone, and has arrived one month later
      return start + month === -1
        ? [{ ...record, status: 'order_processed', tracking_url: `https://parcels.example/track/WF-${index + 1}` }]
        : [{ ...record, status: 'order_sent' }];
    },
    points: milesByMonth.flatMap((miles, month) =>
      Object.entries(MILE_SOURCES).map(([progress_source, share]) => ({
        period: periodIn(start + month),
        progress_source,
        progress_collected: (miles * share).toFixed(2),
      })),
    ),
    goals: goals.map((set_goal, month) => ({ period: periodIn(start + month), set_goal, progress_type: 'miles' })),
  };
}

/** Without PSQV of one's own, the run of a sponsor. */
function fastStart(start: number, matchingBonuses: number[], psqvByMonth: number[] = []): Run {
  return {
    program: 'fast_start',
    start,
    extra_data: { life_month: 1 - start, personal_bonus_eligible: psqvByMonth.length > 0 },
    progressOn: ({ total }) =>
      psqvByMonth.map((psqv, month) => ({ period: periodIn(start + month), ...progress(total, psqv, start + month) })),
    points: matchingBonuses.map((matching_bonus, month) => {
      const psqv = psqvByMonth[month] ?? 0;
      const { personal_bonus, ...report_columns } = fastStartFigures(psqv);
      return {
        period: periodIn(start + month),
        progress_source: 'new_customer_qv',
        progress_collected: psqv,
        extra_data: { matching_bonus, personal_bonus, report_columns },
      };
    }),
  };
}

/** The months in which the titles were reached, from the lowest up. */
function titles(...reachedIn: number[]): Run {
  const legs = PROGRAMS.title_advancement.milestones[reachedIn.length - 1]?.total ?? 0;
  return {
    program: 'title_advancement',
    start: reachedIn[0] ?? 0,
    progressOn: ({ total }, index) => [progress(total, legs, reachedIn[index])],
  };
}

/** For each month so far, how much of the targets was met. The last of them is this month, unless `start` says so. */
function threeMonths(program: ProgramName, shares: number[], start = 1 - shares.length): Run {
  return {
    program,
    start,
    progressOn: ({ name, total }, index) => {
      if (name.startsWith('year')) {
        return [progress(total, Math.round(total * 0.62 * shares[0]), 0)];
      }
      const month = Number(name.at(-1)) - 1;
      const share = shares[month] ?? 0;
      // no two rings are alike
      const done = Math.ceil(total * share * (share < 1 ? 1 - (index % 3) * 0.15 : 1));
      return [{ period: periodIn(start + month), ...progress(total, done, start + month) }];
    },
  };
}

function risingStar(start: number, statuses: string[], extra_data: Fields): Run {
  return {
    program: 'rising_star',
    start,
    extra_data,
    progressOn: (_, index) => [{ status: statuses[index] ?? 'not_started' }],
  };
}

const bonuses = (personal: number, sponsor: number): Fields => ({
  total_program_to_date_bonus: personal + sponsor,
  total_program_to_date_personal_bonus: personal,
  total_program_to_date_upline_sponsor_bonus: sponsor,
});

/** A run that has just been started. */
export function newRun(program: ProgramName): Run {
  switch (program) {
    case 'wayfarer':
      return wayfarer(0);
    case 'fast_start':
      return fastStart(0, [0], [0]);
    case 'title_advancement':
      return titles();
    case 'rising_star':
      return risingStar(0, [], bonuses(0, 0));
    default:
      return threeMonths(program, [0]);
  }
}

/** By the user's title: one who is on the way up and has Wayfarer still to start, and a leader. */
export const RUNS: Partial<Record<string, () => Run[]>> = {
  'LII EC': () => [
    fastStart(-1, [25, 50], [2150, 1320]),
    titles(-1, 0),
    threeMonths('arrive_at_v', [0.4]),
    risingStar(-1, ['achieved', 'in_progress', 'achieved'], {
      ...bonuses(250, 50),
      tier_1_advancement_achieved: true,
      tier_1_advancement_achieved_period: periodIn(-1),
      tier_1_hold_eligible: true,
      show_tier_1_hold_tile: true,
      tier_2_advancement_achieved: true,
      tier_2_advancement_achieved_period: periodIn(0),
    }),
  ],
  'LV EC': () => [
    // its last month is the first of the next run
    wayfarer(-8, [400, 700, 900, 600, 800, 900], [500, 500, 800, 800, 800, 800]),
    wayfarer(-3, [620, 740, 880, 760], [600, 800, 800, 1000, 1200, 0]),
    fastStart(-1, [150, 87.5]),
    titles(-34, -30, -25, -20, -16),
    threeMonths('arrive_at_v', [1, 1, 1], -16),
    threeMonths('level_v_circle', [1, 1, 0.9]),
    threeMonths('drive', [1, 0.8]),
    threeMonths('vqx_circle', [1, 0.7]),
    risingStar(-2, [], { ...bonuses(0, 350), show_sponsor_bonus_view: true }),
  ],
};
