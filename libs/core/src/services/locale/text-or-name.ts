import { translate } from '@jsverse/transloco';
import { inWords } from '../../utils/texts';
import { languageArrivals } from './message-transpiler';

/** The text of a key; for what is newer than the app's texts, its own name in words. */
export function textOrName(key: string, name: string): string {
  languageArrivals();
  const text = translate(key);
  return text === key ? inWords(name) : text;
}
