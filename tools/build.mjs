// npm run build: the app as it goes to users. With a configuration's name, that one instead.
import { installPackages } from './setup.mjs';

installPackages();
const { buildIcons } = await import('./icons/build.mjs');
const { ng } = await import('./run.mjs');

await buildIcons();
process.exitCode = await ng('build', '--configuration', process.argv[2] ?? 'production');
