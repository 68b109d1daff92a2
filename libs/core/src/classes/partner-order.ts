/*
 * Keeps an order's id, contact and date, builds lists of such orders through `recordsFrom`, and
 * gives `order_date`, which may be undefined, as the date for the history.
 */
import { ContactHistoryItem, DateValue } from './contact-history-item';
import { Values, recordsFrom } from './record';

/** An order from the firm's back office. */
export class PartnerOrder extends ContactHistoryItem {
  id!: string;
  contact_id?: string;
  order_date?: string;

  constructor(values: Values<PartnerOrder> = {}) {
    super(values);
  }

  static newArrayFromObjects(objs: readonly Values<PartnerOrder>[]): PartnerOrder[] {
    return recordsFrom(PartnerOrder, objs);
  }

  historyDate(): DateValue {
    return this.order_date;
  }
}
