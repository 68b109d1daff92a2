import { COUNTRY_CODES, findCountry } from '../../constants/locale/country-names';
import { DefaultLangCode, langToLocale, toStandardLanguage } from '../../constants/locale/languages';
import { keepLast } from '../../utils/keep-last';
import { appLocale, isEnglish } from '../../utils/app-locale';

/** Their full names begin with another country's. */
const SHORT_NAMED = ['HK', 'MO'];

/** Lists translate one country after the other into the same language. */
const namesIn = keepLast((language: string) => {
  const locale = language === 'zh' ? langToLocale.zh : toStandardLanguage(language);
  const names = new Intl.DisplayNames(locale, { type: 'region' });
  const shortNames = new Intl.DisplayNames(locale, { type: 'region', style: 'short' });
  return (code: string) => (SHORT_NAMED.includes(code) ? shortNames : names).of(code) ?? code;
});

export function getCountryName(code: string, language: string): string {
  return namesIn(language)(code);
}

/** A country that records name in English, in the user's language. What is no country stays as it is. */
export function localCountryName(name: string | null | undefined): string {
  const code = name && !isEnglish() ? findCountry(name)?.code : undefined;
  return code ? getCountryName(code, appLocale()) : (name ?? '');
}

/** English lists come in their order already. */
export function inLocalOrder(names: readonly string[]): readonly string[] {
  const { compare } = new Intl.Collator(appLocale());
  return isEnglish() ? names : [...names].sort((a, b) => compare(localCountryName(a), localCountryName(b)));
}

/** The code of the country that has the name in that language. */
export function findCountryCode(name: string, language: string): string | undefined {
  if (language === DefaultLangCode) {
    return findCountry(name)?.code;
  }
  const wanted = name.toLowerCase();
  return COUNTRY_CODES.split(' ').find(code => getCountryName(code, language).toLowerCase() === wanted);
}
