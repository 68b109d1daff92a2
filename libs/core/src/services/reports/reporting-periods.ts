import { ReportPeriod, monthsAgo } from '../../classes/reports/report-period';
import { ReportPeriodType } from '../../constants/reports/report-period-type';
import { Periods } from '../../constants/user-enums';
import { dayjs } from '../../utils/dates';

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
  return monthsOfYears(years).map(
    ({ month, year }, back) =>
      new ReportPeriod({
        // stored with a report's settings, so the same in every language
        id: back
          ? dayjs(new Date(year, month - 1))
              .locale('en')
              .format('MMM YYYY')
          : CURRENT_MONTH_PERIOD,
        reportPeriodType: back ? ReportPeriodType.HistoryMonth : ReportPeriodType.CurrentMonth,
        month,
        year,
      }),
  );
}
