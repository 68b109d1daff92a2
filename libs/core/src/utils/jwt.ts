/** The claims that a token carries; nothing for a text that is no token. */
function readClaims(token: string): { exp?: number } | null {
  try {
    const payload = token.split('.')[1].replace(/-/g, '+').replace(/_/g, '/');
    return JSON.parse(atob(payload)) as { exp?: number };
  } catch {
    return null;
  }
}

/** Milliseconds until the token expires: none left for a text that is no token, endless without an expiry. */
export function timeUntilExpiry(token: string, now = Date.now()): number {
  const claims = readClaims(token);
  if (!claims) {
    return 0;
  }
  return claims.exp ? claims.exp * 1000 - now : Infinity;
}
