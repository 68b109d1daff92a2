// npm run build: the app as it goes to users. With a configuration's name, that one instead.
// What follows goes to the builder: npm run build production -- --define "YLVANE_OAUTH_SECRET='…'"
import { installPackages } from './setup.mjs';

installPackages();
const { buildIcons } = await import('./icons/build.mjs');
const { ng } = await import('./run.mjs');
const [configuration = 'production', ...options] = process.argv.slice(2);

await buildIcons();
process.exitCode = await ng('build', '--configuration', configuration, ...options);
