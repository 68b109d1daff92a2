import { ChangeDetectionStrategy, Component, input, linkedSignal } from '@angular/core';
import { followPartnerProduct } from './partner-product';

@Component({
  selector: 'partner-product-image',
  template: `
    <div>
      @if (image(); as src) {
        <img alt="" loading="lazy" [src]="src" (error)="image.set('')" />
      }
    </div>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PartnerProductImageComponent {
  readonly partnerProductID = input<string | null>();
  private readonly product = followPartnerProduct(this.partnerProductID);

  /** Gone once the picture has failed to load, until there is other news of the product. */
  protected readonly image = linkedSignal(() => this.product()?.picture ?? '');
}
