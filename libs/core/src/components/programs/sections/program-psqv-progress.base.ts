import { Directive, computed } from '@angular/core';
import { amountOf, collected, inPeriod, sumOf } from '../../../services/programs/program-figures';
import { PeriodStatusTypes } from '../../../services/programs/program-months';
import { ProgramBonusPieBase } from './program-bonus-pie.base';

/** The PSQV of the run or of one month, and the bonuses that it has earned. */
@Directive()
export abstract class ProgramPsqvProgressBaseComponent extends ProgramBonusPieBase {
  readonly programProgress = this.listOf(({ id }) => this.programsFacade.getProgramProgress$(id));
  private readonly counted = computed(() => inPeriod(this.programProgress(), this.period()));

  readonly sponsorBonus = computed(() => sumOf(this.counted().map(({ extra_data }) => extra_data.matching_bonus)));
  readonly personalBonus = computed(() => sumOf(this.counted().map(({ extra_data }) => extra_data.personal_bonus)));
  readonly totalBonus = computed(() => sumOf([this.sponsorBonus(), this.personalBonus()]));

  readonly psqv = computed(() => collected(this.counted()));
  /** The month's last record tells. */
  readonly psqvToNextBonus = computed(() =>
    this.periodStatus() === PeriodStatusTypes.Current
      ? amountOf(this.counted().at(-1)?.extra_data.report_columns?.psqv_to_next_benchmark)
      : 0,
  );
}
