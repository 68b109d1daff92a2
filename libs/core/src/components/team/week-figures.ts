import { Signal, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TrendingUserWeek, WeeklyCount } from '../../classes/reports/trending-user-week';
import { TrendingUsersMetric } from '../../constants/reports/trending-users-metric';
import { UserFacade } from '../../store/facades/user.facade';
import { Figure } from '../../utils/percentage';

export type WeekField = WeeklyCount | 'customer_orders';

/** What the performance screens count of a week, with the text keys; these take a `consultantLabel`. */
export const WEEK_COUNTS: readonly { field: WeekField; title: string }[] = [
  { field: 'customers_added', title: 'new_customers' },
  { field: 'consultant_added', title: 'new_consultants' },
  { field: 'customer_orders', title: 'new_orders' },
  { field: 'tasks_completed', title: 'tasks_completed' },
];

/** A count of the person, or of the team that the metric stands for. */
export function countOf(
  week: TrendingUserWeek | undefined,
  field: WeekField,
  metric = TrendingUsersMetric.PPI,
): number | undefined {
  const counts: Partial<Record<string, Figure>> = { ...week };
  const prefix = metric.replace(/ppi$/, '');
  // the number of orders goes by two names, and amounts may come as text
  const count = counts[prefix + field] ?? counts[prefix + field.replace(/s$/, '')];
  return count === undefined || count === null ? undefined : Number(count);
}

export function averageOrderOf(week: TrendingUserWeek | undefined, metric?: TrendingUsersMetric): number | undefined {
  const orders = countOf(week, 'customer_order', metric);
  return orders ? (countOf(week, 'customer_order_total', metric) ?? 0) / orders : undefined;
}

/** The firm's word for its sellers, in the plural. Call it where `inject` works. */
export function consultantLabel(): Signal<string> {
  const user = toSignal(inject(UserFacade).marloUser$);
  return computed(() => user()?.getConsultantLabel(false, true) ?? '');
}
