import { Directive, Signal, computed } from '@angular/core';
import { PeriodStatusTypes, getPeriodStatus } from '../../../services/programs/program-months';
import { currencyOf } from '../program-currency';
import { ProgramSectionBase } from './program-section.base';

export interface BonusSlice {
  name: string;
  value: number;
  isPersonal: boolean;
}

/** What the two sections share that split a bonus into the user's own and the sponsor's. */
@Directive()
export abstract class ProgramBonusPieBase extends ProgramSectionBase {
  abstract readonly totalBonus: Signal<number>;
  abstract readonly personalBonus: Signal<number>;
  abstract readonly sponsorBonus: Signal<number>;

  readonly currencyCode = currencyOf(() => this.programEntry()?.program);
  readonly periodStatus = computed(() => getPeriodStatus(this.period()));
  readonly periodStatusTypes = PeriodStatusTypes;

  readonly data = computed(() => this.setupPieChartData(this.sponsorBonus(), this.personalBonus()));
  /** In the order of the slices. */
  readonly colorScheme = ['#1470CC', '#1FADAD'];

  /** Without any bonus the personal slice fills the pie, so that there is one to see. */
  setupPieChartData(sponsor: number, personal: number): BonusSlice[] {
    return [
      { name: this.translate('sponsor'), value: sponsor, isPersonal: false },
      { name: this.translate('personal'), value: sponsor > 0 || personal > 0 ? personal : 1, isPersonal: true },
    ];
  }
}
