import { buildLocal } from './local-build.mjs';
import { run } from './run.mjs';
import { installChromium } from './setup.mjs';

/** Runs a script that drives the built app in Chromium; yields its exit code. */
export async function runInBrowser(...args) {
  const chromium = installChromium();
  if (!chromium) {
    console.error('This needs Chromium: install it, or name it in CHROMIUM.');
    return 1;
  }
  await buildLocal();
  return run('tsx/dist/cli.mjs', args, { env: { ...process.env, CHROMIUM: chromium } });
}
