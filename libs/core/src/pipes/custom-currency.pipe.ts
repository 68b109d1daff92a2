import { CurrencyPipe } from '@angular/common';
import { DEFAULT_CURRENCY_CODE, LOCALE_ID, Injectable, Pipe, PipeTransform, inject } from '@angular/core';
import { appLocale } from '../utils/app-locale';
import { numberFormat } from '../utils/numbers';

/**
 * Takes the place of the framework's own pipe, which speaks English only. Back offices write their reward points
 * as "XYZ". Not pure: the amount follows the language.
 */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'currency', pure: false })
export class CustomCurrencyPipe implements PipeTransform {
  private readonly defaultCode = inject(DEFAULT_CURRENCY_CODE);
  private readonly currencyPipe = new CurrencyPipe(inject(LOCALE_ID), this.defaultCode);

  transform(
    amount: number | string | null | undefined,
    currencyCode?: string | null,
    display: 'code' | 'symbol' | 'symbol-narrow' | string | boolean = 'symbol',
    digitsInfo?: string,
    locale = appLocale(),
  ): string | null {
    const code = currencyCode === 'XYZ' ? 'RWD' : currencyCode || this.defaultCode;
    const english = this.currencyPipe.transform(amount, code, display, digitsInfo);
    if (english === null || locale.startsWith('en')) {
      return english;
    }
    // the same figure in every language; some callers know only a currency's sign
    const decimals = /\.(\d+)$/.exec(english)?.[1].length ?? 0;
    const isCode = /^[a-z]{3}$/i.test(code);
    const sign = isCode && display === 'symbol' ? undefined : english.replace(/^-|[\d,.]+$/g, '');
    const format = numberFormat(
      {
        style: 'currency',
        currency: isCode ? code : this.defaultCode,
        minimumFractionDigits: decimals,
        maximumFractionDigits: decimals,
      },
      locale,
    );
    return format
      .formatToParts(Number(amount))
      .map(({ type, value }) => (type === 'currency' ? (sign ?? value) : value))
      .join('');
  }
}
