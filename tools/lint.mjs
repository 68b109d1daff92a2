// npm run lint: types, style, the directions of imports, what nothing uses, and the texts. All run at once.
import { installPackages } from './setup.mjs';

installPackages();
const { run } = await import('./run.mjs');

const codes = await Promise.all([
  run('typescript/bin/tsc', ['--noEmit', '-p', 'tsconfig.node.json']),
  run('eslint/bin/eslint.js', ['.', '--max-warnings', '0', '--cache', '--cache-location', '.angular/eslint']),
  run('prettier/bin/prettier.cjs', ['--check', '--log-level', 'warn', '.']),
  run('dependency-cruiser/bin/dependency-cruise.mjs', [
    '--config',
    '.dependency-cruiser.mjs',
    'src',
    'libs',
    'back-end',
  ]),
  run('knip/bin/knip.js', ['--no-progress']),
  run('../tools/check-texts.mjs'),
  run('tsx/dist/cli.mjs', ['tools/check-languages.ts']),
]);
process.exitCode = codes.some(code => code !== 0) ? 1 : 0;
