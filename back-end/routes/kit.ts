import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import type { BackEnd } from '../app.ts';

const SUFFIX = '.section.ts';

/** The sections of the developers' page, by the names of their files. */
export function listKitSections(): string[] {
  return readdirSync(join(import.meta.dirname, '../../src/dev/sections'))
    .filter(file => file.endsWith(SUFFIX))
    .map(file => file.slice(0, -SUFFIX.length));
}

export function addRoutes({ app }: BackEnd): void {
  app.get('/__kit/sections', async () => listKitSections());
}
