import { Dayjs } from 'dayjs';
import { Program } from '../../classes/programs/program';
import { ProgramConfig } from '../../classes/programs/program-config';
import { ProgramEntry } from '../../classes/programs/program-entry';
import { DEFAULT_LONG_DATE_FMT, WAYFARER } from '../../constants/programs/program-configs';
import { currentDay } from '../../utils/current-day';
import { dayjs, hasEnded } from '../../utils/dates';
import { periodOf } from '../../utils/month-period';
import { getProgramConfig } from './program-rules';

type DateText = string | null | undefined;

/** The firm closes its books by Pacific time. */
export const DEFAULT_CUTOFF_TIMEZONE = 'America/Los_Angeles';

/** By ISO country code: the zone in which a market's days end. */
export const CUTOFF_TIMEZONES: Readonly<Partial<Record<string, string>>> = {
  US: 'America/Los_Angeles',
  CA: 'America/Los_Angeles',
  AU: 'Australia/Perth',
  JP: 'Japan',
};

const WITH_OFFSET = /:\d\d(\.\d+)? ?(Z|[+-]\d\d(:?\d\d)?)$/i;

/** What is computed from it follows the calendar. */
export function getCurrentPeriod(): number {
  currentDay();
  return periodOf(new Date());
}

/** The months for which goals are set; only Wayfarer has any. */
export function getProgramPeriods({ program, user_program_start_date: start }: ProgramEntry): number[] {
  if (program?.name !== WAYFARER.id || !start) {
    return [];
  }
  return Array.from({ length: WAYFARER.monthDuration }, (_, month) => periodOf(start, month));
}

/** This month, or the last one of a run that has ended. */
export function getCurrentProgramPeriod(programEntry?: ProgramEntry): number {
  const ends = [programEntry?.user_program_end_date, programEntry?.program?.current_end_date];
  const end = ends.find(hasEnded);
  return end ? periodOf(end) : getCurrentPeriod();
}

export function getProgramStartDate(
  program?: Program,
  programEntry?: ProgramEntry,
  programConfig?: ProgramConfig,
): Date | undefined {
  if (programConfig?.isYearRoundProgram) {
    return new Date(new Date().getFullYear(), 0, 1);
  }
  const shown = programEntry ? programEntry.program : program;
  return dateOf(programEntry?.user_program_start_date || shown?.current_start_date || shown?.start_date);
}

export function getProgramEndDate(programEntry?: ProgramEntry, programConfig?: ProgramConfig): Date | undefined {
  if (programConfig?.isYearRoundProgram) {
    return new Date(new Date().getFullYear(), 11, 31);
  }
  return dateOf(programEntry?.user_program_end_date || programEntry?.program?.current_end_date);
}

export function getProgramLongDateFormat(program?: Program): string {
  const formats = getProgramConfig(program?.name)?.longDateFormats ?? [];
  const country = program?.country_code?.toLowerCase();
  const ofCountry = formats.find(({ countryCode }) => countryCode && countryCode.toLowerCase() === country);
  return (ofCountry ?? formats.find(format => format.default))?.format ?? DEFAULT_LONG_DATE_FMT;
}

/** The day after which nobody can start the programme any more, once it has passed. */
export function endedOn({ end_date, current_end_date }: Program): DateText {
  return [end_date, current_end_date].find(hasEnded);
}

/** An entry without both of its dates never is. */
export function isRunning({ user_program_start_date: start, user_program_end_date: end }: ProgramEntry): boolean {
  return !!start && !!end && dayjs().isAfter(start) && !hasEnded(end);
}

/** The whole last day still counts as running. */
export function isPastEndDate(endDate: DateText, zone: string): boolean {
  return !!endDate && !clockIn(zone).isBefore(clockIn(zone, endDate).add(1, 'day'));
}

/**
 * What the clocks of a zone show at a date, or now. It is held as UTC, so that reckoning with it knows no summer time.
 * A date that names no offset is the zone's own already.
 */
export function clockIn(zone: string, date?: string): Dayjs {
  return dayjs.utc(date && !WITH_OFFSET.test(date) ? date : dayjs(date).tz(zone).format('YYYY-MM-DDTHH:mm:ss.SSS'));
}

function dateOf(date: DateText): Date | undefined {
  return date ? dayjs(date).toDate() : undefined;
}
