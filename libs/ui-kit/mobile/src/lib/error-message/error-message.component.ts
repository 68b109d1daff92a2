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
    @use 'mixins';

    .component {
      @include mixins.refusal;

      overflow-wrap: break-word;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { role: 'alert' },
})
export class ErrorMessageComponent {
  readonly message = input<string>();
}
