import { PartnerOrder } from '../../classes/orders/partner-order';
import { timeOf } from '../../utils/calendar-day';
import { dayjs } from '../../utils/dates';

/** Products that never count among the most ordered. */
export const EXCLUDED_PARTNER_PRODUCT_IDS: readonly string[] = ['e7665d46-614e-4bdf-b06f-96ec03786551'];

/**
 * What was ordered by choice, not by subscription, in the last twelve months: the most ordered first,
 * and of equals the one that was met later.
 */
export function rankOrderedProducts(orders: readonly PartnerOrder[]): [productId: string, count: number][] {
  const firstDay = dayjs().subtract(12, 'month').add(1, 'day').startOf('day').valueOf();
  const counts = new Map<string, number>();
  for (const order of orders.filter(({ is_autoship, order_date }) => !is_autoship && timeOf(order_date) >= firstDay)) {
    for (const { partner_product_id: id, quantity } of order.partnerproductorders ?? []) {
      if (id && !EXCLUDED_PARTNER_PRODUCT_IDS.includes(id)) {
        counts.set(id, (counts.get(id) ?? 0) + (Number(quantity) || 0));
      }
    }
  }
  return [...counts].reverse().sort(([, first], [, second]) => second - first);
}
