import { readdirSync } from 'node:fs';
import { basename, join } from 'node:path';
import { pathToFileURL } from 'node:url';

/**
 * Joins the rows that the files of a folder export, one file a feature. A row's `id` is "feature/name".
 * With words, only the rows whose id holds one of them.
 */
export async function readTable<Row extends { name: string }>(
  folder: string,
  words: readonly string[] = [],
): Promise<(Row & { id: string })[]> {
  const path = join(import.meta.dirname, folder);
  const table = [];
  for (const file of readdirSync(path).filter(name => name.endsWith('.ts'))) {
    const { default: rows } = (await import(pathToFileURL(join(path, file)).href)) as { default: Row[] };
    table.push(...rows.map(row => ({ ...row, id: `${basename(file, '.ts')}/${row.name}` })));
  }
  const ids = table.map(({ id }) => id);
  const double = ids.find((id, index) => ids.indexOf(id) !== index);
  if (double) {
    throw new Error(`Two rows are named ${double}.`);
  }
  const chosen = table.filter(({ id }) => !words.length || words.some(word => id.includes(word)));
  if (!chosen.length) {
    throw new Error(`No row is named like that. There are:\n${ids.join('\n')}`);
  }
  return chosen;
}
