import { EntityState } from '@ngrx/entity';
import { createSelector } from '@ngrx/store';
import { RecommendedCart } from '../../classes/recommended-cart';

interface CartsRoot {
  recommendedCarts?: EntityState<RecommendedCart>;
}

/** The carts that the firm's back office suggests. */
export const selectAllRecommendedCarts = createSelector(
  (root: object) => (root as CartsRoot).recommendedCarts,
  carts => (carts?.ids ?? []).map(id => carts!.entities[id]!),
);
