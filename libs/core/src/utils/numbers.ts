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

/** A figure whose decimals are fixed already, such as "1250.50", in the user's language. Anything else stays. */
export function formatFigure(figure: unknown): string {
  const text = String(figure ?? '');
  const match = /^-?\d+(?:\.(\d+))?$/.exec(text);
  const decimals = match?.[1]?.length ?? 0;
  return match
    ? formatNumber(Number(text), { minimumFractionDigits: decimals, maximumFractionDigits: decimals })
    : text;
}

/** As a field shows it: like the texts around it, and with at least so many decimals. */
export function numberInField(value: number | string | null | undefined, decimals = 0): string {
  const figure = value === '' ? NaN : Number(value ?? NaN);
  const digits = { minimumFractionDigits: decimals, maximumFractionDigits: 6 };
  return Number.isFinite(figure) ? formatNumber(figure, digits) : '';
}

/** The example in a message on an amount that isn't clear: "1,234.50". */
export function exampleAmount(): string {
  return numberInField(1234.5, 2);
}

/**
 * A typed number, read by the separators of the user's language; NaN where it isn't clear. The number pads of some phones
 * have the other decimal sign only, so it counts where it can be nothing else: in German "12.50", but not "1,250".
 */
export function readNumber(typed: string): number {
  const text = typed.normalize('NFKC').replace('\u2212', '-').trim();
  const decimal = formatNumber(0.5)[1];
  const other = decimal === ',' ? '.' : ',';
  const group = formatNumber(1234567).includes(other) ? other : '';
  const whole = (separator: string) => `^(-?(?:\\d{1,12}|\\d{1,3}(?:[${separator} '’]\\d{3}){1,3}))`;
  const [, units, decimals = '0'] =
    new RegExp(`${whole(group)}(?:[${decimal}](\\d{1,2}))?$`).exec(text) ??
    new RegExp(`${whole(decimal)}[${other}](\\d{1,2})$`).exec(text) ??
    [];
  return units ? Number(`${units.replace(/[^-\d]/g, '')}.${decimals}`) : NaN;
}
