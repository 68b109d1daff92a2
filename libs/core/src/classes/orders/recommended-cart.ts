import { ContentType, PlacementSide } from '../../constants/content-types';
import { Content } from '../content/content';
import { PartnerOrder, PartnerProductOrder } from './partner-order';
import { Values, assignValues } from '../record';
import { SharedCart } from './shared-cart';

const ORVITTA_BACK_OFFICE = 'https://backoffice.orvitta.example';

const MIN_FREQUENCY_DAYS = 7;
const MAX_FREQUENCY_DAYS = 90;

export interface RecommendedCartProduct {
  name: string;
  quantity: number;
  line_item_total: number;
  partner_product_id?: string;
  bv: number;
  is_autoship?: boolean;
}

/** A cart that the firm's back office suggests for the user's customers. */
export class RecommendedCart extends Content {
  estimated_total?: number;
  estimated_total_currency?: string;
  /** Business volume. */
  estimated_bv!: number;
  products?: RecommendedCartProduct[];
  partner_cart_id?: string;
  country?: string;
  is_active?: boolean;
  /** Its keys name what is wrong with the cart. */
  error_data?: Record<string, unknown> | null;

  constructor(values: Values<RecommendedCart> = {}) {
    super(values);
    this.content_type = ContentType.RecommendedCartContent;
  }

  /** The cart as the order screens show it; subscriptions are no part of the first order. */
  toPartnerOrder(): PartnerOrder {
    const order = new PartnerOrder();
    order.total = this.estimated_total;
    order.total_currency = this.estimated_total_currency;
    order.partner_data = { partner: { bv: this.estimated_bv } };
    order.partnerproductorders = (this.products ?? [])
      .filter(product => !product.is_autoship)
      .map(
        ({ name, quantity, line_item_total, partner_product_id, bv }) =>
          new PartnerProductOrder({
            name,
            quantity,
            partner_product_id,
            total: quantity ? line_item_total / quantity : line_item_total,
            total_currency: this.estimated_total_currency,
            partner_data: { partner: { bv } },
          }),
      );
    return order;
  }

  /** The cart's page in the back office. */
  getABOUrl(): string {
    return `${ORVITTA_BACK_OFFICE}/RecommendedCarts/Summary/Details/${encodeURIComponent(this.partner_cart_id ?? '')}`;
  }
}

/** What the user picks when a cart is shared. */
export class RecommendedCartOptions {
  /** Empty stands for the user. */
  enrollingSponsorId?: string;
  placementSponsorId?: string;
  placementSide?: PlacementSide | '';
  /** Days between two deliveries. */
  frequency?: number;
  cartPreview?: boolean;

  constructor(values: Values<RecommendedCartOptions> = {}) {
    assignValues(this, values);
  }

  static get default(): RecommendedCartOptions {
    return new RecommendedCartOptions({
      enrollingSponsorId: '',
      placementSponsorId: '',
      placementSide: PlacementSide.L,
      frequency: 30,
      cartPreview: true,
    });
  }

  /** What the back end is asked to make. */
  toSharedCart(cart: Content, contactId = ''): SharedCart {
    return new SharedCart({
      recommended_cart_id: cart.id as string,
      contact_id: contactId,
      enrolling_sponsor_id: this.enrollingSponsorId ?? '',
      placement_sponsor_id: this.placementSponsorId ?? '',
      placement_side: this.placementSide || undefined,
      autoship_frequency: this.frequency ?? 0,
      show_preview: this.cartPreview,
    });
  }

  isValid(): boolean {
    const { frequency = 0 } = this;
    return (
      this.placementSide !== '' &&
      frequency >= MIN_FREQUENCY_DAYS &&
      frequency <= MAX_FREQUENCY_DAYS &&
      // the back office gives the ids, of any length
      [this.enrollingSponsorId, this.placementSponsorId].every(id => (id ?? null) !== null)
    );
  }
}
