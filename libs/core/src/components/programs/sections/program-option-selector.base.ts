import { Directive, computed, inject, input } from '@angular/core';
import { ProgramConfig, ProgramOptionRequirements } from '../../../classes/programs/program-config';
import { ProgramEntry } from '../../../classes/programs/program-entry';
import { ProgramMilestoneProgress } from '../../../classes/programs/program-milestone';
import { ProgramRequirement } from '../../../classes/programs/program-requirement';
import { ProgramMilestoneProgressOption } from '../../../constants/programs/program-enums';
import { isYearlyProgramOptionAchieved, requirementTexts } from '../../../services/programs/milestone-rules';
import { sumOf } from '../../../services/programs/program-figures';
import { ProgramsService } from '../../../services/programs/programs.service';
import { ProgramsFacade } from '../../../store/facades/programs.facade';
import { RunFiguresBase } from './run-figures.base';

type Progress = readonly ProgramMilestoneProgress[] | undefined;

const { Monthly, Yearly } = ProgramMilestoneProgressOption;

/** The requirements of a programme that is won either month by month or over the year. */
@Directive()
export abstract class ProgramOptionSelectorBaseComponent extends RunFiguresBase {
  private readonly programsFacade = inject(ProgramsFacade);
  private readonly programsService = inject(ProgramsService);

  readonly programEntry = input.required<ProgramEntry>();

  readonly programConfig = computed(() => this.programEntry().config);
  readonly programPeriod = computed(() => this.programsService.getCurrentProgramPeriod(this.programEntry()));
  readonly milestoneProgress = this.followFigures(
    () => this.programEntry().id,
    this.programsFacade.getProgramMilestoneProgress$,
  );

  readonly monthlyProgramRequirements = computed(() =>
    this.getMonthlyProgramRequirements(this.programConfig(), this.milestoneProgress()),
  );
  readonly yearlyProgramRequirements = computed(() =>
    this.getYearlyProgramRequirements(this.programConfig(), this.milestoneProgress()),
  );
  readonly isYearlyMilestoneAchieved = computed(() =>
    isYearlyProgramOptionAchieved(this.programsService.filterMilestoneProgress(this.milestoneProgress(), Yearly)),
  );

  getMonthlyProgramRequirements(programConfig: ProgramConfig | undefined, progress: Progress): ProgramRequirement[] {
    const ofMonth = this.programsService
      .filterMilestoneProgress(progress, Monthly)
      .filter(({ period }) => period === this.programPeriod());
    return this.buildRequirements(programConfig?.optionsRequirements?.[0], ofMonth);
  }

  getYearlyProgramRequirements(programConfig: ProgramConfig | undefined, progress: Progress): ProgramRequirement[] {
    const ofYear = this.programsService.filterMilestoneProgress(progress, Yearly);
    return this.buildRequirements(programConfig?.optionsRequirements?.[1], ofYear);
  }

  buildRequirements(option: ProgramOptionRequirements | undefined, progress: Progress = []): ProgramRequirement[] {
    return (option?.milestonesTotal ?? []).map(({ name, description, total }) => {
      const texts = requirementTexts(this.programEntry().program.name, name);
      const counted = progress.filter(({ milestone }) => milestone?.progress_type === name);
      return new ProgramRequirement({
        name: `${texts}.name`,
        description: description ? `${texts}.description` : '',
        done: sumOf(counted.map(record => record.total_progress_completed)),
        total,
      });
    });
  }
}
