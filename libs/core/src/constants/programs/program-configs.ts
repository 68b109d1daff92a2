/*
 * Builds the configurations of the eight programmes and gathers them in one list. Each object
 * starts with the values that follow from its id, adds a block shared by similar programmes, and
 * ends with its own settings. Later spreads and properties win, so a programme's own values must
 * stay below the spreads they override. The helpers at the bottom are function declarations:
 * hoisting lets the constants above call them while the module loads, which const arrow functions
 * would not allow. Shared arrays and name maps are passed by reference, so changing one in place
 * would show in every configuration that holds it.
 */
import { ProgramConfig, ProgramOptionRequirements } from '../../classes/programs/program-config';
import { FastStartReport, RisingStarReport, WayfarerReport } from '../reports/program-reports';
import { FAST_START_BONUSES, FAST_START_MONTHS, RISING_STAR_BONUSES, WAYFARER_MAX_MILES } from './program-amounts';
import { RISING_STAR_LINKS, detailsOf } from './program-details';
import { ProgramTableType, ProgramWidgets } from './program-enums';
import { VQTitle } from './vq-titles';

/**
 * The long formats write day and year as D and YYYY, the short formats in BY_MONTH as d and yyyy.
 * These are two notations, so a pattern cannot move from one group to the other unchanged.
 */
export const DEFAULT_LONG_DATE_FMT = 'MMMM D, YYYY';

/**
 * The default entry carries no country code, while the other two are each tied to one country.
 */
const DEFAULT_DATE = { format: DEFAULT_LONG_DATE_FMT, default: true };
const AUSTRALIAN_DATE = { format: 'D MMMM, YYYY', countryCode: 'AU' };
const JAPANESE_DATE = { format: 'YYYY MMMM D', countryCode: 'JP' };

/**
 * Gives month_1 to month_3, each with a key such as programs.achievements.month_1. The count
 * matches the monthDuration of 3 in the programmes that use it, so the two have to change
 * together.
 */
const MONTH_NAMES = numbered('month', 3, name => `programs.achievements.${name}`);
/**
 * Serves both six-month programmes, so RISING_STAR also takes its milestone texts from the
 * programs.wfr keys.
 */
const MILESTONE_NAMES = numbered('milestone', 6, name => `programs.wfr.milestones.${name}`);
const TIER_NAMES = numbered('tier', 3, name => `programs.fast_start.milestones.${name}`);

/** A programme that is followed month by month. */
const BY_MONTH = {
  tableType: ProgramTableType.Month,
  showPeriodSelector: true,
  showProgramProgress: true,
  longDateFormats: [DEFAULT_DATE, AUSTRALIAN_DATE],
  shortDateFormat: 'MMM d, yyyy',
  monthYearDateFormat: 'MMMM yyyy',
};

/** A programme that is won once, whenever the user gets there. */
const ONCE = {
  hideHeaderDate: true,
  showPeriodSelector: false,
  showProgramProgress: true,
  isRepeatableProgram: false,
};

/** A programme that is won by meeting the same requirements in three months. */
const THREE_MONTHS = {
  ...ONCE,
  tableType: ProgramTableType.MonthTable,
  programWidgets: [
    ProgramWidgets.ProgramAchievements,
    ProgramWidgets.ProgramRequirements,
    ProgramWidgets.ProgramRewards,
  ],
  periodWidgets: [],
  monthDuration: 3,
  milestoneNames: MONTH_NAMES,
};

/**
 * Swaps the programme's own qualification text for one key that several programmes share.
 */
const ONGOING = { qualificationPeriod: 'programs.qualification_period.ongoing' };

export const WAYFARER: ProgramConfig = {
  ...named('wayfarer'),
  ...BY_MONTH,
  programWidgets: [ProgramWidgets.ProgramProgress, ProgramWidgets.MilesBreakdown, ProgramWidgets.ProgramMilestones],
  periodWidgets: [ProgramWidgets.PeriodProgress, ProgramWidgets.MilesBreakdown],
  monthDuration: 6,
  hideHeaderDate: false,
  isRepeatableProgram: true,
  milestoneNames: MILESTONE_NAMES,
  reminder: 'programs.message.goal_reminder',
  disclaimer: 'programs.wayfarer.disclaimer',
  report: WayfarerReport,
  minGoalPoints: 0,
  maxGoalPoints: WAYFARER_MAX_MILES,
};

export const FAST_START: ProgramConfig = {
  ...named('fast_start'),
  ...BY_MONTH,
  programWidgets: [ProgramWidgets.PSQVProgress],
  periodWidgets: [ProgramWidgets.PSQVProgress, ProgramWidgets.PersonalBonuses],
  monthDuration: FAST_START_MONTHS,
  hideHeaderDate: false,
  isRepeatableProgram: false,
  milestoneNames: TIER_NAMES,
  report: FastStartReport,
  rewards: FAST_START_BONUSES,
};

/**
 * Turns off the progress display that ONCE switches on, which works only because the property
 * comes after the spread. Each requirement ending becomes a full key: level-I gives
 * programs.title_advancement.description.requirements-level-I.
 */
export const TITLE_ADVANCEMENT: ProgramConfig = {
  ...named('title_advancement'),
  ...ONCE,
  tableType: ProgramTableType.Title,
  programWidgets: [ProgramWidgets.Titles],
  periodWidgets: [ProgramWidgets.Titles],
  monthDuration: 5,
  showProgramProgress: false,
  details: detailsOf('title_advancement', {
    requirementsTitle: 'programs.title.direct-requirements',
    requirements: ['level-I', 'level-II', 'level-III', 'level-IV', 'level-V', 'premier', 'elite', 'VQx'],
  }),
};

