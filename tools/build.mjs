// npm run build: the app as it goes to users. With a configuration's name, that one instead.
// What follows goes to the builder: npm run build production -- --define "YLVANE_OAUTH_SECRET='…'"
import { resolve } from 'node:path';
import { parseArgs } from 'node:util';
import { installPackages, root } from './setup.mjs';

installPackages();
const { buildIcons } = await import('./icons/build.mjs');
const { joinChunks } = await import('./join-chunks.mjs');
const { ng, run } = await import('./run.mjs');
const [configuration = 'production', ...options] = process.argv.slice(2);
const { values } = parseArgs({ args: options, strict: false, options: { 'output-path': { type: 'string' } } });
const folder = resolve(root, values['output-path'] ?? 'dist', 'browser');

await buildIcons();
process.exitCode = (await ng('build', '--configuration', configuration, ...options)) || (await joinChunks(folder));
if (!process.exitCode && configuration === 'production') {
  process.exitCode = await run('tsx/dist/cli.mjs', ['tools/check-build.ts', folder]);
}
