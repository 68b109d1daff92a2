/** Locales that write the family name first and know names in the local script. */
export const KANJI_NAME_LOCALES: readonly string[] = ['ja', 'ja-jp'];

/** Stands directly after a Japanese family name. */
export const KANJI_NAME_COURTESY_WORD = 'さま';

/** Both names with a blank between them, or the one that is there, whatever blanks they are stored with. */
export function fullName(first: string | null | undefined, last: string | null | undefined): string {
  return [first, last]
    .map(name => String(name ?? '').trim())
    .filter(Boolean)
    .join(' ');
}
