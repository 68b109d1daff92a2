import { Directive, computed, inject, input, output } from '@angular/core';
import { ProgramEntry } from '../../classes/programs/program-entry';
import { FAST_START } from '../../constants/programs/program-configs';
import { ProgramPeriodType } from '../../constants/programs/program-enums';
import {
  MonthOption,
  firstDayOf,
  formatByPipePattern,
  lifeMonthOptions,
  monthOptions,
} from '../../services/programs/program-months';
import { ProgramsService } from '../../services/programs/programs.service';

/** The choice between a whole run and one of its months. */
@Directive()
export abstract class ProgramMonthSelectorBaseComponent {
  private readonly programsService = inject(ProgramsService);

  readonly programEntry = input.required<ProgramEntry>();
  /** 1 to 12. */
  readonly startMonth = input.required<number>();
  readonly startYear = input.required<number>();
  readonly duration = input(3);
  readonly periodType = input(ProgramPeriodType.Month);

  /** The month as yyyymm, or 0 for the whole run. */
  readonly onMonthSelected = output<number>();

  private readonly programConfig = computed(() =>
    this.programsService.getProgramConfig(this.programEntry().program.name),
  );

  readonly months = computed(() => {
    const span = [this.startMonth(), this.startYear(), this.duration()] as const;
    if (!this.startYear()) {
      return [];
    }
    return this.programEntry().program.name === FAST_START.id
      ? lifeMonthOptions(this.programEntry(), ...span)
      : monthOptions(...span);
  });

  monthName({ period }: MonthOption): string {
    return formatByPipePattern(firstDayOf(period).toDate(), this.programConfig()?.monthYearDateFormat);
  }

  selectMonth(period: number | string): void {
    this.onMonthSelected.emit(Number(period));
  }
}
