import { Injectable } from '@angular/core';
import { Observable } from 'rxjs';
import { MarloCountry, MarloRegion } from '../../classes/marlo-country';
import { SALES_REGIONS } from '../../constants/locale/sales-regions';
import { MarloBaseService } from '../rest/marlo-base.service';

/** The countries that the back end knows; they are the same for everybody. */
@Injectable({ providedIn: 'root' })
export class CountryService extends MarloBaseService {
  readonly endPoints = {
    countries: '/api/v1/countries',
    countriesSinceDate: '/api/v1/countries?since_date_timestamp={since_date_timestamp}',
  };

  listCountries(): Observable<MarloCountry[]> {
    return this.list(MarloCountry, this.url(this.endPoints.countries));
  }

  listCountriesSinceDate(sinceDate: string): Observable<MarloCountry[]> {
    return this.list(MarloCountry, this.url(this.endPoints.countriesSinceDate, { since_date_timestamp: sinceDate }));
  }

  /** New records at each call: whoever asks may attach the countries. */
  listRegions(): MarloRegion[] {
    return SALES_REGIONS.map(({ name }) => new MarloRegion({ name }));
  }

  /** Finds a country by its name or another name of it, in any case. */
  getCountryByName(
    countryName: string | null | undefined,
    countries: readonly MarloCountry[] | null | undefined,
  ): MarloCountry | undefined {
    const wanted = countryName?.toLowerCase();
    return wanted
      ? countries?.find(
          ({ name, alternate_names }) => name.toLowerCase() === wanted || alternate_names.includes(wanted),
        )
      : undefined;
  }
}
