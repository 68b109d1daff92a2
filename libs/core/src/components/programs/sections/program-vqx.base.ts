import { Directive, computed } from '@angular/core';
import { VQX_CIRCLE } from '../../../constants/programs/program-configs';
import { ProgramSectionBase } from './program-section.base';

/** Whether the user is in the VQx Circle, by either of its options. */
@Directive()
export abstract class ProgramVQxAchievementBaseComponent extends ProgramSectionBase {
  private readonly isAchieved = this.ofEntry(({ id }) => this.programsFacade.getIsOptionBasedProgramAchieved$(id));

  readonly program = computed(() => ({ name: VQX_CIRCLE.name, isAchieved: !!this.isAchieved() }));
}

@Directive()
export abstract class ProgramVQxRewardsBaseComponent extends ProgramSectionBase {
  readonly rewards = this.listOf(this.programsFacade.getProgramVQxRewards$);
}
