import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { PartnerProductOrder } from '../../classes/orders/partner-order';
import { describeFigures } from './business-figures';

/** What one line of an order counts for in the firm's own figures. */
@Component({
  selector: 'partner-product-order-partner-data',
  template: `{{ title() }}`,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PartnerProductOrderPartnerDataComponent {
  readonly partnerProductOrder = input<PartnerProductOrder | null>();
  protected readonly title = computed(() => describeFigures(this.partnerProductOrder()));
}
