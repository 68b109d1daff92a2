import { ChangeDetectionStrategy, Component } from '@angular/core';
import { AssignedOrderBaseComponent } from '@marlo/core/components/assign-to-orders/assigned-order.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ProductRowComponent } from '../product-row/product-row.component';

@Component({
  selector: 'assigned-order',
  imports: [ProductRowComponent, TranslationRootModule],
  template: `
    @let group = inventoryContactInfo();
    <product-row
      data-tour="product-item"
      [attr.id]="group.inventoryProduct && 'pli-' + group.inventoryProduct.id"
      [product]="group.inventoryProduct"
      [isPicked]="currentProduct()"
      (pick)="selectProductHandler(group)"
    >
      <span>{{ 'stock.assigned_count' | transloco: { count: group.totalAssignedCount } }}</span>
    </product-row>
  `,
  host: { style: 'display: block' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AssignedOrderComponent extends AssignedOrderBaseComponent {}
