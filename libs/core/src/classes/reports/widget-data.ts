import { WidgetType } from '../../constants/reports/widget-type';
import { Values, assignValues } from '../record';

/** What a widget of the business dashboard shows for a run of months. */
export class WidgetData {
  widgetType!: WidgetType;
  start_period_month!: number | string;
  start_period_year!: number | string;
  end_period_month!: number | string;
  end_period_year!: number | string;
  /** The back end's answer as it came. */
  data?: unknown;

  constructor(values: Values<Omit<WidgetData, 'id'>> = {}) {
    assignValues<Omit<WidgetData, 'id'>>(this, values);
  }

  get id(): string {
    const { widgetType, start_period_month, start_period_year, end_period_month, end_period_year } = this;
    return [widgetType, start_period_month, start_period_year, end_period_month, end_period_year].join('-');
  }
}
