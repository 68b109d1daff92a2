// npm run bench: how quick the app is with 5,000 contacts and 10,000 tasks, in Chromium slowed 4 times.
// It prints figures and judges nothing.
import { installChromium, installPackages } from './setup.mjs';

installPackages();
const { buildLocal } = await import('./local-build.mjs');
const { run } = await import('./run.mjs');

await buildLocal();
process.exitCode = await run('tsx/dist/cli.mjs', ['e2e/bench.ts'], {
  env: { ...process.env, CHROMIUM: installChromium() },
});
