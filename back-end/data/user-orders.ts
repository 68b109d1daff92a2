import type { Account } from '../accounts.ts';
import type { Collection, Fields, Stored } from '../collection.ts';
import { someProducts } from './orders.ts';
import { Random, daysFromNow } from './random.ts';

const OWN_PRODUCTS = ['Beeswax candle', 'Gift basket', 'Starter kit', 'Refill pouch'];

const DAYS_BETWEEN_ORDERS: Record<string, number> = {
  weekly: 7,
  two_weeks: 14,
  monthly: 30,
  two_months: 61,
  three_months: 91,
  four_months: 122,
  six_months: 182,
  twelve_months: 365,
};
const CHECK_IN_AFTER_DAYS = 3;
const REMINDER_DAYS_AHEAD = 3;

export const userOrdersOf = (account: Account): Collection => account.collection('user-orders');
export const userProductsOf = (account: Account): Collection => account.collection('user-products');

/** What a user without a back office has written down: a monthly order of each customer, and often an older one. */
export function addUserOrders(account: Account, customers: readonly Stored[]): void {
  const random = new Random(account.settings.pk + 710);
  const ownProducts = OWN_PRODUCTS.map(name => userProductsOf(account).add({ id: random.id(), name }));
  for (const customer of customers) {
    const latest = -random.between(24, 28);
    for (const days of random.chance(0.6) ? [latest - 30, latest] : [latest]) {
      userOrdersOf(account).add({
        id: random.id(),
        contact_id: customer.id,
        order_date: daysFromNow(days),
        created: daysFromNow(days),
        estimated_next_order: 'monthly',
        user_products: [random.pick(ownProducts).id],
        partner_products: someProducts(random).map(({ id }) => id),
        notes: random.chance(0.3) ? 'Picks it up on Fridays.' : '',
      });
    }
  }
}

/** When the customer of a recorded order is expected to order again. */
export function nextOrderDate(order: Fields): string {
  return daysAfter(order['order_date'], DAYS_BETWEEN_ORDERS[String(order['estimated_next_order'])] ?? 30);
}

/** What a sale asks of the seller: to hear how the customer likes it. */
export function checkInAfter(order: Fields): Fields {
  return {
    ...openTask('check_in', order),
    date_assigned: daysAfter(order['order_date'], CHECK_IN_AFTER_DAYS),
  };
}

/** The tasks that follow from a recorded order. */
export function tasksAfter(order: Stored): Fields[] {
  const date_expired = nextOrderDate(order);
  const reminder = {
    ...openTask('upcoming_order', order),
    date_assigned: daysAfter(date_expired, -REMINDER_DAYS_AHEAD),
    date_expired,
  };
  return [checkInAfter(order), reminder].map(task => ({
    ...task,
    user_order_id: order.id,
    user_order_date: order['order_date'],
  }));
}

function openTask(task_type: string, { contact_id }: Fields): Fields {
  return { task_type, contact_id, completed: false, skipped: false, created_by_marlo: true };
}

function daysAfter(date: unknown, days: number): string {
  const later = new Date(String(date));
  later.setDate(later.getDate() + days);
  return later.toISOString();
}
