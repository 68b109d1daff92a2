import { ChangeDetectionStrategy, Component, computed } from '@angular/core';
import { ProductItemBaseComponent } from '@marlo/core/components/assign-to-orders/product-item.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { CustomCurrencyPipe } from '@marlo/core/pipes/custom-currency.pipe';
import { LineFieldsComponent } from '../line-fields/line-fields.component';
import { ProductPictureComponent } from '../product-picture/product-picture.component';

@Component({
  selector: 'product-item',
  imports: [CustomCurrencyPipe, LineFieldsComponent, ProductPictureComponent, TranslationRootModule],
  template: `
    @let name = product().partner_product.name;
    <div class="card" role="group" [attr.aria-label]="name">
      <div class="component__product">
        <product-picture [product]="product()" />
        <div class="component__texts">
          <h2>{{ name }}</h2>
          <p>{{ 'unit_price' | transloco }} {{ unitPrice() | currency }}</p>
        </div>
        <button
          type="button"
          [attr.aria-label]="'stock.remove_product' | transloco: { name }"
          (click)="removeSelectedProduct()"
        >
          <i class="icon-cross" aria-hidden="true"></i>
        </button>
      </div>
      <line-fields [form]="form" [most]="most()" />
    </div>
  `,
  styleUrl: './product-item.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProductItemComponent extends ProductItemBaseComponent {
  /** None for a product without a price. */
  protected readonly unitPrice = computed(() =>
    this.product().unit_price ? this.round(this.product().unit_price) : null,
  );
}
