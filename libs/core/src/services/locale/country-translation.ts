import { COUNTRY_CODES, findCountry } from '../../constants/country-names';
import { DefaultLangCode, toStandardLanguage } from '../../constants/languages';
import { keepLast } from '../../utils/keep-last';

/** Their full names begin with another country's. */
const SHORT_NAMED = ['HK', 'MO'];

/** Lists translate one country after the other into the same language. */
const namesIn = keepLast((language: string) => {
  const locale = toStandardLanguage(language);
  const names = new Intl.DisplayNames(locale, { type: 'region' });
  const shortNames = new Intl.DisplayNames(locale, { type: 'region', style: 'short' });
  return (code: string) => (SHORT_NAMED.includes(code) ? shortNames : names).of(code) ?? code;
});

export function getCountryName(code: string, language: string): string {
  return namesIn(language)(code);
}

/** The code of the country that has the name in that language. */
export function findCountryCode(name: string, language: string): string | undefined {
  if (language === DefaultLangCode) {
    return findCountry(name)?.code;
  }
  const wanted = name.toLowerCase();
  return COUNTRY_CODES.split(' ').find(code => getCountryName(code, language).toLowerCase() === wanted);
}
