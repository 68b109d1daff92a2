import { DateValue } from '../../utils/calendar-day';
import { ContactHistoryItem } from './contact-history-item';
import { Values } from '../record';
import { ReportData } from '../reports/report-data';

/** A contact's run of the firm's solution tool, which ends in product recommendations. */
export class SolutionToolResult extends ContactHistoryItem {
  id!: string;
  contact?: { id: string };
  date_started?: string;
  product_recommendations?: { name: string }[];

  constructor(values?: Values<SolutionToolResult>) {
    super(values);
  }

  historyDate(): DateValue {
    return this.date_started;
  }

  override analyticsData(): Record<string, unknown> {
    return { id: this.id, contact_id: this.contact?.id };
  }
}

/** The report that carries those runs. */
export class SolutionToolReportData extends ReportData<Values<SolutionToolResult>> {}
