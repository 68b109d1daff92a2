/** Addresses come from other people too: one of another kind could run code in the app. */
export function isWebAddress(address: string | null | undefined): address is string {
  const link = document.createElement('a');
  link.href = address || 'about:blank';
  return ['http:', 'https:'].includes(link.protocol);
}

/** A "?" in the address must not add a subject or a recipient. */
export function mailLink(address: string | null | undefined): string {
  return `mailto:${encodeURIComponent(address ?? '').replace('%40', '@')}`;
}

/** For logs: a query may hold a key or a token. */
export function withoutQuery(address: string): string {
  return address.replace(/[?#].*/s, '');
}
