import { RecommendedCart } from '../../classes/orders/recommended-cart';
import { SharedCart, SharedCartActivity, SharedCartSignup } from '../../classes/orders/shared-cart';
import { RecommendedCartsEffect } from '../effects/recommended-carts.effects';
import { SharedCartsEffect } from '../effects/shared-carts.effects';
import { recommendedCartAdapter, recommendedCartsReducer } from '../reducers/recommended-carts.reducer';
import { sharedCartActivityAdapter, sharedCartActivityReducer } from '../reducers/shared-cart-activity.reducer';
import { sharedCartSignupAdapter, sharedCartSignupsReducer } from '../reducers/shared-cart-signups.reducer';
import { sharedCartAdapter, sharedCartsReducer } from '../reducers/shared-carts.reducer';
import { Slice, storedRecords } from './slice';

/** Only some users have carts: all four load when the user's record arrives (`loadCartsOfFirm$`). */
export const cartsSlices: readonly Slice[] = [
  {
    key: 'recommendedCarts',
    reducer: recommendedCartsReducer,
    stored: storedRecords(RecommendedCart, recommendedCartAdapter, 'lastRecommendedCartRefresh'),
    effects: [RecommendedCartsEffect],
  },
  {
    key: 'sharedCarts',
    reducer: sharedCartsReducer,
    stored: storedRecords(SharedCart, sharedCartAdapter),
    effects: [SharedCartsEffect],
  },
  {
    key: 'sharedCartSignups',
    reducer: sharedCartSignupsReducer,
    stored: storedRecords(SharedCartSignup, sharedCartSignupAdapter),
  },
  {
    key: 'sharedCartActivity',
    reducer: sharedCartActivityReducer,
    stored: storedRecords(SharedCartActivity, sharedCartActivityAdapter),
  },
];
