import { Directive, input } from '@angular/core';
import { Task } from '../../classes/tasks/task';

/** The end of an assignment: the tasks that the back end has made for it. */
@Directive()
export abstract class AssignOrderDisplayTasksModalBaseComponent {
  readonly contactName = input.required<string>();
  readonly tasks = input.required<readonly Task[]>();
}
