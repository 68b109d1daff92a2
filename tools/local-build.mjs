// The build that the local back end serves.
import { existsSync, readdirSync, statSync, utimesSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { buildIcons } from './icons/build.mjs';
import { joinChunks } from './join-chunks.mjs';
import { ng } from './run.mjs';
import { root } from './setup.mjs';

/** Any other build clears the folder, and this mark with it. */
const mark = join(root, 'dist/local');

/** Builds the app, unless the last build was of this kind and nothing has changed since. */
export async function buildLocal() {
  await buildIcons();
  if (isBuilt()) {
    return;
  }
  const startedAt = new Date();
  if ((await ng('build', '--configuration', 'local')) || (await joinChunks(join(root, 'dist/browser')))) {
    process.exit(1);
  }
  writeFileSync(mark, '');
  // what was changed during the build is not in it
  utimesSync(mark, startedAt, startedAt);
}

function isBuilt() {
  if (!existsSync(mark)) {
    return false;
  }
  const builtAt = statSync(mark).mtimeMs;
  const sources = ['src', 'libs'].flatMap(folder =>
    readdirSync(join(root, folder), { recursive: true, withFileTypes: true })
      .filter(entry => entry.isFile())
      .map(entry => join(entry.parentPath, entry.name)),
  );
  return [...sources, join(root, 'angular.json'), join(root, 'package-lock.json')].every(
    file => statSync(file).mtimeMs < builtAt,
  );
}
