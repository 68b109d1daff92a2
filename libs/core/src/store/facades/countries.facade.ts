import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Observable } from 'rxjs';
import { MarloCountry, MarloRegion } from '../../classes/marlo-country';
import { MLM } from '../../constants/firms/mlm';
import { LoadLatestMarloCountriesOrAll } from '../actions/countries.actions';
import { CountryQuery } from '../queries/countries.query';
import { getCountriesStatus } from '../selectors/countries.selectors';

/** The one door through which screens read the countries. */
@Injectable({ providedIn: 'root' })
export class CountryFacade {
  private readonly store = inject(Store);
  private readonly countryQuery = inject(CountryQuery);

  readonly allCountries$ = this.countryQuery.selectAllCountries$;
  readonly countriesStatus$ = this.store.select(getCountriesStatus);
  readonly regions$ = this.countryQuery.getCountryRegions();
  readonly sortedAllCountryNames$ = this.countryQuery.getSortedCountryNames();

  getCountryByName$(name: string | null | undefined): Observable<MarloCountry | undefined> {
    return this.countryQuery.getCountryByName(name);
  }

  getCountryByCode$(code: string | null | undefined): Observable<MarloCountry | undefined> {
    return this.countryQuery.getCountryByCode(code);
  }

  getCountriesForPartner$(mlm: MLM | null | undefined): Observable<MarloCountry[]> {
    return this.countryQuery.getCountriesForPartner(mlm);
  }

  getRegionsForPartner$(mlm: MLM | null | undefined): Observable<MarloRegion[]> {
    return this.countryQuery.getRegionsForPartner(mlm);
  }

  loadLatestMarloCountriesOrAll(): void {
    this.store.dispatch(new LoadLatestMarloCountriesOrAll());
  }
}
