import { Contact } from '../../classes/contacts/contact';
import { Task } from '../../classes/tasks/task';
import { PartlyRefused, arrivedOf } from '../rest/bulk-write';

/** Giving many contacts a type has failed, but these tasks for them exist: to send them again would double them. */
export class TasksArrived extends PartlyRefused<Contact> {
  constructor(
    cause: unknown,
    readonly tasks: readonly Task[],
  ) {
    super(cause, arrivedOf<Contact>(cause));
  }
}
