/*
 * Shows order details in unusual states, inline and in modals. One raw order is the base for a
 * subscription and a returned order, which the template and the chips share. The last chip depends
 * on the store: it appears when a task with an order and the contact of that task are both there,
 * and passes the pair to the completion modal.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { PartnerOrder } from '@marlo/core/classes/orders/partner-order';
import { selectAllContacts } from '@marlo/core/store/selectors/contacts.selectors';
import { selectAllTasks } from '@marlo/core/store/selectors/tasks.selectors';
import { openOrderDetails } from '@marlo/shared/orders/full-order-details-modal/open-order-details';
import { CompleteOrderModalComponent } from '@marlo/shared/orders/marlo-complete-order-modal/marlo-complete-order-modal.component';
import { OrderDetailsComponent } from '@marlo/shared/orders/order-details/order-details.component';
import { MarloModalService } from '@marlo/shared/services/marlo-modal.service';
import { Store } from '@ngrx/store';

/**
 * The instalments add up to the total: 2 × 67.25 = 134.5. The second product name mixes markup, an
 * apostrophe, Japanese characters and a 48-letter word, to show that names appear as plain text
 * and wrap.
 */
const ORDER = {
  order_number: '410077',
  order_date: '2026-03-09',
  total: 134.5,
  total_currency: 'EUR',
  total_shipping: 5,
  partner_data: { number_of_instalments: 2, price_per_instalment: 67.25 },
  partnerproductorders: [
    { name: 'Night cream', quantity: 2, total: 100, total_currency: 'EUR' },
    { name: `<b>O'Neil</b> 山田 ${'long'.repeat(12)}`, quantity: 1, total: 25, total_currency: 'EUR' },
  ],
};

@Component({
  selector: 'kit-orders',
  imports: [OrderDetailsComponent],
  template: `
    <section id="orders">
      <h2>Orders that no screen opens like this</h2>
      <div class="chips">
        <button type="button" class="chip" id="no-order" (click)="show()">No order</button>
        <button type="button" class="chip" id="no-contact" (click)="show(returned)">Unknown customer</button>
        <button type="button" class="chip" id="anonymous" (click)="show(returned, stranger)">From a report</button>
        @if (completion()) {
          <button type="button" class="chip" id="complete" (click)="complete()">Note on an order's task</button>
        }
      </div>
      <h2>A subscription, with its date</h2>
      <order-details showOrderDate [order]="subscription" />
      <h2>Returned</h2>
      <order-details isRefunded [order]="returned" />
      <h2>The preview of a cart</h2>
      <order-details isCartPreview [order]="subscription" />
    </section>
  `,
  styles: `
    @use 'chip';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class OrdersSection {
  private readonly modalService = inject(MarloModalService);
  private readonly tasks = inject(Store).selectSignal(selectAllTasks);
  private readonly contacts = inject(Store).selectSignal(selectAllContacts);

  /**
   * The spread is shallow, so both orders are built from the same nested partner data and product
   * list.
   */
  protected readonly subscription = new PartnerOrder({ ...ORDER, is_autoship: true });
  /**
   * Keys after the spread add to the base, so number, date and totals match the subscription's.
   */
  protected readonly returned = new PartnerOrder({
    ...ORDER,
    status: 'returned',
    tracking_number: 'JD014600003828',
    tracking_url: 'https://carrier.example/JD014600003828',
  });
  /**
   * Made up on the spot and without an id, so it stands for a customer who is known by name alone.
   * The surname runs to 65 letters.
   */
  protected readonly stranger = new Contact({ first_name: "<b>O'Neil</b> 山田", last_name: 'Wolfeschlegel'.repeat(5) });
  protected readonly completion = computed(() => {
    // Takes the first task that carries either kind of order id. The test is for truth, so an
    // empty id does not count.
    const task = this.tasks().find(({ partner_order_id, user_order_id }) => partner_order_id || user_order_id);
    // Without a task this looks for an undefined id; the check below rejects the pair whatever
    // this search returns.
    const contact = this.contacts().find(({ id }) => id === task?.contact_id);
    // Undefined unless both were found, which also hides the chip in the template.
    return task && contact && { task, contact };
  });

  /**
   * Both arguments may be missing, and the three chips use that: no order, an order without a
   * contact, and an order with one. Personal details are hidden in each case.
   */
  protected show(order?: PartnerOrder, contact?: Contact): void {
    void openOrderDetails(this.modalService, { order, contact, hidePersonalInfo: true });
  }

  protected complete(): void {
    // The assertion holds because the chip that calls this is rendered only while the pair exists.
    // The modal service takes a loader that returns a promise, hence the async function around a
    // class that is already imported.
    void this.modalService.open(async () => CompleteOrderModalComponent, this.completion()!);
  }
}
