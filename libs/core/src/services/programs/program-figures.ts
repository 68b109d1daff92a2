import { ProgramConfig } from '../../classes/programs/program-config';
import { ProgramGoal } from '../../classes/programs/program-goal';
import { ProgramProgress } from '../../classes/programs/program-progress';

/** The back end sends some amounts as text. */
type Amount = number | string | null | undefined;

/** What the bar charts show of one month. */
export interface MonthAmounts {
  period: number;
  goal: number;
  monthToDate: number;
  cumulative: number;
}

type Bounds = Pick<ProgramConfig, 'minGoalPoints' | 'maxGoalPoints'>;

export function amountOf(amount: Amount): number {
  return Number(amount) || 0;
}

/** Rounded far below a cent, so that 0.1 and 0.2 make 0.3. */
export function sumOf(amounts: readonly Amount[]): number {
  return Math.round(amounts.reduce<number>((sum, amount) => sum + amountOf(amount), 0) * 1e6) / 1e6;
}

export function collected(progress: readonly ProgramProgress[]): number {
  return sumOf(progress.map(({ progress_collected }) => progress_collected));
}

/** The records of one month; all of them for the whole run, period 0. */
export function inPeriod<T extends { period: number }>(records: readonly T[], period: number | undefined): T[] {
  return records.filter(record => !period || record.period === period);
}

/** One month by itself: all that came before it counts, and only the upper bound holds. */
export function amountsOfMonth(
  period: number,
  goals: readonly ProgramGoal[],
  progress: readonly ProgramProgress[],
  { maxGoalPoints }: Bounds = {},
): MonthAmounts {
  const bounded = (amount: number) => within(amount, { maxGoalPoints });
  return {
    period,
    goal: bounded(goalOf(period, goals)),
    monthToDate: bounded(collected(progress.filter(record => record.period === period))),
    cumulative: bounded(collected(progress.filter(record => record.period <= period))),
  };
}

/** A run's months in their order. Each adds to the bounded total of the one before. */
export function amountsByMonth(
  periods: readonly number[],
  goals: readonly ProgramGoal[],
  progress: readonly ProgramProgress[],
  bounds: Bounds = {},
): MonthAmounts[] {
  let cumulative = 0;
  return [...periods]
    .sort((a, b) => a - b)
    .map(period => {
      const monthToDate = collected(inPeriod(progress, period));
      cumulative = within(sumOf([cumulative, monthToDate]), bounds);
      return {
        period,
        goal: within(goalOf(period, goals), bounds),
        monthToDate: within(monthToDate, bounds),
        cumulative,
      };
    });
}

function goalOf(period: number, goals: readonly ProgramGoal[]): number {
  return sumOf(goals.filter(goal => goal.period === period).map(({ set_goal }) => set_goal));
}

function within(amount: number, { minGoalPoints = -Infinity, maxGoalPoints = Infinity }: Bounds): number {
  return Math.min(Math.max(amount, minGoalPoints), maxGoalPoints);
}
