import { ChangeDetectionStrategy, Component, booleanAttribute, input } from '@angular/core';

/** A rounded panel that takes the free height of its parent. */
@Component({
  selector: 'content-box',
  template: `
    <div class="component" [class.component--overflow]="overflow()" [attr.tabindex]="overflow() ? 0 : null">
      <ng-content />
    </div>
  `,
  styles: `
    @use 'mixins';

    :host,
    .component {
      display: flex;
      flex: 1 1 auto;
      flex-direction: column;
      min-height: 0;
    }

    .component {
      @include mixins.surface;

      padding: var(--space-4);

      &--overflow {
        overflow-y: scroll;
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContentBoxComponent {
  /** Whether the panel scrolls by itself. */
  readonly overflow = input(true, { transform: booleanAttribute });
}
