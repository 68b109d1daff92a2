import { toStandardLanguage } from '../../constants/locale/languages';
import { dayjs } from '../../utils/dates';

/** The library's Chinese and Vietnamese say "within 5 days" for "in 5 days", and its Romanian "21 zile". */
const corrected =
  (words: object) =>
  ({ default: { relativeTime } }: { default: ILocale }) =>
    Object.assign(relativeTime, words);

const withDe = (unit: string) => (count: number) => `${count} ${count < 20 ? '' : 'de '}${unit}`;

/** The date library's words for spans of time and its first day of the week, loaded when a user first needs them. */
const loaders: Record<string, () => Promise<unknown>> = {
  cs: () => import('dayjs/locale/cs'),
  de: () => import('dayjs/locale/de'),
  es: () => import('dayjs/locale/es'),
  fi: () => import('dayjs/locale/fi'),
  fr: () => import('dayjs/locale/fr'),
  id: () => import('dayjs/locale/id'),
  it: () => import('dayjs/locale/it'),
  ja: () => import('dayjs/locale/ja'),
  ko: () => import('dayjs/locale/ko'),
  ms: () => import('dayjs/locale/ms'),
  nb: () => import('dayjs/locale/nb'),
  nl: () => import('dayjs/locale/nl'),
  pt: () => import('dayjs/locale/pt'),
  ro: () => import('dayjs/locale/ro').then(corrected({ mm: withDe('minute'), hh: withDe('ore'), dd: withDe('zile') })),
  sv: () => import('dayjs/locale/sv'),
  th: () => import('dayjs/locale/th'),
  vi: () => import('dayjs/locale/vi').then(corrected({ future: '%s nữa' })),
  'zh-tw': () => import('dayjs/locale/zh-tw').then(corrected({ future: '%s後' })),
};

let wanted = 'en';

export function setDateLanguage(lang: string): Promise<void> {
  const code = lang === 'zh' ? 'zh-tw' : toStandardLanguage(lang);
  wanted = code;
  const load = loaders[code] ?? (() => Promise.resolve());
  return load().then(
    () => void (code === wanted && dayjs.locale(code)),
    error => console.error(error),
  );
}
