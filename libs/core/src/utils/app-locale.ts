import { signal } from '@angular/core';

/** The locale in which dates and numbers are written. A signal, so what is computed from them follows the language. */
export const appLocale = signal('en-US');

export const isEnglish = (): boolean => appLocale().startsWith('en');

/** A label for the middle of a sentence. German nouns keep their capital, and no line ends within "follow-up". */
export function inSentence(label: string): string {
  return (appLocale().startsWith('de') ? label : label.toLowerCase()).replaceAll('-', '\u2011');
}
