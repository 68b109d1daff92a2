import { Directive, booleanAttribute, computed, input } from '@angular/core';
import { ProgramConfig } from '../../../classes/programs/program-config';
import { ProgramMilestone, ProgramMilestoneProgress } from '../../../classes/programs/program-milestone';
import { ProgramMilestoneStatus } from '../../../constants/programs/program-enums';
import { groupBy } from '../../../utils/group-by';
import { ProgramSectionBase } from './program-section.base';

const { Achieved, InProgress, NotStarted } = ProgramMilestoneStatus;

/** The milestones of one name, such as all requirements of one month. */
export interface ProgramAchievement {
  name: string;
  milestoneProgress: readonly ProgramMilestoneProgress[];
}

@Directive()
export abstract class ProgramAchievementsBaseComponent extends ProgramSectionBase {
  /** Leaves out all but the monthly milestones. */
  readonly isMonthly = input(false, { transform: booleanAttribute });
  readonly hideTitle = input(false, { transform: booleanAttribute });

  private readonly allMilestones = this.listOf(({ program }) =>
    this.programsFacade.getMilestonesByProgramId$(program.id),
  );
  readonly milestones = computed(() =>
    this.allMilestones().filter(({ name }) => !this.isMonthly() || name.startsWith('month')),
  );
  readonly milestoneProgress = this.listOf(({ id }) => this.programsFacade.getProgramMilestoneProgress$(id));
  readonly achievements = computed(() => this.buildAchievements(this.milestones(), this.milestoneProgress()));

  /** By the month of their first record; those without one come last. */
  buildAchievements(
    milestones: readonly ProgramMilestone[],
    milestoneProgress: readonly ProgramMilestoneProgress[],
  ): ProgramAchievement[] {
    const byName = groupBy(milestoneProgress, ({ milestone }) => milestone?.name?.toLowerCase());
    const monthOf = ({ milestoneProgress: [first] }: ProgramAchievement) => first?.period || Number.MAX_SAFE_INTEGER;
    return [...new Set(milestones.map(({ name }) => name))]
      .map(name => ({ name, milestoneProgress: byName.get(name.toLowerCase()) ?? [] }))
      .sort((a, b) => monthOf(a) - monthOf(b));
  }
}

@Directive()
export abstract class ProgramAchievementItemBaseComponent {
  readonly programConfig = input<ProgramConfig>();
  readonly name = input.required<string>();
  readonly milestoneProgress = input<readonly ProgramMilestoneProgress[]>([]);

  readonly status = computed(() => this.getAchievementStatus(this.milestoneProgress()));
  readonly isAchieved = computed(() => this.status() === Achieved);
  readonly achievedDate = computed(() =>
    this.isAchieved() ? this.milestoneProgress()[0].getAchievedPeriodWithMonthName() : null,
  );

  getAchievementStatus(milestoneProgress: readonly ProgramMilestoneProgress[]): ProgramMilestoneStatus {
    const achieved = milestoneProgress.filter(({ status }) => status === Achieved).length;
    return !achieved ? NotStarted : achieved === milestoneProgress.length ? Achieved : InProgress;
  }
}
