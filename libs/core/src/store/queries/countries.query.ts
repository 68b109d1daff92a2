import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Observable, map } from 'rxjs';
import { MarloCountry, MarloRegion } from '../../classes/marlo-country';
import { MLM } from '../../constants/firms/mlm';
import { SALES_REGIONS } from '../../constants/locale/sales-regions';
import { CountryService } from '../../services/locale/country.service';
import { selectAllCountries } from '../selectors/countries.selectors';

/** Finds, sorts and groups the countries that the back end knows. */
@Injectable({ providedIn: 'root' })
export class CountryQuery {
  private readonly countryService = inject(CountryService);

  readonly selectAllCountries$ = inject(Store).select(selectAllCountries);

  getCountryByName(name: string | null | undefined): Observable<MarloCountry | undefined> {
    return this.selectAllCountries$.pipe(map(countries => this.countryService.getCountryByName(name, countries)));
  }

  getCountryByCode(code: string | null | undefined): Observable<MarloCountry | undefined> {
    const wanted = code?.toLowerCase();
    return this.selectAllCountries$.pipe(
      map(countries =>
        wanted
          ? countries.find(
              ({ country_code, alternate_names }) =>
                country_code?.toLowerCase() === wanted || alternate_names.includes(wanted),
            )
          : undefined,
      ),
    );
  }

  /** The countries that the firm's content may be limited to: all, unless the firm names some. */
  getCountriesForPartner(mlm: MLM | null | undefined): Observable<MarloCountry[]> {
    const codes = mlm?.supportedContentCountryCodes ?? [];
    return this.selectAllCountries$.pipe(
      map(countries =>
        codes.length ? countries.filter(({ country_code }) => codes.includes(country_code ?? '')) : countries,
      ),
    );
  }

  /** The regions that hold at least one of those countries, each with all of its own. */
  getRegionsForPartner(mlm: MLM | null | undefined): Observable<MarloRegion[]> {
    const codes = mlm?.supportedContentCountryCodes ?? [];
    const isSupported = ({ country_code }: MarloCountry) => codes.includes(country_code ?? '');
    return this.getCountryRegions().pipe(
      map(regions => (codes.length ? regions.filter(({ countries }) => countries?.some(isSupported)) : regions)),
    );
  }

  getSortedCountries(): Observable<MarloCountry[]> {
    return this.selectAllCountries$.pipe(
      map(countries => countries.slice().sort((a, b) => (a.name < b.name ? -1 : Number(a.name > b.name)))),
    );
  }

  getSortedCountryNames(): Observable<string[]> {
    return this.getSortedCountries().pipe(map(countries => countries.map(({ name }) => name)));
  }

  getCountryRegions(): Observable<MarloRegion[]> {
    const regions = this.countryService.listRegions();
    return this.getSortedCountries().pipe(
      map(sorted =>
        regions.map(({ name }) => new MarloRegion({ name, countries: this.filterCountriesForRegion(name, sorted) })),
      ),
    );
  }

  filterCountriesForRegion(region: string, countries: readonly MarloCountry[]): MarloCountry[] {
    const wanted = region.toLowerCase();
    const names = SALES_REGIONS.find(({ name }) => name.toLowerCase() === wanted)?.countries ?? [];
    return countries.filter(({ name }) => names.includes(name));
  }
}
