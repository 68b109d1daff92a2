import { ChangeDetectionStrategy, Component, input } from '@angular/core';

/** A line that says what went wrong, or what is going on. */
@Component({
  selector: 'error-message',
  template: `
    @if (message()) {
      <p class="component">{{ message() }}</p>
    }
  `,
  styles: `
    .component {
      padding: var(--space-3) var(--space-4);
      border-radius: var(--border-radius-sm);
      background: color-mix(in srgb, var(--error) 8%, transparent);
      color: var(--error);
      font-size: var(--font-size-sm);
      overflow-wrap: break-word;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { role: 'alert' },
})
export class ErrorMessageComponent {
  readonly message = input<string>();
}
