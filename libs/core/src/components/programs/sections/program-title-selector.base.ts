import { Directive, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { MarloUser } from '../../../classes/user/marlo-user';
import { ProgramReward } from '../../../classes/programs/program-reward';
import { VQTitle } from '../../../constants/programs/vq-titles';
import { getRewardNameKey, translateRewardName } from '../../../services/programs/milestone-rules';
import { UserFacade } from '../../../store/facades/user.facade';
import { MilestoneProgressWithRewards } from '../../../store/queries/programs.query';
import { timeOf } from '../../../utils/calendar-day';
import { ProgramSectionBase } from './program-section.base';

export const PERIOD_ACHIEVED_DATE_FORMAT = 'MMM y';

/** The milestone of each title that is rewarded, from the lowest up. */
const TITLES_MAP: Partial<Record<string, string>> = {
  [VQTitle.LI_EC]: 'level_1_ec',
  [VQTitle.LII_EC]: 'level_2_ec',
  [VQTitle.LIII_EC]: 'level_3_ec',
  [VQTitle.LIV_EC]: 'level_4_ec',
  [VQTitle.LV_EC]: 'level_5_ec',
  [VQTitle.Premier_EC]: 'premier_ec',
  [VQTitle.Elite_EC]: 'elite_ec',
  [VQTitle.VQX_EC]: 'vqx',
};

const TITLES_ORDER = new Map(Object.values(TITLES_MAP).map((name, index) => [name, index + 1]));

export interface TitleAchievement {
  /** The name of its milestone. */
  name: string;
  achievedDate: Date | null;
  /** A finished text. */
  rewards: string;
}

/** The ladder of titles, with when each was reached and what it brings. */
@Directive()
export abstract class ProgramTitleSelectorBaseComponent extends ProgramSectionBase {
  private readonly user = toSignal(inject(UserFacade).marloUser$);
  private readonly records = this.listOf(({ id }) => this.programsFacade.getProgramMilestonesProgressWithRewards$(id));

  readonly programTitleAchievements = computed(() =>
    this.sortTitleAchivements(this.buildTitleAchievements(this.records())),
  );
  readonly highestTitleAchievement = computed(() => this.getHighestTitle(this.user()));
  readonly PeriodAchievedDateFormat = PERIOD_ACHIEVED_DATE_FORMAT;

  buildTitleAchievements(milestonesProgressWithRewards: readonly MilestoneProgressWithRewards[]): TitleAchievement[] {
    return milestonesProgressWithRewards.map(
      ({ milestoneProgress: { milestone, milestone_achieved_date }, rewards }) => ({
        name: milestone?.name ?? '',
        achievedDate: milestone_achieved_date ? new Date(timeOf(milestone_achieved_date)) : null,
        rewards: rewards.map(reward => this.nameOf(reward)).join(' + '),
      }),
    );
  }

  /** Titles that the app does not know come last. */
  sortTitleAchivements(titleAchievements: TitleAchievement[]): TitleAchievement[] {
    const rankOf = ({ name }: TitleAchievement) => TITLES_ORDER.get(name) ?? TITLES_ORDER.size + 1;
    return titleAchievements.sort((a, b) => rankOf(a) - rankOf(b));
  }

  getHighestTitle(marloUser: MarloUser | null | undefined): string {
    return TITLES_MAP[marloUser?.partner_extra?.highest_achieved_title ?? ''] ?? '';
  }

  private nameOf({ name }: ProgramReward): string {
    return translateRewardName(getRewardNameKey(name), key => this.translate(key));
  }
}
