/*
 * Shows a title and a subtitle, each rendered only when it has content. Both are bound through
 * `innerHTML`, so Angular's sanitizer runs over them and drops, for example, inline styles.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';

/** A heading inside a modal's body. Both texts are markup. */
@Component({
  selector: 'modal-section-header',
  template: `
    @if (title()) {
      <h2 class="component__title" [innerHTML]="title()"></h2>
    }
    @if (subtitle()) {
      <p class="component__subtitle" [innerHTML]="subtitle()"></p>
    }
  `,
  styles: `
    @use 'mixins';

    :host {
      display: grid;
      gap: var(--space-1);
      overflow-wrap: anywhere;
    }

    .component__title {
      font-size: var(--font-size-lg);
      font-weight: var(--font-weight-bold);
      line-height: 1.25;
    }

    .component__subtitle {
      @include mixins.sub-line;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ModalSectionHeaderComponent {
  /**
   * A literal `<` or `&` in plain text has to arrive escaped.
   */
  readonly title = input<string | null>();
  /**
   * When empty, its paragraph is left out, and the grid's gap with it.
   */
  readonly subtitle = input<string | null>();
}
