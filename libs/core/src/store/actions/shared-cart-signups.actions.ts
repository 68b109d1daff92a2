/*
 * Defines the messages for loading shared cart sign-ups into an NgRx store and for refreshing
 * them, all together or one at a time. Loads and refreshes use separate types, so a reducer or
 * effect can treat them differently although both bring back sign-ups. A load's success may say
 * when it was requested; a refresh's success has no such field. The refresh of one sign-up goes
 * out with an id and comes back with the full object.
 */
import { Action } from '@ngrx/store';
import { SharedCartSignup } from '../../classes/orders/shared-cart';

export const LOAD_ALL_SHARED_CART_SIGNUPS = '[SHARED-CART-SIGNUPS] LOAD_ALL_SHARED_CART_SIGNUPS';
export const LOAD_ALL_SHARED_CART_SIGNUPS_SUCCESS = '[SHARED-CART-SIGNUPS] LOAD_ALL_SHARED_CART_SIGNUPS_SUCCESS';
export const LOAD_ALL_SHARED_CART_SIGNUPS_ERROR = '[SHARED-CART-SIGNUPS] LOAD_ALL_SHARED_CART_SIGNUPS_ERROR';
export const LOAD_LATEST_SHARED_CART_SIGNUPS = '[SHARED-CART-SIGNUPS] LOAD_LATEST_SHARED_CART_SIGNUPS';
export const LOAD_LATEST_SHARED_CART_SIGNUPS_SUCCESS = '[SHARED-CART-SIGNUPS] LOAD_LATEST_SHARED_CART_SIGNUPS_SUCCESS';
export const LOAD_LATEST_SHARED_CART_SIGNUPS_ERROR = '[SHARED-CART-SIGNUPS] LOAD_LATEST_SHARED_CART_SIGNUPS_ERROR';
export const LOAD_LATEST_SHARED_CART_SIGNUPS_OR_ALL = '[SHARED-CART-SIGNUPS] LOAD_LATEST_SHARED_CART_SIGNUPS_OR_ALL';
export const REFRESH_ALL_SHARED_CART_SIGNUPS = '[SHARED-CART-SIGNUPS] REFRESH_ALL_SHARED_CART_SIGNUPS';
export const REFRESH_ALL_SHARED_CART_SIGNUPS_SUCCESS = '[SHARED-CART-SIGNUPS] REFRESH_ALL_SHARED_CART_SIGNUPS_SUCCESS';
export const REFRESH_ALL_SHARED_CART_SIGNUPS_ERROR = '[SHARED-CART-SIGNUPS] REFRESH_ALL_SHARED_CART_SIGNUPS_ERROR';
export const REFRESH_SHARED_CART_SIGNUP = '[SHARED-CART-SIGNUPS] REFRESH_SHARED_CART_SIGNUP';
export const REFRESH_SHARED_CART_SIGNUP_SUCCESS = '[SHARED-CART-SIGNUPS] REFRESH_SHARED_CART_SIGNUP_SUCCESS';
export const REFRESH_SHARED_CART_SIGNUP_ERROR = '[SHARED-CART-SIGNUPS] REFRESH_SHARED_CART_SIGNUP_ERROR';

export class LoadAllSharedCartSignups implements Action {
  readonly type = LOAD_ALL_SHARED_CART_SIGNUPS;
}

export class LoadAllSharedCartSignupsSuccess implements Action {
  readonly type = LOAD_ALL_SHARED_CART_SIGNUPS_SUCCESS;
  constructor(
    readonly signups: SharedCartSignup[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadAllSharedCartSignupsError implements Action {
  readonly type = LOAD_ALL_SHARED_CART_SIGNUPS_ERROR;
  constructor(readonly error: unknown) {}
}

export class LoadLatestSharedCartSignups implements Action {
  readonly type = LOAD_LATEST_SHARED_CART_SIGNUPS;
}

/**
 * `requestedAt` is a plain string whose format the type does not enforce. Code that compares two
 * of them relies on both being written the same way.
 */
export class LoadLatestSharedCartSignupsSuccess implements Action {
  readonly type = LOAD_LATEST_SHARED_CART_SIGNUPS_SUCCESS;
  constructor(
    readonly signups: SharedCartSignup[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadLatestSharedCartSignupsError implements Action {
  readonly type = LOAD_LATEST_SHARED_CART_SIGNUPS_ERROR;
  constructor(readonly error: unknown) {}
}

export class LoadLatestSharedCartSignupsOrAll implements Action {
  readonly type = LOAD_LATEST_SHARED_CART_SIGNUPS_OR_ALL;
}

/** Has the back end fetch the sign-ups anew from the back office. */
export class RefreshAllSharedCartSignups implements Action {
  readonly type = REFRESH_ALL_SHARED_CART_SIGNUPS;
}

/**
 * Offers no `requestedAt`, so code that tracks the time of the last load gets nothing from this
 * action and must not expect the field.
 */
export class RefreshAllSharedCartSignupsSuccess implements Action {
  readonly type = REFRESH_ALL_SHARED_CART_SIGNUPS_SUCCESS;
  constructor(readonly signups: SharedCartSignup[]) {}
}

export class RefreshAllSharedCartSignupsError implements Action {
  readonly type = REFRESH_ALL_SHARED_CART_SIGNUPS_ERROR;
  constructor(readonly error: unknown) {}
}

/**
 * Only the id travels, so the sender needs no loaded sign-up to ask for a refresh.
 */
export class RefreshSharedCartSignup implements Action {
  readonly type = REFRESH_SHARED_CART_SIGNUP;
  constructor(readonly signupId: string) {}
}

/**
 * Brings one object, not an array as RefreshAllSharedCartSignupsSuccess does, so a reducer has to
 * put it in place of a single entry and leave the others alone.
 */
export class RefreshSharedCartSignupSuccess implements Action {
  readonly type = REFRESH_SHARED_CART_SIGNUP_SUCCESS;
  constructor(readonly signup: SharedCartSignup) {}
}

/**
 * Does not repeat the `signupId` of the request. With several refreshes under way, this action
 * alone does not show which one failed.
 */
export class RefreshSharedCartSignupError implements Action {
  readonly type = REFRESH_SHARED_CART_SIGNUP_ERROR;
  constructor(readonly error: unknown) {}
}
