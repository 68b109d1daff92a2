/*
 * Turns one order into the values that a full view of it shows: type, status, addresses, contact
 * name, totals and tracking link. Apart from the injected services and plain inputs, the fields
 * are computed signals that start from the order, the contact or the firm, so they follow when the
 * host binds another. The order and the sums come from OrderTotalsBase, for which the mlm input
 * here fills the abstract signal.
 */
import { Directive, computed, inject, input } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { Contact } from '../../../classes/contacts/contact';
import { MarloCountry } from '../../../classes/marlo-country';
import { TaskLabel } from '../../../classes/tasks/task-label';
import { MLM } from '../../../constants/firms/mlm';
import { OrderStatusNames } from '../../../constants/orders/order-statuses';
import { OrderTypeNames } from '../../../constants/orders/order-types';
import { ContactService } from '../../../services/contacts/contact.service';
import { OrderTotalsBase } from './order-totals.base';

/** All that is known about a back-office order. */
@Directive()
export abstract class FullOrderDetailsBase extends OrderTotalsBase {
  protected readonly contactService = inject(ContactService);
  protected readonly transloco = inject(TranslocoService);

  readonly contact = input<Contact>();
  readonly mlm = input<MLM | null>();
  readonly showTrackingLink = input(true);
  readonly showShippingInfo = input(true);
  readonly showBillingInfo = input(true);
  readonly showContactInfo = input(true);

  readonly orderType = computed(() => this.order().orderTypeDetails);
  /**
   * An autoship order gets a title that depends on the firm, so its own translation key is not
   * used. An order without type details gives undefined.
   */
  readonly orderTypeTranslated = computed(() => {
    const type = this.orderType();
    if (type?.name === OrderTypeNames.Autoship) {
      return TaskLabel.getUpcomingOrderTitle(this.mlm()?.id);
    }
    return type ? this.transloco.translate(type.translationKey) : undefined;
  });
  readonly orderStatus = computed(() => this.order().orderStatusDetails);
  readonly isRefunded = computed(() => this.orderStatus()?.name === OrderStatusNames.Returned);
  readonly shippingInfo = computed(() => this.order().orderShippingInfo);
  readonly billingInfo = computed(() => this.order().orderBillingInfo);
  readonly contactName = computed(() => this.contactService.displayFullName(this.contact()));
  readonly orderTotals = this.allTotals;

  /** The order's own, else that of the firm's carrier in the customer's country. */
  readonly trackingLink = computed(() => {
    const contact = this.contact();
    const { tracking_number, tracking_url } = this.order();
    // Both are required even if the order has a tracking_url of its own: an order with a url but
    // no tracking number still gives an empty string.
    if (!contact || !tracking_number) {
      return '';
    }
    const country = new MarloCountry({ name: contact.country });
    // The carrier's address is worked out only when the order brings no url, or an empty one.
    return tracking_url || this.ordersService.getTrackingURL(tracking_number, this.mlm(), country);
  });
}
