import { Injectable } from '@angular/core';
import {
  DateFormatOptions,
  NumberStyles,
  TranslocoDateTransformer,
  TranslocoNumberTransformer,
} from '@jsverse/transloco-locale';
import { toStandardLocale } from '../../constants/locale/languages';
import { dateFormat } from '../../utils/dates';
import { numberFormat } from '../../utils/numbers';

/** Writes dates for the `translocoDate` pipe. */
@Injectable()
export class DateTransformer implements TranslocoDateTransformer {
  transform(date: Date, locale: string, options: DateFormatOptions): string {
    return date instanceof Date && !Number.isNaN(date.getTime())
      ? dateFormat(date, options as Intl.DateTimeFormatOptions, toStandardLocale(locale)).format(date)
      : '';
  }
}

/** Writes numbers for the `translocoDecimal` pipe. The back office sends some as text. */
@Injectable()
export class NumberTransformer implements TranslocoNumberTransformer {
  transform(value: number | string, style: NumberStyles, locale: string, options: Intl.NumberFormatOptions): string {
    const number = typeof value === 'string' && !value.trim() ? NaN : Number(value);
    return Number.isNaN(number) ? '' : numberFormat({ ...options, style }, toStandardLocale(locale)).format(number);
  }
}
