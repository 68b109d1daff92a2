import { Injectable } from '@angular/core';
import { MessageFormatTranspiler } from '@jsverse/transloco-messageformat';
import { toStandardLanguage } from '../constants/languages';

/** Texts with plurals and choices, by the rules of the active language. */
@Injectable()
export class MessageTranspiler extends MessageFormatTranspiler {
  override setLocale(locale: string): void {
    super.setLocale(toStandardLanguage(locale));
  }
}
