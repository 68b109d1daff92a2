/**
 * The bare id out of what a user typed or pasted: with an @, or the whole address of the profile,
 * whatever country's host it has.
 */
export function cleanLinkedinID(text: string | null | undefined): string {
  return cleanID(text, /^.*linkedin\.com\/in\/([^/?\s]*).*/is);
}

const FACEBOOK_PROFILE =
  /^.*\b(?:profile\.php\?(?:.*&)?id=|(?:facebook\.com|fb\.com|m\.me)\/(?:people\/[^/]*\/)?)([^/?&\s]*).*/is;

/** Who has chosen no name there is linked by a number. Links that the network's app has made bear a code instead. */
export function cleanFacebookID(text: string | null | undefined): string {
  return /\bshare\/[\w/]+\b/.exec(text ?? '')?.[0] ?? cleanID(text, FACEBOOK_PROFILE);
}

export function cleanInstagramID(text: string | null | undefined): string {
  return cleanID(text, /^.*instagram\.com\/([^/?\s]*).*/is).trim();
}

/** Links that were copied in the network's own app end in marks of who shared them. */
function cleanID(text: string | null | undefined, profileAddress: RegExp): string {
  return (text ?? '')
    .replace('@', '')
    .replace(profileAddress, '$1')
    .replace(/\?.*/s, '')
    .replace('/', '')
    .toLowerCase();
}
