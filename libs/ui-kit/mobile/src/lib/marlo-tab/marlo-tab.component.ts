/*
 * Draws a tab as a button and reports taps on it; a tap does not make it active.
 */
import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';

/** One tab of a bar. */
@Component({
  selector: 'marlo-tab',
  template: `
    <button
      type="button"
      role="tab"
      class="component"
      [class.active]="active()"
      [attr.aria-selected]="active()"
      (click)="onClick.emit()"
    >
      {{ title() }}
    </button>
  `,
  styleUrl: './marlo-tab.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MarloTabComponent {
  readonly title = input<string>();
  /**
   * Set by the owner. When false, the attribute is still written as "false", so screen readers can
   * tell an unselected tab.
   */
  readonly active = input(false);

  readonly onClick = output<void>();
}
