/*
 * Holds the order and computes its totals from three things: the order, the firm, and whether the
 * market of the order's currency includes tax. Subclasses supply the firm through the abstract mlm
 * signal.
 */
import { Directive, Signal, computed, inject, input } from '@angular/core';
import { PartnerOrder } from '../../../classes/orders/partner-order';
import { MLM } from '../../../constants/firms/mlm';
import { OrdersService } from '../../../services/orders/orders.service';
import { OrdersQuery } from '../../../store/queries/orders.query';
import { follow } from '../../../utils/follow';

/** What the card and the full view of a back-office order share. */
@Directive()
export abstract class OrderTotalsBase {
  private readonly ordersQuery = inject(OrdersQuery);
  protected readonly ordersService = inject(OrdersService);

  readonly order = input.required<PartnerOrder>();
  abstract readonly mlm: Signal<MLM | null | undefined>;

  private readonly includesTax = follow(
    () => this.order().total_currency,
    currency => this.ordersQuery.getIsTaxInclusiveMarket(currency),
  );
  /**
   * Counts as false until the query has answered for the currency.
   */
  readonly isTaxInclusiveMarket = computed(() => !!this.includesTax());
  /**
   * Being lazy, it may name mlm here, although the subclass sets that field only after this class
   * has been constructed.
   */
  protected readonly allTotals = computed(() =>
    this.ordersService.getOrderTotals(this.order(), this.mlm(), this.isTaxInclusiveMarket()),
  );
}
