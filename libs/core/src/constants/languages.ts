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

export function fromStandardLanguage(code: string): string {
  return code === 'nn' ? 'no' : (Object.keys(STANDARD_CODES).find(lang => STANDARD_CODES[lang] === code) ?? code);
}
