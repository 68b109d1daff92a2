import { inTimeZone } from '../../../../../src/testing/time-zone';
import { Program } from '../../classes/programs/program';
import { ProgramEntry } from '../../classes/programs/program-entry';
import { daysLeftInMonth, formatByPipePattern, lifeMonthOptions } from './program-months';

describe.each(['America/Los_Angeles', 'Australia/Sydney'])('the months of a run, in %s', zone => {
  afterEach(() => vi.useRealTimers());

  // prettier-ignore
  it.each([
    ['2023-11-01', '2024-01-01', 4,         [202401, 202402, 202403, 202404]],
    ['2023-11-01', '2024-01-01', 2,         [202311, 202312, 202401, 202402, 202403, 202404]],
    ['2023-11-01', '2024-01-01', undefined, [202311, 202312, 202401, 202402, 202403, 202404]],
    ['2023-11-01', null,         4,         [202311, 202312, 202401, 202402, 202403, 202404]],
    ['2023-11-01', '2023-11-01', 4,         [202311, 202312]],
    ['2023-11-01', '2023-11-01', 7,         []],
  ])('from %s, in a cycle from %s and life month %s, are %j', (start, cycle, life_month, expected) => {
    const program = new Program({ current_start_date: cycle });
    const entry = new ProgramEntry({ program, user_program_start_date: start, extra_data: { life_month } });
    expect(inTimeZone(zone, () => lifeMonthOptions(entry, 11, 2023, 6)).map(({ period }) => period)).toEqual(expected);
  });

  it.each([
    ['2024-03-01T12:00', 30],
    ['2024-10-01T00:30', 30],
    ['2024-02-29T00:00', 0],
  ])('at %s have %i days left', (now, days) => {
    inTimeZone(zone, () => {
      vi.useFakeTimers({ now: new Date(now) });
      expect(daysLeftInMonth()).toBe(days);
    });
  });

  it.each([
    ['MMM d, yyyy', 'Nov 1, 2024'],
    ['MMMM yyyy', 'November 2024'],
    ['MMM y', 'Nov 2024'],
    [undefined, 'Nov 1, 2024'],
  ])('are written by the pattern %s', (pattern, expected) => {
    expect(inTimeZone(zone, () => formatByPipePattern('2024-11-01', pattern))).toBe(expected);
  });
});
