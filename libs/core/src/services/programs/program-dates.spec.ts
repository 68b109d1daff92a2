import { inTimeZone } from '../../../../../src/testing/time-zone';
import { Program } from '../../classes/programs/program';
import { ProgramEntry } from '../../classes/programs/program-entry';
import { ProgramMilestoneProgress } from '../../classes/programs/program-milestone';
import { VQX_CIRCLE } from '../../constants/programs/program-configs';
import { canChooseMilestoneReward, isRewardRecentlyAchieved } from './milestone-rules';
import * as dates from './program-dates';

const run = (start?: string, end?: string, program: Partial<Program> = {}) =>
  new ProgramEntry({
    program: new Program({ name: 'wayfarer', ...program }),
    user_program_start_date: start,
    user_program_end_date: end,
  });

const achievedOn = (milestone_achieved_date?: string) => new ProgramMilestoneProgress({ milestone_achieved_date });

describe.each(['America/Los_Angeles', 'Pacific/Auckland'])('the dates of programmes on a phone in %s', zone => {
  const at = <T>(now: string, ask: () => T): T =>
    inTimeZone(zone, () => {
      vi.useFakeTimers({ now: new Date(now) });
      return ask();
    });
  afterEach(() => vi.useRealTimers());

  it('lay out Wayfarer’s six months across the year’s end, and no other programme’s', () =>
    inTimeZone(zone, () => {
      expect(dates.getProgramPeriods(run('2024-11-01'))).toEqual([202411, 202412, 202501, 202502, 202503, 202504]);
      expect(dates.getProgramPeriods(run('2024-12-31'))).toEqual([202412, 202501, 202502, 202503, 202504, 202505]);
      expect(dates.getProgramPeriods(run('2024-11-01', undefined, { name: 'drive' }))).toEqual([]);
    }));

  it('name the month of an achievement by the phone’s calendar', () =>
    inTimeZone(zone, () => {
      expect(achievedOn('2021-01-01').getAchievedPeriod()).toBe(202101);
      expect(achievedOn('2021-01-01').getAchievedPeriodWithMonthName()).toBe('January 2021');
      expect(achievedOn('2021-01-01T00:30:00Z').getAchievedPeriod()).toBe(zone.startsWith('America') ? 202012 : 202101);
      expect(achievedOn().getAchievedPeriod()).toBeNull();
    }));

  it('keep a finished run at its last month', () =>
    at('2025-05-10T12:00', () => {
      const programEnded = { current_end_date: '2025-02-01' };
      expect(dates.getCurrentProgramPeriod()).toBe(202505);
      expect(dates.getCurrentProgramPeriod(run('2025-01-01', '2025-09-30'))).toBe(202505);
      expect(dates.getCurrentProgramPeriod(run('2025-01-01', '2025-03-15', programEnded))).toBe(202503);
      expect(dates.getCurrentProgramPeriod(run('2025-01-01', undefined, programEnded))).toBe(202502);
    }));

  it('take start and end from the year, the entry or the programme', () =>
    at('2025-05-10T12:00', () => {
      const program = new Program({ start_date: '2020-02-01', current_end_date: '2025-06-30' });
      const entry = run('2025-03-01', undefined, program);
      expect(dates.getProgramStartDate(program, entry, VQX_CIRCLE)).toEqual(new Date(2025, 0, 1));
      expect(dates.getProgramEndDate(entry, VQX_CIRCLE)).toEqual(new Date(2025, 11, 31));
      expect(dates.getProgramStartDate(program, entry)).toEqual(new Date(2025, 2, 1));
      expect(dates.getProgramEndDate(entry)).toEqual(new Date(2025, 5, 30));
      expect(dates.getProgramStartDate(program)).toEqual(new Date(2020, 1, 1));
      expect(dates.getProgramEndDate()).toBeUndefined();
    }));

  it.each([
    ['2025-06-30T23:59', '2025-06-30', true],
    ['2025-07-01T00:00', '2025-06-30', false],
    ['2025-06-30T12:01', '2025-06-30T12:00', false],
    ['2024-12-31T23:59', '2025-06-30', false],
    ['2025-06-01T12:00', undefined, false],
  ])('say at %s of a run until %s that it is running: %s', (now, end, expected) => {
    expect(at(now, () => dates.isRunning(run('2025-01-01', end)))).toBe(expected);
  });

  it.each([
    ['2025-07-01T06:59Z', '2025-06-30', 'America/Los_Angeles', false],
    ['2025-07-01T07:00Z', '2025-06-30', 'America/Los_Angeles', true],
    ['2025-06-30T14:59Z', '2025-06-30', 'Japan', false],
    ['2025-06-30T15:00Z', '2025-06-30', 'Japan', true],
    ['2025-06-30T15:59Z', '2025-06-30T00:00:00+08:00', 'Australia/Perth', false],
    ['2025-06-30T16:00Z', '2025-06-30T00:00:00+08:00', 'Australia/Perth', true],
    ['2025-06-30T16:00Z', undefined, 'Japan', false],
  ])('say at %s that %s has passed in %s: %s', (now, end, cutoffZone, expected) => {
    expect(at(now, () => dates.isPastEndDate(end, cutoffZone))).toBe(expected);
  });

  it.each([
    ['2025-04-02T06:59:59Z', '2025-03-15', 'US', true],
    ['2025-04-02T07:00:00Z', '2025-03-15', 'US', false],
    ['2025-04-01T12:00:00Z', '2025-03-01', 'CA', true],
    // still March in Los Angeles, April in Perth
    ['2025-04-10T12:00:00Z', '2025-04-01T03:00:00Z', 'US', false],
    ['2025-04-10T12:00:00Z', '2025-04-01T03:00:00Z', 'AU', true],
    ['2026-01-01T15:59:59Z', '2025-12-31', 'AU', true],
    ['2026-01-01T16:00:00Z', '2025-12-31', 'AU', false],
    ['2025-03-16T12:00:00Z', '2025-03-15', 'JP', false],
    ['2025-03-16T12:00:00Z', '2025-03-15', null, false],
    ['2025-03-16T12:00:00Z', undefined, 'GB', true],
  ])('let a reward be chosen at %s when achieved on %s in %s: %s', (now, achieved, country, expected) => {
    expect(at(now, () => canChooseMilestoneReward(achievedOn(achieved), country))).toBe(expected);
  });

  it.each([
    ['2024-12-01', true],
    ['2024-12-31', true],
    ['2023-12-15', false],
    ['2025-01-01', false],
    [undefined, false],
  ])('count %s as recent in January 2025: %s', (achieved, expected) => {
    expect(at('2025-01-31T12:00', () => isRewardRecentlyAchieved(achieved))).toBe(expected);
  });
});

it.each([
  ['vqx_circle', 'au', 'D MMMM, YYYY'],
  ['vqx_circle', 'JP', 'YYYY MMMM D'],
  ['rising_star', 'JP', 'MMMM D, YYYY'],
  ['drive', 'AU', 'MMMM D, YYYY'],
])('the long dates of %s in %s read %s', (name, country_code, format) => {
  expect(dates.getProgramLongDateFormat(new Program({ name, country_code }))).toBe(format);
});
