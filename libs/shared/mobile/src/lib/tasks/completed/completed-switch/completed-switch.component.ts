import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { TabTasks } from '@marlo/core/components/tasks/task-tabs.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';

/** Leads from a tab's open tasks to its completed ones and back, and counts those that it leads to. */
@Component({
  selector: 'completed-switch',
  imports: [TranslationRootModule],
  template: `
    <button type="button" [disabled]="!showsCompleted() && !data().completedTasks.length" (click)="toggled.emit()">
      @let count = (showsCompleted() ? data().tasks : data().completedTasks).length;
      {{ (showsCompleted() ? 'count_uncompleted' : 'count_completed') | transloco: { count } }}
    </button>
  `,
  styles: `
    @use 'mixins';

    button {
      @include mixins.bare-button;
      @include mixins.pressable;

      min-height: var(--touch-target);
      margin-inline: calc(var(--space-2) * -1);
      padding-inline: var(--space-2);
      border-radius: var(--border-radius-full);
      color: var(--link);
      font-weight: var(--font-weight-medium);

      &:disabled {
        color: var(--text-secondary);
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CompletedSwitchComponent {
  readonly data = input.required<TabTasks>();
  readonly showsCompleted = input(false);
  readonly toggled = output<void>();
}
