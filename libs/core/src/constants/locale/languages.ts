export const DefaultLangCode = 'en';

/** The locale that the back end keeps for a user of each language. */
export enum langToLocale {
  de = 'de-DE',
  en = 'en-US',
  es = 'es-ES',
  fr = 'fr-FR',
  in = 'in-ID',
  it = 'it-IT',
  ja = 'ja-JP',
  ko = 'ko-KR',
  ma = 'ma-MY',
  nl = 'nl-NL',
  pt = 'pt-BR',
  th = 'th-TH',
  zh = 'zh-TW',
  vi = 'vi-VN',
  cs = 'cs-CS',
  no = 'no-NO',
  ro = 'ro-RO',
  fi = 'fi-FI',
  sv = 'sv-SV',
}

/** Languages for which the rest of the world has another code. */
const STANDARD_CODES: Record<string, string> = { in: 'id', ma: 'ms', no: 'nb' };

export function toStandardLanguage(lang: string): string {
  return STANDARD_CODES[lang] ?? lang;
}

/** Locales that the platform knows by another name. Thai would count its years from another era. */
const STANDARD_LOCALES: Record<string, string> = {
  'cs-CS': 'cs-CZ',
  'in-ID': 'id-ID',
  'ma-MY': 'ms-MY',
  'no-NO': 'nb-NO',
  'sv-SV': 'sv-SE',
  'th-TH': 'th-TH-u-ca-gregory',
};

export function toStandardLocale(locale: string): string {
  return STANDARD_LOCALES[locale] ?? locale;
}

export function fromStandardLanguage(code: string): string {
  return code === 'nn' ? 'no' : (Object.keys(STANDARD_CODES).find(lang => STANDARD_CODES[lang] === code) ?? code);
}

export interface Language {
  code: string;
  /** In the language itself. Content is marked with these names too. */
  name: string;
  /** The app has texts in it. */
  active: boolean;
}

export const languages: readonly Language[] = [
  { code: 'in', name: 'Bahasa Indonesian', active: true },
  { code: 'ma', name: 'Bahasa Malay', active: true },
  { code: 'cs', name: 'Čeština', active: true },
  { code: 'en', name: 'English', active: true },
  { code: 'de', name: 'Deutsche', active: true },
  { code: 'es', name: 'Español', active: true },
  { code: 'fi', name: 'Suomi', active: true },
  { code: 'fr', name: 'Français', active: true },
  { code: 'it', name: 'Italiano', active: true },
  { code: 'ja', name: '日本語', active: true },
  { code: 'ko', name: '한국어', active: true },
  { code: 'nl', name: 'Nederlands', active: true },
  { code: 'no', name: 'Norsk', active: true },
  { code: 'pt', name: 'Português', active: true },
  { code: 'sv', name: 'Svenska', active: true },
  { code: 'ru', name: 'Русский язык', active: false },
  { code: 'uk', name: 'Українська', active: false },
  { code: 'th', name: 'ภาษาไทย', active: true },
  { code: 'zh', name: '中文 (Chinese)', active: true },
  { code: 'vi', name: 'Tiếng Việt', active: true },
  { code: 'ro', name: 'Limba Română', active: true },
];
