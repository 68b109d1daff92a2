import { Directive, input } from '@angular/core';
import { Contact } from '../../classes/contacts/contact';
import { Task } from '../../classes/tasks/task';
import { taskIcon } from '../contacts/history/history-kinds';

/** A customer's tasks, to be read only. */
@Directive()
export abstract class CustomerTaskListBaseComponent {
  readonly contact = input<Contact>();
  readonly tasks = input<readonly Task[] | null>();
  /** Markup, above the rows. */
  readonly message = input<string>();
  /** Markup, under the panel. */
  readonly subHeadline = input<string>();

  getIcon(task: Task): string {
    return taskIcon(task);
  }
}
