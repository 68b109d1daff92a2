import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { RecommendedCart } from '@marlo/core/classes/orders/recommended-cart';
import { formatUpdate } from '@marlo/core/components/carts/recommended-cart-activity.base';
import { RecommendedCartBaseComponent } from '@marlo/core/components/carts/recommended-cart.base';
import { CountryFlag } from '@marlo/core/components/common/country-flag.component';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { CustomCurrencyPipe } from '@marlo/core/pipes/custom-currency.pipe';
import { EmptyStateComponent } from '../../common/empty-state/empty-state.component';
import { ModalColourTheme } from '../../common/modal-layout/modal-colour-theme';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { UntilLoadedComponent } from '../../common/until-loaded/until-loaded.component';
import { ContentTileComponent } from '../../content/sharing/content-tile/content-tile.component';
import { MarloModalService } from '../../services/marlo-modal.service';
import { openCartDetails } from '../open-carts';

/** The carts that the back office suggests, to pick one for a contact. */
@Component({
  selector: 'recommended-cart-modal',
  imports: [
    ContentTileComponent,
    CountryFlag,
    CustomCurrencyPipe,
    EmptyStateComponent,
    ModalLayoutComponent,
    TranslationRootModule,
    UntilLoadedComponent,
  ],
  templateUrl: './recommended-cart-modal.component.html',
  styleUrl: './recommended-cart-modal.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RecommendedCartModalComponent extends RecommendedCartBaseComponent {
  private readonly modalService = inject(MarloModalService);

  protected readonly theme = ModalColourTheme.RecommendedCarts;
  protected readonly status = toSignal(this.cartsFacade.status$);
  protected readonly lastUpdated = computed(() => formatUpdate(this.lastRecommendedCartRefreshDate()));

  override selectCart(selectedCart: RecommendedCart | null): void {
    super.selectCart(selectedCart);
    this.presentDetailsModal();
  }

  presentDetailsModal(): void {
    const cart = this.chosenCart();
    if (cart) {
      void openCartDetails(this.modalService, {
        cart,
        contact: this.contact(),
        task: this.task(),
        canSelectCart: this.canSelectCart(),
        canSelectContact: this.canSelectContact(),
      });
    }
  }

  protected refresh(): void {
    const cart = this.chosenCart();
    if (cart) {
      this.refreshCartData(cart.id);
    } else {
      this.refreshAllCartData();
    }
  }
}
