import { Signal, computed, inject } from '@angular/core';
import { filter, of } from 'rxjs';
import { PartnerOrder } from '../../classes/orders/partner-order';
import { Task } from '../../classes/tasks/task';
import { OrdersQuery } from '../../store/queries/orders.query';
import { TasksQuery } from '../../store/queries/tasks.query';
import { follow } from '../../utils/follow';

/** The order behind a task: the back office's, or one that the user recorded. One that is deleted stays in sight. */
export class TaskOrders {
  private readonly tasksQuery = inject(TasksQuery);
  private readonly ordersQuery = inject(OrdersQuery);

  readonly partnerOrder = follow(
    () => this.task().partner_order_id,
    id => this.tasksQuery.getPartnerOrder(id).pipe(filter(order => !!order)),
  );
  readonly partnerProducts = follow(this.partnerOrder, order =>
    order ? this.tasksQuery.getPartnerProductsForPartnerOrder(order) : of([]),
  );
  readonly isTaxInclusiveMarket = follow(
    () => this.partnerOrder()?.total_currency,
    currency => this.ordersQuery.getIsTaxInclusiveMarket(currency),
  );
  readonly isOrderRefunded = computed(() => isRefund(this.partnerOrder()));
  readonly tagsSet = computed(() => new Set(this.partnerProducts()?.flatMap(product => product?.tags ?? [])));

  readonly userOrder = follow(
    () => this.task().user_order_id,
    id => this.tasksQuery.getUserOrder(id).pipe(filter(order => !!order)),
  );
  private readonly userOrderLines = follow(this.userOrder, order =>
    order ? this.tasksQuery.getUserProductsForUserOrder(order) : of([]),
  );
  readonly userProducts = computed(() => this.userOrderLines()?.filter(product => !!product) ?? []);

  private readonly customer = follow(
    () => (this.userOrder() ?? this.partnerOrder()) && this.task().contact_id,
    id => this.tasksQuery.getContact(id),
  );
  readonly businessCentre = computed(
    () => (this.customer()?.partner_data?.['businessCentre'] as { name?: string } | undefined)?.name,
  );

  /** An order can be recorded without products, or they have been deleted since: then there may be nothing to show. */
  readonly hasOrder = computed(
    () => !!(this.businessCentre() || this.userProducts().length || this.partnerOrder()?.partnerproductorders?.length),
  );

  constructor(private readonly task: Signal<Task>) {}
}

function isRefund(order: PartnerOrder | undefined): boolean {
  return order?.status === 'returned';
}
