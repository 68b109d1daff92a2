import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ProductStackerBase } from '@marlo/ui-kit-web/marlo-product-stacker/marlo-product-stacker.base';

/** The first few of a group of products, and how many they are. */
@Component({
  selector: 'marlo-product-stacker',
  template: `
    <div class="component" [class.component--medium]="medium()">
      @for (product of shown(); track $index) {
        <div class="component__product">
          @if (!missingImages()[product.id] && (product.picture || product.image_url); as picture) {
            <img alt="" [src]="picture" (error)="markMissing(product.id)" />
          } @else {
            <i class="component__placeholder icon-order" aria-hidden="true"></i>
          }
        </div>
      }
      @if (products()?.length; as count) {
        <span class="component__counter" [class.component__counter--medium]="medium()">{{ count }}</span>
      }
    </div>
  `,
  styleUrls: [
    '../../../../common/src/lib/marlo-product-stacker/marlo-product-stacker.scss',
    './marlo-product-stacker.component.scss',
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MarloProductStackerComponent extends ProductStackerBase {}
