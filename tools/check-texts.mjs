// Finds keys that the code names and en.json lacks, and texts that nothing shows; the back end names some, too.
// A key counts as named where it stands in quotes in the code, or where a template text such as
// `daily.tooltip.${type}` begins like it.
import { readFileSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import { root } from './setup.mjs';

const texts = JSON.parse(readFileSync(join(root, 'src/i18n/en.json'), 'utf8'));
const files = ['src', 'libs', 'back-end'].flatMap(folder =>
  readdirSync(join(root, folder), { recursive: true })
    .map(file => join(folder, file))
    .filter(file => /\.(ts|html)$/.test(file) && !/\.spec\.ts$|testing/.test(file)),
);

const quoted = new Set();
const prefixes = new Set();
const missing = [];
for (const file of files) {
  const code = readFileSync(join(root, file), 'utf8');
  for (const quote of [`'`, '"', '`']) {
    code.split(/\n/).forEach(line => line.split(quote).forEach(text => quoted.add(text)));
  }
  for (const [, prefix] of code.matchAll(/`([\w .!?&+-]+[._])\$\{/g)) {
    prefixes.add(prefix);
  }
  const named = [
    ...code.matchAll(/'([^'\n]+)'\s*\|\s*transloco(?:Html)?\b/g),
    ...code.matchAll(/\b(?:translate|selectTranslate(?:<\w+>)?|errorNotice|changePageTitle)\(\s*'([^'\n]+)'/g),
  ];
  for (const [, key] of named) {
    if (!(key in texts)) {
      missing.push(`${file}: "${key}"`);
    }
  }
}
const unused = Object.keys(texts).filter(
  key => !quoted.has(key) && ![...prefixes].some(prefix => key.startsWith(prefix)),
);

missing.forEach(place => console.error(`No English text: ${place}`));
unused.forEach(key => console.error(`Nothing shows the text "${key}"`));
process.exitCode = missing.length || unused.length ? 1 : 0;
