import { ChangeDetectionStrategy, Component, booleanAttribute, input } from '@angular/core';
import { MarkupDirective } from '@marlo/core/directives/markup.directive';
import { TapticClickDirective } from '@marlo/core/directives/taptic-click.directive';

/** One action of a sheet. Its `click` is the native event: an output of that name would run handlers twice. */
@Component({
  selector: 'action-sheet-button',
  imports: [MarkupDirective, TapticClickDirective],
  template: `
    <button
      tapticClick
      type="button"
      class="component"
      [class.component--warning]="warning()"
      [class.component--danger]="danger()"
      [class.component--disabled]="disabled()"
      [disabled]="disabled()"
      (click)="onButtonClick($event)"
    >
      <i class="component__icon" aria-hidden="true" [class]="icon()"></i>
      <span class="component__texts">
        <span [markup]="text() ?? ''"></span>
        <span class="component__subtext">{{ subtext() }}</span>
      </span>
    </button>
  `,
  styleUrl: './action-sheet-button.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ActionSheetButtonComponent {
  /** Markup. */
  readonly text = input<string | null>();
  readonly subtext = input<string | null>();
  /** A class of the icon font, such as "icon-tick". */
  readonly icon = input<string | null>();
  readonly warning = input(false, { transform: booleanAttribute });
  readonly danger = input(false, { transform: booleanAttribute });
  readonly disabled = input(false, { transform: booleanAttribute });

  onButtonClick(event: Event): void {
    if (this.disabled()) {
      event.stopPropagation();
    }
  }
}
