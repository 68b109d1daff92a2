// npm test: the unit tests, then the browser tests against the built app and the local back end.
// With folders or files, those alone: npm test libs/core/src/store e2e/road.test.ts
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { installPackages, root } from './setup.mjs';

installPackages();
const { runBrowserTests } = await import('./browser-tests.mjs');
const { buildIcons } = await import('./icons/build.mjs');
const { buildLocal } = await import('./local-build.mjs');
const { ng } = await import('./run.mjs');

const { values, positionals: paths } = parseArgs({
  options: { 'second-try': { type: 'boolean' } },
  allowPositionals: true,
});
const unitPaths = paths.filter(path => !path.startsWith('e2e'));
const browserTests = readdirSync(join(root, 'e2e'))
  .map(file => `e2e/${file}`)
  .filter(file => file.endsWith('.test.ts') && (!paths.length || paths.some(path => file.startsWith(path))));

if (paths.length && !unitPaths.length && !browserTests.length) {
  console.error(`There is no test at ${paths.join(', ')}.`);
  process.exitCode = 1;
}
if (!paths.length || unitPaths.length) {
  await buildIcons();
  const included = unitPaths.map(path => (path.endsWith('.ts') ? path : `${path}/**/*.spec.ts`));
  // a build keeps few cores busy, so the browser tests' own runs beside it
  [process.exitCode] = await Promise.all([
    ng('test', ...included.flatMap(path => ['--include', path])),
    browserTests.length && buildLocal(),
  ]);
}
if (!process.exitCode && browserTests.length) {
  process.exitCode = await runBrowserTests(browserTests, { secondTry: values['second-try'] });
}
