import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';

/** One tab of a row. */
@Component({
  selector: 'marlo-tab',
  template: `
    <button
      type="button"
      role="tab"
      class="component"
      [class.active]="active()"
      [class.single]="single()"
      [attr.aria-selected]="active()"
      [disabled]="single()"
      (click)="onClick.emit()"
    >
      {{ title() }}
      @if (count()) {
        <span class="component__count">{{ count() }}</span>
      }
    </button>
  `,
  styleUrl: './marlo-tab.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // or the browser shows the title again under the pointer
  host: { '[attr.title]': 'null' },
})
export class MarloTabComponent {
  readonly title = input<string>();
  readonly count = input<number | null>();
  readonly active = input(false);
  /** The only one of its row: a heading, and nothing to press. */
  readonly single = input(false);

  readonly onClick = output<void>();
}
