import { ChangeDetectionStrategy, Component, booleanAttribute, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { PartnerOrder } from '@marlo/core/classes/orders/partner-order';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { OrderDetailsItemComponent } from '../order-details-item/order-details-item.component';

/** The lines of a back-office order under their column heads. */
@Component({
  selector: 'order-lines',
  imports: [OrderDetailsItemComponent, TranslationRootModule],
  template: `
    <div class="head" role="row">
      <span class="product" role="columnheader">{{ 'product' | transloco }}</span>
      @if (hasBV()) {
        <span class="figure bv" role="columnheader">{{ 'bv' | transloco }}</span>
      }
      <span class="figure" role="columnheader">{{ 'qty' | transloco }}</span>
      @if (!hideLineItemPrice() && !mlm()?.skipItemizedPricing) {
        <span class="figure amount" role="columnheader">{{ 'amount' | transloco }}</span>
      }
    </div>
    @for (line of lines(); track $index) {
      <order-details-item
        [partnerOrder]="order()"
        [partnerProductOrder]="line"
        [hideLineItemPrice]="hideLineItemPrice()"
        [isRefunded]="isRefunded()"
        [isTaxInclusiveMarket]="isTaxInclusiveMarket()"
        [showFourColumns]="hasBV()"
      />
    }
  `,
  styles: `
    @use '../order-columns';

    :host {
      @include order-columns.table;
    }

    .head {
      @include order-columns.row;

      padding-bottom: var(--space-1);
      border-bottom: 1px solid var(--divider);
      color: var(--text-secondary);
      font-size: var(--font-size-xs);
      font-weight: var(--font-weight-medium);
    }
  `,
  host: { role: 'table' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OrderLinesComponent {
  readonly order = input.required<PartnerOrder>();
  /** Shows the first so many. */
  readonly limit = input<number>();
  readonly hideLineItemPrice = input(false, { transform: booleanAttribute });
  readonly isRefunded = input(false, { transform: booleanAttribute });
  readonly isTaxInclusiveMarket = input(false, { transform: booleanAttribute });

  protected readonly mlm = toSignal(inject(UserFacade).marloUserMLM$);
  protected readonly lines = computed(() => this.order().partnerproductorders?.slice(0, this.limit()) ?? []);
  protected readonly hasBV = computed(() => !!this.order().partner_data?.partner?.['bv']);
}
