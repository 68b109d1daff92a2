/*
 * Carries partner orders between the code that asks for them, the code that fetches them and the
 * state that keeps them. Requests name a kind of load and mostly have no payload, while successes
 * bring lists of orders and errors bring an unknown value. A single order can also be updated,
 * with a success and an error of its own. Several classes have the same fields, so the type string
 * alone tells them apart and has to stay distinct.
 */
import { Action } from '@ngrx/store';
import { PartnerOrder } from '../../classes/orders/partner-order';

export const LOAD_ALL_PARTNER_ORDERS = '[PARTNER_ORDER] LOAD_ALL_PARTNER_ORDERS';
export const LOAD_ALL_PARTNER_ORDERS_SUCCESS = '[PARTNER_ORDER] LOAD_ALL_PARTNER_ORDERS_SUCCESS';
export const LOAD_ALL_PARTNER_ORDERS_ERROR = '[PARTNER_ORDER] LOAD_ALL_PARTNER_ORDERS_ERROR';
export const LOAD_LATEST_PARTNER_ORDERS = '[PARTNER_ORDER] LOAD_LATEST_PARTNER_ORDERS';
export const LOAD_LATEST_PARTNER_ORDERS_SUCCESS = '[PARTNER_ORDER] LOAD_LATEST_PARTNER_ORDERS_SUCCESS';
export const LOAD_LATEST_PARTNER_ORDERS_ERROR = '[PARTNER_ORDER] LOAD_LATEST_PARTNER_ORDERS_ERROR';
export const LOAD_LATEST_PARTNER_ORDERS_OR_ALL = '[PARTNER_ORDER] LOAD_LATEST_PARTNER_ORDERS_OR_ALL';
export const LOAD_LATEST_PARTNER_ORDERS_IN_BACKGROUND_SUCCESS =
  '[PARTNER_ORDER] LOAD_LATEST_PARTNER_ORDERS_IN_BACKGROUND_SUCCESS';
export const LOAD_ALL_PARTNER_ORDERS_WITH_TASKS = '[PARTNER_ORDER] LOAD_ALL_PARTNER_ORDERS_WITH_TASKS';
export const LOAD_ALL_PARTNER_ORDERS_WITH_TASKS_IF_NOT_LOADED =
  '[PARTNER_ORDER] LOAD_ALL_PARTNER_ORDERS_WITH_TASKS_IF_NOT_LOADED';
export const LOAD_ALL_PARTNER_ORDERS_WITH_TASKS_SUCCESS = '[PARTNER_ORDER] LOAD_ALL_PARTNER_ORDERS_WITH_TASKS_SUCCESS';
export const LOAD_ALL_PARTNER_ORDERS_WITH_TASKS_ERROR = '[PARTNER_ORDER] LOAD_ALL_PARTNER_ORDERS_WITH_TASKS_ERROR';
export const UPDATE_PARTNER_ORDER = '[PARTNER_ORDER] UPDATE_PARTNER_ORDER';
export const UPDATE_PARTNER_ORDER_SUCCESS = '[PARTNER_ORDER] UPDATE_PARTNER_ORDER_SUCCESS';
export const UPDATE_PARTNER_ORDER_ERROR = '[PARTNER_ORDER] UPDATE_PARTNER_ORDER_ERROR';

export class LoadAllPartnerOrders implements Action {
  readonly type = LOAD_ALL_PARTNER_ORDERS;
}

export class LoadAllPartnerOrdersSuccess implements Action {
  readonly type = LOAD_ALL_PARTNER_ORDERS_SUCCESS;
  /**
   * Nothing fills in requestedAt when it is left out, so a handler must expect undefined before it
   * uses the string as a time.
   */
  constructor(
    readonly partnerOrders: PartnerOrder[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadAllPartnerOrdersError implements Action {
  readonly type = LOAD_ALL_PARTNER_ORDERS_ERROR;
  constructor(readonly error: unknown) {}
}

export class LoadLatestPartnerOrders implements Action {
  readonly type = LOAD_LATEST_PARTNER_ORDERS;
  /**
   * The origin changes nothing about the type: with or without it, a reducer that switches on the
   * type takes the same branch.
   */
  constructor(readonly origin?: string) {}
}

/** Without `requestedAt` it carries orders that another call brought, such as a merge of contacts. */
export class LoadLatestPartnerOrdersSuccess implements Action {
  readonly type = LOAD_LATEST_PARTNER_ORDERS_SUCCESS;
  constructor(
    readonly partnerOrders: PartnerOrder[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadLatestPartnerOrdersError implements Action {
  readonly type = LOAD_LATEST_PARTNER_ORDERS_ERROR;
  constructor(readonly error: unknown) {}
}

/**
 * Has no success or error type of its own, and no argument to steer the choice, so the handler has
 * to decide from what it knows already.
 */
export class LoadLatestPartnerOrdersOrAll implements Action {
  readonly type = LOAD_LATEST_PARTNER_ORDERS_OR_ALL;
}

/**
 * Brings the same kind of list as the success of the latest load, but under another type, so that
 * a handler can treat the two differently. It has no request time to pass on.
 */
export class LoadLatestPartnerOrdersInBackgroundSuccess implements Action {
  readonly type = LOAD_LATEST_PARTNER_ORDERS_IN_BACKGROUND_SUCCESS;
  constructor(readonly partnerOrders: PartnerOrder[]) {}
}

/** The orders that the day's tasks need, ahead of all others. */
export class LoadAllPartnerOrdersWithTasks implements Action {
  readonly type = LOAD_ALL_PARTNER_ORDERS_WITH_TASKS;
}

/**
 * Differs from the unconditional request in its type alone. The condition is not checked here; the
 * handler has to do that.
 */
export class LoadAllPartnerOrdersWithTasksIfNotLoaded implements Action {
  readonly type = LOAD_ALL_PARTNER_ORDERS_WITH_TASKS_IF_NOT_LOADED;
}

export class LoadAllPartnerOrdersWithTasksSuccess implements Action {
  readonly type = LOAD_ALL_PARTNER_ORDERS_WITH_TASKS_SUCCESS;
  constructor(readonly partnerOrders: PartnerOrder[]) {}
}

export class LoadAllPartnerOrdersWithTasksError implements Action {
  readonly type = LOAD_ALL_PARTNER_ORDERS_WITH_TASKS_ERROR;
  constructor(readonly error: unknown) {}
}

/**
 * Takes a whole order, not a set of changed fields. The action keeps the reference it is given, so
 * changing that object after the dispatch would change what later listeners read.
 */
export class UpdatePartnerOrder implements Action {
  readonly type = UPDATE_PARTNER_ORDER;
  constructor(readonly partnerOrder: PartnerOrder) {}
}

/**
 * Has the same payload as the request, so only the type shows whether the order is still to be
 * saved or has been.
 */
export class UpdatePartnerOrderSuccess implements Action {
  readonly type = UPDATE_PARTNER_ORDER_SUCCESS;
  constructor(readonly partnerOrder: PartnerOrder) {}
}

export class UpdatePartnerOrderError implements Action {
  readonly type = UPDATE_PARTNER_ORDER_ERROR;
  /**
   * The order is not included, so a handler that must undo or name the failed update has to know
   * the order from elsewhere.
   */
  constructor(readonly error: unknown) {}
}
