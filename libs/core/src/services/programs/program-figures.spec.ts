import { ProgramGoal } from '../../classes/programs/program-goal';
import { ProgramProgress } from '../../classes/programs/program-progress';
import { MonthAmounts, amountsByMonth, amountsOfMonth } from './program-figures';

/** A month of 2024, and an amount. */
type Amounts = [number, number | string | null][];

const goalsOf = (amounts: Amounts) =>
  amounts.map(([month, set_goal]) => new ProgramGoal({ period: 202400 + month, set_goal }));
const progressOf = (amounts: Amounts) =>
  amounts.map(([month, amount]) => new ProgramProgress({ period: 202400 + month, progress_collected: amount! }));
const bars = ({ goal, monthToDate, cumulative }: MonthAmounts) => `${goal}/${monthToDate}/${cumulative}`;

describe('goal, progress and running total', () => {
  // prettier-ignore
  it.each<[string, Amounts, Amounts, object, string]>([
    ['no records',                       [],                   [],                          {},                     '0/0/0'],
    ['two goals of one month',           [[5, 30], [5, '20']], [],                          {},                     '50/0/0'],
    ['an emptied goal',                  [[5, null]],          [[5, '12.5']],               {},                     '0/12.5/12.5'],
    ['earlier months, but no later one', [[4, 9]],             [[1, 3], [5, 4], [6, 100]],  {},                     '0/4/7'],
    ['fractions',                        [],                   [[5, 0.1], [5, '0.2']],      {},                     '0/0.3/0.3'],
    ['an upper bound',                   [[5, 150]],           [[4, 280], [5, 120]],        { maxGoalPoints: 100 }, '100/100/100'],
    ['a lower bound, which is not used', [],                   [[5, 5]],                    { minGoalPoints: 10 },  '0/5/5'],
  ])('of May, with %s', (_, goals, progress, bounds, expected) => {
    expect(bars(amountsOfMonth(202405, goalsOf(goals), progressOf(progress), bounds))).toBe(expected);
  });

  it('are nothing while no month is chosen', () => {
    expect(bars(amountsOfMonth(0, goalsOf([[5, 30]]), progressOf([[5, 4]])))).toBe('0/0/0');
  });

  // prettier-ignore
  it.each<[string, Amounts, Amounts, object, string]>([
    ['a month without records',  [[1, 30], [1, 20]], [[2, '7']],                     {},                     '50/0/0 0/7/7 0/0/7'],
    ['progress outside the run', [],                 [[1, 1], [4, 50]],              {},                     '0/1/1 0/0/1 0/0/1'],
    ['an upper bound',           [],                 [[1, 80], [2, 50], [3, 10]],    { maxGoalPoints: 100 }, '0/80/80 0/50/100 0/10/100'],
    ['returns after the bound',  [],                 [[1, 120], [2, -30]],           { maxGoalPoints: 100 }, '0/100/100 0/-30/70 0/0/70'],
    ['a lower bound',            [],                 [[2, 5]],                       { minGoalPoints: 10 },  '10/10/10 10/10/15 10/10/15'],
  ])('of January to March, with %s', (_, goals, progress, bounds, expected) => {
    const months = amountsByMonth([202403, 202401, 202402], goalsOf(goals), progressOf(progress), bounds);
    expect(months.map(bars).join(' ')).toBe(expected);
  });
});
