import { ChangeDetectionStrategy, Component } from '@angular/core';
import { LearningProgressChartBaseComponent } from '@marlo/core/components/onboarding/learning-progress-chart.base';
import { learningColourClass } from '@marlo/core/components/onboarding/learning-task.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';

const BUBBLE_LETTERS = 20;

/** A winding path from the start to the finish, with a mark for each task and a bubble for each milestone. */
@Component({
  selector: 'learning-progress-chart',
  imports: [TranslationRootModule],
  templateUrl: './learning-progress-chart.component.html',
  styleUrl: './learning-progress-chart.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LearningProgressChartComponent extends LearningProgressChartBaseComponent {
  protected readonly colourClass = learningColourClass;

  protected shorten(title: string | null): string {
    const letters = [...(title ?? '')];
    return letters.slice(0, BUBBLE_LETTERS).join('') + (letters.length > BUBBLE_LETTERS ? '...' : '');
  }
}
