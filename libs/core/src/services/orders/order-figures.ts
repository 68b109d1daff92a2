import { MarloCountry } from '../../classes/marlo-country';
import { DEFAULT_CURRENCY, PartnerOrder, PartnerProductOrder } from '../../classes/orders/partner-order';
import { MLM } from '../../constants/firms/mlm';
import { OrderStatusNames } from '../../constants/orders/order-statuses';
import { TRACKING_LINKS } from '../../constants/orders/tracking-links';
import { timeOf } from '../../utils/calendar-day';
import { latestOf } from '../../utils/date-order';
import { groupBy } from '../../utils/group-by';

/** Markets whose prices include tax. */
export const TAX_INCLUSIVE_COUNTRIES: readonly string[] = ['Australia', 'Japan'];

/** One line of the amounts under an order's products. */
export interface OrderTotalRow {
  translationKey: 'shipping' | 'tax' | 'Additional Charges' | 'bv' | 'total';
  /** The key of a line that explains the row. */
  descKey?: string;
  /** `value` is then that of one instalment. */
  numberOfInstallments?: number;
  value: number | string;
  currency?: string;
}

export function getOrderTotals(
  order: PartnerOrder,
  mlm: MLM | null | undefined,
  isTaxInclusiveMarket: boolean,
): OrderTotalRow[] {
  // only this very spelling turns the signs
  const sign = order.status === OrderStatusNames.Returned ? -1 : 1;
  const currency = order.currency();
  const amount = (value: number | string) => ({ value: sign * Math.abs(Number(value)), currency });
  const { bv, number_of_instalments, price_per_instalment } = order.partner_data ?? {};
  const rows: OrderTotalRow[] = [];

  if (order.total_shipping) {
    rows.push({ translationKey: 'shipping', ...amount(order.total_shipping) });
  }
  if (order.total_tax && !isTaxInclusiveMarket) {
    rows.push({ translationKey: 'tax', ...amount(order.total_tax) });
  }
  const charges = calculateAdditionalCharges(order, isTaxInclusiveMarket);
  if (charges && !isBelowACent(charges)) {
    const descKey = isTaxInclusiveMarket ? 'order_additional_charges_desc_no_tax' : 'order_additional_charges_desc';
    rows.push({ translationKey: 'Additional Charges', descKey, value: sign * charges, currency });
  }
  if (bv) {
    rows.push({ translationKey: 'bv', value: bv });
  }
  if (order.total && !mlm?.isInstallmentsSupported) {
    rows.push({ translationKey: 'total', ...amount(order.total) });
  } else if (order.total && number_of_instalments && price_per_instalment) {
    rows.push({
      translationKey: 'total',
      numberOfInstallments: number_of_instalments,
      ...amount(price_per_instalment),
    });
  }
  for (const { Total, CurrencyCode } of order.getPartnerDataExtraTotals()) {
    rows.push({ translationKey: 'total', value: Total, currency: CurrencyCode || DEFAULT_CURRENCY });
  }
  return rows;
}

/** The part of the total that no line, tax or shipping explains; a discount makes it negative. */
export function calculateAdditionalCharges(order: PartnerOrder, isTaxInclusiveMarket: boolean): number {
  const lines = order.partnerproductorders;
  if (!lines?.length) {
    return 0;
  }
  const tax = isTaxInclusiveMarket ? 0 : Number(order.total_tax || 0);
  const restAfter = (amountOf: (line: Partial<PartnerProductOrder>) => number) =>
    Number(order.total) -
    lines.reduce((sum, line) => sum + amountOf(line), 0) -
    tax -
    Number(order.total_shipping || 0);
  // where the lines carry the price of one unit, the further units are no charge
  const isExplainedByUnits = isBelowACent(restAfter(line => Number(line.total) * Number(line.quantity)));
  return isExplainedByUnits ? 0 : restAfter(line => Number(line.total));
}

function isBelowACent(amount: number): boolean {
  return Math.abs(amount).toFixed(2) === '0.00';
}

/** `currency` is a code or a name. Of countries that share it, the first. */
export function getCountryByCurrency(
  currency: string | null | undefined,
  countries: readonly MarloCountry[] | null | undefined,
): MarloCountry | undefined {
  const wanted = currency?.toLowerCase();
  return wanted
    ? countries?.find(country =>
        [country.currency_code, country.currency_name].some(is => is?.toLowerCase() === wanted),
      )
    : undefined;
}

export function getIsTaxInclusiveMarket(
  currency: string | null | undefined,
  countries: readonly MarloCountry[] | null | undefined,
): boolean {
  const name = getCountryByCurrency(currency, countries)?.name?.toLowerCase();
  return TAX_INCLUSIVE_COUNTRIES.some(market => market.toLowerCase() === name);
}

/** The page of the firm's carrier in that country; empty where it has none. */
export function getTrackingURL(
  trackingID: string,
  mlm: MLM | null | undefined,
  country: MarloCountry | null | undefined,
): string {
  const link = mlm?.trackingLinks?.find(({ countryCode }) => countryCode === country?.country_code);
  const carrier = TRACKING_LINKS.find(({ shippingCarrier }) => shippingCarrier === link?.shippingCarrier);
  return (carrier?.trackingURL ?? '')
    .replaceAll('{tracking_id}', encodeURIComponent(trackingID))
    .replaceAll('{subdomain}', link?.subdomain ?? '');
}

export function getLastOrderDate(partnerOrders: readonly PartnerOrder[]): Date | undefined {
  const newest = latestOf(partnerOrders, order => order.order_date);
  return newest && new Date(timeOf(newest.order_date));
}

/** Sales less returns, however the back office signs them; never below 0. */
export function getLifetimeValue(partnerOrders: readonly PartnerOrder[]): number {
  let sum = 0;
  for (const order of partnerOrders.filter(order => !order.isCancelledOrFailed())) {
    if (order.isReturnOrderType()) {
      sum -= Math.abs(totalOf(order));
    } else if (!order.isReturnStatus()) {
      sum += Math.abs(totalOf(order));
    }
  }
  return Math.max(sum, 0);
}

/** Of all orders given, cancelled ones too. */
export function getAverageOrderSize(partnerOrders: readonly PartnerOrder[]): number | undefined {
  const sum = partnerOrders.reduce((total, order) => total + totalOf(order), 0);
  return partnerOrders.length ? Math.round((sum / partnerOrders.length) * 100) / 100 : undefined;
}

export function groupOrdersByCurrency(partnerOrders: readonly PartnerOrder[]): [string | undefined, PartnerOrder[]][] {
  return [...groupBy(partnerOrders, order => order.total_currency)];
}

/** One order without a readable total does not spoil the figures of all others. */
function totalOf(order: PartnerOrder): number {
  return Number(order.total) || 0;
}
