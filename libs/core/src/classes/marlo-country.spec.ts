/*
 * Checks that a country made from a bare name gets its code and other spellings by lookup, whether
 * the name is a code, an alias or in another case, and that values already given are kept.
 */
import { IsoCountryCodes } from '../constants/locale/iso-country-codes';
import { MarloCountry } from './marlo-country';

describe('MarloCountry', () => {
  it.each([
    ['jp', 'JP', 'japan'],
    ['Japan', 'JP', 'jp'],
    ['UNITED STATES', 'US', 'usa'],
    ['America', 'US', 'united states'],
    ['England', 'GB', 'united kingdom'],
    ["Cote d'Ivoire", 'CI', 'ivory coast'],
    ['Trinidad and Tobago', 'TT', 'tt'],
  ])('knows %s', (name, code, otherName) => {
    const country = new MarloCountry({ name });
    expect(country.country_code).toBe(code);
    expect(country.alternate_names).toContain(otherName);
  });

  // A mere beginning such as "Unit" must not match.
  it.each(['Unit', 'Atlantis', '', undefined, null])('finds no country for %s', name => {
    const country = new MarloCountry({ name: name as string });
    expect(country.alternate_names).toEqual([]);
    expect(country.country_code).toBeUndefined();
  });

  it('knows every country that the code compares with, and keeps what the back end says', () => {
    const unknown = Object.values(IsoCountryCodes).filter(
      code => new MarloCountry({ name: code }).country_code !== code,
    );
    expect(unknown).toEqual([]);
    // The made-up code XJ would turn into JP if the lookup overrode given values.
    const given = { name: 'Japan', alternate_names: ['nippon'], country_code: 'XJ' };
    expect(new MarloCountry(given)).toEqual(given);
  });

  it('does not share its list of names', () => {
    // Without a copy, this push would change the names of every Japan made later.
    new MarloCountry({ name: 'Japan' }).alternate_names.push('mine');
    expect(new MarloCountry({ name: 'Japan' }).alternate_names).not.toContain('mine');
  });
});
