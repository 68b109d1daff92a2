import { Directive, computed } from '@angular/core';
import { ProgramMilestone, ProgramMilestoneProgress } from '../../../classes/programs/program-milestone';
import { MilestoneWithProgress } from '../../../store/queries/programs.query';
import { ProgramSectionBase } from './program-section.base';

/** A milestone with the one record that its tile shows. */
export interface MilestonePair {
  milestone: ProgramMilestone;
  milestoneProgress?: ProgramMilestoneProgress;
}

/** The bonus tiers of the chosen month. Of tiers reached in a row, only the highest is paid. */
@Directive()
export abstract class ProgramBonusesBaseComponent extends ProgramSectionBase {
  readonly milestonesWithAllProgress = this.listOf(this.programsFacade.getMilestonesWithProgress$);
  /** The tiles' amounts come with them. */
  readonly programRewards = this.listOf(({ program }) => this.programsFacade.getAllProgramRewards$(program.id));
  readonly milestonesWithProgress = computed(() =>
    this.buildMilestonesWithProgress(this.milestonesWithAllProgress(), this.period()),
  );

  buildMilestonesWithProgress(all: readonly MilestoneWithProgress[], period: number): MilestonePair[] {
    return (period ? all : []).map(({ milestone, milestoneProgress }) => ({
      milestone,
      milestoneProgress: milestoneProgress.find(record => record.period === period),
    }));
  }

  isMilestoneAchieved(pair: MilestonePair | undefined): boolean {
    return this.programsService.isMilestoneAchieved(pair?.milestone, pair?.milestoneProgress);
  }

  isNextMilestoneAchieved(pair: MilestonePair): boolean {
    const pairs = this.milestonesWithProgress();
    return pairs.includes(pair) && this.isMilestoneAchieved(pairs[pairs.indexOf(pair) + 1]);
  }
}
