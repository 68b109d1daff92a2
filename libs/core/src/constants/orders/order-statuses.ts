/** The back office's words for an order's status, compared without case and outer blanks. */
export enum OrderStatusNames {
  /**
   * The values have to stay in lower case, since they are compared without regard to case.
   */
  Failed = 'failed',
  Pending = 'pending',
  Submitted = 'submitted',
  Completed = 'completed',
  Cancelled = 'cancelled',
  Returned = 'returned',
  Shipped = 'shipped',
  /**
   * The value has a blank where the translation key has an underscore, so the key cannot be had by
   * simply appending the status.
   */
  PartiallyShipped = 'partially shipped',
  /**
   * Begins like "pending" but is a status of its own with a warning look, so the whole text has to
   * be compared and not just its start.
   */
  PendingPayment = 'pending payment',
  CancelledForNonPayment = 'cancelled for non payment',
}

export interface OrderStatus {
  name: OrderStatusNames;
  translationKey: string;
  /** The look of the status label; none for a neutral one. */
  classModifier?: 'error' | 'success' | 'warning';
}

/**
 * Holds one entry for each name. The array type does not enforce this, so a new member of
 * OrderStatusNames needs its entry added by hand. Only Pending goes without a classModifier.
 */
export const OrderStatuses: readonly OrderStatus[] = [
  { name: OrderStatusNames.Failed, translationKey: 'order.status.failed', classModifier: 'error' },
  { name: OrderStatusNames.Pending, translationKey: 'order.status.pending' },
  { name: OrderStatusNames.Submitted, translationKey: 'order.status.submitted', classModifier: 'success' },
  { name: OrderStatusNames.Completed, translationKey: 'order.status.completed', classModifier: 'success' },
  { name: OrderStatusNames.Cancelled, translationKey: 'order.status.cancelled', classModifier: 'error' },
  { name: OrderStatusNames.Returned, translationKey: 'order.status.returned', classModifier: 'error' },
  { name: OrderStatusNames.Shipped, translationKey: 'order.status.shipped', classModifier: 'success' },
  {
    name: OrderStatusNames.PartiallyShipped,
    translationKey: 'order.status.partially_shipped',
    classModifier: 'warning',
  },
  { name: OrderStatusNames.PendingPayment, translationKey: 'order.status.pending_payment', classModifier: 'warning' },
  {
    name: OrderStatusNames.CancelledForNonPayment,
    translationKey: 'order.status.cancelled_for_non_payment',
    classModifier: 'error',
  },
];
