import { MarloBaseClass } from '../marlo-base-class';
import { Values, assignValues } from '../record';

/** A product of the firm's catalogue. */
export class PartnerProduct {
  id!: string;
  name!: string;
  category!: string;
  /** The firm's stock-keeping code. */
  sku?: string;
  picture?: string;
  price?: number;
  /** Content with one of them is suggested to those who ordered the product. */
  tags?: string[];

  constructor(values: Values<PartnerProduct> = {}) {
    assignValues(this, values);
    this.name ??= '';
    this.category ??= '';
  }
}

/** One entry of the firm's statistics, kept as the back end sends it. */
export class PartnerStats extends MarloBaseClass {}
