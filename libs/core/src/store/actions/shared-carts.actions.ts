/*
 * Defines the messages for loading shared carts into an NgRx store, for linking a cart to a
 * contact and for recording that a recommended cart was shared. The loads bring back whole carts.
 * The contact update works with two ids in both directions, so a reducer has to find the cart in
 * its own state and change it there. The tracking request sends a cart out, but its success brings
 * nothing back.
 */
import { Action } from '@ngrx/store';
import { SharedCart } from '../../classes/orders/shared-cart';

export const LOAD_ALL_SHARED_CARTS = '[SHARED-CARTS] LOAD_ALL_SHARED_CARTS';
export const LOAD_ALL_SHARED_CARTS_SUCCESS = '[SHARED-CARTS] LOAD_ALL_SHARED_CARTS_SUCCESS';
export const LOAD_ALL_SHARED_CARTS_ERROR = '[SHARED-CARTS] LOAD_ALL_SHARED_CARTS_ERROR';
export const LOAD_LATEST_SHARED_CARTS = '[SHARED-CARTS] LOAD_LATEST_SHARED_CARTS';
export const LOAD_LATEST_SHARED_CARTS_SUCCESS = '[SHARED-CARTS] LOAD_LATEST_SHARED_CARTS_SUCCESS';
export const LOAD_LATEST_SHARED_CARTS_ERROR = '[SHARED-CARTS] LOAD_LATEST_SHARED_CARTS_ERROR';
export const LOAD_LATEST_SHARED_CARTS_OR_ALL = '[SHARED-CARTS] LOAD_LATEST_SHARED_CARTS_OR_ALL';
export const UPDATE_SHARED_CART_CONTACT = '[SHARED-CARTS] UPDATE_SHARED_CART_CONTACT';
export const UPDATE_SHARED_CART_CONTACT_SUCCESS = '[SHARED-CARTS] UPDATE_SHARED_CART_CONTACT_SUCCESS';
export const UPDATE_SHARED_CART_CONTACT_ERROR = '[SHARED-CARTS] UPDATE_SHARED_CART_CONTACT_ERROR';
export const TRACK_RECOMMENDED_CART_SHARED = '[SHARED-CARTS] TRACK_RECOMMENDED_CART_SHARED';
export const TRACK_RECOMMENDED_CART_SHARED_SUCCESS = '[SHARED-CARTS] TRACK_RECOMMENDED_CART_SHARED_SUCCESS';
export const TRACK_RECOMMENDED_CART_SHARED_ERROR = '[SHARED-CARTS] TRACK_RECOMMENDED_CART_SHARED_ERROR';

export class LoadAllSharedCarts implements Action {
  readonly type = LOAD_ALL_SHARED_CARTS;
}

/**
 * An empty `carts` array is still a success, and is different from an error, which has no `carts`
 * field at all.
 */
export class LoadAllSharedCartsSuccess implements Action {
  readonly type = LOAD_ALL_SHARED_CARTS_SUCCESS;
  constructor(
    readonly carts: SharedCart[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadAllSharedCartsError implements Action {
  readonly type = LOAD_ALL_SHARED_CARTS_ERROR;
  constructor(readonly error: unknown) {}
}

export class LoadLatestSharedCarts implements Action {
  readonly type = LOAD_LATEST_SHARED_CARTS;
}

export class LoadLatestSharedCartsSuccess implements Action {
  readonly type = LOAD_LATEST_SHARED_CARTS_SUCCESS;
  constructor(
    readonly carts: SharedCart[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadLatestSharedCartsError implements Action {
  readonly type = LOAD_LATEST_SHARED_CARTS_ERROR;
  constructor(readonly error: unknown) {}
}

/** Brings the sign-ups and their activity up to date as well. */
export class LoadLatestSharedCartsOrAll implements Action {
  readonly type = LOAD_LATEST_SHARED_CARTS_OR_ALL;
}

/**
 * Both arguments are strings, so the compiler does not notice when they are swapped. The cart id
 * comes first, then the contact id.
 */
export class UpdateSharedCartContact implements Action {
  readonly type = UPDATE_SHARED_CART_CONTACT;
  constructor(
    readonly sharedCartId: string,
    readonly contactId: string,
  ) {}
}

/**
 * Repeats both ids of the request because it brings no updated cart. A reducer can apply the link
 * from these two values without remembering the request.
 */
export class UpdateSharedCartContactSuccess implements Action {
  readonly type = UPDATE_SHARED_CART_CONTACT_SUCCESS;
  constructor(
    readonly sharedCartId: string,
    readonly contactId: string,
  ) {}
}

export class UpdateSharedCartContactError implements Action {
  readonly type = UPDATE_SHARED_CART_CONTACT_ERROR;
  constructor(readonly error: unknown) {}
}

/**
 * `content` is a whole SharedCart here, and `platform` is any string, unlike ShareSocialContent,
 * where the platform is limited to SocialContentPlatform.
 */
export class TrackRecommendedCartShared implements Action {
  readonly type = TRACK_RECOMMENDED_CART_SHARED;
  constructor(
    readonly content: SharedCart,
    readonly platform: string,
  ) {}
}

/**
 * Has no payload: it tells that the tracking went through, but not for which cart or platform.
 */
export class TrackRecommendedCartSharedSuccess implements Action {
  readonly type = TRACK_RECOMMENDED_CART_SHARED_SUCCESS;
}

export class TrackRecommendedCartSharedError implements Action {
  readonly type = TRACK_RECOMMENDED_CART_SHARED_ERROR;
  constructor(readonly error: unknown) {}
}
