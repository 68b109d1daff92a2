import { ReportPeriod, monthShortNames, monthsAgo } from '../../classes/reports/report-period';
import { ReportPeriodType } from '../../constants/reports/report-period-type';
import { Periods } from '../../constants/user-enums';

/** The id by which reports name the current month as their default. */
export const CURRENT_MONTH_PERIOD = Periods.currentMonth;

export interface ReportingMonth {
  /** As "05/2024". */
  display: string;
  /** Not padded. */
  periodMonth: string;
  periodYear: string;
}

/** From the current month back to the same month so many years ago. */
function monthsOfYears(years: number) {
  return Array.from({ length: 12 * years + 1 }, (_, back) => monthsAgo(back));
}

export function reportingMonths(): ReportingMonth[] {
  return monthsOfYears(1).map(({ month, year }) => ({
    display: `${String(month).padStart(2, '0')}/${year}`,
    periodMonth: String(month),
    periodYear: String(year),
  }));
}

export function reportingPeriods(years: number): ReportPeriod[] {
  const names = monthShortNames();
  return monthsOfYears(years).map(
    ({ month, year }, back) =>
      new ReportPeriod({
        id: back ? `${names[month - 1]} ${year}` : CURRENT_MONTH_PERIOD,
        reportPeriodType: back ? ReportPeriodType.HistoryMonth : ReportPeriodType.CurrentMonth,
        month,
        year,
      }),
  );
}
