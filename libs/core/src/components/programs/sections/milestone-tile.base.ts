import { Directive, computed, inject, input } from '@angular/core';
import { ProgramMilestone, ProgramMilestoneProgress } from '../../../classes/programs/program-milestone';
import { amountOf, sumOf } from '../../../services/programs/program-figures';
import { ProgramsService } from '../../../services/programs/programs.service';
import { ProgramsFacade } from '../../../store/facades/programs.facade';
import { follow } from '../../../utils/follow';

/** What the tiles of milestones and of bonus tiers share: how far the user has come towards a target. */
@Directive()
export abstract class MilestoneTileBase {
  protected readonly programsFacade = inject(ProgramsFacade);
  protected readonly programsService = inject(ProgramsService);

  readonly milestone = input.required<ProgramMilestone>();
  readonly milestoneProgress = input<ProgramMilestoneProgress>();

  protected readonly rewards = follow(() => this.milestone().id, this.programsFacade.getProgramRewards$);
  readonly program = follow(() => this.milestone().program_id, this.programsFacade.getProgramById$);
  readonly programConfig = computed(() => this.programsService.getProgramConfig(this.program()?.name));

  /** A text key. */
  readonly title = computed(() => this.programConfig()?.milestoneNames?.[this.milestone().name]);
  readonly target = computed(() => amountOf(this.milestone().total_progress_to_complete));
  readonly done = computed(() => amountOf(this.milestoneProgress()?.total_progress_completed));
  readonly missing = computed(() => sumOf([this.target(), -this.done()]));
  readonly isMilestoneAchieved = computed(() =>
    this.programsService.isMilestoneAchieved(this.milestone(), this.milestoneProgress()),
  );
}
