import { ChangeDetectionStrategy, Component, computed, inject, input, output } from '@angular/core';
import { InventoryProducts } from '@marlo/core/classes/orders/assign-order';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { CustomCurrencyPipe } from '@marlo/core/pipes/custom-currency.pipe';
import { InventoryProductsFacade } from '@marlo/core/store/facades/inventory-products.facade';
import { follow } from '@marlo/core/utils/follow';
import { ProductRowComponent } from '../product-row/product-row.component';

/** One product of the user's stock. */
@Component({
  selector: 'product',
  imports: [CustomCurrencyPipe, ProductRowComponent, TranslationRootModule],
  template: `
    <product-row
      [product]="product()"
      [isFaded]="isSoldOut()"
      [isPicked]="currentProduct() || (multiSelect() && !!selected$())"
      (pick)="productClickHandler(product())"
    >
      <span>{{ 'unit_price' | transloco }}: {{ product().unit_price | currency }}</span>
      @if (isSoldOut()) {
        <strong>{{ 'stock.sold_out' | transloco }}</strong>
      } @else {
        <span>{{ 'remaining' | transloco }} {{ product().remaining_quantity }}</span>
      }
    </product-row>
  `,
  host: { style: 'display: block' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProductComponent {
  private readonly inventoryFacade = inject(InventoryProductsFacade);

  readonly product = input.required<InventoryProducts>();
  /** This row is the single choice. */
  readonly currentProduct = input(false);
  readonly multiSelect = input(false);

  readonly selectProduct = output<InventoryProducts>();

  protected readonly isSoldOut = computed(() => !(this.product().remaining_quantity > 0));
  protected readonly selected$ = follow(
    () => this.product().id,
    id => this.inventoryFacade.isInventoryProductSelected$(id),
  );

  productClickHandler(product: InventoryProducts): void {
    if (this.multiSelect()) {
      this.inventoryFacade.toggleSelectedInventoryProduct(product.id);
    } else {
      this.inventoryFacade.clearSelectedInventoryProducts();
      this.selectProduct.emit(product);
    }
  }
}
