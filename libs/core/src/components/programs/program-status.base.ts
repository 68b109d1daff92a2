import { Directive, computed, input } from '@angular/core';
import { ProgramPeriodStatus } from '../../constants/programs/program-enums';
import {
  PeriodStatusTypes,
  daysLeftInMonth,
  firstDayOf,
  getPeriodStatus,
} from '../../services/programs/program-months';
import { formatDay } from '../../utils/dates';

const STATUSES = {
  [PeriodStatusTypes.Completed]: ProgramPeriodStatus.Complete,
  [PeriodStatusTypes.Current]: ProgramPeriodStatus.InProgress,
  [PeriodStatusTypes.Future]: ProgramPeriodStatus.Upcoming,
};

const DESCRIPTIONS = {
  [ProgramPeriodStatus.Complete]: 'complete',
  [ProgramPeriodStatus.InProgress]: 'programs.message.x_days_remaining',
  [ProgramPeriodStatus.Upcoming]: 'programs.message.starting_month_1',
};

/** Whether a month is over, how many of its days are left, or when it starts. */
@Directive()
export abstract class ProgramStatusBaseComponent {
  /** 1 to 12. */
  readonly programMonth = input.required<number>();
  readonly programYear = input.required<number>();

  private readonly period = computed(() => this.programYear() * 100 + this.programMonth());

  readonly status = computed(() => STATUSES[getPeriodStatus(this.period())]);
  readonly programStatusDescription = computed(() => DESCRIPTIONS[this.status()]);
  readonly programStatusDays = computed(daysLeftInMonth);
  readonly programStatusMonth = computed(() => formatDay(firstDayOf(this.period()), 'MMMM'));
}
