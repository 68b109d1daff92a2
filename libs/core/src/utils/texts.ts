export const URL_REGEX =
  /^https?:\/\/(www\.)?[-a-zA-Z0-9@:%._+~#=]{1,256}\.[a-zA-Z0-9()]{1,6}\b[-a-zA-Z0-9()@:%_+.~#?&/=]*$/;

export function isValidURL(text: string): boolean {
  return URL_REGEX.test(text);
}

const HTML_ENTITIES: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' };

/** Names and other outside text, for use inside a text that is rendered as markup. */
export function escapeHtml(text: string | null | undefined): string {
  return (text ?? '').replace(/[&<>"']/g, character => HTML_ENTITIES[character]);
}

/** The parameters of a text that is rendered as markup. Numbers stay numbers, for its plurals. */
export function escapeParams(params: Record<string, unknown> = {}): Record<string, unknown> {
  const escape = (value: unknown) => (!value || typeof value === 'number' ? value : escapeHtml(String(value)));
  return Object.fromEntries(Object.entries(params).map(([name, value]) => [name, escape(value)]));
}

export function removeHtmlTags(text: string): string {
  return text.replace(/<\/?[^>]+(>|$)/g, '');
}

/** What a text with markup reads as, for a place that shows none. */
export function plainText(markup: string): string {
  return new DOMParser().parseFromString(markup, 'text/html').body.textContent;
}

// letters that Unicode doesn't take apart
const PLAIN_LETTERS: Record<string, string> = { ł: 'l', ø: 'o', đ: 'd', ß: 'ss', æ: 'ae', œ: 'oe' };

/** A text as searches compare it: people leave out accents and capitals, and phones add blanks and curly apostrophes. */
export function searchText(text: string | null | undefined): string {
  return String(text ?? '')
    .toLowerCase()
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .replace(/[łøđßæœ]/g, letter => PLAIN_LETTERS[letter])
    .replace(/[’‘ʼ`´]/g, "'")
    .replace(/[\u2010\u2011]/g, '-')
    .replace(/[^\S\n]+/g, ' ')
    .trim();
}

/** A name that the back end gives, for people to read: "tote_bag" is "Tote bag". */
export function inWords(name: string): string {
  const words = name.replaceAll('_', ' ');
  return words.charAt(0).toUpperCase() + words.slice(1);
}

/** What there is of an address, on one line. People and phones leave blanks behind its parts. */
export function addressLine(...parts: readonly (string | null | undefined)[]): string {
  return parts
    .map(part => String(part ?? '').trim())
    .filter(Boolean)
    .join(', ');
}

/** A note from a field that doesn't show the earlier one, below that. A second try may find it there already. */
export function noteBelow(earlier: string | null | undefined, note: string): string {
  return earlier && `\n${earlier}`.endsWith(`\n${note}`) ? earlier : [earlier, note].filter(Boolean).join('\n');
}

/** A signed 32-bit number, always the same for the same text. */
export function hashCode(text: string): number {
  let hash = 0;
  for (let index = 0; index < text.length; index++) {
    hash = (Math.imul(31, hash) + text.charCodeAt(index)) | 0;
  }
  return hash;
}
