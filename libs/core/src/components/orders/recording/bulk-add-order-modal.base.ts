import { Directive, computed, input } from '@angular/core';
import { Contact } from '../../../classes/contacts/contact';
import { AddedOrders } from './added-orders';

/** Records an order for each of several customers, one after the other. */
@Directive()
export abstract class BulkAddOrderModalBaseComponent {
  /** A customer may stand here once for each task. */
  readonly contacts = input<readonly Contact[]>([]);

  protected readonly customers = computed(() => [...new Set(this.contacts())]);
  protected readonly addedOrders = new AddedOrders();
  readonly ordersAdded = this.addedOrders.byContactId;
}
