import { ChangeDetectionStrategy, Component, input, linkedSignal } from '@angular/core';
import { InventoryProducts } from '@marlo/core/classes/orders/assign-order';

/** A product's picture, or a box where it has none that loads. `--picture-size` sets its size. */
@Component({
  selector: 'product-picture',
  template: `
    @if (shown(); as src) {
      <img alt="" loading="lazy" [src]="src" (error)="shown.set('')" />
    } @else {
      <i class="icon-box-open" aria-hidden="true"></i>
    }
  `,
  styleUrl: './product-picture.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProductPictureComponent {
  readonly product = input<InventoryProducts>();

  protected readonly shown = linkedSignal(() => this.product()?.partner_product.picture);
}
