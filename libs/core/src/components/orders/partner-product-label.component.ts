/*
 * Shows the name of the product with the bound id, as followPartnerProduct delivers it, and stays
 * blank while there is no product.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { followPartnerProduct } from './partner-product';

@Component({
  selector: 'partner-product-label',
  template: `{{ product()?.name }}`,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PartnerProductLabelComponent {
  readonly partnerProductID = input<string | null>();
  protected readonly product = followPartnerProduct(this.partnerProductID);
}
