import { Injectable } from '@angular/core';
import { DateFormatOptions, TranslocoDateTransformer } from '@jsverse/transloco-locale';

/** Writes dates for the `translocoDate` pipe. Making a format takes longer than drawing a row, so each is kept. */
@Injectable()
export class DateTransformer implements TranslocoDateTransformer {
  private readonly formats = new Map<string, Intl.DateTimeFormat>();

  transform(date: Date, locale: string, options: DateFormatOptions): string {
    if (!(date instanceof Date) || Number.isNaN(date.getTime())) {
      return '';
    }
    // a format stays in the time zone in which it was made, and phones travel
    const key = JSON.stringify([locale, options, date.getTimezoneOffset()]);
    const format = this.formats.get(key) ?? new Intl.DateTimeFormat(locale, options as Intl.DateTimeFormatOptions);
    this.formats.set(key, format);
    return format.format(date);
  }
}
