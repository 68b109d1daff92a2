/*
 * Describes how recommended carts are loaded and how they are refreshed. Loads come in a full and
 * a latest form, plus a request that leaves the choice to the handler; refreshes cover either all
 * carts or one cart named by its id. Successes of a load may carry the time of the request as a
 * string, while successes of a refresh always get a number that defaults to the moment the action
 * is created.
 */
import { Action } from '@ngrx/store';
import { RecommendedCart } from '../../classes/orders/recommended-cart';

export const LOAD_ALL_RECOMMENDED_CARTS = '[REC-CART] LOAD_ALL_RECOMMENDED_CARTS';
export const LOAD_ALL_RECOMMENDED_CARTS_SUCCESS = '[REC-CART] LOAD_ALL_RECOMMENDED_CARTS_SUCCESS';
export const LOAD_ALL_RECOMMENDED_CARTS_ERROR = '[REC-CART] LOAD_ALL_RECOMMENDED_CARTS_ERROR';
export const LOAD_LATEST_RECOMMENDED_CARTS = '[REC-CART] LOAD_LATEST_RECOMMENDED_CARTS';
export const LOAD_LATEST_RECOMMENDED_CARTS_SUCCESS = '[REC-CART] LOAD_LATEST_RECOMMENDED_CARTS_SUCCESS';
export const LOAD_LATEST_RECOMMENDED_CARTS_ERROR = '[REC-CART] LOAD_LATEST_RECOMMENDED_CARTS_ERROR';
export const LOAD_LATEST_RECOMMENDED_CARTS_OR_ALL = '[REC-CART] LOAD_LATEST_RECOMMENDED_CARTS_OR_ALL';
/**
 * The refresh types begin with [REC-CARTS], the load types with [REC-CART], so a filter on either
 * prefix, bracket included, finds only its own group.
 */
export const REFRESH_ALL_RECOMMENDED_CARTS = '[REC-CARTS] REFRESH_ALL_RECOMMENDED_CARTS';
export const REFRESH_ALL_RECOMMENDED_CARTS_SUCCESS = '[REC-CARTS] REFRESH_ALL_RECOMMENDED_CARTS_SUCCESS';
export const REFRESH_ALL_RECOMMENDED_CARTS_ERROR = '[REC-CARTS] REFRESH_ALL_RECOMMENDED_CARTS_ERROR';
export const REFRESH_RECOMMENDED_CART = '[REC-CARTS] REFRESH_RECOMMENDED_CART';
export const REFRESH_RECOMMENDED_CART_SUCCESS = '[REC-CARTS] REFRESH_RECOMMENDED_CART_SUCCESS';
export const REFRESH_RECOMMENDED_CART_ERROR = '[REC-CARTS] REFRESH_RECOMMENDED_CART_ERROR';

export class LoadAllRecommendedCarts implements Action {
  readonly type = LOAD_ALL_RECOMMENDED_CARTS;
}

export class LoadAllRecommendedCartsSuccess implements Action {
  readonly type = LOAD_ALL_RECOMMENDED_CARTS_SUCCESS;
  constructor(
    readonly carts: RecommendedCart[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadAllRecommendedCartsError implements Action {
  readonly type = LOAD_ALL_RECOMMENDED_CARTS_ERROR;
  constructor(readonly error: unknown) {}
}

export class LoadLatestRecommendedCarts implements Action {
  readonly type = LOAD_LATEST_RECOMMENDED_CARTS;
}

/**
 * Shares its fields with the full load's success, so the type has to decide how the carts are put
 * into the state.
 */
export class LoadLatestRecommendedCartsSuccess implements Action {
  readonly type = LOAD_LATEST_RECOMMENDED_CARTS_SUCCESS;
  constructor(
    readonly carts: RecommendedCart[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadLatestRecommendedCartsError implements Action {
  readonly type = LOAD_LATEST_RECOMMENDED_CARTS_ERROR;
  constructor(readonly error: unknown) {}
}

export class LoadLatestRecommendedCartsOrAll implements Action {
  readonly type = LOAD_LATEST_RECOMMENDED_CARTS_OR_ALL;
}

/** Has the back end build the carts anew from the back office. */
export class RefreshAllRecommendedCarts implements Action {
  readonly type = REFRESH_ALL_RECOMMENDED_CARTS;
}

export class RefreshAllRecommendedCartsSuccess implements Action {
  readonly type = REFRESH_ALL_RECOMMENDED_CARTS_SUCCESS;
  /**
   * The default is evaluated at every construction, not once at start-up: two actions created five
   * seconds apart differ by about 5000, as Date.now() counts milliseconds. Pass a number to fix
   * the time, for instance in a test; passing undefined gives the current time again.
   */
  constructor(
    readonly carts: RecommendedCart[],
    readonly refreshedAt = Date.now(),
  ) {}
}

export class RefreshAllRecommendedCartsError implements Action {
  readonly type = REFRESH_ALL_RECOMMENDED_CARTS_ERROR;
  constructor(readonly error: unknown) {}
}

export class RefreshRecommendedCart implements Action {
  readonly type = REFRESH_RECOMMENDED_CART;
  /**
   * The type is taken from the cart's own id field, so it follows when that field's type changes.
   */
  constructor(readonly cartId: RecommendedCart['id']) {}
}

export class RefreshRecommendedCartSuccess implements Action {
  readonly type = REFRESH_RECOMMENDED_CART_SUCCESS;
  /**
   * The cart may be null, so check it before reading a field. The action does not repeat the
   * cartId of the request, so a null result does not show which cart was asked for.
   */
  constructor(
    readonly cart: RecommendedCart | null,
    readonly refreshedAt = Date.now(),
  ) {}
}

export class RefreshRecommendedCartError implements Action {
  readonly type = REFRESH_RECOMMENDED_CART_ERROR;
  /**
   * Names no cart, so a handler that tracks refreshes one by one cannot tell from this which of
   * them ended.
   */
  constructor(readonly error: unknown) {}
}
