/*
 * Lays out a text with an optional icon and link, read straight from the inputs; it keeps no state
 * and emits nothing.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { MarloIconComponent } from '@marlo/ui-kit-web/marlo-icon/marlo-icon.component';

/** A note that stands out, with a link that opens in a new tab. */
@Component({
  selector: 'marlo-disclaimer',
  imports: [MarloIconComponent],
  template: `
    <div class="component">
      @if (icon(); as icon) {
        <marlo-icon class="component__icon" [icon]="icon" [size]="20" />
      }
      <div class="component__texts">
        <p>{{ label() }}</p>
        @if (link() && linkText()) {
          <a class="component__link" target="_blank" rel="noopener" [href]="link()">{{ linkText() }}</a>
        }
      </div>
    </div>
  `,
  styleUrls: ['../../../../common/src/lib/marlo-disclaimer/marlo-disclaimer.scss', './marlo-disclaimer.component.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MarloDisclaimerComponent {
  readonly label = input<string>();
  /**
   * Without a name, no icon element is drawn.
   */
  readonly icon = input<string>();
  /**
   * Needs `linkText` beside it: if either is missing or empty, the whole anchor is left out.
   */
  readonly link = input<string>();
  readonly linkText = input<string>();
}
