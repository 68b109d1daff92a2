import { appLocale } from './app-locale';

const formats = new Map<string, Intl.NumberFormat>();

/** Making a format takes longer than drawing a row, so each is kept. */
export function numberFormat(options: Intl.NumberFormatOptions = {}, locale = appLocale()): Intl.NumberFormat {
  const key = JSON.stringify([locale, options]);
  const format = formats.get(key) ?? new Intl.NumberFormat(locale, options);
  formats.set(key, format);
  return format;
}

/** In the user's language, as "1,234.5". */
export function formatNumber(value: number, options?: Intl.NumberFormatOptions): string {
  return numberFormat(options).format(value);
}

/** A figure whose decimals are fixed already, as "12.50", with the language's decimal sign. Anything else stays. */
export function withDecimalSign(figure: unknown): string {
  const text = String(figure ?? '');
  return /^-?\d+\.\d+$/.test(text) ? text.replace('.', formatNumber(0.5)[1]) : text;
}

/** A typed figure as the back end reads it: in many languages the phone's number pad has a comma and no point. */
export function withDecimalPoint(typed: string): string {
  return formatNumber(0.5)[1] === ',' ? typed.replaceAll(',', '.') : typed;
}
