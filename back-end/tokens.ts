import { createHmac, timingSafeEqual } from 'node:crypto';

const SECRET = 'only for this machine';
const LIFETIME_SECONDS = 7 * 24 * 60 * 60;

const encode = (value: unknown): string => Buffer.from(JSON.stringify(value)).toString('base64url');
const sign = (text: string): string => createHmac('sha256', SECRET).update(text).digest('base64url');

/** A token for the account, as the product's back end makes them. */
export function createToken(pk: number, lifetimeSeconds = LIFETIME_SECONDS): string {
  const now = Math.floor(Date.now() / 1000);
  // `jti` keeps two tokens of one second apart
  const claims = { pk, iat: now, exp: now + lifetimeSeconds, jti: Math.random().toString(36).slice(2) };
  const text = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode(claims)}`;
  return `${text}.${sign(text)}`;
}

/** The account of a valid token; nothing for any other text. */
export function readToken(token: string): number | undefined {
  const [header, payload, signature] = token.split('.');
  const expected = Buffer.from(sign(`${header}.${payload}`));
  const given = Buffer.from(signature ?? '');
  if (given.length !== expected.length || !timingSafeEqual(given, expected)) {
    return undefined;
  }
  const { pk, exp } = JSON.parse(Buffer.from(payload, 'base64url').toString()) as { pk: number; exp: number };
  return exp * 1000 > Date.now() ? pk : undefined;
}
