import { Directive, computed, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { filter, map, switchMap } from 'rxjs';
import { Contact } from '../../classes/contacts/contact';
import { Task } from '../../classes/tasks/task';
import { UserOrder } from '../../classes/orders/user-order';
import { UserOrdersFacade } from '../../store/facades/user-orders.facade';

/** Follows the tasks of an order that the user has just recorded. */
@Directive()
export abstract class CustomerTaskListModalBaseComponent {
  private readonly userOrdersFacade = inject(UserOrdersFacade);

  readonly contact = input<Contact>();
  readonly userOrder = input.required<UserOrder>();
  /** Shown until the store has tasks for the order. */
  readonly tasks = input<readonly Task[]>([]);

  private readonly storedTasks = toSignal(
    toObservable(this.userOrder).pipe(
      switchMap(({ id }) => this.userOrdersFacade.tasksForUserOrderId$(id)),
      filter(tasks => tasks.length > 0),
      map(tasks => tasks.filter(task => !task.skipped)),
    ),
  );

  readonly shownTasks = computed(() => this.storedTasks() ?? this.tasks());
}
