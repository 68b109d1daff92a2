import { Directive, input, output } from '@angular/core';
import { Contact } from '../../../classes/contacts/contact';
import { OrderFrequencyType } from '../../../constants/orders/order-frequency-types';

/** Asks for an order's date and rhythm. The host keeps the answers. */
@Directive()
export abstract class AddOrderFormBaseComponent {
  readonly contact = input<Contact>();
  readonly orderDate = input<Date>();
  readonly orderFrequency = input<OrderFrequencyType>();
  readonly orderDateChange = output<Date | undefined>();
  readonly orderFrequencyChange = output<OrderFrequencyType | undefined>();

  /** The example in the empty date field. */
  readonly dateModel = new Date();
}
