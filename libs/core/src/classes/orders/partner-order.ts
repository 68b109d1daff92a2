import { OrderStatus, OrderStatusNames, OrderStatuses } from '../../constants/orders/order-statuses';
import { OrderType, OrderTypeNames, OrderTypes } from '../../constants/orders/order-types';
import { DateValue } from '../../utils/calendar-day';
import { ContactHistoryItem } from '../contacts/contact-history-item';
import { Values, assignValues, recordsFrom } from '../record';

export const DEFAULT_CURRENCY = 'USD';

/** Business figures under their short names, such as `bv`. */
export type BusinessFigures = Record<string, string | number>;

export interface OrderTotal {
  Total: number | string;
  CurrencyCode?: string;
}

/** What the back office itself knows about an order. */
export interface PartnerOrderData {
  partner?: BusinessFigures;
  bv?: number;
  number_of_instalments?: number;
  price_per_instalment?: number;
  /** The order's total in several currencies. */
  totals?: OrderTotal[];
  mappings?: { orderNumber?: string; [key: string]: unknown } | null;
  raw_data?: PartnerOrderRawData | null;
  [key: string]: unknown;
}

/** The back office's own record of an order. */
export interface PartnerOrderRawData {
  trackingURL?: string;
  trackingNumber?: string;
  totalDiscount?: number;
  shippingCost?: number;
  totalTax?: number;
  qv?: number;
  shippingAddress1?: string;
  shippingAddress2?: string;
  shippingLocale?: string;
  shippingPrefecture?: string;
  shippingRegion?: string;
  shippingPostalCode?: string;
  shippingCountry?: string;
  billingAddress1?: string;
  billingAddress2?: string;
  billingLocale?: string;
  billingRegion?: string;
  billingPostalCode?: string;
  billingCountry?: string;
  [key: string]: unknown;
}

/** An entry that the app adds to an order to show it. */
export interface PartnerOrderMetric {
  metric_name: string;
  metric_translation_key: string;
  metric_value: string | number;
}

export interface OrderAddress {
  address1: string;
  address2: string;
  city: string;
  state: string;
  zip: string;
  country: string;
}

/** One line of an order. */
export class PartnerProductOrder {
  name!: string;
  quantity!: number | string;
  /** The line's amount; in a cart's preview and an order made of a report's row, the price of one unit. */
  total?: number | string;
  total_currency?: string;
  partner_product_id?: string;
  picture?: string;
  partner_data?: { partner?: BusinessFigures; [key: string]: unknown } | null;

  constructor(values: Values<PartnerProductOrder> = {}) {
    this.name = '';
    this.quantity = '';
    assignValues(this, values);
  }

  currency(): string {
    return this.total_currency || DEFAULT_CURRENCY;
  }
}

/** An order from the firm's back office. */
export class PartnerOrder extends ContactHistoryItem {
  id!: string;
  contact_id?: string;
  external_order_id?: string;
  order_number!: string;
  order_date?: string;
  commission_date?: string;
  order_type!: string;
  is_autoship?: boolean;
  status?: string;
  total?: number | string;
  total_currency?: string;
  total_discount!: number;
  total_shipping!: number;
  total_tax!: number;
  tracking_number?: string;
  tracking_url!: string;
  partner_data?: PartnerOrderData | null;
  partnerproductorders?: Values<PartnerProductOrder>[];
  partner_metrics!: PartnerOrderMetric[];
  notes?: string;
  is_demo_data!: boolean;
  created?: string;
  modified?: string;

  constructor(values: Values<PartnerOrder> = {}) {
    super(values);
    this.is_demo_data = !!values.is_demo_data;
    this.partner_metrics = [];

    const { mappings, raw_data } = this.partner_data ?? {};
    this.order_type ||= this.is_autoship ? OrderTypeNames.Autoship : OrderTypeNames.Order;
    this.order_number ||= mappings?.orderNumber || '';
    this.tracking_url ||= raw_data?.trackingURL || '';
    // amounts may come as text, as in "0.00"
    this.total_discount = Number(this.total_discount) || Number(raw_data?.totalDiscount) || 0;
    this.total_shipping = Number(this.total_shipping) || Number(raw_data?.shippingCost) || 0;
    this.total_tax = Number(this.total_tax) || Number(raw_data?.totalTax) || 0;
  }

  static newArrayFromObjects(objs: readonly Values<PartnerOrder>[]): PartnerOrder[] {
    return recordsFrom(PartnerOrder, objs);
  }

  get orderTypeDetails(): OrderType | null {
    return OrderTypes.find(({ name }) => name === plain(this.order_type)) ?? null;
  }

  get orderStatusDetails(): OrderStatus | null {
    return OrderStatuses.find(({ name }) => name === plain(this.status)) ?? null;
  }

  get orderShippingInfo(): OrderAddress {
    const raw = this.partner_data?.raw_data;
    return {
      address1: raw?.shippingAddress1 || '',
      address2: raw?.shippingAddress2 || '',
      city: raw?.shippingLocale || '',
      state: raw?.shippingPrefecture || raw?.shippingRegion || '',
      zip: raw?.shippingPostalCode || '',
      country: raw?.shippingCountry || '',
    };
  }

  get orderBillingInfo(): OrderAddress {
    const raw = this.partner_data?.raw_data;
    return {
      address1: raw?.billingAddress1 || '',
      address2: raw?.billingAddress2 || '',
      city: raw?.billingLocale || '',
      state: raw?.billingRegion || '',
      zip: raw?.billingPostalCode || '',
      country: raw?.billingCountry || '',
    };
  }

  historyDate(): DateValue {
    return this.order_date;
  }

  currency(): string {
    return this.total_currency || DEFAULT_CURRENCY;
  }

  /** The order's totals in currencies other than its own. */
  getPartnerDataExtraTotals(): OrderTotal[] {
    const totals = this.partner_data?.totals;
    if (!Array.isArray(totals) || totals.length < 2) {
      return [];
    }
    const currency = this.currency().toLowerCase();
    return totals.filter(({ CurrencyCode }) => CurrencyCode?.toLowerCase() !== currency);
  }

  /** Orders that came to nothing are left out of a contact's list; an unpaid one stays, for the user can help. */
  shouldDisplayOrder(): boolean {
    return !this.hasStatus(OrderStatusNames.Cancelled, OrderStatusNames.Failed);
  }

  isCancelledOrFailed(): boolean {
    return this.hasStatus(OrderStatusNames.Cancelled, OrderStatusNames.Failed, OrderStatusNames.CancelledForNonPayment);
  }

  isReturnStatus(): boolean {
    return this.hasStatus(OrderStatusNames.Returned);
  }

  isReturnOrderType(): boolean {
    return plain(this.order_type) === OrderTypeNames.ReturnOrder;
  }

  override analyticsData(): Record<string, unknown> {
    const { id, order_date, total, total_currency, external_order_id, created, modified } = this;
    return { id, order_date, total, total_currency, external_order_id, created, modified };
  }

  private hasStatus(...names: string[]): boolean {
    return names.includes(plain(this.status));
  }
}

/** The back office's words come in any case and with blanks around them. */
function plain(word: string | null | undefined): string {
  return word?.trim().toLowerCase() ?? '';
}
