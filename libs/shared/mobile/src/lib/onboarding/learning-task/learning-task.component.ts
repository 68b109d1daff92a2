import { ChangeDetectionStrategy, Component, computed } from '@angular/core';
import { LearningTaskBaseComponent } from '@marlo/core/components/onboarding/learning-task.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { formatDay } from '@marlo/core/utils/dates';

/** The row of a learning task. Its list listens to the native `click` of its tag. */
@Component({
  selector: 'learning-task',
  imports: [TranslationRootModule],
  template: `
    <button type="button" class="list-row">
      <span class="learning-icon" [class]="colourClass()">
        <i aria-hidden="true" [class]="task().icon_override || 'icon-prospect'"></i>
        @if (task().completed) {
          <i class="corner corner--done icon-tick" role="img" [attr.aria-label]="'completed' | transloco"></i>
        } @else if (isExpiring()) {
          <i class="corner icon-expiring" role="img" [attr.aria-label]="'learning.expiring' | transloco"></i>
        }
      </span>
      <span class="title">{{ task().title || 'task' | transloco }}</span>
      <span class="list-row__trailing">{{ day() }}</span>
    </button>
  `,
  styleUrl: './learning-task.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LearningTaskComponent extends LearningTaskBaseComponent {
  protected readonly day = computed(() => formatDay(this.task().dateAssigned));
}
