import { DestroyRef, Directive, EventEmitter, computed, inject, input, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Contact } from '../../../classes/contact';
import { UserOrder } from '../../../classes/user-order';

/** Records an order for each of several customers, one after the other. */
@Directive()
export abstract class BulkAddOrderModalBaseComponent {
  private readonly destroyRef = inject(DestroyRef);

  /** A customer may stand here once for each task. */
  readonly contacts = input<readonly Contact[]>([]);

  protected readonly customers = computed(() => [...new Set(this.contacts())]);
  /** By the contact's id. */
  readonly ordersAdded = signal<Partial<Record<string, UserOrder>>>({});

  /** What is reported here counts as the order of that contact. */
  protected listenForOrder({ id }: Contact): EventEmitter<UserOrder> {
    const userOrderAdded = new EventEmitter<UserOrder>();
    userOrderAdded
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe(order => this.ordersAdded.update(orders => ({ ...orders, [id]: order })));
    return userOrderAdded;
  }
}
