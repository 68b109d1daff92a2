import { Action } from '@ngrx/store';
import { MarloCountry } from '../../classes/marlo-country';

export const LOAD_ALL_MARLO_COUNTRIES = '[COUNTRY] LOAD_ALL_MARLO_COUNTRIES';
export const LOAD_ALL_MARLO_COUNTRIES_SUCCESS = '[COUNTRY] LOAD_ALL_MARLO_COUNTRIES_SUCCESS';
export const LOAD_ALL_MARLO_COUNTRIES_ERROR = '[COUNTRY] LOAD_ALL_MARLO_COUNTRIES_ERROR';
export const LOAD_LATEST_MARLO_COUNTRIES = '[COUNTRY] LOAD_LATEST_MARLO_COUNTRIES';
export const LOAD_LATEST_MARLO_COUNTRIES_SUCCESS = '[COUNTRY] LOAD_LATEST_MARLO_COUNTRIES_SUCCESS';
export const LOAD_LATEST_MARLO_COUNTRIES_ERROR = '[COUNTRY] LOAD_LATEST_MARLO_COUNTRIES_ERROR';
export const LOAD_LATEST_MARLO_COUNTRIES_OR_ALL = '[COUNTRY] LOAD_LATEST_MARLO_COUNTRIES_OR_ALL';

export class LoadAllMarloCountries implements Action {
  readonly type = LOAD_ALL_MARLO_COUNTRIES;
}

export class LoadAllMarloCountriesSuccess implements Action {
  readonly type = LOAD_ALL_MARLO_COUNTRIES_SUCCESS;
  constructor(
    readonly countries: MarloCountry[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadAllMarloCountriesError implements Action {
  readonly type = LOAD_ALL_MARLO_COUNTRIES_ERROR;
  constructor(readonly error: unknown) {}
}

export class LoadLatestMarloCountries implements Action {
  readonly type = LOAD_LATEST_MARLO_COUNTRIES;
}

export class LoadLatestMarloCountriesSuccess implements Action {
  readonly type = LOAD_LATEST_MARLO_COUNTRIES_SUCCESS;
  constructor(
    readonly countries: MarloCountry[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadLatestMarloCountriesError implements Action {
  readonly type = LOAD_LATEST_MARLO_COUNTRIES_ERROR;
  constructor(readonly error: unknown) {}
}

export class LoadLatestMarloCountriesOrAll implements Action {
  readonly type = LOAD_LATEST_MARLO_COUNTRIES_OR_ALL;
}
