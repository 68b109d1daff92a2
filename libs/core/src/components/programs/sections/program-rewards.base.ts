import { Directive, computed, input } from '@angular/core';
import { ProgramEntry } from '../../../classes/programs/program-entry';
import { REWARD_IMAGE } from '../../../constants/programs/reward-image';
import { ProgramRewardWithDetails } from '../../../store/queries/programs.query';
import { ProgramSectionBase } from './program-section.base';

/** The rewards of a programme that is won as a whole. */
@Directive()
export abstract class ProgramRewardsBaseComponent extends ProgramSectionBase {
  readonly programRewards = this.listOf(({ id }) => this.programsFacade.getProgramRewardsWithDetails$(id));
}

@Directive()
export abstract class ProgramRewardsItemBaseComponent {
  readonly programReward = input.required<ProgramRewardWithDetails>();
  readonly programEntry = input<ProgramEntry>();

  readonly rewardImage = computed(() => this.programReward().image_url || REWARD_IMAGE);
}
