/*
 * Defines the messages for loading the activity on shared carts into an NgRx store. They cover
 * reading only; nothing here adds, changes or removes an activity. Two of the requests have a
 * success and an error of their own, while the third has neither.
 */
import { Action } from '@ngrx/store';
import { SharedCartActivity } from '../../classes/orders/shared-cart';

export const LOAD_ALL_SHARED_CART_ACTIVITY = '[SHARED-CART-ACTIVITY] LOAD_ALL_SHARED_CART_ACTIVITY';
export const LOAD_ALL_SHARED_CART_ACTIVITY_SUCCESS = '[SHARED-CART-ACTIVITY] LOAD_ALL_SHARED_CART_ACTIVITY_SUCCESS';
export const LOAD_ALL_SHARED_CART_ACTIVITY_ERROR = '[SHARED-CART-ACTIVITY] LOAD_ALL_SHARED_CART_ACTIVITY_ERROR';
export const LOAD_LATEST_SHARED_CART_ACTIVITY = '[SHARED-CART-ACTIVITY] LOAD_LATEST_SHARED_CART_ACTIVITY';
export const LOAD_LATEST_SHARED_CART_ACTIVITY_SUCCESS =
  '[SHARED-CART-ACTIVITY] LOAD_LATEST_SHARED_CART_ACTIVITY_SUCCESS';
export const LOAD_LATEST_SHARED_CART_ACTIVITY_ERROR = '[SHARED-CART-ACTIVITY] LOAD_LATEST_SHARED_CART_ACTIVITY_ERROR';
export const LOAD_LATEST_SHARED_CART_ACTIVITY_OR_ALL = '[SHARED-CART-ACTIVITY] LOAD_LATEST_SHARED_CART_ACTIVITY_OR_ALL';

export class LoadAllSharedCartActivity implements Action {
  /**
   * `readonly` keeps the literal type of the constant. Without it the field would widen to string,
   * and a union of these classes could no longer be narrowed by `type`.
   */
  readonly type = LOAD_ALL_SHARED_CART_ACTIVITY;
}

/**
 * `activity` is an array in spite of its singular name, and an empty one is valid.
 */
export class LoadAllSharedCartActivitySuccess implements Action {
  readonly type = LOAD_ALL_SHARED_CART_ACTIVITY_SUCCESS;
  constructor(
    readonly activity: SharedCartActivity[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadAllSharedCartActivityError implements Action {
  readonly type = LOAD_ALL_SHARED_CART_ACTIVITY_ERROR;
  constructor(readonly error: unknown) {}
}

export class LoadLatestSharedCartActivity implements Action {
  readonly type = LOAD_LATEST_SHARED_CART_ACTIVITY;
}

export class LoadLatestSharedCartActivitySuccess implements Action {
  readonly type = LOAD_LATEST_SHARED_CART_ACTIVITY_SUCCESS;
  constructor(
    readonly activity: SharedCartActivity[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadLatestSharedCartActivityError implements Action {
  readonly type = LOAD_LATEST_SHARED_CART_ACTIVITY_ERROR;
  constructor(readonly error: unknown) {}
}

/**
 * No field says which load is wanted, so whatever handles it must decide from something outside
 * the action.
 */
export class LoadLatestSharedCartActivityOrAll implements Action {
  readonly type = LOAD_LATEST_SHARED_CART_ACTIVITY_OR_ALL;
}
