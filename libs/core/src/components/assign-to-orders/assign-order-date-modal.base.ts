import { Directive, computed, input, signal } from '@angular/core';
import { AssignOrder } from '../../classes/orders/assign-order';
import { formatDay } from '../../utils/dates';

/** The day on which the customer ordered: today at the latest. */
@Directive()
export abstract class AssignOrderDateModalBaseComponent {
  readonly contactName = input.required<string>();
  readonly assignOrder = input.required<AssignOrder>();

  private readonly today = new Date();
  private readonly orderDate = signal<Date | undefined>(undefined);

  readonly dateCutoff = { year: this.today.getFullYear(), month: this.today.getMonth() + 1, day: this.today.getDate() };
  readonly displayDatePicker = signal(false);
  readonly orderDateDisplay = computed(() => formatDay(this.orderDate(), 'M/D/YYYY'));
  readonly orderDateISOBackend = computed(() => this.orderDate()?.toISOString());
  readonly isDisabled = computed(() => !this.orderDate());

  protected readonly datedOrder = computed(
    () => new AssignOrder({ ...this.assignOrder(), order_date: this.orderDateISOBackend() }),
  );

  onInputClick(): void {
    this.displayDatePicker.update(isShown => !isShown);
  }

  datePickerSelect(date: Date): void {
    this.orderDate.set(date);
    this.displayDatePicker.set(false);
  }
}
