import { Directive, computed } from '@angular/core';
import { ProgramProgress } from '../../../classes/programs/program-progress';
import { collected, inPeriod } from '../../../services/programs/program-figures';
import { groupBy } from '../../../utils/group-by';
import { ProgramSectionBase } from './program-section.base';

/** In the order of their cards. */
const SOURCES = ['new_consultants', 'existing_customer_qv', 'new_customer_qv', 'crp', 'build_skill'];

export interface PointsBreakdownCard {
  source: string;
  points: number;
  /** A text key. */
  description: string;
  order: number;
}

/** Skill points count as one source, whoever has entered them. */
const cardSource = (source: string): string => (source === 'build_skill_manual' ? 'build_skill' : source);

/** The points of the run or of one month, in total and by source. */
@Directive()
export abstract class ProgramPointsBreakdownBaseComponent extends ProgramSectionBase {
  readonly programProgress = this.listOf(({ id }) => this.programsFacade.getProgramProgress$(id));

  readonly programPointsUnit = computed(() => {
    const program = this.programEntry()?.program;
    return program && this.programsService.getProgramPointsUnits(program);
  });
  readonly programPointsUnitDisplay = computed(() =>
    this.programsService.getProgramPointsUnitDisplayValue(this.programPointsUnit()),
  );

  readonly title = computed(() =>
    this.period() ? 'programs.title.month-to-date-point-breakdown' : 'programs.title.program-to-date-point-breakdown',
  );
  readonly totalProgress = computed(
    () =>
      this.programEntry() && {
        points: collected(inPeriod(this.programProgress(), this.period())),
        description: this.period() ? 'programs.message.month_to_date_units' : 'programs.message.total_cumulative_units',
      },
  );
  readonly programPointsBreakdownData = computed(() => this.buildPointsBreakdown(this.programProgress()));

  /** Every source of the run has its card, also in a month without points from it. */
  buildPointsBreakdown(programProgress: readonly ProgramProgress[]): PointsBreakdownCard[] {
    const bySource = groupBy(programProgress, ({ progress_source }) => cardSource(progress_source));
    return Array.from(bySource, ([source, records]) => ({
      source,
      points: collected(inPeriod(records, this.period())),
      description: this.getProgressSourceLabel(source),
      order: this.getProgressSourceOrder(source),
    })).sort((a, b) => a.order - b.order);
  }

  getProgressSourceLabel(source: string | undefined): string {
    const known = SOURCES[this.getProgressSourceOrder(source) - 1];
    return known ? `programs.message.${known}` : 'unknown';
  }

  getProgressSourceOrder(source: string | undefined): number {
    return SOURCES.indexOf(cardSource(source?.toLowerCase() ?? '')) + 1;
  }

  unitOf(points: number): string {
    return this.programsService.getProgramPointsBreakdownUnitDisplayValue(this.programPointsUnit(), points);
  }
}
