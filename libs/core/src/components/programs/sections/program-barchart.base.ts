import { Directive, computed } from '@angular/core';
import { MonthAmounts } from '../../../services/programs/program-figures';
import { capitalize } from '../../../utils/capitalize';
import { ProgramSectionBase } from './program-section.base';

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

  readonly isLoading = computed(() => !this.programEntry());
  readonly programPointsUnits = computed(() => {
    const program = this.program();
    return program && this.programsService.getProgramPointsUnits(program);
  });
  readonly programPointsUnitsDisplay = computed(() =>
    this.programsService.getProgramPointsUnitDisplayValue(this.programPointsUnits()),
  );

  readonly colorScheme = ['#1FADAD', '#FDD26E', '#1470CC'];

  protected barsOf({ goal, monthToDate, cumulative }: MonthAmounts): ProgramBar[] {
    const params = { units: capitalize(this.programPointsUnitsDisplay()) };
    return [
      { name: this.translate('programs.message.monthly_units_goal', params), value: goal },
      { name: this.translate('programs.message.month_to_date_units', params), value: monthToDate },
      { name: this.translate('programs.message.cumulative_units', params), value: cumulative },
    ].filter(({ value }) => value > 0);
  }
}
