import { Directive, computed, input } from '@angular/core';
import { Task } from '../../classes/tasks/task';
import { isTaskExpiringDateAssigned } from '../../services/tasks/task-rules';

const COLOURS = 7;

/** Learning tasks take the colours in turn. */
export const learningColourClass = (index: number): string => `color${index % COLOURS}`;

/** One learning task in a list. */
@Directive()
export abstract class LearningTaskBaseComponent {
  readonly task = input.required<Task>();
  readonly taskIndex = input(0);

  protected readonly colourClass = computed(() => learningColourClass(this.taskIndex()));

  isExpiring(): boolean {
    return isTaskExpiringDateAssigned(this.task());
  }
}
