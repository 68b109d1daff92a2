import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { PHONE, openBrowser } from '../../support.ts';

const SCREENS_ON_A_SHEET = 4;

export interface Pictures {
  title: string;
  /** Light and dark. */
  files: string[];
}

/** Lays the pictures side by side, a few screens on each sheet; yields the sheets' files. */
export async function writeSheets(screens: readonly Pictures[], folder: string): Promise<string[]> {
  const page = await (await openBrowser()).newPage({ viewport: PHONE });
  const sheets: string[] = [];
  for (let from = 0; from < screens.length; from += SCREENS_ON_A_SHEET) {
    const path = join(folder, `sheet-${sheets.length + 1}.png`);
    await page.setContent(sheet(screens.slice(from, from + SCREENS_ON_A_SHEET)));
    await page.screenshot({ path, fullPage: true });
    sheets.push(path);
  }
  await page.close();
  return sheets;
}

/** One screen shows in its whole length, light beside dark; of several the top, light above dark. */
function sheet(screens: readonly Pictures[]): string {
  const picture = (file: string) => `<img src="data:image/png;base64,${readFileSync(file, 'base64')}">`;
  const figures = screens.map(
    ({ title, files }) =>
      `<section><h2>${title}</h2><div>${files.filter(existsSync).map(picture).join('')}</div></section>`,
  );
  const several = `div { flex-direction: column } img { width: ${PHONE.width}px; height: ${PHONE.height}px; object-fit: none; object-position: top }`;
  return `<!doctype html><style>
      body, div { display: flex; gap: 12px; width: max-content; margin: 0 }
      body { padding: 12px; background: #777 }
      h2 { width: ${PHONE.width}px; margin: 0 0 8px; color: white; font: bold 16px sans-serif }
      ${screens.length > 1 ? several : ''}
    </style>${figures.join('')}`;
}
