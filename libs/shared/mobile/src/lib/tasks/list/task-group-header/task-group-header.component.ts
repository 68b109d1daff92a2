import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { TapticClickDirective } from '@marlo/core/directives/taptic-click.directive';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';

/** Above a list of tasks: how many there are, what they are (placed inside), and the way back. */
@Component({
  selector: 'task-group-header',
  imports: [TapticClickDirective, TranslationRootModule],
  template: `
    <button tapticClick type="button" class="component" (click)="back.emit()">
      <i class="icon-chevron-left" role="img" [attr.aria-label]="'back' | transloco"></i>
      <span class="component__count">{{ count() }}</span>
      <span class="component__label"><ng-content /></span>
    </button>
  `,
  styleUrl: './task-group-header.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TaskGroupHeaderComponent {
  readonly count = input<number>();
  readonly back = output<void>();
}
