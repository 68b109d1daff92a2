import { CurrencyPipe } from '@angular/common';
import { DEFAULT_CURRENCY_CODE, LOCALE_ID, Injectable, Pipe, PipeTransform, inject } from '@angular/core';

/** Takes the place of the framework's own pipe: back offices write their reward points as "XYZ". */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'currency' })
export class CustomCurrencyPipe implements PipeTransform {
  private readonly currencyPipe = new CurrencyPipe(inject(LOCALE_ID), inject(DEFAULT_CURRENCY_CODE));

  transform(
    amount: number | string | null | undefined,
    currencyCode?: string | null,
    display: 'code' | 'symbol' | 'symbol-narrow' | string | boolean = 'symbol',
    digitsInfo?: string,
    locale?: string,
  ): string | null {
    const code = currencyCode === 'XYZ' ? 'RWD' : currencyCode || undefined;
    return this.currencyPipe.transform(amount, code, display, digitsInfo, locale);
  }
}
