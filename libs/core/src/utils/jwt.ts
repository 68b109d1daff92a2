type Claims = Record<string, unknown> & { exp?: number };

/** Under which back ends name a token's user. */
const USER_CLAIMS = ['user_id', 'pk', 'sub', 'username'];

/** The claims that a token carries; nothing for a text that is no token. */
function readClaims(token: string): Claims | null {
  // a link may have caught the ” or … behind it, which no request can carry
  if (/[^\t\n\r -~]/.test(token)) {
    return null;
  }
  try {
    const payload = token.split('.')[1].replace(/-/g, '+').replace(/_/g, '/');
    return JSON.parse(atob(payload)) as Claims;
  } catch {
    return null;
  }
}

/** By their own word; only the back end can tell whether a token is genuine. */
export function nameSameUser(token: string, other: string): boolean {
  const [claims, otherClaims] = [readClaims(token), readClaims(other)];
  const name = USER_CLAIMS.find(name => claims?.[name]);
  return token === other || (!!name && claims?.[name] === otherClaims?.[name]);
}

/** Milliseconds until the token expires: none left for a text that is no token, endless without an expiry. */
export function timeUntilExpiry(token: string, now = Date.now()): number {
  const claims = readClaims(token);
  if (!claims) {
    return 0;
  }
  return claims.exp ? claims.exp * 1000 - now : Infinity;
}
