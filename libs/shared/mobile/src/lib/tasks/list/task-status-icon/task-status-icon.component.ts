import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { Task } from '@marlo/core/classes/tasks/task';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';

const LOOKS = new Map([
  ['delayed', { icon: 'icon-snoozed', colour: 'var(--error)', label: 'task.status.delayed' }],
  ['messaged', { icon: 'icon-messaged', colour: 'var(--error)', label: 'task.status.messaged' }],
  ['ordering', { icon: 'icon-ordered', colour: 'var(--success)', label: 'task.status.ordering' }],
]);

/** How things stand with an upcoming order. */
@Component({
  selector: 'task-status-icon',
  imports: [TranslationRootModule],
  template: `
    @if (task().status) {
      <span class="component" [style.color]="look()?.colour">
        @if (look(); as look) {
          <i role="img" [class]="look.icon" [attr.aria-label]="look.label | transloco"></i>
        }
      </span>
    }
  `,
  styleUrl: './task-status-icon.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TaskStatusIconComponent {
  readonly task = input.required<Task>();

  protected readonly look = computed(() => LOOKS.get(this.task().status ?? ''));
}
