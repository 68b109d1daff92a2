import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { InventoryProducts } from '@marlo/core/classes/orders/assign-order';
import { TapticClickDirective } from '@marlo/core/directives/taptic-click.directive';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ProductPictureComponent } from '../product-picture/product-picture.component';

/** In pixels, as in the row's style. */
export const ROW_HEIGHT = 88;

/** A product that can be picked in a list. Its content stands below the name. */
@Component({
  selector: 'product-row',
  imports: [ProductPictureComponent, TapticClickDirective, TranslationRootModule],
  template: `
    <button
      tapticClick
      type="button"
      class="list-row"
      [class.component--faded]="isFaded()"
      [class.list-row--selected]="isPicked()"
      [class.component__selected]="isPicked()"
      [attr.aria-pressed]="isPicked()"
      (click)="pick.emit()"
    >
      <product-picture [product]="product()" />
      <span class="list-row__text">
        <span class="list-row__title">{{
          product()?.partner_product?.name ?? ('stock.former_product' | transloco)
        }}</span>
        <span class="list-row__sub"><ng-content /></span>
      </span>
      <i class="icon-tick component__tick" aria-hidden="true"></i>
    </button>
  `,
  styleUrl: './product-row.component.scss',
  host: { style: 'display: block' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProductRowComponent {
  /** None for a product that has left the stock. */
  readonly product = input<InventoryProducts>();
  readonly isPicked = input(false);
  /** There is none left to give. */
  readonly isFaded = input(false);

  readonly pick = output<void>();
}
