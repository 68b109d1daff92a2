// npm run monkey: random taps and keys in each account of the local back end, which fails or is late one time in ten.
// With numbers, those accounts alone: npm run monkey -- 1 3 --seed 7 --steps 500
import { installPackages } from './setup.mjs';

installPackages();
const { runInBrowser } = await import('./browser.mjs');

process.exitCode = await runInBrowser('e2e/monkey/main.ts', ...process.argv.slice(2));
