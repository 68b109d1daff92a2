import { ChangeDetectionStrategy, Component, computed, inject, input, output, signal } from '@angular/core';
import { TaskOrders } from '@marlo/core/components/tasks/task-orders';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { openOrderDetails } from '../../../orders/full-order-details-modal/open-order-details';
import { OrderLinesComponent } from '../../../orders/order-lines/order-lines.component';
import { MarloModalService } from '../../../services/marlo-modal.service';

/** An order with more lines is folded. */
const MAX_ORDER_DETAILS = 3;

/** The order that a task is about. */
@Component({
  selector: 'task-orders-card',
  imports: [OrderLinesComponent, TranslationRootModule],
  templateUrl: './task-orders-card.component.html',
  styleUrl: './task-orders-card.component.scss',
  host: { '(click)': 'onTap($event)' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TaskOrdersCardComponent {
  private readonly modalService = inject(MarloModalService);

  readonly orders = input.required<TaskOrders>();
  readonly openProfile = output<void>();

  protected readonly partnerOrder = computed(() => this.orders().partnerOrder());
  protected readonly lines = computed(() => this.partnerOrder()?.partnerproductorders ?? []);
  protected readonly numRemainingPartnerProducts = computed(() => Math.max(0, this.lines().length - MAX_ORDER_DETAILS));
  protected readonly visibleOrders = signal(MAX_ORDER_DETAILS);
  protected readonly isExpanded = computed(() => this.visibleOrders() > MAX_ORDER_DETAILS);

  toggleVisibleOrders(event: Event, partnerOrderLength: number): void {
    event.stopPropagation();
    this.visibleOrders.set(this.isExpanded() ? MAX_ORDER_DETAILS : partnerOrderLength);
  }

  openOrderDetailsModal(event: Event): void {
    event.stopPropagation();
    void openOrderDetails(this.modalService, { order: this.partnerOrder() });
  }

  protected onTap(event: Event): void {
    if (this.numRemainingPartnerProducts()) {
      this.toggleVisibleOrders(event, this.lines().length);
    } else {
      this.openProfile.emit();
    }
  }
}
