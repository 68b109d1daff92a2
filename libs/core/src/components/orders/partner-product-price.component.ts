/*
 * Looks up the product by its id and hands its price to partner-product-order-price. No currency
 * is passed on, so that component formats the price in its DEFAULT_CURRENCY. While the product is
 * unknown its price is undefined, and nothing is shown.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { followPartnerProduct } from './partner-product';
import { PartnerProductOrderPriceComponent } from './partner-product-order-price.component';

/** A product's price in the catalogue, which is kept in US dollars. */
@Component({
  selector: 'partner-product-price',
  imports: [PartnerProductOrderPriceComponent],
  template: `<partner-product-order-price [price]="product()?.price" />`,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PartnerProductPriceComponent {
  readonly partnerProductID = input<string | null>();
  protected readonly product = followPartnerProduct(this.partnerProductID);
}
