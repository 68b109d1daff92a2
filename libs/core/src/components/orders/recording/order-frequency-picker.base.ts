/*
 * Offers the values of OrderFrequencyType, each with a translation key, and reports the choice in
 * two ways: by the two-way selected model and by an output.
 */
import { Directive, model, output } from '@angular/core';
import { OrderFrequencyType } from '../../../constants/orders/order-frequency-types';

@Directive()
export abstract class OrderFrequencyPickerBaseComponent {
  readonly selected = model<OrderFrequencyType>();
  /** Also at a tap on the one that is marked. */
  readonly frequencyModelChange = output<OrderFrequencyType>();

  protected readonly frequencies = Object.values(OrderFrequencyType);
  protected readonly labelOf = (frequency: OrderFrequencyType) => `order_frequency.${frequency}`;

  selectFrequencyType(frequency: OrderFrequencyType): void {
    // Set before the output is emitted, so a listener that reads selected finds the new value.
    this.selected.set(frequency);
    this.frequencyModelChange.emit(frequency);
  }
}
