/*
 * Fills two collections of an account: the products a seller has in stock, and the lines already
 * assigned to customers. Both draw from random sources seeded with the account's number plus an
 * offset of their own, so a change to the draws of one leaves the other as it was.
 */
import type { Account } from '../accounts.ts';
import type { Collection } from '../collection.ts';
import { PRODUCTS, catalogueFor } from './products.ts';
import { Random, daysFromNow } from './random.ts';

/** A seller's own stock. Every seventh product is sold out; somebody who has just arrived has none. */
export function inventoryOf(account: Account): Collection {
  return account.collection('inventory-products', inventory => {
    const { pk, contacts } = account.settings;
    const random = new Random(pk + 720);
    // Without contacts the list is empty, so the loop adds nothing.
    const products = contacts ? catalogueFor(contacts) : [];
    for (const [index, { id, name, picture, description, price }] of products.entries()) {
      inventory.add({
        id: random.id(),
        partner_product: { id, name, picture, description },
        remaining_quantity: index % 7 === 6 ? 0 : random.between(2, 12),
        unit_price: price.toFixed(2),
        sale_price_currency: 'USD',
      });
    }
  });
}

/** What has gone from the stock to customers: a line for every sixth contact, some customers twice. */
export function assignedLinesOf(account: Account): Collection {
  return account.collection('assigned-lines', lines => {
    const random = new Random(account.settings.pk + 730);
    const customers = account.contacts.list().filter(({ contact_type }) => /customer$/.test(String(contact_type)));
    // Without customers this is 0, which also keeps the loop from taking a remainder by zero. 40
    // contacts give 7 lines.
    const count = customers.length && Math.ceil(account.contacts.size / 6);
    for (let index = 0; index < count; index++) {
      const { id, price } = PRODUCTS[index % 4];
      const quantity = random.between(1, 3);
      // The customer's index starts again two lines before the end: 7 lines go to 0, 1, 2, 3, 4,
      // 0, 1, given at least five customers.
      lines.add({
        id: random.id(),
        assign_order_product_id: id,
        contact_id: customers[(index % Math.max(count - 2, 1)) % customers.length].id,
        quantity,
        total: (price * quantity).toFixed(2),
        total_currency: 'USD',
        created: daysFromNow(-random.between(1, 90)),
      });
    }
  });
}
