/*
 * Formats an amount as money if it is above zero, and otherwise renders an empty text. The unary
 * plus lets numeric strings through: "12.50" is shown, while "0", null and text that is no number
 * stay blank. A missing or empty currency falls back to DEFAULT_CURRENCY.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { DEFAULT_CURRENCY } from '../../classes/orders/partner-order';
import { CustomCurrencyPipe } from '../../pipes/custom-currency.pipe';

/** A price; nothing for what is free. */
@Component({
  selector: 'partner-product-order-price',
  imports: [CustomCurrencyPipe],
  template: `{{ +(price() ?? 0) > 0 ? (price() | currency: currency() || DEFAULT_CURRENCY) : '' }}`,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PartnerProductOrderPriceComponent {
  readonly price = input<number | string | null>();
  readonly currency = input<string | null>();
  protected readonly DEFAULT_CURRENCY = DEFAULT_CURRENCY;
}
