/*
 * Prints as text what describeFigures makes of the bound order, and does so anew when the input
 * changes. A null or unbound order is passed on without a check here.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { PartnerOrder } from '../../classes/orders/partner-order';
import { describeFigures } from './business-figures';

/** What an order counts for in the firm's own figures. */
@Component({
  selector: 'partner-order-partner-data',
  template: `{{ title() }}`,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PartnerOrderPartnerDataComponent {
  readonly partnerOrder = input<PartnerOrder | null>();
  protected readonly title = computed(() => describeFigures(this.partnerOrder()));
}
