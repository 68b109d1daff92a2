import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { runInBrowser } from './browser.mjs';
import { root } from './setup.mjs';

const TOUR = 'e2e/tour.test.ts';
/** More failures than these are no bad luck. */
const MOST_FOR_SECOND_TRY = 6;

/** Runs the files of browser tests; yields the exit code. With `secondTry`, what failed is named and runs once more. */
export async function runBrowserTests(files, { secondTry }) {
  const roads = files.filter(file => file !== TOUR);
  // the tour fills the machine by itself
  const failed = [...(await run(roads)), ...(await run(files.includes(TOUR) ? [TOUR] : []))];
  if (!failed.length || !secondTry || failed.length > MOST_FOR_SECOND_TRY) {
    return failed.length ? 1 : 0;
  }
  // the tests of a road may build on each other, the tour's rows don't
  const failedRoads = roads.filter(road => failed.some(({ file }) => file === road));
  const rows = failed.filter(({ file }) => file === TOUR).map(({ name }) => name);
  const again = [
    ...(await run(failedRoads, [], 1)),
    ...(await run(
      rows.length ? [TOUR] : [],
      rows.map(name => `--test-name-pattern=^${name}$`),
    )),
  ];
  if (again.length || failed.some(({ file, name }) => !file || name.endsWith(TOUR))) {
    return 1;
  }
  console.warn(['Passed only at the second try; find the race:', ...failed.map(({ name }) => name)].join('\n  '));
  return 0;
}

/** Yields what failed. Each file drives a browser, which wants more than one core. */
async function run(files, options = [], atOnce = Math.ceil(availableParallelism() * 0.75)) {
  if (!files.length) {
    return [];
  }
  mkdirSync(join(root, '.angular'), { recursive: true });
  const report = join(root, '.angular/failed-tests');
  writeFileSync(report, '');
  const code = await runInBrowser(
    '--test',
    `--test-concurrency=${atOnce}`,
    ...['--test-reporter=spec', '--test-reporter-destination=stdout'],
    ...['--test-reporter=./tools/failed-tests.mjs', `--test-reporter-destination=${report}`],
    ...options,
    ...files,
  );
  if (!code) {
    return [];
  }
  const failed = readFileSync(report, 'utf8')
    .split('\n')
    .filter(Boolean)
    .map(line => JSON.parse(line))
    .map(({ file = '', name }) => ({ file: files.find(known => file.endsWith(known)), name }));
  return failed.length ? failed : [{ name: 'The runner itself' }];
}
