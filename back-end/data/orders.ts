/*
 * Creates partner orders for an account's customers and team, with prices, tax, shipping and
 * partner data that add up. addPartnerOrders decides who orders, when and in what state, and hands
 * each plan to createOrder, which picks products and works out the amounts. The number of orders
 * already stored serves as the serial number, so orders have to be created and added one at a
 * time.
 */
import type { Account } from '../accounts.ts';
import type { Fields, Stored } from '../collection.ts';
import { PRODUCTS, Product, inCents } from './products.ts';
import { Random, daysFromNow } from './random.ts';

const ORDERS_PER_CONTACT = 1.6;
const TAX_RATE = 0.0825;
const SHIPPING = 6.95;
const FREE_SHIPPING_FROM = 100;
const GIFT_WRAP = 4.5;
/** Of a dollar of goods. */
const VOLUME = 0.8;
const CANADIAN_DOLLAR = 1.36;
const STREETS = ['Maple Avenue', 'Juniper Lane', 'Harbor Street', 'Mill Road', 'Orchard Way'];

/** Firms that show an order's total by its instalments. */
const FIRMS_WITH_INSTALMENTS = ['aubrel'];

const ORDER_TYPES: Record<string, { single: string; repeated: string }> = {
  customer: { single: 'retail', repeated: 'pc auto-ship' },
  downline: { single: 'consultant', repeated: 'consultant auto-ship' },
};

interface OrderPlan {
  /** From today; a subscription's next order lies ahead. */
  days: number;
  /**
   * Also decides whether createOrder gives a tracking number.
   */
  status: string;
  is_autoship?: boolean;
  /**
   * If absent, createOrder takes the type from ORDER_TYPES by buyer and is_autoship.
   */
  order_type?: string;
}

/** Each once in a while among the older orders, so that a small account has them all. */
const ODD_ORDERS: readonly Omit<OrderPlan, 'days'>[] = [
  { status: 'returned' },
  { status: 'cancelled' },
  { status: 'completed', order_type: 'returnorder' },
  { status: 'partially shipped' },
  { status: 'failed' },
  { status: 'pending payment' },
  { status: 'cancelled for non payment' },
];
const ODD_EVERY = 7;

/**
 * The back office's orders of customers and team. Everybody has a recent one; the first three and every third
 * have a subscription with its next order; the rest go back thirteen months.
 */
export function addPartnerOrders(account: Account): void {
  // A generator of its own, so that orders take no draws from the one fillAccount passes on to
  // addTasks.
  const random = new Random(account.settings.pk + 700);
  const buyers = account.contacts.list().filter(contact => String(contact['contact_type']) in ORDER_TYPES);
  // Indexes count buyers, not contacts. The first three buyers are customers under the order of
  // CONTACT_TYPES, which gives the three upcoming_order tasks of DAY a pending order to point to.
  const subscribers = new Set(buyers.filter((_, index) => index < 3 || index % 3 === 0));
  const add = (buyer: Stored, plan: OrderPlan) => account.partnerOrders.add(createOrder(account, random, buyer, plan));

  buyers.forEach(buyer => add(buyer, { days: -random.between(2, 25), status: 'shipped' }));
  subscribers.forEach(buyer =>
    add(buyer, { days: random.between(2, 6), status: 'pending', is_autoship: true, order_type: 'autoship' }),
  );
  // Fills up to 1.6 orders per contact of any type. Forty contacts make 64 orders; their 20 buyers
  // have 20 recent ones and 9 pending ones, which leaves 35. Without buyers this is 0, and a
  // negative result adds nothing.
  const older = buyers.length && Math.round(account.contacts.size * ORDERS_PER_CONTACT) - account.partnerOrders.size;
  for (let index = 0; index < older; index++) {
    const buyer = buyers[index % buyers.length];
    const usual = { status: 'completed', is_autoship: subscribers.has(buyer) && random.chance(0.5) };
    // Every seventh order looks up an odd one, but the lookup runs over twice the length of the
    // list. Indexes 0 to 42 find one, 49 to 91 find undefined and fall back to usual, and 98
    // starts again.
    const odd = index % ODD_EVERY === 0 && ODD_ORDERS[(index / ODD_EVERY) % (ODD_ORDERS.length * 2)];
    add(buyer, { days: -random.between(26, 400), ...(odd || usual) });
  }
}

