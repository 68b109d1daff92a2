/*
 * Passes new and changed orders to the facade and waits for the outcome. Both ways run through
 * withNotice, which shows an error notice where one is due and hands the outcome back unchanged,
 * so callers still have to check it.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { UserOrder } from '../../../classes/orders/user-order';
import { errorNotice } from '../../../store/error-notice';
import { UserOrdersFacade } from '../../../store/facades/user-orders.facade';
import { Abandoned, Outcome, isOfDeleted } from '../../../utils/outcome';

/** Saves recorded orders, and says what has become of those that can't be saved. */
@Injectable({ providedIn: 'root' })
export class OrderWrites {
  private readonly store = inject(Store);
  private readonly userOrdersFacade = inject(UserOrdersFacade);

  add(order: UserOrder): Promise<Outcome<UserOrder>> {
    return this.withNotice(this.userOrdersFacade.addUserOrder(order));
  }

  update(order: UserOrder): Promise<Outcome<UserOrder>> {
    return this.withNotice(this.userOrdersFacade.updateUserOrder(order));
  }

  private async withNotice(write: Promise<Outcome<UserOrder>>): Promise<Outcome<UserOrder>> {
    const outcome = await write;
    // An Abandoned write fails without a notice. Of the other failures, those of a deleted record
    // get a text of their own.
    if (!outcome.ok && !(outcome.error instanceof Abandoned)) {
      this.store.dispatch(errorNotice(isOfDeleted(outcome.error) ? 'order_has_been_deleted' : 'order_not_saved'));
    }
    return outcome;
  }
}
