/*
 * Lets a seller read their inventory, assign products from it to a contact, and change or remove
 * what was assigned. Each assigned line is kept apart from the inventory, so every route that
 * writes a line also moves the remaining quantity of its product by the same amount. Availability
 * is checked before an order or a larger quantity is written, and the two helpers at the end find
 * the product through the id in the line.
 */
import type { Account } from '../accounts.ts';
import type { BackEnd } from '../app.ts';
import type { Fields, Id, Stored } from '../collection.ts';
import { assignedLinesOf, inventoryOf } from '../data/stock.ts';
import { checkInAfter } from '../data/user-orders.ts';

interface Since {
  Querystring: { since_date_timestamp?: string };
}

interface Assignment extends Fields {
  contact_id: Id;
  order_date: string;
  assign_order_line_items: Fields[];
}

const NOT_IN_STOCK = { quantity: ['The stock does not hold so many.'] };

/** A seller's own stock, and what goes from it to customers. */
export function addRoutes({ app }: BackEnd): void {
  const base = '/api/v1/:user_pk';

  app.get<Since>(`${base}/inventory-products`, async ({ account, query }) => ({
    results: inventoryOf(account).list(query.since_date_timestamp),
  }));
  app.get<Since>(`${base}/assign-orders-line-items`, async ({ account, query }) =>
    assignedLinesOf(account).list(query.since_date_timestamp),
  );

  app.post<{ Body: Assignment[] }>(`${base}/assign-order-tasks`, async ({ account, body: [assignment] }, reply) => {
    const { contact_id, order_date, assign_order_line_items: lines } = assignment;
    // An unreadable date parses to NaN, and an order without lines is refused as well.
    if (!account.contacts.get(contact_id) || Number.isNaN(Date.parse(order_date)) || !lines.length) {
      return reply.code(400).send({ detail: 'An order needs a contact, a date and a product.' });
    }
    // All lines are checked before the first is taken, so a refused order leaves the stock as it
    // was.
    if (!lines.every(line => isAvailable(account, line, Number(line['quantity'])))) {
      return reply.code(400).send(NOT_IN_STOCK);
    }
    for (const line of lines) {
      takeFromStock(
        account,
        assignedLinesOf(account).add({ ...line, contact_id, order_date }),
        Number(line['quantity']),
      );
    }
    return { tasks: [account.tasks.add(checkInAfter(assignment))] };
  });

  app.patch<{ Body: { id: Id; quantity: number; total: number } }>(
    `${base}/assign-orders/edit`,
    async ({ account, body: { id, quantity, total } }, reply) => {
      const line = assignedLinesOf(account).get(id);
      if (!line) {
        return reply.code(404).send({ detail: 'Not found.' });
      }
      // What the line already holds counts as available: a line of 3 with 2 left in stock can grow
      // to 5.
      if (!isAvailable(account, line, quantity, Number(line['quantity']))) {
        return reply.code(400).send(NOT_IN_STOCK);
      }
      // Only the difference moves: from 3 to 5 takes 2, from 3 to 1 gives 2 back. It needs the
      // line's old quantity, so it comes before the change.
      takeFromStock(account, line, quantity - Number(line['quantity']));
      return assignedLinesOf(account).change(id, { quantity, total: Number(total).toFixed(2) });
    },
  );

  /** Removes the line. */
  app.patch<{ Params: { id: string } }>(`${base}/assign-orders/:id`, async ({ account, params }, reply) => {
    const line = assignedLinesOf(account).remove(params.id);
    if (!line) {
      return reply.code(404).send({ detail: 'Not found.' });
    }
    // A negative quantity puts the whole line back into the stock.
    takeFromStock(account, line, -Number(line['quantity']));
    return line;
  });
}

function stockOf(account: Account, line: Fields): Stored | undefined {
  return inventoryOf(account)
    .list()
    .find(({ partner_product }) => (partner_product as Stored).id === line['assign_order_product_id']);
}

function isAvailable(account: Account, line: Fields, quantity: number, alreadyTaken = 0): boolean {
  // A product that the inventory lacks counts as none left, so no quantity of it is available.
  const remaining = Number(stockOf(account, line)?.['remaining_quantity'] ?? 0);
  // The integer check also turns away NaN, which a missing quantity becomes.
  return Number.isInteger(quantity) && quantity > 0 && quantity <= remaining + alreadyTaken;
}

function takeFromStock(account: Account, line: Fields, quantity: number): void {
  const stock = stockOf(account, line);
  if (stock) {
    inventoryOf(account).change(stock.id, { remaining_quantity: Number(stock['remaining_quantity']) - quantity });
  }
}
