import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';

/** A dot for each step of a short road. */
@Component({
  selector: 'progress-dots',
  imports: [TranslationRootModule],
  template: `
    @if (count()) {
      <div role="img" [attr.aria-label]="'onboarding.step_of' | transloco: { step: current() + 1, count: count() }">
        @for (dot of dots(); track dot) {
          <span [class.current]="dot === current()" [class.passed]="dot < current()"></span>
        }
      </div>
    }
  `,
  styleUrl: './progress-dots.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProgressDotsComponent {
  readonly count = input.required<number>();
  /** Counted from 0. */
  readonly current = input.required<number>();

  protected readonly dots = computed(() => Array.from({ length: this.count() }, (_, index) => index));
}
