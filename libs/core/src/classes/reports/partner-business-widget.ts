import { ReportType } from '../../constants/reports/report-type';
import { WidgetType } from '../../constants/reports/widget-type';
import { Values, assignValues } from '../record';

/** A small report of the business dashboard, loaded for a run of months. */
export class PartnerBusinessWidget {
  id!: string;
  widgetType!: WidgetType;
  /** What follows "reports/" in the address; a widget without one has no data of its own. */
  endpoint?: string;
  gridColumns!: string[];
  secondaryReportTypes?: ReportType[];

  constructor(values: Values<PartnerBusinessWidget> = {}) {
    assignValues(this, values);
  }
}
