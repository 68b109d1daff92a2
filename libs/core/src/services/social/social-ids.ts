/**
 * The bare id out of what a user typed or pasted: with an @, or the whole address of the profile,
 * whatever country's host it has.
 */
export function cleanLinkedinID(text: string | null | undefined): string {
  return cleanID(text, /^.*:\/\/.*linkedin\.com\/in\//);
}

export function cleanFacebookID(text: string | null | undefined): string {
  return cleanID(text, /^.*:\/\/.*facebook\.com\//);
}

/** Instagram's own share links end in a mark of who shared them. */
export function cleanInstagramID(text: string | null | undefined): string {
  const id = (text ?? '')
    .replace('@', '')
    .replace('https://instagram.com/', '')
    .replace('https://www.instagram.com/', '')
    .replace('?utm_medium=copy_link', '')
    .replace('/', '');
  return id
    .replace(/.?igshid.*/s, '')
    .trim()
    .toLowerCase();
}

function cleanID(text: string | null | undefined, profileAddress: RegExp): string {
  return (text ?? '').replace('@', '').replace(profileAddress, '').replace('/', '').toLowerCase();
}
