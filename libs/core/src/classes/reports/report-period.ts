import { translate } from '@jsverse/transloco';
import { ReportPeriodType } from '../../constants/reports/report-period-type';
import { Periods } from '../../constants/user-enums';
import { formatDay } from '../../utils/dates';
import { Values, assignValues } from '../record';
import { appLocale } from '../../utils/app-locale';

/** Languages that write the year first, and dates in a numeric form of their own. */
const STANDARD_DATE_FORMATS = ['ja'];

export function isYearFirstLocale(): boolean {
  return STANDARD_DATE_FORMATS.includes(appLocale().slice(0, 2));
}

/** A month as the back end takes it: 202405. */
export function formatPeriod(month: number | string, year: number | string): string {
  return `${year}${String(month).padStart(2, '0')}`;
}

/** 202405 as "May 2024". What is no month stays as it is. */
export function periodName(period: unknown): string {
  const text = String(period ?? '');
  const [, year, month] = /^(\d{4})(\d\d)$/.exec(text) ?? [];
  return +month >= 1 && +month <= 12 ? formatDay(new Date(+year, +month - 1), 'MMM YYYY') : text;
}

/** The month so many months before the current one, by the phone's clock. */
export function monthsAgo(months: number): { month: number; year: number } {
  const now = new Date();
  const first = new Date(now.getFullYear(), now.getMonth() - months, 1);
  return { month: first.getMonth() + 1, year: first.getFullYear() };
}

/** One choice of a report's period selector. */
export class ReportPeriod {
  id!: string;
  reportPeriodType!: ReportPeriodType;
  /** From 1 to 12. */
  month!: number;
  year!: number;
  /** How many months before the current one a run starts. */
  historyMonths?: number;

  constructor(values: Values<ReportPeriod> = {}) {
    assignValues(this, values);
    const { month, year } = monthsAgo(0);
    this.month ||= month;
    this.year ||= year;
  }

  displayName(): string {
    switch (this.reportPeriodType) {
      case ReportPeriodType.CurrentMonth:
        return translate('current_month');
      case ReportPeriodType.HistoryMonth:
        return periodName(this.getPeriodValue());
      default:
        return translate(`report.name.${this.id}`);
    }
  }

  getPeriodStart(): string {
    if (this.reportPeriodType === ReportPeriodType.HistoryMonth) {
      return this.getPeriodValue();
    }
    const isRun = this.reportPeriodType === ReportPeriodType.HistoryMonthRange;
    const { month, year } = monthsAgo(isRun ? (this.historyMonths ?? 0) : 0);
    return this.getPeriodFormatted(month, year);
  }

  /** Always the current month: whoever means one past month uses the start alone. */
  getPeriodEnd(): string {
    const { month, year } = monthsAgo(0);
    return this.getPeriodFormatted(month, year);
  }

  getPeriodValue(): string {
    return this.getPeriodFormatted(this.month, this.year);
  }

  getPeriodFormatted(month: number, year: number): string {
    return formatPeriod(month, year);
  }
}

/** With the current month, that makes thirteen. */
export const Last12MonthsReportPeriod = new ReportPeriod({
  id: Periods.last12Months,
  reportPeriodType: ReportPeriodType.HistoryMonthRange,
  historyMonths: 12,
});

export const Last6MonthsReportPeriod = new ReportPeriod({
  id: Periods.last6Months,
  reportPeriodType: ReportPeriodType.HistoryMonthRange,
  historyMonths: 6,
});

export const CurrentPeriod = new ReportPeriod({
  id: Periods.currentMonth,
  reportPeriodType: ReportPeriodType.CurrentMonth,
});

/** The periods that follow the calendar; a report may offer them beside the list of months. */
export const AdditionalReportPeriods: readonly ReportPeriod[] = [
  Last12MonthsReportPeriod,
  Last6MonthsReportPeriod,
  CurrentPeriod,
];
