/*
 * Runs MarloUserQuery against a real store holding only the country and user reducers, with two
 * countries loaded. Users sign in and out by dispatched actions, and the values that a stream
 * emits are collected and compared.
 */
import { TestBed } from '@angular/core/testing';
import { Store, provideStore } from '@ngrx/store';
import { Observable } from 'rxjs';
import { Contact } from '../../classes/contacts/contact';
import { MarloCountry } from '../../classes/marlo-country';
import { MarloUser } from '../../classes/user/marlo-user';
import { Values } from '../../classes/record';
import { MLMS } from '../../constants/firms/mlms';
import { LoadAllMarloCountriesSuccess } from '../actions/countries.actions';
import { GetUserSuccess, LogoutSuccess } from '../actions/user.actions';
import { countriesReducer } from '../reducers/countries.reducer';
import { userReducer } from '../reducers/user.reducer';
import { MarloUserQuery } from './marlo-user.query';

describe('what follows from the signed-in user', () => {
  let store: Store;
  let query: MarloUserQuery;

  // The values are spread after pk, so a case may replace any field of the user.
  const signIn = (values: Values<MarloUser>) => store.dispatch(new GetUserSuccess(new MarloUser({ pk: 1, ...values })));

  // Returns the live array: values emitted after the call still land in it, which lets a test
  // subscribe first and sign in later.
  function valuesOf<T>(stream: Observable<T>): T[] {
    const values: T[] = [];
    stream.subscribe(value => values.push(value));
    return values;
  }

  beforeEach(() => {
    TestBed.configureTestingModule({ providers: [provideStore({ countries: countriesReducer, user: userReducer })] });
    store = TestBed.inject(Store);
    query = TestBed.inject(MarloUserQuery);
    store.dispatch(
      new LoadAllMarloCountriesSuccess([
        new MarloCountry({ id: 1, name: 'United States' }),
        new MarloCountry({ id: 2, name: 'France' }),
      ]),
    );
  });

  it('the kinds of contacts, which stop with the sign-out', () => {
    const lists = valuesOf(query.getMarloUserAvailableContactTypes());
    signIn({ partner_mlm: 'orvitta' });
    store.dispatch(new LogoutSuccess());
    // One list for the whole run: the sign-out must neither emit an empty list nor repeat the old
    // one.
    expect(lists).toHaveLength(1);
    expect(lists[0].at(0)).toBe('prospect');
    expect(lists[0].at(-1)).toBe('sideline');
  });

  it.each([
    ['France', 'USA', 'FR'],
    ['france', 'USA', 'FR'],
    ['Atlantis', 'USA', undefined],
    [undefined, 'USA', 'US'],
    [undefined, 'Atlantis', null],
  ])('the phone code of a contact in %s for a user in %s', (country, userCountry, code) => {
    // Signing in comes first, so that the subscription starts from the finished state and yields
    // exactly one value. An unknown country of the contact gives undefined, an unknown country of
    // the user null.
    signIn({ country: userCountry });
    expect(valuesOf(query.getContactCountryCodeByCountry(new Contact({ country })))).toEqual([code]);
  });

  it('the page on prospecting for their country, or for all others', () => {
    const firm = MLMS.find(({ prospectingDisabledDisclaimer }) => prospectingDisabledDisclaimer)!;
    const { disclaimerLinks } = firm.prospectingDisabledDisclaimer!;
    // Called without a code, it finds the link that has no countryCode, which is the page for all
    // other countries.
    const linkFor = (code?: string) => disclaimerLinks.find(({ countryCode }) => countryCode === code)?.link ?? '';
    const links = valuesOf(query.getProspectingDisclaimerLink());
    signIn({ partner_mlm: firm.id, country: 'Japan' });
    signIn({ partner_mlm: firm.id, country: 'France' });
    signIn({ partner_mlm: 'other', country: 'Japan' });
    // Japan gets its own page if the firm has one, France the general page, and a firm without a
    // disclaimer an empty string.
    expect(links).toEqual([linkFor('JP') || linkFor(), linkFor(), '']);
  });
});
