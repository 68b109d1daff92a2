let count = 0;

/** A session's token that expires in so many milliseconds; no two are the same. */
export function tokenFor(milliseconds: number): string {
  const claims = { exp: (Date.now() + milliseconds) / 1000, jti: count++ };
  return `e30.${btoa(JSON.stringify(claims))}.signature`;
}
