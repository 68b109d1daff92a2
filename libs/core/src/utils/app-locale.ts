import { signal } from '@angular/core';

/**
 * The locale in which dates and numbers are written, as `Intl` knows it. It changes once a language's texts are there,
 * so whatever is computed from a text, a date or a number follows the language by itself.
 */
export const appLocale = signal('en-US');

export const isEnglish = (): boolean => appLocale().startsWith('en');

/** A label for the middle of a sentence. German nouns keep their capital. */
export function inSentence(label: string): string {
  return appLocale().startsWith('de') ? label : label.toLowerCase();
}
