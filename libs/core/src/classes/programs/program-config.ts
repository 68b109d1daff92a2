import { ProgramTableType, ProgramWidgets } from '../../constants/programs/program-enums';
import { VQTitle } from '../../constants/programs/vq-titles';
import { Report } from '../reports/report';
import { ProgramRequirement } from './program-requirement';

/** How the app presents a programme. Names, titles, descriptions and notes are text keys. */
export interface ProgramConfig {
  /** The `name` of the programmes that it is for. */
  id: string;
  name: string;
  tableType: ProgramTableType;
  /** The sections of the progress screen while no month is chosen. */
  programWidgets: readonly ProgramWidgets[];
  /** Its sections once a month is chosen. */
  periodWidgets?: readonly ProgramWidgets[];
  monthDuration: number;
  /** The tile shows no date line. */
  hideHeaderDate?: boolean;
  showPeriodSelector: boolean;
  showProgramProgress: boolean;
  /** Offered again after a completed run. */
  isRepeatableProgram: boolean;
  /** Runs with the calendar year, whatever its records say. */
  isYearRoundProgram?: boolean;
  /** The lowest title that qualifies; without one, every title does. */
  qualifyingTitle?: VQTitle;
  hasTermsAndConditions?: boolean;
  milestoneNames?: Readonly<Partial<Record<string, string>>>;
  detailsBannerImageUrl?: string;
  /** The picture of the tile. */
  backgroundImage?: string;
  details: readonly ProgramDetailsSection[];
  /** The monthly option, then the yearly one. */
  optionsRequirements?: readonly ProgramOptionRequirements[];
  /** Shown for a month that has not ended and has no goal. */
  reminder?: string;
  disclaimer?: string;
  report?: Report;
  /** The bounds of a month's goal, and of the bars of the charts. */
  minGoalPoints?: number;
  maxGoalPoints?: number;
  rewards?: ProgramRewardAmounts;
  longDateFormats?: readonly ProgramLongDateFormat[];
  /** A pattern of Angular's date pipe, as is `monthYearDateFormat`. */
  shortDateFormat?: string;
  monthYearDateFormat?: string;
  /** A pattern of dayjs. */
  yearMonthDayFormat?: string;
  /** Above 0, the higher one is listed first. */
  order: number;
}

/** By reward, then by ISO country code: the amount in that market's currency. */
export type ProgramRewardAmounts = Readonly<Partial<Record<string, Partial<Record<string, number>>>>>;

export interface ProgramDetailsSection {
  title: string;
  /** Markup, with the parameters `startDate` and `endDate`. */
  description?: string;
  /** A bulleted list, with the parameter `currentYear`. */
  options?: readonly string[];
  links?: ProgramResourceLinks;
}

export interface ProgramResourceLink {
  text: string;
  link: string;
}

/** By ISO country code, then by locale or `default`. The list under the outer `default` is for all other countries. */
export type ProgramResourceLinks = Partial<
  Record<Uppercase<string>, Partial<Record<string, ProgramResourceLink[]>>>
> & {
  default?: ProgramResourceLink[];
};

export interface ProgramOptionRequirements {
  title: string;
  optionName: string;
  description: string;
  milestonesType: string;
  milestonesTotal: readonly ProgramRequirementTotal[];
  requirements: readonly ProgramRequirement[];
}

export interface ProgramRequirementTotal {
  /** The `progress_type` of the milestones that count. */
  name: string;
  /** Only whether there is one matters. */
  description?: string;
  total: number;
}

export interface ProgramLongDateFormat {
  /** A pattern of dayjs. */
  format: string;
  default?: boolean;
  countryCode?: string;
}
