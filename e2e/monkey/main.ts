/*
 * Walks at random through the accounts named as arguments, or through all of ACCOUNTS, a limited
 * number at once, and prints what each walk has found.
 */
import { parseArgs } from 'node:util';
import { from, lastValueFrom, mergeMap } from 'rxjs';
import { ACCOUNTS } from '../../back-end/accounts.ts';
import { closeBrowser } from '../support.ts';
import { VISITS_AT_ONCE } from '../tour/runner/visit.ts';
import { runMonkey } from './run.ts';

const { values, positionals } = parseArgs({
  options: { seed: { type: 'string', default: '1' }, steps: { type: 'string', default: '2000' } },
  allowPositionals: true,
});

async function report(pk: number): Promise<void> {
  const { findings, taps } = await runMonkey(pk, Number(values.seed), Number(values.steps));
  // Control names read `screen: words`, so the part before the colon gives the screen.
  const screens = new Set([...taps.keys()].map(name => name.split(':')[0]));
  console.log(`${findings.size ? '✖' : '✔'} account ${pk}: ${taps.size} controls on ${screens.size} screens`);
  findings.forEach((trail, finding) => console.log([`  ${finding}`, ...trail].join('\n      ')));
  if (findings.size) {
    // Unlike `process.exit()`, this lets the other accounts finish.
    process.exitCode = 1;
  }
}

const pks = positionals.length ? positionals.map(Number) : ACCOUNTS.map(({ pk }) => pk);
// An empty list would reject here, as `lastValueFrom` needs a value.
await lastValueFrom(from(pks).pipe(mergeMap(report, VISITS_AT_ONCE)));
await closeBrowser();
