import { Directive, input } from '@angular/core';
import { Contact } from '../../../classes/contacts/contact';
import { Task } from '../../../classes/tasks/task';

@Directive()
export abstract class BulkCompleteTasksSuccessModalBaseComponent {
  readonly contacts = input<readonly Contact[]>([]);
  /** The completed tasks. */
  readonly tasks = input<readonly Task[]>([]);
}
