import { findCountry } from '../constants/locale/country-names';
import { Values, assignValues } from './record';

/** A country: the back end's record of it, or one made from nothing but a name that some record holds. */
export class MarloCountry {
  id!: number;
  name!: string;
  /** Every form in which the country may be written, in lower case. */
  alternate_names!: string[];
  country_code?: string;
  currency_code?: string;
  currency_name?: string;
  currency_symbol?: string;

  constructor(values: Values<MarloCountry> = {}) {
    assignValues(this, values);
    this.name ??= '';
    if (!this.alternate_names || !this.country_code) {
      const known = findCountry(this.name);
      this.alternate_names ??= known ? known.names.slice() : [];
      this.country_code ||= known?.code;
    }
  }
}

/** A sales region: a group of countries that content filters offer together. */
export class MarloRegion {
  name!: string;
  countries?: MarloCountry[];

  constructor(values: Values<MarloRegion> = {}) {
    assignValues(this, values);
  }
}
