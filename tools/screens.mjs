// npm run screens: pictures of the tour's screens, light and dark, in screens/; it also tells what the tour finds.
// With words, the rows named so: npm run screens daily/ tasks/list
import { installPackages } from './setup.mjs';

installPackages();
const { runInBrowser } = await import('./browser.mjs');

process.exitCode = await runInBrowser('e2e/screens.ts', ...process.argv.slice(2));
