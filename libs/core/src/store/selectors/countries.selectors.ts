/*
 * Publishes the record, load and status selectors of the countries slice, derived by loadSelectors
 * from one state selector.
 */
import { loadSelectors } from '../loads/load-family';
import { CountriesState, countryAdapter, initialState } from '../reducers/countries.reducer';
import { sliceState } from '../slice-state';

/**
 * The reducer exports its start state under the general name `initialState`; take care to import
 * it from the countries reducer.
 */
export const getCountryState = sliceState<CountriesState>('countries', initialState);

const selectors = loadSelectors(getCountryState, countryAdapter, initialState);
export const selectCountryIds = selectors.selectIds;
export const selectEntitiesCountry = selectors.selectEntities;
export const selectAllCountries = selectors.selectAll;
/** How many there are. */
export const selectCountries = selectors.selectTotal;
export const getCountriesLoaded = selectors.getLoaded;
export const getCountriesLoading = selectors.getLoading;
export const getCountriesLastLoaded = selectors.getLastLoaded;
export const getCountriesStatus = selectors.getStatus;
