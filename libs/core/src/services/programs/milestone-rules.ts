import { ProgramConfig } from '../../classes/programs/program-config';
import { ProgramEntry } from '../../classes/programs/program-entry';
import { ProgramMilestone, ProgramMilestoneProgress } from '../../classes/programs/program-milestone';
import { ProgramRequirement } from '../../classes/programs/program-requirement';
import { ProgramReward } from '../../classes/programs/program-reward';
import { IsoCountryCodes } from '../../constants/locale/iso-country-codes';
import { ProgramMilestoneProgressOption, ProgramMilestoneStatus } from '../../constants/programs/program-enums';
import { groupBy } from '../../utils/group-by';
import { periodOf } from '../../utils/month-period';
import { inWords } from '../../utils/texts';
import { CUTOFF_TIMEZONES, clockIn, getCurrentPeriod, getCurrentProgramPeriod } from './program-dates';
import { isRepeatingMilestonesProgram } from './program-rules';

type Progress = readonly ProgramMilestoneProgress[];

const { Monthly, Yearly } = ProgramMilestoneProgressOption;

const REWARD_NAMES = 'programs.reward.vq.';

/** How the names of an option's milestones begin. */
const OPTION_PREFIXES: Partial<Record<string, string>> = { [Monthly]: 'month', [Yearly]: 'year' };

/** Elsewhere a reward is fixed as soon as its milestone is achieved. */
const LATE_CHOICE_COUNTRIES: readonly string[] = [IsoCountryCodes.US, IsoCountryCodes.CA, IsoCountryCodes.AU];

/** From the order on, the reward is no longer the user's to change. */
export const LOCKED_REWARD_STATUSES: readonly string[] = [
  ProgramMilestoneStatus.OrderProcessed,
  ProgramMilestoneStatus.OrderSent,
];

export function isLockedRewardStatus(status: string | undefined): boolean {
  return !!status && LOCKED_REWARD_STATUSES.includes(status);
}

export function filterMilestoneProgress(
  milestoneProgress: Progress | null | undefined,
  option: ProgramMilestoneProgressOption,
): ProgramMilestoneProgress[] {
  const prefix = OPTION_PREFIXES[option];
  return milestoneProgress?.filter(({ milestone }) => prefix && milestone?.name?.startsWith(prefix)) ?? [];
}

export function isMilestoneAchieved(milestone?: ProgramMilestone, progress?: ProgramMilestoneProgress): boolean {
  const total = Number(milestone?.total_progress_to_complete ?? 0);
  return total > 0 && Number(progress?.total_progress_completed ?? 0) >= total;
}

/** In the calendar month before this one. */
export function isRewardRecentlyAchieved(milestoneAchievedDate?: string | null): boolean {
  return !!milestoneAchievedDate && periodOf(milestoneAchievedDate, 1) === getCurrentPeriod();
}

/** After achieving a milestone, there is time until the end of the first day of the next month. */
export function canChooseMilestoneReward(progress?: ProgramMilestoneProgress, countryCode?: string | null): boolean {
  const achieved = progress?.milestone_achieved_date;
  if (!achieved) {
    return true;
  }
  const zone = countryCode && LATE_CHOICE_COUNTRIES.includes(countryCode) && CUTOFF_TIMEZONES[countryCode];
  return !!zone && clockIn(zone).isBefore(clockIn(zone, achieved).startOf('month').add(1, 'month').endOf('day'));
}

/** The first reward of each name. */
export function getDistinctRewards(rewards: readonly ProgramReward[]): ProgramReward[] {
  return Array.from(groupBy(rewards, ({ name }) => name).values(), ([first]) => first);
}

export function getRewardTitle(programConfig?: ProgramConfig): string {
  return programConfig ? `programs.${programConfig.id}.reward_title` : 'reward';
}

/** A reward has the same name in every programme. */
export function getRewardName({ name }: ProgramReward, _programConfig?: ProgramConfig): string {
  return getRewardNameKey(name);
}

export function getRewardNameKey(name: string): string {
  return `${REWARD_NAMES}${name}`;
}

