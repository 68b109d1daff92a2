import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideStore } from '@ngrx/store';
import { Observable, firstValueFrom } from 'rxjs';
import { MarloUser } from '../../classes/user/marlo-user';
import { MLM } from '../../constants/firms/mlm';
import { CountryEffect } from '../effects/countries.effects';
import { CountryFacade } from '../facades/countries.facade';
import { countriesReducer } from '../reducers/countries.reducer';

const now = <T>(stream: Observable<T>) => firstValueFrom(stream);

describe('the countries', () => {
  let countries: CountryFacade;
  let http: HttpTestingController;

  const answer = (address: string | RegExp, ...names: [number, string, string?][]) =>
    http
      .expectOne(({ url }) => (typeof address === 'string' ? url.endsWith(address) : address.test(url)))
      .flush(names.map(([id, name, country_code]) => ({ id, name, country_code })));

  beforeEach(() => {
    TestBed.configureTestingModule({
      providers: [
        provideStore(
          { countries: countriesReducer, user: (state: object = {}) => state },
          { initialState: { user: { marloUser: new MarloUser({ pk: 1 }) } } },
        ),
        provideEffects(CountryEffect),
      ],
    });
    countries = TestBed.inject(CountryFacade);
    http = TestBed.inject(HttpTestingController);
  });

  function load(): void {
    countries.loadLatestMarloCountriesOrAll();
    answer('/api/v1/countries', [1, 'Singapore'], [2, 'United States'], [3, 'Canada'], [4, 'New Zealand']);
  }

  it('has six empty regions before they are loaded', async () => {
    expect((await now(countries.regions$)).map(region => region.countries)).toEqual([[], [], [], [], [], []]);
    expect(await now(countries.sortedAllCountryNames$)).toEqual([]);
  });

  it('are loaded once, and then by their changes, which keep their places', async () => {
    load();
    countries.loadLatestMarloCountriesOrAll();
    answer(/countries\?since_date_timestamp=\d+$/, [2, 'United States of America', 'US'], [5, 'Australia']);
    expect((await now(countries.allCountries$)).map(({ name }) => name)).toEqual([
      'Singapore',
      'United States of America',
      'Canada',
      'New Zealand',
      'Australia',
    ]);
  });

  it('are found by any of their names and by their codes', async () => {
    load();
    const ids = await Promise.all([
      now(countries.getCountryByName$('CANADA')),
      now(countries.getCountryByName$('usa')),
      now(countries.getCountryByCode$('sg')),
      now(countries.getCountryByName$('Can')),
      now(countries.getCountryByCode$(undefined)),
    ]);
    expect(ids.map(country => country?.id)).toEqual([3, 2, 1, undefined, undefined]);
  });

  it.each([
    [['US', 'CA'], ['United States', 'Canada'], [['U.S./Canada', 'Canada', 'United States']]],
    [['NZ'], ['New Zealand'], [['AUNZ', 'New Zealand']]],
    [['US'], ['United States'], [['U.S./Canada', 'Canada', 'United States']]],
  ])('are limited to those of a firm that names %s', async (codes, names, regions) => {
    load();
    const firm = { supportedContentCountryCodes: codes } as unknown as MLM;
    expect((await now(countries.getCountriesForPartner$(firm))).map(({ name }) => name)).toEqual(names);
    expect(
      (await now(countries.getRegionsForPartner$(firm))).map(region => [
        region.name,
        ...(region.countries ?? []).map(({ name }) => name),
      ]),
    ).toEqual(regions);
  });

  it('are all there for a firm that names none', async () => {
    load();
    expect(await now(countries.getCountriesForPartner$(null))).toHaveLength(4);
    expect((await now(countries.getRegionsForPartner$({} as MLM))).map(({ name }) => name)).toEqual([
      'U.S./Canada',
      'LATAM',
      'Europe',
      'Asia',
      'AUNZ',
      'Africa',
    ]);
  });
});
