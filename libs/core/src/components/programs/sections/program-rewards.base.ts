import { Directive, computed, input } from '@angular/core';
import { ProgramEntry } from '../../../classes/programs/program-entry';
import { ProgramRewardWithDetails } from '../../../store/queries/programs.query';
import { ProgramSectionBase } from './program-section.base';

const DEFAULT_REWARD_IMAGE = '/assets/img/programs/rewards.svg';

/** The rewards of a programme that is won as a whole. */
@Directive()
export abstract class ProgramRewardsBaseComponent extends ProgramSectionBase {
  readonly programRewards = this.listOf(({ id }) => this.programsFacade.getProgramRewardsWithDetails$(id));
}

@Directive()
export abstract class ProgramRewardsItemBaseComponent {
  readonly programReward = input.required<ProgramRewardWithDetails>();
  readonly programEntry = input<ProgramEntry>();

  readonly rewardImage = computed(() => this.programReward().image_url || DEFAULT_REWARD_IMAGE);
}
