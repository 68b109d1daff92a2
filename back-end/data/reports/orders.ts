import type { Account } from '../../accounts.ts';
import type { Fields } from '../../collection.ts';
import { periodOf } from '../../report-routes.ts';
import { createLine, someProducts } from '../orders.ts';
import { inCents } from '../products.ts';
import { Random } from '../random.ts';
import { Person, peopleOf, stranger } from './people.ts';

export type OrderRow = Fields & { period: number; qv: number; contact?: Person; sponsor?: Person };

/** As far back as the app's period selector reaches. */
const MONTHS_BACK = 24;
/** Orders in a member's shop: a strong month follows a middling one, which follows a weak one. */
const SHOP_ORDERS = [18, 7, 1];
const MEMBERS_WITH_SHOPS = 40;

/** Every month that reports know, by how far it lies back: the current one first. */
export const MONTHS = Array.from({ length: MONTHS_BACK + 1 }, (_, back) => back);

/** A day of the month so far back, and no later than today; `share` tells how far into the month. */
export function dayInMonth(back: number, share = 0): string {
  const now = new Date();
  const day = 1 + Math.floor(share * (back ? 28 : now.getDate()));
  return new Date(now.getFullYear(), now.getMonth() - back, day, 9).toISOString();
}

/** The account's own back-office orders, each with the contact who placed it. */
function contactOrders(account: Account): OrderRow[] {
  const { team, customers } = peopleOf(account);
  const people = new Map([...team, ...customers].map(person => [person.id, person]));
  return account.partnerOrders.list().flatMap(order => {
    const contact = people.get(String(order['contact_id']));
    const qv = Number((order['partner_data'] as { bv?: number } | undefined)?.bv ?? 0);
    return contact ? [{ ...order, contact, qv, period: periodOf(order['order_date']) }] : [];
  });
}

const isTemplate = (order: Fields): boolean => order['order_type'] === 'autoship';

/** The orders that have been placed. */
export function downlineOrders(account: Account): OrderRow[] {
  return contactOrders(account).filter(order => !isTemplate(order));
}

/** The next order of each subscription; the back office calls it a submitted template. */
export function autoships(account: Account, contactType: 'customer' | 'downline'): OrderRow[] {
  return contactOrders(account)
    .filter(order => isTemplate(order) && order.contact?.['contact_type'] === contactType)
    .map(order => {
      const data = order['partner_data'] as { raw_data?: Fields };
      return {
        ...order,
        order_type: `${contactType === 'customer' ? 'pc' : 'consultant'} auto-ship template`,
        status: 'submitted',
        partner_data: { ...data, raw_data: { ...data.raw_data, autoshipInfo: { qv: order.qv } } },
      };
    });
}

/** Failed, cancelled and returned orders bring no volume. */
export function bringsVolume(order: Fields): boolean {
  return !/failed|cancelled|return/.test(`${order['status']} ${order['order_type']}`);
}

/** What the user's own customers bought without a subscription. */
export function personalRetailOrders(account: Account): OrderRow[] {
  return downlineOrders(account)
    .filter(({ order_type, contact }) => order_type === 'retail' && contact?.level === 1)
    .map(order => ({ ...order, member: order.contact }));
}

/** The user's own order of each month. */
export function personalOrders(account: Account): OrderRow[] {
  const random = new Random(account.settings.pk + 850);
  const { first_name, last_name } = account.user;
  return (account.contacts.size ? MONTHS : []).map(back => ({
    ...createOrder(random, 510_000 - back, dayInMonth(back, 0.1), account.user),
    order_type: 'consultant',
    member: { first_name, last_name },
  }));
}

/** The user's own orders and those of the first level. */
export function psqvOrders(account: Account): OrderRow[] {
  const { first_name, last_name, country } = account.user;
  return [
    ...personalOrders(account).map(order => ({
      ...order,
      contact: { id: '', level: 0, first_name, last_name, country },
    })),
    ...downlineOrders(account).filter(({ contact }) => contact?.level === 1),
  ].filter(bringsVolume);
}

/** What people whom the user does not know bought in the shops of the team: well over a thousand orders. */
export function enrolledRetailOrders(account: Account): OrderRow[] {
  const random = new Random(account.settings.pk + 860);
  let number = 600_000;
  return peopleOf(account)
    .team.slice(0, MEMBERS_WITH_SHOPS)
    .flatMap((sponsor, index) =>
      MONTHS.flatMap(back =>
        Array.from({ length: SHOP_ORDERS[(index + back) % SHOP_ORDERS.length] }, () => ({
          ...createOrder(random, number++, dayInMonth(back, random.next()), stranger(random)),
          order_type: random.pick(['retail', 'retail', 'pos', 'virtual drop-ship']),
          first_name: sponsor['first_name'],
          last_name: sponsor['last_name'],
          sponsor,
        })),
      ),
    );
}

/** An order that only reports know: the row itself has to tell its details. */
function createOrder(random: Random, number: number, order_date: string, buyer: Fields): OrderRow {
  const products = someProducts(random);
  const qv = products.reduce((sum, product) => sum + createLine(product, 1).partner_data.partner.bv, 0);
  return {
    id: `report-order-${number}`,
    order_number: String(number),
    order_date,
    period: periodOf(order_date),
    status: random.chance(0.04) ? 'cancelled' : 'shipped',
    qv,
    total: inCents(products.reduce((sum, { price }) => sum + price, 0)).toFixed(2),
    total_tax: 0,
    total_currency: 'USD',
    line_items: products.map(({ name, picture, price }) => ({
      name,
      picture_url: picture,
      quantity: 1,
      unit_price: price,
    })),
    partner_data: { mappings: { orderNumber: String(number) }, raw_data: { qv, email: buyer['email'] } },
  };
}
