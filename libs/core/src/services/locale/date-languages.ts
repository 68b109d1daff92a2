import { toStandardLanguage } from '../../constants/locale/languages';
import { dayjs } from '../../utils/dates';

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
  ro: () => import('dayjs/locale/ro'),
  sv: () => import('dayjs/locale/sv'),
  th: () => import('dayjs/locale/th'),
  vi: () => import('dayjs/locale/vi'),
  'zh-tw': () => import('dayjs/locale/zh-tw'),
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
