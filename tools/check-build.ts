// Ends the production build: the app that goes to users holds no developers' page, no local account and no secret.
import { readFileSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import { ACCOUNTS } from '../back-end/accounts.ts';

const FORBIDDEN: Record<string, readonly (string | RegExp)[]> = {
  "a developers' page": [/["'`]kit-(section-)?page["'`]/, '/__kit'],
  'the settings for the local back end': ['marlo_provider', '/__phonebook', '/__control'],
  'a local account': ACCOUNTS.map(({ user }) => String(user['email'])),
  'a signed token': [/eyJ[\w-]{10,}\.eyJ[\w-]{10,}\.[\w-]{10,}/],
  'a private key': [/-----BEGIN [A-Z ]*PRIVATE KEY-----/],
};

/** A setting with a value such as an outside service hands out. */
const KEY_SETTING = /\b(\w+_(?:KEY|APP_ID)|SENTRY_URL|\w*SecretKey):["'`][^"'`]+["'`]/g;

const [folder] = process.argv.slice(2);
const files = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter(name => /\.(js|json|html)$/.test(name));

for (const name of files) {
  const text = readFileSync(join(folder, name), 'utf8');
  for (const [what, signs] of Object.entries(FORBIDDEN)) {
    if (signs.some(sign => (typeof sign === 'string' ? text.includes(sign) : sign.test(text)))) {
      console.error(`${name} holds ${what}.`);
      process.exitCode = 1;
    }
  }
  // a release sets its own keys, so these are only named
  for (const [, setting] of text.matchAll(KEY_SETTING)) {
    console.warn(`${name} holds a value for ${setting}: whoever has the app can read it.`);
  }
}
