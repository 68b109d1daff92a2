/*
 * Supplies the country loads with their service calls and selectors, and exposes the streams that
 * loadEffects builds from them: the full load, the load of changes, and the choice between the
 * two.
 */
import { Injectable, inject } from '@angular/core';
import { CountryService } from '../../services/locale/country.service';
import { loadEffects } from '../loads/load-effects';
import { countryLoads } from '../reducers/countries.reducer';
import { getCountriesLastLoaded, getCountriesLoaded } from '../selectors/countries.selectors';

@Injectable()
export class CountryEffect {
  private readonly countryService = inject(CountryService);

  private readonly loads = loadEffects(countryLoads, {
    all: () => this.countryService.listCountries(),
    // The user is left unused, as the request for countries needs only the date.
    latest: (_user, since) => this.countryService.listCountriesSinceDate(since),
    getLoaded: getCountriesLoaded,
    getLastLoaded: getCountriesLastLoaded,
  });
  readonly loadCountries$ = this.loads.all$;
  readonly loadLatestCountries$ = this.loads.latest$;
  readonly loadLatestCountriesOrAll = this.loads.latestOrAll$;
}
