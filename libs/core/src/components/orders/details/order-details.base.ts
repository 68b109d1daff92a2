import { Directive, booleanAttribute, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TaskLabel } from '../../../classes/tasks/task-label';
import { getOrderTotals } from '../../../services/orders/order-figures';
import { TasksFacade } from '../../../store/facades/tasks.facade';
import { UserFacade } from '../../../store/facades/user.facade';
import { follow } from '../../../utils/follow';
import { OrderTotalsBase } from './order-totals.base';

/** A back-office order in short: its lines and totals. */
@Directive()
export abstract class OrderDetailsBaseComponent extends OrderTotalsBase {
  private readonly tasksFacade = inject(TasksFacade);

  readonly showOrderDate = input(false, { transform: booleanAttribute });
  /** The order is made from a recommended cart. */
  readonly isCartPreview = input(false, { transform: booleanAttribute });
  readonly isRefunded = input(false, { transform: booleanAttribute });

  readonly mlm = toSignal(inject(UserFacade).marloUserMLM$);
  readonly contact = follow(
    () => this.order().contact_id,
    id => this.tasksFacade.getContactById$(id),
  );
  readonly orderDateTitle = computed(() =>
    this.order().is_autoship ? TaskLabel.getUpcomingOrderTitle(this.mlm()?.id) : '',
  );
  /** A cart has no instalments yet. Its lines bear unit prices and do not add up to its total: the rest is no charge. */
  readonly orderTotals = computed(() =>
    this.isCartPreview()
      ? getOrderTotals(this.order(), undefined, false).filter(row => row.translationKey !== 'Additional Charges')
      : this.allTotals(),
  );
  readonly showPartnerOrderMoreDetails = computed(
    () => !!this.order().partnerproductorders?.length && !this.isCartPreview(),
  );
}
