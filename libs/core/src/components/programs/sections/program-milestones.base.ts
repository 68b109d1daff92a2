import { Directive, computed } from '@angular/core';
import { MilestoneWithProgress } from '../../../store/queries/programs.query';
import { MilestonePair } from './program-bonuses.base';
import { ProgramSectionBase } from './program-section.base';

/** The milestones of a run, whatever month is chosen. */
@Directive()
export abstract class ProgramMilestonesBaseComponent extends ProgramSectionBase {
  private readonly milestones = this.listOf(this.programsFacade.getMilestonesWithProgress$);

  readonly milestonesWithProgress = computed(() => this.buildMilestonesWithProgress(this.milestones()));

  buildMilestonesWithProgress(milestones: readonly MilestoneWithProgress[]): MilestonePair[] {
    return milestones.map(({ milestone, milestoneProgress: [first] }) => ({ milestone, milestoneProgress: first }));
  }
}
