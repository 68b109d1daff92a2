/*
 * Hands fixed samples to the template of the web kit's cards; nothing here changes at run time.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { UiKitWebModule } from '@marlo/ui-kit-web/ui-kit-web.module';
import { CONTACTS, LONG_TEXT, PRODUCTS, monthly } from '../kit-samples';

@Component({
  selector: 'kit-web-cards',
  imports: [UiKitWebModule],
  templateUrl: './cards.component.html',
  styleUrl: './web.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class WebCardsComponent {
  protected readonly contacts = CONTACTS;
  protected readonly products = PRODUCTS;
  protected readonly longText = LONG_TEXT;
  /**
   * The third value is null, a gap between 1850 and 2400 and not a zero.
   */
  protected readonly sales = monthly('Sales', [1200, 1850, null, 2400, 2100, 3150]);
  /**
   * One flat array: the series with a single value, then whatever an empty one yields.
   */
  protected readonly single = [...monthly('Sales', [320]), ...monthly('Nothing', [])];
}
