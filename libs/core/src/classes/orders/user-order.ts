import { OrderFrequencyType } from '../../constants/orders/order-frequency-types';
import { DateValue } from '../../utils/calendar-day';
import { ContactHistoryItem } from '../contacts/contact-history-item';
import { MarloBaseClass } from '../marlo-base-class';
import { Values } from '../record';

/** A customer's order that the user wrote down, for firms without a back office. */
export class UserOrder extends ContactHistoryItem {
  id!: string;
  contact_id?: string;
  order_date?: string;
  /** How often the customer is expected to order. */
  estimated_next_order?: OrderFrequencyType;
  /** Ids of products that the user named. */
  user_products?: string[];
  /** Ids of products of the firm's catalogue. */
  partner_products?: string[];
  total?: number | string;
  total_currency?: string;
  notes?: string;
  created?: string;
  modified?: string;

  constructor(values?: Values<UserOrder>) {
    super(values);
  }

  historyDate(): DateValue {
    return this.order_date;
  }

  override analyticsData(): Record<string, unknown> {
    const { id, order_date, estimated_next_order, total, total_currency } = this;
    const { user_products, partner_products, created, modified, notes } = this;
    return {
      id,
      order_date,
      estimated_next_order,
      total,
      total_currency,
      user_products,
      partner_products,
      created,
      modified,
      notes,
    };
  }
}

/** A product's name as the user typed it. */
export class UserProduct extends MarloBaseClass {
  id!: string;
  name!: string;

  constructor(values?: Values<UserProduct>) {
    super(values);
  }
}
