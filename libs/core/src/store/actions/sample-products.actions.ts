/*
 * Defines the messages by which sample products are loaded and picked in an NgRx store. A load
 * begins with an action without payload and is answered by a success that brings the products or
 * by an error of unknown type. The selection runs apart from the loads: its two actions carry ids
 * only, never products, and have no success or error to wait for.
 */
import { Action } from '@ngrx/store';
import { SampleProduct } from '../../classes/contacts/sent-sample';

/**
 * NgRx matches actions by this string at run time, not by class, so a value must be unique in the
 * store. Two equal strings would set off each other's reducers and effects.
 */
export const LOAD_ALL_SAMPLE_PRODUCTS = '[SAMPLE] LOAD_ALL_SAMPLE_PRODUCTS';
export const LOAD_ALL_SAMPLE_PRODUCTS_SUCCESS = '[SAMPLE] LOAD_ALL_SAMPLE_PRODUCTS_SUCCESS';
export const LOAD_ALL_SAMPLE_PRODUCTS_ERROR = '[SAMPLE] LOAD_ALL_SAMPLE_PRODUCTS_ERROR';
export const LOAD_LATEST_SAMPLE_PRODUCTS = '[SAMPLE] LOAD_LATEST_SAMPLE_PRODUCTS';
export const LOAD_LATEST_SAMPLE_PRODUCTS_SUCCESS = '[SAMPLE] LOAD_LATEST_SAMPLE_PRODUCTS_SUCCESS';
export const LOAD_LATEST_SAMPLE_PRODUCTS_ERROR = '[SAMPLE] LOAD_LATEST_SAMPLE_PRODUCTS_ERROR';
export const LOAD_LATEST_SAMPLE_PRODUCTS_OR_ALL = '[SAMPLE] LOAD_LATEST_SAMPLE_PRODUCTS_OR_ALL';
export const SET_SELECTED_PRODUCT_IDS = '[SAMPLE] SET_SELECTED_PRODUCT_IDS';
export const TOGGLE_SELECTED_PRODUCT_ID = '[SAMPLE] TOGGLE_SELECTED_PRODUCT_ID';

export class LoadAllSampleProducts implements Action {
  readonly type = LOAD_ALL_SAMPLE_PRODUCTS;
}

/**
 * `requestedAt` may be left out, so a reader has to cope with undefined.
 */
export class LoadAllSampleProductsSuccess implements Action {
  readonly type = LOAD_ALL_SAMPLE_PRODUCTS_SUCCESS;
  constructor(
    readonly sampleProducts: SampleProduct[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadAllSampleProductsError implements Action {
  readonly type = LOAD_ALL_SAMPLE_PRODUCTS_ERROR;
  constructor(readonly error: unknown) {}
}

export class LoadLatestSampleProducts implements Action {
  readonly type = LOAD_LATEST_SAMPLE_PRODUCTS;
}

export class LoadLatestSampleProductsSuccess implements Action {
  readonly type = LOAD_LATEST_SAMPLE_PRODUCTS_SUCCESS;
  constructor(
    readonly sampleProducts: SampleProduct[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadLatestSampleProductsError implements Action {
  readonly type = LOAD_LATEST_SAMPLE_PRODUCTS_ERROR;
  constructor(readonly error: unknown) {}
}

export class LoadLatestSampleProductsOrAll implements Action {
  readonly type = LOAD_LATEST_SAMPLE_PRODUCTS_OR_ALL;
}

export class SetSelectedProductIds implements Action {
  readonly type = SET_SELECTED_PRODUCT_IDS;
  constructor(readonly ids: string[]) {}
}

/**
 * Carries no on or off flag, so the outcome depends on the ids that are selected when it is
 * reduced.
 */
export class ToggleSelectedProductId implements Action {
  readonly type = TOGGLE_SELECTED_PRODUCT_ID;
  constructor(readonly id: string) {}
}
