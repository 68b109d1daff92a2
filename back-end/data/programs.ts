/** A milestone, with the names of its rewards; the first of them is the default. */
export interface Milestone {
  name: string;
  progress_type: string;
  total: number;
  rewards: readonly string[];
}

export interface Program {
  /** How long a run lasts. */
  months: number;
  milestones: readonly Milestone[];
  alwaysEligible?: boolean;
  progressType?: string;
}

const milestone = (name: string, progress_type: string, total: number, ...rewards: string[]): Milestone => ({
  name,
  progress_type,
  total,
  rewards,
});

/** The same targets for each of three months. */
const threeMonths = (targets: Record<string, number>, ...rewards: string[]): Milestone[] =>
  [1, 2, 3].flatMap(month =>
    Object.entries(targets).map(([type, total]) => milestone(`month_${month}`, type, total, ...rewards)),
  );

/** By the name under which the app knows them. */
export const PROGRAMS = {
  wayfarer: {
    months: 6,
    alwaysEligible: true,
    progressType: 'miles',
    milestones: [
      milestone('milestone_1', 'miles', 500, 'water_bottle', 'travel_journal'),
      milestone('milestone_2', 'miles', 1500, 'tote_bag', 'sunglasses'),
      milestone('milestone_3', 'miles', 2500, 'headphones', 'weekend_bag', 'travel_case'),
      milestone('milestone_4', 'miles', 4000, 'camera', 'watch'),
      milestone('milestone_5', 'miles', 6000, 'city_break', 'leadership_weekend'),
      milestone('milestone_6', 'miles', 8000, 'island_trip'),
    ],
  },
  fast_start: {
    months: 3,
    progressType: 'psqv',
    milestones: [
      milestone('tier_1', 'psqv', 500, 'fast_start_tier_1'),
      milestone('tier_2', 'psqv', 1000, 'fast_start_tier_2'),
      milestone('tier_3', 'psqv', 2000, 'fast_start_tier_3'),
    ],
  },
  title_advancement: {
    months: 60,
    milestones: [
      milestone('level_1_ec', 'ec_legs', 1, 'title_pin'),
      milestone('level_2_ec', 'ec_legs', 2, 'title_pin', 'travel_journal'),
      milestone('level_3_ec', 'ec_legs', 4, 'title_pin', 'tote_bag'),
      milestone('level_4_ec', 'ec_legs', 6, 'title_pin', 'bracelet'),
      milestone('level_5_ec', 'ec_legs', 8, 'title_pin', 'watch'),
      milestone('premier_ec', 'ec_legs', 11, 'city_break'),
      milestone('elite_ec', 'ec_legs', 13, 'island_trip'),
      milestone('vqx', 'ec_legs', 15, 'circle_ring', 'circle_journey'),
    ],
  },
  arrive_at_v: {
    months: 12,
    milestones: threeMonths({ ec_legs: 8, l1_l2_qv: 6000 }, 'leadership_weekend', 'travel_case'),
  },
  level_v_circle: {
    months: 12,
    milestones: threeMonths({ ec_legs: 8, l1_l2_qv: 10000, l1_l6_qv: 30000 }, 'circle_retreat', 'circle_pin'),
  },
  drive: {
    months: 12,
    milestones: threeMonths({ ec_legs: 11, lv_ec_legs: 2, l1_l2_qv: 15000, l1_l6_qv: 50000 }, 'car_allowance'),
  },
  vqx_circle: {
    months: 12,
    milestones: [
      ...threeMonths(
        { ec_legs: 15, lv_ec_legs: 5, l1_l2_qv: 25000, l1_l6_qv: 100000 },
        'circle_journey',
        'circle_ring',
      ),
      milestone('year_1', 'l1_l2_qv', 500000, 'circle_journey', 'circle_ring'),
    ],
  },
  rising_star: {
    months: 6,
    milestones: [1, 2, 3, 4].map(tile => milestone(`bonus_${tile}`, 'title', 1)),
  },
} satisfies Record<string, Program>;

export type ProgramName = keyof typeof PROGRAMS;

/** In US dollars, by tier. The sponsor gets half as much. */
const FAST_START_BONUSES = [50, 125, 250];

/** What a month's PSQV earns in Fast Start. */
export function fastStartFigures(psqv: number) {
  const tiers = PROGRAMS.fast_start.milestones;
  const reached = tiers.filter(({ total }) => psqv >= total).length;
  return {
    personal_bonus: FAST_START_BONUSES[reached - 1] ?? 0,
    psqv_to_next_benchmark: (tiers[reached]?.total ?? psqv) - psqv,
  };
}

/** The day of a month so many months from now, as yyyy-mm-dd. Day 0 is the last of the month before. */
export function dayInMonth(monthsLater: number, day = 1): string {
  const now = new Date();
  return new Date(Date.UTC(now.getFullYear(), now.getMonth() + monthsLater, day)).toISOString().slice(0, 10);
}

/** The month so many months from now, as yyyymm. */
export const periodIn = (monthsLater: number): number => Number(dayInMonth(monthsLater).slice(0, 7).replace('-', ''));
