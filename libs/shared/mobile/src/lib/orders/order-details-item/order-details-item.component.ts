import { ChangeDetectionStrategy, Component, booleanAttribute, computed, inject, input, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { DEFAULT_CURRENCY, PartnerOrder, PartnerProductOrder } from '@marlo/core/classes/orders/partner-order';
import { Values } from '@marlo/core/classes/record';
import { LazyImageDirective } from '@marlo/core/directives/lazy-image.directive';
import { CustomCurrencyPipe } from '@marlo/core/pipes/custom-currency.pipe';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { TasksQuery } from '@marlo/core/store/queries/tasks.query';
import { follow } from '@marlo/core/utils/follow';
import { formatFigure } from '@marlo/core/utils/numbers';

/** One line of a back-office order: a row of the table that `order-lines` draws. */
@Component({
  selector: 'order-details-item',
  imports: [CustomCurrencyPipe, LazyImageDirective],
  template: `
    <span class="product" role="cell">
      @if (showImage() && picture(); as picture) {
        <img aria-hidden="true" [src]="picture" [alt]="name()" (error)="showImage.set(false)" />
      }
      {{ name() }}
    </span>
    @if (hasFourColumns()) {
      <span class="figure bv" role="cell">{{ formatFigure(bv()) }}</span>
    }
    <span class="figure" role="cell">{{ quantity() }}</span>
    @if (!hideLineItemPrice() && !mlm()?.skipItemizedPricing) {
      <span class="figure amount" role="cell">{{ amount() | currency: currency() }}</span>
    }
  `,
  styleUrl: './order-details-item.component.scss',
  host: { role: 'row', '[class.component--four-columns]': 'hasFourColumns()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OrderDetailsItemComponent {
  private readonly tasksQuery = inject(TasksQuery);

  readonly partnerOrder = input<PartnerOrder>();
  readonly partnerProductOrder = input.required<Values<PartnerProductOrder>>();
  readonly hideLineItemPrice = input(false, { transform: booleanAttribute });
  readonly isRefunded = input(false, { transform: booleanAttribute });
  readonly isTaxInclusiveMarket = input(false, { transform: booleanAttribute });
  readonly showFourColumns = input(false, { transform: booleanAttribute });

  protected readonly mlm = toSignal(inject(UserFacade).marloUserMLM$);
  private readonly partnerProduct$ = follow(
    () => this.partnerProductOrder().partner_product_id,
    id => this.tasksQuery.getPartnerProduct(id),
  );

  protected readonly name = computed(() => this.partnerProductOrder().name || this.partnerProduct$()?.name || '');
  protected readonly picture = computed(() => this.partnerProductOrder().picture || this.partnerProduct$()?.picture);
  protected readonly showImage = signal(true);
  protected readonly formatFigure = formatFigure;
  protected readonly bv = computed(() => this.partnerProductOrder().partner_data?.partner?.['bv']);
  protected readonly hasFourColumns = computed(() => this.showFourColumns() || !!this.bv());
  protected readonly currency = computed(() => this.partnerProductOrder().total_currency || DEFAULT_CURRENCY);

  private readonly itemTotal = computed(() => this.recalculateItemPrice());
  protected readonly amount = computed(() => this.signed(this.itemTotal()));
  protected readonly quantity = computed(() => {
    const { quantity } = this.partnerProductOrder();
    return quantity && this.isRefunded() ? this.signed(Number(quantity)) : quantity;
  });

  private recalculateItemPrice(): number {
    return Number(this.partnerProductOrder().total);
  }

  /** Nothing for what is no number. */
  private signed(value: number): number | undefined {
    if (!Number.isFinite(value)) {
      return undefined;
    }
    return this.isRefunded() ? -Math.abs(value) : value;
  }
}
