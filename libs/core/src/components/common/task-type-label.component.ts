/*
 * Builds the title of a task type from the type, the user's firm and the plural flag, then
 * capitalises it unless the type is an exception. The title is computed from signals, so it
 * follows the user and the inputs.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { filter } from 'rxjs';
import { MarloUser } from '../../classes/user/marlo-user';
import { TaskLabel } from '../../classes/tasks/task-label';
import { TaskType } from '../../constants/task-types';
import { languageArrivals } from '../../services/locale/message-transpiler';
import { withCapitals } from '../../utils/capitalize';
import { UserFacade } from '../../store/facades/user.facade';

/** Kinds whose title keeps its own capitals. */
export const TITLE_CAPITALIZATION_EXCEPTIONS: readonly TaskType[] = [TaskType.PCUpgrade];

/** The title of a task kind, as the user's firm calls it. */
@Component({
  selector: 'task-type-label',
  template: `<p class="meta">{{ title() }}</p>`,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TaskTypeLabelComponent {
  readonly taskType = input.required<TaskType>();
  readonly plural = input(false);

  /**
   * Undefined until a user is known, and the title is then built without a firm. A later empty
   * value is filtered out, so the last user stays.
   */
  private readonly marloUser = toSignal(inject(UserFacade).marloUser$.pipe(filter(user => !!user)));

  protected readonly title = computed(() => {
    // Called for the signals it may read, which then cause the title to be built again.
    languageArrivals();
    return this.updateTaskTitle(this.marloUser(), this.taskType(), this.plural());
  });

  updateTaskTitle(user: MarloUser | undefined, taskType: TaskType, plural: boolean): string {
    return this.getFormattedTitle(TaskLabel.getTaskActivityTitle(taskType, user?.partner_mlm, plural), taskType);
  }

  /**
   * A PCUpgrade title is returned exactly as it came; other titles go through withCapitals.
   */
  getFormattedTitle(title: string, taskType: TaskType): string {
    return this.getExceptions().includes(taskType) ? title : withCapitals(title);
  }

  getExceptions(): readonly TaskType[] {
    return TITLE_CAPITALIZATION_EXCEPTIONS;
  }
}
