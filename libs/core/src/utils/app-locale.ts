import { signal } from '@angular/core';

/** The locale in which dates and numbers are written. A signal, so what is computed from them follows the language. */
export const appLocale = signal('en-US');

export const isEnglish = (): boolean => appLocale().startsWith('en');

/** A label for the middle of a sentence. German nouns and "IBO" keep capitals, and no line ends within "follow-up". */
export function inSentence(label: string): string {
  const inSmall = label.replace(/\S+/g, word => (/\p{Lu}{2}/u.test(word) ? word : word.toLowerCase()));
  return (appLocale().startsWith('de') ? label : inSmall).replaceAll('-', '\u2011');
}
