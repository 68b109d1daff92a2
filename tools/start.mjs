// npm start: installs what is missing, builds the app and serves it with the local back end.
// npm run dev: the same, and builds again whenever a file changes.
// What follows goes to the back end: npm start -- --contacts 5000 --port 8100
import { spawn } from 'node:child_process';
import { existsSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { installPackages, root } from './setup.mjs';

installPackages();
const { buildIcons } = await import('./icons/build.mjs');
const { buildLocal } = await import('./local-build.mjs');
const { run } = await import('./run.mjs');

const isWatching = process.argv.includes('--watch');
const options = process.argv.slice(2).filter(arg => arg !== '--watch');
const index = join(root, 'dist/browser/index.html');

if (isWatching) {
  await buildIcons();
  rmSync(join(root, 'dist'), { recursive: true, force: true });
  const build = spawn(
    process.execPath,
    [join(root, 'node_modules/@angular/cli/bin/ng.js'), 'build', '--configuration', 'development', '--watch'],
    { cwd: root, stdio: 'inherit' },
  );
  build.on('exit', code => process.exit(code ?? 1));
  while (!existsSync(index)) {
    await new Promise(resolve => setTimeout(resolve, 500));
  }
} else {
  await buildLocal();
}
process.exitCode = await run('tsx/dist/cli.mjs', ['back-end/server.ts', ...options]);
