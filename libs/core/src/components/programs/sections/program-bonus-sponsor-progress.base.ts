import { Directive, computed } from '@angular/core';
import { amountOf } from '../../../services/programs/program-figures';
import { RISING_STAR_IMAGE } from './rising-star-bonus-program.base';
import { ProgramBonusPieBase } from './program-bonus-pie.base';

/** The bonus of the run so far, as the back end reports it on the entry. The chosen month changes no amount. */
@Directive()
export abstract class ProgramBonusSponsorProgressBaseComponent extends ProgramBonusPieBase {
  private readonly figures = computed(() => this.programEntry()?.extra_data ?? {});

  /** Never the sum of the other two. */
  readonly totalBonus = computed(() => amountOf(this.figures().total_program_to_date_bonus));
  readonly personalBonus = computed(() => amountOf(this.figures().total_program_to_date_personal_bonus));
  readonly sponsorBonus = computed(() => amountOf(this.figures().total_program_to_date_upline_sponsor_bonus));

  /** A total that is missing is not a total of 0. */
  readonly noBonusYet = computed(() => Number(this.figures().total_program_to_date_bonus ?? NaN) === 0);
  readonly rewardImage1 = RISING_STAR_IMAGE;
}
