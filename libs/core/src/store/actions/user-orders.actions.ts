import { Action } from '@ngrx/store';
import { UserOrder } from '../../classes/orders/user-order';

export const LOAD_ALL_USER_ORDERS = '[USER_ORDER] LOAD_ALL_USER_ORDERS';
export const LOAD_ALL_USER_ORDERS_SUCCESS = '[USER_ORDER] LOAD_ALL_USER_ORDERS_SUCCESS';
export const LOAD_ALL_USER_ORDERS_ERROR = '[USER_ORDER] LOAD_ALL_USER_ORDERS_ERROR';
export const LOAD_LATEST_USER_ORDERS = '[USER_ORDER] LOAD_LATEST_USER_ORDERS';
export const LOAD_LATEST_USER_ORDERS_SUCCESS = '[USER_ORDER] LOAD_LATEST_USER_ORDERS_SUCCESS';
export const LOAD_LATEST_USER_ORDERS_ERROR = '[USER_ORDER] LOAD_LATEST_USER_ORDERS_ERROR';
export const LOAD_LATEST_USER_ORDERS_OR_ALL = '[USER_ORDER] LOAD_LATEST_USER_ORDERS_OR_ALL';
export const ADD_USER_ORDER = '[USER_ORDER] ADD_USER_ORDER';
export const ADD_USER_ORDER_SUCCESS = '[USER_ORDER] ADD_USER_ORDER_SUCCESS';
export const ADD_USER_ORDER_ERROR = '[USER_ORDER] ADD_USER_ORDER_ERROR';
export const UPDATE_USER_ORDER = '[USER_ORDER] UPDATE_USER_ORDER';
export const UPDATE_USER_ORDER_SUCCESS = '[USER_ORDER] UPDATE_USER_ORDER_SUCCESS';
export const UPDATE_USER_ORDER_ERROR = '[USER_ORDER] UPDATE_USER_ORDER_ERROR';
export const DELETE_USER_ORDER = '[USER_ORDER] DELETE_USER_ORDER';
export const DELETE_USER_ORDER_SUCCESS = '[USER_ORDER] DELETE_USER_ORDER_SUCCESS';
export const DELETE_USER_ORDER_ERROR = '[USER_ORDER] DELETE_USER_ORDER_ERROR';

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

export class AddUserOrder implements Action {
  readonly type = ADD_USER_ORDER;
  constructor(readonly payload: UserOrder) {}
}

export class AddUserOrderSuccess implements Action {
  readonly type = ADD_USER_ORDER_SUCCESS;
  constructor(readonly payload: UserOrder) {}
}

export class AddUserOrderError implements Action {
  readonly type = ADD_USER_ORDER_ERROR;
  constructor(readonly error: unknown) {}
}

export class UpdateUserOrder implements Action {
  readonly type = UPDATE_USER_ORDER;
  constructor(readonly payload: UserOrder) {}
}

export class UpdateUserOrderSuccess implements Action {
  readonly type = UPDATE_USER_ORDER_SUCCESS;
  constructor(readonly payload: UserOrder) {}
}

export class UpdateUserOrderError implements Action {
  readonly type = UPDATE_USER_ORDER_ERROR;
  constructor(readonly error: unknown) {}
}

export class DeleteUserOrder implements Action {
  readonly type = DELETE_USER_ORDER;
  constructor(readonly payload: UserOrder) {}
}

export class DeleteUserOrderSuccess implements Action {
  readonly type = DELETE_USER_ORDER_SUCCESS;
  constructor(readonly payload: UserOrder) {}
}

export class DeleteUserOrderError implements Action {
  readonly type = DELETE_USER_ORDER_ERROR;
  constructor(readonly error: unknown) {}
}
