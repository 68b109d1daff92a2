/*
 * Keeps the recommended carts in an NgRx entity slice and tracks whether a refresh of them is
 * running. Ordinary loads go through the shared load handlers, which take their actions from
 * recommendedCartLoads. A refresh raises refreshingCarts; its success hands the carts that came
 * back to the merge helpers and then passes through refreshed, while its error just lowers the
 * flag.
 */
import { createEntityAdapter } from '@ngrx/entity';
import { RecommendedCart } from '../../classes/orders/recommended-cart';
import * as actions from '../actions/recommended-carts.actions';
import { withLastAdded } from '../last-added';
import { LoadState, initialLoadState, loadFamily, loadHandlers } from '../loads/load-family';
import { confirmChange, mergeLoaded } from '../changes/record-changes';
import { createSliceReducer, on } from '../slice-reducer';

export interface RecommendedCartsState extends LoadState<RecommendedCart> {
  lastCartAdded: RecommendedCart | null;
  /**
   * Shared by the refresh of one cart and the refresh of all. It is a flag and not a count, so the
   * first answer lowers it.
   */
  refreshingCarts: boolean;
  /** When the last successful rebuild was asked for, in milliseconds since 1970. */
  lastRecommendedCartRefresh: number | null;
}

export const recommendedCartAdapter = createEntityAdapter<RecommendedCart>();

export const initialRecommendedCartsState: RecommendedCartsState = recommendedCartAdapter.getInitialState({
  ...initialLoadState,
  lastCartAdded: null,
  refreshingCarts: false,
  lastRecommendedCartRefresh: null,
});

export const recommendedCartLoads = loadFamily({
  all: actions.LoadAllRecommendedCarts,
  allSuccess: actions.LoadAllRecommendedCartsSuccess,
  allError: actions.LoadAllRecommendedCartsError,
  latest: actions.LoadLatestRecommendedCarts,
  latestSuccess: actions.LoadLatestRecommendedCartsSuccess,
  latestError: actions.LoadLatestRecommendedCartsError,
  latestOrAll: actions.LoadLatestRecommendedCartsOrAll,
  records: ({ carts }) => carts,
});

/**
 * A refresh of one cart may succeed without a cart. The list handed to confirmChange is then
 * empty, but the flag still falls and the time still moves on.
 */
export const recommendedCartsReducer = withLastAdded<RecommendedCartsState>(
  'lastCartAdded',
  createSliceReducer(
    initialRecommendedCartsState,
    loadHandlers(recommendedCartLoads, recommendedCartAdapter),
    on([actions.RefreshAllRecommendedCarts, actions.RefreshRecommendedCart], (state: RecommendedCartsState) => ({
      ...state,
      refreshingCarts: true,
    })),
    on(actions.RefreshAllRecommendedCartsSuccess, (state: RecommendedCartsState, { carts, refreshedAt }) =>
      refreshed(mergeLoaded(recommendedCartAdapter, carts, state, true), refreshedAt),
    ),
    on(actions.RefreshRecommendedCartSuccess, (state: RecommendedCartsState, { cart, refreshedAt }) =>
      refreshed(confirmChange(recommendedCartAdapter, cart ? [cart] : [], state), refreshedAt),
    ),
    on(
      [actions.RefreshAllRecommendedCartsError, actions.RefreshRecommendedCartError],
      (state: RecommendedCartsState) => ({ ...state, refreshingCarts: false }),
    ),
  ),
);

/**
 * Ends a successful refresh, after the carts were merged. Errors do not come through here, so they
 * keep the earlier time: after a success with refreshedAt 5000, a failed refresh leaves 5000 in
 * place.
 */
function refreshed(state: RecommendedCartsState, lastRecommendedCartRefresh: number): RecommendedCartsState {
  return { ...state, refreshingCarts: false, lastRecommendedCartRefresh };
}
