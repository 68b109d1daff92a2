import { spawn } from 'node:child_process';
import { join } from 'node:path';
import { root } from './setup.mjs';

/** Runs a program of an installed package, by the path of its script; yields its exit code. */
export function run(script, args = [], options = {}) {
  return new Promise((resolve, reject) => {
    const child = spawn(process.execPath, [join(root, 'node_modules', script), ...args], {
      cwd: root,
      stdio: 'inherit',
      ...options,
    });
    child.on('error', reject);
    child.on('exit', code => resolve(code ?? 1));
  });
}

/** Left as they are split, the first load's chunks are some 80 files, and each costs a start its time. */
const env = { ...process.env, NG_BUILD_OPTIMIZE_CHUNKS: '1' };

export const ng = (...args) => run('@angular/cli/bin/ng.js', args, { env });
