import { Action } from '@ngrx/store';
import { AssignOrder, InventoryProducts } from '../../classes/orders/assign-order';
import { Task } from '../../classes/tasks/task';

export const LOAD_ALL_INVENTORY_PRODUCTS = '[INVENTORY_PRODUCTS] LOAD_ALL_INVENTORY_PRODUCTS';
export const LOAD_ALL_INVENTORY_PRODUCTS_SUCCESS = '[INVENTORY_PRODUCTS] LOAD_ALL_INVENTORY_PRODUCTS_SUCCESS';
export const LOAD_ALL_INVENTORY_PRODUCTS_ERROR = '[INVENTORY_PRODUCTS] LOAD_ALL_INVENTORY_PRODUCTS_ERROR';
export const LOAD_LATEST_INVENTORY_PRODUCTS = '[INVENTORY_PRODUCTS] LOAD_LATEST_INVENTORY_PRODUCTS';
export const LOAD_LATEST_INVENTORY_PRODUCTS_SUCCESS = '[INVENTORY_PRODUCTS] LOAD_LATEST_INVENTORY_PRODUCTS_SUCCESS';
export const LOAD_LATEST_INVENTORY_PRODUCTS_ERROR = '[INVENTORY_PRODUCTS] LOAD_LATEST_INVENTORY_PRODUCTS_ERROR';
export const LOAD_LATEST_INVENTORY_PRODUCTS_OR_ALL = '[INVENTORY_PRODUCTS] LOAD_LATEST_INVENTORY_PRODUCTS_OR_ALL';
export const ADD_ASSIGN_ORDER = '[INVENTORY_PRODUCTS] ADD_ASSIGN_ORDER';
export const ADD_ASSIGN_ORDER_SUCCESS = '[INVENTORY_PRODUCTS] ADD_ASSIGN_ORDER_SUCCESS';
export const ADD_ASSIGN_ORDER_ERROR = '[INVENTORY_PRODUCTS] ADD_ASSIGN_ORDER_ERROR';
export const TOGGLE_SELECTED_INVENTORY_PRODUCT_ID = '[INVENTORY_PRODUCTS] TOGGLE_SELECTED_INVENTORY_PRODUCT_ID';
export const SET_SELECTED_INVENTORY_PRODUCT_IDS = '[INVENTORY_PRODUCTS] SET_SELECTED_INVENTORY_PRODUCT_IDS';

export class LoadAllInventoryProducts implements Action {
  readonly type = LOAD_ALL_INVENTORY_PRODUCTS;
}

export class LoadAllInventoryProductsSuccess implements Action {
  readonly type = LOAD_ALL_INVENTORY_PRODUCTS_SUCCESS;
  constructor(
    readonly payload: InventoryProducts[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadAllInventoryProductsError implements Action {
  readonly type = LOAD_ALL_INVENTORY_PRODUCTS_ERROR;
  constructor(readonly payload: unknown) {}

  /** The name that the shared load helpers read. */
  get error(): unknown {
    return this.payload;
  }
}

export class LoadLatestInventoryProducts implements Action {
  readonly type = LOAD_LATEST_INVENTORY_PRODUCTS;
}

export class LoadLatestInventoryProductsSuccess implements Action {
  readonly type = LOAD_LATEST_INVENTORY_PRODUCTS_SUCCESS;
  constructor(
    readonly inventoryProducts: InventoryProducts[],
    readonly requestedAt?: string,
  ) {}

  /** The name that the shared load helpers read. */
  get payload(): InventoryProducts[] {
    return this.inventoryProducts;
  }
}

export class LoadLatestInventoryProductsError implements Action {
  readonly type = LOAD_LATEST_INVENTORY_PRODUCTS_ERROR;
  constructor(readonly error: unknown) {}
}

export class LoadLatestInventoryProductsOrAll implements Action {
  readonly type = LOAD_LATEST_INVENTORY_PRODUCTS_OR_ALL;
}

export class AddAssignOrder implements Action {
  readonly type = ADD_ASSIGN_ORDER;
  constructor(readonly assignOrder: AssignOrder) {}
}

export class AddAssignOrderSuccess implements Action {
  readonly type = ADD_ASSIGN_ORDER_SUCCESS;
  constructor(readonly tasks: Task[]) {}
}

export class AddAssignOrderError implements Action {
  readonly type = ADD_ASSIGN_ORDER_ERROR;
  constructor(readonly error: unknown) {}
}

export class ToggleSelectedInventoryProductId implements Action {
  readonly type = TOGGLE_SELECTED_INVENTORY_PRODUCT_ID;
  constructor(readonly id: string) {}
}

export class SetSelectedInventoryProductIds implements Action {
  readonly type = SET_SELECTED_INVENTORY_PRODUCT_IDS;
  constructor(readonly ids: string[]) {}
}
