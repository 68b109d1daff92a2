import { assignValues } from './record';

/** Base of the records that need nothing beyond the values they are given. */
export class MarloBaseClass {
  constructor(values?: object) {
    assignValues(this, values);
  }
}
