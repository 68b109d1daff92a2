/*
 * Defines the messages for loading assigned orders, in full or only the latest, and for updating
 * or deleting a line item of one. Requests to load carry nothing, and their successes bring a
 * list. The full and the latest load name their fields differently, so getters give both a
 * `payload` on success and an `error` on failure. That lets one helper, such as `resultOf`, read
 * either load by the same field name.
 */
import { Action } from '@ngrx/store';
import { AssignedOrder } from '../../classes/orders/assign-order';

export const LOAD_ALL_ASSIGNED_ORDERS = '[ASSIGNED_ORDER] LOAD_ALL_ASSIGNED_ORDERS';
export const LOAD_ALL_ASSIGNED_ORDERS_SUCCESS = '[ASSIGNED_ORDER] LOAD_ALL_ASSIGNED_ORDERS_SUCCESS';
export const LOAD_ALL_ASSIGNED_ORDERS_ERROR = '[ASSIGNED_ORDER] LOAD_ALL_ASSIGNED_ORDERS_ERROR';
export const LOAD_LATEST_ASSIGNED_ORDERS = '[ASSIGNED_ORDER] LOAD_LATEST_ASSIGNED_ORDERS';
export const LOAD_LATEST_ASSIGNED_ORDERS_SUCCESS = '[ASSIGNED_ORDER] LOAD_LATEST_ASSIGNED_ORDERS_SUCCESS';
export const LOAD_LATEST_ASSIGNED_ORDERS_ERROR = '[ASSIGNED_ORDER] LOAD_LATEST_ASSIGNED_ORDERS_ERROR';
/**
 * A third way to ask for a load, with no success or error of its own name.
 */
export const LOAD_LATEST_ASSIGNED_ORDERS_OR_ALL = '[INVENTORY_PRODUCTS] LOAD_LATEST_ASSIGNED_ORDERS_OR_ALL';
export const UPDATE_ASSIGN_ORDER_LINE_ITEM = '[ASSIGNED_ORDER] UPDATE_ASSIGN_ORDER_LINE_ITEM';
export const UPDATE_ASSIGN_ORDER_LINE_ITEM_SUCCESS = '[ASSIGNED_ORDER] UPDATE_ASSIGN_ORDER_LINE_ITEM_SUCCESS';
export const UPDATE_ASSIGN_ORDER_LINE_ITEM_ERROR = '[ASSIGNED_ORDER] UPDATE_ASSIGN_ORDER_LINE_ITEM_ERROR';
export const DELETE_ASSIGN_ORDER_LINE_ITEM = '[ASSIGNED_ORDER] DELETE_ASSIGN_ORDER_LINE_ITEM';
export const DELETE_ASSIGN_ORDER_LINE_ITEM_SUCCESS = '[ASSIGNED_ORDER] DELETE_ASSIGN_ORDER_LINE_ITEM_SUCCESS';
export const DELETE_ASSIGN_ORDER_LINE_ITEM_ERROR = '[ASSIGNED_ORDER] DELETE_ASSIGN_ORDER_LINE_ITEM_ERROR';

export class LoadAllAssignedOrders implements Action {
  readonly type = LOAD_ALL_ASSIGNED_ORDERS;
}

export class LoadAllAssignedOrdersSuccess implements Action {
  readonly type = LOAD_ALL_ASSIGNED_ORDERS_SUCCESS;
  constructor(
    readonly payload: AssignedOrder[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadAllAssignedOrdersError implements Action {
  readonly type = LOAD_ALL_ASSIGNED_ORDERS_ERROR;
  constructor(readonly payload: unknown) {}

  /** The name that the shared load helpers read. */
  get error(): unknown {
    // A getter lives on the prototype, so `action.error` works but a spread copy or JSON of the
    // action holds only `payload`.
    return this.payload;
  }
}

export class LoadLatestAssignedOrders implements Action {
  readonly type = LOAD_LATEST_ASSIGNED_ORDERS;
}

export class LoadLatestAssignedOrdersSuccess implements Action {
  readonly type = LOAD_LATEST_ASSIGNED_ORDERS_SUCCESS;
  /**
   * The field is named in the singular but holds a list, which may be empty.
   */
  constructor(
    readonly assignedOrder: AssignedOrder[],
    readonly requestedAt?: string,
  ) {}

  /** The name that the shared load helpers read. */
  get payload(): AssignedOrder[] {
    // Returns the same array as `assignedOrder`, not a copy, so the two names cannot drift apart.
    return this.assignedOrder;
  }
}

export class LoadLatestAssignedOrdersError implements Action {
  readonly type = LOAD_LATEST_ASSIGNED_ORDERS_ERROR;
  constructor(readonly error: unknown) {}
}

export class LoadLatestAssignedOrdersOrAll implements Action {
  readonly type = LOAD_LATEST_ASSIGNED_ORDERS_OR_ALL;
}

export class UpdateAssignOrderLineItem implements Action {
  readonly type = UPDATE_ASSIGN_ORDER_LINE_ITEM;
  /**
   * Carries an assigned order although the name speaks of a line item; nothing in the action
   * points out which item is meant.
   */
  constructor(readonly assignOrder: AssignedOrder) {}
}

export class UpdateAssignOrderLineItemSuccess implements Action {
  readonly type = UPDATE_ASSIGN_ORDER_LINE_ITEM_SUCCESS;
  constructor(readonly assignOrder: AssignedOrder) {}
}

export class UpdateAssignOrderLineItemError implements Action {
  readonly type = UPDATE_ASSIGN_ORDER_LINE_ITEM_ERROR;
  constructor(readonly error: unknown) {}
}

export class DeleteAssignOrderLineItem implements Action {
  readonly type = DELETE_ASSIGN_ORDER_LINE_ITEM;
  /**
   * Has the same payload as the update, so the class chosen at dispatch is all that makes it a
   * deletion.
   */
  constructor(readonly assignOrder: AssignedOrder) {}
}

export class DeleteAssignOrderLineItemSuccess implements Action {
  readonly type = DELETE_ASSIGN_ORDER_LINE_ITEM_SUCCESS;
  constructor(readonly assignOrder: AssignedOrder) {}
}

export class DeleteAssignOrderLineItemError implements Action {
  readonly type = DELETE_ASSIGN_ORDER_LINE_ITEM_ERROR;
  /**
   * Brings only the cause. A listener that removed something ahead of the answer cannot learn from
   * this action what to put back.
   */
  constructor(readonly error: unknown) {}
}
