/*
 * Hands shared sample contacts, products and a long text to the cards' template, along with two
 * signals for what can change while the cards are on show.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { UiKitMobileModule } from '@marlo/ui-kit/ui-kit-mobile.module';
import { CONTACTS, LONG_TEXT, PRODUCTS } from '../kit-samples';

@Component({
  selector: 'kit-cards',
  imports: [UiKitMobileModule],
  templateUrl: './cards.section.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class CardsSection {
  protected readonly contacts = CONTACTS;
  protected readonly products = PRODUCTS;
  protected readonly longText = LONG_TEXT;
  /**
   * Starts as true, so the first render has the favourite state on.
   */
  protected readonly isFavourited = signal(true);

  /** Slides as a library row gets them: later. */
  protected readonly lateSlides = signal<readonly string[]>([]);
}
