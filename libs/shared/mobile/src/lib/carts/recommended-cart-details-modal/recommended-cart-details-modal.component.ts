/*
 * Extends the base cart component with the two ways out of the mobile details modal: on to the
 * share modal, or out to the cart's own link. The inherited signals hold the cart, the contact,
 * the task and the chosen options, and both ways read them at the moment of the call.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RecommendedCartBaseComponent } from '@marlo/core/components/carts/recommended-cart.base';
import { CountryFlag } from '@marlo/core/components/common/country-flag.component';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { OpenLinksService } from '@marlo/core/services/navigation/open-links.service';
import { ModalButtonComponent } from '../../common/modal-button/modal-button.component';
import { ModalColourTheme } from '../../common/modal-layout/modal-colour-theme';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { ContentTileComponent } from '../../content/sharing/content-tile/content-tile.component';
import { OrderDetailsComponent } from '../../orders/order-details/order-details.component';
import { MarloModalService } from '../../services/marlo-modal.service';
import { RecommendedCartOptionsMobileComponent } from '../recommended-cart-options-mobile/recommended-cart-options-mobile.component';

/** What is in a cart, and how it is to be shared. */
@Component({
  selector: 'recommended-cart-details-modal',
  imports: [
    ContentTileComponent,
    CountryFlag,
    ModalButtonComponent,
    ModalLayoutComponent,
    OrderDetailsComponent,
    RecommendedCartOptionsMobileComponent,
    TranslationRootModule,
  ],
  templateUrl: './recommended-cart-details-modal.component.html',
  styleUrl: './recommended-cart-details-modal.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RecommendedCartDetailsModalComponent extends RecommendedCartBaseComponent {
  private readonly modalService = inject(MarloModalService);
  private readonly openLinksService = inject(OpenLinksService);

  protected readonly theme = ModalColourTheme.RecommendedCarts;

  /** The next modal makes the shared cart. */
  override shareCart(): void {
    // There is no call to super, so the base class's own sharing does not run from here.
    this.presentShareModal();
  }

  /**
   * The signals are read as the inputs object is built, so the share modal starts from the current
   * choices; setting one of these signals afterwards does not change what was passed.
   */
  presentShareModal(): void {
    void this.modalService.open(
      () =>
        import('../recommended-cart-share-modal/recommended-cart-share-modal.component').then(
          m => m.RecommendedCartShareModalComponent,
        ),
      {
        cart: this.cart(),
        contact: this.contact(),
        options: this.chosenOptions(),
        task: this.task(),
        canSelectCart: this.canSelectCart(),
        canSelectContact: this.canSelectContact(),
      },
    );
  }

  openRecommendedCartsABO(): void {
    // Without a cart, getABOUrl is skipped and the link service still gets a string.
    // Promise.resolve lets catch work whether openLink returns a promise or a plain value, and a
    // rejection is swallowed.
    Promise.resolve(this.openLinksService.openLink(this.cart()?.getABOUrl() ?? '')).catch(() => undefined);
  }
}