/** Each run may bring rewards for which the app has no text yet. Their own names can be read, too. */
export function translateRewardName(key: string, translate: (key: string) => string): string {
  const text = translate(key);
  if (text !== key) {
    return text;
  }
  // some are named by a whole key
  return inWords(translate(key.replace(REWARD_NAMES, '')));
}

export function buildProgramRequirements(
  programEntry: ProgramEntry,
  milestones: readonly ProgramMilestone[],
  milestoneProgress: Progress = [],
): ProgramRequirement[] {
  const progress = groupBy(currentProgress(programEntry, milestoneProgress), ({ milestone }) => milestone?.id);
  return getCurrentRequirementsMilestones(programEntry, milestones, milestoneProgress)
    .map(milestone =>
      buildProgramRequirementItems(programEntry.program.name, milestone, progress.get(milestone.id)?.[0]),
    )
    .sort((a, b) => (a.name < b.name ? -1 : a.name > b.name ? 1 : 0));
}

export function buildProgramRequirementItems(
  programName: string,
  milestone: ProgramMilestone,
  progress?: ProgramMilestoneProgress,
): ProgramRequirement {
  const texts = requirementTexts(programName, milestone.progress_type);
  return new ProgramRequirement({
    name: `${texts}.name`,
    description: `${texts}.description`,
    total: milestone.total_progress_to_complete ?? 0,
    done: progress?.total_progress_completed ?? 0,
  });
}

/** How the keys of a requirement's name and description begin. */
export function requirementTexts(programName: string, progressType: string): string {
  return `programs.${programName}.requirements.${progressType}`;
}

export function getCurrentRequirementsMilestones(
  programEntry: ProgramEntry,
  milestones: readonly ProgramMilestone[],
  milestoneProgress: Progress,
): readonly ProgramMilestone[] {
  return isRepeatingMilestonesProgram(programEntry.program)
    ? currentProgress(programEntry, milestoneProgress).flatMap(({ milestone }) => milestone ?? [])
    : milestones;
}

/** Where milestones come anew each month, only the current month's records count. */
function currentProgress(programEntry: ProgramEntry, milestoneProgress: Progress): Progress {
  const current = getCurrentProgramPeriod(programEntry);
  return isRepeatingMilestonesProgram(programEntry.program)
    ? milestoneProgress.filter(({ period }) => period === current)
    : milestoneProgress;
}

export function isOptionBasedProgramAchieved(milestoneProgress: Progress = []): boolean {
  return (
    isMonthlyProgramOptionAchieved(filterMilestoneProgress(milestoneProgress, Monthly)) ||
    isYearlyProgramOptionAchieved(filterMilestoneProgress(milestoneProgress, Yearly))
  );
}

export function isMonthlyProgramOptionAchieved(monthlyProgress: Progress): boolean {
  return monthlyProgress.length > 0 && monthlyProgress.every(isAchieved);
}

export function isYearlyProgramOptionAchieved(yearlyProgress: Progress): boolean {
  return yearlyProgress.some(isAchieved);
}

/** The option by which achieved milestones are counted. */
export function getMaxProgressOption(milestoneProgress: Progress): ProgramMilestoneProgressOption {
  return milestoneProgress.some(progress => !progress.period && isAchieved(progress)) ? Yearly : Monthly;
}

export function getTotalMilestonesDone(milestoneProgress: Progress): number {
  return filterMilestoneProgress(milestoneProgress, getMaxProgressOption(milestoneProgress)).filter(isAchieved).length;
}

/** Every monthly milestone is needed, of the yearly ones any. Never 0: nothing of nothing would read as achieved. */
export function getTotalMilestones(milestoneProgress: Progress): number {
  const needed =
    getMaxProgressOption(milestoneProgress) === Yearly
      ? getTotalMilestonesDone(milestoneProgress)
      : filterMilestoneProgress(milestoneProgress, Monthly).length;
  return Math.max(needed, 1);
}

function isAchieved({ status }: ProgramMilestoneProgress): boolean {
  return status?.toLowerCase() === ProgramMilestoneStatus.Achieved;
}
