/*
 * Photographs the stops of the tour in each colour scheme and joins the pictures into sheets.
 * Stops can be chosen by command line arguments, and several are visited at once. The sheets are
 * written after the last visit, since they are made from its files.
 */
import { mkdirSync, readdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { from, lastValueFrom, mergeMap } from 'rxjs';
import { closeBrowser } from './support.ts';
import { readTable } from './tables.ts';
import { writeSheets } from './tour/runner/sheets.ts';
import { Stop } from './tour/runner/stop.ts';
import { COLOUR_SCHEMES, VISITS_AT_ONCE, visit } from './tour/runner/visit.ts';

const folder = join(import.meta.dirname, '../screens');
/**
 * Puts a picture's id and scheme into a flat file name: `daily/list` in `light` becomes
 * `daily.list.light.png`. Only the first slash is replaced.
 */
const fileOf = (id: string, scheme: string) => join(folder, id.replace('/', '.') + `.${scheme}.png`);

const stops = await readTable<Stop>('tour', process.argv.slice(2));
mkdirSync(folder, { recursive: true });
readdirSync(folder)
  .filter(file => file.startsWith('sheet-'))
  .forEach(file => rmSync(join(folder, file)));

async function photograph(stop: Stop & { id: string }): Promise<void> {
  // A visit that throws becomes a finding like the others. Without this, one failure would end the
  // stream and with it the remaining visits.
  const findings = await visit(stop, scheme => fileOf(stop.id, scheme)).catch(error => [String(error)]);
  console.log([`${findings.length ? '✖' : '✔'} ${stop.id}`, ...findings].join('\n    '));
  if (findings.length) {
    // Sets the code without exiting, so the sheets are still written.
    process.exitCode = 1;
  }
}

await lastValueFrom(from(stops).pipe(mergeMap(photograph, VISITS_AT_ONCE)));
const sheets = await writeSheets(
  stops.map(({ id }) => ({ title: id, files: COLOUR_SCHEMES.map(scheme => fileOf(id, scheme)) })),
  folder,
);
await closeBrowser();
console.log(`\nEach picture: ${fileOf('<feature>/<name>', '<light|dark>')}\nSide by side:\n${sheets.join('\n')}`);
