import { Directive, computed, inject, input } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { Contact } from '../../classes/contacts/contact';
import { Task } from '../../classes/tasks/task';
import { TasksService } from '../../services/tasks/tasks.service';
import { TasksFacade } from '../../store/facades/tasks.facade';
import { follow } from '../../utils/follow';
import { Outcome, allOutcomes } from '../../utils/outcome';

const notSkipped = (tasks: readonly Task[] = []) => tasks.filter(task => !task.skipped);

/** Follows a customer's task where the user records the orders: a new order ends the tasks of the one before. */
@Directive()
export abstract class CompleteCustomerCareTaskModalBaseComponent {
  private readonly tasksFacade = inject(TasksFacade);
  private readonly tasksService = inject(TasksService);

  /** The task that was just completed. */
  readonly task = input.required<Task>();
  readonly contact = input.required<Contact>();

  private readonly tasksOfOrder = follow(this.task, task =>
    this.tasksFacade.getTasksForUserOrderID$(task.user_order_id),
  );
  readonly userOrderTasks = computed(() => notSkipped(this.tasksOfOrder()));

  /** Does nothing once the modal has closed. */
  abstract dismissModal(): void;

  /**
   * The new order comes long after this modal has closed, so the tasks are read afresh; a second try takes what the first
   * one has left. What was done stays in the customer's history.
   */
  async skipPreviousOrderTasks(): Promise<Outcome<unknown>> {
    this.dismissModal();
    const tasks = await firstValueFrom(this.tasksFacade.getTasksForUserOrderID$(this.task().user_order_id));
    const open = notSkipped(tasks).filter(task => !task.completed);
    return allOutcomes(open.map(task => this.tasksFacade.updateTask(this.tasksService.skipTask(task))));
  }
}
