import { ChangeDetectionStrategy, Component } from '@angular/core';
import { AssignedOrderBaseComponent } from '@marlo/core/components/assign-to-orders/assigned-order.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { CustomCurrencyPipe } from '@marlo/core/pipes/custom-currency.pipe';
import { ProductRowComponent } from '../product-row/product-row.component';

@Component({
  selector: 'assigned-order',
  imports: [CustomCurrencyPipe, ProductRowComponent, TranslationRootModule],
  template: `
    @let group = inventoryContactInfo();
    <product-row
      data-tour="product-item"
      [attr.id]="group.inventoryProduct && 'pli-' + group.inventoryProduct.id"
      [product]="group.inventoryProduct"
      [isPicked]="currentProduct()"
      (pick)="selectProductHandler(group)"
    >
      @if (group.inventoryProduct; as product) {
        <span>{{ 'unit_price' | transloco }} {{ product.unit_price | currency }}</span>
      }
      <span>{{ 'total' | transloco }} {{ group.totalAssignedCount }}</span>
    </product-row>
  `,
  host: { style: 'display: block' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AssignedOrderComponent extends AssignedOrderBaseComponent {}