/**
 * The details given here replace the whole list that named has already made; nothing is merged.
 * That is why detailsOf needs the id again, and why it must match the one passed to named.
 */
export const ARRIVE_AT_V: ProgramConfig = {
  ...named('arrive_at_v'),
  ...THREE_MONTHS,
  qualifyingTitle: VQTitle.LII_EC,
  details: detailsOf('arrive_at_v', ONGOING),
};

export const LEVEL_V_CIRCLE: ProgramConfig = {
  ...named('level_v_circle'),
  ...THREE_MONTHS,
  qualifyingTitle: VQTitle.LIII_EC,
  details: detailsOf('level_v_circle', ONGOING),
};

/**
 * Sets no details of its own, so the plain sections from named stay, with
 * programs.drive.description.qualification_period as the qualification text.
 */
export const DRIVE: ProgramConfig = {
  ...named('drive'),
  ...THREE_MONTHS,
  qualifyingTitle: VQTitle.LV_EC,
  hasTermsAndConditions: true,
};

/**
 * Lasts three months like the programmes built on THREE_MONTHS, but starts from ONCE because its
 * table type and widgets differ. The same figure can carry a different total in each option:
 * l1_l2_qv is 25000 in the first and 500000 in the second.
 */
export const VQX_CIRCLE: ProgramConfig = {
  ...named('vqx_circle'),
  ...ONCE,
  tableType: ProgramTableType.Option,
  programWidgets: [ProgramWidgets.VQxAchievement, ProgramWidgets.VQxRewards],
  periodWidgets: [],
  monthDuration: 3,
  isYearRoundProgram: true,
  qualifyingTitle: VQTitle.LV_EC,
  milestoneNames: MONTH_NAMES,
  optionsRequirements: [
    vqxOption(1, 'month', [
      { name: 'ec_legs', total: 15 },
      { name: 'lv_ec_legs', total: 5 },
      { name: 'l1_l2_qv', description: 'l1_l2_qv', total: 25000 },
      { name: 'l1_l6_qv', description: 'l1_l6_qv', total: 100000 },
    ]),
    vqxOption(2, 'psqv', [{ name: 'l1_l2_qv', description: 'l1_l2_qv', total: 500000 }]),
  ],
  longDateFormats: [DEFAULT_DATE, AUSTRALIAN_DATE, JAPANESE_DATE],
  details: detailsOf('vqx_circle', { requirements: ['option-1', 'option-2'] }),
};

/**
 * Has no periodWidgets and no hideHeaderDate, since BY_MONTH supplies neither; code that reads
 * them has to cope with undefined here.
 */
export const RISING_STAR: ProgramConfig = {
  ...named('rising_star', { hasBanner: false }),
  ...BY_MONTH,
  programWidgets: [ProgramWidgets.PersonalBonusAndSponsorBonus],
  monthDuration: 6,
  isRepeatableProgram: true,
  milestoneNames: MILESTONE_NAMES,
  reminder: 'programs.message.goal_reminder',
  report: RisingStarReport,
  minGoalPoints: 0,
  maxGoalPoints: 100,
  rewards: RISING_STAR_BONUSES,
  yearMonthDayFormat: 'YYYY-MM-DD',
  details: detailsOf('rising_star', { links: RISING_STAR_LINKS }),
};

/**
 * Every entry has order 0 from named, so that field does not tell them apart and the position in
 * this array is the only sequence given here.
 */
export const ProgramConfigs: readonly ProgramConfig[] = [
  WAYFARER,
  FAST_START,
  TITLE_ADVANCEMENT,
  ARRIVE_AT_V,
  LEVEL_V_CIRCLE,
  DRIVE,
  VQX_CIRCLE,
  RISING_STAR,
];

/** All that follows from a programme's id. */
function named(id: string, { hasBanner = true } = {}) {
  // Spreading false adds nothing, so without a banner the detailsBannerImageUrl property is absent
  // rather than undefined.
  return {
    id,
    name: `programs.name.${id}`,
    backgroundImage: `/assets/img/programs/tiles/${id}.svg`,
    ...(hasBanner && { detailsBannerImageUrl: `/assets/img/programs/banners/${id}.svg` }),
    details: detailsOf(id),
    order: 0,
  };
}

/** The text keys of the milestones `<kind>_1`, `<kind>_2` and so on. */
function numbered(kind: string, count: number, keyOf: (name: string) => string): Record<string, string> {
  // The index starts at 0 and the names at 1: kind "tier" with count 3 gives tier_1, tier_2 and
  // tier_3.
  const names = Array.from({ length: count }, (_, index) => `${kind}_${index + 1}`);
  return Object.fromEntries(names.map(name => [name, keyOf(name)]));
}

function vqxOption(
  option: number,
  milestonesType: string,
  milestonesTotal: ProgramOptionRequirements['milestonesTotal'],
): ProgramOptionRequirements {
  // Option 1 gets programs.vqx_circle.option-1-requirements.title and its siblings. These keys are
  // separate from the requirements-option-1 key in the programme's details, so a new option needs
  // texts in both places.
  const texts = `programs.vqx_circle.option-${option}-requirements`;
  return {
    title: `${texts}.title`,
    optionName: `${texts}.option-name`,
    description: `${texts}.description`,
    milestonesType,
    milestonesTotal,
    requirements: [],
  };
}
