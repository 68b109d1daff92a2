import { Directive, computed, input, output } from '@angular/core';
import { Task } from '../../classes/tasks/task';

/** All learning tasks as one path. */
@Directive()
export abstract class LearningProgressChartBaseComponent {
  readonly tasks = input<readonly Task[]>([]);
  /** Translated already. */
  readonly learningName = input('');
  readonly selectTask = output<Task>();

  readonly allTasksCompleted = computed(() => this.tasks().every(({ completed }) => completed));
}
