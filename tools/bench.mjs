// npm run bench: how quick the app is with 5,000 contacts and 10,000 tasks, in Chromium slowed 4 times.
// It prints figures and judges nothing. With words, the lines named so: npm run bench start daily/complete
import { installPackages } from './setup.mjs';

installPackages();
const { runInBrowser } = await import('./browser.mjs');

process.exitCode = await runInBrowser('e2e/bench/runner/main.ts', ...process.argv.slice(2));
