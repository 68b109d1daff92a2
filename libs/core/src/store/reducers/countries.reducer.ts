/*
 * Keeps the countries as an ngrx entity collection with its load state beside it. The load actions
 * are tied together in one family, and that family and the adapter give the reducer its only
 * handlers. An action that isn't named in the family therefore has no handler of its own here.
 */
import { createEntityAdapter } from '@ngrx/entity';
import { MarloCountry } from '../../classes/marlo-country';
import * as actions from '../actions/countries.actions';
import { LoadState, initialLoadState, loadFamily, loadHandlers } from '../loads/load-family';
import { createSliceReducer } from '../slice-reducer';

export type CountriesState = LoadState<MarloCountry>;

/**
 * Without a `selectId`, the adapter keys each record by its `id`.
 */
export const countryAdapter = createEntityAdapter<MarloCountry>();

export const initialState: CountriesState = countryAdapter.getInitialState(initialLoadState);

export const countryLoads = loadFamily({
  all: actions.LoadAllMarloCountries,
  allSuccess: actions.LoadAllMarloCountriesSuccess,
  allError: actions.LoadAllMarloCountriesError,
  latest: actions.LoadLatestMarloCountries,
  latestSuccess: actions.LoadLatestMarloCountriesSuccess,
  latestError: actions.LoadLatestMarloCountriesError,
  latestOrAll: actions.LoadLatestMarloCountriesOrAll,
  records: ({ countries }) => countries,
});

export const countriesReducer = createSliceReducer(initialState, loadHandlers(countryLoads, countryAdapter));
