/*
 * Shows a text with an optional icon and an optional link. The link's button hands its address to
 * the service that opens links, and a rejection from there ends here without a message to the
 * user.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { OpenLinksService } from '@marlo/core/services/navigation/open-links.service';
import { MarloIconComponent } from '@marlo/ui-kit/marlo-icon/marlo-icon.component';

/** A note that stands out, with a link where there is more to read. */
@Component({
  selector: 'marlo-disclaimer',
  imports: [MarloIconComponent],
  template: `
    <div class="component">
      @if (icon()) {
        <marlo-icon class="component__icon" [icon]="icon()" [size]="20" />
      }
      <div class="component__texts">
        <p>{{ label() }}</p>
        @if (linkText() && link(); as address) {
          <button type="button" role="link" class="component__link" (click)="openDisclaimerLink(address)">
            {{ linkText() }}
          </button>
        }
      </div>
    </div>
  `,
  styleUrl: '../../../../common/src/lib/marlo-disclaimer/marlo-disclaimer.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MarloDisclaimerComponent {
  private readonly openLinksService = inject(OpenLinksService);

  readonly label = input<string>();
  readonly icon = input<string>();
  readonly linkText = input<string>();
  /**
   * The template's condition yields this value, its last operand, as the address for the click. If
   * the address or the link text is missing or empty, no button is drawn.
   */
  readonly link = input<string>();

  /** A phone that can't show the page stays where it is. */
  openDisclaimerLink(link: string): void {
    // The wrapping gives a promise to attach the catch to, whatever the service returns.
    Promise.resolve(this.openLinksService.openLink(link)).catch(() => undefined);
  }
}
