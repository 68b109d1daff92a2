// Adds texts, or changes them: node tools/text.mjs [--language de] "some.key" "Its text" ["another.key" "Its text" …]
// They are English if no language is named.
// With the single argument "-", it reads a JSON object of texts from standard input. Keys stay sorted.
import { mkdirSync, readFileSync, renameSync, rmdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { root } from './setup.mjs';

const { values, positionals: args } = parseArgs({
  options: { language: { type: 'string', default: 'en' } },
  allowPositionals: true,
});
const file = join(root, `src/i18n/${values.language}.json`);
const lock = `${file}.lock`;

const texts =
  args[0] === '-'
    ? JSON.parse(readFileSync(0, 'utf8'))
    : Object.fromEntries(args.flatMap((key, index) => (index % 2 ? [] : [[key, args[index + 1]]])));
if (!Object.keys(texts).length || Object.values(texts).some(text => typeof text !== 'string')) {
  throw new Error('Each key needs a text.');
}

// several people may add texts at the same time
for (;;) {
  try {
    mkdirSync(lock);
    break;
  } catch {
    await new Promise(resolve => setTimeout(resolve, 20));
  }
}
try {
  const all = { ...JSON.parse(readFileSync(file, 'utf8')), ...texts };
  const sorted = Object.fromEntries(Object.entries(all).sort(([a], [b]) => (a < b ? -1 : 1)));
  writeFileSync(`${file}.new`, `${JSON.stringify(sorted, null, 2)}\n`);
  renameSync(`${file}.new`, file);
} finally {
  rmdirSync(lock);
}
