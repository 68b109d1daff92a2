import { Injectable, inject } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { Content } from '../../../classes/content/content';
import { MarloUser } from '../../../classes/user/marlo-user';
import { RecommendedCartOptions } from '../../../classes/orders/recommended-cart';
import { SharedCart } from '../../../classes/orders/shared-cart';
import { PlacementSide, SocialContentPlatform } from '../../../constants/content-types';
import { RecommendedCartsService } from '../../../services/carts/recommended-carts.service';
import { RecommendedCartsFacade } from '../../../store/facades/recommended-carts.facade';
import { SharedCartsFacade } from '../../../store/facades/shared-carts.facade';
import { Outcome } from '../../../utils/outcome';

/** Links to recommended carts that are meant for nobody in particular. */
@Injectable({ providedIn: 'root' })
export class CartLinks {
  private readonly recommendedCartsService = inject(RecommendedCartsService);
  private readonly recommendedCartsFacade = inject(RecommendedCartsFacade);
  private readonly sharedCartsFacade = inject(SharedCartsFacade);

  /** Shares the cart with the usual options, its buyers placed as the user prefers. */
  async create(cart: Content, user: MarloUser): Promise<Outcome<string>> {
    try {
      const request = await this.sharedCartOf(cart, user);
      const answer = await firstValueFrom(this.recommendedCartsService.shareRecommendedCart(user, request));
      if (answer.error_data?.length || !answer.shared_cart) {
        return { ok: false, error: answer.error_data };
      }
      const sharedCart = new SharedCart(answer.shared_cart);
      this.recommendedCartsFacade.trackRecommendedCartShared(sharedCart, SocialContentPlatform.Mobile);
      this.sharedCartsFacade.loadLatestSharedCartsOrAll();
      return { ok: true, value: `https://${sharedCart.marlo_cart_url}` };
    } catch (error) {
      return { ok: false, error };
    }
  }

  private async sharedCartOf(cart: Content, user: MarloUser): Promise<SharedCart> {
    const placement = await firstValueFrom(this.recommendedCartsService.getPreferredPlacement(user));
    const sponsor = placement.PlacementMember;
    return new RecommendedCartOptions({
      ...RecommendedCartOptions.default,
      placementSponsorId: typeof sponsor === 'string' ? sponsor : sponsor?.SponsorId,
      placementSide: placement.PlacementSide as PlacementSide | undefined,
    }).toSharedCart(cart);
  }
}
