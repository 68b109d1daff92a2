import { MarloUser } from './marlo-user';
import { Values, assignValues } from '../record';

/** What a refused sign-up tells of the account that the e-mail address already has. */
export class AccountCollision {
  email!: string;
  /** Signs in to the existing account; never stored on the phone. */
  token!: string;
  marloUser!: Values<MarloUser>;

  constructor(values: Values<AccountCollision> & { user?: Values<MarloUser> } = {}) {
    const { user, ...own } = values;
    assignValues<AccountCollision>(this, own);
    this.marloUser ??= user ?? {};
    this.email ??= this.marloUser.email ?? '';
  }
}
