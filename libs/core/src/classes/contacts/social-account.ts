import { Values, assignValues } from '../record';

/** A social network account that is linked to the user. */
export class SocialAccount {
  id!: number;

  constructor(values: Values<SocialAccount> = {}) {
    assignValues(this, values);
  }
}
