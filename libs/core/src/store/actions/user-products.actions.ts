import { Action } from '@ngrx/store';
import { UserProduct } from '../../classes/orders/user-order';

export const LOAD_ALL_USER_PRODUCTS = '[USER-PRODUCTS] LOAD_ALL_USER_PRODUCTS';
export const LOAD_ALL_USER_PRODUCTS_SUCCESS = '[USER-PRODUCTS] LOAD_ALL_USER_PRODUCTS_SUCCESS';
export const LOAD_ALL_USER_PRODUCTS_ERROR = '[USER-PRODUCTS] LOAD_ALL_USER_PRODUCTS_ERROR';
export const ADD_USER_PRODUCT = '[USER_ORDER] ADD_USER_PRODUCT';
export const ADD_USER_PRODUCT_SUCCESS = '[USER_ORDER] ADD_USER_PRODUCT_SUCCESS';
export const ADD_USER_PRODUCT_ERROR = '[USER_ORDER] ADD_USER_PRODUCT_ERROR';

export class LoadAllUserProducts implements Action {
  readonly type = LOAD_ALL_USER_PRODUCTS;
}

export class LoadAllUserProductsSuccess implements Action {
  readonly type = LOAD_ALL_USER_PRODUCTS_SUCCESS;
  constructor(
    readonly payload: UserProduct[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadAllUserProductsError implements Action {
  readonly type = LOAD_ALL_USER_PRODUCTS_ERROR;
  constructor(readonly payload: unknown) {}

  /** The name that the shared load helpers read. */
  get error(): unknown {
    return this.payload;
  }
}

export class AddUserProduct implements Action {
  readonly type = ADD_USER_PRODUCT;
  constructor(readonly payload: UserProduct) {}
}

export class AddUserProductSuccess implements Action {
  readonly type = ADD_USER_PRODUCT_SUCCESS;
  constructor(readonly payload: UserProduct) {}
}

export class AddUserProductError implements Action {
  readonly type = ADD_USER_PRODUCT_ERROR;
  constructor(readonly payload: unknown) {}
}