function createOrder(account: Account, random: Random, buyer: Stored, plan: OrderPlan): Fields {
  const { days, status, is_autoship = false } = plan;
  // Read before the new order is added, so the first gets 0 and the number 410000.
  const serial = account.partnerOrders.size;
  const order_number = String(410_000 + serial);
  const types = ORDER_TYPES[String(buyer['contact_type'])];

  const lines = someProducts(random).map(product => createLine(product, random.chance(0.3) ? random.between(2, 3) : 1));
  // Line totals are text with two decimals, hence Number.
  const goods = inCents(lines.reduce((sum, line) => sum + Number(line.total), 0));
  const bv = lines.reduce((sum, line) => sum + line.partner_data.partner.bv, 0);
  const total_tax = inCents(goods * TAX_RATE);
  // Measured on goods before tax; exactly 100 already ships free. Goods of 87 bear 7.18 tax and
  // 6.95 shipping, 101.13 in all.
  const total_shipping = goods < FREE_SHIPPING_FROM ? SHIPPING : 0;
  // no line names the wrapping: it shows as an additional charge
  const total = inCents(goods + total_tax + total_shipping + (serial % 10 === 4 ? GIFT_WRAP : 0));
  const instalments = total > 200 ? 3 : 1;

  // An order that lies ahead counts as created yesterday, since days is capped at -1; a past one
  // is created on its order date. The pattern for tracking numbers also matches partially shipped.
  return {
    id: random.id(),
    contact_id: buyer.id,
    external_order_id: `SO-${order_number}`,
    order_number,
    order_date: daysFromNow(days),
    commission_date: daysFromNow(days + 1),
    created: daysFromNow(Math.min(days, -1)),
    order_type: plan.order_type ?? (is_autoship ? types.repeated : types.single),
    is_autoship,
    status,
    total: total.toFixed(2),
    total_currency: 'USD',
    total_tax,
    total_shipping,
    ...(/shipped|completed/.test(status) && { tracking_number: `9400111899${order_number}` }),
    partnerproductorders: lines,
    partner_data: {
      bv,
      partner: { bv },
      mappings: { orderNumber: order_number },
      raw_data: { qv: bv, email: buyer['email'], billingTelephone: buyer['phone'], ...addressesOf(buyer) },
      ...(FIRMS_WITH_INSTALMENTS.includes(String(account.user['partner_mlm'])) && {
        number_of_instalments: instalments,
        price_per_instalment: inCents(total / instalments),
      }),
      ...(serial % 25 === 8 && {
        totals: [
          { Total: total, CurrencyCode: 'USD' },
          { Total: inCents(total * CANADIAN_DOLLAR), CurrencyCode: 'CAD' },
        ],
      }),
    },
  };
}

/** One to three different ones. */
export function someProducts(random: Random): Product[] {
  // The Set drops a product drawn twice, so three draws may leave one or two, but never none.
  return [...new Set(Array.from({ length: random.between(1, 3) }, () => random.pick(PRODUCTS)))];
}

/**
 * Volume is rounded for one piece and then multiplied: three at 14.50 give 12 * 3 = 36, not the 35
 * of rounding at the end.
 */
export function createLine({ id, name, price }: Product, quantity: number) {
  return {
    partner_product_id: id,
    name,
    quantity,
    total: (price * quantity).toFixed(2),
    total_currency: 'USD',
    partner_data: { partner: { bv: Math.round(price * VOLUME) * quantity } },
  };
}

function addressesOf(buyer: Stored): Fields {
  // Expects an id that begins with hex digits. From 1f comes 31 + 1 = 32, which picks street 32 %
  // 5 = 2; the 1 added rules out house number 0.
  const number = Number.parseInt(String(buyer.id).slice(0, 2), 16) + 1;
  const address = {
    Address1: `${number} ${STREETS[number % STREETS.length]}`,
    Locale: buyer['city'],
    Region: buyer['region'],
    PostalCode: buyer['postal'],
    Country: buyer['country'],
  };
  // Writes the one address twice, under keys such as shippingAddress1 and billingAddress1.
  return Object.fromEntries(
    ['shipping', 'billing'].flatMap(kind => Object.entries(address).map(([name, value]) => [kind + name, value])),
  );
}
