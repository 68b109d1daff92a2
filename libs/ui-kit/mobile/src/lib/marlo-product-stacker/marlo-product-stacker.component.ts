import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ProductStackerBase } from '@marlo/ui-kit/marlo-product-stacker/marlo-product-stacker.base';

/** The first few of a group of products, and how many they are. */
@Component({
  selector: 'marlo-product-stacker',
  templateUrl: './marlo-product-stacker.component.html',
  styleUrl: '../../../../common/src/lib/marlo-product-stacker/marlo-product-stacker.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MarloProductStackerComponent extends ProductStackerBase {}
