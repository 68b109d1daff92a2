// npm test: the unit tests, then the browser tests against the built app and the local back end.
// With paths of spec files, those unit tests alone: npm test libs/core/src/store
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { installChromium, installPackages, root } from './setup.mjs';

installPackages();
const { buildIcons } = await import('./icons/build.mjs');
const { buildLocal } = await import('./local-build.mjs');
const { ng, run } = await import('./run.mjs');
await buildIcons();

const included = process.argv.slice(2).map(path => (path.endsWith('.ts') ? path : `${path}/**/*.spec.ts`));
const unit = await ng('test', ...included.flatMap(path => ['--include', path]));
if (unit || included.length) {
  process.exit(unit);
}

const chromium = installChromium();
if (!chromium) {
  console.error('The browser tests need Chromium: install it, or name it in CHROMIUM.');
  process.exit(1);
}
await buildLocal();
const tests = readdirSync(join(root, 'e2e')).filter(file => file.endsWith('.test.ts'));
process.exit(
  await run('tsx/dist/cli.mjs', ['--test', '--test-reporter=spec', ...tests.map(file => `e2e/${file}`)], {
    env: { ...process.env, CHROMIUM: chromium },
  }),
);
