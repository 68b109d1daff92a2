import { Program } from '../../classes/programs/program';
import { ProgramConfig, ProgramResourceLink, ProgramResourceLinks } from '../../classes/programs/program-config';
import { ProgramEntry } from '../../classes/programs/program-entry';
import {
  ARRIVE_AT_V,
  DRIVE,
  FAST_START,
  LEVEL_V_CIRCLE,
  ProgramConfigs,
  WAYFARER,
} from '../../constants/programs/program-configs';
import { ProgramPeriodType, ProgramPointsUnit } from '../../constants/programs/program-enums';

const REPEATING_MILESTONES = [ARRIVE_AT_V, LEVEL_V_CIRCLE, DRIVE];

/** The others offer no month to choose, though they have a duration. */
const COUNTED_IN_MONTHS = [WAYFARER, FAST_START, ...REPEATING_MILESTONES];

/** None for a programme that is newer than the app. */
export function getProgramConfig(name: string | null | undefined): ProgramConfig | undefined {
  return ProgramConfigs.find(({ id }) => id === name);
}

/** A copy of the entry, as screens want it. */
export function withConfig(entry: ProgramEntry): ProgramEntry {
  return new ProgramEntry({ ...entry, config: getProgramConfig(entry.program?.name) });
}

export function getTitleFromProgramName(program: Program): string {
  return getProgramConfig(program.name)?.name ?? '';
}

export function getProgramMonthDuration(program: Program): number {
  return COUNTED_IN_MONTHS.find(({ id }) => id === program.name)?.monthDuration ?? 0;
}

export function getProgramPeriodType(program: Program): ProgramPeriodType {
  return program.name === FAST_START.id ? ProgramPeriodType.LifeMonth : ProgramPeriodType.Month;
}

/** Whether the programme asks for the same things anew each month. */
export function isRepeatingMilestonesProgram(program: Program | undefined): boolean {
  return REPEATING_MILESTONES.some(({ id }) => id === program?.name);
}

export function getProgramPointsUnits(program: Program): ProgramPointsUnit | 'points' {
  return program.name === WAYFARER.id ? ProgramPointsUnit.Miles : 'points';
}

export function getProgramPointsUnitDisplayValue(unit: string | undefined): string {
  return unit === ProgramPointsUnit.Miles ? 'miles' : 'points';
}

export function getProgramPointsBreakdownUnitDisplayValue(unit: string | undefined, count: number): string {
  if (isProgramPointsPlural(count)) {
    return getProgramPointsUnitDisplayValue(unit);
  }
  return unit === ProgramPointsUnit.Miles ? 'mile' : 'point';
}

export function isProgramPointsPlural(count: number): boolean {
  return Math.abs(count) !== 1;
}

/** The links of a section of the details, for an ISO country code and a locale. */
export function getProgramLinks(
  links: ProgramResourceLinks | undefined,
  country: string | null | undefined,
  locale: string | null | undefined,
): ProgramResourceLink[] {
  const ofCountry = country ? links?.[country as Uppercase<string>] : undefined;
  return (ofCountry ? (ofCountry[locale ?? 'default'] ?? ofCountry['default']) : links?.default) ?? [];
}
