import { DestroyRef, EventEmitter, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Contact } from '../../../classes/contacts/contact';
import { UserOrder } from '../../../classes/orders/user-order';

/** The orders that were recorded from a list of customers. Create it where `inject` works. */
export class AddedOrders {
  private readonly destroyRef = inject(DestroyRef);
  private readonly orders = signal<Partial<Record<string, UserOrder>>>({});

  readonly byContactId = this.orders.asReadonly();

  /** What is reported here counts as the order of that contact. */
  listenFor({ id }: Contact): EventEmitter<UserOrder> {
    const userOrderAdded = new EventEmitter<UserOrder>();
    userOrderAdded
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe(order => this.orders.update(orders => ({ ...orders, [id]: order })));
    return userOrderAdded;
  }
}
