import { isEnglish } from './app-locale';

const WORD = /[\p{L}\p{N}_]\S*/gu;

/** Each word with a capital and the rest in lower case. */
export function capitalize(text: string): string {
  return text.replace(WORD, ([first, ...rest]) => first.toUpperCase() + rest.join('').toLowerCase());
}

/** A label as a title, which has a capital at each word only in English. Those within it stay, as in "Downline IBO". */
export function withCapitals(label: string): string {
  return isEnglish() ? label.replace(WORD, word => asTitle(word)) : asTitle(label);
}

/** A translated label that stands alone: names within it keep their capitals. */
export function asTitle(label: string): string {
  return label.charAt(0).toUpperCase() + label.slice(1);
}
