import { Action } from '@ngrx/store';
import { UserOrder } from '../../classes/user-order';

export const LOAD_ALL_USER_ORDERS = '[USER_ORDER] LOAD_ALL_USER_ORDERS';
export const LOAD_ALL_USER_ORDERS_SUCCESS = '[USER_ORDER] LOAD_ALL_USER_ORDERS_SUCCESS';
export const LOAD_ALL_USER_ORDERS_ERROR = '[USER_ORDER] LOAD_ALL_USER_ORDERS_ERROR';
export const LOAD_LATEST_USER_ORDERS = '[USER_ORDER] LOAD_LATEST_USER_ORDERS';
export const LOAD_LATEST_USER_ORDERS_SUCCESS = '[USER_ORDER] LOAD_LATEST_USER_ORDERS_SUCCESS';
export const LOAD_LATEST_USER_ORDERS_ERROR = '[USER_ORDER] LOAD_LATEST_USER_ORDERS_ERROR';
export const LOAD_LATEST_USER_ORDERS_OR_ALL = '[USER_ORDER] LOAD_LATEST_USER_ORDERS_OR_ALL';

export class LoadAllUserOrders implements Action {
  readonly type = LOAD_ALL_USER_ORDERS;
}

export class LoadAllUserOrdersSuccess implements Action {
  readonly type = LOAD_ALL_USER_ORDERS_SUCCESS;
  constructor(
    readonly userOrders: UserOrder[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadAllUserOrdersError implements Action {
  readonly type = LOAD_ALL_USER_ORDERS_ERROR;
  constructor(readonly error: unknown) {}
}

export class LoadLatestUserOrders implements Action {
  readonly type = LOAD_LATEST_USER_ORDERS;
}

/** Without `requestedAt` it carries orders that another call brought, such as a merge of contacts. */
export class LoadLatestUserOrdersSuccess implements Action {
  readonly type = LOAD_LATEST_USER_ORDERS_SUCCESS;
  constructor(
    readonly userOrders: UserOrder[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadLatestUserOrdersError implements Action {
  readonly type = LOAD_LATEST_USER_ORDERS_ERROR;
  constructor(readonly error: unknown) {}
}

export class LoadLatestUserOrdersOrAll implements Action {
  readonly type = LOAD_LATEST_USER_ORDERS_OR_ALL;
}
