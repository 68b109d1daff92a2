import { ReportType } from '../../constants/reports/report-type';
import { Values, assignValues } from '../record';

/** One report's rows for a month or a run of months. */
export class ReportData<Row = unknown> {
  reportType!: ReportType;
  start_period_month!: number | string;
  start_period_year!: number | string;
  end_period_month!: number | string;
  end_period_year!: number | string;
  data!: Row[];

  constructor(values: Values<Omit<ReportData<Row>, 'id'>> = {}) {
    assignValues<Omit<ReportData<Row>, 'id'>>(this, values);
  }

  /** The same for two loads of the same report and months. */
  get id(): string {
    const { reportType, start_period_month, start_period_year, end_period_month, end_period_year } = this;
    return [reportType, start_period_month, start_period_year, end_period_month, end_period_year].join('-');
  }
}
