/*
 * Turns an id signal into a product signal, which is undefined until the store first answers. Call
 * it where inject works, such as in a field initialiser.
 */
import { Signal, inject } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { switchMap } from 'rxjs';
import { PartnerProduct } from '../../classes/orders/partner-product';
import { TasksQuery } from '../../store/queries/tasks.query';

/** The product of the firm's catalogue that has the id. */
export function followPartnerProduct(id: Signal<string | null | undefined>): Signal<PartnerProduct | undefined> {
  const tasksQuery = inject(TasksQuery);
  // switchMap drops the query for the former id, so a late change to that product can't replace
  // the current one.
  return toSignal(toObservable(id).pipe(switchMap(productId => tasksQuery.getPartnerProduct(productId))));
}
