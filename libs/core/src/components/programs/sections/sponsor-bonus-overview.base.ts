import { Directive, computed, inject, input } from '@angular/core';
import { of } from 'rxjs';
import { ProgramEntry } from '../../../classes/programs/program-entry';
import { FAST_START, RISING_STAR } from '../../../constants/programs/program-configs';
import { getCurrentPeriod } from '../../../services/programs/program-dates';
import { firstDayOf } from '../../../services/programs/program-months';
import { ProgramsFacade } from '../../../store/facades/programs.facade';
import { formatDay } from '../../../utils/dates';
import { currencyOf } from '../program-currency';
import { RunFiguresBase } from './run-figures.base';

const TEXTS: Partial<Record<string, { inner: string; outer: string; disclaimer: string }>> = {
  [FAST_START.id]: {
    inner: 'programs.fast_start.sponsor_bonus.mtd_bonus.description',
    outer: 'programs.fast_start.sponsor_bonus.description',
    disclaimer: 'programs.fast_start.sponsor_bonus.disclaimer',
  },
  [RISING_STAR.id]: {
    inner: 'programs.rising_star.sponsor_bonus.program_bonus.description',
    outer: 'programs.rising_star.sponsor_bonus.description',
    disclaimer: 'programs.rising_star.sponsor_bonus.description',
  },
};

/** What a programme pays to a user who takes part in it as a sponsor only. */
@Directive()
export abstract class SponsorBonusOverviewBaseComponent extends RunFiguresBase {
  private readonly programsFacade = inject(ProgramsFacade);

  readonly programEntry = input.required<ProgramEntry>();

  readonly period = computed(getCurrentPeriod);
  readonly currentMonthDisplay = computed(() => formatDay(firstDayOf(this.period()), 'MMMM YYYY'));
  readonly currencyCode = currencyOf(() => this.programEntry().program);
  readonly programProgress = this.followFigures(this.programEntry, ({ id, program }) =>
    program.name === FAST_START.id ? this.programsFacade.getProgramProgress$(id) : of([]),
  );

  /** Fast Start's is of this month, Rising Star's of the whole run. None where the back end names no amount. */
  readonly bonus = computed(() => {
    const { program, extra_data } = this.programEntry();
    if (program.name === FAST_START.id) {
      const record = this.programProgress()?.find(({ period }) => period === this.period());
      return record ? record.extra_data.matching_bonus : 0;
    }
    return program.name === RISING_STAR.id ? extra_data.total_program_to_date_bonus : 0;
  });

  private readonly texts = computed(() => TEXTS[this.programEntry().program.name]);
  readonly bonusDescriptionInner = computed(() => this.texts()?.inner);
  readonly bonusDescriptionOuter = computed(() => this.texts()?.outer);
  readonly bonusDisclaimer = computed(() => this.texts()?.disclaimer);
}
