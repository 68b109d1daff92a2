import { ChangeDetectionStrategy, Component, input } from '@angular/core';

/** One entry of a utility bar. */
@Component({
  selector: 'marlo-utility-bar-item',
  template: `<div class="component"><ng-content /></div>`,
  styleUrl: './marlo-utility-bar-item.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[class.utility-item-right]': 'alignRight()' },
})
export class MarloUtilityBarItemComponent {
  /** Moves it, and all entries after it, to the bar's right end. */
  readonly alignRight = input(false);
}
