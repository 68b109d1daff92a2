import { Directive, computed } from '@angular/core';
import { MonthAmounts } from '../../../services/programs/program-figures';
import { capitalize } from '../../../utils/capitalize';
import { ProgramSectionBase } from './program-section.base';

const BAR_NAMES = [
  'programs.message.monthly_units_goal',
  'programs.message.month_to_date_units',
  'programs.message.cumulative_units',
];

export interface ProgramBar {
  name: string;
  value: number;
}

/** What the two charts of goals and progress share. */
@Directive()
export abstract class ProgramBarchartBase extends ProgramSectionBase {
  readonly program = computed(() => this.programEntry()?.program);
  readonly programGoals = this.listOf(({ id }) => this.programsFacade.getProgramGoals$(id));
  readonly programProgress = this.listOf(({ id }) => this.programsFacade.getProgramProgress$(id));

  readonly programPointsUnits = computed(() => {
    const program = this.program();
    return program && this.programsService.getProgramPointsUnits(program);
  });
  readonly programPointsUnitsDisplay = computed(() =>
    this.programsService.getProgramPointsUnitDisplayValue(this.programPointsUnits()),
  );

  readonly colorScheme = ['#1FADAD', '#FDD26E', '#1470CC'];
  /** Each keeps its place and its colour, also where the first months lack it. */
  readonly barNames = computed(() => {
    const params = { units: capitalize(this.programPointsUnitsDisplay()) };
    return BAR_NAMES.map(name => this.translate(name, params));
  });

  protected barsOf({ goal, monthToDate, cumulative }: MonthAmounts): ProgramBar[] {
    return [goal, monthToDate, cumulative]
      .map((value, index) => ({ name: this.barNames()[index], value }))
      .filter(({ value }) => value > 0);
  }
}
