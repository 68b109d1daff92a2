import { Action } from '@ngrx/store';
import { UserProduct } from '../../classes/user-order';

export const LOAD_ALL_USER_PRODUCTS = '[USER-PRODUCTS] LOAD_ALL_USER_PRODUCTS';
export const LOAD_ALL_USER_PRODUCTS_SUCCESS = '[USER-PRODUCTS] LOAD_ALL_USER_PRODUCTS_SUCCESS';
export const LOAD_ALL_USER_PRODUCTS_ERROR = '[USER-PRODUCTS] LOAD_ALL_USER_PRODUCTS_ERROR';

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
  constructor(readonly error: unknown) {}
}
