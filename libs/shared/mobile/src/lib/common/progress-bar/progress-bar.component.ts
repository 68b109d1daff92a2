/*
 * Draws a bar filled to the given percentage and reports the same figure to assistive technology.
 * The figure is not clamped: at 120 the surplus width is clipped, while `aria-valuenow` says 120.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';

/**
 * ARIA takes 0 and 100 as the limits when none are set, which suits a percentage.
 */
@Component({
  selector: 'progress-bar',
  template: `<div [style.width.%]="progress()"></div>`,
  styles: `
    :host {
      display: block;
      height: 0.5rem;
      overflow: hidden;
      border-radius: var(--border-radius-full);
      background: var(--background-dark);
    }

    div {
      height: 100%;
      border-radius: inherit;
      background: var(--link);
      transition: width var(--motion-calm) var(--ease);
    }
  `,
  host: { role: 'progressbar', '[attr.aria-valuenow]': 'progress()', '[attr.aria-label]': 'label()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProgressBarComponent {
  /** In percent. */
  readonly progress = input.required<number>();
  /** Names the bar. */
  readonly label = input.required<string>();
}
