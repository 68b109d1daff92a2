import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { OrderDetailsBaseComponent } from '@marlo/core/components/orders/details/order-details.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { formatDay } from '@marlo/core/utils/dates';
import { MarloModalService } from '../../services/marlo-modal.service';
import { openOrderDetails } from '../full-order-details-modal/open-order-details';
import { OrderLinesComponent } from '../order-lines/order-lines.component';
import { OrderTotalsComponent } from '../order-totals/order-totals.component';

@Component({
  selector: 'order-details',
  imports: [OrderLinesComponent, OrderTotalsComponent, TranslationRootModule],
  template: `
    @if (showOrderDate()) {
      <p class="date">{{ orderDateTitle() }} {{ orderDate() }}</p>
    }
    <order-lines
      [order]="order()"
      [hideLineItemPrice]="isCartPreview()"
      [isRefunded]="isRefunded()"
      [isTaxInclusiveMarket]="isTaxInclusiveMarket()"
    />
    <order-totals [totals]="orderTotals()" />
    @if (showPartnerOrderMoreDetails()) {
      <button type="button" (click)="openOrderDetailsModal($event)">{{ 'more_details' | transloco }}</button>
    }
  `,
  styleUrl: './order-details.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OrderDetailsComponent extends OrderDetailsBaseComponent {
  private readonly modalService = inject(MarloModalService);

  protected readonly orderDate = computed(() => formatDay(this.order().order_date, 'MMMM D, YYYY'));

  openOrderDetailsModal(event: Event): void {
    event.stopPropagation();
    void openOrderDetails(this.modalService, { order: this.order() });
  }
}
