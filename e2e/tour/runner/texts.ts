import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { langToLocale } from '../../../libs/core/src/constants/locale/languages.ts';

const language = (process.env['MARLO_LANGUAGE'] ?? 'en') as keyof typeof langToLocale;

const read = (code: string): Record<string, string> =>
  JSON.parse(readFileSync(join(import.meta.dirname, `../../../src/i18n/${code}.json`), 'utf8'));

export const locale: string = langToLocale[language];

export const english = read('en');

/** The texts in the language of the run. */
export const texts = { ...english, ...read(language) };

/**
 * Matches the whole text of a key, in any of its plural forms and with any parameters.
 * English counts too: the users of a firm that doesn't offer the run's language read that.
 */
export function textPattern(key: string): RegExp {
  if (!(key in texts)) {
    throw new Error(`There is no text "${key}".`);
  }
  const wordings = [...new Set([texts[key], english[key]])];
  return new RegExp(`^\\s*(?:${wordings.map(patternSource).join('|')})\\s*$`);
}

function patternSource(text: string): string {
  // marks that no text holds stand in for the parts of the pattern, until the rest is escaped
  const [any, open, or, close] = ['\uE000', '\uE001', '\uE002', '\uE003'];
  const choice = /\{\s*\w+\s*,\s*\w+\s*,((?:[^{}]+\{[^{}]*\})+)\s*\}/g;
  return text
    .replace(/<[^>]+>/g, '')
    .trim()
    .replace(/(?<!(?:zero|one|two|few|many|other|=\d+)\s*)\{\s*\w+\s*\}/g, any)
    .replace(choice, (_, forms: string) => {
      const choices = [...forms.matchAll(/\{([^{}]*)\}/g)].map(([, form]) => form.replaceAll('#', any));
      return open + choices.join(or) + close;
    })
    .replace(/[.*+?^${}()|[\]\\/]/g, '\\$&')
    .replace(/\s+/g, '\\s*')
    .replace(/['"]/g, '.')
    .replaceAll(any, '.*')
    .replaceAll(open, '(?:')
    .replaceAll(or, '|')
    .replaceAll(close, ')');
}
