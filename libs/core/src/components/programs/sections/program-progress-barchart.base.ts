import { Directive, computed } from '@angular/core';
import { ProgramGoal } from '../../../classes/programs/program-goal';
import { ProgramProgress } from '../../../classes/programs/program-progress';
import { amountsByMonth } from '../../../services/programs/program-figures';
import { firstDayOf } from '../../../services/programs/program-months';
import { ProgramBar, ProgramBarchartBase } from './program-barchart.base';
import { formatDay } from '../../../utils/dates';

export interface ProgramBarGroup {
  name: string;
  period: number;
  series: ProgramBar[];
}

/** Goal, month's progress and running total for every month of a run. */
@Directive()
export abstract class ProgramProgressBarchartBaseComponent extends ProgramBarchartBase {
  readonly data = computed(() => this.setupBarchartDataByPeriod(this.programGoals(), this.programProgress()));

  setupBarchartDataByPeriod(
    programGoals: readonly ProgramGoal[],
    programProgress: readonly ProgramProgress[],
  ): ProgramBarGroup[] {
    const entry = this.programEntry();
    const periods = entry ? this.programsService.getProgramPeriods(entry) : [];
    return amountsByMonth(periods, programGoals, programProgress, entry?.config).map(amounts => ({
      name: formatDay(firstDayOf(amounts.period), 'MMM'),
      period: amounts.period,
      series: this.barsOf(amounts),
    }));
  }
}
