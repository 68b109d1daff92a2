import { Action } from '@ngrx/store';
import { PartnerProduct } from '../../classes/partner-product';

export const LOAD_ALL_PARTNER_PRODUCTS = '[PARTNER-PRODUCTS] LOAD_ALL_PARTNER_PRODUCTS';
export const LOAD_ALL_PARTNER_PRODUCTS_SUCCESS = '[PARTNER-PRODUCTS] LOAD_ALL_PARTNER_PRODUCTS_SUCCESS';
export const LOAD_ALL_PARTNER_PRODUCTS_ERROR = '[PARTNER-PRODUCTS] LOAD_ALL_PARTNER_PRODUCTS_ERROR';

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
