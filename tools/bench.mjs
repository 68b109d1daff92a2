// npm run bench: how quick the app is with 5,000 contacts and 10,000 tasks, in Chromium slowed 4 times.
// It prints figures and judges nothing.
import { installChromium, installPackages } from './setup.mjs';

installPackages();
const { buildIcons } = await import('./icons/build.mjs');
const { ng, run } = await import('./run.mjs');

await buildIcons();
if (await ng('build', '--configuration', 'local')) {
  process.exit(1);
}
process.exitCode = await run('tsx/dist/cli.mjs', ['e2e/bench.ts'], {
  env: { ...process.env, CHROMIUM: installChromium() },
});
