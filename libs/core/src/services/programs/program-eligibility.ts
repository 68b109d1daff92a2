import { MarloCountry } from '../../classes/marlo-country';
import { MarloUser } from '../../classes/user/marlo-user';
import { Program } from '../../classes/programs/program';
import { ProgramEntry, ProgramTile } from '../../classes/programs/program-entry';
import { RISING_STAR } from '../../constants/programs/program-configs';
import { VQTitle, VQTitleRankings } from '../../constants/programs/vq-titles';
import { hasEnded } from '../../utils/dates';
import { periodOf } from '../../utils/month-period';
import { CUTOFF_TIMEZONES, DEFAULT_CUTOFF_TIMEZONE, isPastEndDate } from './program-dates';
import { getProgramConfig } from './program-rules';

type Countries = readonly MarloCountry[];
type Entries = readonly ProgramEntry[];
type Text = string | null | undefined;

/** The user's country is a code or any of the country's names. */
export function isSameCountry(countries: Countries, countryCode: Text, userCountry: Text): boolean {
  const country = countries.find(country => hasCode(country, countryCode));
  return !!country && isCalled(country, userCountry);
}

export function getCutoffTimezoneByCountry(countries: Countries, userCountry: Text): string {
  const code = countries.find(country => isCalled(country, userCountry))?.country_code ?? '';
  return CUTOFF_TIMEZONES[code.toUpperCase()] ?? DEFAULT_CUTOFF_TIMEZONE;
}

export function isTitleEligible(userTitle: Text, qualifyingTitle: Text): boolean {
  return (rankOf(userTitle) ?? -1) >= (rankOf(qualifyingTitle) ?? 0);
}

export function isEligibleForProgramByHighestTitle(program?: Program, user?: MarloUser | null): boolean {
  const config = getProgramConfig(program?.name);
  if (!config || !user) {
    return false;
  }
  return !config.qualifyingTitle || isTitleEligible(user.partner_extra?.highest_achieved_title, config.qualifyingTitle);
}

export function isEligibleForProgram(
  program: Program | undefined,
  programEntry: ProgramEntry | undefined,
  user: MarloUser,
): boolean {
  return !!program && !isCompleteProgram(program) && (qualifies(program, user) || !!programEntry?.is_eligible);
}

export function programHasTitleRequirement(program: Program): boolean {
  return !program.always_eligible && !!getProgramConfig(program.name)?.qualifyingTitle;
}

/** A record that does not say, as a programme's does not, is not complete. */
export function isCompleteProgram(record?: ProgramEntry | Program): boolean {
  return !!record && 'is_eligible' in record && record.is_eligible === false;
}

/** The runs that the user is in, then the programmes that the user may start. */
export function buildEligiblePrograms(
  programEntries: Entries,
  programs: readonly Program[],
  countries: Countries,
  user: MarloUser,
): ProgramTile[] {
  const running = programEntries.filter(
    ({ is_eligible, program }) =>
      is_eligible &&
      isOffered(program, countries, user) &&
      (!programHasTitleRequirement(program) || isEligibleForProgramByHighestTitle(program, user)),
  );
  return withPrograms(running.map(tileOf), startable(programEntries, programs, countries, user), () => true);
}

/** Also those of another market: the user may have moved since. */
export function buildCompletePrograms(programEntries: Entries, countries: Countries, user: MarloUser): ProgramTile[] {
  const zone = getCutoffTimezoneByCountry(countries, user.country);
  return programEntries
    .filter(
      entry => isCompleteProgram(entry) && isShown(entry.program) && isPastEndDate(entry.user_program_end_date, zone),
    )
    .map(tileOf);
}

/** Every run of the user, then the programmes that the user may start, or start again. */
export function buildAllPrograms(
  programEntries: Entries,
  programs: readonly Program[],
  countries: Countries,
  user: MarloUser,
): ProgramTile[] {
  return withPrograms(
    programEntries.filter(({ program }) => isOffered(program, countries, user)).map(tileOf),
    startable(programEntries, programs, countries, user).filter(({ name }) => name !== RISING_STAR.id),
    tile => !isRepeatable(tile.program) || isUnderWay(tile) || isCurrentRun(tile),
  );
}

function startable(entries: Entries, programs: readonly Program[], countries: Countries, user: MarloUser): Program[] {
  const completed = new Set(entries.filter(isCompleteProgram).map(({ program }) => program?.id));
  return programs.filter(
    program =>
      isOffered(program, countries, user) &&
      qualifies(program, user) &&
      (!completed.has(program.id) || isRepeatable(program)),
  );
}

/** Adds a tile for each programme that has none yet which stands for it. */
function withPrograms(
  tiles: ProgramTile[],
  programs: readonly Program[],
  standsForProgram: (tile: ProgramTile) => boolean,
): ProgramTile[] {
  const listed = new Set(tiles.filter(standsForProgram).map(({ program }) => program.id));
  return [...tiles, ...programs.filter(({ id }) => !listed.has(id)).map(program => ({ program }))];
}

function isUnderWay({ programEntry }: ProgramTile): boolean {
  return !!programEntry?.is_eligible && !hasEnded(programEntry.user_program_end_date);
}

function isCurrentRun({ program, programEntry }: ProgramTile): boolean {
  const monthOf = (date: Text) => (date ? periodOf(date) : null);
  return (
    monthOf(program.current_start_date) === monthOf(programEntry?.user_program_start_date) &&
    monthOf(program.current_end_date) === monthOf(programEntry?.user_program_end_date)
  );
}

const tileOf = (programEntry: ProgramEntry): ProgramTile => ({ program: programEntry.program, programEntry });

const isShown = (program: Program | undefined): boolean => !!program && !program.hidden;

const isOffered = (program: Program, countries: Countries, user: MarloUser): boolean =>
  isShown(program) && isSameCountry(countries, program.country_code, user.country);

const qualifies = (program: Program, user: MarloUser): boolean =>
  !!program.always_eligible || isEligibleForProgramByHighestTitle(program, user);

const isRepeatable = (program: Program): boolean => !!getProgramConfig(program.name)?.isRepeatableProgram;

const rankOf = (title: Text): number | undefined => VQTitleRankings[title as VQTitle]?.rank;

const hasCode = (country: MarloCountry, code: Text): boolean =>
  !!code && country.country_code?.toLowerCase() === code.toLowerCase();

const isCalled = (country: MarloCountry, name: Text): boolean =>
  hasCode(country, name) || (!!name && country.alternate_names.includes(name.toLowerCase()));
