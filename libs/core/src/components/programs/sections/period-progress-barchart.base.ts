import { Directive, computed } from '@angular/core';
import { ProgramGoal } from '../../../classes/programs/program-goal';
import { ProgramProgress } from '../../../classes/programs/program-progress';
import { amountsOfMonth } from '../../../services/programs/program-figures';
import { ProgramBar, ProgramBarchartBase } from './program-barchart.base';

/** The goal of the chosen month, what was collected in it, and all that was collected up to it. */
@Directive()
export abstract class PeriodProgressBarchartBaseComponent extends ProgramBarchartBase {
  readonly data = computed(() => this.setupProgressData(this.programGoals(), this.programProgress()));

  setupProgressData(programGoals: readonly ProgramGoal[], programProgress: readonly ProgramProgress[]): ProgramBar[] {
    return this.barsOf(amountsOfMonth(this.period(), programGoals, programProgress, this.programEntry()?.config));
  }
}
