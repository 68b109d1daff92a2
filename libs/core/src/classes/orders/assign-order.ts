import { MarloBaseClass } from '../marlo-base-class';
import { Values, assignValues } from '../record';

/** One of the firm's products in the user's own stock. */
export class InventoryProducts extends MarloBaseClass {
  id!: string;
  partner_product!: { id: string; name: string; picture?: string; description?: string };
  remaining_quantity!: number;
  /** A decimal number. */
  unit_price!: string;
  sale_price_currency!: string;

  constructor(values?: Values<InventoryProducts>) {
    super(values);
  }
}

/** One product of an assignment. */
export class AssignOrderLineItem extends MarloBaseClass {
  /** The catalogue's id of the product. */
  assign_order_product_id!: string;
  /** A whole number. */
  quantity!: number;
  /** The price of the line, with two decimals. */
  total!: string;
  total_currency!: string;

  constructor(values?: Values<AssignOrderLineItem>) {
    super(values);
  }
}

/** The request that sells products of the user's stock to one contact. */
export class AssignOrder {
  partner_mlm!: string;
  contact_id!: string;
  order_date!: string;
  /** At most one for each product. */
  assign_order_line_items!: AssignOrderLineItem[];

  constructor(values: Values<AssignOrder> = {}) {
    this.partner_mlm = '';
    this.order_date = '';
    assignValues(this, values);
    this.assign_order_line_items ??= [];
  }
}

/** One line of an earlier assignment. */
export class AssignedOrder extends MarloBaseClass {
  id!: string;
  assign_order_product_id!: string;
  contact_id!: string;
  quantity!: number;
  total!: string;
  created!: string;

  constructor(values?: Values<AssignedOrder>) {
    super(values);
  }
}
