import { Directive, computed, input } from '@angular/core';
import { Program } from '../../../classes/programs/program';
import { ProgramConfig } from '../../../classes/programs/program-config';
import { ProgramMilestoneProgress } from '../../../classes/programs/program-milestone';
import { ProgramReward } from '../../../classes/programs/program-reward';
import { currencyOf } from '../program-currency';
import { MilestoneTileBase } from './milestone-tile.base';

const DEFAULT_REWARD_VALUE = 0;
const DEFAULT_REWARD_IMAGE = '/assets/img/diamond.svg';

/** One bonus tier in one month. */
@Directive()
export abstract class ProgramBonusItemBaseComponent extends MilestoneTileBase {
  /** A higher tier is paid instead. */
  readonly disableReward = input(false);

  readonly programReward = computed(() => this.rewards()?.find(({ is_default }) => is_default));
  readonly rewardValue = computed(() =>
    this.getRewardValue(this.programConfig(), this.program(), this.programReward()),
  );
  readonly rewardImage = DEFAULT_REWARD_IMAGE;
  readonly currencyCode = currencyOf(this.program);

  readonly isHistoricalPeriod = computed(() => this.getIsHistoricalPeriod(this.milestoneProgress()));
  readonly isMilestoneLocked = computed(() => !this.done() || this.disableReward());
  readonly isFaded = computed(() => !this.isMilestoneAchieved() || this.disableReward());
  readonly isProgressFaded = computed(
    () => this.disableReward() || (this.isHistoricalPeriod() && !this.isMilestoneAchieved()),
  );

  getRewardValue(programConfig?: ProgramConfig, program?: Program, programReward?: ProgramReward): number {
    const amounts = programReward && programConfig?.rewards?.[programReward.name];
    return amounts?.[program?.country_code ?? ''] ?? DEFAULT_REWARD_VALUE;
  }

  /** A month without a record counts as past. */
  getIsHistoricalPeriod(milestoneProgress?: ProgramMilestoneProgress): boolean {
    return this.programsService.getCurrentPeriod() > (milestoneProgress?.period ?? 0);
  }
}
