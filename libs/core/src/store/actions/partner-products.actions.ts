/*
 * Names the steps of loading partner products, in full or only the latest, and gives each step a
 * class for its payload. Requests take no arguments; a success brings the products and perhaps the
 * time of the request, an error brings an unknown value. The last action stands apart, as it
 * borrows the type of an event from outside this group.
 */
import { Action } from '@ngrx/store';
import { PartnerProduct } from '../../classes/orders/partner-product';

export const LOAD_ALL_PARTNER_PRODUCTS = '[PARTNER-PRODUCTS] LOAD_ALL_PARTNER_PRODUCTS';
export const LOAD_ALL_PARTNER_PRODUCTS_SUCCESS = '[PARTNER-PRODUCTS] LOAD_ALL_PARTNER_PRODUCTS_SUCCESS';
export const LOAD_ALL_PARTNER_PRODUCTS_ERROR = '[PARTNER-PRODUCTS] LOAD_ALL_PARTNER_PRODUCTS_ERROR';
export const LOAD_LATEST_PARTNER_PRODUCTS = '[PARTNER-PRODUCTS] LOAD_LATEST_PARTNER_PRODUCTS';
export const LOAD_LATEST_PARTNER_PRODUCTS_SUCCESS = '[PARTNER-PRODUCTS] LOAD_LATEST_PARTNER_PRODUCTS_SUCCESS';
export const LOAD_LATEST_PARTNER_PRODUCTS_ERROR = '[PARTNER-PRODUCTS] LOAD_LATEST_PARTNER_PRODUCTS_ERROR';
export const LOAD_LATEST_PARTNER_PRODUCTS_OR_ALL = '[PARTNER-PRODUCTS] LOAD_LATEST_PARTNER_PRODUCTS_OR_ALL';
/**
 * Has no prefix because it must equal the sign-out's type letter for letter; with one, a reducer
 * that matches on this constant would no longer react to a sign-out.
 */
export const PARTNER_PRODUCTS_LOGOUT = 'LOGOUT_SUCCESS';

export class LoadAllPartnerProducts implements Action {
  readonly type = LOAD_ALL_PARTNER_PRODUCTS;
}

export class LoadAllPartnerProductsSuccess implements Action {
  readonly type = LOAD_ALL_PARTNER_PRODUCTS_SUCCESS;
  constructor(
    readonly partnerProducts: PartnerProduct[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadAllPartnerProductsError implements Action {
  readonly type = LOAD_ALL_PARTNER_PRODUCTS_ERROR;
  constructor(readonly error: unknown) {}
}

export class LoadLatestPartnerProducts implements Action {
  readonly type = LOAD_LATEST_PARTNER_PRODUCTS;
}

/**
 * Has the same fields as the success of the full load, so a reducer has to switch on the type to
 * know whether to replace its list or merge into it.
 */
export class LoadLatestPartnerProductsSuccess implements Action {
  readonly type = LOAD_LATEST_PARTNER_PRODUCTS_SUCCESS;
  constructor(
    readonly partnerProducts: PartnerProduct[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadLatestPartnerProductsError implements Action {
  readonly type = LOAD_LATEST_PARTNER_PRODUCTS_ERROR;
  constructor(readonly error: unknown) {}
}

export class LoadLatestPartnerProductsOrAll implements Action {
  readonly type = LOAD_LATEST_PARTNER_PRODUCTS_OR_ALL;
}

/**
 * Has the type of a sign-out's success, and empties the store like it.
 * @public It is never sent itself.
 */
export class PartnerProductsLogout implements Action {
  readonly type = PARTNER_PRODUCTS_LOGOUT;
}
